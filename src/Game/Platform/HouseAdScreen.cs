using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>An advertisement of a townsperson over the whole screen. It can be closed once its time is over.</summary>
public sealed class HouseAdScreen : Component
{
    const float Length = 5;
    const int FirstText = 990001;
    /// <summary>Each advertiser's picture, in the order of their texts.</summary>
    static readonly string[] pictures = ["ad_1", "ad_2", "ad_3", "ad_4"];

    Picture _picture = null!;
    Label _lblTitle = null!, _lblText = null!, _lblTime = null!;
    Node _goTime = null!, _goClose = null!;
    Action<bool>? closed;

    /// <summary>One is on the screen; lessons wait.</summary>
    public static bool IsOpen { get; private set; }
    static HouseAdScreen() => GameLoop.Resetting += () => IsOpen = false;

    /// <summary>Shows one; the callback hears whether it was watched to its end. False without a screen.</summary>
    public static bool Open(Action<bool> closed)
    {
        if (UIRoot.All is not [.., var root]
            || ContentPackMgr.LoadAssetUI<Template>("UI/Controls/HouseAd", Template.Extension) is not { } template)
            return false;
        var screen = template.Instantiate(root.Node).GetComponent<HouseAdScreen>()!;
        screen.closed = closed;
        return true;
    }

    protected override void OnCreate() => IsOpen = true;
    protected override void OnStart() => StartRoutine(Run());

    IEnumerator<Wait> Run()
    {
        int which = RandomNumber.Inst.Next(0, pictures.Length - 1), text = FirstText + which;
        _picture.Image = ContentPackMgr.LoadAssetUI<Image>("UI/texture/loading/" + pictures[which], ".jpg");
        _lblTitle.Text = DataMgr.Inst.GetStringNameData(text) ?? "";
        _lblText.Text = DataMgr.Inst.GetStringDescData(text) ?? "";
        _goClose.SetActive(false);
        for (double end = Clock.RealTime + Length; Clock.RealTime < end;)
        {
            _lblTime.Text = ((int)Math.Ceiling(end - Clock.RealTime)).ToString();
            yield return Wait.Frame;
        }
        _lblTime.Text = "";
        _goTime.SetActive(false);
        _goClose.SetActive(true);
    }

    /// <summary>The back key closes it as soon as the button does.</summary>
    public void GoBack() { if (_goClose.ActiveSelf) OnClick_Close(); }

    public void OnClick_Close()
    {
        Report(true);
        Destroy(Node);
    }

    protected override void OnDestroy()
    {
        IsOpen = false;
        Report(false);
    }

    void Report(bool watched)
    {
        (var tell, closed) = (closed, null);
        tell?.Invoke(watched);
    }
}
