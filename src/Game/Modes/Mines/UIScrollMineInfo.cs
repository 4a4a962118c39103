/*
 * Draws one mine as a list row and opens the popup that fits its state. Init stores the mine and
 * its guard's strength, then ShowState sets the pictures, the texts and the starting time.
 * OnUpdate counts the time down without the server and, when a digging mine reaches zero, marks it
 * COMPLETE and calls ShowState again. OnClick_MineInfo reads the same mMineType, so the popup
 * follows that local change.
 */
using Brightmere.Engine;
using Brightmere.Rules;
using Brightmere.Widgets;
using quorvane_netmodule;
using static Brightmere.Game.CrashReportToolWrapper;

namespace Brightmere.Game;

/// <summary>A mine in the list, by its state.</summary>
public sealed class UIScrollMineInfo : UIScrollListBase
{
    const int Free = 112403, Full = 112405, HoursLeft = 112105, MinutesLeft = 112106;

    Sprite CharImage = null!, BackImage = null!, FinishImage = null!;
    Label RemainTimeText = null!, StatusText = null!, AttackLabel = null!, ArmorLabel = null!;
    Node AttackObject = null!, ArmorObject = null!;
    ExUIBadgeButton btnBadge = null!;
    float remainTime;
    /// <summary>
    /// The number last written, so that the text is built only when the minute changes; -1 forces
    /// the next write.
    /// </summary>
    int shownMinutes;
    MineInfo mineInfo = null!;
    CharacterProperty? defenderCharProp;

    public bool Init(Node parentUI, MineInfo mineInfo) => Guarded(() =>
    {
        this.mineInfo = mineInfo;
        // the guard's strength doesn't change while he stands there
        defenderCharProp = mineInfo.mineDefenserInfo is { } guard ? GuardStrength.Of(guard.mUserIdx) : null;
        btnBadge.ShowBadegeNew(UIBadgeMgr.Inst.IsNewMineIdx(mineInfo));
        ShowState();
    });

    public static string PictureOf(MINETYPE type) => type switch
    {
        MINETYPE.PLUNDER => "mine_attack",
        MINETYPE.DIGGING => "mine_mine",
        MINETYPE.COMPLETE => "mine_mine_finish",
        _ => "mine_empty"
    };

    void ShowState()
    {
        var type = (MINETYPE)mineInfo.mMineType;
        var guard = mineInfo.mineDefenserInfo;
        // The "or" belongs to the type pattern, so a guard must exist for DIGGING and COMPLETE
        // alike; that is what allows guard! below.
        bool guarded = type is MINETYPE.DIGGING or MINETYPE.COMPLETE && guard is not null,
            done = type == MINETYPE.COMPLETE;
        FinishImage.Show(done);
        AttackObject.SetActive(guarded);
        ArmorObject.SetActive(guarded);
        BackImage.Art = PictureOf(type);
        if (guarded)
        {
            CharImage.Atlas = "face";
            GameUIMgr.Inst.SetImageByCharacterID(CharImage, guard!.mUsingCharacterID);
            StatusText.Text = guard.mNickname;
            GuardStrength.Show(defenderCharProp, AttackLabel, ArmorLabel);
        }
        else
        {
            GameUIMgr.Inst.SetItemIcon("cave",
                type == MINETYPE.PLUNDER ? "mine_icon_attack" : "mine_icon_empty", CharImage);
            StatusText.Text = Words.Of(type == MINETYPE.PLUNDER ? Free + 1 : Free);
        }
        (remainTime, shownMinutes) = (done ? 0 : mineInfo.mRemainTime, -1);
        RemainTimeText.Text = done ? Words.Of(Full) : "";
        // A finished mine has remainTime 0 here, so its text for a full mine isn't overwritten.
        if (remainTime > 0) ShowTime();
    }

    void ShowTime()
    {
        // Rounds up: 5400 seconds are 90 minutes and read as 2 hours, 61 seconds read as 2
        // minutes.
        int minutes = (int)MathF.Ceiling(remainTime / 60);
        if (minutes == shownMinutes) return;
        shownMinutes = minutes;
        RemainTimeText.Text = remainTime >= 3600 ? Words.Format(HoursLeft, (int)MathF.Ceiling(remainTime / 3600))
            : Words.Format(MinutesLeft, minutes);
    }

    protected override void OnUpdate()
    {
        if (remainTime <= 0) return;
        remainTime -= Clock.RealDelta;
        ShowTime();
        // Only a digging mine turns COMPLETE; a row of another type just stops counting. ShowState
        // then sets remainTime to 0, which ends the updates at the first check.
        if (remainTime > 0 || mineInfo.mMineType != (byte)MINETYPE.DIGGING) return;
        mineInfo.mMineType = (byte)MINETYPE.COMPLETE;
        ShowState();
    }

    void OnClick_MineInfo()
    {
        // A type without a popup gives null, and the tap does nothing.
        string? popup = (MINETYPE)mineInfo.mMineType switch
        {
            MINETYPE.EMPTY => nameof(UIPopupMineDefense),
            MINETYPE.DIGGING or MINETYPE.COMPLETE => nameof(UIPopupMineProgress),
            MINETYPE.PLUNDER => nameof(UIPopupMinePlunderTarget),
            _ => null
        };
        if (popup is not null) LobbyMgr.Inst.Enter(popup, [mineInfo]);
    }
}
