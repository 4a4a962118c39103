/*
 * Models the hand weapons of the hero classes: Add picks one by class and grade, builds it into
 * the given mesh and returns the colour of its trail. A weapon stands along Y with the hand at the
 * origin, its butt below and its head above, and its breadth runs along Z. Blade, Shaft, Pole and
 * Crescent are the shared pieces, and the remaining methods put them together with ornaments.
 * Paint stays in force until the next Paint, and Flat until it is cleared, so shapes without their
 * own Paint depend on the line before them.
 */
using System.Numerics;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Five weapons a class, from plain to legendary, modelled about the hand.
/// All keep within the first one's reach.</summary>
public static class Weapons
{
    const uint Gold = 0xf2b63c, Steel = 0xd8e2f0, Iron = 0x9aa4b4, Wood = 0x9a6a3c, Leather = 0x7a4a30;

    /// <summary>Adds the mesh and returns the colour of its trail.</summary>
    public static uint Add(MeshBuilder b, HeroClass who, int grade)
    {
        // The numbered grades come before the open case of their class. Grade 3 and any number not
        // listed give the classic weapon, so (Lancer, 3) builds the classic spear.
        switch (who, grade)
        {
            case (HeroClass.Fighter, 1): TrainingSword(b); return 0xdfe6f0;
            case (HeroClass.Fighter, 2): GuardSword(b); return 0x9fd0ff;
            case (HeroClass.Fighter, 4): FlameSword(b); return 0xff8a3c;
            case (HeroClass.Fighter, 5): DawnSword(b); return 0xffd84a;
            case (HeroClass.Fighter, _): HeroFigures.ClassicSword(b); return 0x38a4ff;
            case (HeroClass.Lancer, 1): Pike(b); return 0xdfe6f0;
            case (HeroClass.Lancer, 2): Partisan(b); return 0xa8e0c0;
            case (HeroClass.Lancer, 4): Trident(b); return 0x3ce0e0;
            case (HeroClass.Lancer, 5): PhoenixLance(b); return 0xff9a2c;
            case (HeroClass.Lancer, _): HeroFigures.ClassicSpear(b); return 0xff4f8c;
            // Fighters and lancers have been caught above whatever their grade, so from here on
            // any other class gets a scythe.
            case (_, 1): FarmScythe(b); return 0xdfe6f0;
            case (_, 2): WarScythe(b); return 0x9fb4e0;
            case (_, 4): RavenScythe(b); return 0x4affb0;
            case (_, 5): EclipseScythe(b); return 0xff4a6a;
            default: HeroFigures.ClassicScythe(b); return 0xb444ff;
        }
    }

    static void Blade(MeshBuilder b, uint color, float gloss, params ReadOnlySpan<Ring> rings)
    {
        // Flat belongs to the builder and is cleared afterwards, not put back to its former value.
        // Four sides give the blade a diamond section, thin along X and broad along Z. The blade's
        // colour stays painted when this returns.
        b.Flat = true;
        b.Paint(color, gloss).Tube(rings, 4);
        b.Flat = false;
    }

    // ---- swords ----

    static void TrainingSword(MeshBuilder b)
    {
        // The grip runs from -.14 to .08, so that the hand at the origin closes round it.
        b.Paint(Leather).Lathe(default, [(.020f, -.14f), (.024f, -.04f), (.020f, .08f)], 8);
        b.Paint(0xc89a5c).Ball(new(0, -.16f, 0), new(.030f, .030f, .030f), 8, 5);
        // The crossguard takes the pommel's colour, as no Paint comes between.
        b.Box(new(0, .10f, 0), new(.026f, .026f, .13f), .012f);
        Blade(b, 0xe0b878, 0, [new(0, .12f, 0, .022f, .048f), new(0, .55f, 0, .022f, .052f),
            new(0, .92f, 0, .020f, .048f), new(0, 1.02f, 0, .010f, .016f)]);
        // The bindings have a radius of at least .056, more than the blade's half breadth of .052,
        // so they go right round it.
        b.Paint(0xf2e6cc); b.Lathe(new(0, .30f, 0), [(.056f, -.03f), (.060f, 0), (.056f, .03f)], 8);
        b.Lathe(new(0, .74f, 0), [(.056f, -.02f), (.060f, 0), (.056f, .02f)], 8);
    }

