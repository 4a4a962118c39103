/*
 * Builds the animation takes that hero classes of different styles share, as a dictionary from
 * take name to a Take made of timed poses and named events. For writes the everyday moves first,
 * then hands the same dictionary to Reactions and Lobby, which add theirs by name before it is
 * returned. The Style supplies the guard, calm and running poses and the tempo, so one set of keys
 * serves several weapons. Leaps stands apart: a class calls it on a dictionary it already has,
 * with its own raised and landed poses. Several takes share a pose where one ends and another
 * begins, so such poses must change together.
 */
namespace Brightmere.ContentBuilder.Figures;

/// <summary>Moves that all classes know, each in its own bearing: going, being hit, falling, rising.</summary>
public static class BodyMoves
{
    /// <summary>
    /// Each call builds a new dictionary, so a class can add or replace takes without touching the
    /// set of another.
    /// </summary>
    public static Dictionary<string, Take> For(Style style)
    {
        // dashBack, jumpTouch and block end on exactly s, so whatever starts from the guard can
        // follow them without a jump in the pose.
        Pose s = style.Guard, calm = style.Calm, carry = style.Carry;
        float beat = style.Breath;
        // The second key of calm and idle lies at half their length: a beat of 2 makes calm 3 long
        // with its key at 1.5, and idle 1.6 long with its key at .8. A "with" block is applied
        // after the chained calls, so the HipY or HipZ it names wins over what the chain gave.
        var takes = new Dictionary<string, Take>
        {
            ["calm"] = new Take(beat * 1.5f, true).Key(0, calm)
                .Key(beat * .75f, calm.Lean(3) with { HipY = calm.HipY - .012f, HandRPitch = calm.HandRPitch - 3,
                    HandLPitch = calm.HandLPitch + 4, HeadPitch = calm.HeadPitch + 3 }),
            ["idle"] = new Take(beat * .8f, true).Key(0, s)
                .Key(beat * .4f, s.Lean(4) with { HipY = s.HipY - .035f - style.Bounce * .6f, HipZ = .03f,
                    HandRPitch = s.HandRPitch - 5, HandLPitch = s.HandLPitch - 5, WPitch = s.WPitch + 5 }),
            ["move"] = Run(style),
            ["dash"] = new Take(.42f)
                .Key(0, s).Key(.07f, carry.Hips(-10, .05f, -.22f).Lean(26).Feet(.5f, -.5f).Right(0, -.5f, 40), Ease.Out)
                .Key(.16f, Streak(carry), Ease.Out).Key(.30f, Streak(carry).Lean(-4), Ease.Linear)
                .Key(.42f, s.Crouch(.5f).Lean(-10), Ease.Out)
                .On(.06f, "dash").On(.36f, "land"),
            ["dashBack"] = new Take(.44f).Key(0, s).Key(.07f, s.Crouch(.8f), Ease.Out)
                .Key(.18f, s.Leap(.16f, .16f).Lean(18).Left(.12f, .62f, -22)
                    .Right(.26f, -.10f, 20) with { HipZ = -.1f }, Ease.Out)
                .Key(.30f, s.Crouch(.9f).Feet(.52f, -.40f) with { HipZ = -.06f }, Ease.In)
                .Key(.44f, s)
                .On(.06f, "dash").On(.30f, "land"),
            ["jump"] = new Take(.40f, aloft: true)
                .Key(0, s.Crouch(1.1f)).Key(.10f, s.Lean(-14).Hips(-24, .05f, .06f).Left(.02f, .20f, 40)
                    .Right(.02f, -.22f, 55).Free(60, 50), Ease.Out)
                .Key(.40f, s.Lean(-4).Hips(-24, .05f, .06f).Left(.46f, .30f, 20).Right(.20f, -.26f, 60).Free(70, 26),
                    Ease.Out).On(.06f, "step"),
            ["jumpDown"] = new Take(.5f, true, aloft: true).Key(0, Falling(s))
                .Key(.25f, Falling(s).Free(84, 58) with { LY = .20f, RY = .30f }),
            ["jumpTouch"] = new Take(.30f).Key(0, s.Crouch(.3f)).Key(.07f, s.Crouch(1.25f).Free(70, -30), Ease.Out)
                .Key(.30f, s).On(.01f, "land"),
            ["block"] = new Take(.5f).Key(0, s).Key(.07f, Guarding(style), Ease.Out)
                .Key(.13f, Guarding(style).Lean(-8) with { HipZ = -.14f }, Ease.Out)
                .Key(.32f, Guarding(style)).Key(.5f, s)
                .On(.07f, "block"),
        };
        // Both write into takes and return nothing. Their names do not overlap with each other or
        // with those above; a repeated name would silently replace the earlier take.
        Reactions(takes, style);
        Lobby(takes, style);
        return takes;
    }

