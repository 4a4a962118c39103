using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The mines of others that a chance to plunder offers.</summary>
public sealed class UIPopupMinePlunderTarget : BasePopup
{
    const int NobodyLeft = 112438;

    ManneguinChar MyChar = null!;
    Label TextMyAttack = null!, TextMyArmor = null!;
    UIMinePlunderTargetInfo[] PlunderTargetInfos = [];

    static UserInfo Player => GameMgr.Inst.UserInfo;

    public override bool Init(object[] paramList)
    {
        var chance = (MineInfo)paramList[0];
        var offer = NetModule.Mine_GetPlunderList(chance.mMineIdx);
        if (!NetModule.CheckResult(offer)) return false;
        var mines = offer!.mlistPlunderMineInfo;
        if (mines.Count == 0) { GameUIMgr.Inst.ShowMessageBox(NobodyLeft, MODAL_TYPE.OK, null, false); return false; }
        MyChar.InitByPreset(Player.Loadout);
        GuardStrength.Show(Player.ActiveCharacterSlot?.CharProp, TextMyAttack, TextMyArmor);
        for (int i = 0; i < PlunderTargetInfos.Length; i++)
        {
            PlunderTargetInfos[i].Node.SetActive(i < mines.Count);
            if (i < mines.Count) PlunderTargetInfos[i].Init(mines[i], chance.mMineIdx);
        }
        return true;
    }

    public override void OnBackFromTop() => MyChar.Show(false);
    public override void OnTop() => MyChar.InitByPreset(Player.Loadout);
}

/// <summary>A mine that can be plundered: whose it is, who guards it, and what there is to take.</summary>
public sealed class UIMinePlunderTargetInfo : Component
{
    Sprite sprOwnerCharFrame = null!, sprOwnerCharImg = null!, sprDefenderFrame = null!, sprDefenderImg = null!;
    Label OwnerCharName = null!, GoldCount = null!, RubyCount = null!, DefenderAttack = null!,
        DefenderArmor = null!, DefenderName = null!;
    PlunderMineInfo plunderMineInfo = null!;
    /// <summary>The player's own chance.</summary>
    long mineIdx;

    public void Init(PlunderMineInfo plunderMineInfo, long mineIdx)
    {
        (this.plunderMineInfo, this.mineIdx) = (plunderMineInfo, mineIdx);
        Show(plunderMineInfo.mOwnerBadgeID, plunderMineInfo.mOwnerCharID, sprOwnerCharFrame, sprOwnerCharImg);
        Show(plunderMineInfo.mDefenseBadgeID, plunderMineInfo.mDefenseCharID, sprDefenderFrame, sprDefenderImg);
        (OwnerCharName.Text, DefenderName.Text) = (plunderMineInfo.mOwnerNickname, plunderMineInfo.mDefenseNickname);
        (GoldCount.Text, RubyCount.Text) =
            (Words.Amount(plunderMineInfo.mPlunderGold), Words.Amount(plunderMineInfo.mPlunderRuby));
        var guard = GuardStrength.Of(plunderMineInfo.mDefenseUserIdx);
        if (guard is null)
            Log.Warning($"##[Warning] Not Find User... mDefenseUserIdx : {plunderMineInfo.mDefenseUserIdx}");
        GuardStrength.Show(guard, DefenderAttack, DefenderArmor);
    }

    static void Show(int badge, int hero, Sprite frame, Sprite face)
    {
        GameUIMgr.SetFrameAndFace(badge, frame);
        GameUIMgr.Inst.SetImageByCharacterID(face, hero);
    }

    void OnClick_Plunder()
    {
        if (GameMgr.Inst.UserInfo.GetItemMgr().CheckInventoryFull()) return;
        if (!GlobalFunction.CheckFullGoodsByContentAction(GameUIMgr.OnYes(Start), REWARDTYPE.GOLD, REWARDTYPE.RUBY))
            Start();
    }

    void Start() => LobbyMgr.Inst.Enter(nameof(UIPopupMinePlunderStart), [plunderMineInfo, mineIdx]);
}

/// <summary>The player before the guard of somebody else's mine. After a short count they fight.</summary>
public sealed class UIPopupMinePlunderStart : BasePopup
{
    Label MyClassName = null!, MyName = null!, lblMyAttack = null!, lblMyArmor = null!;
    Label TargetClassName = null!, TargetName = null!, lblTargetAttack = null!,
        lblTargetArmor = null!, lblCountDown = null!;
    ManneguinChar MyChar = null!, TargetChar = null!;
    int maxCountDown = 5, countDown;
    float countDownInterval = .4f;

    public override bool Init(object[] paramList)
    {
        (_isFakePage, _isIgnoreBackKey) = (false, true);
        var (target, chance) = ((PlunderMineInfo)paramList[0], (long)paramList[1]);
        var start = NetModule.Mine_PlunderStart(chance, target.mMineIdx);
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

    protected override void OnDisable() => CancelCalls(nameof(invokeCountDown));
}

/// <summary>One mine alone, ready to be plundered.</summary>
public sealed class UIMinePlunderReady : BasePopup
{
    UIMinePlunderTargetInfo TargetInfo = null!;
    PlunderMineInfo plunderMineInfo = null!;
    long mineIdx;

    public override bool Init(object[] paramList)
    {
        (plunderMineInfo, mineIdx) = ((PlunderMineInfo)paramList[0], (long)paramList[1]);
        TargetInfo.Init(plunderMineInfo, mineIdx);
        return true;
    }

    void OnClick_Plunder() => LobbyMgr.Inst.Enter(nameof(UIPopupMinePlunderStart), [plunderMineInfo, mineIdx]);
}