    static void GuardSword(MeshBuilder b)
    {
        b.Paint(0x34508a).Lathe(default, [(.021f, -.15f), (.025f, -.04f), (.021f, .08f)], 8);
        b.Paint(Iron, .8f).Ball(new(0, -.18f, 0), new(.032f, .036f, .032f), 8, 5);
        // The guard runs along Z with its ends raised. The vector UnitX fixes how its rings are
        // turned, as a tube lying down has no natural side.
        b.Tube([
            new(0, .13f, -.19f, .012f, .012f), new(0, .10f, -.12f, .020f, .022f),
            new(0, .095f, 0, .030f, .030f), new(0, .10f, .12f, .020f, .022f), new(0, .13f, .19f, .012f, .012f)
        ], 7, 2, Vector3.UnitX);
        Blade(b, Steel, .75f, [new(0, .12f, 0, .018f, .060f), new(0, .85f, 0, .016f, .050f),
            new(0, 1.02f, 0, .013f, .042f), new(0, 1.18f, 0, .002f, .003f)]);
        // The inlay is thicker than the blade, .021 against .018, but far narrower, so it shows as
        // a strip along the middle of both faces.
        b.Paint(0x8a98b4, .5f, 0, 0).Tube([new(0, .13f, 0, .021f, .010f), new(0, .78f, 0, .019f, .008f)], 4);
    }

    static void FlameSword(MeshBuilder b)
    {
        b.Paint(0x5a1c28).Lathe(default, [(.022f, -.16f), (.027f, -.05f), (.022f, .08f)], 8);
        b.Paint(0xff5a2c, 0, .8f).Ball(new(0, -.19f, 0), new(.034f, .040f, .034f), 8, 5);
        b.Paint(Gold, .8f);
        // The sign s makes the front and back wing from the same figures. The three feathers get
        // shorter and steeper: their tips reach .25, .20 and .15 outwards at heights .20, .27 and
        // .34.
        foreach (float s in new[] { -1f, 1f }) // guard like two wings
            for (int i = 0; i < 3; i++)
                b.Tube([
                    new(0, .09f, s * .02f, .024f, .030f),
                    new(0, .12f + i * .045f, s * (.15f - i * .025f), .018f, .030f),
                    new(0, .20f + i * .07f, s * (.25f - i * .05f), .002f, .003f)
                ], 6, 2, Vector3.UnitX);
        var rings = new Ring[12];
        for (int i = 0; i < 12; i++)
        {
            // T goes from 0 at the guard to 1 at the point, which puts the rings between heights
            // .12 and 1.26.
            float t = i / 11f;
            // The sine sways the blade sideways by up to .026 over a little more than two waves.
            // The breadth shrinks with t, and the last ring drops to .003 to make the point.
            rings[i] = new(0, .12f + t * 1.14f, MathF.Sin(t * 14) * .026f, .020f * (1 - t * .5f),
                i == 11 ? .003f : .070f - t * .022f, i % 2 == 0 ? 0xffd0a0u : 0xffe8d0u);
        }
        b.Flat = true; b.Paint(0xffe0c0, .6f).Tube(rings, 4);
        // The same rings serve again for the glowing core. It is .006 thicker than the blade but
        // only .020 broad, so it comes through both faces and leaves the edges pale.
        for (int i = 0; i < 12; i++)
            rings[i] = rings[i] with
            {
                W = rings[i].W + .006f, D = i >= 10 ? .003f : .020f, Color = i < 6 ? 0xff6a2cu : 0xffb03au
            };
        // Flat is cleared before the core is drawn. The span leaves out the last ring, so the glow
        // ends at about 1.156, short of the point at 1.26.
        b.Flat = false; b.Paint(0xff7a2c, 0, .95f, 0).Tube(rings.AsSpan(0, 11), 4);
        b.Paint(0xff4a2c, 0, .8f).Ball(new(0, .115f, 0), new(.046f, .036f, .040f), 8, 5);
    }

