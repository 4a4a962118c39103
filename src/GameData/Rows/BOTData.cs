/*
 * Holds one opponent row, whose members Fields passes by ref to the codec, Index first and then in
 * the order of declaration.
 */
namespace Brightmere.GameData;

/// <summary>A made-up opponent who stands in for a player.</summary>
public sealed class BOTData : DataRecord
{
    public int StringIndex;
    public BOTTYPE Type;
    public CHARACTERCLASS CharacterClass;
    public int MaskIndex, BotLv;
    public float CriticalHitChance, CriticalDamage;
    /// <summary>
    /// Score, ranking, gold and ruby limits come as pairs, with the lower bound before the upper
    /// one in both the declaration and the Fields chain.
    /// </summary>
    public int SpecialSkillIndex, PVPScoreMin, PVPScoreMax, RankingMin, RankingMax,
        Gold_min, Gold_max, Ruby_min, Ruby_max;

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref StringIndex).Field(ref Type).Field(ref CharacterClass)
            .Field(ref MaskIndex).Field(ref BotLv).Field(ref CriticalHitChance).Field(ref CriticalDamage)
            .Field(ref SpecialSkillIndex).Field(ref PVPScoreMin).Field(ref PVPScoreMax).Field(ref RankingMin)
            .Field(ref RankingMax).Field(ref Gold_min).Field(ref Gold_max).Field(ref Ruby_min).Field(ref Ruby_max);
}
