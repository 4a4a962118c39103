/*
 * Opens the forge's windows with pieces bought for the purpose. AddBoxes puts boxes of known
 * content into the tables, which LobbyShow has done before it starts the server on them. Each
 * scenario then buys from these through Buy, which also puts the goods into the client's bag, and
 * Sword enhances a bought piece to its highest level. The order of purchases matters, since a
 * window finds in the bag what was bought before it.
 */
using Brightmere.GameData;
using Brightmere.Rules;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The forge's windows, with a guest who has just bought pieces that are ready for them.</summary>
sealed class ForgePopups : PopupShows
{
    /// <summary>Boxes that hold one thing: a sword for each number of stars, and then what the forge takes.</summary>
    const int FirstBox = 30000200, FirstPrize = 9101, Powder = 8, Whetstones = 9, SecondThoughts = 10;
    public const int Spirits = 11, Shards = 12;

    /// <summary>Of the mask that a guest doesn't have yet.</summary>
    public static int LastShard => Ids.Shard(8);

    static ItemMgr Bag => Player.GetItemMgr();

    /// <summary>
    /// Call it once for a set of tables: it appends rows, so a second call would add the same
    /// indices again.
    /// </summary>
    public static void AddBoxes(DataMgr tables)
    {
        int Sword(int star) => tables._equipItemDataTable.FindLast(row => row.StarLevel == star
            && row.CharacterClass == CHARACTERCLASS.LAMBAST && row.MinorParts == MINORPARTS.WEAPON)!.Index;
        int Material(ITEMTYPE kind) => tables._materialItemDataTable.FindLast(row => row.ItemType == kind)!.Index;
        (int Item, int Amount)[] things =
        [
            (0, 0), .. Enumerable.Range(1, 7).Select(star => (Sword(star), 1)), (Material(ITEMTYPE.METEORPOWDER), 2000),
            (Material(ITEMTYPE.ENHANCESTONE), 200), (Material(ITEMTYPE.OPTIONTICKET), 3),
            (tables.GetActiveSkillData(tables.GetPCData(CHARACTERCLASS.LAMBAST)!.DefaultActiveSkillIndex[0])!.Spirit,
                30),
            (LastShard, 10)
        ];
        // Entry 0 only fills the place, so that a sword's position is its number of stars and the
        // later positions match the constants: 8 is powder, 12 shards. Adding a thing in between
        // would shift them.
        for (int no = 1; no < things.Length; no++)
        {
            // Smallest and largest prize index are the same, so box 30000208 can yield nothing but
            // prize 9109, the powder.
            tables.Add(new ShopData
            {
                Index = FirstBox + no, CharacterClass = CHARACTERCLASS.COMMON, SellingType = SELLINGTYPE.RANDOMBOX,
                Currency = CURRENCY.RUBY, PriceValue = 1, BuyCount = 1,
                Index_Min = FirstPrize + no, Index_Max = FirstPrize + no
            });
            tables.Add(new ShopRandomBoxData
            {
                Index = FirstPrize + no, CharacterClass = CHARACTERCLASS.COMMON, Probability = 1,
                ProductType = PRODUCTTYPE.ITEM, ProductIndex = things[no].Item, Amount = things[no].Amount
            });
        }
    }

    public static Res_Shop_BuyGachaItem Buy(int box)
    {
        // Count 1, rubies and price 1 repeat what AddBoxes wrote into the box's row; change them
        // together.
        var reply = NetModule.Shop_BuyGachaItem(FirstBox + box, 1, (byte)CURRENCY.RUBY, 1)!;
        Player.Take(reply);
        return reply;
    }

