using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>How a kind of notice line looks; templates write "height size seconds".</summary>
public sealed class SystemMsgOption
{
    public float PosY;
    public int FontSize = 30;
    /// <summary>Seconds before it fades; 0 keeps it.</summary>
    public float Duration = 2;

    public static SystemMsgOption Parse(string text, IFormatProvider? culture)
    {
        string[] values = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (values.Length != 3) throw new FormatException("must be height, size and seconds");
        return new()
        {
            PosY = float.Parse(values[0], culture), FontSize = int.Parse(values[1], culture),
            Duration = float.Parse(values[2], culture)
        };
    }
}

/// <summary>A line of text over everything, which goes by itself.</summary>
public sealed class UISystemMessage : Component
{
    public enum Types { Small, Normal, Max }

    Label _lblMessage = null!;
    /// <summary>One for each of the types.</summary>
    public SystemMsgOption[] Options = [];
    Tween? _tween;

    public void Show(Types type, string str)
    {
        Node.SetActive(true);
        var option = Options[(int)type];
        (_lblMessage.Text, _lblMessage.FontSize, _lblMessage.Alpha) = (str, option.FontSize, 1);
        _lblMessage.Node.LocalPosition = new(0, UIRoot.Current is null ? 0 : option.PosY, 0);
        if (_tween == null) _tween = _lblMessage.Node.GetComponent<TweenAlpha>();
        if (_tween == null) return;
        _tween.Enabled = false;
        StopAllRoutines();
        if (option.Duration > 0) StartRoutine(Fade(_tween, option.Duration));
    }

    IEnumerator<Wait> Fade(Tween tween, float duration)
    {
        yield return Wait.Seconds(duration);
        tween.Restart();
        yield return Wait.Seconds(tween.Duration);
        Node.SetActive(false);
    }
}
