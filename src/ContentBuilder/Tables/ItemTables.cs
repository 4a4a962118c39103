/*
 * Writes the rows for goods, chests and materials from the items sheet, and translates the names
 * used in sheets into item ids. Add resolves each row's id through Item, the same lookup that
 * Reward and Product use, so a name means the same item in every sheet read through them. A new
 * item needs a case in Item before its row can be built.
 */
using Brightmere.GameData;

namespace Brightmere.ContentBuilder;

/// <summary>Money, tickets, materials and chests, and how tables name them.</summary>
static class ItemTables
{
    /// <summary>The Wonder Box, which its ticket opens.</summary>
    const int WonderBox = 30000002;

    public static void Add(TableBook book)
    {
        foreach (var row in book.Sheet("tables/items"))
        {
            var type = row.Member<ITEMTYPE>("type");
            // Both ends count, and a row gives one item per star. An item whose name has no star
            // keeps one id, so its row must span a single star.
            for (int star = row.Int("from"); star <= row.Int("to"); star++)
            {
                string name = row["item"];
                // The plain name is tried first, then the name with its star: "Whetstone" alone
                // finds nothing, so star 3 is looked up as "Whetstone:3". If both fail, the build
                // stops at this row.
                int id = Item(name) ?? Item($"{name}:{star}") ?? throw row.Wrong($"{name} has no id"),
                    text = book.Name(id, name, row["English"], row["Korean"]);
                switch (type)
                {
                    case ITEMTYPE.GOODS:
                        // The use column is read as a GOODSTYPE here but as a CHESTGRADE for
                        // chests, so what it may hold depends on the type.
                        var use = row.Member<GOODSTYPE>("use");
                        book.Add(new GoodsItemData
                        {
                            Index = id, ItemType = type, GoodsType = use, StringIndex = text, StarGrade = Ids.Grade(id),
                            ShopIndex = use == GOODSTYPE.RANDOMBOXTICKET ? WonderBox : 0,
                            AtlasName = "icon", ResourceName = row["icon"]
                        });
                        break;
                    case ITEMTYPE.CHEST:
                        book.Add(new ChestItemData
                        {
                            Index = id, StringIndex = text, ItemType = type, ChestGrade = row.Member<CHESTGRADE>("use"),
                            ResourceName = row["icon"]
                        });
                        break;
                    default:
                        // The price is multiplied by the star raised to "times stars": 50 with an
                        // exponent of 2 is 450 at star 3, and an exponent of 0 keeps it flat. The
                        // icon gets the star as a suffix when the row goes beyond star 1, so such
                        // a row needs a picture for each star, the first included.
                        book.Add(new MaterialItemData
                        {
                            Index = id, StringIndex = text, IsSell = true, SellingGold = Price(row, star),
                            ItemType = type, StarGrade = star, AtlasName = "icon",
                            ResourceName = row["icon"] + (row.Int("to") > 1 ? $"_{star}" : "")
                        });
                        break;
                }
            }
        }
    }

    /// <summary>A price that grows with the stars.</summary>
    public static int Price(SheetRow row, int star) => row.Int("price") * (int)Math.Pow(star, row.Int("times stars"));

    /// <summary>An item by the name that people who write tables give it: "Whetstone:4", "Shard:12".</summary>
    public static int? Item(string name) => name.Split(':') switch
    {
        ["Gold"] => Ids.Gold,
        ["Ruby"] => Ids.Ruby,
        ["Feathers"] => Ids.Stamina,
        ["Topaz"] => Ids.Topaz,
        ["Festival Tokens"] => Ids.EventMoney,
        ["Socket Drill"] => GlobalConst.matDrillingToolID,
        ["Meteor Powder"] => Ids.MeteorPowder,
        ["Wonder Box Ticket"] => Ids.WonderTicket,
        ["Lucky Hammer Ticket"] => Ids.HammerTicket,
        ["Driftwood Chest"] => Ids.DriftwoodChest,
        ["Pearl Chest"] => Ids.PearlChest,
        ["Whetstone", var star] => Ids.Whetstone(int.Parse(star)),
        ["Second Thought", var star] => Ids.SecondThought(int.Parse(star)),
        ["Shard", var mask] => Ids.Shard(int.Parse(mask)),
        _ => null
    };

    /// <summary>A reward is money by its kind, or an item by its name.</summary>
    public static (REWARDTYPE Type, int Item) Reward(SheetRow row) =>
        Enum.TryParse<REWARDTYPE>(row["reward"], out var type) ? (type, Money(row["reward"]))
            : (REWARDTYPE.ITEM, Item(row["reward"]) ?? throw row.Wrong($"there is no {row["reward"]}"));

    /// <summary>What is sold or drawn: money by its kind, or an item by its name.</summary>
    public static (PRODUCTTYPE Type, int Item) Product(SheetRow row, string what) =>
        Enum.TryParse<PRODUCTTYPE>(what, out var type) ? (type, Money(what))
            : (PRODUCTTYPE.ITEM, Item(what) ?? throw row.Wrong($"there is no {what}"));

    /// <summary>
    /// Knows the enum spellings, whereas Item knows the names for people: "ACTIONPOINT" and
    /// "Feathers" lead to the same id. Case matters in the callers' parsing, so "GOLD" is money by
    /// kind, and a name that is no enum member goes to Item. Kinds that have no item behind them
    /// give 0.
    /// </summary>
    static int Money(string kind) => kind switch
    {
        "GOLD" => Ids.Gold,
        "RUBY" => Ids.Ruby,
        "TOPAZ" => Ids.Topaz,
        "ACTIONPOINT" => Ids.Stamina,
        _ => 0
    };
}