    /// <summary>Jumps out of the picture, and comes down somewhere else with a blow.</summary>
    public static void Leaps(Dictionary<string, Take> takes, Pose s, Pose raised, Pose landed)
    {
        takes["leapUp"] = new Take(.44f, air: true).Key(0, s).Key(.13f, s.Crouch(1.4f).Coil(.4f), Ease.Out)
            .Key(.32f, raised.Leap(8, .35f), Ease.In)
            .Key(.44f, raised.Leap(12, .35f), Ease.Linear)
            .On(.13f, "land").On(.32f, "hit");
        // Begins from the same raised pose that leapUp leaves with, so arms and weapon match
        // across the gap. The fall lasts .16, and "hit" comes at .15, just before landed is
        // reached.
        takes["leapDown"] = new Take(.95f, air: true).Key(0, raised.Leap(8.5f, .6f)).Key(.16f, landed, Ease.In)
            .Key(.42f, landed.Lean(3), Ease.Out)
            .Key(.95f, s)
            .On(.01f, "swing").On(.15f, "hit").On(.22f, "rest");
    }

    /// <summary>In the city and in previews: the free hand puts a mask on, and heroes change places.</summary>
    static void Lobby(Dictionary<string, Take> takes, Style style)
    {
        var front = style.Calm.Hips(-6).Face(-4, 4).Feet(.08f, -.06f, .08f);
        // the moment at which the mask goes from the hand to the face
        float on = style == Style.Sword ? .36f : style == Style.Spear ? .26f : .20f;
        var held = front.Free(-14, 38, .60f).Face(6, 16);
        // The middle keys hang on the moment "on": for the sword they fall at .36, .50, .74 and
        // 1.06. Since the last of them is on + .70 and the take closes at 1.5, "on" has to stay
        // below .80 to keep the keys in order.
        takes["maskchange"] = new Take(1.5f).Key(0, front.Free(20, -10, .7f)).Key(on, held, Ease.Out)
            .Key(on + .14f, held.Face(0, 20))
            .Key(on + .38f, front.Free(96, 26, .95f).Lean(-8).Face(-6, -8), Ease.Out)
            .Key(on + .70f, front.Free(98, 20, .95f).Lean(-6).Face(-4, -4))
            .Key(1.5f, front)
            .On(on, "glint");
        takes["lobbychange_start"] = new Take(.6f).Key(0, front).Key(.16f, front.Crouch(.9f).Lean(8), Ease.Out)
            .Key(.34f, front.Leap(1.2f, .3f).Spin(-200), Ease.Out)
            .Key(.6f, front.Leap(4.2f, .2f).Spin(-360), Ease.In)
            .On(.16f, "dash");
        // The first pose repeats the last one of lobbychange_start, with the same height of 4.2
        // and the same turn. Change one and the other must follow, or the two halves no longer
        // meet.
        takes["lobbychange_end"] = new Take(1.0f).Key(0, front.Leap(4.2f, .2f).Spin(-360))
            .Key(.30f, front.Crouch(1.2f).Free(80, -30), Ease.In)
            .Key(.46f, front.Crouch(1.0f).Free(70, -40))
            .Key(.74f, front.Lean(-6).Free(60, -20), Ease.Out).Key(1.0f, front)
            .On(.30f, "land");
    }

