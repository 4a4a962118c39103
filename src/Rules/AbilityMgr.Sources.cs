/*
 * Fills a fighter's ability totals from what it wears and has learnt. Each source method looks its
 * rows up in the game tables and hands pairs of type and value to applyAbility, which adds them to
 * the matching total. Nothing remembers which sources were counted, so a full recount starts with
 * ResetAbilityList; otherwise the same source counts twice. Costumes and masks can be taken off
 * again with addValue false, while sets, equipment and passive skills are only added here.
 */
using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Rules;

public sealed partial class AbilityMgr(DataMgr? data = null)
{
    /// <summary>
    /// Kept because Enum.GetValues builds a new array on each call.
    /// </summary>
    static readonly ABILITY[] all = Enum.GetValues<ABILITY>();

    readonly DataMgr data = data ?? DataMgr.Inst;

    /// <summary>
    /// Total returns a reference, so the assignment clears the stored total itself.
    /// </summary>
    public void ResetAbilityList() { foreach (var abil in all) Total(abil) = 0; }

    /// <summary>Adds a value to an ability, or takes it away again.</summary>
    public void AddAbility(ABILITY abil, float value, bool addValue) => applyAbility(abil, value, addValue);

    /// <summary>
    /// Taking away only cancels an earlier addition when the type and value are the same.
    /// </summary>
    void applyAbility(ABILITY abil, float value, bool addValue) => Total(abil) += addValue ? value : -value;

    /// <summary>Of a costume's lesser abilities only the first counts.</summary>
    public void AddCostumeAbility(int costumeID, bool addValue)
    {
        if (data.GetCostumeData(costumeID) is not { } costume) return;
        foreach (var main in costume.StructMAINABILITYGROUP)
            applyAbility(main.MainAbility_Type, main.MainAbility_Value, addValue);
        // The list pattern also fails on null or an empty list, so such a costume gives its main
        // abilities alone.
        if (costume.StructSUBABILITYGROUP is [var sub, ..])
            applyAbility(sub.SubAbility_Type, sub.SubAbility_Value, addValue);
    }

    /// <summary>
    /// The rate scales main and lesser abilities alike. A mask must come off at the rate it went on
    /// with: 10 added at 0.5 and removed at 1 leaves -5.
    /// </summary>
    public void AddMaskAbility(int maskID, bool addValue, float rate)
    {
        if (data.GetMaskItemData(maskID) is not { } mask) return;
        foreach (var main in mask.StructMAINABILITYGROUP)
            applyAbility(main.MainAbility_Type, main.MainAbility_Value * rate, addValue);
        applyAbility(mask.StructSUBABILITYGROUP.SubAbility_Type,
            mask.StructSUBABILITYGROUP.SubAbility_Value * rate, addValue);
    }

    /// <summary>Adds what the sets grant of which enough pieces are worn.</summary>
    public void AddSetAbility(List<int>? equipList)
    {
        if (equipList == null) return;
        var worn = new Dictionary<int, int>();
        // Counts pieces by set. Unknown items are passed over, and an ID listed twice counts as
        // two pieces.
        foreach (int id in equipList)
            if (data.GetEquipItemData(id) is { } equip)
                worn[equip.SetIndex] = worn.GetValueOrDefault(equip.SetIndex) + 1;
        // Grants add up: with steps at 2 and 4 pieces, three worn pieces give the first and four
        // give both.
        foreach (var (setID, pieces) in worn)
            if (data.GetSetData(setID) is { } set)
                foreach (var grant in set.StructSETABILITY)
                    if (grant.EquipAmount <= pieces) applyAbility(grant.SetAbility_Type, grant.SetAbility_Value, true);
    }

    public void AddEquipItemAbility(List<ItemSubAbility>? itemAbilityList)
    {
        if (itemAbilityList == null) return;
        foreach (var ability in itemAbilityList)
            applyAbility((ABILITY)ability.subAbilityID, ability.ability_value, true);
    }

    /// <summary>Adds the abilities of learnt passive skills. An empty slot is passed over;
    /// an unknown skill ends the list.</summary>
    public void AddPassiveSkillListAbility(int[]? passiveSkillIDs)
    {
        foreach (int id in passiveSkillIDs ?? [])
        {
            if (id == 0) continue;
            if (data.GetPassiveSkillData(id) is not { } skill) return;
            // Only the first argument is used; an ability without arguments adds nothing.
            foreach (var ability in skill.StructABILITYGROUP)
                if (ability.Ability_Arg is [var value, ..]) applyAbility(ability.Ability_Type, value, true);
        }
    }

    /// <summary>Jewels raise nothing.</summary>
    public void AddJewelItemAbility(int itemID) { }
    public void AddJewelItemListAbility(List<int> itemIDs) { }

    public static bool IsElementaryAttackPower(ABILITY abil) => false;
    public static bool IsRateValueElementary(ABILITY abil) => false;
}
