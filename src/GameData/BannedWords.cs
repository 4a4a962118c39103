using System.Text;

namespace Brightmere.GameData;

/// <summary>
/// Finds and masks the words that players may not use. One in Latin or Cyrillic letters counts only where its letters
/// begin and end; any other is found inside words too and, where Korean is read, across blanks.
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
    /// <summary>What the game itself is called, and those who speak for it.</summary>
    readonly HashSet<string> _ownNames = new(StringComparer.OrdinalIgnoreCase);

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

    /// <summary>Adds a list, a word a line. One behind an equals sign is only no name for a player.</summary>
    public void addBannedWordsToDic(string text)
    {
        foreach (string word in text.TrimStart('\uFEFF').Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries))
        {
            if (word[0] == '=') { _ownNames.Add(word[1..]); continue; }
            var node = _bannedWordsTable;
            foreach (char c in word.ToLowerInvariant())
            {
                if (!node.Dic.TryGetValue(c, out var next)) node.Dic[c] = next = new();
                node = next;
            }
            node.IsEnd = true;
        }
    }

    public bool IsBannedWordContain(string str) => getListBannedWordContain(str).Count > 0;

    /// <summary>Whether no player may take this name.</summary>
    public bool IsBannedName(string name) => _ownNames.Contains(name) || IsBannedWordContain(name);

    /// <summary>The text with its banned words replaced by asterisks.</summary>
    public string CheckBannedWord(string str)
    {
        var matches = getListBannedWordContain(str);
        if (matches.Count == 0) return str;
        char[] masked = str.ToCharArray();
        foreach (var (start, end) in matches)
            for (int i = start; i <= end; i++)
                if (str[i] != ' ' || IsSpelt(str[start])) masked[i] = '*';
        return new string(masked);
    }

    /// <summary>First and last letter of each match.</summary>
    List<(int Start, int End)> getListBannedWordContain(string str)
    {
        string text = str.ToLowerInvariant();
        bool korean = ReadsKorean();
        var matches = new List<(int, int)>();
        for (int start = 0; start < text.Length; start++)
            if (getIndexNumBannedWordContain(text, start, korean) is >= 0 and var end)
            {
                matches.Add((start, end));
                start = end;
            }
        return matches;
    }

    /// <summary>Where the shortest listed word that begins at a place ends; -1 when none begins there.</summary>
    int getIndexNumBannedWordContain(string text, int start, bool korean)
    {
        bool spelt = IsSpelt(text[start]);
        if (spelt && start > 0 && IsSpelt(text[start - 1])) return -1;
        var node = _bannedWordsTable;
        for (int i = start; i < text.Length; i++)
        {
            if (korean && !spelt && i > start && text[i] == ' ') continue;
            if (!node.Dic.TryGetValue(text[i], out var next)) return -1;
            if (next.IsEnd && !(spelt && i + 1 < text.Length && IsSpelt(text[i + 1]))) return i;
            node = next;
        }
        return -1;
    }

    /// <summary>Whether it is a Latin or Cyrillic letter, or an accent on one.</summary>
    static bool IsSpelt(char c) => c is >= '\u0300' and <= '\u036F'
        || char.IsLetter(c) && c is < '\u0530' or >= '\u1E00' and < '\u2000';
}
