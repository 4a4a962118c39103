/*
 * Shows one shared box, notice or tooltip at a time, picked by name from a table of sample calls.
 * Open first fills the global player and the city with sample data, then hands the names to the
 * show as its choices. Each choice hides what is visible, resets the interface and runs the
 * entry's call. Showcase.Open makes the first choice itself as soon as Open returns, so the setup
 * must be complete by then.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The boxes, notices and tooltips that all screens share, with samples of what they say.</summary>
public static class SharedDialogs
{
    /// <summary>
    /// Keys of texts. Some are handed over as numbers and others as words through Words.Of,
    /// depending on what the called method takes.
    /// </summary>
    const int NoConnection = 91001, AskLeave = 900001, BagFull = 111212, AskBuy = 5049, AskStake = 116012,
        AskReset = 105069, NewBoard = 105070, KeepGoing = 105071, OpenNow = 112205, TakenToday = 102188,
        WeakAttack = 103112, WakingTown = 100107, GameName = 900016, AskMobile = 100005;
    /// <summary>
    /// Sample names and longer texts. Cocoa is used twice in one box: as a heading through Words.Of
    /// and as a description through GetStringDescData.
    /// </summary>
    const int Equipment = 5102, Materials = 5103, Costumes = 5107, Tower = 130000, Climbed = 130004,
        Cocoa = 990002, Merchant = 990003, Haul = 990004;

    /// <summary>
    /// The name is both the choice on show and the key by which Open finds the call, so it must be
    /// unique: First would never reach a second entry of the same name. The calls run only when
    /// chosen, so texts and Loot are read from the tables at that moment and not when this field is
    /// set up. The order here is the order of the choices.
    /// </summary>
    static readonly (string Name, Action<GameUIMgr> Show)[] all =
    [
        ("ok", ui => ui.ShowMessageBox(NoConnection, MODAL_TYPE.OK, null, false)),
        ("yes or no", ui => ui.ShowMessageBox(AskLeave, MODAL_TYPE.YESNO, null, false)),
        ("bag full", ui => ui.ShowMessageBox(BagFull, MODAL_TYPE.INVENTORYCANCEL, null, false)),
        ("long text", ui => ui.ShowMessageBox(
            $"{Words.Of(Cocoa)}\n{string.Join(' ', new[]
            {
                Cocoa, Haul, Merchant
            }.Select(DataMgr.Inst.GetStringDescData))}",
            MODAL_TYPE.OKCANCEL, null, false)),
        ("refused", ui => ui.ShowServerErrorMessageBox(Protocol.ERR_ID.ERR_ITEM_BUY_NOT_EXIST_NOT_ENOUGH_RUBY,
            null, false, true)),
        ("buy", ui => ui.ShowMsgBoxBuyItem(CURRENCY.FRIENDSHIPPOINT, Words.Of(Equipment), 1250000, null)),
        ("free", ui => ui.ShowMsgBoxFreeBuyItem(Words.Format(AskBuy, Words.Of(Equipment)), null)),
        ("merchant", ui => ui.ShowMsgBoxWanderShopRefresh(30, null)),
        ("two prices",
            ui => ui.ShowMsgBoxBuyItemDouble(Words.Of(Costumes), CURRENCY.TOPAZ, 1200, CURRENCY.GOLD, 4500000, null)),
        ("spend gold", ui => ui.ShowMsgBoxGold(Words.Of(AskStake), 1250000, 400000, null)),
        ("stake", ui => ui.ShowMsgBoxRuby(Losses.Ask(Words.Of(AskStake), Loot), 90, 20, null)),
        ("too little gold", ui => ui.ShowMsgBoxGold(Words.Of(AskStake), 500, 1250000, null)),
        ("no rubies", ui => ui.ShowMsgBoxRubyInSufficient()),
        ("material", ui => ui.ShowMsgBoxMaterial(AskBuy, Materials, 12, 30, 125000, 4500000, MODAL_TYPE.YESNO, null)),
        ("board", ui => ui.ShowMsgBoxRandomBoard(AskReset, NewBoard, KeepGoing, null)),
        ("new board", ui => ui.ShowMsgBoxRandomBoard(AskReset, NewBoard, KeepGoing, null, 50)),
        ("film", ui => ui.ShowMsgBoxAds(OpenNow, null)),
        ("line", ui => ui.SystemMessage(Words.Of(TakenToday))),
        ("small line", ui => ui.SystemMessageSmall(Words.Of(WeakAttack))),
        ("busy", _ => UIThrobber.Inst.ShowThrobber(Words.Of(WakingTown))),
        ("built in", _ => UISimpleMsgBox.Inst.Show(GameName, AskMobile, MODAL_TYPE.YESNO, null)),
        ("level up", ui => ui.ShowUITooltipLevelUp(24, null, 0, null)),
        ("skill gained", ui => ui.ShowUITooltipLevelUp(25, null,
            DataMgr.Inst.GetAllActiveSkillData(CHARACTERCLASS.LAMBAST, SKILLTYPE.SPECIAL, true)
                .FirstOrDefault()?.Index ?? 0, null)),
        ("opened", ui => ui.ShowUITooltipOpenContent(Words.Of(Tower), Words.Of(Climbed), null)),
        ("achievement",
            ui => ui.ShowUITooltipAchievementNamePlate(DataMgr.Inst._achievementDataTable.FirstOrDefault() is { } row
                ? new() { Info = new(), Data = row } : null)),
        ("boss", ui => ui.ShowUITooltipBoss()),
        ("season", ui => ui.ShowUITooltipArenaNewSeason()),
        ("events", ui => ui.ShowUITooltipBuff()),
        ("boss beaten", ui => ui.ShowUITooltipWorldBossEnd("cobbleheart", "Cobbleheart", 1250000, 3)),
    ];

    /// <summary>A new piece for each part of the body.</summary>
    static IEnumerable<(BaseItem_Client, int)> Loot =>
        DataMgr.Inst._equipItemDataTable.Where(row => row.StarGrade == 6).DistinctBy(row => row.MinorParts)
            .Select(row => ((BaseItem_Client)new EquipItem_Client { ItemData = row, ItemInfo = new() }, 1));

    public static void Open(Show show)
    {
        // A missing gallery is skipped, as the choices below do not use it.
        if (Resources.Load<Template>("UI/Gallery/Widgets") is not null) Preview.Open("UI/Gallery/Widgets");
        var player = GameMgr.Inst.UserInfo;
        player.MySpace = MYSPACE.Lobby;
        // With no row for the class the number falls to 0. Either way the same number goes into
        // mActivePCID and mCharID, so that the active hero is also the one in the character list.
        int hero = DataMgr.Inst.GetPCData(CHARACTERCLASS.LAMBAST)?.Index ?? 0;
        player.BaseInfo = new() { mName = "Rosa", mActivePCID = hero };
        player.SetCharacterList([new() { mCharID = hero, mLevel = 24 }]);
        player.PresetInfo = new() { mPresetList = [new()] };
        LobbyInfo.General_CityInfo = new()
        {
            mListBuff = [new() { mEventID = 1001, mBuffValue = 1.5f, mRemainTime = 5400 },
                new() { mEventID = 1002, mBuffValue = 2, mRemainTime = 86000 },
                new() { mEventID = 1003, mBuffValue = 1.5f, mRemainTime = 61199 }]
        };
        // "ok" stands first in the table, so it is the box that appears when the show opens.
        show.Choices = [.. all.Select(dialog => dialog.Name)];
        show.Choose = name =>
        {
            // Hides what the last choice left open, without destroying it. ToArray copies the
            // list, so the loop holds even if hiding should change the children.
            foreach (var child in GameUIMgr.Inst.Node.Children.ToArray()) child.SetActive(false);
            // The throbber and the simple box are reached through instances of their own, so each
            // is hidden by its own call.
            UIThrobber.Inst.HideThrobber();
            UISimpleMsgBox.Inst.Hide();
            GameUIMgr.Inst.UpdateRootParent();
            GameUIMgr.Inst.FinishAllLessons();
            // The name comes from Choices, which was made from this same table, so First finds it;
            // any other name would throw.
            all.First(dialog => dialog.Name == name).Show(GameUIMgr.Inst);
        };
    }
}
