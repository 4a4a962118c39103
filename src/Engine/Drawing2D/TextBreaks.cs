namespace Brightmere.Engine;

/// <summary>Where a line may end, also in scripts written without blanks.</summary>
static class TextBreaks
{
    const string NeverFirst = "、。，．・：；？！」』）］｝〉》】〕’”ーぁぃぅぇぉっゃゅょァィゥェォッャュョ々,.!?:;)]}%…～", NeverLast = "「『（［｛〈《【〔‘“([{￥＄";

    /// <summary>Marks the end of a word, without width, where no blanks stand between them.
    /// Thai with such marks breaks nowhere else.</summary>
    public const char WordEnd = '\u200B';

    /// <summary>True when a line may break before a character, it and the one before being no blanks.</summary>
    public static bool Before(ReadOnlySpan<char> text, int index)
    {
        char before = text[index - 1], after = text[index];
        if (IsThai(before) && IsThai(after)) return !text.Contains(WordEnd) && BetweenThai(text, index);
        if (char.IsLowSurrogate(after) || !IsWide(before) && !IsWide(after)) return false;
        return !NeverFirst.Contains(after) && !NeverLast.Contains(before);
    }

    /// <summary>Without a dictionary only the clear starts of a syllable count:
    /// a vowel written first, or a consonant with its vowel after a closed syllable.</summary>
    static bool BetweenThai(ReadOnlySpan<char> text, int index)
    {
        char before = text[index - 1], after = text[index];
        if (ThaiLeads(before) || ThaiFollows(after)) return false;
        if (ThaiLeads(after)) return true;
        bool opens = index + 1 < text.Length && ThaiFollows(text[index + 1]);
        return opens
            && (ThaiFollows(before) || index > 1 && (ThaiFollows(text[index - 2]) || ThaiLeads(text[index - 2])));
    }

    // Hangul is written with blanks between its words.
    static bool IsWide(char c) => c is >= '\u2E80' and < '\uA000' or >= '\uF900' and < '\uFB00'
        or >= '\uFF00' and < '\uFFF0' or >= '\uD840' and < '\uD900';

    static bool IsThai(char c) => c is >= '\u0E01' and <= '\u0E4E';
    static bool ThaiLeads(char c) => c is >= '\u0E40' and <= '\u0E44';
    static bool ThaiFollows(char c) => c is >= '\u0E2F' and <= '\u0E3A' or >= '\u0E45' and <= '\u0E4E';
}
