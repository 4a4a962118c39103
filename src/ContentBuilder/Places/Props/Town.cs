/*
 * Builds street furniture and houses as meshes around a local origin, with the ground at y 0 and
 * the front facing positive z. Each builder takes colours from the site's palette, gathers shapes
 * in a MeshBuilder and passes it to the site's Stand with the position and size. Halos, contacts,
 * clumps and flags go to the site directly, in its own coordinates, so their offsets are scaled by
 * hand. Builder state such as Paint and Square stays in force until it is set again, so the order
 * of calls matters. House, Stall and Fountain return a Prop that holds their options, and their
 * random draws happen when that Prop runs.
 */
using System.Numerics;
using Brightmere.ContentBuilder.Figures;

namespace Brightmere.ContentBuilder.Places;

/// <summary>Houses and what people put before them.</summary>
public static class Town
{
    /// <summary>Stone below, timbered plaster above, a roof of tiles. The street is seen from the front.</summary>
    public static Prop House(int floors = 2, bool gable = false) => (s, x, z, size) =>
    {
        var p = s.Palette; var b = new MeshBuilder();
        // The pattern only unpacks the chosen pair. With no roofs listed the length test stops
        // first, nothing is drawn and the palette's own roof stays. The with expression makes a
        // copy, so one house's tiles do not recolour the rest of the site.
        if (p.Roofs.Length > 0 && p.Roofs[s.Next(p.Roofs.Length)] is var (tile, sunny))
            p = p with { Roof = tile, RoofLight = sunny };
        // The stone storey counts as the first floor and each further one adds 1.45, so one floor
        // gives a wall height of 1.55, two give 3.0 and three give 4.45.
        float w = 2.7f + s.Rand(.7f), low = 1.55f, h = low + (floors - 1) * 1.45f, deep = 1.0f;
        // Either -1 or 1. It sets the side of the door and the chimney, while the street window
        // and the dormer use its negative to land on the other side.
        int door = s.Next(2) * 2 - 1;
        uint plaster = MeshBuilder.Mix(p.Plaster, s.Next(2) == 0 ? p.RoofLight : p.StoneLight, s.Rand(.32f));
        // The stone count follows the width, so stones keep roughly the same size: a width of 2.7
        // gives 5 and one of 3.3 gives 6.
        Brickwork.Lay(b, (int)(w / .48f), 5, Brickwork.Flat(0, 0, 0, w, low), (_, _) => Cell.Brick, Brickwork.Stone(p),
            p.Joint, p.StoneLight, s.Next(99), .1f);
        // Box takes a centre and half extents. With two floors this is centre 2.275 and half
        // height .725, so it spans 1.55 to 3.0. Its front lies at z .09, jutting out over the
        // stone at 0.
        b.Paint(plaster).Box(new(0, low + (h - low) / 2, -deep / 2 + .09f),
            new(w / 2 + .07f, (h - low) / 2, deep / 2), .03f);
        // A solid core behind the laid stones; its front stays at z -.05, so it shows only behind
        // them and not through them.
        b.Paint(p.StoneDark).Box(new(0, low / 2, -deep / 2 - .05f), new(w / 2 - .02f, low / 2, deep / 2), .03f);
        // Beams run at z .10, so that they stand out from the plaster face at .09. A level beam
        // takes Z as its side vector because X would run along the beam itself; uprights keep X.
        void Beam(float x0, float y0, float x1, float y1, float r = .055f) =>
            b.Paint(p.Wood).Tube([new(x0, y0, .10f, r, r), new(x1, y1, .10f, r, r)], 4, 1,
                MathF.Abs(x1 - x0) > .3f ? Vector3.UnitZ : Vector3.UnitX);
        b.Paint(p.Wood).Box(new(0, low + .02f, .07f), new(w / 2 + .12f, .075f, .09f), .02f);
        // One pass for each plastered floor, none for a house of one floor. Four posts at -1/2,
        // -1/6, 1/6 and 1/2 of the width make three bays: the outer two get a slanting brace, and
        // each gets a window.
        for (int f = 1; f < floors; f++)
        {
            float y = low + (f - 1) * 1.45f;
            for (int i = 0; i <= 3; i++) { float px = (i / 3f - .5f) * w; Beam(px, y + .05f, px, y + 1.42f); }
            b.Paint(p.Wood).Box(new(0, y + 1.42f, .07f), new(w / 2 + .1f, .06f, .07f), .02f);
            Beam(-w / 2 + .05f, y + .1f, -w / 6 - .05f, y + .62f, .04f);
            Beam(w / 2 - .05f, y + .1f, w / 6 + .05f, y + .62f, .04f);
            for (int i = -1; i <= 1; i++) Window(i * w / 3, y + .80f, .17f, .25f, i == 0);
        }
        // door and window on the street
        b.Paint(p.StoneLight).Tube([
            new(door * w * .25f - .33f, 0, .06f, .08f, .08f), new(door * w * .25f - .33f, .85f, .06f, .08f, .08f),
            new(door * w * .25f, 1.22f, .06f, .08f, .08f), new(door * w * .25f + .33f, .85f, .06f, .08f, .08f),
            new(door * w * .25f + .33f, 0, .06f, .08f, .08f)
        ], 5, 2, Vector3.UnitZ);
        // The leaf is centred on the same quarter of the width as the arch. With a width of 3 and
        // the door on the right that is x .75, between jambs at .42 and 1.08.
        b.Paint(p.Wood).Box(new(door * w * .25f, .5f, .03f), new(.30f, .52f, .05f), .03f);
        b.Paint(MeshBuilder.Mix(p.Wood, 0, .3f)).Box(new(door * w * .25f, .5f, .07f), new(.012f, .5f, .02f), .005f);
        b.Paint(p.Gold).Ball(new(door * w * .25f + .2f, .5f, .10f), new(.035f, .035f, .035f), 6, 4);
        Window(-door * w * .22f, .85f, .26f, .28f, true);
        // Draws one window centred on px, py with half sizes hw and hh. The parts are layered
        // forward in z, with frame front at .13, pane at .15 and glazing bars at .162, so a change
        // to one depth can bury another part.
        void Window(float px, float y, float hw, float hh, bool flowers)
        {
            // The chance of a lit pane is .8 times the region's Lamps value, so .5 there gives
            // four windows in ten. The draw is made whatever Lamps holds, which keeps the number
            // of draws per window constant.
            bool lit = s.Rand(1) < .8f * s.Region.Light.Lamps;
            b.Paint(p.Wood).Box(new(px, y, .08f), new(hw + .05f, hh + .05f, .05f), .02f);
            b.Paint(lit ? p.Glow : 0x6a90b8, 0, lit ? .85f : .2f).Box(new(px, y, .12f), new(hw, hh, .03f), .01f);
            b.Paint(p.Wood).Box(new(px, y, .15f), new(.014f, hh, .012f), .004f);
            // No Paint here, since the crossbar keeps the wood set for the upright bar.
            b.Box(new(px, y, .15f), new(hw, .014f, .012f), .004f);
            for (int side = -1; side <= 1; side += 2)
                b.Paint(p.Cloth).Box(new(px + side * (hw + .12f), y, .12f), new(.075f, hh + .03f, .025f), .01f);
            if (!flowers) return;
            b.Paint(p.Wood).Box(new(px, y - hh - .10f, .19f), new(hw + .08f, .055f, .08f), .02f);
            // Even steps are blossoms and odd ones leaves. Steps 0, 2, 4 and 6 ask for flowers 0
            // to 3, wrapped to the list's length, so the palette must hold at least one flower and
            // one leaf set.
            for (int i = 0; i < 7; i++)
                b.Paint(i % 2 == 0 ? p.Flowers[i / 2 % p.Flowers.Length] : p.Leaves[0].Mid).Ball(
                    new(px + (i - 3) * hw * .34f, y - hh - .01f + i % 2 * .02f, .22f), new(.062f, .055f, .06f), 5, 3);
        }
        if (gable)
        {
            float rise = w * .62f;
            b.Paint(plaster);
            // AddRaw returns the index of the new vertex. The triangle counts on from k, so
            // nothing else may add vertices between these three calls.
            int k = b.AddRaw(new(-w / 2 - .05f, h, .10f), Vector3.UnitZ, plaster);
            b.AddRaw(new(w / 2 + .05f, h, .10f), Vector3.UnitZ, plaster);
            b.AddRaw(new(0, h + rise, .10f), Vector3.UnitZ, plaster);
            b.Indices.AddRange([k, k + 1, k + 2]);
            Beam(0, h, 0, h + rise - .2f);
            // A quarter of the width out from the middle, the gable is half as high as at its
            // peak, so these posts stop just under half the rise. With a width of 3 the rise is
            // 1.86, the slope there is at .93 and the post ends at .88.
            Beam(-w / 4, h + .02f, -w / 4, h + rise / 2 - .05f);
            Beam(w / 4, h + .02f, w / 4, h + rise / 2 - .05f);
            Beam(-w / 4, h + rise * .45f, w / 4, h + rise * .45f);
            foreach (int side in new[] { -1, 1 })
            {
                // seen from the front a slope is only its thick edge
                b.Paint(p.Roof).Tube([
                    new(side * (w / 2 + .32f), h - .26f, .05f, .09f, .30f),
                    new(side * .0f, h + rise + .10f, .05f, .09f, .30f)
                ], 4, 1, new(side * .7f, .7f, 0));
                b.Paint(p.RoofLight).Tube([
                    new(side * (w / 2 + .34f), h - .20f, .30f, .07f, .07f), new(0, h + rise + .18f, .30f, .07f, .07f)
                ], 4, 1, Vector3.UnitZ);
            }
            Window(0, h + rise * .28f, .15f, .2f, false);
        }
        else
        {
            float rise = 1.25f, over = .26f;
            // In the surface function v runs from eaves to ridge. At 0 it gives a height of h -
            // .16 and z .36, out over the street; at 1 it gives h + 1.25 and z -.5, which is where
            // the ridge tube below lies. The width shrinks by 6 per cent on the way up.
            Brickwork.Lay(b, (int)(w / .27f), 6,
                (u, v) => new((u - .5f) * (w + .5f) * (1 - v * .06f), h - .16f + v * (rise + .16f),
                    over + .1f - v * (over + deep / 2 + .1f)),
                (_, _) => Cell.Brick, Brickwork.Tiles(p),
                MeshBuilder.Mix(p.Roof, 0x301830, .5f), p.Roof, s.Next(99), 0, .055f, .03f);
            b.Paint(MeshBuilder.Mix(p.Roof, 0x301830, .3f)).Tube([
                new(-w / 2 - .2f, h + rise + .03f, -deep / 2, .09f, .09f),
                new(w / 2 + .2f, h + rise + .03f, -deep / 2, .09f, .09f)
            ], 6, 1, Vector3.UnitZ);
            // The chimney starts at h + .85, while the tiles at its depth of -.35 are at about h +
            // 1.0, so its foot is hidden inside the roof. Lowering the roof's rise means lowering
            // this too.
            b.Paint(p.StoneDark).Box(new(door * w * .3f, h + rise + .1f, -.35f), new(.17f, .5f, .17f), .04f);
            b.Paint(p.StoneLight).Box(new(door * w * .3f, h + rise + .62f, -.35f), new(.22f, .06f, .22f), .03f);
            // A single floor skips the draw as well as the dormer, so later random values differ
            // between low and tall houses.
            if (floors > 1 && s.Next(2) == 0) // a dormer
            {
                b.Paint(plaster).Box(new(-door * w * .2f, h + .42f, .10f), new(.32f, .34f, .3f), .03f);
                b.Paint(p.Glow, 0, .8f).Box(new(-door * w * .2f, h + .42f, .40f), new(.14f, .18f, .02f), .01f);
                for (int side = -1; side <= 1; side += 2)
                    b.Paint(p.RoofLight).Tube([
                        new(-door * w * .2f + side * .44f, h + .66f, .12f, .05f, .36f),
                        new(-door * w * .2f, h + 1.05f, .12f, .05f, .36f)
                    ], 4, 1, new(side * .6f, .8f, 0));
            }
        }
        s.Stand(b, x, z, 0, size, 0, 56);
        // Three contacts spread the touch with the ground along the wide front. They are placed in
        // site units, hence the factor of size on the offsets.
        for (int i = -1; i <= 1; i++) s.Contact(x + i * w * .33f * size, z + .3f, 1.1f * size);
    };

