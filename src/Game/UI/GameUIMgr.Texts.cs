/*
 * Makes texts in which a colour tag such as [00FF00] opens a colour and [-] ends it, and gets the
 * words by their numbers from Words. Some colours are constants here; the others come from the
 * UITextColorOption asset, which Colors loads on first use and keeps in a static field, and many
 * short methods only forward to it. Remaining times are built from four templates that each
 * manager keeps once it has fetched them. The checks for a new world boss compare the current one
 * with a number kept in Preferences.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Texts whose colour says something, and remaining times.</summary>
public sealed partial class GameUIMgr
{
    /// <summary>
    /// These are numbers of texts for Words, not quantities: DaysToSeconds is the template that
    /// names days down to seconds, not a factor for reckoning.
    /// </summary>
    const int WeakInBoth = 103114, WeakAttack = 103112, WeakArmour = 103113, Weapon = 109026, Armour = 109027,
        Jewellery = 109028, OtherGear = 109002, DaysToSeconds = 101011, HoursToSeconds = 101012,
        MinutesAndSeconds = 101013, Seconds = 101014, BoxSuits = 112213;
    /// <summary>
    /// Opening tags only; whoever uses them has to add "[-]", or the colour would run on into the
    /// text that follows.
    /// </summary>
    const string Good = "[00FF00]", Bad = "[FF0000]";
    /// <summary>A gain and a lack, as the styles "gain" and "loss" have them.</summary>
    public static readonly Color Gain = Color.Parse("8FE070", null), Loss = Color.Parse("FF7B7B", null);

    static UITextColorOption? _uiTextColorOption;
    string? _strDDHHMMSS, _strHHMMSS, _strMMSS, _strSS;

    /// <summary>The colours of texts; null before anybody has needed one.</summary>
    public UITextColorOption? UITextColorOption => _uiTextColorOption;
    /// <summary>
    /// When the asset can't be loaded, a new UITextColorOption takes its place and is kept, so
    /// callers don't get null and loading isn't tried again. The property UITextColorOption above
    /// doesn't load anything.
    /// </summary>
    public static UITextColorOption Colors =>
        _uiTextColorOption ??= ContentPackMgr.LoadAssetUI<UITextColorOption>("UI/Controls/UITextColorOption", ".asset")
            ?? new();

    /// <summary>The least power that a place asks for: green when the player is beyond it, red when below.</summary>
    public static void SetCPTextWithColor(Label label, int cpmin, int cpmax, int curCP) =>
        label.Text = $"{(curCP > cpmax ? Good : curCP < cpmin ? Bad : "[FFFF00]")}{Words.Amount(cpmin)}[-]";

    /// <summary>What the player should enhance before he goes on; empty for nothing.</summary>
    public static string GetCommentEnhanceGuide(int minAttack, int curAttack, int minArmor, int curArmor) =>
        (curAttack < minAttack, curArmor < minArmor) switch
        {
            (true, true) => Words.Of(WeakInBoth),
            (true, false) => Words.Of(WeakAttack),
            (false, true) => Words.Of(WeakArmour),
            _ => ""
        };

    /// <summary>
    /// Only the held count is coloured, and just enough counts as enough: 3 of 5 gives
    /// "[ff0000]3[-]/5", 5 of 5 gives "[00ff00]5[-]/5".
    /// </summary>
    public static string GetColorStringBy(int curCnt, int needCnt) =>
        $"{(curCnt < needCnt ? "[ff0000]" : "[00ff00]")}{curCnt}[-]/{needCnt}";
    /// <summary>
    /// True means green and false red; Price passes false to mark what the player can't pay.
    /// </summary>
    public static string SetColorBBCode(string str, bool condition) => $"{(condition ? Good : Bad)}{str}[-]";

    public static void SetAbilityValue(ABILITY abilType, float value, Sprite sprite, Label label)
    {
        sprite.Art = AbilityMgr.IsElementaryAttackPower(abilType) ? "jewel_atk" : "jewel_def";
        // Rates are stored as fractions, so 0.25 is shown as "25%"; other values appear as they
        // are.
        label.Text = AbilityMgr.IsRateValueElementary(abilType) ? $"{value * 100}%" : $"{value}";
    }

    /// <summary>A player's level and name, the level in its own colour once it is high.</summary>
    public string GetStringUserInfoByLevel(string pre, string level, string userName)
    {
        const int high = 50;
        // Without the player's data the level is left out and the text carries no colour tag.
        if (Player.BaseInfo is null) return pre + userName;
        // The space belongs to the name, so an empty name leaves none behind the level.
        string normal = Colors.GetTextColorPCNormalLevel(), name = userName == "" ? "" : " " + userName;
        // the word for a level stands before it in some languages, after it in others
        string shown = pre.StartsWith("Lv.", StringComparison.OrdinalIgnoreCase) ? Words.Level(level) : pre + level;
        // The level comes as text, and one that isn't a number is treated as low. At 50 the level
        // has the high colour and the normal tag stands again before the name; at 49 a single
        // normal tag covers both.
        return int.TryParse(level, out int number) && number >= high
            ? $"{Colors.GetTextColorPCMaxLevel()}{shown}{normal}{name}" : $"{normal}{shown}{name}";
    }

    public string GetStringPartsType(MAJORPARTS parts) =>
        Words.Of(parts switch
        {
            MAJORPARTS.WEAPON => Weapon,
            MAJORPARTS.ARMOR => Armour,
            MAJORPARTS.ACCESSORY => Jewellery,
            _ => OtherGear
        });

    /// <summary>
    /// From here on the methods hand their question to Colors, so the first of them to be called
    /// may load the asset.
    /// </summary>
    public Color GetTextColorBy(ITEMTYPE itemType, int starLv) => Colors.GetColorBy(itemType, starLv);
    public string GetTextColorHexBy(ITEMTYPE itemType, int starLv) => Colors.GetHexColorBy(itemType, starLv);
    public string GetTextEnhanceLevel(int enhanceLevel) => Colors.GetTextColorEnhanceLevel(enhanceLevel);
    /// <summary>
    /// The argument is called transcendenceLevel here, but it chooses the colour for the reinforce
    /// level.
    /// </summary>
    public string GetTextReinforceLevel(int transcendenceLevel) => Colors.GetTextReinforceLevel(transcendenceLevel);
    public string GetTextReinforce() => Colors.GetTextReinforce();
    public string GetTextReforgeLevel(int reforgeLevel) => Colors.GetTextColorReforgeLevel(reforgeLevel);
    public string GetTextColorMaxStamina() => Colors.GetTextColorMaxStamina();
    public string GetTextColorGoodsSufficient() => Colors.GetTextColorGoodsSufficient();
    public string GetTextColorBySpecialAbil() => Colors.GetTextColorBySpecialAbil();
    public string GetTextColorByGoodSpecialAbil() => Colors.GetTextColorByGoodSpecialAbil();
    public string GetTextColorByMainAbil() => Colors.GetTextColorByMainAbil();
    public string GetTextColorByGoodMainAbil() => Colors.GetTextColorByGoodMainAbil();
    public string GetTextColorByFixedSubAbil() => Colors.GetTextColorByFixedSubAbil();
    public string GetTextColorByGoodFixedSubAbil() => Colors.GetTextColorByGoodFixedSubAbil();
    public string GetTextColorByRandomSubAbil() => Colors.GetTextColorByRandomSubAbil();
    public string GetTextColorByGoodRandomSubAbil() => Colors.GetTextColorByGoodRandomSubAbil();
    public string GetTextColorByNewAbil() => Colors.GetTextColorByNewAbil();
    public string GetTextColorByGoodAbil() => Colors.GetTextColorByGoodAbil();
    public string GetTextColorByBadAbil() => Colors.GetTextColorByBadAbil();
    public Color GetColorTextOn() => Colors.ColorTextOn;
    public Color GetColorTextOff() => Colors.ColorTextOff;
    /// <summary>
    /// A combo that isn't one of the three listed gets the colour for good.
    /// </summary>
    public Color GetColorStageCombo(STAGECOMBO stageCombo) => stageCombo switch
    {
        STAGECOMBO.GREAT => Colors.ColorComboGreat,
        STAGECOMBO.AMAZING => Colors.ColorComboAmazing,
        STAGECOMBO.PERFECT => Colors.ColorComboPerfect,
        _ => Colors.ColorComboGood
    };

    /// <summary>For whom a box will hold equipment.</summary>
    public static string WhomBoxSuits => Words.Format(BoxSuits, Player.HeroName, Player.GetLevel());

    /// <summary>Another boss sleeps than when the player last looked, and the player is far enough to
    /// hear of it.</summary>
    public bool IsNewWorldBossForLobby(bool saveLocal) => IsNewWorldBoss("Current_WorldBossID_Lobby", saveLocal);
    /// <summary>
    /// Uses a setting of its own, so having seen the boss in the lobby doesn't put out the badge,
    /// nor the other way round.
    /// </summary>
    public bool IsNewWorldBossForBadge(bool saveLocal) => IsNewWorldBoss("Current_WorldBossID_Badge", saveLocal);

    static bool IsNewWorldBoss(string setting, bool saveLocal)
    {
        // The player's name is part of the key, so players with different names on one device
        // don't share what they have seen.
        string key = Servers.Key(Player.GetName() + setting);
        // Missing city information counts as boss 0 and is compared like any other number.
        int boss = LobbyInfo.General_CityInfo?.mWorldBossID ?? 0;
        if (Preferences.GetInt(key) == boss) return false;
        // With saveLocal false this only looks, and the same question can be asked again with the
        // same answer. With true the boss counts as seen, and later calls give false until another
        // one comes.
        if (saveLocal) Preferences.SetInt(key, boss);
        return Player.GetLevel() >= DataMgr.Inst.GetFormulaValue(FORMULA.WB_DISPLAYBADGE_LEVEL);
    }

    /// <summary>
    /// Fetches the templates afresh each time, whatever is kept already. GetStringRemainTime calls
    /// it only when one is missing, so after a change of the words it must be called again.
    /// </summary>
    public void setStringRemainTime()
    {
        _strDDHHMMSS = Words.Of(DaysToSeconds);
        _strHHMMSS = Words.Of(HoursToSeconds);
        _strMMSS = Words.Of(MinutesAndSeconds);
        _strSS = Words.Of(Seconds);
    }

    /// <summary>Seconds in the player's words, from the largest unit that isn't 0.</summary>
    public string GetStringRemainTime(float remainTime)
    {
        if (string.IsNullOrEmpty(_strDDHHMMSS) || string.IsNullOrEmpty(_strHHMMSS) || string.IsNullOrEmpty(_strMMSS)
            || string.IsNullOrEmpty(_strSS))
            setStringRemainTime();
        // Each remainder takes off the larger units, and the casts cut off fractions. 93784
        // seconds give 1 day; the remaining 7384 give 2 hours, then 3 minutes and 4 seconds.
        int days = (int)(remainTime / 86400), hours = (int)(remainTime % 86400 / 3600),
            minutes = (int)(remainTime % 3600 / 60),
            seconds = (int)(remainTime % 60);
        // The first unit of at least 1 picks the template, and the smaller ones are passed even
        // when they are 0: 3600 gives hours 1, minutes 0, seconds 0. Less than a second ends in
        // the seconds template with 0. The values must stay in the order of the template's places.
        return days >= 1 ? Text.Format(_strDDHHMMSS, days, hours, minutes, seconds)
            : hours >= 1 ? Text.Format(_strHHMMSS, hours, minutes, seconds)
            : minutes >= 1 ? Text.Format(_strMMSS, minutes, seconds) : Text.Format(_strSS, seconds);
    }
}
