namespace Brightmere.GameData;

/// <summary>A level of a mine and its yield.</summary>
public sealed class MineData : DataRecord
{
    public int Level, Gold, Ruby, Material_Index, Amount_Min, Amount_Max;

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref Level).Field(ref Gold).Field(ref Ruby).Field(ref Material_Index)
            .Field(ref Amount_Min).Field(ref Amount_Max);
}