    /// <summary>Two golden halves about a beam of light, a sun in the guard.</summary>
    static void DawnSword(MeshBuilder b)
    {
        b.Paint(0xfff6e8, .3f).Lathe(default, [(.023f, -.17f), (.028f, -.05f), (.023f, .08f)], 8);
        b.Paint(Gold, .8f).Lathe(default, [(.002f, -.25f), (.034f, -.20f), (.020f, -.16f)], 8);
        for (int i = 0; i < 10; i++) // rays of the guard
        {
            // Ten directions stand 36 degrees apart, with y up and z across. The upright pair
            // would be only .10 long, while the others reach .24 less a little for their slope,
            // for example .183 at 36 degrees.
            float a = i * MathF.Tau / 10, y = MathF.Cos(a), z = MathF.Sin(a),
                r = i % 5 == 0 ? .10f : .24f - MathF.Abs(y) * .07f;
            // This drops just the ray that points straight up, where the blade stands. The next
            // ones have y = .81 and pass, which leaves nine.
            if (y < .85f)
                b.Paint(Gold, .8f).Tube([new(0, .14f + y * .04f, z * .04f, .022f, .030f),
                    new(0, .14f + y * r, z * r, .002f, .003f)], 5, 1, Vector3.UnitX);
        }
        // The rings follow one another along X, which makes a flat disc with bevelled rims that
        // shows on both sides of the guard.
        b.Paint(0xffa02c, 0, .9f).Tube([
            new(-.045f, .14f, 0, .02f, .02f), new(-.036f, .14f, 0, .062f, .062f), new(.036f, .14f, 0, .062f, .062f),
            new(.045f, .14f, 0, .02f, .02f)
        ], 12, 1, Vector3.UnitY);
        // it reaches into both halves: in a groove their outlines would only be dots
        b.Paint(0xffe890, 0, 1).Tube([
            new(0, .18f, 0, .012f, .050f), new(0, .42f, 0, .014f, .076f), new(0, .80f, 0, .014f, .064f),
            new(0, 1.02f, 0, .012f, .046f), new(0, 1.12f, 0, .010f, .032f), new(0, 1.27f, 0, .002f, .002f)
        ], 6);
        // Builds the two halves, one on either side of the beam. Their centres draw in from .094
        // at height .42 to .016 at 1.19, so they nearly meet below the tip of the light.
        foreach (float s in new[] { -1f, 1f })
        {
            Blade(b, 0xfff0c8, .7f, [
                new(0, .20f, s * .064f, .020f, .032f), new(0, .42f, s * .094f, .022f, .054f),
                new(0, .80f, s * .080f, .020f, .048f),
                new(0, 1.02f, s * .060f, .016f, .036f), new(0, 1.19f, s * .016f, .002f, .003f)
            ]);
            // Blade has left its own colour behind, so gold is painted again in both passes; the
            // second barb below uses it too.
            b.Paint(Gold, .8f).Tube([new(0, .38f, s * .13f, .014f, .020f), new(0, .50f, s * .20f, .010f, .024f),
                new(0, .66f, s * .22f, .002f, .003f)], 5, 2);
            b.Tube([new(0, .70f, s * .115f, .012f, .016f), new(0, .80f, s * .165f, .009f, .018f),
                new(0, .93f, s * .175f, .002f, .003f)], 5, 2);
        }
    }

    // ---- spears ----

    static void Shaft(MeshBuilder b, uint color, float top = .98f, float gloss = .1f)
    {
        // One profile of radius and height gives the whole shaft, with a narrow butt at -.74. Top
        // has to reach into the head that the caller sets on it.
        b.Paint(color, gloss).Lathe(default, [(.006f, -.74f), (.019f, -.70f), (.019f, top)], 8);
    }

    static void Pike(MeshBuilder b)
    {
        // The shaft goes up to 1.12, exactly where the blade begins, since no socket hides the
        // joint.
        Shaft(b, Wood, 1.12f, 0);
        b.Paint(0xe8d8b4);
        for (int i = 0; i < 3; i++)
            b.Lathe(new(0, .98f + i * .045f, 0), [(.020f, -.02f), (.028f, 0), (.020f, .02f)], 8);
        Blade(b, Iron, .7f,
            [new(0, 1.12f, 0, .014f, .020f), new(0, 1.22f, 0, .016f, .042f), new(0, 1.44f, 0, .002f, .003f)]);
    }

