/*
 * Holds one row of the text table: a name and a description for each language, in two parallel
 * arrays indexed by TextColumn. A caller reaches a text through Name or Description with a column,
 * or through a property such as NameJP; both lead to the same array element, so a change through
 * one shows in the other. Fields passes the row through the codec and then turns the written line
 * break marks into real ones.
 */
namespace Brightmere.GameData;

/// <summary>The languages that the texts are written in, in the order of the string table.</summary>
public enum TextColumn
{
    /// <summary>
    /// The value is the array index, KR being 0 and VN 12, and the properties below repeat these
    /// numbers as literals. A language moved or inserted here needs the same change there.
    /// </summary>
    KR, CN, TW, JP, US, DE, FR, ES, PT, RU, ID, TH, VN
}

/// <summary>A text in every language: a name and a description.</summary>
public sealed class StringData : DataRecord
{
    /// <summary>
    /// Sizes both arrays and bounds the loop in Fields. It must be at least 13, or the VN
    /// properties would index past the end.
    /// </summary>
    static readonly int columns = GameLanguage.All.Length;

    readonly string[] names = new string[columns], descriptions = new string[columns];

    public StringData()
    {
        // A new string array holds nulls; filling it lets Fields call Replace even on a text that
        // the codec leaves as it was.
        names.AsSpan().Fill("");
        descriptions.AsSpan().Fill("");
    }

    /// <summary>
    /// Returns a reference to the element, so a caller can assign through it: Name(TextColumn.JP) =
    /// "x" sets names[3], which NameJP then returns. A value outside the array throws.
    /// </summary>
    public ref string Name(TextColumn column) => ref names[(int)column];
    public ref string Description(TextColumn column) => ref descriptions[(int)column];

    public string NameKR { get => names[0]; set => names[0] = value; }
    public string NameCN { get => names[1]; set => names[1] = value; }
    public string NameTW { get => names[2]; set => names[2] = value; }
    public string NameJP { get => names[3]; set => names[3] = value; }
    public string NameUS { get => names[4]; set => names[4] = value; }
    public string NameDE { get => names[5]; set => names[5] = value; }
    public string NameFR { get => names[6]; set => names[6] = value; }
    public string NameES { get => names[7]; set => names[7] = value; }
    public string NamePT { get => names[8]; set => names[8] = value; }
    public string NameRU { get => names[9]; set => names[9] = value; }
    public string NameID { get => names[10]; set => names[10] = value; }
    public string NameTH { get => names[11]; set => names[11] = value; }
    public string NameVN { get => names[12]; set => names[12] = value; }
    public string DescriptionKR { get => descriptions[0]; set => descriptions[0] = value; }
    public string DescriptionCN { get => descriptions[1]; set => descriptions[1] = value; }
    public string DescriptionTW { get => descriptions[2]; set => descriptions[2] = value; }
    public string DescriptionJP { get => descriptions[3]; set => descriptions[3] = value; }
    public string DescriptionUS { get => descriptions[4]; set => descriptions[4] = value; }
    public string DescriptionDE { get => descriptions[5]; set => descriptions[5] = value; }
    public string DescriptionFR { get => descriptions[6]; set => descriptions[6] = value; }
    public string DescriptionES { get => descriptions[7]; set => descriptions[7] = value; }
    public string DescriptionPT { get => descriptions[8]; set => descriptions[8] = value; }
    public string DescriptionRU { get => descriptions[9]; set => descriptions[9] = value; }
    public string DescriptionID { get => descriptions[10]; set => descriptions[10] = value; }
    public string DescriptionTH { get => descriptions[11]; set => descriptions[11] = value; }
    public string DescriptionVN { get => descriptions[12]; set => descriptions[12] = value; }

    /// <summary>A backslash and an n between two words are a line break.</summary>
    protected override void Fields(DataCodec row)
    {
        row.Field(ref Index);
        for (int i = 0; i < columns; i++)
        {
            // Name and description alternate language by language, so the order is Index, KR name,
            // KR description, CN name and so on.
            row.Field(ref names[i]).Field(ref descriptions[i]);
            // Must follow the codec call, since it works on the value just read. The mark is two
            // characters and becomes one.
            names[i] = names[i].Replace("\\n", "\n");
            descriptions[i] = descriptions[i].Replace("\\n", "\n");
        }
    }
}
