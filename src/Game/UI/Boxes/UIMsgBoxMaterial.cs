using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Asks whether to use a material and gold, or tells what is missing.</summary>
public sealed class UIMsgBoxMaterial : AskingBox
{
    const int NoGold = 112013;

    Label _msg = null!, _materialName = null!, _count = null!, _needGold = null!;
    Node _goOneButtons = null!, _goTwoButtons = null!;

    public void Show(int msgID, int matItemID, int curMatCnt, int needMatCnt, int curGoldCnt, int needGoldCnt,
        MODAL_TYPE type, DelegateMsgBoxResult? answer)
    {
        _goOneButtons.SetActive(type != MODAL_TYPE.YESNO);
        _goTwoButtons.SetActive(type == MODAL_TYPE.YESNO);
        _materialName.Text = Words.Of(matItemID);
        _msg.Text = curMatCnt >= needMatCnt && curGoldCnt < needGoldCnt ? Words.Of(NoGold)
            : Words.Format(msgID, _materialName.Text);
        string held = GameUIMgr.SetColorBBCode(Words.Amount(curMatCnt), curMatCnt >= needMatCnt);
        _count.Text = $"{held}/{Words.Amount(needMatCnt)}";
        _needGold.Text = GameUIMgr.SetColorBBCode(Words.Amount(needGoldCnt), curGoldCnt >= needGoldCnt);
        Ask(answer);
    }

    public void OnClick_Yes() => AnswerAndClose(MSGBOX_RESULT.YES);
    public void OnClick_No() => AnswerAndClose(MSGBOX_RESULT.NO);
    public override void GoBack() => OnClick_No();
}
