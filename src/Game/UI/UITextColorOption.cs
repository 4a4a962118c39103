using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>The colours that texts have by their meaning. Authors set them in UI/Controls/UITextColorOption.</summary>
public sealed class UITextColorOption
{
    static readonly Color red = new(1, 0, 0), green = new(0, 1, 0), blue = new(0, 0, 1);

    /// <summary>Names of items; the first is for one star.</summary>
    public Color[] ColorByStarLv = [];
    public Color ColorByEnhanceLv, ColorByTranscendenceLv, ColorByReforgeLv;
    /// <summary>Feathers and tickets that don't grow back any more, and money that is almost at its limit.</summary>
    public Color ColorStamina = blue, ColorGoodsSufficient = red;
    public Color ColorPCNormalLevel = Color.White, ColorPCMaxLevel = blue;
    public Color ColorSpecialAbil = red, ColorGoodSpecialAbil = red, ColorMainAbil = blue,
        ColorGoodMainAbil = blue, ColorFixedSubAbil = blue,
        ColorGoodFixedSubAbil = blue, ColorRandomSubAbil = blue, ColorGoodRandomSubAbil = blue;
    /// <summary>Comparing two pieces: only the new one has it, it rises, it falls.</summary>
    public Color ColorNewAbil = red, ColorGoodAbil = green, ColorBadAbil = red;
    public Color ColorTextOn = Color.White, ColorTextOff = new(.5f, .5f, .5f);
    public Color ColorComboGood = Color.White, ColorComboGreat = Color.White, ColorComboAmazing = Color.White,
        ColorComboPerfect = Color.White;
    /// <summary>Lines of the chat.</summary>
    public Color ColorTextNotice = red, ColorTextAlarm = new(.5f, .5f, .5f), ColorTextWhisper = green,
        ColorTextGuild = blue, ColorTextNormal = Color.White,
        ColorTextEquip = new(1, .92156863f, .015686275f);

    /// <summary>The code that colours what follows it in a text.</summary>
    public static string Code(Color color)
    {
        return $"[{Part(color.R):X2}{Part(color.G):X2}{Part(color.B):X2}]";
        static int Part(float share) => (int)MathF.Round(Math.Clamp(share, 0, 1) * 255);
    }

    public Color GetColorBy(ITEMTYPE itemType, int starLevel)
    {
        if (ColorByStarLv.Length == 0) return Color.White;
        starLevel = Math.Min(starLevel, ColorByStarLv.Length - 1);
        return ColorByStarLv[itemType == ITEMTYPE.EQUIPMENT ? Math.Max(0, starLevel - 1) : 0];
    }

    public string GetHexColorBy(ITEMTYPE itemType, int starLevel) => Code(GetColorBy(itemType, starLevel));
    public string GetTextColorEnhanceLevel(int enhanceLevel) => $"{Code(ColorByEnhanceLv)}{enhanceLevel}[-]";
    public string GetTextReinforceLevel(int transcendenceLevel) => $"{GetTextReinforce()}{transcendenceLevel}[-]";
    public string GetTextReinforce() => Code(ColorByTranscendenceLv);
    public string GetTextColorReforgeLevel(int reforgeLevel) => $"{Code(ColorByReforgeLv)}+{reforgeLevel}[-]";
    public string GetTextColorMaxStamina() => Code(ColorStamina);
    public string GetTextColorGoodsSufficient() => Code(ColorGoodsSufficient);
    public string GetTextColorPCNormalLevel() => Code(ColorPCNormalLevel);
    public string GetTextColorPCMaxLevel() => Code(ColorPCMaxLevel);
    public string GetTextColorBySpecialAbil() => Code(ColorSpecialAbil);
    public string GetTextColorByMainAbil() => Code(ColorMainAbil);
    public string GetTextColorByFixedSubAbil() => Code(ColorFixedSubAbil);
    public string GetTextColorByRandomSubAbil() => Code(ColorRandomSubAbil);
    public string GetTextColorByGoodSpecialAbil() => Code(ColorGoodSpecialAbil);
    public string GetTextColorByGoodMainAbil() => Code(ColorGoodMainAbil);
    public string GetTextColorByGoodFixedSubAbil() => Code(ColorGoodFixedSubAbil);
    public string GetTextColorByGoodRandomSubAbil() => Code(ColorGoodRandomSubAbil);
    public string GetTextColorByNewAbil() => Code(ColorNewAbil);
    public string GetTextColorByGoodAbil() => Code(ColorGoodAbil);
    public string GetTextColorByBadAbil() => Code(ColorBadAbil);
}
