/*
 * Chooses the sprites for goods, currencies, faces, elements, star grades, places and flags, and
 * puts them on the widgets it is given. Icons of goods and currencies go through SetItemIcon,
 * which changes the atlas of a widget after checking that the atlas is there. The other setters
 * write Art alone and leave the atlas as the widget has it. The answers about atlases are kept in
 * a static dictionary until ClearIconAtlasAll empties it.
 */
using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Which picture stands for a thing.</summary>
public sealed partial class GameUIMgr
{
    /// <summary>
    /// The number of a text, not an amount: RewardItemIcon has Words fill the count into it.
    /// </summary>
    const int AmountOf = 130115;

    /// <summary>The atlases that icons were looked for in, and whether each is there.</summary>
    static readonly Dictionary<string, bool> _iconAtlasList = [];

    /// <summary>Shows a sprite of an atlas. An unknown atlas leaves the widget as it was.</summary>
    public void SetItemIcon(string? atlasName, string? spriteName, Sprite? refSprite)
    {
        // A missing widget is logged and passed over, so SetGoodsIcon and SetIconByCurrency can
        // hand on a null sprite.
        if (refSprite == null) { Log.Warning("##[Warning] SetItemIcon - refSprite is null"); return; }
        // With no atlas name, or the one the widget already has, the check is skipped and only the
        // art changes.
        if (!string.IsNullOrEmpty(atlasName) && atlasName != refSprite.Atlas)
        {
            // A missing atlas is remembered as well as a found one, so Sprites is asked once for a
            // name. An atlas that appears later is noticed only after ClearIconAtlasAll.
            if (!_iconAtlasList.TryGetValue(atlasName, out bool exists))
                _iconAtlasList[atlasName] = exists = Interface.Sprites.HasAtlas(atlasName);
            // Leaving before Art is set keeps the old atlas and the old art together; a new sprite
            // name would otherwise be looked for in the wrong atlas.
            if (!exists) { Log.Warning($"##[Warning] Not found atlas : UI/atlas/{atlasName}"); return; }
            refSprite.Atlas = atlasName;
        }
        refSprite.Art = spriteName ?? "";
    }

    public void ClearIconAtlasAll() => _iconAtlasList.Clear();

    /// <summary>
    /// GOLD has no case of its own and gets its icon from the default, as does a reward type that
    /// isn't listed.
    /// </summary>
    public void SetGoodsIcon(REWARDTYPE rewardType, Sprite? refSprite) => SetItemIcon("icon", rewardType switch
    {
        REWARDTYPE.RUBY => "icon_ruby",
        REWARDTYPE.TOPAZ => "icon_topaz",
        REWARDTYPE.ACTIONPOINT => "icon_wing",
        REWARDTYPE.FRIENDSHIPPOINT => "icon_fp",
        REWARDTYPE.VIPEXP => "icon_vip",
        REWARDTYPE.GACHA => "lot_equipment_1",
        REWARDTYPE.EVENT_MONEY => "icon_eventmoney",
        _ => "icon_gold"
    }, refSprite);

    /// <summary>
    /// A currency without a sprite leaves the widget untouched, where SetGoodsIcon falls back to
    /// gold. The atlas differs too: "main" here, "icon" there.
    /// </summary>
    public void SetIconByCurrency(CURRENCY currency, Sprite? sprCost)
    {
        if (CurrencyIcon(currency) is { } name) SetItemIcon("main", name, sprCost);
    }

    /// <summary>The sprite of a currency; null for one that has none.</summary>
    public static string? CurrencyIcon(CURRENCY currency) => currency switch
    {
        CURRENCY.RUBY => "icon_ruby",
        CURRENCY.GOLD => "icon_gold",
        CURRENCY.TOPAZ => "icon_topaz",
        CURRENCY.GUILDPOINT => "icon_guild_point",
        CURRENCY.FRIENDSHIPPOINT => "icon_fp",
        CURRENCY.CORPSBATTLETICKET => "icon_corps",
        CURRENCY.EVENT_MONEY => "icon_eventmoney",
        _ => null
    };

    public void SetImageByCharacterClass(Sprite sprImg, CHARACTERCLASS charClass) => sprImg.Art = charClass switch
    {
        CHARACTERCLASS.PHAEDRA => "face_phaedra",
        CHARACTERCLASS.REAPER => "face_reaper",
        _ => "face_lambast"
    };

    /// <summary>
    /// Finds the class through the character's data row; an ID without a row leaves the old
    /// picture.
    /// </summary>
    public void SetImageByCharacterID(Sprite sprImg, int charDataID)
    {
        if (DataMgr.Inst.GetPCData(charDataID) is { } row) SetImageByCharacterClass(sprImg, row.CharacterClass);
    }

