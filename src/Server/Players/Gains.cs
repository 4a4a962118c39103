using Brightmere.Rules;

namespace Brightmere.Server;

/// <summary>What a player gains by one request: given at once, and gathered for the reply.</summary>
public sealed class Gains(Player player)
{
    readonly List<int> levels = [];

    /// <summary>Stacks as they are now, and money of the reward as amounts.</summary>
    public List<ItemInfo> Items { get; } = [];
    public List<ItemInfo_Equip> Equipment { get; } = [];
    public List<int> Masks { get; } = [];
    public List<NewSkillInfo> Skills { get; } = [];
    public List<Gacha_Result> Cards { get; } = [];
    /// <summary>The cards for a reply: none when they are too many to be dealt.
    /// The player has the items all the same.</summary>
    public List<Gacha_Result> Dealt => Cards.Count <= MostCards ? Cards : [];
    const int MostCards = 11;
    /// <summary>How many of each stack and piece were gained, by item index.</summary>
    public Dictionary<long, int> Amounts { get; } = [];

    /// <summary>Gives an item of any kind; the ids of money and stamina pay out at once.</summary>
    public void Item(int id, int amount = 1)
    {
        if (id == 0 || amount <= 0) return;
        switch (GlobalFunction.GetItemType(id))
        {
            case ITEMTYPE.EQUIPMENT when player.Data.GetEquipItemData(id) is { } row:
                for (int i = 0; i < amount; i++) Piece(row);
                break;
            case ITEMTYPE.MASK: Mask(id); break;
            case ITEMTYPE.CHEST:
                var held = player.World.Get<Coffer>(player.Account).Held;
                held[id] = held.GetValueOrDefault(id) + amount;
                player.Did(OBJECTTYPE.GET_CHEST, amount);
                break;
            case ITEMTYPE.GOODS when Goods.MoneyOf(id) is { } money: Money(money, amount); break;
            case ITEMTYPE.GOODS when id == Ids.Stamina: Money(REWARDTYPE.ACTIONPOINT, amount); break;
            // a ticket opens its box at once
            case ITEMTYPE.GOODS
                when player.Data.GetGoodsItemData(id) is { GoodsType: GOODSTYPE.RANDOMBOXTICKET } ticket:
                Box(ticket.ShopIndex, amount);
                break;
            case ITEMTYPE.SPIRIT or ITEMTYPE.MATERIAL or ITEMTYPE.GOODS when player.Data.GetItemData(id) is not null:
                Stack(id, amount);
                break;
            default: throw new InvalidDataException($"a reward names the item {id}, which nobody can hold");
        }
    }

    void Piece(EquipItemData row)
    {
        var piece = player.Forge(row);
        // the game that asks holds the gear of one hero; of another's it only shows what it is
        if (player.Gear.Find(piece.mIdx) is not null) Equipment.Add(piece);
        else Items.Add(new() { mIdx = piece.mIdx, mID = piece.mID, mCnt = 1 });
        Amounts[piece.mIdx] = 1;
        player.Did(OBJECTTYPE.GET_EQUIP, 1, new About(OBJARGUMENT.STARGRADE, row.StarGrade));
        if (row.StarGrade >= Chat.GreatFind) player.World.Chat.Announce(player, row);
    }

    void Stack(int id, int amount)
    {
        var stack = player.Bag.Put(id, amount);
        if (!Items.Contains(stack)) Items.Add(stack);
        Amounts[stack.mIdx] = Amounts.GetValueOrDefault(stack.mIdx) + amount;
        if (player.Data.GetMaterialItemData(id) is not { ItemType: ITEMTYPE.MASKPIECE } shard) return;
        player.Did(OBJECTTYPE.GET_MASKPIECE, amount);
        Open(shard, stack.mCnt);
    }

