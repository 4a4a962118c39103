/*
 * Keeps the level, slot, growth and costs of one reforge step, and lists them for the codec in
 * declaration order after the inherited Index.
 */
namespace Brightmere.GameData;

/// <summary>One reforge step of an equipment slot.</summary>
public sealed class ReforgeData : DataRecord
{
    public int Level, Max_Level;
    public MINORPARTS MinorParts;
    public float Reforge_Growth;
    /// <summary>
    /// Gold-like cost and powder need are separate members.
    /// </summary>
    public int Reforge_Cost, MeteorPowderIndex, NeedMeteorPowder;

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref Level).Field(ref Max_Level).Field(ref MinorParts)
            .Field(ref Reforge_Growth).Field(ref Reforge_Cost).Field(ref MeteorPowderIndex).Field(ref NeedMeteorPowder);
}
