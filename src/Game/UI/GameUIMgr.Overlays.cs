/*
 * Raises the loading screen, the bar of repeated battles and the tooltips, and takes some of them
 * down again. The usual path is to fetch the object through Shared, fill it and activate its node;
 * when Shared gives null, nothing opens. ShowLoading sets the static IsLoading and HideLoading
 * clears it, so the two calls belong together. Several tooltips check first that the player is in
 * the lobby, and before a change of scene CloseTooltipByLoadScene ends the level-up tooltip and
 * the achievement plate.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The loading screen, the bar of repeated battles, and the tooltips that may come over any screen.</summary>
public sealed partial class GameUIMgr
{
    const string Controls = "UI/Controls/", Tooltips = "UI/tooltip/";

    /// <summary>The loading screen is up: keys and pauses mean nothing.</summary>
    public static bool IsLoading;

    static UIRepeatBattle? _uiRepeatBattle;
    static UITooltipOpenContent? _tooltipOpenContent;
    static UITooltipLevelUp? _uiTooltipLevelUp;
    static UIPopupEquipItemSimpleInfo? _uiTooltipEquipSimpleInfo;
    static UIPopupItemSimpleInfo? _uiTooltipItemSimpleInfo;
    static UITooltipAchievementNamePlate? _tooltipAchievementNamePlate;
    static UITooltipBoss? _tooltipBoss;
    static UITooltipArenaNewSeason? _tooltipArenaNewSeason;
    static UITooltipWorldBossEnd? _tooltipWorldBossEnd;
    static UITooltipBuff? _tooltipBuff;

    UILoading? _uiLoading;
    /// <summary>
    /// Kept here until ShowUITooltipLevelUp hands it to the tooltip, so it has to be set before
    /// that call; a later change doesn't reach a tooltip already filled.
    /// </summary>
    DefaultDelegate? _deleFirstTakeSkill;

    /// <summary>Raises the loading screen with a tip: one for the occasion, one by its number, or any.</summary>
    public void ShowLoading(bool isLoadingTip, int loadingTipIndex, OPERATIONPOINT operationPoint)
    {
        // Without a tip the call does nothing at all: IsLoading isn't set either.
        if (!isLoadingTip) return;
        try
        {
            if (GetUILoading() is { } screen)
            {
                screen.InitializeProgress();
                // The occasion goes before the number, and the number before a free choice. Max
                // stands for no occasion and 0 for no number: with Max and 12 the screen gets
                // SelectInit(12), with Max and 0 it gets Init().
                if (operationPoint != OPERATIONPOINT.Max) screen.SelectedOperationInit(operationPoint);
                else if (loadingTipIndex != 0) screen.SelectInit(loadingTipIndex);
                else screen.Init();
                screen.Node.SetActive(true);
            }
            // Stands outside the null check, so the game counts as loading even when no screen
            // could be had.
            IsLoading = true;
            Log.Info($"##[info] Start Loading Time : {Clock.RealTime}");
        }
        catch (Exception e) { CrashReportToolWrapper.LogHandledException(e); }
    }

    public void HideLoading()
    {
        Log.Info("##[Info] Hide Loading -- !!!!");
        try
        {
            if (GetUILoading() is { } screen)
            {
                // The screen is cleared while its node is still active, and only then hidden;
                // ShowLoading prepares its progress anew.
                screen.Clear();
                screen.Node.SetActive(false);
            }
            IsLoading = false;
            Log.Info($"##[info] End Loading Time : {Clock.RealTime}");
        }
        catch (Exception e) { CrashReportToolWrapper.LogHandledException(e); }
    }

    public UILoading? GetUILoading() => Shared(ref _uiLoading, Controls, "UI/Controls/UILoading");

    /// <summary>Plays a stage again and again.</summary>
    public void StartRepeatBattle(StageData stageData)
    {
        if (Shared(ref _uiRepeatBattle, Controls, "UI/UIRepeatBattle") is not { } bar) return;
        bar.Node.SetActive(true);
        bar.StartRepeatBattle(stageData);
    }

    public void StopRepeatBattle()
    {
        // The flag is cleared even when no bar exists, so this can be called at any time.
        GameMgr.Inst.IsRepeatBattle = false;
        // The bar is destroyed, not hidden. The field must become null with it, or later calls
        // would work with a destroyed object; the next StartRepeatBattle then has Shared supply a
        // bar again.
        if (_uiRepeatBattle != null) destroyObject(_uiRepeatBattle.Node);
        _uiRepeatBattle = null;
    }

    public void RepeatBattleEnableBoxCollider(bool isEnable)
    {
        // Reads the field directly and not through Shared, so that switching the collider never
        // brings up a bar where no repeated battle runs.
        if (_uiRepeatBattle != null) _uiRepeatBattle.EnableBoxCollider(isEnable);
    }

    /// <summary>Tells what the player may do from now on.</summary>
    public void ShowUITooltipOpenContent(string title, string content, DefaultDelegate? delegateConfirm)
    {
        if (Shared(ref _tooltipOpenContent, Tooltips) is not { } tooltip) return;
        tooltip.Node.SetActive(true);
        tooltip.Init(title, content, delegateConfirm);
    }

    public void ShowUITooltipLevelUp(int curLevel, BoolDelegate? delegateConfirm, int skillindex,
        DefaultDelegate? levelupfinish)
    {
        if (Shared(ref _uiTooltipLevelUp, Tooltips, "UI/assetUITooltipLevelUp") is not { } tooltip) return;
        tooltip.Node.SetActive(true);
        tooltip.Init(curLevel, delegateConfirm, _deleFirstTakeSkill, skillindex, levelupfinish);
    }

    /// <summary>
    /// Gives the tooltip as it stands, null before it was first needed; asking for it doesn't
    /// create it.
    /// </summary>
    public UITooltipLevelUp? GetUITooltipLevelUp() => _uiTooltipLevelUp;
    public bool IsShowUITooltipLevelUp() => IsShown(_uiTooltipLevelUp);
    /// <summary>Told when the player has gained the first skill.</summary>
    public void SetDeleFirstTakeSkill(DefaultDelegate? dele) => _deleFirstTakeSkill = dele;

    /// <summary>
    /// True means that both fields are filled, and the callers rely on this when they use them with
    /// "!". If the equipment tooltip can't be had, the other isn't fetched.
    /// </summary>
    bool HasSimpleInfo() => Shared(ref _uiTooltipEquipSimpleInfo, Tooltips, "UI/UITooltipEquipSimpleInfo",
        "UITooltipEquipSimpleInfo") != null
        && Shared(ref _uiTooltipItemSimpleInfo, Tooltips, "UI/UITooltipItemSimpleInfo",
            "UITooltipItemSimpleInfo") != null;

    /// <summary>Shows a piece of equipment; one that the player doesn't hold with freshly drawn values.</summary>
    public void ShowUITooltipEquipSimpleInfo(long itemIdx, int equipID)
    {
        if (!HasSimpleInfo()) return;
        // The player's own piece comes first; equipID matters only when itemIdx finds nothing.
        var equip = Player.GetItemMgr().GetEquipItemByItemIdx(itemIdx);
        if (equip is null)
        {
            if (DataMgr.Inst.GetEquipItemData(equipID) is not { } row) return;
            // Builds a piece for display alone from the data row and an empty ItemInfo_Equip. The
            // values are drawn on each call, so showing the same equipID twice may give different
            // numbers; nothing here adds the piece to the player's items.
            equip = new EquipItem_Client { ItemData = row, ItemInfo = new ItemInfo_Equip() };
            ItemMgr.MakeEquipItemInRandomValue(equip);
        }
        _uiTooltipEquipSimpleInfo!.Node.SetActive(true);
        _uiTooltipEquipSimpleInfo.Init([equip]);
    }

    public void ShowUITooltipItemSimpleInfo(long itemIdx, int itemID, int count)
    {
        // The row is looked up before the tooltips, so an unknown itemID doesn't cause them to be
        // fetched.
        if (DataMgr.Inst.GetItemData(itemID) is not { } row || !HasSimpleInfo()) return;
        // Equipment goes to its own tooltip, with itemID serving as the equipID.
        if (row.ItemType == ITEMTYPE.EQUIPMENT) { ShowUITooltipEquipSimpleInfo(itemIdx, itemID); return; }
        _uiTooltipItemSimpleInfo!.Node.SetActive(true);
        _uiTooltipItemSimpleInfo.Init([itemID]);
    }

    public void OpenSimpleEquipItemTooltip(long itemIdx, int itemID)
    {
        // ShowUITooltipItemSimpleInfo would pass over an unknown item in silence; the check here
        // leaves a warning in the log.
        if (DataMgr.Inst.GetItemData(itemID) is null) Log.Warning($"##[Warning] Not Find ItemData : {itemID}");
        else ShowUITooltipItemSimpleInfo(itemIdx, itemID, 0);
    }

    public void ShowUITooltipAchievementNamePlate(AchievementInfo_Client? achievementInfo)
    {
        // Shared stands last, so without an achievement or outside the lobby no plate is fetched.
        if (achievementInfo is null || !Player.IsLobby()
            || Shared(ref _tooltipAchievementNamePlate, Tooltips) is not { } plate)
            return;
        plate.Node.SetActive(true);
        // The plate is activated first and hidden again when AddNamePlate answers false, so that
        // no empty plate stays on the screen.
        if (!plate.AddNamePlate(Node, achievementInfo)) plate.Node.SetActive(false);
    }

    public bool IsShowUITooltipAchievementNamePlate() => IsShown(_tooltipAchievementNamePlate);
    public void HideUITooltipAchievementNamePlate()
    {
        if (_tooltipAchievementNamePlate != null) _tooltipAchievementNamePlate.OnClose();
    }

    public void ShowUITooltipBoss()
    {
        if (Player.IsLobby() && Shared(ref _tooltipBoss, Tooltips) is { } tooltip) tooltip.Node.SetActive(true);
    }

    public void ShowUITooltipArenaNewSeason()
    {
        // The lesson for "uiarenasingle" must be finished, or not exist. The argument has to be in
        // lower case, because IsClearTutorial lowers only the side from the data.
        if (IsClearTutorial(TUTORIALSTARTTYPE.OPENPOPUP, "uiarenasingle") && Player.IsLobby()
            && Shared(ref _tooltipArenaNewSeason, Tooltips) is { } tooltip) tooltip.Node.SetActive(true);
    }

    public void ShowUITooltipWorldBossEnd(string resourceName, string bossName, long score, int rank,
        WorldBoss_UserInfo? striker = null)
    {
        if (!Player.IsLobby() || Shared(ref _tooltipWorldBossEnd, Tooltips) is not { } tooltip) return;
        // Filled before its node is activated, so the result of an earlier boss isn't seen.
        tooltip.Init(resourceName, bossName, score, rank, striker);
        tooltip.Node.SetActive(true);
    }

    /// <summary>Lists the running events; without any nothing opens.</summary>
    public void ShowUITooltipBuff()
    {
        // The pattern also fails when General_CityInfo or its list is null, so no separate null
        // check is needed.
        if (!Player.IsLobby() || LobbyInfo.General_CityInfo is not { mListBuff.Count: > 0 }
            || Shared(ref _tooltipBuff, Tooltips) is not { } tooltip)
            return;
        tooltip.Init();
        tooltip.Node.SetActive(true);
    }

    /// <summary>Ends what can't go along into the next scene.</summary>
    public void CloseTooltipByLoadScene()
    {
        // Ends the tooltip through its own confirm handler, as a click by the player would, and
        // doesn't merely hide it.
        if (IsShowUITooltipLevelUp()) _uiTooltipLevelUp!.OnClick_Confirm();
        if (IsShowUITooltipAchievementNamePlate()) _tooltipAchievementNamePlate!.OnClose();
    }
}
