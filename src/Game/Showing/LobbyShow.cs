using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Server;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The lobby alone, with a guest of a server that forgets him.</summary>
static class LobbyShow
{
    const int Gold = 1_989_845_300, Rubies = 999_420, TenBoxes = 30000004;

    static DataMgr? tables;
    static GameServer? server;
    static TimeSpan later;

    /// <summary>Opens one of the cities by its scene, and then something over it.</summary>
    public static void City(string scene, Action? then = null)
    {
        SignIn(StageShow.Class);
        foreach (var (hero, no) in Player.CharacterList.Select((hero, no) => (hero, no + 1)))
        {
            bool Fits(CHARACTERCLASS who) => who == hero.Data!.CharacterClass;
            hero.Info.mUseMaskID = DataMgr.Inst._maskDataTable.Where(mask => Fits(mask.Limit_CharacterClass))
                .ElementAt(no * 10).Index;
            hero.Info.mCostumeID = DataMgr.Inst._costumeDataTable.Where(costume => costume.Type != COSTUMETYPE.MASK
                && Fits(costume.Limit_CharacterClass)).ElementAt(no).Index;
            hero.Info.mCostumeVisable = 1;
        }
        VideoAds.Inst.PreInitialize();
        LobbyInfo.FromFirst = true;
        Scenes.Load(scene);
        GameMgr.Inst.GMStartRoutine(Enrich(then));
    }

    /// <summary>All that can be on the screen at once, with amounts as long as they get.</summary>
    static IEnumerator<Wait> Enrich(Action? then)
    {
        while (!LobbyMgr.Inst.IsComplete) yield return Wait.Frame;
        (Player.FriendPoint, Player.Stamina) = (123_456, 42);
        Player.SetExp(DataMgr.Inst._expDataTable[41].Accumulate_EXP + 9000);
        // he was shown them at those levels
        foreach (var pack in (FORMULA[])[FORMULA.GROWTHPACK_ALARM, FORMULA.GROWTHPACK_2_ALARM])
            UIBadgeMgr.Inst.SeePack(pack);
        if (BuyBoxes() is { } finds) Player.Take(finds);
        var (preset, hero) = (Player.UsingPresetInfo!, Player.ActiveCharacterSlot!.Info);
        (preset.mMaskID, preset.mCostumeID, preset.mCostumeVisable) =
            (hero.mUseMaskID, hero.mCostumeID, hero.mCostumeVisable);
        var city = LobbyInfo.General_CityInfo!;
        (city.mWorldBossID, city.mNonReadPostCnt, city.mMissionRewardCount) =
            (DataMgr.Inst._worldBossDataTable[^1].Index, 3, 2);
        city.mListBuff.Add(new() { mEventID = 1001, mBuffValue = 2, mRemainTime = 5400 });
        LobbyMgr.Inst.SendMessageToPage(nameof(UICityTopMenu), "onRefreshUI");
        LobbyMgr.Inst.SendMessageToPage(nameof(UICityTopMenu), "refreshBuffEvent");
        LobbyMgr.Inst.SendMessageToPage(nameof(UICityMenu), "onRefreshUI");
        LobbyMgr.Inst.SendMessageToPage(nameof(UICityMenu), "OnRefreshChatNotice", new ChatInfo
        {
            mChatType = (short)CHATTYPE.NORMAL, mUserName = "Pock",
            mMessage = "Did it bite you? Can I see? 안녕하세요! 誰か一緒に? I have fifty autographs already!"
        });
        then?.Invoke();
    }

    public static void SelectClass()
    {
        SignIn(CHARACTERCLASS.NONE);
        Scenes.Load("Lobby_forest");
    }

    /// <summary>Lets time pass on the server, for battles that are won at once.</summary>
    internal static void Pass(int milliseconds) => later += TimeSpan.FromMilliseconds(milliseconds);

    /// <summary>The guest comes by again the day after.</summary>
    internal static void NextDay()
    {
        later += TimeSpan.FromDays(1);
        Login();
    }

