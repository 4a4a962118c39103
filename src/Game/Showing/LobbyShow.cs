using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Server;

namespace Brightmere.Game;

/// <summary>The lobby alone, with a guest of a server that forgets him.</summary>
static class LobbyShow
{
    static GameServer? server;

    /// <summary>Opens one of the cities by its scene, and then something over it.</summary>
    public static void City(string scene, Action? then = null)
    {
        SignIn(CHARACTERCLASS.LAMBAST);
        foreach (var (hero, no) in Player.CharacterList.Select((hero, no) => (hero, no + 1)))
        {
            bool Fits(CHARACTERCLASS who) => who == hero.Data!.CharacterClass;
            hero.Info.mUseMaskID = DataMgr.Inst._maskDataTable.Where(mask => Fits(mask.Limit_CharacterClass)).ElementAt(no * 10).Index;
            hero.Info.mCostumeID = DataMgr.Inst._costumeDataTable.Where(costume => costume.Type != COSTUMETYPE.MASK && Fits(costume.Limit_CharacterClass)).ElementAt(no).Index;
            hero.Info.mCostumeVisable = 1;
        }
        LobbyInfo.FromFirst = true;
        Scenes.Load(scene);
        GameMgr.Inst.GMStartRoutine(Enrich(then));
    }

    /// <summary>All that can be on the screen at once, with amounts as long as they get.</summary>
    static IEnumerator<Wait> Enrich(Action? then)
    {
        while (!LobbyMgr.Inst.IsComplete) yield return Wait.Frame;
        (Player.Gold, Player.Ruby, Player.FriendPoint, Player.Stamina) = (1_999_845_300, 999_420, 123_456, 42);
        Player.SetExp(DataMgr.Inst._expDataTable[41].Accumulate_EXP + 9000);
        var city = LobbyInfo.General_CityInfo!;
        (city.mWorldBossID, city.mNonReadPostCnt, city.mMissionRewardCount) = (1, 3, 2);
        city.mListBuff.Add(new() { mEventID = 1001, mBuffValue = 2, mRemainTime = 5400 });
        LobbyMgr.Inst.SendMessageToPage("UICityTopMenu", "onRefreshUI");
        LobbyMgr.Inst.SendMessageToPage("UICityTopMenu", "refreshBuffEvent");
        LobbyMgr.Inst.SendMessageToPage("UICityMenu", "onRefreshUI");
        LobbyMgr.Inst.SendMessageToPage("UICityMenu", "OnRefreshChatNotice", new quorvane_netmodule.ChatInfo
            { mChatType = (short)CHATTYPE.NORMAL, mUserName = "Pock", mMessage = "Did it bite you? Can I see? 안녕하세요! 誰か一緒に? I have fifty autographs already!" });
        then?.Invoke();
    }

    public static void SelectClass()
    {
        SignIn(CHARACTERCLASS.NONE);
        Scenes.Load("Lobby_forest");
    }

    static UserInfo Player => GameMgr.Inst.UserInfo;

    internal static void SignIn(CHARACTERCLASS hero)
    {
        if (server is null)
        {
            var tables = new DataMgr();
            tables.LoadGameDataFromResources(null);
            var start = DateTime.UtcNow;
            server = GameServer.Start(new() { Data = tables, Clock = () => start.AddSeconds(Clock.RealTime) });
        }
        (NetModule.ServerIP, NetModule.ServerPort) = ("127.0.0.1", server.Port);
        NetModule.General_Login_Pravok("guest_show", "", "", 1, "show", "KR_Korean", 0);
        NetModule.ChangeUserName("Rosa");
        if (hero != CHARACTERCLASS.NONE) NetModule.SetSelectCharacter(DataMgr.Inst.GetPCData(hero)!.Index);
        Player.BaseInfo = NetModule.General_GetUserInfo();
        NetModule.GetCharacterList();
    }
}
