/*
 * Builds the merchant's stock, one row for each class and star, from the merchant and sets sheets.
 * Add passes each line of the sheet to Goods, which decides which items it means for that hero,
 * and then gives all of them the line's rate, amount, currency and price. Most lines mean a single
 * item, while Equipment unfolds into each part of each set of that star. A line with unknown goods
 * stops the build.
 */
using Brightmere.GameData;

namespace Brightmere.ContentBuilder;

/// <summary>Pockets, the travelling merchant.</summary>
static class MerchantTables
{
    /// <summary>Pockets carries what fell off his cart: growth goods always, equipment of the hero's time
    /// now and then.</summary>
    public static void Add(TableBook book)
    {
        var sheet = book.Sheet("tables/merchant");
        var sets = book.Sheet("tables/sets");
        foreach (var who in GearTables.Classes)
            for (int star = 1; star <= GlobalConst.MaxStarGrade; star++)
            {
                var row = new MerchantData
                {
                    Index = (int)who * 10 + star, Level_Min = 7 * star - 6,
                    Level_Max = star == GlobalConst.MaxStarGrade ? 99 : 7 * star, Class = who
                };
                // ToArray runs the whole query before anything is copied. The row's own array must
                // hold all offers, or CopyTo throws; slots left over keep their default. Offers
                // follow the order of the sheet.
                sheet.SelectMany(line => Goods(line, who, star, sets).Select(goods => new MerchantData.PRODUCTGROUP
                {
                    beFixed = line["always"] == "yes", SetIndex = goods.Set, ItemIndex = goods.Item, StarGrade = star,
                    Rate = line.Int("rate"), Amount = line.Int("amount"), Currency = line.Member<CURRENCY>("currency"),
                    Price = ItemTables.Price(line, star)
                })).ToArray().CopyTo(row.StructPRODUCTGROUP, 0);
                book.Add(row);
            }
    }

    /// <summary>What a line means for a hero of a star.</summary>
    static IEnumerable<(int Item, int Set)> Goods(SheetRow line, CHARACTERCLASS who, int star, List<SheetRow> sets) =>
        line["goods"] switch
        {
            "Meteor Powder" => [(Ids.MeteorPowder, 0)],
            "Whetstone" => [(Ids.Whetstone(Math.Max(2, star)), 0)],
            "Shard" => [(Ids.Shard(2 * Math.Min(star, 6)), 0)],
            "Second Thought" => [(Ids.SecondThought(Math.Min(star, 6)), 0)],
            "Early Spirit" => [(Ids.Spirit(who, true, star), 0)],
            "Late Spirit" => [(Ids.Spirit(who, true, star + 8), 0)],
            "Support Spirit" => [(Ids.Spirit(who, false, star), 0)],
            "Equipment" => from set in Enumerable.Range(1, sets.Count)
                           where sets[set - 1].Int("star") == star
                           from part in Enum.GetValues<MINORPARTS>()
                           where part != MINORPARTS.Max
                           select (Ids.Equipment(who, set, part, star), (int)who * 100 + set),
            var other => throw line.Wrong($"he doesn't sell {other}")
        };
}
