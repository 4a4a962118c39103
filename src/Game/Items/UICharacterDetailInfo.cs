using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;

namespace Brightmere.Game;

/// <summary>A sheet with all statistics of a character, or of two to compare:
/// the second one's are marked against the first one's.</summary>
public abstract class UICharacterDetailInfo : BasePopup
{
    static Color green => GameUIMgr.Colors.ColorGoodAbil;
    static Color red => GameUIMgr.Colors.ColorBadAbil;

    UIGameAbilitySimpleInfo[] _abilities = [];
    /// <summary>Lines that the popup takes from a template of its own.</summary>
    UIAbilityLines? _lines;
    /// <summary>The mark of each line; later lines may have none.</summary>
    Sprite[] _compareImgs = [];

    /// <summary>The lines. The level is that of whoever attacks the character.</summary>
    static readonly (ABILITY Ability, Func<CharacterProperty, int, float> Value)[] lines =
    [
        (ABILITY.INC_ATTACK, (c, _) => c.GetAttackPower(false, false, false)),
        (ABILITY.INC_CRITICALHITCHANCE, (c, _) => c.GetCriticalHitChance(MONSTERTYPE.Max)),
        (ABILITY.INC_CRITICALDAMAGE, (c, _) => c.GetCriticalDamage()),
        (ABILITY.INC_PENETRATEDMG, (c, _) => c.GetPenetrateDmg()),
        (ABILITY.INC_RESISTCC, (c, _) => c.GetAbilityMgr().INC_RESISTCC),
        (ABILITY.INC_PVPATTACK, (c, _) => c.GetAbilityMgr().INC_PVPATTACK),
        (ABILITY.INC_BOSSATTACK, (c, _) => c.GetAbilityMgr().INC_BOSSATTACK),
        (ABILITY.INC_CORPSATTACK, (c, _) => c.GetAbilityMgr().INC_CORPSATTACK),
        (ABILITY.INC_LIFE, (c, _) => c.GetLife()),
        (ABILITY.INC_ARMOR, (c, _) => c.GetBaseArmorPower(false, false, false)),
        (ABILITY.DEC_CRITICALHITCHANCE, (c, _) => c.GetResistCriticalHitChance()),
        (ABILITY.DEC_CRITICALDAMAGE, (c, _) => c.GetResistCriticalDamage()),
        (ABILITY.INC_RESISTFIRE, (c, level) => c.GetElementArmorPower(ELEMENTTYPE.FIRE, level)),
        (ABILITY.INC_RESISTICE, (c, level) => c.GetElementArmorPower(ELEMENTTYPE.ICE, level)),
        (ABILITY.INC_RESISTPOISON, (c, level) => c.GetElementArmorPower(ELEMENTTYPE.POISON, level)),
        (ABILITY.INC_RESISTELEC, (c, level) => c.GetElementArmorPower(ELEMENTTYPE.ELECTRICITY, level)),
        (ABILITY.INC_RESISTDARK, (c, level) => c.GetElementArmorPower(ELEMENTTYPE.DARK, level))
    ];

    /// <summary>Without a second character it is a plain sheet.</summary>
    public void SetInfo(CharacterProperty charProp, CharacterProperty? otherCharProp)
    {
        if (_lines != null) _abilities = _lines.Lines;
        for (int i = 0; i < lines.Length && i < _abilities.Length; i++)
        {
            var (ability, read) = lines[i];
            float value = GlobalFunction.RoundAbility(ability, read(charProp, (otherCharProp ?? charProp).Level));
            if (otherCharProp is null) { _abilities[i].Init(ability, value, Color.White, Color.White); continue; }
            float other = GlobalFunction.RoundAbility(ability, read(otherCharProp, charProp.Level));
            _abilities[i].InitWithComparison(ability, value, other, Color.White, Color.White,
                value < other ? green : value > other ? red : Color.White);
            _abilities[i].InitWithComparisonDiffInfo(ability, value, other);
            if (i >= _compareImgs.Length) continue;
            _compareImgs[i].Show(value != other);
            if (value != other) _compareImgs[i].Art = value < other ? "icon_big" : "icon_small";
        }
    }

    /// <summary>Compares the active character with what he would be in other things;
    /// what is left out is what he wears.</summary>
    protected void CompareWith(int maskID = -1, int costumeID = -1, List<EquipItem_Client>? equipment = null)
    {
        var current = GameMgr.Inst.UserInfo.ActiveCharacterSlot!.CharProp!;
        var changed = new CharacterProperty(current.GetPCData()!, current.Level);
        ItemMgr.ApplyEquippedItemsToCharProp(changed, maskID, costumeID, equipment);
        ItemMgr.ApplyEquippedItemsToCharProp();
        SetInfo(current, changed);
    }

    /// <summary>Lets go of the lines; for popups that are destroyed.</summary>
    protected void destroy() => (_abilities, _compareImgs) = ([], []);
    protected override void OnDestroy() => destroy();
}
