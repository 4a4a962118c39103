namespace Brightmere.GameData;

/// <summary>An item's kind: the leading digits of its id, and the finer kinds of materials.</summary>
public enum ITEMTYPE
{
    NONE = 0, EQUIPMENT = 1, MASK = 2, SKIN = 3, SPIRIT = 4, JEWEL = 5, MATERIAL = 6, GOODS = 7, CHEST = 9,
    GOLD = 10, RUBY = 11, ACTIONPOINT = 12, DRILLINGTOOL = 15, MASKPIECE = 16, ENHANCESTONE = 17, METEORPOWDER = 18,
    OPTIONTICKET = 20, EVENT_MONEY = 21, Max = 22
}

/// <summary>How precious a piece of equipment is.</summary>
public enum ITEMGRADE
{
    NONE, NORMAL, RARE, UNIQUE, HERO, LEGENDARY, Max
}

/// <summary>The three groups of equipment.</summary>
public enum MAJORPARTS
{
    NONE, WEAPON, ARMOR, ACCESSORY, Max
}

/// <summary>The slots of worn equipment.</summary>
public enum MINORPARTS
{
    WEAPON, HEAD, CHEST, LEG, FOOT, NECKLACE, EARRING, RING, Max
}

/// <summary>What a ticket among the goods is for.</summary>
public enum GOODSTYPE
{
    NONE, RANDOMBOXTICKET, GAMBLEHAMMERTICKET, Max
}

/// <summary>How good a chest is.</summary>
public enum CHESTGRADE
{
    NORMAL, RARE, Max
}

/// <summary>Where a costume belongs.</summary>
public enum COSTUMETYPE
{
    NONE, MASK, NORMAL, EVENT, Max
}

/// <summary>The badge on a shop entry.</summary>
public enum SHOPBADGE
{
    NONE, NEW, HOT, Max
}

/// <summary>What prices are paid in.</summary>
public enum CURRENCY
{
    NONE, RUBY, GOLD, CASH, TOPAZ, GUILDPOINT, FRIENDSHIPPOINT, CORPSBATTLETICKET, SUBSCRIPTION, EVENT_MONEY, ADS, Max
}

/// <summary>What rewards are paid in.</summary>
public enum REWARDTYPE
{
    NONE, ITEM, GOLD, RUBY, TOPAZ, ACTIONPOINT, FRIENDSHIPPOINT, VIPEXP, POPUPSHOP, SHOP, GACHA, EVENT_MONEY, Max
}
