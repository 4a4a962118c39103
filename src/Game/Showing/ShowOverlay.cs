using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Names the thing on show. The arrow keys left and right, or its buttons, choose what is seen of it;
/// up and down go to other things.</summary>
public sealed class ShowOverlay : Component
{
    Label title = null!;
    Node arrows = null!;
    int chosen;

    public Show Show { get; private set; } = null!;

    /// <summary>Opens a thing with its overlay.</summary>
    public static void Open(string name)
    {
        // its texts, and the tables as they were before the last thing changed them
        DataMgr.Inst.DataLoad();
        var show = Showcase.Open(name);
        if (Resources.Load<Template>("UI/Showing/ShowOverlay") is not { } template) return;
        var overlay = template.Instantiate(new Node("Showing").AddComponent<UIRoot>().Node)
            .GetComponent<ShowOverlay>()!;
        overlay.Show = show;
        overlay.arrows.SetActive(show.Choices.Length > 1);
        overlay.Tell();
    }

    protected override void OnUpdate()
    {
        if (Touching.Selected != null && Touching.Selected.GetComponent<TextInput>() != null) return;
        if (Input.Strikes(Key.Left)) Choose(-1);
        if (Input.Strikes(Key.Right)) Choose(1);
        if (Input.Strikes(Key.Up)) Open(Showcase.Next(Show.Name, -1));
        else if (Input.Strikes(Key.Down)) Open(Showcase.Next(Show.Name, 1));
        if (Show.Drag is { } drag && UIRoot.HitAt(Input.Pointer) is null)
            foreach (var touch in Input.Touches) if (touch.Delta != Vector2.Zero) drag(touch.Delta);
    }

    void OnClick_Previous() => Choose(-1);
    void OnClick_Next() => Choose(1);

    void Choose(int steps)
    {
        int count = Show.Choices.Length;
        if (count < 2) return;
        chosen = (chosen + steps + count) % count;
        Show.Choose?.Invoke(Show.Choices[chosen]);
        Tell();
    }

    void Tell() =>
        title.Text = Show.Choices.Length == 0 ? Show.Name
            : $"{Show.Name}   [FFE7A6]{Show.Choices[chosen]}[-]   {chosen + 1} of {Show.Choices.Length}";
}
