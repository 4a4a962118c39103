/*
 * Asks the server which mines a plunder chance offers and lays them out beside the player's own
 * figure and strength. Init returns false when the call fails or the list is empty. OnBackFromTop
 * hides the figure, and OnTop builds it anew from the current loadout.
 */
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
        if (mines.Count == 0) { GameUIMgr.Inst.Refuse(NobodyLeft); return false; }
        MyChar.InitByPreset(Player.Loadout);
        GuardStrength.Show(Player.ActiveCharacterSlot?.CharProp, TextMyAttack, TextMyArmor);
        // The number of slots is fixed: with 2 mines and 3 slots the third is hidden, and mines
        // beyond the last slot are not shown.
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
