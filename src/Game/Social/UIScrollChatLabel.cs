using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A row of the chat. Names in it hear taps.</summary>
public sealed class UIScrollChatLabel : UIScrollListBase
{
    Label _lblContent = null!;
    ChatDetailInfo? _detailInfo;
    UIChat? _parentUI;

    public void Init(UIChat parent, ChatDetailInfo detailInfo)
    {
        (_parentUI, _detailInfo) = (parent, detailInfo);
        _lblContent.MaxLines = 1;
        _lblContent.Text = detailInfo.FirstLine ?? detailInfo.Content;
    }

    void OnClick()
    {
        if (_parentUI == null || _detailInfo is not { } row || UIRoot.Current is not { } root) return;
        int letter = _lblContent.CharacterAt(root.ToWorld(Touching.Position));
        for (int i = 0; i < row.ListPosNumber.Count; i++)
            if (letter >= row.ListPosNumber[i].Start && letter < row.ListPosNumber[i].End)
            {
                _parentUI.OnClickChatItem(row, i);
                return;
            }
    }
}
