using System.Text;

namespace Brightmere.GameData;

/// <summary>
/// Finds and masks the words that players may not use. Between words only a blank counts; where Korean is read, blanks
/// are ignored and a word is found inside others too.
/// </summary>
public sealed class BannedWords
{
    /// <summary>A step in the tree of all words, letter by letter.</summary>
    sealed class BannedWord
    {
        public readonly Dictionary<char, BannedWord> Dic = [];
        public bool IsEnd;
    }

    const string _basePath = "GameData/BannedWords/";
    /// <summary>The lists of words, one for each language that the texts are written in.</summary>
    public static readonly string[] Lists = [.. GameLanguage.All.Select(language => language.BannedWords)];

    BannedWord _bannedWordsTable = new();

    /// <summary>Whether the player reads Korean in the chat.</summary>
    public Func<bool> ReadsKorean = () => false;

    public void ReadAllFiles()
    {
        _bannedWordsTable = new();
        foreach (string list in Lists)
            if (GameHost.ReadContent(_basePath + list + ".txt") is { } text)
                addBannedWordsToDic(Encoding.UTF8.GetString(text));
            else GameHost.Info("##[Info] Fail addBannedWordsToDic");
    }

    /// <summary>Adds a list, a word a line.</summary>
    public void addBannedWordsToDic(string text)
    {
        foreach (string word in text.TrimStart('\uFEFF').Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries))
        {
            var node = _bannedWordsTable;
            foreach (char c in word.ToLowerInvariant())
            {
                if (!node.Dic.TryGetValue(c, out var next)) node.Dic[c] = next = new();
                node = next;
            }
            node.IsEnd = true;
        }
    }

    /// <summary>Whether a listed word stands anywhere in the text, also inside another word.</summary>
    public bool IsBannedWordContain(string str)
    {
        string text = setBannedWord(str, ReadsKorean());
        for (int i = 0; i < text.Length; i++) if (EndOfMatch(text, i) >= 0) return true;
        return false;
    }

    /// <summary>The text with its banned words replaced by asterisks.</summary>
    public string CheckBannedWord(string str)
    {
        bool korean = ReadsKorean();
        var matches = getListBannedWordContain(str, korean);
        if (matches.Count == 0) return str;
        char[] masked = str.ToCharArray();
        int match = 0;
        for (int i = 0, j = 0; i < masked.Length && match < matches.Count; i++)
        {
            if (korean && masked[i] == ' ') continue;
            if (j >= matches[match].Start) masked[i] = '*';
            if (j++ == matches[match].End) match++;
        }
        return new string(masked);
    }

    static string setBannedWord(string str, bool korean) => (korean ? str.Replace(" ", "") : str).ToLowerInvariant();

    /// <summary>Where the shortest listed word that begins at a place ends; -1 when none begins there.</summary>
    int EndOfMatch(string text, int start)
    {
        var node = _bannedWordsTable;
        for (int i = start; i < text.Length && node.Dic.TryGetValue(text[i], out var next); i++)
        {
            if (next.IsEnd) return i;
            node = next;
        }
        return -1;
    }

    /// <summary>First and last letter of each match, counted without the blanks in Korean.</summary>
    List<(int Start, int End)> getListBannedWordContain(string str, bool korean)
    {
        string text = setBannedWord(str, korean);
        var matches = new List<(int, int)>();
        for (int start = 0; start < text.Length;)
        {
            int end = EndOfMatch(text, start);
            if (end >= 0 && (korean || end == text.Length - 1 || text[end + 1] == ' '))
            {
                matches.Add((start, end));
                start = end + 1;
            }
            else if (korean) start++;
            else start = text.IndexOf(' ', start) is >= 0 and var blank ? blank + 1 : text.Length;
        }
        return matches;
    }
}
