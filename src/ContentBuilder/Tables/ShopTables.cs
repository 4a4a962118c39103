/*
 * Fills the shop: its products and packages, the prizes of its three games of chance, the
 * subscription and the VIP ranks with their frames. A product refers to its prizes or its package
 * by a first and a last index. Box and Lucky Dip prizes lie in the same table, and AddProduct
 * takes the end of the box from the number of rows in it. So Add must run AddBox before the
 * products and AddDip after them.
 */
using Brightmere.GameData;

namespace Brightmere.ContentBuilder;

/// <summary>The shop with its box and board, and the VIP ranks.</summary>
static class ShopTables
{
    /// <summary>
    /// Box and Dip share a table, so the box must end before 9001. The board has a table of its
    /// own, and its numbers may overlap with the box.
    /// </summary>
    const int Calendar = 901, BoxFirst = 1001, BoardFirst = 5001, BoardSlots = 100, DipFirst = 9001, DipLast = 9099;

    public static int VipName(int rank) => 800_800_000 + rank;

    public static void Add(TableBook book)
    {
        // The products count the rows that this leaves in the book; with the Dip's rows already
        // there, the box's range would come out too long.
        AddBox(book);
        AddBoard(book);
        foreach (var row in book.Sheet("tables/shop")) AddProduct(book, row);
        AddDip(book);
        book.Add(new CashData { Index = 1, USD = 0 });
        AddVip(book);
    }

    /// <summary>Each star is ten times rarer than the one before. A box holds pieces of its hero's time and of the
    /// next star.</summary>
    static void AddBox(TableBook book)
    {
        // A set's number is its position in the sheet, counted from 1, and becomes part of the
        // equipment's number. A row moved or put in between changes the numbers of those after it.
        var sets = book.Sheet("tables/sets");
        int index = BoxFirst;
        foreach (var who in GearTables.Classes)
            for (int set = 1; set <= sets.Count; set++)
            {
                int star = sets[set - 1].Int("star");
                // Sets below three stars are not sold, but they keep their number, so the loop
                // passes over them instead of filtering the sheet beforehand.
                if (star < 3) continue;
                // Max is a member of the enumeration but no part. For the others the weight is a
                // power of ten: 1 at the highest star, 10 one below, 100 two below.
                foreach (var part in Enum.GetValues<MINORPARTS>())
                    if (part != MINORPARTS.Max)
                        book.Add(new ShopRandomBoxData
                        {
                            Index = index++, Importance = star >= 6 ? 1 : 2,
                            Probability = (int)Math.Pow(10, GlobalConst.MaxStarGrade - star), CharacterClass = who,
                            ProductType = PRODUCTTYPE.ITEM,
                            ProductIndex = Ids.Equipment(who, set, part, star), StarGrade_Min = star,
                            StarGrade_Max = star, Amount = 1, FixProduct = part == MINORPARTS.WEAPON
                        });
            }
    }

    static void AddBoard(TableBook book)
    {
        int index = BoardFirst;
        // A prize with share 3 becomes three equal slots, and one with an empty share gets none.
        // The chance thus lies in the number of slots, not in Probability, which is 100
        // throughout.
        foreach (var row in Prizes(book, "Wishing Board"))
            for (int slot = 0; slot < row.Int("share"); slot++)
            {
                var (type, item) = ItemTables.Product(row, row["prize"]);
                book.Add(new ShopRandomBoardData
                {
                    Index = index++, Importance = row["best"] == "yes" ? 1 : 2, Probability = 100,
                    CharacterClass = CHARACTERCLASS.COMMON, ProductType = type, ProductIndex = item,
                    Amount = row.Int("amount")
                });
            }
        // The product that sells the board names exactly 100 slots, so the shares must add up to
        // 100; otherwise the build stops.
        if (index != BoardFirst + BoardSlots)
            throw new InvalidDataException(
                $"the Wishing Board has {index - BoardFirst} prizes instead of {BoardSlots}");
    }

