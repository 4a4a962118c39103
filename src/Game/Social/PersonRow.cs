using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A row that shows another player: face, level and name, and what its list is sorted by.</summary>
public abstract class PersonRow : UIScrollListBase
{
    internal const int DaysAgo = 111114;
    const int Today = 111113, LongAgo = 111115;
    const int Day = 86400, Long = 100 * Day;

    protected Sprite? _sprFlag, _sprCharClass, _sprCharClassFrame;
    protected Label? _lblNickName, _lblAttack, _lblArmor, _lblTime;
    protected Node? _goBattlePower;

    /// <summary>None for a character that the tables don't know.</summary>
    internal static CHARACTERCLASS ClassOf(int character) =>
        DataMgr.Inst.GetPCData(character)?.CharacterClass ?? CHARACTERCLASS.NONE;

    private protected void ShowPerson(quorvane_netmodule.UserInfo person, CHARACTERCLASS hero)
    {
        if (_sprCharClass != null) GameUIMgr.Inst.SetImageByCharacterClass(_sprCharClass, hero);
        GameUIMgr.SetFrameAndFace(person.mBadgeID, _sprCharClassFrame);
        _lblNickName.Write(GameUIMgr.Inst.GetStringUserInfoByLevel("Lv. ", $"{person.mLevel}", person.mNickname));
        if (_sprFlag != null) GameUIMgr.SetFlag(person.mCountryCode, _sprFlag);
    }

    /// <summary>Strength when the list is sorted by it, else when the player was last there.</summary>
    private protected void ShowMeasure(quorvane_netmodule.UserInfo person, SORT_TYPE sortType, bool tellsTime = true)
    {
        bool strength = sortType is >= SORT_TYPE.Attack_Ascending and <= SORT_TYPE.Armor_Descending;
        _goBattlePower.Show(strength);
        _lblAttack.Show(strength);
        _lblArmor.Show(strength);
        _lblTime.Show(!strength && tellsTime);
        if (strength) { _lblAttack.Write(Words.Amount(person.mAttack)); _lblArmor.Write(Words.Amount(person.mArmor)); }
        else if (tellsTime) _lblTime.Write(LastSeen(person.mPassConnectTime));
    }

    static string LastSeen(int seconds) =>
        seconds < Day ? Words.Of(Today) : seconds >= Long ? Words.Of(LongAgo) : Words.Format(DaysAgo, seconds / Day);
}