    /// <summary>The guest closes the game wherever he is, and opens it again.</summary>
    internal static void Reopen()
    {
        GameMgr.Inst.UserInfo = new();
        Login();
        VictoryNote.HandIn();
        Player.BaseInfo = NetModule.General_GetUserInfo();
        NetModule.GetCharacterList();
        LobbyInfo.FromFirst = true;
        GameUIMgr.Inst.HideAllOpenedUI();
        Loading.Inst.LoadLobby(MYSPACE.Lobby, Player.GetCityThemeBy(Player.GetCurMySpotID()), true,
            OPERATIONPOINT.Max, 0, false, false);
    }

    static void Login() =>
        NetModule.General_Login_Pravok("guest_show", "", "", 1, "show", $"KR_{DataMgr.Inst.LanguageCode}", 0);

    static UserInfo Player => GameMgr.Inst.UserInfo;

    internal static void SignIn(CHARACTERCLASS hero)
    {
        if (tables is null)
        {
            tables = new();
            tables.LoadGameDataFromResources(null);
            tables.LoadStringDataFromResources(null);
            Enrich(tables);
        }
        // nothing is left of what the guest before has done
        server?.Dispose();
        later = default;
        server = GameServer.Start(new()
        {
            Data = tables, Clock = () => Clock.Now.ToUniversalTime() + later, Seed = 1
        });
        (NetModule.ServerIP, NetModule.ServerPort) = ("127.0.0.1", server.Port);
        Login();
        NetModule.ChangeUserName("Rosa");
        if (hero != CHARACTERCLASS.NONE)
        {
            NetModule.SetSelectCharacter(DataMgr.Inst.GetPCData(hero)!.Index);
            // what is said after the great battles is still to be heard
            foreach (var lesson in DataMgr.Inst._tutorialDataTable)
                if (lesson.Start_Condition_Type != TUTORIALSTARTTYPE.FORCEDSTAGECLEAR
                    || lesson.Start_Condition_Argu == "")
                    NetModule.Tutorial_ClearStep(lesson.Index);
            for (int i = 0; i < 9; i++) BuyBoxes();
            // today's gift is taken, so that no calendar opens by itself
            NetModule.Event_AttendGame();
        }
        Player.BaseInfo = NetModule.General_GetUserInfo();
        NetModule.GetCharacterList();
    }

    /// <summary>Whoever starts here is rich, and finds materials in the boxes too.</summary>
    static void Enrich(DataMgr tables)
    {
        foreach (var hero in tables._pcDataTable)
            (hero.StartGold, hero.StartRuby, hero.StartActionPoint) = (Gold, Rubies, 400);
        var box = tables.GetShopData(TenBoxes)!;
        int all = tables.GetRandomBoxDataBy(box.Index_Min, box.Index_Max).Sum(prize => prize.Probability);
        foreach (var material in tables._materialItemDataTable.Where(row => row.Index != ForgePopups.LastShard))
            tables._shopRandomBoxDataTable.Add(new()
            {
                Index = box.Index_Max, CharacterClass = CHARACTERCLASS.COMMON, ProductType = PRODUCTTYPE.ITEM,
                ProductIndex = material.Index, Amount = 20,
                Probability = all / 3 / tables._materialItemDataTable.Count
            });
        // nothing wins rubies, so that his own tell what a draw has cost
        foreach (var prize in tables._shopRandomBoxDataTable.Where(row => row.ProductType == PRODUCTTYPE.RUBY))
            prize.Probability = 0;
        foreach (var prize in tables._shopRandomBoardDataTable.Where(row => row.ProductType == PRODUCTTYPE.RUBY))
            prize.ProductType = PRODUCTTYPE.GOLD;
        ForgePopups.AddBoxes(tables);
        // to the server he is a beginner, and yet he wins at once
        foreach (var rank in tables._corpsBattleRankDataTable) rank.Level = 1;
        foreach (var stage in tables._stageDataTable) stage.RecommendedAttack_Min = 0;
        foreach (var duel in tables._arenaDataTable) duel.PlayLimitTime = 1;
        foreach (var foe in tables._npcDataTable) foe.Life = 1;
    }

    static Res_Shop_BuyGachaItem? BuyBoxes()
    {
        var box = DataMgr.Inst.GetShopData(TenBoxes)!;
        return NetModule.Shop_BuyGachaItem(box.Index, (short)box.BuyCount, (byte)box.Currency, box.PriceValue);
    }
}