    /// <summary>
    /// The Lucky Dip has something of everything. Each prize is one card, so no more than one ticket at once.
    /// </summary>
    static void AddDip(TableBook book)
    {
        int index = DipFirst;
        foreach (var row in Prizes(book, "Lucky Dip"))
        {
            // Here a prize is one row and its share is the weight, unlike on the board.
            var (type, item) = ItemTables.Product(row, row["prize"]);
            book.Add(new ShopRandomBoxData
            {
                Index = index++, Importance = row["best"] == "yes" ? 1 : 2, Probability = row.Int("share"),
                CharacterClass = CHARACTERCLASS.COMMON, ProductType = type, ProductIndex = item,
                Amount = row.Int("amount")
            });
        }
    }

    /// <summary>
    /// A game's name must match the sheet to the letter; a name that is not there gives no rows and
    /// no error here.
    /// </summary>
    static IEnumerable<SheetRow> Prizes(TableBook book, string game) =>
        book.Sheet("tables/prizes").Where(row => row["game"] == game);

    /// <summary>A package's goods stand in its line: "RUBY 100, Whetstone:4 3".</summary>
    static void AddProduct(TableBook book, SheetRow row)
    {
        int id = row.Int("id");
        var selling = row.Member<SELLINGTYPE>("selling");
        (PRODUCTTYPE Type, int Item, int Amount)[] contents = [.. row.List("contents").Select(goods =>
        {
            // The last space parts goods from amount, so a name may contain spaces itself:
            // "Whetstone:4 3" is three of Whetstone:4. Goods without any amount throw.
            int space = goods.LastIndexOf(' ');
            var (type, item) = ItemTables.Product(row, goods[..space]);
            return (type, item, int.Parse(goods[space..]));
        })];
        // The box ends where its rows do: 600 of them give 1001 to 1600. Dip and board name their
        // whole reserved range. Any other kind points to itself, which marks it as a package
        // further down.
        var (first, last) = selling switch
        {
            SELLINGTYPE.RANDOMBOX or SELLINGTYPE.FREERANDOMBOX =>
                (BoxFirst, BoxFirst + book.Data._shopRandomBoxDataTable.Count - 1),
            SELLINGTYPE.EVENTRANDOMBOX => (DipFirst, DipLast),
            SELLINGTYPE.RANDOMBOARD => (BoardFirst, BoardFirst + BoardSlots - 1),
            SELLINGTYPE.DAILYRUBY => (Calendar, Calendar),
            _ => (id, id)
        };
        int text = book.Text(id, row["English"], row["Korean"], row["English text"], row["Korean text"]);
        // An empty count is sold as one. Only the RANDOMBOX kind takes wonder tickets. The atlas
        // follows from the icon's name up to its first underscore, so "lucky_x" is looked for in
        // Shop.
        book.Add(new ShopData
        {
            Index = id, StringIndex = text, NoticeStringIndex = text, CharacterClass = CHARACTERCLASS.COMMON,
            ShopCategory = row.Member<SHOPCATEGORY>("tab"), SellingType = selling,
            PurchaseLimitType = row.Member<PURCHASELIMITTYPE>("limit"), MaxStock = row.Int("stock"), Index_Min = first,
            Index_Max = last, Currency = row.Member<CURRENCY>("currency"), PriceValue = row.Int("price"),
            ShopBadge = row.Member<SHOPBADGE>("badge"), DiscountRate = row["discount"],
            BuyCount = Math.Max(1, row.Int("count")), EnableEventGachaTicket = selling == SELLINGTYPE.RANDOMBOX,
            EventGachaTicket = selling == SELLINGTYPE.RANDOMBOX ? Ids.WonderTicket : 0,
            PurchaseFree_ResetCycle = row.Int("free"), ResourceName = row["icon"],
            AtlasName = row["icon"].Split('_')[0] switch
            {
                "maskpiece" => "face",
                "shop" or "lucky" => "Shop",
                _ => "icon"
            }
        });
        // The four goods are known by their order alone: rubies at once, then rubies, stamina and
        // an item for each day. Fewer than four throw.
        if (selling == SELLINGTYPE.DAILYRUBY)
            book.Add(new ShopSubscriptionData
            {
                Index = Calendar, first_ruby = contents[0].Amount, daily_ruby = contents[1].Amount,
                daily_actionpoint = contents[2].Amount, daily_item = contents[3].Item,
                daily_item_amount = contents[3].Amount
            });
        // Kinds with a range of their own are done here. For the others the package must have the
        // product's id, since Index_Min and Index_Max lead there.
        if (first != id) return;
        var package = new ShopPackageData { Index = id };
        // The package brings its own places for goods, and a product with more goods than places
        // throws.
        for (int i = 0; i < contents.Length; i++)
            package.StructPRODUCTGROUP[i] = new()
            {
                ProductType = contents[i].Type, Amount = contents[i].Amount, Index = contents[i].Item
            };
        book.Add(package);
    }

