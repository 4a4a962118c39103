/*
 * Breaks text into base letters and combining marks, so that spellings of one letter with the
 * marks listed here become the same string. The rows of the table are turned once into a lookup
 * from letter to base and mark. Split passes each character to Add, which calls itself on both
 * halves until nothing more comes apart, computes Korean syllables by arithmetic, and sorts marks
 * as it writes them. Texts are comparable only when both have gone through Split.
 */
using System.Text;

namespace Brightmere.Rules;

/// <summary>Letters taken apart into what carries and what is carried: the same letter can be written as one character
/// or as several, and reads alike. The runtime's own tables stay out of the game, with all cultures.</summary>
static class Accents
{
    const char FirstSyllable = '\uAC00', LastSyllable = '\uD7A3';

    /// <summary>
    /// In a row, Bases[i] with Mark makes Letters[i], so both strings must stay aligned. A base may
    /// itself be a composed letter, which is split by its own row. A letter may stand in one row
    /// only, since ToDictionary throws on a repeated key.
    /// </summary>
    static readonly (char Mark, string Bases, string Letters)[] all =
    [
        ('\u0300', "AEIOUaeiouÜüNnĒēŌōWwÂâĂăÊêÔôƠơƯưYyЕИеи", "ÀÈÌÒÙàèìòùǛǜǸǹḔḕṐṑẀẁẦầẰằỀềỒồỜờỪừỲỳЀЍѐѝ"),
        ('\u0301', "AEIOUYaeiouyCcLlNnRrSsZzÜüGgÅåÆæØøÇçĒēÏïKkMm", "ÁÉÍÓÚÝáéíóúýĆćĹĺŃńŔŕŚśŹźǗǘǴǵǺǻǼǽǾǿḈḉḖḗḮḯḰḱḾḿ"),
        ('\u0301', "ÕõŌōPpŨũWwÂâĂăÊêÔôƠơƯưΑΕΗΙΟΥΩϊαεηιϋουωϒГКгк", "ṌṍṒṓṔṕṸṹẂẃẤấẮắẾếỐốỚớỨứΆΈΉΊΌΎΏΐάέήίΰόύώϓЃЌѓќ"),
        ('\u0302', "AEIOUaeiouCcGgHhJjSsWwYyZzẠạẸẹỌọ", "ÂÊÎÔÛâêîôûĈĉĜĝĤĥĴĵŜŝŴŵŶŷẐẑẬậỆệỘộ"),
        ('\u0303', "ANOanoIiUuVvÂâĂăEeÊêÔôƠơƯưYy", "ÃÑÕãñõĨĩŨũṼṽẪẫẴẵẼẽỄễỖỗỠỡỮữỸỹ"),
        ('\u0304', "AaEeIiOoUuÜüÄäȦȧÆæǪǫÖöÕõȮȯYyGgḶḷṚṛ", "ĀāĒēĪīŌōŪūǕǖǞǟǠǡǢǣǬǭȪȫȬȭȰȱȲȳḠḡḸḹṜṝ"),
        ('\u0306', "AaEeGgIiOoUuȨȩẠạУИиу", "ĂăĔĕĞğĬĭŎŏŬŭḜḝẶặЎЙйў"),
        ('\u0307', "CcEeGgIZzAaOoBbDdFfHhMmNnPpRrSsŚśŠšṢṣTtWwXxY", "ĊċĖėĠġİŻżȦȧȮȯḂḃḊḋḞḟḢḣṀṁṄṅṖṗṘṙṠṡṤṥṦṧṨṩṪṫẆẇẊẋẎ"),
        ('\u0307', "yſ", "ẏẛ"),
        ('\u0308', "AEIOUaeiouyYHhÕõŪūWwXxtΙΥιυϒЕІеі", "ÄËÏÖÜäëïöüÿŸḦḧṎṏṺṻẄẅẌẍẗΪΫϊϋϔЁЇёї"),
        ('\u0309', "AaÂâĂăEeÊêIiOoÔôƠơUuƯưYy", "ẢảẨẩẲẳẺẻỂểỈỉỎỏỔổỞởỦủỬửỶỷ"),
        ('\u030A', "AaUuwy", "ÅåŮůẘẙ"),
        ('\u030B', "OoUu", "ŐőŰű"),
        ('\u030C', "CcDdEeLlNnRrSsTtZzAaIiOoUuÜüGgKkƷʒjHh", "ČčĎďĚěĽľŇňŘřŠšŤťŽžǍǎǏǐǑǒǓǔǙǚǦǧǨǩǮǯǰȞȟ"),
        ('\u030F', "AaEeIiOoRrUu", "ȀȁȄȅȈȉȌȍȐȑȔȕ"),
        ('\u0311', "AaEeIiOoRrUu", "ȂȃȆȇȊȋȎȏȒȓȖȗ"),
        ('\u031B', "OoUu", "ƠơƯư"),
        ('\u0323', "BbDdHhKkLlMmNnRrSsTtVvWwZzAaEeIiOoƠơUuƯưYy", "ḄḅḌḍḤḥḲḳḶḷṂṃṆṇṚṛṢṣṬṭṾṿẈẉẒẓẠạẸẹỊịỌọỢợỤụỰựỴỵ"),
        ('\u0324', "Uu", "Ṳṳ"),
        ('\u0325', "Aa", "Ḁḁ"),
        ('\u0326', "SsTt", "ȘșȚț"),
        ('\u0327', "CcGgKkLlNnRrSsTtEeDdHh", "ÇçĢģĶķĻļŅņŖŗŞşŢţȨȩḐḑḨḩ"),
        ('\u0328', "AaEeIiUuOo", "ĄąĘęĮįŲųǪǫ"),
        ('\u032D', "DdEeLlNnTtUu", "ḒḓḘḙḼḽṊṋṰṱṶṷ"),
        ('\u032E', "Hh", "Ḫḫ"),
        ('\u0330', "EeIiUu", "ḚḛḬḭṴṵ"),
        ('\u0331', "BbDdKkLlNnRrTtZzh", "ḆḇḎḏḴḵḺḻṈṉṞṟṮṯẔẕẖ"),
        ('\u3099', "かきくけこさしすせそたちつてとはひふへほうゝカキクケコサシスセソタチツテトハヒフヘホウワ", "がぎぐげござじずぜぞだぢづでどばびぶべぼゔゞガギグゲゴザジズゼゾダヂヅデドバビブベボヴヷ"),
        ('\u3099', "ヰヱヲヽ", "ヸヹヺヾ"),
        ('\u309A', "はひふへほハヒフヘホ", "ぱぴぷぺぽパピプペポ"),
    ];