    /// <summary>A mask opens when as many of its shards are together as its first growth takes;
    /// they aren't spent.</summary>
    void Open(MaterialItemData shard, int held)
    {
        foreach (var unlocked in shard.StructUNLOCKMASK)
            if (player.Data.GetMaskItemData(unlocked.UnlockMaskIndex) is { } mask
                && mask.Limit_CharacterClass == player.Class && held >= mask.NoOfMaterial)
                Mask(mask.Index);
    }

    /// <summary>Opens the masks whose shards other heroes have gathered.</summary>
    public void GatheredMasks()
    {
        foreach (var stack in player.Bag.Stacks)
            if (player.Data.GetMaterialItemData(stack.mID) is { ItemType: ITEMTYPE.MASKPIECE } shard)
                Open(shard, stack.mCnt);
    }

    /// <summary>A mask that is owned already, in whatever level, changes nothing.</summary>
    public void Mask(int id)
    {
        if (player.Data.GetMaskItemData(id) is not { } row
            || player.Data.GetPCData(row.Limit_CharacterClass) is not { } owner)
            return;
        var hero = player.As(owner.Index).Hero;
        if (hero.Masks.Exists(mask => Ids.Family(mask) == Ids.Family(id))) return;
        // all heroes' masks of one face take the same shards
        bool isNewFace = !player.Heroes.Any(one => one.Hero.Masks.Exists(mask =>
            player.Data.GetMaskItemData(mask)?.MaterialIndex == row.MaterialIndex));
        hero.Masks.Add(id);
        foreach (int costume in row.GetCostumeIndex)
            if (costume != 0 && !hero.Costumes.Contains(costume)) hero.Costumes.Add(costume);
        if (row.Limit_CharacterClass == player.Class) Masks.Add(id);
        if (isNewFace) player.Did(OBJECTTYPE.GET_MASK);
    }

    void Money(REWARDTYPE type, int amount)
    {
        Reward(type, 0, amount);
        Items.Add(new() { mID = Goods.Of(type), mCnt = (short)Math.Min(amount, short.MaxValue) });
    }

    /// <summary>Gives a reward as tables name it.</summary>
    public void Reward(REWARDTYPE type, int index, int amount)
    {
        switch (type)
        {
            case REWARDTYPE.ITEM: Item(index, amount); break;
            case REWARDTYPE.GOLD: player.Earn(CURRENCY.GOLD, amount); break;
            case REWARDTYPE.RUBY: player.Earn(CURRENCY.RUBY, amount); break;
            case REWARDTYPE.TOPAZ: player.Earn(CURRENCY.TOPAZ, amount); break;
            case REWARDTYPE.EVENT_MONEY: player.Earn(CURRENCY.EVENT_MONEY, amount); break;
            case REWARDTYPE.FRIENDSHIPPOINT: player.Earn(CURRENCY.FRIENDSHIPPOINT, amount); break;
            case REWARDTYPE.ACTIONPOINT: player.Refill(Pool.Stamina, amount); break;
            case REWARDTYPE.VIPEXP: player.Purse.VipExperience += amount; break;
            case REWARDTYPE.GACHA when player.Data.GetGoodsItemData(index) is not null:
                Item(index, Math.Max(1, amount));
                break;
            case REWARDTYPE.GACHA: Box(index, Math.Max(1, amount)); break;
        }
    }

    /// <summary>Draws what a pocket of possible finds gives. Its equipment may come from another one, which suits who
    /// opens it.</summary>
    public void Pocket(int pocket, int? gear = null)
    {
        foreach (var drawn in Draw(player.World, pocket))
        {
            var find = drawn;
            if (gear is { } own && own != pocket && drawn.ItemType == ITEMTYPE.EQUIPMENT)
                find = player.World.Dice.Pick(player.Data.GetItemPocketData(own)!.StructITEMGROUP,
                    item => item.ItemType == ITEMTYPE.EQUIPMENT ? item.Rate : 0);
            Find(find.ItemType, find.ItemIndex, find.Amount_Min);
        }
    }