    public static void Lamp(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder();
        // Lathe profiles are pairs of radius and height. This one begins at -.05 so that the foot
        // sinks a little into the ground.
        b.Paint(p.Iron).Lathe(default, [(.17f, -.05f), (.17f, .10f), (.08f, .18f), (.045f, .32f), (.035f, 1.85f),
            (.07f, 1.92f), (.03f, 1.98f)], 8);
        b.Tube([new(-.26f, 1.62f, 0, .02f, .02f), new(0, 1.70f, 0, .02f, .02f), new(.26f, 1.62f, 0, .02f, .02f)], 5,
            2, Vector3.UnitZ);
        b.Paint(p.Glow, 0, 1).Lathe(default, [(.09f, 1.98f), (.15f, 2.26f), (.15f, 2.28f)], 6);
        b.Paint(p.Iron).Lathe(default, [(.20f, 2.27f), (.13f, 2.38f), (.02f, 2.48f)], 6);
        // The halo sits at 2.15 because the glowing glass spans 1.98 to 2.28; move both together.
        s.Stand(b, x, z, 0, size, .45f, 30); s.Halo(x, 2.15f * size, z + .1f, .95f * size);
    }

    /// <summary>A market stall under a striped awning.</summary>
    public static Prop Stall(int goods) => (s, x, z, size) =>
    {
        var p = s.Palette;
        var b = new MeshBuilder();
        const float w = 1.9f;
        // Cloth follows goods modulo 2 and wares follow goods modulo 3, so the values 0 to 5 give
        // six different stalls. A value of 4, for instance, has the Cloth awning and the second
        // set of wares.
        uint cloth = goods % 2 == 0 ? p.Cloth : p.Roof;
        foreach (float px in new[] { -w / 2, w / 2 })
        {
            // Post heights follow the slope of the awning: it passes z .35 at about 1.89 and z
            // -.35 at about 2.2, so front posts of 1.75 and rear posts of 2.2 end just beneath it.
            b.Paint(p.Wood).Tube([new(px, 0, .35f, .04f, .04f), new(px, 1.75f, .35f, .035f, .035f)], 6);
            b.Tube([new(px, 0, -.35f, .04f, .04f), new(px, 2.2f, -.35f, .035f, .035f)], 6);
        }
        b.Paint(p.Wood).Box(new(0, .36f, .14f), new(w / 2 - .03f, .36f, .28f), .04f);
        for (int i = 0; i < 6; i++)
            b.Paint(MeshBuilder.Mix(p.Wood, i % 2 == 0 ? 0xffd090u : 0x402028u, .16f)).Box(
                new((i - 2.5f) * .305f, .36f, .43f), new(.142f, .33f, .02f), .01f);
        b.Paint(MeshBuilder.Mix(p.Wood, 0xffe0a0, .35f)).Box(new(0, .76f, .14f), new(w / 2 + .05f, .05f, .36f), .02f);
        const int stripes = 8;
        for (int i = 0; i < stripes; i++)
        {
            uint c = i % 2 == 0 ? cloth : p.Cloth2;
            float x0 = (i / (float)stripes - .5f) * (w + .4f), x1 = x0 + (w + .4f) / stripes, m = (x0 + x1) / 2;
            // Paint(0) clears the values that the previous stripe's hem left in the builder; the
            // colour itself is handed to AddRaw.
            b.Paint(0); var up = Vector3.Normalize(new(0, .9f, .5f));
            // Six vertices in three rows, from back to front. The index list below relies on this
            // order: k and k + 3 are the left edge of the back and middle rows, k + 5 that of the
            // front. Stripes do not share vertices, which keeps their colours from blending.
            int k = b.AddRaw(new(x0, 2.25f, -.45f), up, c);
            b.AddRaw(new(x1, 2.25f, -.45f), up, c);
            b.AddRaw(new(x1, 1.98f, .15f), up, c);
            b.AddRaw(new(x0, 1.98f, .15f), up, c);
            b.AddRaw(new(x1, 1.74f, .68f), up, c);
            b.AddRaw(new(x0, 1.74f, .68f), up, c);
            b.Indices.AddRange([k, k + 3, k + 2, k, k + 2, k + 1, k + 3, k + 5, k + 4, k + 3, k + 4, k + 2]);
            uint lip = MeshBuilder.Mix(c, 0x402040, .18f);
            k = b.AddRaw(new(x0, 1.74f, .68f), Vector3.UnitZ, lip);
            b.AddRaw(new(x1, 1.74f, .68f), Vector3.UnitZ, lip);
            // Set after the two upper corners, so that only the three lower points of the hem take
            // the .2 and the upper edge stays joined to the awning.
            b.Paint(0, 0, 0, 1, .2f);
            b.AddRaw(new(x1 - .03f, 1.60f, .69f), Vector3.UnitZ, lip);
            b.AddRaw(new(m, 1.53f, .70f), Vector3.UnitZ, lip);
            b.AddRaw(new(x0 + .03f, 1.60f, .69f), Vector3.UnitZ, lip);
            b.Indices.AddRange([k, k + 4, k + 1, k + 1, k + 4, k + 2, k + 2, k + 4, k + 3]);
        }
        uint[] fruit = (goods % 3) switch
        {
            0 => [0xf0503c, 0xffa030, 0x8cc850],
            1 => [0x60d0e8, 0xd078f0, 0xff70a0],
            _ => [0xe8b070, 0xc88048, 0xf0d090]
        };
        for (int i = 0; i < 3; i++)
        {
            float px = (i - 1) * .58f;
            b.Paint(MeshBuilder.Mix(p.Wood, 0xffd090, .3f)).Box(new(px, .87f, .2f), new(.25f, .07f, .19f), .02f);
            // Eight wares in two rows of four. Integer division gives the row: k = 5 is column 1,
            // at -.06 from the crate's middle, and row 1, at z .28.
            for (int k = 0; k < 8; k++)
                if (goods % 3 == 1)
                    b.Paint(fruit[i], 0, .45f).Lathe(new(px + (k % 4 - 1.5f) * .12f, .90f, .12f + k / 4 * .16f),
                        [(.045f, 0), (.055f, .08f), (.018f, .13f), (.024f, .18f)], 6);
                else
                    b.Paint(MeshBuilder.Mix(fruit[i], 0xffffff, k % 3 * .08f)).Ball(
                        new(px + (k % 4 - 1.5f) * .115f, .96f + k / 4 * .02f, .12f + k / 4 * .14f),
                        new(.075f, .07f, .075f), 6, 4);
        }
        // a bell or lantern
        b.Paint(p.Gold).Lathe(new(w / 2 - .1f, 1.42f, .5f),
            [(.03f, .12f), (.07f, .06f), (.08f, -.06f), (.02f, -.08f)], 6);
        // The sign flips with the side of x the stall stands on, so stalls on the left and right
        // mirror each other; x = 0 counts as right.
        s.Stand(b, x, z, x < 0 ? .16f : -.16f, size, 1.1f * size, 44);
        s.Contact(x - .7f, z, .8f); s.Contact(x + .7f, z, .8f);
    };

