/*
 * Looks at where the best equipment is found. One test reads the drop pockets of the stages and
 * links each region to one set, another starts real battles through a Trial to see when a boss
 * leaves a weapon, and the last compares the worth of two grades of chest. The tables are shared
 * by the test collection and only read here.
 */
using Brightmere.GameData;
using Brightmere.Server;
using quorvane_netmodule;
using static Brightmere.Protocol.MSG_ID;

namespace Brightmere.ContentBuilder.Tests;

/// <summary>Where finds have all their stars, it matters where one fights.</summary>
[Collection("authored tables")]
public sealed class RegionSetTests(AuthoredTables tables)
{
    readonly DataMgr data = tables.Data;

    [Fact]
    public void Each_region_has_a_set_of_its_own_whose_weapon_lies_with_its_last_boss()
    {
        var sets = new Dictionary<int, int>();
        foreach (var spot in data._spotDataTable.Where(spot => spot.MainStageIndex != 0
            && spot.SpotType != SPOTTYPE.TUTORIAL))
        {
            var stage = data.GetStageData(spot.MainStageIndex)!;
            var pocket = data.GetItemPocketData(stage.StructDROP[0].Drop_PocketIndex)!;
            var pieces = pocket.StructITEMGROUP.Where(item => item.ItemType == ITEMTYPE.EQUIPMENT)
                .Select(item => data.GetEquipItemData(item.ItemIndex)!).ToList();
            // The first piece of equipment speaks for the whole pocket: if it has fewer than the
            // highest number of stars, the stage is passed over.
            if (pieces[0].StarGrade < GlobalConst.MaxStarGrade) continue;
            // the others lie everywhere
            pieces.RemoveAll(piece => data.GetSetData(piece.SetIndex)!.StarGrade == GlobalConst.MaxStarGrade);
            int set = Assert.Single(pieces.Select(piece => piece.SetIndex).Distinct());
            // For the first spot of a region the default is the set itself, so the check passes.
            // Later spots must agree with what was stored.
            Assert.Equal(set, sets.GetValueOrDefault(spot.StageNo1, set));
            sets[spot.StageNo1] = set;
            // Only the region's own pieces are left in the list, so its weapon must lie with a
            // boss and nowhere else.
            Assert.Equal(spot.SpotType == SPOTTYPE.BOSS, pieces.Exists(piece => piece.MinorParts == MINORPARTS.WEAPON));
        }
        Assert.Equal(5, sets.Values.Distinct().Count());
        var own = sets.Values.Select(data.GetSetData);
        // Five different sets aren't enough: the last ability in each list must differ in type
        // too.
        Assert.Equal(5, own.DistinctBy(set => set!.StructSETABILITY[^1].SetAbility_Type).Count());
    }

    [Fact]
    public void A_last_boss_leaves_a_weapon_when_he_first_falls_at_an_hour()
    {
        using var trial = new Trial(data, data._pcDataTable[0].Index, seed: 3);
        foreach (int hour in (int[])[0, 1, 2])
        {
            int spot = Ids.Spot(3, 10, hour), stage = Ids.Stage(3, 10, hour);
            trial.Player.Journey.Open(spot);
            // The spot is open but not won yet, so a weapon is certain: with 4 stars at hour 0,
            // with the highest number at hours 1 and 2.
            Assert.Contains(Weapons(), weapon => weapon.StarGrade == (hour == 0 ? 4 : GlobalConst.MaxStarGrade));
            // Marks the spot as won by hand. From then on, at least one of up to 20 battles must
            // bring no weapon.
            trial.Player.Journey.Spot(spot)!.mClearLevel = 1;
            // afterwards his weapons are luck
            Assert.Contains(Enumerable.Range(0, 20), _ => !Weapons().Any());

            IEnumerable<EquipItemData> Weapons()
            {
                // Weapons isn't an iterator, so each call moves the clock and starts a battle at
                // once; only the filtering of the drops waits until it is read.
                trial.Now = trial.Now.AddHours(6);
                // as if the last battle had been won
                trial.Player.Battle.Unwon.Clear();
                var start = trial.Ask<Res_Stage_StartGame>(CS_STAGE_START_GAME,
                    new Req_Stage_StartGame { mSpotID = spot, mStageID = stage })!;
                // Drops that aren't equipment give null here, and OfType removes them.
                return start.mlistDropItem.Select(drop => data.GetEquipItemData(drop.mDropItemID))
                    .OfType<EquipItemData>().Where(piece => piece.MinorParts == MINORPARTS.WEAPON);
            }
        }
    }

    [Fact]
    public void A_pearl_chest_is_worth_more_than_a_driftwood_chest_at_each_level()
    {
        var chests = data._chestRewardDataTable.ToLookup(row => row.ChestGrade);
        // Without this, an empty group would let the loop pass without comparing anything.
        Assert.NotEmpty(chests[CHESTGRADE.RARE]);
        // Zip pairs the rows by position, so both grades must list their levels in the same order.
        // Worth adds up Rate * (min + max) * price, twice the average amount: a rate of 100, 1 to
        // 3 pieces and a price of 10 give 4000. The doubling is on both sides and cancels out.
        foreach (var (pearl, driftwood) in chests[CHESTGRADE.RARE].Zip(chests[CHESTGRADE.NORMAL]))
            Assert.True(Worth(pearl.Reward_4La) > 1.04 * Worth(driftwood.Reward_4La), $"level {pearl.Level_Min}");

        // what the finds of a pocket are sold for
        double Worth(int pocket) => data.GetItemPocketData(pocket)!.StructITEMGROUP.Sum(find => find.Rate
            * (find.Amount_Min + find.Amount_Max) * (double)(data.GetItemData(find.ItemIndex) switch
            {
                EquipItemData piece => piece.SellingGold,
                MaterialItemData material => material.SellingGold,
                SpiritItemData spirit => spirit.SellingGold,
                _ => 0
            }));
    }
}
