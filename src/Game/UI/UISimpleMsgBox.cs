using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The message box that works before anything else is loaded, with or without a title.</summary>
public sealed class UISimpleMsgBox : Singleton<UISimpleMsgBox>
{
    const int Confirm = 99995, Yes = 99993, No = 99994;

    Node? _msgbox;
    Node _goTitle = null!, _goBtnOne = null!, _goBtnTwo = null!;
    Label _lblTitle = null!, _lblText = null!;
    DelegateMsgBoxResult? _onDelegateMsgBoxResult;

    public void Show(string msg, MODAL_TYPE type, DelegateMsgBoxResult? onDelegateMsgBoxResult) =>
        Show(null, msg, type, onDelegateMsgBoxResult);
    public void Show(int msgID, MODAL_TYPE type, DelegateMsgBoxResult? onDelegateMsgBoxResult) =>
        Show(null, Words.Of(msgID), type, onDelegateMsgBoxResult);
    public void Show(int titleID, int msgID, MODAL_TYPE type, DelegateMsgBoxResult? onDelegateMsgBoxResult) =>
        Show(Words.Of(titleID), Words.Of(msgID), type, onDelegateMsgBoxResult);
    public void Show(GameNotice notice, MODAL_TYPE type, DelegateMsgBoxResult? onDelegateMsgBoxResult)
    {
        Show(null, notice.Words(DataMgr.Inst.LanguageCode), type, onDelegateMsgBoxResult);
    }

    public void Show(string? title, string msg, MODAL_TYPE type, DelegateMsgBoxResult? onDelegateMsgBoxResult)
    {
        if (_msgbox == null) initMsgBox();
        if (_msgbox == null) return;
        _onDelegateMsgBoxResult = onDelegateMsgBoxResult;
        setMyParent(_msgbox);
        _msgbox.SetActive(true);
        Touching.Ask(_msgbox, calm: true, costs: type != MODAL_TYPE.OK);
        _goTitle.SetActive(title is not null);
        (_lblTitle.Text, _lblText.Text) = (title ?? "", msg);
        _goBtnOne.SetActive(type == MODAL_TYPE.OK);
        _goBtnTwo.SetActive(type != MODAL_TYPE.OK);
    }

    void initMsgBox()
    {
        if (Resources.Load<Template>("UI_inAPK/UISimpleMsgBox") is not { } template
            || ResourceMgr.LoadTemplateObject(template, true) is not { } box)
            return;
        _msgbox = box;
        (_goTitle, _goBtnOne, _goBtnTwo) =
            (Part<Node>("grp_title"), Part<Node>("grp_btn_one"), Part<Node>("grp_btn_two"));
        (_lblTitle, _lblText) = (Part<Label>("grp_title/lbl_title"), Part<Label>("lbl_text"));
        Bind("grp_btn_one/btn_ok", "lbl_ok", Confirm, onClieckOK);
        Bind("grp_btn_two/btn_yes", "lbl_yes", Yes, onClieckYes);
        Bind("grp_btn_two/btn_no", "lbl_no", No, onClieckNo);
    }

    T Part<T>(string path) where T : class
    {
        var node = _msgbox!;
        foreach (string name in path.Split('/'))
            node = node.Child(name) ?? throw new InvalidDataException($"UI_inAPK/UISimpleMsgBox has no {path}.");
        return (node is T plain ? plain : node.GetComponent<T>())
            ?? throw new InvalidDataException($"{path} of UI_inAPK/UISimpleMsgBox is no {typeof(T).Name}.");
    }

    void Bind(string button, string caption, int text, Action answer)
    {
        Part<Label>($"{button}/{caption}").Text = Words.Of(text);
        Part<Button>(button).Clicked.Set(answer);
    }

    static void setMyParent(Node box)
    {
        if (UIRoot.Current is not { } root) return;
        box.SetLayer(root.Node.Layer);
        box.SetParent(root.Camera, keepWorld: false);
        box.LocalScale = Vector3.One;
    }

    void onClieckOK() => Answer(MSGBOX_RESULT.YES);
    void onClieckYes() => Answer(MSGBOX_RESULT.YES);
    void onClieckNo() => Answer(MSGBOX_RESULT.NO);

    public bool IsShown => _msgbox != null && _msgbox.ActiveSelf;
    /// <summary>Answers no, as the back key does.</summary>
    public void Refuse() => onClieckNo();

    /// <summary>Takes it away unanswered.</summary>
    public void Hide() { if (_msgbox != null) _msgbox.SetActive(false); }

    void Answer(MSGBOX_RESULT result)
    {
        Hide();
        (var answer, _onDelegateMsgBoxResult) = (_onDelegateMsgBoxResult, null);
        answer?.Invoke(result);
    }
}
