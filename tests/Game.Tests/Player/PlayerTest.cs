/*
 * Loads the small world's tables into the client before each test by putting its own reader into
 * GameHost.ReadContent, and gives the old reader back afterwards.
 */
using Brightmere.GameData;
using Brightmere.Server.Tests;

namespace Brightmere.Game.Tests;

/// <summary>A client whose tables are those of the small world, read as the game reads its own.</summary>
public abstract class PlayerTest : GameTest
{
    /// <summary>
    /// Both files are written once and shared by the tests; tables without rows are left out.
    /// </summary>
    static readonly byte[] tables = DataFile.Write([.. SmallWorld.Data.Tables.Where(table => table.Count > 0)]),
        texts = DataFile.Write([new DataTable<StringData>("String")]);
    readonly Func<string, byte[]?> readContent;

    protected PlayerTest()
    {
        readContent = GameHost.ReadContent;
        GameHost.ReadContent = path => path.Contains("String") ? texts : tables;
        // Has to follow the change of reader, through which it gets its tables. The lobby's fields
        // are static and would otherwise carry over from an earlier test.
        Assert.True(DataMgr.Inst.DataLoad());
        (LobbyInfo.General_CityInfo, LobbyInfo.NextLobbyPage, LobbyInfo.NextLobbyPopup) = (null, "", "");
    }

    public override void Dispose()
    {
        GameHost.ReadContent = readContent;
        base.Dispose();
    }

    protected static UserInfo Player => GameMgr.Inst.UserInfo;
}
