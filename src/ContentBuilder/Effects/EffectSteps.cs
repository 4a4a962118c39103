/*
 * Lists the build steps that turn painted pictures into files: Of wraps a paint function in a
 * step, and All holds the steps for shapes, motes and ground strokes. Nothing is painted until a
 * step's Make runs.
 */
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
        Of("shapes", ShapePainter.Paint, EffectAtlas.Width, EffectAtlas.Height),
        Of("motes", MotePainter.Paint, Drift.AtlasWidth, Drift.AtlasHeight),
        Of("strokes", () => Picture.Paint(DrawnPlace.DetailSize, DrawnPlace.DetailSize,
            (u, v) => new(new Vector3(Ground.Strokes(u, v)), 1)),
            DrawnPlace.DetailSize, DrawnPlace.DetailSize),
    ];

    /// <summary>
    /// width and height must be those that paint itself used, since Encode gets them apart from the
    /// bare bytes.
    /// </summary>
    static ContentStep Of(string name, Func<byte[]> paint, int width, int height) =>
        new($"effect {name}",
            o => o.Write($"Effects/{name}.painting", Painting.Encode(paint(), width, height)))
        { Weight = 2 };
}
