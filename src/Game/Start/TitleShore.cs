using System.Numerics;
using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The view behind the title: a painted lake and its reeds, and between them the heroes, who live.
/// It covers a screen of any shape.</summary>
public sealed class TitleShore : Component
{
    /// <summary>Seconds between two habits of the crew.</summary>
    const float Pause = 5;

    /// <summary>All that is painted, in the units of a screen of 1280 by 720.</summary>
    Node _view = null!;
    Picture _crewPicture = null!;
    Camera _camera = null!;
    Animation[] _crew = [];
    RenderTexture? drawn;
    float next = 3;
    int turn;

    /// <summary>What each of the crew does now and then, in their order.</summary>
    public string[] Habits { get; set; } = [];
    /// <summary>The tints of lit and of shaded parts at this hour.</summary>
    public Vector3 Sun { get; set; } = Vector3.One;
    public Vector3 Shade { get; set; } = Vector3.One;

    /// <summary>Reads the title's pictures and figures in the background, while the window opens and the
    /// logo shows.</summary>
    public static void Prepare()
    {
        foreach (string picture in new[] { "mere", "shore" })
            Task.Run(() => Resources.Load<Image>("UI/texture/title/" + picture));
        foreach (string figure in new[]
        {
            "Heroes/Lancer-5", "Heroes/Fighter-5", "Heroes/Reaper-5", "Monsters/Sporeling"
        })
            Task.Run(() => Figures.Load(figure));
    }

    protected override void OnCreate()
    {
        drawn = new((int)(_crewPicture.Width * 1.25f), (int)(_crewPicture.Height * 1.25f));
        (_camera.Target, _camera.CullingMask) = (drawn, Layers.Mask("MANNEQUIN"));
        _crewPicture.Image = drawn.Image;
        foreach (var body in _crew)
        {
            var look = body.Node.GetComponent<Figure>()!.Material;
            look.SetVector("_Color", new(Sun, 1));
            look.SetVector("_SColor", new(Shade, 1));
            body.Play(body.StartClip);
        }
    }

    protected override void OnUpdate()
    {
        if (UIRoot.Current is { } screen) Cover(screen.Width, screen.Height);
        foreach (var body in _crew) if (!body.IsPlaying) body.CrossFade(body.StartClip, .3f);
        next -= Clock.SmoothDelta;
        if (next > 0 || _crew.Length == 0) return;
        int who = turn++ % _crew.Length;
        _crew[who].CrossFade(Habits[who], .25f);
        next = Pause;
    }

    /// <summary>What has no room goes at the left and at the top first: the crew stands at the lower right.</summary>
    void Cover(float width, float height)
    {
        float scale = MathF.Max(width / 1280, height / 720);
        _view.LocalScale = new(scale, scale, 1);
        _view.LocalPosition = new((width - 1280 * scale) * .2f, (720 * scale - height) * .375f, 0);
    }

    protected override void OnDestroy() => drawn?.Release();
}