    static void Partisan(MeshBuilder b)
    {
        Shaft(b, 0x3a6a54); b.Paint(Iron, .8f).Lathe(default, [(.002f, -.84f), (.026f, -.74f), (.012f, -.68f)], 8);
        // The socket covers .94 to 1.06 and so hides both the shaft's end at .98 and the root of
        // the blade at 1.05.
        b.Lathe(default, [(.02f, .94f), (.034f, .97f), (.030f, 1.06f)], 8);
        Blade(b, Steel, .75f,
            [new(0, 1.05f, 0, .016f, .030f), new(0, 1.14f, 0, .018f, .052f), new(0, 1.54f, 0, .002f, .003f)]);
        foreach (float s in new[] { -1f, 1f }) // side blades
            Blade(b, Steel, .75f, [new(0, 1.06f, s * .02f, .014f, .035f), new(0, 1.14f, s * .10f, .012f, .030f),
                new(0, 1.25f, s * .155f, .002f, .003f)]);
        // The pennant hangs on the back side only and trails down from the socket.
        b.Paint(0x4ab07a).Tube([
            new(0, .94f, -.02f, .008f, .02f), new(0, .80f, -.10f, .008f, .05f), new(0, .66f, -.08f, .006f, .045f),
            new(0, .58f, -.12f, .003f, .005f)
        ], 6, 2);
    }

    static void Trident(MeshBuilder b)
    {
        const uint sea = 0x1f7f9c, pearl = 0xe8fff8, lit = 0x5affe8;
        Shaft(b, sea, 1.0f, .5f);
        b.Paint(Gold, .8f).Lathe(default, [(.002f, -.86f), (.030f, -.76f), (.012f, -.66f)], 8);
        for (int i = 0; i < 14; i++)
        {
            // The scales wind up the shaft from -.5 to .8, turning 1.4 radians a step, nearly
            // three turns in all. Their centres lie .016 out, inside the shaft's radius of .019,
            // so about half of each scale stands out.
            float y = -.5f + i * .10f, a = i * 1.4f;
            b.Paint(Gold, .8f, 0, .5f).Ball(new(MathF.Sin(a) * .016f, y, MathF.Cos(a) * .016f),
                new(.012f, .05f, .012f), 5, 4);
        }
        // This curved bar carries the side prongs: its ends at .19 and height 1.16 reach the roots
        // of the outer blades.
        b.Paint(Gold, .8f).Tube([
            new(0, 1.16f, -.19f, .012f, .012f), new(0, 1.06f, -.14f, .018f, .024f),
            new(0, 1.02f, 0, .030f, .036f), new(0, 1.06f, .14f, .018f, .024f), new(0, 1.16f, .19f, .012f, .012f)
        ], 7, 2, Vector3.UnitX);
        b.Paint(lit, 0, .95f).Ball(new(0, 1.06f, 0), new(.044f, .044f, .044f), 9, 6);
        Blade(b, pearl, .7f,
            [new(0, 1.09f, 0, .014f, .024f), new(0, 1.24f, 0, .018f, .046f), new(0, 1.60f, 0, .002f, .003f)]);
        // The outer prongs lean in from .190 to .125 and end at 1.46, below the middle one at
        // 1.60.
        foreach (float s in new[] { -1f, 1f })
            Blade(b, pearl, .7f, [
                new(0, 1.12f, s * .185f, .012f, .020f), new(0, 1.24f, s * .190f, .014f, .032f),
                new(0, 1.32f, s * .150f, .010f, .020f), new(0, 1.46f, s * .125f, .002f, .003f)
            ]);
    }