    /// <summary>A new sword with so many stars, hammered as far as it goes.</summary>
    static EquipItem_Client Sword(int star)
    {
        // Works for boxes 1 to 7 only, as it takes the first piece of equipment in the reply.
        var piece = Bag.GetEquipItemByItemIdx(Buy(star).mListAddItem_Equip[0].mIdx)!;
        while (piece.EnhanceLevel < piece.EnhanceMaxLevel)
        {
            const int meal = 10, best = GlobalConst.MaxStarGrade;
            var stones = Bag.GetMaterialItemList(ITEMTYPE.ENHANCESTONE, best, best).Find(one => one.ItemCnt >= meal);
            // A pile of fewer than ten won't do; a box brings 200 stones, enough for twenty
            // rounds, and the loop then looks again.
            if (stones is null) { Buy(Whetstones); continue; }
            int price = meal * GearGrowth.CostOf(best, DataMgr.Inst);
            // The same pile is named ten times, once for each stone, and the price is for all ten.
            var fed = NetModule.Equip_Reinforce(piece.ItemIdx, price, [.. Enumerable.Repeat(stones.ItemIdx, meal)])!;
            // The client's piece must take over the server's experience, or the loop would go on
            // judging by the old one.
            piece.ItemInfo.mExp = fed.mItemExp;
            foreach (var left in fed.mListMaterial) Bag.ConsumeMaterial(left.mIdx, left.mCnt, true);
        }
        return piece;
    }

    protected override void Register()
    {
        Add("forge-star", () => { Buy(Powder); Open(nameof(UIPopupEquipItemUpgrade), Sword(5)); });
        // The same piece as above, but no powder is bought for it.
        Add("forge-star-poor", () => Open(nameof(UIPopupEquipItemUpgrade), Sword(5)));
        Add("forge-reforge", () => { Buy(Powder); Open(nameof(UIPopupEquipItemReforge), Sword(6)); });
        Add("forge-reforge-top", () =>
        {
            for (int i = 0; i < 3; i++) Buy(Powder);
            var piece = Sword(6);
            long powder = Bag.GetMaterialItemList(ITEMTYPE.METEORPOWDER, 0, GlobalConst.MaxStarGrade)[0].ItemIdx;
            // Climbs one step at a time until no row follows; each reply replaces ItemInfo, from
            // which the next step is counted.
            while (DataMgr.Inst.GetReforgeData(piece.ItemInfo.mReforgeID + 1) is { } next)
                piece.ItemInfo = NetModule.Equip_Reforge(piece.ItemIdx, powder, 0, next.Reforge_Cost)!.mEquipInfo;
            Open(nameof(UIPopupEquipItemReforge), piece);
        });
        // The first sword stays in the bag as the partner for the second, which the window is
        // opened with.
        Add("forge-compose", () => { Sword(6); Open(nameof(UIPopupEquipItemCompose), Sword(6)); });
        Add("forge-compose-alone", () => Open(nameof(UIPopupEquipItemCompose), Sword(4)));
        // One piece is bought as it is and the other enhanced, so the two differ in what they have
        // to pass on.
        Add("forge-transfer", () => { Buy(7); Open(nameof(UIPopupEquipItemReinforce), Sword(7)); });
        Add("forge-transfer-alone", () => Open(nameof(UIPopupEquipItemReinforce), Sword(7)));
        Add("forge-reroll", () =>
        {
            foreach (int box in (ReadOnlySpan<int>)[SecondThoughts, 6, 5]) Buy(box);
            Open(nameof(UIPopupEquipItemSubAbilityChange), Sword(6));
        });
        // Both lists are made up, old and new alike, so no ticket is spent and the numbers stay
        // the same each time.
        Add("forge-reroll-result", () => Open(nameof(UIPopupEquipItemSubAbilityChangeResult),
            Rolled((ABILITY.INC_CRITICALDAMAGE, .10f), (ABILITY.INC_BOSSATTACK, 5)),
            Rolled((ABILITY.INC_CRITICALDAMAGE, .12f), (ABILITY.INC_LIFEPERSEC, 7))));
        Add("forge-bag", () =>
        {
            foreach (int box in (ReadOnlySpan<int>)[Powder, Whetstones, SecondThoughts, 4]) Buy(box);
            Sword(6);
            Sword(5);
            Open(nameof(UIPopupInventory));
        });
    }

    static List<ItemSubAbility> Rolled(params (ABILITY Type, float Value)[] abilities) =>
        [.. abilities.Select(one => new ItemSubAbility { subAbilityID = (int)one.Type, ability_value = one.Value })];
}
