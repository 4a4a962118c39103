/*
 * Damages the stored data of a server and checks what the next one makes of it. The first test
 * copies the folder of a running server into an Image, spoils or deletes files there and starts
 * another server on the copy, then compares accounts, rubies, the letter to the player and the
 * log. The second closes the server, overwrites one record in the database and checks that gear
 * and preset still fit together after a new start.
 */
using Microsoft.Data.Sqlite;
using static Brightmere.Server.Tests.SmallWorld;

namespace Brightmere.Server.Tests;

/// <summary>
/// A store that was killed and then damaged: the server comes up, players find their things, and the damage is told.
/// </summary>
public sealed class DamageTests : ServerTest
{
    /// <summary>
    /// The title of the letter by which a player learns of the damage.
    /// </summary>
    const int Mended = 311_009;

    /// <summary>
    /// Rosa begins with 1000 rubies and buys 31 cards, then one more, at 10 each: 1000 - 320 = 680.
    /// When the database is lost, the state before the last card comes back: 1000 - 310 = 690.
    /// </summary>
    [Theory]
    [InlineData("nothing", 680, false)]
    [InlineData("a player", 680, true)]
    [InlineData("a player without a copy", 680, true)]
    [InlineData("a lost log", 680, false)]
    [InlineData("a lost file", 690, true)]
    public void What_can_be_read_lives_on(string damage, int rubies, bool isTold)
    {
        using var rosa = Begin("Rosa");
        using var otto = Begin("Otto");
        void Buy(int cards)
        {
            for (int i = 0; i < cards; i++)
            {
                rosa.Do<Res_Shop_BuyEventGachaItem>(CS_SHOP_BUY_EVENT_GACHA_ITEM,
                    new Req_Shop_BuyEventGachaItem
                    {
                        mBuyItemID = EventBox, mBuyCount = 1,
                        mMoneyType = (byte)CURRENCY.RUBY, mPrice = 10
                    });
                rosa.Do<Res_Shop_ReceiveEventGachaItem>(CS_SHOP_RECEIVE_EVENT_GACHA_ITEM,
                    new Req_Shop_ReceiveEventGachaItem { mBuyItemID = EventBox });
            }
        }
        Buy(31);
        // The restart and the day that passes lie between the 31 cards and the last one, so an
        // older copy can differ from the newest state by one card.
        Restart();
        Pass(86_400);
        rosa.Reconnect(Server.Port);
        rosa.LogIn("guest_Rosa");
        Buy(1);
        // a server at rest has it all in the file
        string log = Path.Combine(Folder, "server.db-wal");
        // The log may be lost without harm once its content has moved to the database file, which
        // shows in its length of 0. This happens a while after the last change, hence the wait.
        if (damage == "a lost log") Assert.True(SpinWait.SpinUntil(() => new FileInfo(log).Length == 0, 30_000));

        // Copies the files while the first server still runs, so no proper shutdown tidies them.
        // It is declared before the servers that use its folder and is therefore disposed after
        // them.
        using var image = new Image(Folder);
        List<string> said = [];
        // Log goes to a list of its own, so the messages about the damage can be counted below.
        GameServer Start() => GameServer.Start(new()
        {
            DataFolder = image.Folder, Data = SmallWorld.Data,
            Clock = () => Now, Zone = TimeZoneInfo.Utc, Log = said.Add
        });
        // the log has newer versions of some pages, whose old ones nobody would miss
        if (damage.StartsWith("a player")) Start().Dispose();
        switch (damage)
        {
            case "a player" or "a player without a copy":
                // Without the copies the server has to manage with the damaged file alone, and the
                // expected result is the same.
                if (damage != "a player") image.Delete("server-*.db");
                image.Change("server.db", file =>
                    { for (int at = 0; (at = Find(file, at, "\"Logins\":[\"guest_Rosa\"")) > 0;) file[at++] = 0; });
                break;
            case "a lost log": image.Delete("server.db-wal"); break;
            // The pattern takes the database and its log, but not the copies, whose names begin
            // with "server-".
            case "a lost file": image.Delete("server.db*"); break;
        }
        using var server = Start();
        using var player = new TestClient(server.Port);
        using var other = new TestClient(server.Port);
        player.LogIn("guest_Rosa");
        other.LogIn("guest_Otto");
        // The same numbers as before: the logins still lead to the old accounts and haven't made
        // new ones.
        Assert.Equal((rosa.UserIdx, otto.UserIdx), (player.UserIdx, other.UserIdx));
        player.Character = Swordhand;
        Assert.Equal("Rosa", player.Do<Res_General_GetUserInfo>(CS_GENERAL_GETUSERINFO).mName);
        Assert.Equal(rubies, player.Do<Res_General_GetMoneyInfo>(CS_GENERAL_GET_MONEY_INFO).mRuby);
        var letters = player.Do<Res_Post_GetListSystem>(CS_POST_GET_LIST_SYSTEM,
            new Req_Post_GetListSystem { mType = 1 }).mListPost;
        Assert.Equal(isTold, letters.Exists(letter => letter.mTitleStringID == Mended));
        // One message in the log for a damage that is told, and none when nothing was lost.
        Assert.Equal(isTold ? 1 : 0, said.Count);
    }

