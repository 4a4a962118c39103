using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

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
