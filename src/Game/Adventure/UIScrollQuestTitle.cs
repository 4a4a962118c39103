/*
 * Fills a row of the quest list and keeps its remaining time current. Init stores the quest and
 * starts a once-a-second tick, which runs until the row is disabled. A tap is passed to the parent
 * as the row's index.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A row of the quest list: the quest's kind, its title and how long it stays open.</summary>
public sealed class UIScrollQuestTitle : UIScrollListBase
{
    const int TimeUp = 107017;

    Sprite _sprQuestGrade = null!;
    Label _lblTitle = null!, _lblRemainTime = null!;
    Sprite? _select;
    Node? _newBadge;
    QuestInfo_Client? _questinfoclient;
    Node? _parentUI;

    /// <summary>
    /// False when filling fails, for instance on a quest without Data; the exception is logged, and
    /// what was set before it stays.
    /// </summary>
    public bool Init(Node parentUI, QuestInfo_Client quest, bool select)
    {
        try
        {
            (_parentUI, _questinfoclient) = (parentUI, quest);
            var row = quest.Data!;
            // An unlisted grade keeps the picture the row already has.
            _sprQuestGrade.Art = row.QuestGrade switch
            {
                QUESTGRADE.MAIN => "icon_quest_main",
                QUESTGRADE.SUB => "icon_quest_sub",
                QUESTGRADE.SEARCH => "icon_quest_search",
                _ => _sprQuestGrade.Art
            };
            _lblTitle.Text = Words.Of(row.StringIndex);
            _newBadge.Show(quest.IsNew);
            // Hidden both without Info and for a negative time.
            _lblRemainTime.Show(quest.Info is { mRemainOpenTime: >= 0 });
            _select.Show(select);
            // Keeps a row that is filled again from ticking twice.
            CancelCalls(nameof(invokeTimeCountDown));
            CallRepeating(nameof(invokeTimeCountDown), 0, 1);
            return true;
        }
        catch (Exception e)
        {
            CrashReportToolWrapper.LogHandledException(e);
            return false;
        }
    }

    void invokeTimeCountDown()
    {
        // The tick goes on while the label is hidden, but then writes nothing.
        if (_questinfoclient is { } quest && _lblRemainTime.Node.ActiveSelf) _lblRemainTime.Text = TimeLeft(quest);
    }

    /// <summary>
    /// Zero counts as time up, like anything below it.
    /// </summary>
    internal static string TimeLeft(QuestInfo_Client quest) =>
        Util.GetRemainTimeByRealTime(quest.CloseTime, quest.SaveRealTime) is > 0 and var left
            ? GameUIMgr.Inst.GetStringRemainTime(left) : Words.Of(TimeUp);

    void OnClick_QuestSimpleInfo()
    {
        if (_parentUI != null && ListItem is { } place) _parentUI.Send("onClickQuestSimpleInfo", place.Index);
    }

    /// <summary>
    /// Init has to run again to restart the countdown.
    /// </summary>
    protected override void OnDisable() => CancelCalls(nameof(invokeTimeCountDown));
}
