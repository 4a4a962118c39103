using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;

namespace Brightmere.Game;

/// <summary>All that a character wears, around a picture of the body.</summary>
public sealed class UIEquipmentSlotList : Component
{
    Sprite? _sprCharBody;
    UIEquipmentSlot? _slotWeapon, _slotHead, _slotChest, _slotLeg, _slotFoot, _slotNecklace, _slotEarring, _slotRing;
    /// <summary>The colours of the sets, in the order in which they are met.</summary>
    List<Color> _listSetColor = [];

    UIEquipmentSlot? Slot(MINORPARTS parts) => parts switch
    {
        MINORPARTS.WEAPON => _slotWeapon,
        MINORPARTS.HEAD => _slotHead,
        MINORPARTS.CHEST => _slotChest,
        MINORPARTS.LEG => _slotLeg,
        MINORPARTS.FOOT => _slotFoot,
        MINORPARTS.NECKLACE => _slotNecklace,
        MINORPARTS.EARRING => _slotEarring,
        MINORPARTS.RING => _slotRing,
        _ => null
    };

    /// <summary>What the active character wears.</summary>
    public void InitByInven(CHARACTERCLASS charClass, EquipSlotClickDelegate? dele)
    {
        for (var parts = MINORPARTS.WEAPON; parts <= MINORPARTS.RING; parts++)
        {
            if (Slot(parts) is not { } slot) { Log.Warning($"##[Warning] Not found {parts} slot"); continue; }
            if (GameMgr.Inst.UserInfo.GetItemMgr().GetEquippedItemClientBy(parts) is { } worn) slot.Init(worn, true,
                dele);
            else slot.InitAsEmpty(parts, dele);
        }
        Finish(charClass);
    }

    /// <summary>What another player wears.</summary>
    public void Init(List<EquipItem_Client> equips, CHARACTERCLASS charClass, EquipSlotClickDelegate? dele)
    {
        for (var parts = MINORPARTS.WEAPON; parts <= MINORPARTS.RING; parts++)
            if (Slot(parts) is not { } slot) continue;
            else if (equips.Find(worn => worn.ItemData.MinorParts == parts) is { } worn) slot.Init(worn, false, dele);
            else slot.InitAsEmpty(parts, dele);
        Finish(charClass);
    }

    void Finish(CHARACTERCLASS charClass)
    {
        UpdateSetBadge();
        SetCharBodyImage(charClass);
    }

    public void PlayEquipEffect(MINORPARTS minorParts) { if (Slot(minorParts) is { } slot) slot.PlayEquipEffect(); }

    public void SetCharBodyImage(CHARACTERCLASS charClass)
    {
        if (_sprCharBody == null) return;
        if (charClass == CHARACTERCLASS.LAMBAST) _sprCharBody.Art = "inven_man";
        else if (charClass is CHARACTERCLASS.PHAEDRA or CHARACTERCLASS.REAPER) _sprCharBody.Art = "inven_woman";
    }

    /// <summary>Marks the pieces of sets of which enough are worn for a bonus.</summary>
    public void UpdateSetBadge()
    {
        if (_listSetColor.Count == 0) return;
        var slots = Enumerable.Range(0, 8).Select(parts => Slot((MINORPARTS)parts)).OfType<UIEquipmentSlot>();
        int group = 0;
        foreach (var pieces in slots.GroupBy(slot => slot.EquipSetIndex))
        {
            var color = Color.White;
            bool complete = DataMgr.Inst.GetSetData(pieces.Key) is { StructSETABILITY: [var first, ..] }
                && pieces.Count() >= first.EquipAmount;
            foreach (var slot in pieces)
            {
                bool show = complete && slot.StarGrade > 1;
                if (show) color = _listSetColor[Math.Min(group, _listSetColor.Count - 1)];
                slot.ShowSetItemBadge(show, color);
            }
            group++;
        }
    }
}
