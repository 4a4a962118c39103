using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A line with an ability's name and value and, when something changes,
/// the next value or the difference.</summary>
public sealed class UIGameAbilitySimpleInfo : UIScrollListBase
{
    const int New = 112701;

    Label? _abilType, _value, _nextValue, _comparisonDiffValue;
    Sprite? _bgSprite;

    /// <summary>An ability's family: its colour, and that of a good roll.</summary>
    readonly record struct Family(Color Plain, Color Good)
    {
        public Color Of(bool good) => good ? Good : Plain;
    }

    static UITextColorOption Colors => GameUIMgr.Inst.UITextColorOption ?? new();
    static Family Special => new(Colors.ColorSpecialAbil, Colors.ColorGoodSpecialAbil);
    static Family Main => new(Colors.ColorMainAbil, Colors.ColorGoodMainAbil);
    static Family FixedSub => new(Colors.ColorFixedSubAbil, Colors.ColorGoodFixedSubAbil);
    static Family RandomSub => new(Colors.ColorRandomSubAbil, Colors.ColorGoodRandomSubAbil);

    static void Write(Label? label, string text, Color color)
    {
        if (label != null) (label.Text, label.Color) = (text, color);
    }
    static string NameOf(ABILITY ability) => Words.Of((int)ability);
    static string ValueText(ABILITY ability, float value) => GlobalFunction.ChangeAbilityToString(ability, value);

    /// <summary>Without an ability the line is empty.</summary>
    public void Init(ABILITY abilityType, float value, Color colorForType, Color colorForValue)
    {
        bool none = abilityType == 0;
        Write(_abilType, none ? "" : NameOf(abilityType), none ? Color.White : colorForType);
        Write(_value, none ? "" : ValueText(abilityType, value), none ? Color.White : colorForValue);
    }

    public void InitWithComparison(ABILITY abilityType, float value, float nextValue, Color colorForType,
        Color colorForValue, Color colorForNextValue)
    {
        Init(abilityType, value, colorForType, colorForValue);
        bool none = abilityType == 0;
        Write(_nextValue, none ? "" : ValueText(abilityType, nextValue), none ? Color.White : colorForNextValue);
    }

    void Init(Family family, ABILITY ability, float value, bool good) =>
        Init(ability, value, family.Plain, family.Of(good));
    void Compare(Family family, ABILITY ability, float value, bool good, float next, bool nextGood) =>
        InitWithComparison(ability, value, next, family.Plain, family.Of(good), family.Of(nextGood));

    public void InitSpecial(ABILITY abilityType, float value, bool good) => Init(Special, abilityType, value, good);
    public void InitMain(ABILITY abilityType, float value, bool good) => Init(Main, abilityType, value, good);
    public void InitFixedSubAbil(ABILITY abilityType, float value, bool good) =>
        Init(FixedSub, abilityType, value, good);
    public void InitRandomSubAbil(ABILITY abilityType, float value, bool good) =>
        Init(RandomSub, abilityType, value, good);
    public void InitSpecialWithComparison(ABILITY abilityType, float value, bool good,
        float compValue, bool compGood) =>
        Compare(Special, abilityType, value, good, compValue, compGood);
    public void InitMainWithComparison(ABILITY abilityType, float value, bool good, float compValue, bool compGood) =>
        Compare(Main, abilityType, value, good, compValue, compGood);
    public void InitFixedSubAbilWithComparison(ABILITY abilityType, float value, bool good,
        float compValue, bool compGood) =>
        Compare(FixedSub, abilityType, value, good, compValue, compGood);
    public void InitRandomSubAbilWithComparison(ABILITY abilityType, float value, bool good,
        float compValue, bool compGood) =>
        Compare(RandomSub, abilityType, value, good, compValue, compGood);

    /// <summary>Adds what the value gains over another one behind it, in brackets.</summary>
    public void InitWithComparison(ABILITY abilityID, int starGrade, float value, float compValue, bool isSub)
    {
        string color = isSub ? GlobalFunction.GetSubAbilColor(abilityID, starGrade, value)
            : GameUIMgr.Inst.GetTextColorByMainAbil();
        _abilType.Write(abilityID == 0 ? "" : $"{color}{NameOf(abilityID)}[-]");
        _value.Write(abilityID == 0 ? "" : $"{color}{ValueText(abilityID, value)}"
            + $"{GlobalFunction.ChangeAbilityToStringWithCompare(abilityID, value, compValue)}[-]");
    }

    public void InitWithComparisonDiffInfo(ABILITY abilityID, float value, float nextValue)
    {
        bool none = abilityID == 0;
        _abilType.Write(none ? "" : NameOf(abilityID));
        _value.Write(none ? "" : ValueText(abilityID, value));
        _nextValue.Write(none ? "" : ValueText(abilityID, nextValue));
        if (none) return;
        float change =
            GlobalFunction.RoundAbility(abilityID, nextValue) - GlobalFunction.RoundAbility(abilityID, value);
        var ui = GameUIMgr.Inst;
        string sign = change > 0 ? ui.GetTextColorByGoodAbil() + "(▲" : ui.GetTextColorByBadAbil() + "(▼";
        _comparisonDiffValue.Write(change == 0 ? "" : $"{sign}{ValueText(abilityID, change)})[-]");
    }

    /// <summary>Announces an ability that the item will get.</summary>
    public void InitByNew()
    {
        _abilType.Write($"{GameUIMgr.Inst.GetTextColorByNewAbil()}{Words.Of(New)}[-]");
        _value.Write("");
    }

    public void ShowBackground(bool show) => _bgSprite.Show(show);
}