    /// <summary>A burning bird: wings for a guard, a beak of light.</summary>
    static void PhoenixLance(MeshBuilder b)
    {
        const uint red = 0xd8342c, fire = 0xff8a2c, light = 0xffe88a;
        Shaft(b, 0x5a1c34, .98f, .5f);
        b.Paint(Gold, .8f).Lathe(default, [(.002f, -.88f), (.034f, -.74f), (.014f, -.64f)], 8);
        b.Paint(Gold, .8f);
        // Four gold rings sit at -.3, .06, .42 and .78 along the shaft.
        for (int i = 0; i < 4; i++) b.Lathe(new(0, -.3f + i * .36f, 0), [(.019f, -.03f), (.029f, 0), (.019f, .03f)], 8);
        b.Paint(light, 0, .95f).Ball(new(0, 1.04f, 0), new(.046f, .060f, .046f), 9, 6);
        // The four feathers of a wing rise as they shorten: the tips go from .31 out at height
        // 1.06 to .175 out at 1.39. Red and fire take turns, and the tips are light.
        foreach (float s in new[] { -1f, 1f })
            for (int i = 0; i < 4; i++)
                b.Paint(i % 2 == 0 ? red : fire, .3f, .3f).Tube([
                    new(0, 1.00f, s * .03f, .018f, .028f),
                    new(0, 1.00f + i * .055f, s * (.17f - i * .018f), .014f, .034f),
                    new(0, 1.06f + i * .11f, s * (.31f - i * .045f), .002f, .003f, light)
                ], 6, 2, Vector3.UnitX);
        Blade(b, 0xfff0d0, .6f, [
            new(0, 1.08f, 0, .016f, .036f), new(0, 1.20f, 0, .022f, .066f), new(0, 1.38f, 0, .016f, .042f),
            new(0, 1.62f, 0, .002f, .003f)
        ]);
        // The glow is thicker than the blade, .026 against .022 at its broadest, but much
        // narrower, so it lies as a streak on both faces.
        b.Paint(fire, 0, 1, 0)
            .Tube([new(0, 1.10f, 0, .022f, .012f), new(0, 1.22f, 0, .026f, .022f), new(0, 1.48f, 0, .014f, .004f)], 4);
        // I - 1 spreads the three tails to left, middle and right. The middle one is light and
        // hangs lower, ending at .38 where the others end at .48.
        for (int i = 0; i < 3; i++)
            b.Paint(i == 1 ? light : fire, 0, .5f).Tube([
                new(0, .94f, -.02f, .007f, .018f), new((i - 1) * .05f, .78f, -.10f, .007f, .026f),
                new((i - 1) * .07f, .58f - i % 2 * .08f, -.10f, .006f, .024f),
                new((i - 1) * .08f, .48f - i % 2 * .10f, -.13f, .002f, .003f)
            ], 6, 2);
    }

    // ---- scythes ----

    static void Pole(MeshBuilder b, uint color, float gloss = .2f) =>
        b.Paint(color, gloss).Tube([
            new(0, -.72f, -.03f, .004f, .004f), new(0, -.66f, -.02f, .020f, .020f),
            new(0, 0, .0f, .021f, .021f), new(0, .6f, .02f, .020f, .020f), new(0, 1.06f, -.02f, .023f, .023f)
        ], 8, 2);

    /// <summary>A sickle blade from the pole's head; wide is its breadth.</summary>
    static void Crescent(MeshBuilder b, uint steel, uint edge, float wide, float glow, float back = -.05f)
    {
        // Flat is set by hand here because Blade gives Tube no third argument, and this curve
        // needs the 2. Wide changes the breadth but not the reach, which ends at z = .89.
        b.Flat = true;
        b.Paint(steel, .7f).Tube([
            new(0, 1.09f, back, .006f, .02f * wide), new(0, 1.10f, .08f, .020f, .070f * wide),
            new(0, 1.10f, .30f, .020f, .085f * wide), new(0, 1.02f, .55f, .016f, .075f * wide),
            new(0, .87f, .75f, .011f, .048f * wide), new(0, .66f, .89f, .002f, .003f)
        ], 4, 2);
        b.Flat = false;
        // The edge follows the lower rim of the blade, so its offsets must change along with the
        // breadths above. With wide = 1 the blade's rim near z = .30 lies at 1.10 - .085 = 1.015,
        // and the edge is centred at 1.025. A glowing edge gives up its gloss.
        b.Paint(edge, glow > 0 ? 0 : .5f, glow, 0).Tube([
            new(0, 1.10f - .062f * wide, .10f, .010f, .012f), new(0, 1.10f - .075f * wide, .28f, .012f, .016f),
            new(0, 1.02f - .066f * wide, .50f, .012f, .016f), new(0, .87f - .030f * wide, .705f, .010f, .012f),
            new(0, .67f, .87f, .002f, .003f)
        ], 4, 2);
    }

