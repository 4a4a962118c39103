/*
 * Holds one loading tip whose picture names sit in a single array, one element per language. The
 * named properties are read-only views that use TextColumn numbers as positions in that array, and
 * Fields walks the same array, so the order of languages decides both.
 */
namespace Brightmere.GameData;

/// <summary>A tip of the loading screen with its picture in each language.</summary>
public sealed class LoadingTipData : DataRecord
{
    public OPERATIONPOINT OperationPoint; // where the tip is shown
    public int StringIndex_top;
    public int StringIndex_bottom; // texts above and below the image
    /// <summary>By the columns of languages.</summary>
    public string[] ResourceNames = [.. GameLanguage.All.Select(_ => "")];

    /// <summary>
    /// Each TextColumn number used here must be below the array's length, or the getter throws an
    /// IndexOutOfRangeException.
    /// </summary>
    public string ResourceName_kr => ResourceNames[(int)TextColumn.KR];
    public string ResourceName_cn => ResourceNames[(int)TextColumn.CN];
    public string ResourceName_tw => ResourceNames[(int)TextColumn.TW];
    public string ResourceName_jp => ResourceNames[(int)TextColumn.JP];
    public string ResourceName_us => ResourceNames[(int)TextColumn.US];
    public string ResourceName_de => ResourceNames[(int)TextColumn.DE];
    public string ResourceName_fr => ResourceNames[(int)TextColumn.FR];
    public string ResourceName_es => ResourceNames[(int)TextColumn.ES];
    public string ResourceName_pt => ResourceNames[(int)TextColumn.PT];
    public string ResourceName_ru => ResourceNames[(int)TextColumn.RU];
    public string ResourceName_id => ResourceNames[(int)TextColumn.ID];
    public string ResourceName_th => ResourceNames[(int)TextColumn.TH];
    public string ResourceName_vn => ResourceNames[(int)TextColumn.VN];

    protected override void Fields(DataCodec row)
    {
        row.Field(ref Index).Field(ref OperationPoint).Field(ref StringIndex_top).Field(ref StringIndex_bottom);
        // Iterating by ref over the span hands the codec the array element itself, so a name it
        // assigns stays in ResourceNames. The array's length sets the number of name columns.
        foreach (ref string name in ResourceNames.AsSpan()) row.Field(ref name);
    }
}