    /// <summary>
    /// Static fields are initialized in the order they are written, so this must stay below the
    /// table it reads.
    /// </summary>
    static readonly Dictionary<char, (char Base, char Mark)> parts = all
        .SelectMany(row => row.Letters.Select((letter, i) => (letter, (row.Bases[i], row.Mark))))
        .ToDictionary();

    /// <summary>The text with each letter before its marks, these in one order.</summary>
    public static string Split(string text)
    {
        var split = new StringBuilder(text.Length * 2);
        foreach (char letter in text) Add(split, letter);
        return split.ToString();
    }

    static void Add(StringBuilder split, char letter)
    {
        if (parts.TryGetValue(letter, out var part))
        {
            // The base goes first because a mark finds its place by looking back from the end of
            // what is written.
            Add(split, part.Base);
            Add(split, part.Mark);
        }
        else if (letter is >= FirstSyllable and <= LastSyllable)
        {
            // a Korean syllable is counted up from its first, middle and last sound
            int number = letter - FirstSyllable;
            // 588 is 21 middle sounds times 28 last ones, of which the first means none. For
            // U+D55C the number is 10588: first 18, middle 0, last 4, which gives U+1112, U+1161
            // and U+11AB.
            split.Append((char)('\u1100' + number / 588)).Append((char)('\u1161' + number % 588 / 28));
            if (number % 28 > 0) split.Append((char)('\u11A7' + number % 28));
        }
        else
        {
            int at = split.Length;
            // Moves a mark before those with higher codes, stopping at the base letter. U+01DB
            // becomes U, U+0308, U+0300, and the last step turns that into U, U+0300, U+0308.
            // Equal marks keep their order.
            if (IsMark(letter)) while (at > 0 && IsMark(split[at - 1]) && split[at - 1] > letter) at--;
            split.Insert(at, letter);
        }
    }

    /// <summary>
    /// The Japanese voicing marks U+3099 and U+309A lie outside this range, so they stay where they
    /// are written.
    /// </summary>
    static bool IsMark(char letter) => letter is >= '\u0300' and <= '\u036F';
}
