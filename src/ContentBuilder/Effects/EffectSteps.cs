using System.Numerics;
using Brightmere.ContentBuilder.Effects;
using Brightmere.ContentBuilder.Places;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder;

/// <summary>Paints the pictures that effects, the air and all grounds are drawn with.</summary>
public static class EffectSteps
{
    public static readonly ContentStep[] All =
    [
        Of("shapes", "src/Engine/Effects/EffectAtlas.cs", ShapePainter.Paint, EffectAtlas.Width, EffectAtlas.Height),
        Of("motes", "src/Engine/Places/Drift.cs", MotePainter.Paint, Drift.AtlasWidth, Drift.AtlasHeight),
        Of("strokes", "src/ContentBuilder/Places/Ground.cs",
            () => Picture.Paint(DrawnPlace.DetailSize, DrawnPlace.DetailSize, (u, v) => new(new Vector3(Ground.Strokes(u, v)), 1)),
            DrawnPlace.DetailSize, DrawnPlace.DetailSize),
    ];

    static ContentStep Of(string name, string code, Func<byte[]> paint, int width, int height) =>
        new($"effect {name}",
            ["src/ContentBuilder/Effects", "src/Engine/Drawing/Noise.cs", code],
            o => o.Write($"Effects/{name}.painting", Painting.Encode(paint(), width, height))) { Weight = 2 };
}
