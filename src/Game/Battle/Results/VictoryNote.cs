using System.Text.Json;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Protocol;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>
/// A victory that the server hasn't counted yet, noted among the settings from the last blow on. If the game ends before the server has heard of
/// it, the next login tells it.
/// </summary>
public static class VictoryNote
{
    static readonly JsonSerializerOptions format = new() { IncludeFields = true };

    static string Key => $"Victory_{NetModule.NET().mLoginID}";

    /// <summary>Notes the battle that has just been won. Practice doesn't count.</summary>
    public static void Write()
    {
        if (!NetModule.NET().IsExistSessionKey() || GameMgr.Inst.StageType != STAGE_TYPE.Normal) return;
        if (GameMgr.Inst.UserInfo.GetCurrSpot() is { Info: not null, IsPractice: false } spot && spot.Data.SpotType != SPOTTYPE.TUTORIAL)
            Write(UIResultNormalStage.createReqStageEndGame());
    }

    static void Write(Req_Stage_EndGame victory) => Preferences.SetString(Key, JsonSerializer.Serialize(victory, format));

    /// <summary>Tells the server of a victory. The note stays until there is an answer.</summary>
    public static Res_Stage_EndGame? Report(Req_Stage_EndGame victory)
    {
        Write(victory);
        var answer = NetModule.Stage_EndGame(victory);
        if (answer is not (null or { mResult: ERR_ID.ERR_INVALID_SESSIONKEY })) Preferences.Delete(Key);
        return answer;
    }

    /// <summary>After a login: tells the server of the victory that it missed, if there is one, before the player's things are loaded.</summary>
    public static void HandIn()
    {
        if (Preferences.GetString(Key) is not { Length: > 0 } note) return;
        try { Report(JsonSerializer.Deserialize<Req_Stage_EndGame>(note, format)!); }
        catch (JsonException) { Preferences.Delete(Key); }
    }
}
