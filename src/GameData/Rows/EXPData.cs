namespace Brightmere.GameData;

/// <summary>A character level: when it is reached and what each class has there.</summary>
public sealed class EXPData : DataRecord
{
    public int Accumulate_EXP; // total experience at which the level begins
    public CLASSSTATGROUP[] StructCLASSSTATGROUP = new CLASSSTATGROUP[3]; // the statistics of each class at this level

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref Accumulate_EXP).Groups(ref StructCLASSSTATGROUP, 3);

    public struct CLASSSTATGROUP : IDataGroup
    {
        public CHARACTERCLASS CharacterClass;
        public int GetSkill; // skill gained at this level, 0: none
        public float Life, Attack, Armor, ChanceToBlock, CriticalHitChance, CriticalDamage,
            Resist_CriticalHitChance, Resist_CriticalDamage;
        public float MoveSpeed, AttackSpeed, LifePerSec, LifePerKill, LifePerHit;

        public void Fields(DataCodec row) =>
            row.Field(ref CharacterClass).Field(ref GetSkill).Field(ref Life).Field(ref Attack).Field(ref Armor)
                .Field(ref ChanceToBlock).Field(ref CriticalHitChance).Field(ref CriticalDamage)
                .Field(ref Resist_CriticalHitChance).Field(ref Resist_CriticalDamage).Field(ref MoveSpeed)
                .Field(ref AttackSpeed).Field(ref LifePerSec).Field(ref LifePerKill)
                .Field(ref LifePerHit);
    }
}