    /// <summary>A fountain of basins, with falling water or fire.</summary>
    public static Prop Fountain(uint water = 0x8fe4f4, uint foam = 0xffffff) => (s, x, z, size) =>
    {
        var p = s.Palette; var b = new MeshBuilder(); uint stone = p.StoneLight;
        b.Paint(p.StoneDark).Lathe(default, [(1.72f, -.05f), (1.72f, .10f), (1.60f, .14f)], 24);
        b.Paint(stone).Lathe(default, [(1.42f, .10f), (1.46f, .22f), (1.38f, .46f), (1.50f, .54f), (1.50f, .62f),
            (1.34f, .62f), (1.32f, .50f)], 24);
        // The water lies at .54, below the basin's rim at .62, and the upper pool at 1.49 just
        // under its lip at 1.50.
        b.Paint(water, 0, .65f).Lathe(default, [(1.34f, .50f), (1.32f, .54f), (.8f, .54f), (.02f, .54f)], 24);
        b.Paint(stone).Lathe(default, [
            (.30f, .45f), (.34f, .60f), (.17f, .80f), (.15f, 1.15f), (.30f, 1.26f),
            (.74f, 1.42f), (.76f, 1.50f), (.66f, 1.50f)
        ], 18);
        b.Paint(water, 0, .65f).Lathe(default, [(.68f, 1.46f), (.66f, 1.49f), (.02f, 1.49f)], 18);
        b.Paint(stone).Lathe(default, [(.12f, 1.45f), (.14f, 1.6f), (.08f, 1.75f), (.08f, 1.92f), (.34f, 2.06f),
            (.34f, 2.11f), (.26f, 2.11f)], 14);
        b.Paint(p.Gold, 0, .15f).Lathe(default,
            [(.06f, 2.08f), (.09f, 2.2f), (.03f, 2.3f), (.12f, 2.42f), (.02f, 2.66f)], 8);
        for (int ring = 0; ring < 2; ring++) // threads of water from rim to basin
            for (int i = 0; i < (ring == 0 ? 12 : 7); i++)
            {
                // Ring 0 falls from the upper bowl and ring 1 from the top cup. The threads land
                // at radius .74 + .30 = 1.04 and .33 + .18 = .51, inside the pools of 1.34 and .68
                // that catch them.
                float a = i * MathF.Tau / (ring == 0 ? 12 : 7) + .2f, r = ring == 0 ? .74f : .33f,
                    top = ring == 0 ? 1.50f : 2.10f, foot = ring == 0 ? .56f : 1.50f, out_ = ring == 0 ? .30f : .18f;
                float c = MathF.Cos(a), d = MathF.Sin(a);
                // Threads at the back, behind the column, are left out. In the first ring this
                // drops i = 7 to 10, leaving eight of twelve.
                if (d < -.5f) continue;
                // The middle point has gone 55 per cent of the way out but only 22 per cent of the
                // way down, which bends the thread into an arc. In the first ring it is at radius
                // .905 and height 1.29.
                b.Paint(i % 2 == 0 ? foam : MeshBuilder.Mix(water, foam, .5f), 0, .8f, 1, .12f).Tube([
                    new(c * r, top, d * r, .035f, .02f),
                    new(c * (r + out_ * .55f), top - (top - foot) * .22f, d * (r + out_ * .55f), .032f, .02f),
                    new(c * (r + out_), foot, d * (r + out_), .05f, .03f)
                ], 5, 3);
                b.Paint(foam, 0, .8f).Ball(new(c * (r + out_), foot + .01f, d * (r + out_)),
                    new(.09f, .025f, .07f), 6, 3);
            }
        s.Stand(b, x, z, 0, size, 2.0f * size, 56);
        // The literal repeats the parameter's default, so change the two together. Only another
        // colour, such as fire, casts a halo.
        if (water != 0x8fe4f4) s.Halo(x, 1.1f * size, z + .9f, 2.0f * size, water);
    };