    public void SetImageByElementType(ELEMENTTYPE elementType, Sprite sprImg)
    {
        string? name = elementType switch
        {
            ELEMENTTYPE.NONE => "element_none",
            ELEMENTTYPE.FIRE => "element_fire",
            ELEMENTTYPE.ICE => "element_ice",
            ELEMENTTYPE.POISON => "element_poison",
            ELEMENTTYPE.ELECTRICITY => "element_electricity",
            ELEMENTTYPE.LIGHT => "element_light",
            ELEMENTTYPE.DARK => "element_dark",
            _ => null
        };
        // An unlisted element keeps the former picture, whereas NONE has one of its own.
        if (name is not null) sprImg.Art = name;
    }

    /// <summary>The ground of an item's icon, by its star grade.</summary>
    public void SetImageStarGrade(ITEMTYPE itemType, int starLevel, Sprite sprImg) =>
        SetMaskImageStarGrade(itemType == ITEMTYPE.EQUIPMENT ? starLevel : 0, sprImg);
    /// <summary>
    /// Grade 0 takes the plain ground and 3 gives "icon_bg_3". SetImageStarGrade passes 0 for
    /// whatever isn't equipment, so such items get the plain ground at any grade.
    /// </summary>
    public void SetMaskImageStarGrade(int starLevel, Sprite sprImg) =>
        sprImg.Art = starLevel == 0 ? "icon_bg" : $"icon_bg_{starLevel}";
    public void SetJewelImageStarGrade(int starLevel, Sprite sprImg) => SetMaskImageStarGrade(starLevel, sprImg);

    /// <summary>The frame of a player's badge.</summary>
    public static void SetFrameAndFace(int badgeID, Sprite? img)
    {
        if (img != null) img.Art = DataMgr.Inst.GetFaceData(Ids.Frame(badgeID))?.ResourceName ?? "";
    }

    /// <summary>The first three places have a sign of their own; 0 is none.</summary>
    public static void SetRank(int rank, Sprite sign, Label number)
    {
        // Exactly one of the two widgets is shown: rank 2 shows "icon_grade_2", rank 7 the text
        // "7" and rank 0 a "-".
        bool signed = rank is >= 1 and <= 3;
        sign.Show(signed);
        number.Show(!signed);
        if (signed) sign.Art = $"icon_grade_{rank}"; else number.Text = rank == 0 ? "-" : $"{rank}";
    }

    /// <summary>Places that are paid alike: one, or a share of all who take part, in percent.</summary>
    public static void SetPlaces(int rank, float from, float to, Sprite sign, Label places)
    {
        // A rank other than 0 is a single place, and from and to aren't read. Here 0 means a
        // share, so the "-" of SetRank never comes up on this way.
        if (rank != 0) { SetRank(rank, sign, places); return; }
        sign.Show(false);
        places.Show(true);
        // The upper end is cut at 100: from 50 to 120 reads "50%~100%", while 10 to 10 reads
        // "10%".
        places.Text = from == to ? $"{from}%" : $"{from}%~{Math.Min(to, 100)}%";
    }

    /// <summary>A player's country; nothing when he doesn't tell, or when its flag isn't painted.</summary>
    public static void SetFlag(string countryCode, Sprite flag)
    {
        // Lower case is made by invariant rules, so the device's language can't alter the sprite's
        // name: "KR" gives "UI_FLAG_kr".
        string art = "UI_FLAG_" + countryCode.ToLowerInvariant();
        bool painted = Interface.Sprites.FindIfAny(art) is not null;
        flag.Show(painted);
        if (painted) flag.Art = art;
    }

    public void RewardItemIcon(REWARDTYPE rewardType, int index, int count, UIBaseItemIconInfo rewardItem,
        Sprite sprIcon, Label lblCount)
    {
        string amount = Words.Format(AmountOf, count);
        // This range depends on the order in which REWARDTYPE is declared; a type put between GOLD
        // and VIPEXP would be treated as goods.
        if (rewardType is >= REWARDTYPE.GOLD and <= REWARDTYPE.VIPEXP)
        {
            SetGoodsIcon(rewardType, sprIcon);
            sprIcon.Node.LocalScale = new(.8f, .8f, 1);
            lblCount.Text = amount;
        }
        else if (rewardType is REWARDTYPE.ITEM or REWARDTYPE.GACHA && DataMgr.Inst.GetItemData(index) is { } item)
        {
            rewardItem.InitByDataID(index, true, true);
            // Restores the full size, because a goods reward shown earlier on the same sprite has
            // shrunk it to .8.
            sprIcon.Node.LocalScale = Vector3.One;
            lblCount.Text = $"{Words.Of(item.StringIndex)} {amount}";
        }
    }
}