    static Pose Streak(Pose carry) =>
        carry.Hips(-6, .20f, -.20f).Lean(32).Face(-6, 4).Feet(.62f, -.72f).Left(.12f, .66f, -16)
            .Right(.20f, -.74f, 62).Free(150, -24, .9f);

    /// <summary>
    /// jumpDown starts on this pose and the fighter's swipeUp ends on it, so the swipe runs into
    /// the fall without a break.
    /// </summary>
    internal static Pose Falling(Pose s) =>
        s.Lean(6).Hips(-24, 0, .05f).Left(.16f, .26f, 24).Right(.34f, -.22f, 40).Free(80, 44);

    static Pose Guarding(Style style)
    {
        var s = style.Guard.Crouch(.35f) with { RZ = -.46f };
        // A style that is neither sword nor spear takes the last branch. The spear calls Both
        // where the other two place the free hand themselves.
        return style == Style.Sword ? s.Arm(24, -34, .74f).Blade(66, 6).Free(0, 16, .80f)
            : style == Style.Spear ? s.Arm(30, -30, .70f).Blade(100, 12).Both()
            : s.Arm(10, -40, .86f).Blade(122, 10).Free(20, 10, .6f);
    }

    static Take Run(Style style)
    {
        Pose carry = style.Carry; float time = style.RunTime, far = style.Stride, lean = style.Lean;
        // Both feet are scaled by the stride: a stride of .8 puts the left foot .8 ahead and the
        // right one .768 behind.
        var contact = carry with { HipYaw = 12, HipPitch = lean, HipY = -.09f, HipZ = 0,
            SpinePitch = 8, SpineYaw = -22, HeadYaw = -4, HeadPitch = 2, LX = -.04f, LZ = far, LY = .04f, LPitch = -20,
            RX = -.04f, RZ = -far * .96f, RY = .24f, RPitch = 62 };
        // Copied from contact, so whatever is not named here, such as LX, RX and HeadPitch, keeps
        // its value from contact.
        var pass = contact with { HipYaw = 0, HipPitch = lean + 3, HipY = .00f + style.Bounce,
            SpineYaw = 0, LZ = 0, LY = 0, LPitch = 4, RZ = .12f, RY = .40f, RPitch = 40 };
        // Small arm swings are worked out from carry, not from p, so they do not add up from key
        // to key. An arm of -30 gives HandLYaw 9, turns HandRPitch by -3 and WPitch by -3.6; an
        // arm of 30 gives 15, +3 and +3.6.
        Pose Swing(Pose p, float arm, float pitch) => p with { HandLYaw = 12 + arm * .1f, HandLPitch = pitch,
            HandLReach = .66f, HandRPitch = carry.HandRPitch + arm * .1f, WPitch = carry.WPitch + arm * .12f };
        // Four keys a quarter apart make two steps, the second being the first with the legs
        // swapped. The step sounds belong to the two contact poses, at the start and at half time.
        return new Take(time, true)
            .Key(0, Swing(contact, -30, -112)).Key(time * .25f, Swing(pass, 0, -70))
            .Key(time * .5f, Swing(contact.SwapLegs(), 30, -22)).Key(time * .75f, Swing(pass.SwapLegs(), 0, -60))
            .On(.02f, "step").On(time * .5f, "step");
    }