    public static void Well(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder();
        // The stones cover an arc from -115 to 115 degrees, so 130 degrees of the circle are left
        // without them.
        Brickwork.Lay(b, 9, 3, Brickwork.Round(0, 0, 0, .72f, _ => .72f, -115, 115),
            (_, _) => Cell.Brick, Brickwork.Stone(p), p.Joint, p.StoneLight, 4, .16f);
        b.Paint(0x2a4a60, 0, .3f).Lathe(default, [(.70f, .5f), (.02f, .52f)], 14);
        b.Paint(p.StoneLight).Lathe(default,
            [(.58f, .70f), (.80f, .69f), (.82f, .76f), (.80f, .82f), (.58f, .81f)], 18);
        foreach (float px in new[] { -.68f, .68f })
            b.Paint(p.Wood).Tube([new(px, .6f, 0, .06f, .06f), new(px, 1.95f, 0, .055f, .055f)], 6);
        b.Paint(p.Wood).Tube([new(-.8f, 1.45f, 0, .055f, .055f), new(.85f, 1.45f, 0, .055f, .055f)], 7,
            1, Vector3.UnitZ);
        b.Paint(0xd8b080).Tube([new(0, 1.45f, .02f, .02f, .02f), new(0, 1.12f, .02f, .02f, .02f)], 5);
        // The bucket's upper edge is at .88 + .25 = 1.13, so the rope, which ends at 1.12, reaches
        // just inside it.
        b.Paint(MeshBuilder.Mix(p.Wood, 0xffd090, .3f))
            .Lathe(new(0, .88f, .02f), [(.10f, 0), (.14f, .25f), (.11f, .24f)], 9);
        Masonry.Cone(b, p, 0, 1.9f, 0, 1.12f, .95f);
        s.Stand(b, x, z, 0, size, 1.1f * size, 44);
    }