    static void FarmScythe(MeshBuilder b)
    {
        // This crooked pole is drawn here instead of with Pole; it ends at 1.08, within the root
        // of the blade.
        b.Paint(Wood).Tube([
            new(0, -.70f, .05f, .004f, .004f), new(0, -.66f, .04f, .021f, .021f), new(0, -.2f, -.02f, .021f, .021f),
            new(0, .3f, .03f, .020f, .020f), new(0, .8f, .01f, .020f, .020f), new(0, 1.08f, -.03f, .022f, .022f)
        ], 8, 2);
        // The side grip points away from the blade and keeps the wood colour of the pole.
        b.Tube([new(0, .42f, .03f, .012f, .012f), new(0, .42f, -.13f, .016f, .016f)], 6, 1, Vector3.UnitX);
        b.Paint(0xe8d8b4).Lathe(new(0, 1.02f, -.02f), [(.026f, -.05f), (.032f, 0), (.026f, .05f)], 8);
        Crescent(b, Iron, 0xdfe6f0, .52f, 0);
    }

    static void WarScythe(MeshBuilder b)
    {
        Pole(b, 0x3f4a6a, .4f);
        // The block covers the place where pole, blade, top spike and rear hook meet.
        b.Paint(Iron, .8f).Box(new(0, 1.06f, -.01f), new(.040f, .085f, .055f), .016f);
        Blade(b, Iron, .8f,
            [new(0, 1.12f, 0, .020f, .028f), new(0, 1.22f, 0, .014f, .022f), new(0, 1.36f, 0, .002f, .003f)]);
        b.Paint(Iron, .8f).Tube([
            new(0, 1.08f, -.04f, .026f, .030f), new(0, 1.08f, -.16f, .016f, .020f), new(0, 1.04f, -.26f, .002f, .002f)
        ], 6, 1, Vector3.UnitX);
        Crescent(b, 0xb4c2dc, 0xf0f6ff, .88f, 0);
        // Three leather wraps lie at .35, .42 and .49, above the hand.
        for (int i = 0; i < 3; i++)
            b.Paint(0x6a4a34).Lathe(new(0, .35f + i * .07f, .012f), [(.020f, -.03f), (.027f, 0), (.020f, .03f)], 8);
    }

    /// <summary>A raven's skull holds the blade, feathers hang from it.</summary>
    static void RavenScythe(MeshBuilder b)
    {
        const uint feather = 0x1f5a54, lit = 0x4affb0, bone = 0xf0e6cc;
        Pole(b, 0x3a3044, .3f);
        b.Paint(bone, .2f).Ball(new(0, 1.10f, .02f), new(.062f, .070f, .085f), 10, 7);
        // The beak points backwards, opposite the blade, and keeps the bone colour of the skull.
        b.Tube([new(0, 1.10f, -.04f, .045f, .045f), new(0, 1.11f, -.17f, .026f, .028f),
            new(0, 1.05f, -.27f, .002f, .002f)], 8, 2, Vector3.UnitX);
        // A single ball makes both eyes: it is .068 across the half, wider than the skull's .062,
        // so its ends stick out on the two sides.
        b.Paint(lit, 0, 1).Ball(new(0, 1.115f, -.015f), new(.068f, .020f, .020f), 7, 5);
        // Back is .02 instead of the usual -.05, so that the blade starts inside the skull and
        // does not cut through the beak.
        Crescent(b, 0x5a7a8c, lit, 1.0f, .95f, .02f);
        // The square of i lets the teeth drop faster along the bend of the blade: their roots go
        // from height 1.16 at z = .12 to .968 at z = .64.
        for (int i = 0; i < 5; i++) // teeth along the back
            b.Paint(0x5a7a8c, .7f).Tube([
                new(0, 1.16f - i * i * .012f, .12f + i * .13f, .012f, .030f),
                new(0, 1.25f - i * i * .014f, .08f + i * .145f, .002f, .003f)
            ], 4);
        // I - 1.5 sets four feathers evenly about the middle, at -1.5, -.5, .5 and 1.5 steps. The
        // odd ones hang .07 lower.
        for (int i = 0; i < 4; i++)
            b.Paint(i % 2 == 0 ? feather : 0x3fae94).Tube([
                new((i - 1.5f) * .014f, 1.00f, -.02f, .010f, .014f), new((i - 1.5f) * .034f, .88f, -.09f, .010f, .034f),
                new((i - 1.5f) * .046f, .72f - i % 2 * .07f, -.10f, .002f, .004f)
            ], 6, 2);
    }

