namespace Brightmere.GameData;

/// <summary>A text in every language: a name and a description.</summary>
public sealed class StringData : DataRecord
{
    public string NameKR = "", DescriptionKR = "", NameCN = "", DescriptionCN = "", NameTW = "", DescriptionTW = "", NameJP = "", DescriptionJP = "";
    public string NameUS = "", DescriptionUS = "", NameDE = "", DescriptionDE = "", NameFR = "", DescriptionFR = "", NameES = "", DescriptionES = "";
    public string NamePT = "", DescriptionPT = "", NameRU = "", DescriptionRU = "", NameID = "", DescriptionID = "", NameTH = "", DescriptionTH = "";
    public string NameVN = "", DescriptionVN = "";

    protected override void Fields(DataCodec row) => row.Field(ref Index).Field(ref NameKR).Field(ref DescriptionKR).Field(ref NameCN)
        .Field(ref DescriptionCN).Field(ref NameTW).Field(ref DescriptionTW).Field(ref NameJP).Field(ref DescriptionJP).Field(ref NameUS)
        .Field(ref DescriptionUS).Field(ref NameDE).Field(ref DescriptionDE).Field(ref NameFR).Field(ref DescriptionFR).Field(ref NameES)
        .Field(ref DescriptionES).Field(ref NamePT).Field(ref DescriptionPT).Field(ref NameRU).Field(ref DescriptionRU).Field(ref NameID)
        .Field(ref DescriptionID).Field(ref NameTH).Field(ref DescriptionTH).Field(ref NameVN).Field(ref DescriptionVN);
}
