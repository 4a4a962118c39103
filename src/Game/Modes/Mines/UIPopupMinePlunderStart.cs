/*
 * Starts a plunder on the server, shows both fighters and loads the battle when a count runs out.
 * Init asks the server first, then stores the plunder's index, session key, enemy and stage type
 * in GameMgr and fills the two halves. invokeCountDown is then called by name at each interval
 * until startPlunder loads the stage.
 */
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The player before the guard of somebody else's mine. After a short count they fight.</summary>
public sealed class UIPopupMinePlunderStart : BasePopup
{
    Label MyClassName = null!, MyName = null!, lblMyAttack = null!, lblMyArmor = null!;
    Label TargetClassName = null!, TargetName = null!, lblTargetAttack = null!,
        lblTargetArmor = null!, lblCountDown = null!;
    ManneguinChar MyChar = null!, TargetChar = null!;
    /// <summary>
    /// The label shows 5 at once and drops by one every .4 seconds; the tick that finds 1 starts
    /// the battle, so the count lasts 5 × .4 = 2 seconds.
    /// </summary>
    int maxCountDown = 5, countDown;
    float countDownInterval = .4f;

    public override bool Init(object[] paramList)
    {
        (_isFakePage, _isFilledOnce, _isIgnoreBackKey) = (false, true, true);
        // Expects the chosen mine and then the index of the chance as a boxed long; a boxed int
        // would fail the cast.
        var (target, chance) = ((PlunderMineInfo)paramList[0], (long)paramList[1]);
        var start = NetModule.Mine_PlunderStart(chance, target.mMineIdx);
        // A refusal ends here, before GameMgr is touched, so no half-started plunder is left in
        // it.
        if (!NetModule.CheckResult(start)) return false;
        var game = GameMgr.Inst;
        (game.PlunderIdx, game.PVPEnemyCharInfo, game.IsPVPEnemyBOT) =
            (start!.mPlunderIdx, start.mDefenseUserInfo, false);
        (game.MineIdx, game.StageType, game.BattleSesssionKey) =
            (target.mMineIdx, STAGE_TYPE.PVP_PLUNDER, start.mPlunderSessionKey);
        // the chance is used up
        LobbyMgr.Inst.Res_Mine_GetList = null;

        ItemMgr.ApplyEquippedItemsToCharProp();
        var player = game.UserInfo;
        Show(player.ActiveCharacterID, player.GetName(), MyClassName, MyName);
        GuardStrength.Show(player.ActiveCharacterSlot?.CharProp, lblMyAttack, lblMyArmor);
        MyChar.InitByPreset(player.Loadout);
        Show(start.mDefenseUserInfo.mCharID, start.mDefenseUserInfo.mUserName, TargetClassName, TargetName);
        GuardStrength.Show(ItemMgr.GetOtherUserCharProp(start.mDefenseUserInfo), lblTargetAttack, lblTargetArmor);
        TargetChar.InitByPreset(start.mDefenseUserInfo);

        countDown = maxCountDown;
        lblCountDown.Text = $"{countDown}";
        // Stops a count left from an earlier Init, so that two don't run at once and shorten the
        // time.
        CancelCalls(nameof(invokeCountDown));
        CallRepeating(nameof(invokeCountDown), countDownInterval, countDownInterval);
        return true;
    }

    static void Show(int hero, string who, Label className, Label name) => (className.Text, name.Text) =
        (Words.Of(DataMgr.Inst.GetPCData(hero)?.StringIndex ?? 0), who);

    void invokeCountDown()
    {
        if (countDown > 1) { lblCountDown.Text = $"{--countDown}"; return; }
        CancelCalls(nameof(invokeCountDown));
        startPlunder();
    }

    static void startPlunder()
    {
        if (DataMgr.Inst.GetStageData(DataMgr.Inst.GetArenaData(PVPTYPE.PLUNDER)?.StageIndex ?? 0) is { } mine)
            Loading.Inst.LoadStage(mine.BackGroundScene_Name, mine.Template_Name, true, OPERATIONPOINT.Max, 0, 0);
    }

    /// <summary>
    /// A popup that is hidden during the count must not start the battle later.
    /// </summary>
    protected override void OnDisable() => CancelCalls(nameof(invokeCountDown));
}
