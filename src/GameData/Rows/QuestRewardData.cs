/*
 * Stores the payout of one quest: money, rubies and experience, items for every class, and a skill
 * with three item groups for each of three classes. Fields passes all of it to the codec in one
 * chain. OfClass then picks the share of one class and turns its groups into plain item and amount
 * pairs. PHAEDRA and REAPER have their own cases, and every other class value gets the LAMBAST
 * share. The pairs are produced lazily, when the caller enumerates them, and empty groups are not
 * filtered out.
 */
namespace Brightmere.GameData;

/// <summary>What a quest pays.</summary>
public sealed class QuestRewardData : DataRecord
{
    public int Reward_Money; // gold
    public int Reward_Ruby; // rubies
    public int Reward_Exp; // experience
    /// <summary>
    /// OfClass leaves these out, so a full payout needs both sources: 5 groups here plus 3 for the
    /// class, 8 in total.
    /// </summary>
    public REWARDITEM[] StructREWARDITEM = new REWARDITEM[5]; // items for every class
    /// <summary>
    /// Also what OfClass returns for a class value without its own case.
    /// </summary>
    public REWARDFORLAMBAST[] StructREWARDFORLAMBAST = new REWARDFORLAMBAST[3]; // items for LAMBAST
    public int Reward_SkillIndexForLambast;
    public REWARDFORPHAEDRA[] StructREWARDFORPHAEDRA = new REWARDFORPHAEDRA[3]; // items for PHAEDRA
    /// <summary>
    /// Paired in OfClass with StructREWARDFORPHAEDRA; the skill is a single index, not one per item
    /// group.
    /// </summary>
    public int Reward_SkillIndexForPheadra; // skill for PHAEDRA
    public REWARDFORREAPER[] StructREWARDFORREAPER = new REWARDFORREAPER[3]; // items for REAPER
    public int Reward_SkillIndexForReaper;

    /// <summary>The skill and the items that one class alone gets.</summary>
    public (int Skill, IEnumerable<(int Item, int Amount)> Items) OfClass(CHARACTERCLASS who) => who switch
    {
        CHARACTERCLASS.PHAEDRA => (Reward_SkillIndexForPheadra, StructREWARDFORPHAEDRA.Select(
            gift => (gift.Reward_ItemIndexForPhaedra, gift.Reward_Amount_ItemForPhaedra))),
        CHARACTERCLASS.REAPER => (Reward_SkillIndexForReaper, StructREWARDFORREAPER.Select(
            gift => (gift.Reward_ItemIndexForReaper, gift.Reward_Amount_ItemForReaper))),
        _ => (Reward_SkillIndexForLambast, StructREWARDFORLAMBAST.Select(
            gift => (gift.Reward_ItemIndexForLambast, gift.Reward_Amount_ItemForLambast)))
    };

    /// <summary>
    /// For each class the item groups come first and the skill index follows, the same order as the
    /// declarations.
    /// </summary>
    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref Reward_Money).Field(ref Reward_Ruby).Field(ref Reward_Exp)
            .Groups(ref StructREWARDITEM, 5).Groups(ref StructREWARDFORLAMBAST, 3)
            .Field(ref Reward_SkillIndexForLambast).Groups(ref StructREWARDFORPHAEDRA, 3)
            .Field(ref Reward_SkillIndexForPheadra).Groups(ref StructREWARDFORREAPER, 3)
            .Field(ref Reward_SkillIndexForReaper);

    public struct REWARDITEM : IDataGroup
    {
        public int Reward_ItemIndex, Reward_Amount_Item;

        public void Fields(DataCodec row) => row.Field(ref Reward_ItemIndex).Field(ref Reward_Amount_Item);
    }

    /// <summary>
    /// The three class groups have the same shape but different member names, so OfClass needs a
    /// separate projection for each.
    /// </summary>
    public struct REWARDFORLAMBAST : IDataGroup
    {
        public int Reward_ItemIndexForLambast, Reward_Amount_ItemForLambast;

        public void Fields(DataCodec row) =>
            row.Field(ref Reward_ItemIndexForLambast).Field(ref Reward_Amount_ItemForLambast);
    }

    public struct REWARDFORPHAEDRA : IDataGroup
    {
        public int Reward_ItemIndexForPhaedra, Reward_Amount_ItemForPhaedra;

        public void Fields(DataCodec row) =>
            row.Field(ref Reward_ItemIndexForPhaedra).Field(ref Reward_Amount_ItemForPhaedra);
    }

    public struct REWARDFORREAPER : IDataGroup
    {
        public int Reward_ItemIndexForReaper, Reward_Amount_ItemForReaper;

        public void Fields(DataCodec row) =>
            row.Field(ref Reward_ItemIndexForReaper).Field(ref Reward_Amount_ItemForReaper);
    }
}
