/*
 * Runs a Film shot by shot on two pairs of pictures that take turns, so that a new shot can fade
 * in over the last one. Play loads the film and calls Begin, which swaps the pairs, sets the
 * painting and lets Set build the figures with a camera that draws them into a texture. OnUpdate
 * then advances the clocks, and Show derives position, fading, figures, effects and sounds from
 * the seconds passed in the shot. Stop takes everything down; a null film means that nothing
 * plays.
 */
using System.Numerics;
using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Plays a film on the two pictures that its template gives it: the one that is seen and the one that comes.
/// A missing film ends at once.</summary>
public sealed class FilmPlayer : Component
{
    const string Stage = "CinematicCamera";

    /// <summary>Two paintings, and before each the picture of its figures.</summary>
    Picture[] _paintings = [], _figures = [];
    /// <summary>Where the words of the shots stand, if anywhere; above depth 5.</summary>
    Label? _words;
    Film? film;
    /// <summary>
    /// The index of the current shot, the pair in front (0 or 1), and how many effects and sounds
    /// of this shot have been started.
    /// </summary>
    int shot, shown, effects, sounds;
    Camera? eye;
    /// <summary>
    /// Counts within the shot and returns to 0 in Begin, whereas Time runs on through all shots and
    /// repeats until the next Play.
    /// </summary>
    float passed;
    Node? set;
    RenderTexture? drawn;
    AudioSource? music;
    bool held;
    readonly List<(Node Node, FilmActor Part)> cast = [];

    /// <summary>The path of the film, with or without an extension.</summary>
    public string Url { get; set; } = "";
    /// <summary>Starts anew at its end.</summary>
    public bool IsLooping { get; set; } = true;
    /// <summary>Stands still while something lies over it.</summary>
    public bool IsHeld
    {
        get => held;
        set
        {
            if (held == value) return;
            held = value;
            if (music == null) return;
            if (held) music.Pause(); else music.Resume();
        }
    }
    /// <summary>Seconds since the start.</summary>
    public float Time { get; private set; }
    /// <summary>Told each time the film has come to its end.</summary>
    public event Action<FilmPlayer>? Ended;

    public void Play()
    {
        Stop();
        // "/Movie/intro.mp4" is loaded as "Movie/intro".
        film = Url == "" ? null : Resources.Load<Film>(Path.ChangeExtension(Url, null)!.TrimStart('/'));
        // Looping is switched off before Ended is raised, because a listener such as MoviePlayer
        // takes the end of a looping film for a mere repeat.
        if (film is not { Shots.Length: > 0 }) { film = null; IsLooping = false; Ended?.Invoke(this); return; }
        if (film.Music is { } tune)
        {
            if (music == null) music = Node.AddComponent<AudioSource>();
            (music.Clip, music.Volume, music.Fade) = (tune, AudioMgr.Inst.BGMVolume, .6f);
            music.Play();
        }
        foreach (var picture in _paintings) picture.Alpha = 0;
        foreach (var picture in _figures) picture.Alpha = 0;
        Time = 0;
        Begin(0);
    }

    /// <summary>
    /// Doesn't raise Ended; whoever stops a film early has to do what should follow.
    /// </summary>
    public void Stop()
    {
        film = null;
        if (music != null) music.Stop();
        // Effects hang below the pictures and not below the set, so Strike doesn't reach them.
        foreach (var picture in _figures)
            foreach (var effect in picture.Node.GetComponentsInChildren<EffectView>(includeInactive: true))
                Destroy(effect.Node);
        Strike();
        drawn?.Release();
        drawn = null;
    }

    /// <summary>Takes the figures off.</summary>
    void Strike()
    {
        cast.Clear();
        Destroy(set);
        set = null;
    }

    void Begin(int next)
    {
        shot = next;
        passed = 0;
        shown = 1 - shown;
        (effects, sounds) = (0, 0);
        var scene = film!.Shots[next];
        var painting = _paintings[shown];
        painting.Image = scene.Picture == "" ? null : Resources.Load<Image>(scene.Picture);
        (painting.Depth, _figures[shown].Depth) = (3, 4);
        (_paintings[1 - shown].Depth, _figures[1 - shown].Depth) = (1, 2);
        if (_words != null) _words.Text = scene.Words == 0 ? "" : Words.Of(scene.Words);
        Strike();
        // This picture may still hold the figures of two shots ago, which a shot without a cast
        // would show again.
        _figures[shown].Image = null;
        if (scene.Cast.Length > 0) Set(scene);
        Show();
    }

