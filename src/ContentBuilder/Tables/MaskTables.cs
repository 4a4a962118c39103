/*
 * Writes mask shards, masks with their levels, and costumes, both those that come with a mask and
 * those from the costumes sheet. Add walks the masks sheet, writes one shard per mask and calls
 * AddMask for each class, then ranks the costumes by price and hands each rank to AddCostume as
 * its strength. Both kinds of costume share one id range through Costume, so their numbers must
 * not meet.
 */
using Brightmere.GameData;

namespace Brightmere.ContentBuilder;

/// <summary>The twelve masks in ten levels, their shards, and what heroes look like in costumes and masks.</summary>
static class MaskTables
{
    public const int Count = 12, TopLevel = 10;
    /// <summary>How many shards open a mask. Each level takes as many more.</summary>
    const int FirstShards = 10;

    public static void Add(TableBook book)
    {
        var masks = book.Sheet("tables/masks");
        for (int number = 1; number <= masks.Count; number++)
        {
            // The row's position is the mask's number. It sets the ids and also the strength, so
            // the order of the sheet matters twice.
            var mask = masks[number - 1];
            string name = mask["name"], look = mask["look"], icon = "mask_" + look.ToLowerInvariant();
            // The classes share one shard, which lists the first level of the mask for each of
            // them.
            book.Add(new MaterialItemData
            {
                Index = Ids.Shard(number), ItemType = ITEMTYPE.MASKPIECE, StarGrade = 1, IsSell = true,
                SellingGold = 100, AtlasName = "face",
                ResourceName = icon.Replace("mask", "maskpiece"),
                StringIndex = book.Text(Ids.Shard(number), name + " Shard", book.Korean(name) + " 조각",
                    $"{FirstShards} together open the mask. More raise its level.",
                    $"{FirstShards}개를 모으면 가면이 열려요. 더 모으면 레벨이 올라요."),
                StructUNLOCKMASK = [.. GearTables.Classes.Select(
                    who => (MaterialItemData.UNLOCKMASK)Ids.Mask(who, number, 1))]
            });
            // Stored under no class and level 0, as one text for the mask in all classes and
            // levels.
            int text = book.Name(Ids.Mask(CHARACTERCLASS.NONE, number, 0), name, mask["English"], mask["Korean"]);
            foreach (var who in GearTables.Classes) AddMask(book, mask, number, who, text, icon);
        }
        // The rank counts the costumes of the same class that cost no more rubies, itself
        // included, so it is at least 1. Equal prices share the higher rank: 0, 300 and 300 rubies
        // give 1, 3 and 3.
        var costumes = book.Sheet("tables/costumes");
        // the dearer, the stronger; what a hero came in counts as the first
        foreach (var row in costumes)
            AddCostume(book, row, costumes.Count(
                other => other["class"] == row["class"] && other.Int("ruby") <= row.Int("ruby")));
    }

    const int CostumeName = 800_300_000;

    /// <summary>
    /// Two digits are left for the number. Masks take 50 plus their own, so costumes in the sheet
    /// must keep away from 51 and up as far as there are masks.
    /// </summary>
    static int Costume(CHARACTERCLASS who, int number) => (int)who * 100 + number;

    static void AddMask(TableBook book, SheetRow row, int number, CHARACTERCLASS who, int text, string icon)
    {
        int costume = Costume(who, 50 + number);
        int look = book.Name(CostumeName + costume, row["name"], "Comes with its mask.", "가면을 얻으면 함께 와요.");
        // Carries no abilities, since the strength of a mask lies in its level rows below. They
        // point back to this costume by its id.
        book.Add(new CostumeData
        {
            Index = costume, StringIndex = look, Type = COSTUMETYPE.MASK, ProductRank = 50 + number,
            RewardCostume = true, Limit_CharacterClass = who,
            ResourceName = "Classic " + row["look"]
        });
        for (int level = 1; level <= TopLevel; level++)
        {
            // later masks are rarer and stronger
            float power = (0.5f + 0.5f * level / TopLevel) * (1 + 0.12f * number);
            // Shards rise evenly, 10 for level 1 and 100 for level 10, while gold rises with the
            // square, from 1,000 to 100,000.
            book.Add(new MaskItemData
            {
                Index = Ids.Mask(who, number, level), StringIndex = text,
                Limit_CharacterClass = who, EnhanceLV_Max = TopLevel, MaterialIndex = Ids.Shard(number),
                NoOfMaterial = FirstShards * level, CostOfMaskUp = 1000 * level * level,
                AtlasName = "face", ResourceName = icon,
                CostumeIndex = costume, GetCostumeIndex = [costume, 0, 0, 0, 0],
                StructMAINABILITYGROUP =
                [
                    new()
                    {
                        // The level counts twice, in power and as a factor, so later levels add
                        // more than early ones. Mask 1 has a power of 0.616 at level 1 and 1.12 at
                        // level 10, which gives 9 and 157 attack. The second ability reaches the
                        // sheet's value at level 10 and starts at 0.55 of it.
                        MainAbility_Type = ABILITY.INC_ATTACK, MainAbility_Value = MathF.Round(14 * power * level)
                    },
                    new()
                    {
                        MainAbility_Type = ABILITY.INC_ARMOR, MainAbility_Value = MathF.Round(1.6f * power * level)
                    },
                    new() { MainAbility_Type = ABILITY.INC_LIFE, MainAbility_Value = MathF.Round(110 * power * level) }
                ],
                StructSUBABILITYGROUP = new()
                {
                    SubAbility_Type = row.Member<ABILITY>("ability"),
                    SubAbility_Value = row.Number("value") * (0.5f + 0.05f * level)
                }
            });
        }
    }

    static void AddCostume(TableBook book, SheetRow row, int strength)
    {
        var who = row.Member<CHARACTERCLASS>("class");
        int number = row.Int("no");
        // Strength 1 leaves the three main abilities empty; from 2 on they are multiples of it, so
        // strength 3 gives 45 attack, 9 armour and 600 life. RewardCostume looks at the ruby
        // column alone.
        book.Add(new CostumeData
        {
            Index = Costume(who, number),
            StringIndex = book.Name(CostumeName + Costume(who, number), row["name"], row["English"], row["Korean"]),
            Type = row.Member<COSTUMETYPE>("type"),
            StructPRICEGROUP = [Price(CURRENCY.RUBY, "ruby"), Price(CURRENCY.GOLD, "gold")],
            ProductRank = number, Limit_CharacterClass = who,
            RewardCostume = row.Int("ruby") == 0, ResourceName = row["look"],
            ShopBadge = row.Member<SHOPBADGE>("badge"),
            StructSUBABILITYGROUP = [new()
            {
                SubAbility_Type = row.Member<ABILITY>("ability"), SubAbility_Value = row.Number("value")
            }, default],
            StructMAINABILITYGROUP = strength == 1 ? new CostumeData.MAINABILITYGROUP[3] :
            [
                new() { MainAbility_Type = ABILITY.INC_ATTACK, MainAbility_Value = 15 * strength },
                new() { MainAbility_Type = ABILITY.INC_ARMOR, MainAbility_Value = 3 * strength },
                new() { MainAbility_Type = ABILITY.INC_LIFE, MainAbility_Value = 200 * strength }
            ]
        });

        // A price of 0 or less leaves its place empty instead of dropping it, so rubies stay first
        // and gold second.
        CostumeData.PRICEGROUP Price(CURRENCY currency, string column) => row.Int(column) is > 0 and var price
            ? new() { Currency = currency, PriceValue = price } : default;
    }
}