    public static void Barrels(Site s, float x, float z, float size)
    {
        var b = new MeshBuilder();
        // The third value scales a barrel's profile and the heights of its hoops together. At .82
        // the barrel is .52 high and its hoops sit at about .10 and .38.
        foreach (var (px, pz, k) in new[] { (0f, 0f, 1f), (.55f, .12f, .82f) })
        {
            b.Paint(s.Palette.Wood).Lathe(new(px, 0, pz), [
                (.22f * k, 0), (.29f * k, .32f * k), (.22f * k, .64f * k), (.19f * k, .60f * k), (.02f, .6f * k)
            ], 11, 2);
            foreach (float y in new[] { .12f, .46f })
                b.Paint(s.Palette.Iron).Lathe(new(px, y * k, pz),
                    [(.25f * k, 0), (.285f * k, .01f), (.285f * k, .06f), (.25f * k, .07f)], 11);
        }
        b.Paint(MeshBuilder.Mix(s.Palette.Wood, 0xffd090, .25f))
            .Box(new(-.58f, .22f, .05f), new(.24f, .22f, .22f), .03f);
        s.Stand(b, x, z, 0, size, .8f, 30);
    }

    /// <summary>A round tent with a scalloped hem.</summary>
    public static void Tent(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder();
        const int n = 14;
        uint C(int i) => i % 2 == 0 ? p.Cloth : p.Cloth2;
        for (int i = 0; i < n; i++)
        {
            // Fourteen panels share 3.8 radians centred on the front, about .27 each, and the back
            // of the circle stays open.
            float a0 = (i / (float)n - .5f) * 3.8f, a1 = ((i + 1) / (float)n - .5f) * 3.8f; uint c = C(i);
            Vector3 P(float a, float r, float y) => new(MathF.Sin(a) * r, y, MathF.Cos(a) * r);
            // Uses P with a radius of 1 as an outward direction; up then tilts it, 0 for a
            // standing wall and .9 near the eaves.
            Vector3 N(float a, float up) => Vector3.Normalize(P(a, 1, up));
            b.Paint(0);
            (float r, float y, float up)[] rings =
            [
                (.03f, 2.9f, .6f), (.42f, 2.25f, .8f), (1.35f, 1.55f, .9f), (1.38f, 1.36f, 0),
                (1.25f, 1.40f, 0), (1.22f, 0, 0)
            ];
            // Each band joins one ring to the next: two for the roof, one for the hanging edge,
            // one tucked in beneath it and last the wall.
            for (int k = 0; k + 1 < rings.Length; k++)
            {
                var (r0, y0, u0) = rings[k]; var (r1, y1, u1) = rings[k + 1];
                // Band 4 is the wall, and panels 6 and 7 meet at angle 0, so the dark entrance
                // faces front. Changing c is harmless to the other bands because this one is last
                // and c is set afresh for each panel.
                if (k == 4 && i is 6 or 7 && k == 4) { c = 0x5a3850; }
                int v = b.AddRaw(P(a0, r0, y0), N(a0, u0), c);
                b.AddRaw(P(a1, r0, y0), N(a1, u0), c);
                b.AddRaw(P(a1, r1, y1), N(a1, u1), c);
                b.AddRaw(P(a0, r1, y1), N(a0, u1), c);
                b.Indices.AddRange([v, v + 3, v + 2, v, v + 2, v + 1]);
            }
        }
        b.Paint(p.Gold).Ball(new(0, 2.95f, 0), new(.08f, .12f, .08f), 7, 5);
        s.Stand(b, x, z, 0, size, 1.6f * size, 44); Cloths.Flag(s, x, 2.95f * size, z, size * .8f);
    }

