/*
 * Keeps the hero figure, his worn-mask badge and his three power values in step with the mask
 * list. DressHero shows his own things, while processShowMask puts a chosen mask on him over time
 * and is started from selectedMaskItem. refreshCurMetaInfo sets the live values beside the
 * difference another mask would make, which it works out on throwaway properties. The worn mask is
 * looked up in _listMask, so FindMasks has to run before the badge is drawn. The costume switch
 * changes what DressHero picks.
 */
using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Widgets;

namespace Brightmere.Game;

// The hero beside the list: what he wears, what he is worth, and how a mask suits him.
public sealed partial class UIPopupMask
{
    /// <summary>How long a mask takes from the hand to the face, with a look at it.</summary>
    const float PuttingOn = 2;

    /// <summary>
    /// Worth returns its numbers in this order, and values and changes are filled by the same
    /// index, so the four must be reordered together.
    /// </summary>
    static readonly ABILITY[] powers = [ABILITY.INC_ATTACK, ABILITY.INC_ARMOR, ABILITY.INC_LIFE];

    ManneguinChar hero = null!;
    ExUIEffect putOn = null!;
    Label nameAndLevel = null!;
    /// <summary>Attack, armour and life, and what the chosen mask would change in them.</summary>
    Label[] values = [], changes = [];
    Node wornMask = null!, costume = null!, costumeSwitch = null!, costumeShown = null!, costumeHidden = null!;
    Sprite wornIcon = null!, wornGrows = null!;
    Label wornLevel = null!;
    /// <summary>Something else than his own things is on the hero.</summary>
    bool trying;

    /// <summary>
    /// The costume wins only if the preset shows it and its data is found; otherwise the figure is
    /// built from the worn mask. Without an active slot or its data the figure stays as it is.
    /// </summary>
    void DressHero()
    {
        if (Player.ActiveCharacterSlot is not { Data: { } row, Info: var info }) return;
        if (Player.UsingPresetInfo?.mCostumeVisable == 1 && DataMgr.Inst.GetCostumeData(info.mCostumeID) is { } worn)
        {
            hero.InitDataByCostum(row.CharacterClass, worn, row.DefaultSkinName, false);
            hero.PlayIdleAnim();
        }
        else refreshMannequinChar(row.CharacterClass, info.mUseMaskID, row.DefaultSkinName);
    }

    void refreshMannequinChar(CHARACTERCLASS charClass, int maskID, string defaultSkinName)
    {
        hero.InitDataByMask(charClass, maskID, defaultSkinName);
        hero.PlayIdleAnim();
    }

    /// <summary>
    /// Runs as a routine that selectedMaskItem stops before it starts another. The wait lets the
    /// change be seen, then the mask leaves the face and the whole figure is rebuilt with it. A
    /// mesh that can't be loaded skips only the change itself.
    /// </summary>
    IEnumerator<Wait> processShowMask(MaskItem_Client mask)
    {
        var row = mask.ItemData;
        if (ResourceMgr.Inst.LoadMask(row.ResourceName) is { } mesh)
            hero.PlayMaskChange(row.Limit_CharacterClass, mesh);
        putOn.Play(null);
        yield return Wait.Seconds(PuttingOn);
        hero.RemoveMaskFromFace();
        refreshMannequinChar(row.Limit_CharacterClass, row.Index, "");
    }

    /// <summary>
    /// UIPopupMaskItemInfo also calls this by name after a mask is put on. The growth mark needs a
    /// level below the highest and enough shards, as with 5 held of 5; the count is the one
    /// FindShards left in the mask.
    /// </summary>
    void refreshCurMaskInfo()
    {
        var worn = Worn;
        wornMask.SetActive(worn is not null);
        if (worn is null) return;
        GameUIMgr.Inst.SetItemIcon(worn.ItemData.AtlasName, worn.ItemData.ResourceName, wornIcon);
        wornLevel.Text = $"{worn.EnhanceLevel}";
        wornGrows.Show(worn.EnhanceLevel < worn.EnhanceMaxLevel && worn.MaskPieceCount >= worn.ItemData.NoOfMaterial);
    }

