/*
 * Models a jetty and a rowing boat in a MeshBuilder and hands each to s.Stand, with colours from
 * the site's palette. Small random amounts from s.Rand vary post heights, planks and the boat's
 * fourth Stand argument, so two calls need not look alike.
 */
using System.Numerics;
using Brightmere.ContentBuilder.Figures;

namespace Brightmere.ContentBuilder.Places;

/// <summary>What stands and lies where land ends.</summary>
public static class Harbour
{
    /// <summary>A wooden jetty that leads out from the bank, with rope from post to post.</summary>
    public static void Jetty(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder();
        const int posts = 5;
        for (int i = 0; i < posts; i++)
            foreach (float side in new[] { -.85f, .85f })
            {
                float back = -i * 1.15f, high = .95f + s.Rand(.25f);
                b.Paint(p.Wood).Tube([new(side, -.5f, back, .11f, .11f), new(side, high, back, .09f, .09f)], 8);
                b.Paint(p.Cloth2).Lathe(new(side, high - .02f, back), [(.10f, 0), (.13f, .05f), (.02f, .12f)], 8);
                // The rope hangs at a fixed .78 and sags to .60, below even the shortest post, so
                // it meets the posts whatever their random height. The last post has no neighbour,
                // which leaves four spans a side.
                if (i + 1 < posts)
                    b.Paint(p.Gold).Tube([
                        new(side, .78f, back, .025f, .025f), new(side, .60f, back - .57f, .025f, .025f),
                        new(side, .78f, back - 1.15f, .025f, .025f)
                    ], 5, 3);
            }
        // Planks are .344 deep at a pitch of .36, which leaves gaps of .016. They run from z =
        // .372 to -4.652, just past the last posts at -4.6.
        for (int i = 0; i < 14; i++)
            b.Paint(MeshBuilder.Mix(p.Wood, 0xffd8a0, .15f + s.Rand(.25f)))
                .Box(new(s.Rand(.06f), .34f, .2f - i * .36f), new(.88f, .05f, .172f), .012f);
        s.Stand(b, x, z, 0, size, 0, 48);
    }

    /// <summary>A rowing boat that the tide has left behind, tilted on its side.</summary>
    public static void Boat(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder();
        var along = Vector3.UnitZ;
        b.Paint(p.Cloth).Tube([
            new(-1.5f, .52f, 0, .04f, .05f), new(-1.1f, .36f, 0, .30f, .34f), new(-.3f, .30f, 0, .36f, .52f),
            new(.5f, .31f, 0, .35f, .50f), new(1.15f, .40f, 0, .28f, .30f), new(1.6f, .60f, 0, .04f, .05f)
        ], 14, 4, along);
        b.Paint(p.Cloth2).Tube([
            new(-1.4f, .62f, 0, .05f, .09f), new(-.3f, .54f, 0, .06f, .54f), new(.5f, .55f, 0, .06f, .52f),
            new(1.5f, .70f, 0, .05f, .08f)
        ], 14, 4, along);
        // Nothing is hollowed out: this dark, flat shape lies just above the lighter one and is
        // about .12 narrower amidships, so the lighter edge reads as a rim around an inside.
        b.Paint(MeshBuilder.Mix(p.Wood, 0x20202c, .35f)).Tube([
            new(-1.05f, .66f, 0, .03f, .08f), new(-.3f, .60f, 0, .03f, .42f), new(.5f, .61f, 0, .03f, .40f),
            new(1.1f, .68f, 0, .03f, .08f)
        ], 12, 4, along);
        foreach (float seat in new[] { -.5f, .5f })
            b.Paint(p.Wood).Box(new(seat, .66f, 0), new(.12f, .03f, .44f), .02f);
        b.Paint(p.Wood).Tube([new(-.9f, .72f, .2f, .03f, .03f), new(1.3f, 1.0f, .52f, .03f, .03f)], 6);
        s.Stand(b, x, z, s.Rand(.5f) - .25f, size, 1.3f, 40);
    }
}