    /// <summary>A clipped hedge in a stone trough.</summary>
    public static void Planter(Site s, float x, float z, float size)
    {
        var b = new MeshBuilder(); var p = s.Palette;
        b.Paint(p.StoneLight).Box(new(0, .18f, 0), new(.62f, .20f, .24f), .05f);
        b.Paint(p.StoneDark).Box(new(0, .36f, 0), new(.67f, .05f, .28f), .03f);
        // The trough is finished here. Leaves and blossoms below go straight into the site, so
        // they carry x, z and size themselves.
        s.Stand(b, x, z, 0, size, .9f, 24);
        for (int i = -1; i <= 1; i++) s.Clump(new(x + i * .36f * size, .55f * size, z), .30f * size, 0, .9f);
        var f = s.Part(x, z);
        for (int i = 0; i < 9; i++)
        {
            f.Paint(0, sway: .1f);
            f.Ball(new(x + (i - 4) * .13f * size, (.62f + s.Rand(.2f)) * size, z + .26f * size),
                new(.045f, .045f, .03f), 5, 3);
            // Recolours the last 22 vertices of a builder that other props may share. The count
            // belongs to the 5 by 3 ball just added, so altering that ball means checking it.
            f.Recolor(f.Vertices.Count - 22, _ => p.Flowers[i % p.Flowers.Length]);
        }
    }

