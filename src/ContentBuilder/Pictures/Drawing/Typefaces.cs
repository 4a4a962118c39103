using SkiaSharp;

namespace Brightmere.ContentBuilder.Pictures;

/// <summary>What painted words are written in. Without it nothing is painted: another letter would stay for good.
/// </summary>
static class Typefaces
{
    const string Family = "Noto Sans";

    public static SKTypeface Bold() =>
        SKFontManager.Default.MatchFamily(Family, SKFontStyle.Bold) ?? throw Missing(Family);

    /// <summary>One that has the letters of the text's language.</summary>
    public static SKTypeface BoldFor(string text) =>
        SKFontManager.Default.MatchCharacter(Family, SKFontStyle.Bold, null, text[0])
            ?? throw Missing($"{Family} with the letters of \"{text}\"");

    static InvalidDataException Missing(string font) => new($"The font {font} isn't installed.");
}