    void Set(FilmShot scene)
    {
        set = new Node("Film");
        // Figures and camera must share this layer, since the camera's mask lets nothing else
        // through.
        int layer = Layers.Number(Stage);
        drawn ??= new(1280, 720);
        var camera = new Node("Camera", set).AddComponent<Camera>();
        camera.Node.Position = Point(scene.Eye);
        camera.Node.LookAt(Point(scene.Look));
        eye = camera;
        (camera.Target, camera.CullingMask, camera.FieldOfView) = (drawn, 1 << layer, scene.FieldOfView);
        foreach (var part in scene.Cast)
        {
            var node = new Node(part.Figure, set)
            {
                Layer = layer, LocalPosition = part.At(0), LocalEuler = new(0, part.Degrees, 0)
            };
            var animation = node.AddComponent<Animation>();
            node.AddComponent<Figure>().Model = part.Figure;
            animation.Play(part.Clip);
            cast.Add((node, part));
        }
        _figures[shown].Image = drawn.Image;
    }

    static Vector3 Point(float[] at) => new(at[0], at[1], at[2]);

    protected override void OnUpdate()
    {
        if (film is null || held) return;
        passed += Clock.Delta;
        Time += Clock.Delta;
        // What a frame runs over isn't carried on: a 5 second shot left at 5.02 starts the next
        // one at 0.
        if (passed >= film.Shots[shot].Seconds)
        {
            if (shot + 1 < film.Shots.Length) Begin(shot + 1);
            else
            {
                if (IsLooping) Begin(0);
                // The return after this is needed: a listener may have called Stop, and Show can't
                // do without a film.
                Ended?.Invoke(this);
                return;
            }
        }
        Show();
    }

    void Show()
    {
        var scene = film!.Shots[shot];
        // With a Fade of 0.8 the shot is half visible after 0.4 seconds; with 0 it is there at
        // once.
        float part = passed / scene.Seconds, visible = scene.Fade > 0 ? MathF.Min(1, passed / scene.Fade) : 1;
        var look = Vector3.Lerp(Point(scene.From), Point(scene.To), Tween.Shape(Ease.InOut, part));
        var painting = _paintings[shown];
        // never past the painting's edge
        float near = MathF.Max(1, look.Z), most = (near - 1) / 2;
        // At a nearness of 1.2 the painting is a fifth larger than its frame, so its middle may
        // move by 0.1 of its size at most. A look at 0.2 gives 0.24 and is held at 0.1. The
        // position is negative because the painting moves against the eye.
        painting.Node.LocalScale = new(near, near, 1);
        float x = Math.Clamp(look.X * near, -most, most), y = Math.Clamp(look.Y * near, -most, most);
        painting.Node.LocalPosition = new(-x * painting.Width, -y * painting.Height, 0);
        (painting.Alpha, _figures[shown].Alpha) = (visible, visible);
        // The minimum lets the old figures only fade, so those that were hidden stay hidden. The
        // old painting keeps its strength, as the new one comes to cover it.
        _figures[1 - shown].Alpha = MathF.Min(_figures[1 - shown].Alpha, 1 - visible);
        while (effects < scene.Effects.Length && scene.Effects[effects].At <= passed) Add(scene.Effects[effects++]);
        // Sounds, like the effects above, must be sorted by At: a later entry waits until those
        // before it have started.
        while (sounds < scene.Sounds.Length && scene.Sounds[sounds].At <= passed)
            AudioMgr.Inst.EFMPlay(scene.Sounds[sounds++].Sound, 1);
        foreach (var (node, actor) in cast)
        {
            node.LocalPosition = actor.At(passed);
            if (node.GetComponent<Animation>() is { IsPlaying: false } still) still.CrossFade("idle");
        }
    }

    /// <summary>Plays an effect before the figures, at their size.</summary>
    void Add(FilmEffect effect)
    {
        if (eye == null) return;
        var picture = _figures[shown];
        var seen = eye.WorldToViewport(new(effect.X, effect.Y, 0));
        float scale = MathF.Max(picture.Width / 1280, picture.Height / 720);
        var view = new Node(effect.Effect, picture.Node).AddComponent<EffectView>();
        // The viewport runs from 0 to 1, so 0.75 lies 320 to the right of the middle at scale 1.
        // Unit below is the size of one world unit at the effect's distance: half the height, 360,
        // over distance times the tangent of half the angle. At 30 degrees and distance 9 that is
        // about 149.
        view.Node.LocalPosition = new((seen.X - .5f) * 1280 * scale, (seen.Y - .5f) * 720 * scale, 0);
        (view.Width, view.Height, view.Depth) = (460 * scale, 460 * scale, picture.Depth + 1);
        (view.Effect, view.Unit) =
            (effect.Effect, 360 * scale / (seen.Z * MathF.Tan(eye.FieldOfView * MathF.PI / 360)));
        view.Play(() => Destroy(view.Node));
        if (EffectBook.All[effect.Effect].Sound is { Length: > 0 } sound)
            AudioMgr.Inst.EFMPlay("Sound/Battle/" + sound, ".ogg", 1);
    }

    protected override void OnDisable() => Stop();
}
