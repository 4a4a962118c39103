/*
 * Fills a demonstration screen with sample content and answers its controls. OnStart needs the
 * widget and template fields set: it fills the lists from the two patterns, lays out the grid and
 * has Portray build a separate small scene for the picture. After that OnUpdate keeps the filling
 * sprites running, while the OnChange, OnSubmit and OnClick methods carry input from one widget to
 * another.
 */
using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Widgets;

/// <summary>Shows every kind of widget in every state.</summary>
public sealed class WidgetGallery : Component
{
    static readonly string[] hero =
        ["sword", "helm", "cuirass", "boots", "ring", "necklace", "lance", "scythe", "coat", "treads"];
    static readonly string[] family = ["honey", "gildbeak", "vesper", "slag", "colossus", "high_tide"];

    /// <summary>
    /// Tabs and pages belong together by index, so there must be a tab for each page.
    /// </summary>
    Toggle[] tabs = [];
    Node[] pages = [];
    Sprite[] filling = [], arriving = [];
    ProgressBar? gauge;
    Label? gaugeText, typed, sorted, said, fitted;
    DropDown? sorting;
    ScrollView? list, strip;
    Grid? grid;
    Template? rowPattern, slotPattern;
    Picture? portrait;
    EffectView? effect;
    Node? studio;

    protected override void OnStart()
    {
        foreach (string order in (string[])["Star grade", "Level", "Attack", "Armour", "Last seen"])
            sorting!.AddItem(order);
        sorting!.Index = 0;
        for (int i = 0; i < 24; i++)
        {
            var row = rowPattern!.Instantiate(list!.Node);
            row.LocalPosition = new(0, 167 - i * 72, 0);
            row.Child("icon")!.GetComponent<Sprite>()!.Art = Gear(i);
            row.Child("title")!.GetComponent<Label>()!.Text = $"Reward {i + 1}";
            row.Child("note")!.GetComponent<Label>()!.Text = $"After {(i + 1) * 5} battles";
        }
        // The strip's slots are placed by hand, 88 apart; those of the grid get their places from
        // Reposition, which therefore comes after the loop that makes them.
        for (int i = 0; i < 20; i++) Slot(strip!.Node, i).LocalPosition = new(-295 + i * 88, 0, 0);
        for (int i = 0; i < 16; i++) Slot(grid!.Node, i * 3);
        list!.ResetPosition();
        strip!.ResetPosition();
        grid!.Reposition();
        Portray();
        // the size of a text is known as soon as it is set
        var plate = fitted!.Node.Parent!.GetComponent<Sprite>()!;
        // The plate grows with its text: reading Width lays the text out at once, and 40 units are
        // added for the margins.
        plate.Width = fitted.Width + 40;
    }

    /// <summary>A figure far away from everything, with a camera that draws only into the picture.</summary>
    void Portray()
    {
        studio = new Node("Studio") { LocalPosition = new(0, 0, 900) };
        studio.SetLayer(Layers.Number("MANNEQUIN"));
        var hero = new Node("Hero", studio) { LocalEuler = new(0, 160, 0) };
        var moves = hero.AddComponent<Animation>();
        hero.AddComponent<Figure>().Model = "Heroes/Fighter";
        moves.Play("lobby1");
        // The mask has only the bit of the studio's layer, so the camera leaves out whatever lies
        // on other layers.
        var camera = new Node("Camera", studio) { LocalPosition = new(0, 1.1f, -7) }.AddComponent<Camera>();
        (camera.FieldOfView, camera.CullingMask, camera.Target) = (18, 1 << studio.Layer, new RenderTexture(320, 340));
        portrait!.Image = camera.Target.Image;
    }

    /// <summary>
    /// The studio has no parent, so it would not go away together with the gallery's node.
    /// </summary>
    protected override void OnDestroy() => Destroy(studio);

    Node Slot(Node parent, int i)
    {
        var slot = slotPattern!.Instantiate(parent);
        slot.GetComponent<Button>()!.Art = $"icon_bg_{i % 7 + 1}";
        slot.Child("icon")!.GetComponent<Sprite>()!.Art = Gear(i);
        return slot;
    }

    /// <summary>
    /// The two lists have 10 and 6 entries, so names repeat only after 30. Number 13 gives
    /// equip_boots_gildbeak.
    /// </summary>
    static string Gear(int i) => $"equip_{hero[i % hero.Length]}_{family[i % family.Length]}";

    protected override void OnUpdate()
    {
        // One round takes four seconds. The remainder is taken in double precision before the
        // cast, so the motion stays smooth after a long run.
        float share = (float)(Clock.RealTime * .25 % 1);
        for (int i = 0; i < filling.Length; i++)
            if (filling[i].Node.ActiveInHierarchy) filling[i].FillAmount = (share + i * .23f) % 1;
    }

    /// <summary>
    /// Only the tab that was switched on acts. It reads the values of all the tabs, so the previous
    /// one must already be off by then or its page stays visible.
    /// </summary>
    void OnChange_Page(bool on) { if (on) for (int i = 0; i < pages.Length; i++) pages[i].SetActive(tabs[i].Value); }
    void OnChange_Volume(float value) { gauge!.Value = value; gaugeText!.Text = $"{gauge.Value * 100:0} %"; }
    void OnChange_Name(string text) =>
        typed!.Text = text.Length == 0 ? "Up to 12 letters of any script" : $"{text} is free.";
    void OnSubmit_Name(string text) => typed!.Text = $"Welcome, [FFE7A6]{text}[-]!";
    void OnChange_Sorting(string text) => sorted!.Text = $"Sorted by {text.ToLowerInvariant()}";
    /// <summary>
    /// The screen does not really close: it shrinks to .92 and, once that has finished, grows back
    /// to full size.
    /// </summary>
    void OnClick_Close() =>
        TweenScale.Begin(Node, .12f, new(.92f)).FinishedOnce(() => TweenScale.Begin(Node, .25f, Vector3.One));

    void OnClick_Again()
    {
        effect!.Play();
        foreach (var sprite in arriving) sprite.Node.GetComponent<TweenScale>()!.Restart();
    }

    void OnClick_Hide()
    {
        // Switches children 1, 4, 7 and so on between hidden and shown. The grid skips hidden
        // ones, so Reposition closes the gaps or opens them again.
        for (int i = 0; i < grid!.Node.Children.Count; i++)
            if (i % 3 == 1) grid.Node.Children[i].SetActive(!grid.Node.Children[i].ActiveSelf);
        grid.Reposition();
    }

    /// <summary>
    /// Paired with OnDisable, so that a disabled gallery is not told of touches and enabling it
    /// again does not subscribe it twice.
    /// </summary>
    protected override void OnEnable() => Touching.Pressed += Tell;
    protected override void OnDisable() => Touching.Pressed -= Tell;
    void Tell(Node node, bool down) { if (said != null) said.Text = $"{node.Name}: {(down ? "pressed" : "released")}"; }
}
