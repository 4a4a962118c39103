using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The random abilities of a piece after they were rolled anew: what is new or was another
/// value is red.</summary>
public sealed class UIPopupEquipItemSubAbilityChangeResult : BasePopup
{
    UIGameAbilitySimpleInfo[] _subAbilityInfos = [];

    /// <summary>Takes the abilities before and those after.</summary>
    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        var (before, after) = ((List<ItemSubAbility>)paramList[0], (List<ItemSubAbility>)paramList[1]);
        for (int i = 0; i < _subAbilityInfos.Length; i++)
        {
            bool used = i < before.Count && i < after.Count && after[i].subAbilityID != 0;
            _subAbilityInfos[i].Show(used);
            if (!used) continue;
            var now = after[i];
            var same = before.Find(ability => ability.subAbilityID == now.subAbilityID);
            var plain = GameUIMgr.Colors.ColorRandomSubAbil;
            _subAbilityInfos[i].Init((ABILITY)now.subAbilityID, (same ?? now).ability_value,
                same is null ? GameUIMgr.Loss : plain,
                same?.ability_value == now.ability_value ? plain : GameUIMgr.Loss);
        }
        return true;
    }
}
