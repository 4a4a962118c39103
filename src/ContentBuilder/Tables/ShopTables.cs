using Brightmere.GameData;

namespace Brightmere.ContentBuilder;

/// <summary>Money, tickets, the shop with its box and board, and the VIP ranks.</summary>
static class ShopTables
{
    const int BoxFirst = 1001, BoardFirst = 5001, BoardSlots = 100, DipFirst = 9001, DipLast = 9099;

    public static int VipName(int rank) => 800_800_000 + rank;

    public static void Add(TableBook book)
    {
        AddMoney(book);
        AddBox(book);
        AddBoard(book);
        foreach (var row in book.Sheet("tables/shop")) AddProduct(book, row);
        AddDip(book);
        book.Add(new ShopSubscriptionData
        {
            Index = 901, first_ruby = 100, daily_ruby = 20, daily_actionpoint = 20,
            daily_item = Ids.MeteorPowder, daily_item_amount = 5
        });
        book.Add(new CashData { Index = 1, USD = 0 });
        AddVip(book);
    }

    static void AddMoney(TableBook book)
    {
        Goods(Ids.Gold, "Gold", "icon_gold",
            "The moon's profile, looking towards the shop.", "달의 옆얼굴이에요. 상점 쪽을 보고 있죠.");
        Goods(Ids.Ruby, "Ruby", "icon_ruby", "A drop of sunset, set hard.", "굳어 버린 노을 한 방울이에요.");
        Goods(Ids.Stamina, "Feathers", "icon_wing", "Shed by the wind. They grow back.", "바람이 떨군 깃털이에요. 다시 자라요.");
        Goods(Ids.Topaz, "Topaz", "icon_topaz", "The Ring's prize. It cannot be bought.", "투기장의 상이에요. 돈으로는 못 사요.");
        Goods(Ids.EventMoney, "Festival Tokens", "icon_eventmoney",
            "Good for one festival, and for luck afterwards.", "축제 때 쓰고, 남으면 행운으로 간직하세요.");
        Goods(Ids.WonderTicket, "Wonder Box Ticket", "ticket_wonderbox",
            "Opens a Wonder Box without rubies.", "루비 없이 신기한 상자를 열어요.",
            GOODSTYPE.RANDOMBOXTICKET, 30000002);
        Goods(Ids.HammerTicket, "Lucky Hammer Ticket", "ticket_hammer",
            "One more strike of the Lucky Hammer without rubies.", "루비 없이 행운의 망치를 한 번 더 내려쳐요.",
            GOODSTYPE.GAMBLEHAMMERTICKET);

        void Goods(int id, string name, string icon, string english, string korean, GOODSTYPE type = GOODSTYPE.NONE,
            int shop = 0) => book.Add(new GoodsItemData
            {
                Index = id, ItemType = ITEMTYPE.GOODS, GoodsType = type, ShopIndex = shop, StarGrade = Ids.Grade(id),
                AtlasName = "icon", ResourceName = icon,
                StringIndex = type == GOODSTYPE.NONE ? book.Name(id, name, english, korean)
                    : book.Text(id, name, book.Korean(name[..^7]) + " 입장권", english, korean)
            });
    }

