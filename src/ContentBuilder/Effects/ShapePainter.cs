/*
 * Fills the effect atlas, a grid of equal cells with one shape in each. Paint hands Picture.Paint
 * a function that turns a place in the whole picture into a cell and a place inside that cell,
 * then asks the table of shapes for the colour there. The number behind each Shape decides its
 * cell, so the order of entries in the table has no effect on the picture.
 */
using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Effects;

/// <summary>Paints the shapes that effects are made of. Red is light, green the tone (0 dark rim,
/// 0.5 own colour, 1 white heart), blue what wears away last, alpha the cover.</summary>
static class ShapePainter
{
    public static byte[] Paint() => Picture.Paint(EffectAtlas.Width, EffectAtlas.Height, (u, v) =>
    {
        // The whole part of each product names the cell and the fraction is the place within it:
        // with 8 columns, u = .3 gives 2.4, column 2 and .4 of the way across.
        float cu = u * EffectAtlas.Columns, cv = v * EffectAtlas.Rows;
        // Cells count row by row from 0. This needs u below 1, as u = 1 would give the first cell
        // of the next row.
        var shape = (Shape)((int)cv * EffectAtlas.Columns + (int)cu);
        // A number without a painter, even one that no Shape has, gives zero cover and so leaves
        // its cell empty.
        return shapes.TryGetValue(shape, out var paint) ? paint(new(cu % 1, cv % 1)) : Vector4.Zero;
    });

    /// <summary>
    /// A Shape entered twice would not fail here: the later painter silently replaces the earlier
    /// one.
    /// </summary>
    static readonly Dictionary<Shape, Func<ShapeDot, Vector4>> shapes = new()
    {
        [Shape.Plain] = dot => dot.Plain(), [Shape.Glow] = dot => dot.Glow(), [Shape.Shadow] = dot => dot.Shadow(),
        [Shape.Fill] = dot => dot.Fill(), [Shape.Burst] = dot => dot.Burst(), [Shape.Splinter] = dot => dot.Splinter(),
        [Shape.Ring] = dot => dot.Ring(), [Shape.Streak] = dot => dot.Streak(), [Shape.Puff] = dot => dot.Puff(),
        [Shape.Flame] = dot => dot.Flame(), [Shape.Flake] = dot => dot.Flake(), [Shape.Shard] = dot => dot.Shard(),
        [Shape.Bubble] = dot => dot.Bubble(), [Shape.Drop] = dot => dot.Drop(), [Shape.Zap] = dot => dot.Zap(),
        [Shape.Glint] = dot => dot.Glint(), [Shape.Star] = dot => dot.Star(), [Shape.Plus] = dot => dot.Plus(),
        [Shape.Spiral] = dot => dot.Spiral(), [Shape.Question] = dot => dot.Question(),
        [Shape.Anger] = dot => dot.Anger(), [Shape.Skull] = dot => dot.Skull(), [Shape.Shell] = dot => dot.Shell(),
        [Shape.Hexagon] = dot => dot.Hexagon(), [Shape.Slash] = dot => dot.Slash(), [Shape.Reap] = dot => dot.Reap(),
        [Shape.Thrust] = dot => dot.Thrust(), [Shape.Curtain] = dot => dot.Curtain(),
        [Shape.Crescent] = dot => dot.Crescent(), [Shape.Comet] = dot => dot.Comet(), [Shape.Bat] = dot => dot.Bat(),
        [Shape.Chevron] = dot => dot.Chevron(), [Shape.Runes] = dot => dot.Runes(),
        [Shape.Danger] = dot => dot.Danger(), [Shape.Crack] = dot => dot.Crack(), [Shape.Rays] = dot => dot.Rays(),
        [Shape.Speed] = dot => dot.Speed(), [Shape.Feather] = dot => dot.Feather(), [Shape.Bolt] = dot => dot.Bolt(),
        [Shape.Aura] = dot => dot.Aura(), [Shape.Claw] = dot => dot.Claw(), [Shape.Arrow] = dot => dot.Arrow(),
        [Shape.Sickle] = dot => dot.Sickle(), [Shape.Lance] = dot => dot.Lance(), [Shape.Nut] = dot => dot.Nut(),
        [Shape.Cut] = dot => dot.Cut(), [Shape.Sword] = dot => dot.Sword(), [Shape.Wing] = dot => dot.Wing(),
        [Shape.Gate] = dot => dot.Gate(), [Shape.Hand] = dot => dot.Hand(), [Shape.Lotus] = dot => dot.Lotus(),
        [Shape.Bird] = dot => dot.Bird(), [Shape.Lion] = dot => dot.Lion()
    };
}
