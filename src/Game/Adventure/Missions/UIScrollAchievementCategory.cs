/*
 * Draws one theme's row from values that UIPopupAchievement has worked out, and sends a click back
 * to it as a message with the row's position.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A theme of achievements: how much of it is reached, and how many rewards wait.</summary>
public sealed class UIScrollAchievementCategory : UIScrollListBase
{
    Label _lblTitle = null!, _lblReteGoal = null!, _lblBadge = null!;
    ProgressBar _sliderReteGoal = null!;
    Node _goBadge = null!, _sprSelect = null!;
    Node? _parentUI;

    public CATEGORY Category = CATEGORY.NORMAL;

    public bool Init(Node parent, CATEGORY category, float rate, int badgeCnt, bool isSelect)
    {
        (Category, _parentUI) = (category, parent);
        _lblTitle.Text = Words.Of((int)category);
        _sliderReteGoal.Value = rate;
        // The cast drops the fraction: a rate of 0.756 is shown as 75%.
        _lblReteGoal.Text = $"{(int)(rate * 100)}%";
        _goBadge.SetActive(badgeCnt > 0);
        _lblBadge.Text = $"{badgeCnt}";
        _sprSelect.SetActive(isSelect);
        return true;
    }

    /// <summary>
    /// Without a list item it sends -1, which the popup ignores.
    /// </summary>
    void OnClick() { if (_parentUI != null) _parentUI.Send("onClickAchievementSimpleInfo", ListItem?.Index ?? -1); }
}
