/*
 * Fills one list row for a person in two forms that share the widgets. InitAsFriend shows
 * strength, status and buttons; InitAsPlunder shows the result and the age of a raid. Both go
 * through ShowPerson and set the status, selection and disabled flags anew, so a row can change
 * from one form to the other. OnUpdate counts a resting friend's time down, and taps go to
 * parentUI as messages with the row's index.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;
using static Brightmere.Game.CrashReportToolWrapper;

namespace Brightmere.Game;

/// <summary>Somebody at a mine: a friend who may guard it, or one who came to plunder.</summary>
public sealed class UIScrollMineUserInfo : UIScrollListBase
{
    const int HoursAgo = 112419, MinutesAgo = 112420, Hour = 3600, Day = 24 * Hour;
    static readonly Color gray = new(.5f, .5f, .5f);

    Sprite sprCharFrame = null!, sprCharImage = null!, SelectImage = null!;
    Label? InfoLabel, DisableLabel;
    Node GrpMetaInfo = null!, GrpButton = null!, BattleResultWin = null!, BattleResultLose = null!;
    Label AttackLabel = null!, ArmorLabel = null!, PastBattleTimeLabel = null!;
    Node? DisableObj;
    /// <summary>Hears of the buttons.</summary>
    Node? parentUI;
    bool disabled, selected;
    byte userStatus;
    float remainRestTime;

    public bool InitAsFriend(Node? parentUI, CHARACTERCLASS charClass, int badgeID, string nickName, int level,
        int attack, int armor, byte userStatus, bool selected, float remainRestTime) => Guarded(() =>
    {
        (this.parentUI, this.selected, this.userStatus) = (parentUI, selected, userStatus);
        ShowPerson(charClass, badgeID, nickName, level, asFriend: true);
        (AttackLabel.Text, ArmorLabel.Text) = (Words.Amount(attack), Words.Amount(armor));
        // Only a FREE hunter can be picked; another status greys the face and makes OnClick_Select
        // do nothing.
        disabled = userStatus != (byte)HUNTERSTATUS.FREE;
        sprCharImage.Color = disabled ? gray : Color.White;
        SelectImage.Show(selected);
        DisableObj.Show(disabled);
        // Must be set before ShowStatus, which reads it.
        this.remainRestTime = remainRestTime;
        if (disabled) ShowStatus();
    });

    public bool InitAsPlunder(Node? parentUI, CHARACTERCLASS charClass, int badgeID, string nickName, int level,
        byte battleResult, int pastTime) => Guarded(() =>
    {
        (this.parentUI, selected, disabled) = (parentUI, false, false);
        // FREE keeps OnUpdate from counting a rest left over from a friend shown in this row.
        userStatus = (byte)HUNTERSTATUS.FREE;
        ShowPerson(charClass, badgeID, nickName, level, asFriend: false);
        sprCharImage.Color = Color.White;
        SelectImage.Show(false);
        DisableObj.Show(false);
        // the result is the plunderer's; the labels say what it was to the owner
        BattleResultWin.SetActive(battleResult == 1);
        BattleResultLose.SetActive(battleResult != 1);
        // Whole units, rounded down: 172800 seconds read as 2 days, 172799 as 47 hours, exactly
        // 3600 as 60 minutes and 20 as 1 minute.
        PastBattleTimeLabel.Text = pastTime >= 2 * Day ? Words.Format(PersonRow.DaysAgo, pastTime / Day)
            : pastTime > Hour ? Words.Format(HoursAgo, pastTime / Hour)
            : Words.Format(MinutesAgo, Math.Max(1, pastTime / 60));
    });

    void ShowPerson(CHARACTERCLASS charClass, int badgeID, string nickName, int level, bool asFriend)
    {
        GameUIMgr.SetFrameAndFace(badgeID, sprCharFrame);
        GameUIMgr.Inst.SetImageByCharacterClass(sprCharImage, charClass);
        InfoLabel.Write(GameUIMgr.Inst.GetStringUserInfoByLevel("Lv.", $"{level}", nickName));
        GrpMetaInfo.SetActive(asFriend);
        GrpButton.SetActive(asFriend);
        PastBattleTimeLabel.Show(!asFriend);
        // For a raider the two result nodes are left to InitAsPlunder, which sets them after this
        // call.
        if (!asFriend) return;
        BattleResultWin.SetActive(false);
        BattleResultLose.SetActive(false);
    }

    void ShowStatus() =>
        DisableLabel.Write(HunterDetailInfo.StatusText((HUNTERSTATUS)userStatus, remainRestTime));

    protected override void OnUpdate()
    {
        if (userStatus != (byte)HUNTERSTATUS.REST || remainRestTime < 0) return;
        int shown = (int)remainRestTime;
        remainRestTime -= Clock.RealDelta;
        // Writes when the whole second changes, as from 10.0 to 9.98. The check for zero is needed
        // because .01 and -.01 both cut to 0; once the time is below zero the count ends.
        if ((int)remainRestTime != shown || remainRestTime <= 0) ShowStatus();
    }

    void OnClick_Select() { if (!selected && !disabled) Tell("selectListItem"); }
    void OnClick_DetailInfo() => Tell("viewUserDetailInfo");

    /// <summary>
    /// Without a list item the index is -1; without a parent the tap is dropped.
    /// </summary>
    void Tell(string message) { if (parentUI != null) parentUI.Send(message, ListItem?.Index ?? -1); }
}
