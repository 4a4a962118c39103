/*
 * Fills the panel of a set's bonuses from the set's table row, one label for each bonus, and hides
 * the labels that are left over, so that it can be filled again for another set.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The bonuses of a set of equipment; those that are in effect are green.</summary>
public sealed class UIGameSetItemAbilityInfo : Component
{
    const int BonusLine = 109054;
    static readonly Color grey = new(.5f, .5f, .5f);

    Label _setName = null!;
    Label[] _values = [];

    public void Init(int setIndex, int pieceCount, bool equipped)
    {
        var set = DataMgr.Inst.GetSetData(setIndex);
        _setName.Show(set is not null);
        foreach (var value in _values) value.Show(false);
        if (set is null) return;
        _setName.Text = Words.Of(set.StringIndex);
        int used = 0;
        // Bonuses of type 0 take no label: with types 0, 5 and 7 the last two land in labels 0 and
        // 1. As used never passes i, the bound on i also protects _values[used++].
        for (int i = 0; i < set.StructSETABILITY.Length && i < _values.Length; i++)
        {
            var bonus = set.StructSETABILITY[i];
            if (bonus.SetAbility_Type == 0) continue;
            var line = _values[used++];
            line.Show(true);
            line.Text = Words.Format(BonusLine, bonus.EquipAmount, Words.Of((int)bonus.SetAbility_Type),
                GlobalFunction.ChangeAbilityToString(bonus.SetAbility_Type, bonus.SetAbility_Value));
            // With three pieces worn, a bonus for two is green and one for four grey; a set that
            // isn't equipped is grey throughout.
            line.Color = equipped && pieceCount >= bonus.EquipAmount ? GameUIMgr.Gain : grey;
        }
    }
}