    static void AddVip(TableBook book)
    {
        // Each gift has a sentence per language with a place for the amount. The stamina that
        // every rank gets needs one too, or the lookup in Told fails.
        var told = book.Sheet("tables/vip_gifts").ToDictionary(row => row.Member<VIPREWARD>("gift"));
        int experience = 0;
        foreach (var row in book.Sheet("tables/vip"))
        {
            int rank = row.Int("rank"), stamina = 60 + 5 * rank;
            (VIPREWARD Type, int Amount)[] gifts = [(VIPREWARD.ACTIONPOINT_AUTORECOVERY_MAX, stamina),
                .. row.List("gifts").Select(gift => gift.Split(' ') is [var type, var amount]
                    ? (Enum.Parse<VIPREWARD>(type), int.Parse(amount))
                    : throw row.Wrong($"a gift is a kind and an amount, not {gift}"))];
            // The sentences are joined with a backslash and the letter n, two characters, not with
            // a line break.
            string Told(string language) =>
                string.Join("\\n", gifts.Select(gift => string.Format(told[gift.Type][language], gift.Amount)));
            string name = row["name"];
            // The rewards come to four: stamina, the frame, the sheet's gifts, and empty ones for
            // the rest. A rank can therefore have two gifts in the sheet at most; a third would
            // make the length of the padding negative and throw.
            book.Add(new VIPData
            {
                Index = rank, Accumulate_VIPEXP = experience, ResourceName1 = rank == 0 ? "" : $"vip_{rank}",
                ResourceName2 = $"vip_number_{rank}",
                StringIndex = book.Text(VipName(rank), name, row["Korean"] is "" ? book.Korean(name) : row["Korean"],
                    Told("English"), Told("Korean")),
                StructREWARDGROUP =
                [
                    new() { Reward_Type = VIPREWARD.ACTIONPOINT_AUTORECOVERY_MAX, Reward_Amount = stamina },
                    new() { Reward_Type = VIPREWARD.PC_FRAME, Reward_Index = Ids.VipFrame(rank), Reward_Amount = 1 },
                    .. gifts[1..].Select(gift =>
                        new VIPData.REWARDGROUP { Reward_Type = gift.Type, Reward_Amount = gift.Amount }),
                    .. new VIPData.REWARDGROUP[3 - gifts.Length]
                ]
            });
            // The frame has the number that the rank's PC_FRAME reward names, and it borrows the
            // rank's text.
            book.Add(new FaceData
            {
                Index = Ids.VipFrame(rank), StringIndex = VipName(rank), Category = FACECATEGORY.FRAME,
                CharacterClass = CHARACTERCLASS.COMMON, Reward_Type = FACEREWARDTYPE.NORMAL,
                ResourceName = $"frame_{rank}"
            });
            // Added after the row is written, so this is what the next rank needs: rank 0 starts
            // at 0, rank 1 at 100, rank 2 at 500, rank 3 at 1,400. The sheet must list the ranks
            // upwards from 0 without gaps.
            experience += 100 * (rank + 1) * (rank + 1);
        }
    }
}
