using System.Numerics;

namespace Brightmere.Engine;

/// <summary>Puts one figure before a camera and plays its clips in turn. Left and right choose a clip, up and down the figure, a drag turns it, space holds it still.</summary>
public sealed class FigureShow : Component
{
    Figure figure = null!;
    Animation animation = null!;
    string[] names = [];
    int clip;
    float rest;

    /// <summary>A figure's name like "Monsters/Bone Hound" or "Heroes/Reaper-Night-Fox-5", and a place to stand in, if wanted. False for an unknown figure.</summary>
    public static bool Open(string name, string place = "")
    {
        if (Figures.Load(name) is not { } shape) return false;
        float tall = MathF.Max(1.9f, shape.Mesh.NearData.Vertices.Max(v => v.Pos.Y) * shape.Size);
        World.Place = place == "" ? null : Places.Load(place);
        var camera = new Node("Camera") { Tag = "MainCamera", LocalPosition = new(0, tall * .62f, -5.2f * tall) };
        camera.LookAt(new(0, tall * .5f, 0));
        var eye = camera.AddComponent<Camera>();
        (eye.FieldOfView, eye.CullingMask) = (17, place == "" ? ~1 : -1);
        var stand = new Node("Figure") { Layer = Layers.Number("PC"), LocalEuler = new(0, 140, 0) };
        stand.AddComponent<Animation>();
        stand.AddComponent<Figure>();
        stand.AddComponent<FigureShow>().Show(name);
        return true;
    }

    /// <summary>What plays now.</summary>
    public string Clip => animation.States.Count > 0 ? animation.States[clip].Name : "";

    void Show(string name)
    {
        (figure, animation) = (Node.GetComponent<Figure>()!, Node.GetComponent<Animation>()!);
        names = [.. Figures.Names];
        figure.Model = name;
        Play(0);
    }

    void Play(int next)
    {
        clip = (next + animation.States.Count) % animation.States.Count;
        animation.Stop();
        animation.CrossFade(Clip, .1f);
        rest = 0;
        Log.Info($"{figure.Model}: {Clip}, {animation.Length(Clip):0.00} s");
    }

    protected override void OnUpdate()
    {
        if (Input.WentDown(Key.Right)) Play(clip + 1);
        if (Input.WentDown(Key.Left)) Play(clip - 1);
        if (Input.WentDown(Key.Space)) animation.SetSpeed(animation.States[clip].Speed == 0 ? 1 : 0);
        int step = Input.WentDown(Key.Down) ? 1 : Input.WentDown(Key.Up) ? -1 : 0;
        if (step != 0 && names.Length > 0)
        {
            int at = Array.FindIndex(names, n => n.Equals(figure.Model, StringComparison.OrdinalIgnoreCase));
            animation.States.Clear();
            figure.Model = names[(at + step + names.Length) % names.Length];
            Play(0);
        }
        foreach (var touch in Input.Touches) Node.Rotate(Vector3.UnitY, -touch.Delta.X * .5f);
        if (animation.States[clip].Speed != 0 && (rest += Clock.Delta) > MathF.Max(animation.Length(Clip), 1.2f) + .5f) Play(clip + 1);
    }
}
