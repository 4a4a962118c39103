using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Shows on a hero's body what the hero wears besides the costume.</summary>
public static class HeroLook
{
    const int Costume = 1, Mask = 2, Weapon = 3, BestWeapon = 5;

    /// <summary>Puts a mask on the face and a weapon into the hand, both by their items' ids;
    /// 0 leaves what is there. The costume of a mask brings its own.</summary>
    public static void Dress(Node body, string costume, int maskID, int weaponID)
    {
        if (maskID != 0 && !costume.Contains(' ') && MaskOf(maskID) is { } mask) Change(body, Mask, mask);
        if (weaponID != 0)
            Change(body, Weapon, $"{Math.Clamp(GlobalFunction.GetItemStarLevel(weaponID), 1, BestWeapon)}");
    }

    /// <summary>The body for the costume that belongs to a mask; without one the given body.</summary>
    public static string SkinOfMask(int maskID, string defaultSkinName)
    {
        if (maskID == 0) return defaultSkinName;
        if (DataMgr.Inst.GetMaskItemData(maskID) is { } mask) return SkinOf(mask.CostumeIndex, defaultSkinName);
        Log.Warning($"## Skin is null !!!{maskID}");
        return defaultSkinName;
    }

    /// <summary>The same for a costume.</summary>
    public static string SkinOf(int costumeID, string defaultSkinName)
    {
        if (DataMgr.Inst.GetCostumResource(costumeID) is { Length: > 0 } skin) return skin;
        Log.Warning($"## Costume is null !!!{costumeID}");
        return defaultSkinName;
    }

    public static void TakeMaskOff(Node body) => Change(body, Mask, "None");

    /// <summary>A mask's costume names a body and the mask: "Classic Fox".</summary>
    static string? MaskOf(int maskID) =>
        DataMgr.Inst.GetMaskItemData(maskID) is { } row
            && DataMgr.Inst.GetCostumResource(row.CostumeIndex).Split(' ') is [_, var mask] ? mask : null;

    /// <summary>A figure's name tells all that it wears: "Heroes/Reaper-Night-Fox-5".</summary>
    static void Change(Node body, int part, string look)
    {
        if (body.GetComponentInChildren<Figure>(includeInactive: true) is not { } figure) return;
        string[] words = figure.Model.Split('-');
        string[] all =
        [
            words[0], words.ElementAtOrDefault(Costume) ?? "Classic", words.ElementAtOrDefault(Mask) ?? "None",
            words.ElementAtOrDefault(Weapon) ?? "3"
        ];
        all[part] = look;
        figure.Model = string.Join('-', all);
    }
}