    /// <summary>A gravestone, round, cross-shaped or leaning.</summary>
    public static void Grave(Site s, float x, float z, float size)
    {
        // Kind 0 is the cross; 1 and 2 both give the rounded slab, which is therefore twice as
        // likely.
        var b = new MeshBuilder(); var p = s.Palette; int kind = s.Next(3);
        b.Paint(MeshBuilder.Mix(p.StoneLight, p.StoneDark, s.Rand(.6f)));
        if (kind == 0)
        {
            b.Box(new(0, .5f, 0), new(.09f, .55f, .08f), .03f);
            b.Box(new(0, .72f, 0), new(.30f, .08f, .075f), .03f);
            b.Lathe(new(0, .72f, 0), [(.01f, -.01f), (.01f, .01f)], 5);
        }
        else
        {
            b.Square = 3;
            b.Tube([new(0, -.05f, 0, .28f, .09f), new(0, .55f, 0, .28f, .09f), new(0, .75f, 0, .22f, .09f),
                new(0, .84f, 0, .08f, .07f)], 14, 2);
            // Square is builder state, so it is set back before further shapes are added.
            b.Square = 2;
            b.Paint(p.StoneDark).Box(new(0, .5f, .095f), new(.13f, .016f, .012f), .004f);
            b.Box(new(0, .40f, .095f), new(.10f, .016f, .012f), .004f);
            b.Box(new(0, .58f, .095f), new(.016f, .1f, .012f), .004f);
        }
        b.Paint(p.StoneDark).Box(new(0, .05f, .05f), new(.36f, .08f, .2f), .03f);
        // Runs last so that it reaches the whole stone. Upward faces above .3 take the Top colour
        // and 0 leaves a vertex as it was; the footing ends at .13 and is spared.
        b.Recolor(0, v => v.Normal.Y > .6f && v.Pos.Y > .3f ? p.Top : 0u);
        s.Stand(b, x, z, s.Rand(.7f) - .35f, size, .55f * size, 26);
    }