    static void Reactions(Dictionary<string, Take> takes, Style style)
    {
        Pose s = style.Guard; float w = style.Weight;
        // The pose of lying on the ground joins several takes: knockUp, knockAway and death end on
        // it, while down, standUp and revive begin with it. A change here moves all six together.
        var flat = s with { HipYaw = -8, HipPitch = -84, HipY = -.90f, HipZ = -.2f, SpinePitch = -2, SpineYaw = 0,
            HeadYaw = -40, HeadPitch = -62, LX = .10f, LZ = .62f, LY = 0, LPitch = -60, RX = .16f, RZ = .34f, RY = 0,
            RPitch = -8, HandLYaw = 110, HandLPitch = -4, HandLReach = .9f, HandRYaw = 120, HandRPitch = -6,
            HandRReach = .95f, WYaw = 30, WPitch = 178, WRoll = -90, Grip = 0 };
        float loose = style == Style.Spear ? .4f : 1; // the long spear turns less
        // The weapon goes only the share "loose" of the way from its guard pitch to 118. With a
        // guard pitch of 68, a share of 1 gives 118, and the spear's .4 gives 88.
        var hurt = s.Lean(-30).Hips(-52, -.24f, -.06f).Face(-18, -24, -10).Feet(.30f, -.56f).Arm(120, 4, .8f)
            .Blade(s.WPitch + (118 - s.WPitch) * loose, 30).Free(64, 26, .8f);
        var folded = s.Lean(36).Hips(-22, -.30f, -.14f).Face(-10, 30).Feet(.26f, -.60f).Arm(60, -30, .9f)
            .Blade(20, 60).Free(10, -20, .9f);
        var pushed = s.Lean(-24).Hips(-30, .34f, -.12f).Face(-10, -34).Feet(.64f, -.30f)
            .Right(.0f, -.3f, 34).Arm(140, 0, .9f)
            .Blade(s.WPitch + (170 - s.WPitch) * loose, 30).Free(140, 10, .9f);
        var kneel = s.Crouch(1).Hips(-20, 0, -.20f).Lean(14).Face(-20, 34).Feet(.24f, -.52f)
            .Right(.02f, -.52f, 78).Free(20, -64, .86f);
        // leans on the weapon
        kneel = style == Style.Sword ? kneel.Arm(20, -28, .72f).Blade(222, 24) : kneel.Arm(34, -10, .72f).Blade(86, 10);
        var air = s.Leap(.9f, .3f) with { HipPitch = -70, HipY = 0, SpinePitch = -16,
            HeadPitch = -60, HandRYaw = 60, HandLYaw = 70, HandsPitch = -50, Grip = 0, WPitch = 200, LZ = .5f,
            LY = .55f, RY = .75f, RZ = .2f, LPitch = -40, RPitch = -30 };

        // Weight stretches only the length and the way back; the impact keys stay at fixed times.
        // In this take and the next two, w must therefore stay above about .41, or the closing .44
        // * w of hit2 would come before its key at .18.
        takes["hit1"] = new Take(.40f * w).Key(0, s.Lean(-12)).Key(.05f, hurt, Ease.Snap)
            .Key(.14f, hurt.Lean(8), Ease.Out).Key(.40f * w, s);
        takes["hitBack"] = new Take(.42f * w).Key(0, s).Key(.05f, pushed, Ease.Snap)
            .Key(.16f, pushed.Lean(18), Ease.Out).Key(.42f * w, s);
        takes["hit2"] = new Take(.44f * w).Key(0, s).Key(.06f, folded, Ease.Snap)
            .Key(.18f, folded.Lean(-6), Ease.Out).Key(.44f * w, s);
        // The three airborne keys set their own Rise, .5 up to 1.15 and down to .3, before flat
        // takes over. These times do not scale with weight.
        takes["knockUp"] = new Take(.80f, air: true).Key(0, hurt.Lean(-6))
            .Key(.12f, air with { Rise = .5f, HipPitch = -40 }, Ease.Out)
            .Key(.38f, air with { Rise = 1.15f, HipPitch = -82 }, Ease.Out)
            .Key(.66f, air with { Rise = .3f, HipPitch = -88, HandsPitch = 30, SpinePitch = 8 }, Ease.In)
            .Key(.74f, flat, Ease.Linear).Key(.80f, flat)
            .On(.72f, "land");
        // Falls twice: down to a Rise of .02 at .54, a bounce to .16 at .66, and flat at .78. The
        // two "land" events sit on the two contacts.
        takes["knockAway"] = new Take(.90f, air: true).Key(0, folded)
            .Key(.10f, folded with
            {
                Rise = .25f, HipPitch = -30, LZ = .7f, RZ = .5f, LY = .3f, RY = .2f, HandsPitch = 10, HandsYaw = 10
            }, Ease.Out)
            .Key(.36f, air with { Rise = .55f, HipPitch = -76 }, Ease.Out)
            .Key(.54f, flat with { Rise = .02f }, Ease.In)
            .Key(.66f, flat with { Rise = .16f, LY = .2f, RY = .25f, HandLPitch = 30 }, Ease.Out)
            .Key(.78f, flat, Ease.In).Key(.90f, flat)
            .On(.54f, "land").On(.78f, "land");
        takes["down"] = new Take(1.6f, true).Key(0, flat)
            .Key(.8f, flat with { SpinePitch = 3, HandLPitch = -1, HeadYaw = -34 });
        // All keys scale with weight here, so their order holds for any positive w. The "step"
        // falls on the kneeling key.
        takes["standUp"] = new Take(.85f * w).Key(0, flat)
            .Key(.22f * w, flat with { HipPitch = -40, HipY = -.84f, SpinePitch = 34, HeadPitch = 0,
                HeadYaw = -20, HandLYaw = 130, HandLPitch = -60, LZ = .5f, LPitch = 0, RZ = .1f }, Ease.Out)
            .Key(.50f * w, kneel, Ease.Smooth).Key(.85f * w, s)
            .On(.5f * w, "step");
        Pose dizzy = s.Crouch(.3f).Arm(80, -66, .9f).Free(84, -62, .9f)
            .Blade(style == Style.Sword ? -38 : 70, 60).Feet(.14f, -.14f, .14f);
        // The keys are quarters of 1.5. HipX and HipZ take turns, .08, .06, -.08, -.06, so the
        // hips wander round a small oval.
        takes["stun"] = new Take(1.5f, true)
            .Key(0, dizzy.Lean(12, 12).Face(-30, 20, 18) with { HipX = .08f })
            .Key(.375f, dizzy.Lean(20, 0).Face(0, 30) with { HipZ = .06f })
            .Key(.75f, dizzy.Lean(12, -12).Face(20, 20, -18) with { HipX = -.08f })
            .Key(1.125f, dizzy.Lean(0, 0).Face(-10, 0) with { HipZ = -.06f });
        var ice = s.Lean(-14).Face(-20, -16).Arm(70, 14, .74f).Free(40, 34, .66f).Blade(112, 30) with { HipY = -.03f };
        // Stays still until .42, shivers once to each side by .012, and is still again from .57
        // on.
        takes["frozen"] = new Take(.9f, true).Key(0, ice).Key(.42f, ice)
            .Key(.47f, ice with { HipX = .012f, SpineRoll = 1.5f })
            .Key(.52f, ice with { HipX = -.012f, SpineRoll = -1.5f })
            .Key(.57f, ice);
        // Passes through the same kneel as standUp before it tips over into flat. "thud" comes .02
        // * w before the body lies still, and "gone" while it is lying there.
        takes["death"] = new Take(1.7f * w).Key(0, hurt).Key(.30f * w, kneel.Lean(-16).Face(-20, -10))
            .Key(.62f * w, kneel, Ease.In)
            .Key(.95f * w, kneel.Lean(10).Face(-20, 42))
            .Key(1.25f * w, flat with { HipPitch = -60, HipY = -.74f }, Ease.In)
            .Key(1.36f * w, flat, Ease.Out).Key(1.7f * w, flat)
            .On(.5f * w, "step").On(1.34f * w, "thud").On(1.6f * w, "gone");
        var lifted = s.Lean(-26).Hips(-30, 0, .05f).Face(-26, -34).Arm(100, -20, .95f).Free(100, -20, .95f)
            .Blade(200, 40) with { Rise = .5f, LY = .06f, RY = .14f, LZ = .08f, RZ = -.1f, LPitch = 46, RPitch = 60 };
        // Keeps fixed times, unlike standUp, and comes down through a crouch at 1.28, which is
        // also when "land" is sent.
        takes["revive"] = new Take(1.6f, air: true).Key(0, flat)
            .Key(.30f, flat with { Rise = .12f, HipPitch = -70 })
            .Key(.75f, lifted, Ease.Smooth).Key(1.10f, lifted.High(.56f))
            .Key(1.28f, s.Crouch(1.1f), Ease.In).Key(1.6f, s, Ease.Out)
            .On(.3f, "rise").On(1.0f, "light").On(1.28f, "land");
    }
}