    /// <summary>Each star is ten times rarer than the one before. A box holds pieces of its hero's time and of the
    /// next star.</summary>
    static void AddBox(TableBook book)
    {
        var sets = book.Sheet("tables/sets");
        int index = BoxFirst;
        foreach (var who in GearTables.Classes)
            for (int set = 1; set <= sets.Count; set++)
            {
                int star = sets[set - 1].Int("star");
                if (star < 3) continue;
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
        (PRODUCTTYPE Type, int Id, int Amount, int Slots)[] prizes =
        [
            (PRODUCTTYPE.ITEM, Ids.WonderTicket, 10, 1), (PRODUCTTYPE.RUBY, Ids.Ruby, 500, 1),
            (PRODUCTTYPE.ITEM, Ids.Shard(12), 30, 1),
            (PRODUCTTYPE.ITEM, Ids.Shard(11), 30, 1), (PRODUCTTYPE.ITEM, Ids.Whetstone(7), 3, 1),
            (PRODUCTTYPE.RUBY, Ids.Ruby, 30, 10), (PRODUCTTYPE.ITEM, Ids.WonderTicket, 1, 10),
            (PRODUCTTYPE.ITEM, Ids.MeteorPowder, 30, 20),
            (PRODUCTTYPE.ITEM, Ids.Whetstone(4), 2, 15), (PRODUCTTYPE.ACTIONPOINT, Ids.Stamina, 20, 10),
            (PRODUCTTYPE.GOLD, Ids.Gold, 10000, 20), (PRODUCTTYPE.ITEM, Ids.HammerTicket, 1, 10)
        ];
        int index = BoardFirst;
        for (int i = 0; i < prizes.Length; i++)
            for (int slot = 0; slot < prizes[i].Slots; slot++)
                book.Add(new ShopRandomBoardData
                {
                    Index = index++, Importance = i < 5 ? 1 : 2, Probability = 100,
                    CharacterClass = CHARACTERCLASS.COMMON,
                    ProductType = prizes[i].Type, ProductIndex = prizes[i].Id, Amount = prizes[i].Amount
                });
        if (index != BoardFirst + BoardSlots)
            throw new InvalidDataException(
                $"the Wishing Board has {index - BoardFirst} prizes instead of {BoardSlots}");
    }

    /// <summary>
    /// The Lucky Dip has something of everything. Each prize is one card, so no more than one ticket at once.
    /// </summary>
    static void AddDip(TableBook book)
    {
        (PRODUCTTYPE Type, int Id, int Amount, int Rate)[] prizes =
        [
            (PRODUCTTYPE.RUBY, Ids.Ruby, 300, 1), (PRODUCTTYPE.RUBY, Ids.Ruby, 100, 3),
            (PRODUCTTYPE.GOLD, Ids.Gold, 50_000, 4), (PRODUCTTYPE.GOLD, Ids.Gold, 20_000, 12),
            (PRODUCTTYPE.ACTIONPOINT, Ids.Stamina, 60, 12), (PRODUCTTYPE.ITEM, Ids.WonderTicket, 1, 16),
            (PRODUCTTYPE.ITEM, Ids.MeteorPowder, 50, 16), (PRODUCTTYPE.ITEM, Ids.Whetstone(5), 3, 12),
            (PRODUCTTYPE.ITEM, Ids.SecondThought(5), 1, 8), (PRODUCTTYPE.ITEM, Ids.Shard(9), 10, 8),
            (PRODUCTTYPE.ITEM, Ids.Shard(12), 10, 8)
        ];
        book.Add(prizes.Select((prize, no) => new ShopRandomBoxData
        {
            Index = DipFirst + no, Importance = no == 0 ? 1 : 2, Probability = prize.Rate,
            CharacterClass = CHARACTERCLASS.COMMON, ProductType = prize.Type,
            ProductIndex = prize.Id, Amount = prize.Amount
        }));
    }

    /// <summary>A package's goods stand in its line: "RUBY 100, Whetstone:4 3".</summary>
    static void AddProduct(TableBook book, SheetRow row)
    {
        int id = row.Int("id");
        var selling = row.Member<SELLINGTYPE>("selling");
        string[] contents = row.List("contents");
        var (first, last) = selling switch
        {
            SELLINGTYPE.RANDOMBOX or SELLINGTYPE.FREERANDOMBOX =>
                (BoxFirst, BoxFirst + book.Data._shopRandomBoxDataTable.Count - 1),
            SELLINGTYPE.EVENTRANDOMBOX => (DipFirst, DipLast),
            SELLINGTYPE.RANDOMBOARD => (BoardFirst, BoardFirst + BoardSlots - 1),
            SELLINGTYPE.DAILYRUBY => (901, 901),
            _ => (id, id)
        };
        int text = book.Text(id, row["English"], row["Korean"], row["English text"], row["Korean text"]);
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
        if (first != id) return;
        var package = new ShopPackageData { Index = id };
        for (int i = 0; i < contents.Length; i++)
        {
            int space = contents[i].LastIndexOf(' ');
            string what = contents[i][..space];
            package.StructPRODUCTGROUP[i] = new()
            {
                ProductType = Enum.TryParse<PRODUCTTYPE>(what, out var type) ? type : PRODUCTTYPE.ITEM,
                Amount = int.Parse(contents[i][space..]),
                Index = what switch
                {
                    "GOLD" => Ids.Gold,
                    "RUBY" => Ids.Ruby,
                    "TOPAZ" => Ids.Topaz,
                    "ACTIONPOINT" => Ids.Stamina,
                    _ => Item(what) ?? throw row.Wrong($"there is no {what}")
                }
            };
        }
        book.Add(package);
    }

    /// <summary>An item by the name that people who write tables give it: "Whetstone:4", "Shard:12".</summary>
    public static int? Item(string name) => name.Split(':') switch
    {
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

    static void AddVip(TableBook book)
    {
        string[] names = ["Dark", "Match", "Candle", "Lamp", "Lantern", "Torch", "Hearth", "Bonfire", "Beacon",
            "Lighthouse", "Comet", "Crescent",
            "Full Moon", "Second Moon"];
        int experience = 0;
        for (int rank = 0; rank <= GlobalConst.VIPMaxLevel; rank++)
        {
            // what grows with some ranks, each time beyond what was there; stamina and the frame always do.
            // Five regions take five scouts
            (VIPREWARD Type, int Amount, string English, string Korean)[] now = rank switch
            {
                1 or 7 => [(VIPREWARD.SEARCH_MEMBER_MAX, rank == 1 ? 4 : 5, "Scouts at once: {0}", "동시 탐색 {0}명")],
                4 or 10 or 13 => [(VIPREWARD.CHEST_NUMBEROFSLOT, 2 + rank / 4, "Chest slots: {0}", "상자 칸 {0}개")],
                _ when rank % 3 == 0 =>
                [
                    (VIPREWARD.GAMBLEHAMMER_DAILYLIMIT, 3 + rank / 2, "Lucky Hammer: {0} a day", "행운의 망치 하루 {0}번"),
                    (VIPREWARD.INFINITE_TICKET_LIMIT, 5 + rank / 2, "Tower tickets: {0}", "탑 입장권 {0}장")
                ],
                _ => []
            };
            int stamina = 60 + 5 * rank;
            book.Add(new VIPData
            {
                Index = rank, Accumulate_VIPEXP = experience, ResourceName1 = rank == 0 ? "" : $"vip_{rank}",
                ResourceName2 = $"vip_number_{rank}",
                StringIndex = book.Text(VipName(rank), names[rank], rank == 0 ? "캄캄함" : book.Korean(names[rank]),
                    string.Join("\\n",
                        [$"Feathers: up to {stamina}", .. now.Select(t => string.Format(t.English, t.Amount))]),
                    string.Join("\\n", [$"깃털 최대 {stamina}개", .. now.Select(t => string.Format(t.Korean, t.Amount))])),
                StructREWARDGROUP =
                [
                    new() { Reward_Type = VIPREWARD.ACTIONPOINT_AUTORECOVERY_MAX, Reward_Amount = stamina },
                    new() { Reward_Type = VIPREWARD.PC_FRAME, Reward_Index = Ids.VipFrame(rank), Reward_Amount = 1 },
                    .. now.Select(t => new VIPData.REWARDGROUP { Reward_Type = t.Type, Reward_Amount = t.Amount }),
                    .. new VIPData.REWARDGROUP[2 - now.Length]
                ]
            });
            experience += 100 * (rank + 1) * (rank + 1);
        }
    }
}