    /// <summary>A handful of candles melted onto a stone.</summary>
    public static void Candles(Site s, float x, float z, float size)
    {
        var b = new MeshBuilder { Flat = false };
        b.Paint(s.Palette.StoneDark).Box(new(0, .10f, 0), new(.40f, .12f, .22f), .05f);
        for (int i = 0; i < 6; i++)
        {
            // The random height h is added to candle and flame alike, so each flame starts .01
            // above its candle, whatever the length.
            float px = (i - 2.5f) * .125f, pz = i % 2 * .12f - .04f, h = .12f + s.Rand(.26f);
            b.Paint(0xf4e8d8, 0, .25f).Tube([new(px, .2f, pz, .05f, .05f), new(px, .22f + h, pz, .04f, .04f)], 7);
            b.Paint(0xffd060, 0, 1, 1, .1f).Tube([
                new(px, .23f + h, pz, .018f, .018f), new(px, .28f + h, pz, .028f, .028f),
                new(px, .38f + h, pz, .002f, .002f)
            ], 5);
        }
        s.Stand(b, x, z, 0, size, .5f, 24); s.Halo(x, .5f * size, z + .1f, .95f * size, 0xffb050);
    }

    /// <summary>Iron railings with spear points.</summary>
    public static void Railing(Site s, float x, float z, float size)
    {
        var b = new MeshBuilder(); var p = s.Palette;
        // Eight bars .24 apart reach from -.84 to .84, inside rails that end at .95. Odd bars are
        // .08 taller, so the tips alternate between 1.05 and 1.13.
        for (int i = 0; i < 8; i++)
            b.Paint(p.Iron).Tube([
                new((i - 3.5f) * .24f, 0, 0, .022f, .022f),
                new((i - 3.5f) * .24f, .86f + i % 2 * .08f, 0, .022f, .022f),
                new((i - 3.5f) * .24f, .88f + i % 2 * .08f, 0, .05f, .03f),
                new((i - 3.5f) * .24f, 1.05f + i % 2 * .08f, 0, .003f, .003f)
            ], 5);
        foreach (float y in new[] { .18f, .74f })
            b.Tube([new(-.95f, y, 0, .022f, .022f), new(.95f, y, 0, .022f, .022f)], 4, 1, Vector3.UnitZ);
        s.Stand(b, x, z, s.Rand(.14f) - .07f, size, .5f, 30);
    }
}