    /// <summary>A find of a pocket: an item, or money by its kind.</summary>
    public void Find(ITEMTYPE type, int id, int amount)
    {
        var reward = RewardOf(type);
        if (reward == REWARDTYPE.ITEM) Item(id, amount); else Money(reward, amount);
    }

    /// <summary>As what a find of a pocket is paid.</summary>
    public static REWARDTYPE RewardOf(ITEMTYPE find) => find switch
    {
        ITEMTYPE.GOLD => REWARDTYPE.GOLD,
        ITEMTYPE.RUBY => REWARDTYPE.RUBY,
        ITEMTYPE.ACTIONPOINT => REWARDTYPE.ACTIONPOINT,
        ITEMTYPE.EVENT_MONEY => REWARDTYPE.EVENT_MONEY,
        _ => REWARDTYPE.ITEM
    };

    /// <summary>Draws from a pocket, at least so many finds, without giving anything: their smallest amount is the
    /// drawn one.</summary>
    public static IEnumerable<ItemPocketData.ITEMGROUP> Draw(World world, int pocket, int least = 0)
    {
        if (world.Data.GetItemPocketData(pocket) is not { } row) yield break;
        var choices = row.StructITEMGROUP.TakeWhile(item => item.ItemType != ITEMTYPE.NONE).ToList();
        int drawn = world.Dice.Between(row.NumberOfItem_Min, row.NumberOfItem_Max);
        for (int left = Math.Max(least, drawn); left > 0; left--)
        {
            var find = world.Dice.Pick(choices, item => item.Rate);
            if (find.ItemType == ITEMTYPE.NONE) yield break;
            find.Amount_Min = world.Dice.Between(find.Amount_Min, find.Amount_Max);
            yield return find;
        }
    }

    /// <summary>Opens boxes of a shop product; each gives one card. The fixed box gives one of the product's
    /// promised prizes.</summary>
    public void Box(int product, int times, bool promised = false)
    {
        if (player.Data.GetShopData(product) is not { } shop)
            throw new InvalidDataException($"a reward names the box {product}, which the shop doesn't know");
        var prizes = player.Data.GetRandomBoxDataBy(shop.Index_Min, shop.Index_Max)
            .FindAll(prize => prize.CharacterClass == player.Class || prize.CharacterClass == CHARACTERCLASS.COMMON);
        // boxes grow with their hero: they hold what he can look forward to, and nothing that he has long outgrown
        int star = GearGrowth.StarsAt(player.Level);
        int best = Math.Max(star + 1,
            prizes.Select(prize => prize.StarGrade_Min).Where(least => least > 0).DefaultIfEmpty().Min());
        prizes.RemoveAll(
            prize => prize.StarGrade_Min > 0 && (prize.StarGrade_Min > best || prize.StarGrade_Max < star));
        for (int i = 0; i < times; i++)
            if (player.World.Dice.Pick(promised && i == 0 ? prizes.FindAll(prize => prize.FixProduct) : prizes,
                prize => prize.Probability) is { } prize)
                Card(prize.ProductType, prize.ProductIndex, prize.Amount);
    }

    /// <summary>Gives a product as a card to turn over. A box within brings its own cards.</summary>
    public void Card(PRODUCTTYPE type, int index, int amount)
    {
        int dealt = Cards.Count;
        Product(type, index, amount);
        if (Cards.Count == dealt) Cards.Add(new() { mItemType = (byte)type, mItemID = index, mItemCount = amount });
    }

    public void Product(PRODUCTTYPE type, int index, int amount)
    {
        switch (type)
        {
            case PRODUCTTYPE.ITEM: Item(index, amount); break;
            case PRODUCTTYPE.RUBY: Reward(REWARDTYPE.RUBY, 0, amount); break;
            case PRODUCTTYPE.GOLD: Reward(REWARDTYPE.GOLD, 0, amount); break;
            case PRODUCTTYPE.TOPAZ: Reward(REWARDTYPE.TOPAZ, 0, amount); break;
            case PRODUCTTYPE.ACTIONPOINT: Reward(REWARDTYPE.ACTIONPOINT, 0, amount); break;
            case PRODUCTTYPE.GACHA: Box(index, Math.Max(1, amount)); break;
        }
    }

