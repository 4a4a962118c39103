/*
 * Describes one ability roll by class, probability, star grade and ability values, and lists them
 * for the codec in declaration order after the inherited Index.
 */
namespace Brightmere.GameData;

/// <summary>An ability that a piece of equipment can roll.</summary>
public sealed class RandomOptionData : DataRecord
{
    public CHARACTERCLASS CharacterClass;
    public int Probability, StarGrade;
    public ABILITY Ability_Type;
    /// <summary>
    /// Five floats in a row, so a swap in Fields would still compile.
    /// </summary>
    public float Ability_MinValue, Ability_MaxValue, Ability_Growth, Ability_Rate, Ability_LifeTime;

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref CharacterClass).Field(ref Probability).Field(ref StarGrade)
            .Field(ref Ability_Type).Field(ref Ability_MinValue).Field(ref Ability_MaxValue)
            .Field(ref Ability_Growth).Field(ref Ability_Rate)
            .Field(ref Ability_LifeTime);
}