    /// <summary>The first thing that happens afterwards is that a new piece comes.</summary>
    [Theory]
    [InlineData("Bag", "{", 3)]
    [InlineData("Gear", "{", 2)]
    [InlineData("Hero", "{", 4)]
    [InlineData("Hero", "{}", 4)]
    public void Who_has_lost_a_record_keeps_the_rest_and_has_what_a_hero_needs(string record, string left, int pieces)
    {
        // The player has the first weapon and one card before the damage, and buys another card
        // after it. With Bag lost these 3 remain; with Gear lost there are a new weapon and the
        // new card, 2; with Hero lost one further piece comes, 4.
        using var player = Begin();
        var card = new Req_Shop_BuyEventGachaItem
        {
            mBuyItemID = EventBox, mBuyCount = 1, mMoneyType = (byte)CURRENCY.RUBY, mPrice = 10
        };
        player.Do<Res_Shop_BuyEventGachaItem>(CS_SHOP_BUY_EVENT_GACHA_ITEM, card);
        Server.Dispose();
        // With a copy at hand the record might come back from it, and the loss would not be
        // tested.
        foreach (string copy in Directory.GetFiles(Folder, "server-*.db")) File.Delete(copy);
        // Without pooling the file is released when the connection closes, before the server opens
        // it again.
        using (var store = new SqliteConnection($"Data Source={Folder}/server.db;Pooling=False"))
        {
            store.Open();
            using var damage = store.CreateCommand();
            // A record belongs either to the account or to a hero, whose number is the account
            // times 10,000 plus the character: account 12 and character 3 give 120003. Both are
            // tried, and the check below makes sure that exactly one row was hit.
            damage.CommandText = $"UPDATE sections SET data = CAST('{left}' AS BLOB) WHERE name = '{record}' "
                + $"AND owner IN ({player.UserIdx}, {player.UserIdx * 10_000 + Swordhand})";
            Assert.Equal(1, damage.ExecuteNonQuery());
        }
        Restart();
        player.Reconnect(Server.Port);
        player.LogIn("guest_Rosa");
        player.Do<Res_Shop_BuyEventGachaItem>(CS_SHOP_BUY_EVENT_GACHA_ITEM, card);
        var owned = player.Do<Res_Equip_GetList>(CS_EQUIP_GET_LIST).mListEquip.ConvertAll(piece => piece.mIdx);
        // Two pieces with the same number would mean that a new one was numbered without regard to
        // those that survived.
        Assert.Equal((pieces, pieces), (owned.Count, owned.Distinct().Count()));
        var worn = player.Do<Res_Preset_GetInfo>(CS_PRESET_GET_INFO).mPresetList[0].mEquipItem;
        // A slot with 0 is empty. Something must be worn, and whatever is worn must be among the
        // pieces owned.
        Assert.Contains(worn, piece => piece != 0);
        Assert.All(worn, piece => Assert.True(piece == 0 || owned.Contains(piece)));
        // "{" can't be read and is reported as a fault; "{}" can be read but has nothing in it, so
        // no fault arises.
        Assert.Equal(left == "{}" ? 0 : 1, Faults.Count);
        Faults.Clear();
    }

    /// <summary>
    /// Searches from the given place but answers with the place in the whole file: found 20 bytes
    /// after 100, it gives 120. It gives -1 when there is nothing more, which ends the caller's
    /// loop.
    /// </summary>
    static int Find(byte[] file, int from, string text) => file.AsSpan(from)
        .IndexOf(System.Text.Encoding.UTF8.GetBytes(text)) is >= 0 and var at ? from + at : -1;

    /// <summary>A server's folder as a killed process leaves it.</summary>
    sealed class Image : IDisposable
    {
        public readonly string Folder = Directory.CreateTempSubdirectory("damaged").FullName;

        public Image(string folder)
        {
            foreach (string file in Directory.GetFiles(folder, "server*"))
                File.Copy(file, Path.Combine(Folder, Path.GetFileName(file)));
        }

        /// <summary>
        /// The action changes the bytes in place and can't change their number, so pages stay where
        /// they were.
        /// </summary>
        public void Change(string name, Action<byte[]> damage)
        {
            string path = Path.Combine(Folder, name);
            byte[] file = File.ReadAllBytes(path);
            damage(file);
            File.WriteAllBytes(path, file);
        }

        /// <summary>
        /// A pattern that matches no file deletes nothing and doesn't fail.
        /// </summary>
        public void Delete(string names)
        {
            foreach (string file in Directory.GetFiles(Folder, names)) File.Delete(file);
        }
        public void Dispose() => Directory.Delete(Folder, recursive: true);
    }
}