    /// <summary>Two blades like waxing and waning moons about a black sun.</summary>
    static void EclipseScythe(MeshBuilder b)
    {
        const uint dark = 0x2a2036, red = 0xff3a5a, gold = 0xffc86a;
        Pole(b, dark, .6f); b.Paint(gold, .8f).Lathe(default, [(.002f, -.74f), (.030f, -.66f), (.018f, -.58f)], 8);
        for (int i = 0; i < 5; i++)
            b.Paint(gold, .8f).Lathe(new(0, -.2f + i * .24f, .01f), [(.019f, -.022f), (.028f, 0), (.019f, .022f)], 8);
        Crescent(b, 0x5a4a72, red, 1.18f, 1, .04f);
        // As in Crescent, Flat is switched by hand since this curve passes Tube a third argument.
        // It must be off again before the round discs.
        b.Flat = true; // the smaller blade behind
        b.Paint(0x5a4a72, .7f).Tube([
            new(0, 1.12f, -.04f, .018f, .05f), new(0, 1.16f, -.18f, .018f, .055f),
            new(0, 1.27f, -.30f, .012f, .036f), new(0, 1.42f, -.34f, .002f, .003f)
        ], 4, 2);
        b.Flat = false;
        b.Paint(gold, .8f).Tube([
            new(-.030f, 1.11f, .02f, .09f, .09f), new(-.022f, 1.11f, .02f, .128f, .128f),
            new(.022f, 1.11f, .02f, .128f, .128f), new(.030f, 1.11f, .02f, .09f, .09f)
        ], 16, 1, Vector3.UnitY);
        // The dark disc is smaller than the gold one, .098 against .128, but thicker, .042 against
        // .030. It therefore stands out on both faces and leaves a gold rim of .03.
        b.Paint(dark, .4f).Tube([
            new(-.042f, 1.11f, .02f, .05f, .05f), new(-.034f, 1.11f, .02f, .098f, .098f),
            new(.034f, 1.11f, .02f, .098f, .098f), new(.042f, 1.11f, .02f, .05f, .05f)
        ], 14, 1, Vector3.UnitY);
        // The ball reaches .056 to either side, past the disc's .042, so one shape glows on both
        // faces.
        b.Paint(red, 0, 1).Ball(new(0, 1.11f, .02f), new(.056f, .050f, .022f), 9, 6);
        for (int i = 0; i < 5; i++)
        {
            // The rays fan from -.84 to .84 radians about the top. They start at .12, just inside
            // the gold rim, and reach .22 in the middle, .20 beside it and .18 at the ends.
            float a = (i - 2) * .42f;
            b.Paint(gold, .8f).Tube([
                new(0, 1.11f + MathF.Cos(a) * .12f, .02f + MathF.Sin(a) * .12f, .012f, .022f),
                new(0, 1.11f + MathF.Cos(a) * (.22f - MathF.Abs(i - 2) * .02f),
                    .02f + MathF.Sin(a) * (.22f - MathF.Abs(i - 2) * .02f), .002f, .003f)
            ], 4, 1, Vector3.UnitX);
        }
    }
}