    /// <summary>Shows what the hero is worth, and what another mask would change.</summary>
    void refreshCurMetaInfo(MaskItem_Client? other)
    {
        if (Player.ActiveCharacterSlot is not { CharProp: { } power, Info: var info }) return;
        // The worn mask is worked out anew instead of using the live values, so that both sides of
        // the difference come from the same calculation. With no other mask both are the same
        // array, each change is 0 and its label is emptied.
        float[] now = Worth(power), before = WorthWith(info.mUseMaskID),
            then = other is null ? before : WorthWith(other.ItemData.Index);
        for (int i = 0; i < powers.Length; i++)
        {
            values[i].Text = GlobalFunction.ChangeAbilityToString(powers[i], now[i]);
            // From 100 to 120 gives a green ▲ with 20, from 120 to 100 a red ▼ with 20; the arrow
            // carries the sign, so the amount is made positive.
            float change = then[i] - before[i];
            string sign = change > 0 ? "[00FF00](▲" : "[FF0000](▼",
                amount = GlobalFunction.ChangeAbilityToString(powers[i], MathF.Abs(change));
            changes[i].Text = change == 0 ? "" : $"{sign}{amount})[-]";
        }
    }

    static float[] Worth(CharacterProperty hero) =>
        [hero.GetAttackPower(false, false, false), hero.GetBaseArmorPower(false, false, false), hero.GetLife()];

    /// <summary>What the hero would be worth with another mask on.</summary>
    static float[] WorthWith(int mask)
    {
        // Needs an active slot with properties, which refreshCurMetaInfo has checked. The mask is
        // applied to a new object, not to the hero's own.
        var now = Player.ActiveCharacterSlot!.CharProp!;
        var hero = new CharacterProperty(now.GetPCData()!, now.Level);
        ItemMgr.ApplyEquippedItemsToCharProp(hero, mask);
        return Worth(hero);
    }

    void SetCostumeButton(bool shown) => costume.SetActive(shown);

    void SetCostumeVisableButton()
    {
        var preset = Player.UsingPresetInfo;
        costumeSwitch.SetActive(preset?.mCostumeID is not (null or 0));
        costumeShown.SetActive(preset?.mCostumeVisable == 1);
        costumeHidden.SetActive(preset?.mCostumeVisable != 1);
    }

    public void OnClick_Costume_Visable()
    {
        if (Player.UsingPresetInfo is not { mCostumeID: not 0 } preset
            || Player.ActiveCharacterSlot is not { Info: var info })
            return;
        // Zero turns to 1 and anything else to 0. Preset and slot take the new value only once the
        // server has accepted it, and before DressHero, which reads the preset.
        byte shown = (byte)(preset.mCostumeVisable == 0 ? 1 : 0);
        if (!NetModule.CheckResult(NetModule.General_Costume_Use(preset.mCostumeID, shown))) return;
        preset.mCostumeVisable = info.mCostumeVisable = shown;
        SetCostumeVisableButton();
        DressHero();
    }

    public void OnClick_CurMask_DetailInfo()
    {
        // A worn-mask card that is already open is not opened a second time.
        if (Worn is { } worn && !ChildPopups.Any(child => child is UIPopupMaskItemInfoEquip))
            LobbyMgr.Inst.OpenUIPopupAsChild(this, nameof(UIPopupMaskItemInfoEquip), Vector3.Zero, [worn, true, true]);
    }

    public void OnClick_Char_DetailInfo()
    {
        ItemMgr.ApplyEquippedItemsToCharProp();
        LobbyMgr.Inst.Enter(nameof(UIPopupCharDetailInfo), [Player.ActiveCharacterSlot!, Player.GetName()]);
    }

    public void OnClick_Costum_Button() => LobbyMgr.Inst.Enter("UIPopupCostume", []);
}