    /// <summary>Adds experience and teaches the skills of every level that is reached.</summary>
    public void Experience(int amount)
    {
        var hero = player.Hero;
        int before = player.Level;
        // the top level is full with its first point
        int most = player.Data.GetExpData(GlobalConst.CharMaxLevel)?.Accumulate_EXP ?? int.MaxValue;
        hero.Experience = Math.Max(hero.Experience, (int)Math.Min((long)hero.Experience + amount, most));
        for (int level = before + 1; level <= player.Level; level++)
        {
            levels.Add(level);
            player.NoteLevel(level);
            if (player.Data.GetExpData(level) is { } row)
                foreach (var group in row.StructCLASSSTATGROUP)
                    if (group.CharacterClass == player.Class) Skill(group.GetSkill, (short)level);
        }
    }

    /// <summary>Teaches a skill that the character doesn't know in any level yet;
    /// the level that gave it is 0 for a present.</summary>
    public void Skill(int id, short level)
    {
        var skills = player.Hero.Skills;
        if (id == 0 || skills.Exists(skill => Ids.Family(skill) == Ids.Family(id))) return;
        skills.Add(id);
        Skills.Add(new() { mNewSkillID = id, mGetPos = level });
        player.Did(OBJECTTYPE.ENABLE_SKILL);
    }

    /// <summary>Pays the gifts of new levels. The client adds them to the totals of the reply by itself,
    /// so the reply is filled before.</summary>
    public void CelebrateLevels()
    {
        foreach (int level in levels)
        {
            player.Earn(CURRENCY.RUBY, (int)player.Data.GetFormulaValueByLevel(FORMULA.LEVELUP_REWARD_RUBY, level));
            player.Refill(Pool.Stamina,
                (int)player.Data.GetFormulaValueByLevel(FORMULA.LEVELUP_REWARD_ACTIONPOINT, level));
        }
        if (levels.Count > 0) player.SendGrowthGifts();
        levels.Clear();
    }

    public void Fill(ResItems reply)
    {
        reply.mListAddItem = Items;
        reply.mListAddItem_Equip = Equipment;
    }

    public void Fill(ResReward reply)
    {
        Fill((ResItems)reply);
        reply.mNewMask = Masks;
        reply.mItemVersion = player.Bag.Version;
    }

    public void Fill(ResPurchase reply)
    {
        Fill((ResReward)reply);
        var purse = player.Purse;
        (reply.mRemainRuby, reply.mRemainGold, reply.mRemainFP) = (purse.Ruby, purse.Gold, purse.FriendPoints);
        (reply.mRemainTopaz, reply.mRemainEventMoney, reply.mRemainStamina) =
            (purse.Topaz, purse.EventMoney, player.Stamina);
    }
}

/// <summary>The items that stand for money and stamina: they are paid out and never held.</summary>
static class Goods
{
    public static REWARDTYPE? MoneyOf(int item) => item switch
    {
        Ids.Gold => REWARDTYPE.GOLD,
        Ids.Ruby => REWARDTYPE.RUBY,
        Ids.Topaz => REWARDTYPE.TOPAZ,
        Ids.EventMoney => REWARDTYPE.EVENT_MONEY,
        _ => null
    };

    public static int Of(REWARDTYPE type) => type switch
    {
        REWARDTYPE.GOLD => Ids.Gold,
        REWARDTYPE.RUBY => Ids.Ruby,
        REWARDTYPE.TOPAZ => Ids.Topaz,
        REWARDTYPE.EVENT_MONEY => Ids.EventMoney,
        _ => Ids.Stamina
    };
}
