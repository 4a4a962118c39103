using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Lists the running events that give more of something, with their remaining time.</summary>
public sealed class UITooltipBuff : BackedTooltip
{
    const int Frame = 40;

    Sprite _sprBack = null!;
    Grid _grid = null!;
    Node _goEventBuffGold = null!, _goEventBuffExp = null!, _goEventBuffMaskPiece = null!, _goEventBuffSpirit = null!;
    Label _lblRemainTimeGold = null!, _lblRemainTimeExp = null!,
        _lblRemainTimeMaskPiece = null!, _lblRemainTimeSpirit = null!;
    Label _lblDescGold = null!, _lblDescExp = null!, _lblDescMaskPiece = null!, _lblDescSpirit = null!;

    (int Event, Node Row, Label Time, Label Words)[] Rows => [
        (1001, _goEventBuffExp, _lblRemainTimeExp, _lblDescExp),
        (1002, _goEventBuffGold, _lblRemainTimeGold, _lblDescGold),
        (1003, _goEventBuffSpirit, _lblRemainTimeSpirit, _lblDescSpirit),
        (1004, _goEventBuffMaskPiece, _lblRemainTimeMaskPiece, _lblDescMaskPiece)];

    public void Init()
    {
        if (LobbyInfo.General_CityInfo is not { mListBuff: { Count: > 0 } events }) { OnClick_Exit(); return; }
        TakeBackground(dark: false, OnClick_Exit);
        var rows = Rows;
        foreach (var row in rows) row.Row.SetActive(false);
        foreach (var running in events)
        {
            if (DataMgr.Inst._eventDataTable.ByIndex(running.mEventID) is not { } data) continue;
            foreach (var row in rows)
            {
                if (row.Event != data.Index) continue;
                row.Row.SetActive(true);
                row.Time.Text = RemainingTime(running.mRemainTime);
                row.Words.Text = Words.Format(data.StringIndex, (running.mBuffValue - 1) * 100);
            }
        }
        _sprBack.Height = Frame + _grid.CellHeight * events.Count;
        _grid.Enabled = true;
        _grid.Reposition();
    }

    /// <summary>Hours and started minutes.</summary>
    public static string RemainingTime(int seconds)
    {
        int minutes = (seconds + 59) / 60;
        return $"{minutes / 60:00}:{minutes % 60:00}";
    }

    public void OnClick_Exit() => Node.SetActive(false);
}
