using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>One figure of a picture: a monster's name or a hero in words ("Reaper-Night-Fox-5"),
/// a clip and a second in it.</summary>
/// <param name="Facing">Degrees: 0 looks at the viewer, 90 to the right, -90 to the left.</param>
public sealed record Sitter(string Figure, string Clip = "idle", float Second = 0, float Facing = 24)
{
    /// <summary>Where it stands: x to the right, y up, z towards the viewer; a hero is 1.8 high.</summary>
    public Vector3 At;
    public float Scale = 1;
    /// <summary>The mirror image: chest and weapon are seen when it looks to the left.</summary>
    public bool Mirrored;
}

/// <summary>Pictures of heroes and monsters for titles, portraits and icons: clear where no figure is.</summary>
public static class FigurePortraits
{
    /// <summary>Any group of figures as a camera sees them.</summary>
    public static FigurePicture Render(int width, int height, Viewpoint from, Glow? light, params Sitter[] sitters)
    {
        var easel = new Rasterizer(width, height, from, light);
        foreach (var sitter in sitters) easel.Draw(Pose(sitter));
        return easel.Finish();
    }

    /// <summary>A whole figure that just fills the picture, with a margin as a share of it.</summary>
    public static FigurePicture Whole(int width, int height, Sitter sitter, Glow? light = null, float margin = .04f) =>
        Whole(width, height, Pose(sitter), light, margin);

    static FigurePicture Whole(int width, int height, Actor actor, Glow? light, float margin)
    {
        var (low, top) = Bounds(actor, from: new(0, 1, 14));
        float aspect = width / (float)height,
            tall = MathF.Max(top.Y - low.Y, (top.X - low.X) / aspect) / (1 - margin * 2);
        var middle = new Vector3((low.X + top.X) / 2, (low.Y + top.Y) / 2, 0);
        return Draw(width, height, actor, middle, tall, light);
    }

    /// <summary>A mask without its wearer.</summary>
    public static FigurePicture Mask(int width, int height, Mask mask, float facing = 14, Glow? light = null) =>
        Whole(width, height, Pose(Heroes.Bare(mask), new("", "calm", 0, facing)), light, .02f);

    /// <summary>Head and shoulders. Heads: how many heads would fit into the height. A hero without a weapon
    /// ("Lancer-0") shows more of the face.</summary>
    public static FigurePicture Head(int width, int height, Sitter sitter, Glow? light = null, float heads = 2.1f)
    {
        var actor = Pose(sitter);
        var (low, top) = Bounds(actor, from: new(0, 1, 14), Bone.Head);
        if (Monsters.All.Has(sitter.Figure) && top.X > low.X) // their heads have all sizes
            return Draw(width, height, actor, (low + top) / 2 * new Vector3(1, 1, 0),
                MathF.Max(top.X - low.X, top.Y - low.Y) * heads * .62f, light);
        float head = actor.Model.HeadSize * actor.Tall;
        var at = actor.Point(Bone.Head);
        var middle = at + (at - actor.Point(Bone.Chest)) * .35f + new Vector3(0, head * .45f, 0);
        return Draw(width, height, actor, middle with { Z = 0 }, head * 2 * heads, light);
    }

    /// <summary>From the belt to the top of the hat, or as wide as all that is held. The right edge, where words
    /// begin, stays clear.</summary>
    public static FigurePicture Bust(int width, int height, Sitter sitter)
    {
        const float clear = .10f;
        var actor = Pose(sitter);
        float belt = float.Lerp(actor.Point(Bone.Hips).Y, actor.Point(Bone.Chest).Y, .22f);
        var (low, top) = Bounds(actor, from: new(0, 1, 14), above: belt);
        float aspect = width / (float)height, wide = top.X - low.X,
            tall = MathF.Max((top.Y - belt) * 1.05f, wide / aspect / (.98f - clear));
        float over = MathF.Max(0, wide / 2 - (.5f - clear) * tall * aspect);
        return Draw(width, height, actor, new((low.X + top.X) / 2 + over, belt + tall / 2, 0), tall, null);
    }

    /// <summary>The figure in its pose, as the game's clips show it; cloth has come to rest.</summary>
    public static Actor Pose(Sitter sitter) => Pose(
        Monsters.All.Has(sitter.Figure) ? Monsters.All[sitter.Figure].Model
            : Townsfolk.Find(sitter.Figure) ?? Heroes.Build(sitter.Figure), sitter);

    static Actor Pose(FigureModel model, Sitter sitter)
    {
        var actor = new Actor(model, sitter.At, sitter.Clip)
        {
            Facing = sitter.Facing, Scale = sitter.Scale, Mirrored = sitter.Mirrored
        };
        if (actor.States[sitter.Clip] is not { } state)
            throw new KeyNotFoundException(
                $"{sitter.Figure} has no clip \"{sitter.Clip}\". There are: {string.Join(", ", model.Clips.Keys)}.");
        for (float t = MathF.Max(0, sitter.Second - .5f); t < sitter.Second; t += 1 / 60f)
        {
            state.Time = t;
            actor.Show(1 / 60f);
        }
        state.Time = sitter.Second;
        for (int i = 0; i < (sitter.Second > 0 ? 1 : 30); i++) actor.Show(1 / 60f);
        return actor;
    }

    static FigurePicture Draw(int width, int height, Actor actor, Vector3 middle, float tall, Glow? light)
    {
        const float far = 14;
        var eye = middle + new Vector3(0, .05f, 1) * far;
        // an outline is as wide as in the game when a figure is 400 pixels high
        var easel = new Rasterizer(width, height, new(eye, middle, MathF.Atan(tall / 2 / far) * 360 / MathF.PI),
            light, tall / 2.4f * MathF.Min(2, MathF.Sqrt(400f / height)));
        easel.Draw(actor);
        return easel.Finish();
    }

    /// <summary>The figure's corners as seen from a far eye.</summary>
    static (Vector3 low, Vector3 top) Bounds(Actor actor, Vector3 from, Bone? only = null, float above = -9)
    {
        Vector3 low = new(1e9f), top = new(-1e9f);
        foreach (var v in actor.Model.Mesh.NearData.Vertices)
        {
            int a = (int)((v.Skin >> 16 & 255) > 127 ? v.Skin >> 8 & 255 : v.Skin & 255) * 3;
            if (only is { } bone && a != (int)bone * 3) continue;
            var p = new Vector4(v.Pos, 1);
            var at = new Vector3(Vector4.Dot(actor.Bones[a], p), Vector4.Dot(actor.Bones[a + 1], p),
                Vector4.Dot(actor.Bones[a + 2], p));
            if (at.Y < above) continue;
            at *= new Vector3(from.Z / (from.Z - at.Z), from.Z / (from.Z - at.Z), 1);
            low = Vector3.Min(low, at); top = Vector3.Max(top, at);
        }
        return (low, top);
    }
}
