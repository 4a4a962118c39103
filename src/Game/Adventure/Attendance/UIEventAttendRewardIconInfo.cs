/*
 * Shows one day of the calendar and stamps it when its gift is taken. Init must come first: it
 * sets number, picture, text and marks from the day's data. Attend later switches the marks on and
 * reports back when the stamp's tween has finished.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A day of a calendar of gifts.</summary>
public sealed class UIEventAttendRewardIconInfo : Component
{
    const int Sunday = 102169;

    Label? _lblDay, _lblName;
    Sprite? _sprBG, _sprIcon;
    Node _goCheck = null!;
    Node? _goBlock, _goToday;
    DefaultDelegate? _onFinished;

    public void Init(int day, EventData eventData, bool isAccept, bool isToday)
    {
        // Days 7, 14, 21 and so on get an extra word behind the number. A negative day such as -1
        // leaves the label empty, as -1 % 7 is -1 and not 0.
        _lblDay.Write(day % 7 == 0 ? $"{day}{Words.Of(Sunday)}" : day < 0 ? "" : $"{day}");
        if (_sprBG != null) _sprBG.Art = "icon_bg";
        ShowGift(eventData);
        _goCheck.SetActive(isAccept);
        _goBlock.Show(isAccept);
        _goToday.Show(isToday);
    }

    void ShowGift(EventData day)
    {
        var gift = day.StructREWARDGROUP[0];
        int id = getRewardItemID(gift.RewardIndex);
        // Stays null for other kinds of reward, which then take the picture from the day's own
        // row.
        var item = gift.RewardType is REWARDTYPE.ITEM or REWARDTYPE.GACHA ? DataMgr.Inst.GetItemData(id) : null;
        if (item is not null)
        {
            if (_sprBG != null)
                GameUIMgr.Inst.SetImageStarGrade(GlobalFunction.GetItemType(id),
                    GlobalFunction.GetItemStarLevel(id), _sprBG);
            setRewardImage(item.AtlasName, item.ResourceName);
        }
        else setRewardImage(day.AtlasName, day.ResourceName);
        _lblName.Write(gift.RewardType == REWARDTYPE.GACHA ? Words.Of(item?.StringIndex ?? 0)
            : $"x{Words.Amount(gift.Amount)}");
    }

    void setRewardImage(string atlasName, string spriteName)
    {
        if (_sprIcon != null) GameUIMgr.Inst.SetItemIcon(atlasName, spriteName, _sprIcon);
    }

    static int getRewardItemID(int[] itemIndex) => itemIndex.ForClass(GameMgr.Inst.UserInfo.ActiveCharacterClass);

    /// <summary>Stamps the day.</summary>
    public void Attend(DefaultDelegate onFinished)
    {
        _onFinished = onFinished;
        _goBlock.Show(true);
        _goToday.Show(true);
        _goCheck.SetActive(true);
        // Without a tween nothing would ever report the end, so the callback runs at once.
        if (_goCheck.GetComponent<Tween>() is not { } stamp) { onFinished(); return; }
        stamp.FinishedOnce(() => _onFinished?.Invoke());
        stamp.Restart();
    }
}
