using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>A letter in the mailbox. Its buttons close up from the right, so that hidden ones leave no gap.</summary>
public sealed class UIScrollPostContent : UIScrollListBase
{
    const int Read = 111221, ReadAgain = 111237;
    const float Gap = 3, TimeGap = 10;

    Sprite _sprCharClassFrame = null!, _sprCharClass = null!, _sprRewardCheck = null!;
    Label _lblNickName = null!, _lblTitle = null!, _lblRemainTime = null!, _lblRead = null!;
    Node _goRemainTime = null!;
    Button _btnRead = null!, _btnDelete = null!, _btnReward = null!;
    UIGameItemSimpleIconInfo _uiRewardItem = null!;
    /// <summary>Hears of the buttons.</summary>
    Node? _parentUI;
    PostDetailInfo? _postDetailInfo;

    float Left =>
        Util.GetRemainTimeByRealTime(_postDetailInfo!.PostInfo.mRemainExpireTime, _postDetailInfo.SaveRemainRealTime);

    public void Init(Node parent, PostDetailInfo? detailInfo)
    {
        if (detailInfo is null) return;
        (_parentUI, _postDetailInfo) = (parent, detailInfo);
        var post = detailInfo.PostInfo;
        if (detailInfo.CharClass == CHARACTERCLASS.NONE) _sprCharClass.Art = "face_gm";
        else GameUIMgr.Inst.SetImageByCharacterClass(_sprCharClass, detailInfo.CharClass);
        GameUIMgr.SetFrameAndFace(post.mBadgeID, _sprCharClassFrame);
        (_lblNickName.Text, _lblTitle.Text) = (post.mUserName, post.mTitle);
        _btnRead.Show(post.mIsMessage != 0);
        _btnDelete.Show(UIPopupPost.IsLetters((UIPopupPost.TabType)post.mType));
        _btnReward.Show((GiftKind)detailInfo.mGiftType != GiftKind.None);
        ShowGift(detailInfo);
        CloseUp(post.mReadPost != 0);
        CancelCalls(nameof(invokeTimeCountDown));
        if (Left > 0) _lblRemainTime.Text = GameUIMgr.Inst.GetStringRemainTime(Left);
        CallRepeating(nameof(invokeTimeCountDown), 0, 1);
    }

    void ShowGift(PostDetailInfo letter)
    {
        _uiRewardItem.Show(letter.Reward != REWARDTYPE.NONE);
        _sprRewardCheck.Show(letter.mTakeItem != 0);
        if (letter.Reward != REWARDTYPE.NONE)
            _uiRewardItem.InitByRewardType(letter.Reward, letter.mAmount, 0, letter.mItemIndex, false, true,
                showBG: !letter.IsBox);
    }

    void CloseUp(bool wasRead)
    {
        float edge = _btnRead.Node.LocalPosition.X + (_btnRead.Node.ActiveSelf ? -1 : 1) * _btnRead.Width / 2;
        _lblRead.Text = Words.Of(wasRead ? ReadAgain : Read);
        if (_btnDelete.Node.ActiveSelf) edge = Place(_btnDelete);
        if (_btnReward.Node.ActiveSelf) edge = Place(_btnReward) - TimeGap;
        _goRemainTime.LocalPosition = _goRemainTime.LocalPosition with { X = edge };

        float Place(Button button)
        {
            button.Node.LocalPosition = getPosition(edge, button.Node.LocalPosition, button.Width);
            return button.Node.LocalPosition.X - button.Width / 2;
        }
    }

    /// <summary>The place of something so wide that ends a little before its neighbour at the right.</summary>
    static Vector3 getPosition(float rightPos, Vector3 myPos, float width) =>
        myPos with { X = rightPos - width / 2 - Gap };

    void invokeTimeCountDown()
    {
        if (Left > 0) _lblRemainTime.Text = GameUIMgr.Inst.GetStringRemainTime(Left);
        else Tell("onClickDeletePostByTimeEnd");
    }

    protected override void OnDisable() => CancelCalls(nameof(invokeTimeCountDown));

    void OnClick_Read() => Tell("onClickPostRead");
    void OnClick_Reward() => Tell("onClickPostReward");
    void OnClick_Delete() => Tell("onClickBtnDelete");

    void Tell(string message) { if (_parentUI != null) _parentUI.Send(message, ListItem?.Index ?? -1); }
}
