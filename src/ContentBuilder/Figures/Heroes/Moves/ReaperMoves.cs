/*
 * Builds the scythe fighter's named moves as a dictionary of Takes: timed poses plus event
 * markers. All starts from the entries of BodyMoves.For, writes the combo, air, swipe and show
 * moves over them, then hands the same dictionary to Skills. Poses grow from the shared guard s or
 * from calm through the Shapes methods, each returning a changed copy, so the order in a chain
 * matters: Lean and Crouch add to what is there, while Arm, Face and Blade replace it. Blow and
 * Air lay out the timing of simple strikes, and longer moves write their own keys. The times here
 * are as drawn; Take.Bake later delays arms, weapon and events, and fits feet and blade to the
 * ground.
 */
namespace Brightmere.ContentBuilder.Figures;

/// <summary>The reaper: every blow is a wide arc that carries him along; he hardly touches the ground.</summary>
public static class ReaperMoves
{
    /// <summary>
    /// Most ground moves open and close on s, which lets one follow another without a jump. The
    /// guard holds the weapon with both hands (Grip 1); calm was built with Free, so its Grip is 0.
    /// Any pose made from s keeps Grip 1 until Free is called.
    /// </summary>
    static readonly Pose s = Style.Scythe.Guard, calm = Style.Scythe.Calm;

    public static Dictionary<string, Take> All()
    {
        // This must come first: the assignments below go through the indexer, so a key that is
        // already present is replaced, not refused.
        var t = BodyMoves.For(Style.Scythe);
        // The wind-up takes the hips from -44 to -63.8 (18 * 1.1 back) and the strike brings them
        // to -18.4 (32 * .8 forward), while the blade falls from 156, behind the head, over the
        // top to 2, straight ahead. Later moves reuse both poses, so a change here reaches
        // attack3, rushEnd, swipeAhead and spawn too.
        Pose high = s.Coil(1.1f).Face(-10, 4).Arm(70, 64, .90f).Blade(156).Free(30, 10),
            reap = s.Release(.8f).Lunge(.9f).Face(-8, 8).Arm(-4, -8, 1).Blade(2, 8).Free(130, -10);

        // ground combo: reap, hook back up, turn and reap, turn the other way, moon from above
        t["attack1"] = Blow(.58f, .09f, .17f, high, reap, chain: .34f);
        // Eager .6 makes the first key a mix of guard and wind-up, so the hook follows attack1
        // without a stop in the guard. Roll 180 turns the blade over for the way up, from 8 to
        // 138. The chain marker is set to .32; without it Blow would put it at .16 + .06 = .22.
        t["attack2"] = Blow(.56f, .08f, .16f,
            s.Release(.6f).Crouch(.5f).Arm(0, -30, .95f).Blade(8, 8, 180).Free(120, -20),
            s.Lean(-18).Lunge(.4f).Coil(.3f).Face(-8, -6).Arm(30, 62, 1).Blade(138, 10, 180).Free(110, -30),
            eager: .6f, chain: .32f);
        // Turn runs to -190, then -360, and stays there to the last key. Ending on a plain s would
        // unwind the whole turn. Step also measures the turn against the first and last keys to
        // know when the feet must step round. Bake moves events by .8 of the style's lag of .06,
        // so the hit at .26 plays at .308, near the late arms and weapon.
        t["attack3"] = new Take(.68f).Key(0, s).Key(.14f, high.Crouch(.3f), Ease.Out)
            .Key(.28f, s.Crouch(.5f).Hips(-20).Arm(30, 4, 1).Blade(24, 0, 20).Free(140, 10).Spin(-190), Ease.In)
            .Key(.42f, reap.Lean(6).Spin(-360), Ease.Linear)
            .Key(.52f, reap.Lean(10).Spin(-360), Ease.Out).Key(.68f, s.Spin(-360))
            .On(.15f, "swing").On(.26f, "hit").On(.40f, "hit").On(.47f, "rest").On(.47f, "chain");
        // Turns the opposite way to attack3, so the sign of Spin is positive throughout. Roll 150
        // is held on the keys between the guards, which keeps the blade from rolling over in the
        // middle of the cut.
        t["attack4"] = new Take(.66f).Key(0, s)
            .Key(.13f, s.Release(.8f).Crouch(.5f).Arm(-10, -20, .9f).Blade(12, 10, 150).Free(100, 0), Ease.Out)
            .Key(.27f, s.Crouch(.3f).Arm(60, 6, 1).Blade(30, -40, 150).Free(100, 10).Spin(170), Ease.In)
            .Key(.40f, s.Release(.7f).Lunge(.7f).Arm(6, 6, 1).Blade(12, 10, 150).Free(110, -10).Spin(360), Ease.Linear)
            .Key(.52f, s.Release(.6f).Lunge(.7f).Lean(-6).Arm(20, 20, 1).Blade(24, 14, 150).Free(100, -10).Spin(360),
                Ease.Out)
            .Key(.66f, s.Spin(360))
            .On(.14f, "swing").On(.27f, "hit").On(.40f, "hit").On(.46f, "rest").On(.47f, "chain");
        // A somersault: the second argument of Spin is Flip, which climbs 40, 300, 360 and then
        // holds, since a return to 0 would play it backwards. Leap sets Rise outright, and Hook is
        // built from the guard without it, so he drops from 1.0 to the ground between .46 and .60.
        // The blade goes from 186 to 6, half a circle over his head.
        t["attack5"] = new Take(1.05f).Key(0, s)
            .Key(.16f, s.Crouch(1.1f).Coil(.6f).Arm(80, -30, .8f).Blade(110), Ease.Out)
            .Key(.23f, s.Leap(.6f, .4f).Arm(50, 30, .9f).Blade(130).Spin(0, 40), Ease.Out)
            .Key(.36f, s.Leap(.95f, .5f).Lean(-24).Face(-6, 20).Arm(20, 92, 1).Blade(170).Both().Spin(0, 300), Ease.Out)
            .Key(.46f, s.Leap(1.0f, .55f).Lean(-28).Face(-6, 24).Arm(20, 96, 1).Blade(186).Both().Spin(0, 360),
                Ease.Out)
            .Key(.60f, Hook().Spin(0, 360), Ease.In)
            .Key(.80f, Hook().Lean(4).Spin(0, 360), Ease.Out).Key(1.05f, s.Spin(0, 360))
            .On(.14f, "shout").On(.46f, "swing").On(.59f, "hit").On(.60f, "slam").On(.66f, "rest").On(.66f, "chain");

        // Shared base of the air blows, with the knees drawn up unevenly. Their takes are aloft,
        // so Bake neither plants the feet nor lifts the blade from the ground: the legs stay as
        // drawn here. Rise is left alone because the game holds the height.
        Pose hang = s.Hips(-40, 0, .05f).Left(.34f, .30f, 36).Right(.30f, -.30f, 70);
        // The blade may end below the level, at -20, since Lift returns at once for aloft takes.
        t["air1"] = Air(.46f, hang.Coil(.9f).Arm(70, 64, .9f).Blade(156).Free(30, 10),
            hang.Release(.8f).Arm(-4, -14, 1).Blade(-20, 8).Free(130, 10));
        // The answer to air1: the blade climbs from -30 to 140, turned over by roll 180.
        t["air2"] = Air(.46f,
            hang.Release(.6f).Arm(0, -30, .95f).Blade(-30, 8, 180).Free(110, 0),
            hang.Lean(-16).Arm(26, 66, 1).Blade(140, 10, 180).Free(110, -20));
        // Two whole flips with a hit in each. The stretch from .14 to .40 covers 560 degrees in
        // .26 seconds; at 40 samples a second Bake cuts it into 11 steps, about 51 degrees each on
        // average. Fewer samples or more turn would make the direction between them harder to
        // tell.
        t["air3"] = new Take(.70f, aloft: true).Key(0, hang)
            .Key(.14f, hang.Lean(-20).Arm(20, 90, 1).Blade(170).Both(), Ease.Out)
            .Key(.40f, hang.Lean(26).Arm(8, 0, 1).Blade(20).Both().Spin(0, 560), Ease.In)
            .Key(.50f, hang.Lean(30).Arm(4, -30, 1).Blade(-40).Both().Spin(0, 720), Ease.Out)
            .Key(.70f, hang.Lean(24).Arm(4, -30, 1).Blade(-40).Both().Spin(0, 720))
            .On(.15f, "swing").On(.30f, "hit").On(.46f, "hit").On(.54f, "rest");

        // Passing "shot" as the name puts that marker where "hit" would stand, at .34 - .01 = .33.
        t["shot"] = Blow(.66f, .24f, .34f,
            s.Coil(1.2f).Crouch(.4f).Arm(110, 0, 1).Blade(166, 10, 180).Free(6, 10, .95f),
            s.Release(.7f).Lunge(.8f).Arm(0, 10, 1).Blade(14, 8).Free(150, -20), "shot");
        // The with block applies to the result of the whole chain. It sets HipPitch, which no
        // Shapes method touches, and trails both feet behind the hips with the toes down.
        Pose glide = s.Hips(-30, .20f, -.06f).Lean(34).Face(-4, 0).Arm(110, -10, .95f).Blade(172, 10)
            .Free(150, -20, .95f) with
            {
                Rise = .14f, HipPitch = 10, LY = .20f, LZ = -.34f, LPitch = 70, RY = .26f, RZ = -.62f, RPitch = 80
            };
        // A loop of two keys half a length apart. Bake reads late parts from the wrapped time, so
        // at 0 the weapon is taken from .64 and the seam does not show. Air frees the feet, but
        // unlike aloft it still keeps the blade above the ground.
        t["rush"] = new Take(.7f, true, air: true).Key(0, glide).Key(.35f, glide.Lean(4).High(.19f).Arm(110, -4, .95f));
        // Opens on glide to pick up where rush leaves off. From .26 the poses come from s, which
        // has no Rise, and that brings him down.
        t["rushEnd"] = new Take(.78f).Key(0, glide)
            .Key(.12f, glide.Coil(1).Arm(120, 10, 1).High(.1f), Ease.Out)
            .Key(.26f, s.Crouch(.5f).Arm(20, 2, 1).Blade(16, 0, 20).Free(140, 10).Spin(-200), Ease.In)
            .Key(.38f, reap.Spin(-360), Ease.Linear)
            .Key(.54f, reap.Lean(8).Spin(-360), Ease.Out).Key(.78f, s.Spin(-360))
            .On(.12f, "swing").On(.26f, "hit").On(.37f, "hit").On(.44f, "rest");

        // Ends in BodyMoves.Falling rather than the guard, as he is still in the air after the
        // "Jump" marker. The drawn Rise sinks from .6 to .1 between .30 and .46.
        t["swipeUp"] = new Take(.72f).Key(0, s)
            .Key(.15f, s.Crouch(1.2f).Release(.4f).Arm(4, -20, .95f).Blade(14, 8, 180).Free(110, -20), Ease.Out)
            .Key(.30f, s.Leap(.6f, .3f).Lean(-22).Face(-8, -24).Arm(14, 80, 1).Blade(110, 10, 180).Free(110, -50),
                Ease.In)
            .Key(.46f, s.Leap(.1f, .34f).Lean(-26).Face(-8, -20).Arm(20, 86, 1).Blade(134, 10, 180).Free(110, -40),
                Ease.Out)
            .Key(.72f, BodyMoves.Falling(s))
            .On(.16f, "swing").On(.27f, "hit").On(.27f, "Jump").On(.38f, "rest");
        // Both poses call Both, so the two hands stay on the shaft through the whole blow. With no
        // chain given, its marker falls at .40, ahead of "rest" at .43.
        t["swipeDown"] = Blow(.70f, .24f, .34f,
            s.Lean(-24).Hips(-36, 0, .06f).Face(-6, 10).Arm(18, 92, 1).Blade(172).Both(), Hook());
        // The second Lunge adds to the .9 already in reap: the left foot goes to .34 + .38 * 1.5 =
        // .91. The back heel is set, not added, so RPitch drops from 23.4 to 15.6.
        t["swipeAhead"] = Blow(.62f, .18f, .29f, s.Coil(1.3f).Crouch(.4f).Arm(110, 10, 1).Blade(150, 20).Free(10, 0),
            reap.Lunge(.6f).Lean(6).Arm(-4, 0, 1).Blade(6, 8));
        // Hips and head turn instead of the whole figure; Turn stays untouched. ToChest holds the
        // head within 78 degrees of the chest, so the hips have to bring the chest round for the
        // face to look back.
        Pose behind = s.Hips(-104, -.30f, -.14f).Lean(10).Face(-130, 6).Feet(.40f, -.72f);
        // Blade pitch 180 means behind, so going from 34 to 172 carries the blade over the top to
        // strike at his back.
        t["swipeBack"] = new Take(.68f).Key(0, s)
            .Key(.14f, s.Release(.8f).Arm(0, 20, 1).Blade(34, 10, 180).Free(110, -10), Ease.Out)
            .Key(.28f, behind.Arm(160, 4, 1).Blade(172, 10, 180).Free(20, 0), Ease.In)
            .Key(.46f, behind.Lean(4).Arm(168, 0, 1).Blade(176, 10, 180).Free(20, 0), Ease.Out)
            .Key(.68f, s)
            .On(.14f, "swing").On(.27f, "hit").On(.36f, "rest");
        // The turn is done by .42, still in the air, and -360 is then held through the landing.
        // The crouch at .66 starts again from s, without Rise, so it must stay in time with the
        // "land" marker.
        t["swipeRise"] = new Take(.78f).Key(0, s)
            .Key(.15f, s.Crouch(1.1f).Coil(.8f).Arm(100, 20, 1).Blade(150), Ease.Out)
            .Key(.25f, s.Leap(.7f, .5f).Lean(6).Arm(60, 50, 1).Blade(120).Free(140, 20).Spin(-60), Ease.Out)
            .Key(.42f, s.Leap(1.0f, .4f).Lean(10).Arm(10, 20, 1).Blade(30).Free(140, 20).Spin(-360), Ease.Linear)
            .Key(.52f, s.Leap(.9f, .4f).Lean(4).Arm(4, 6, 1).Blade(10).Free(140, 20).Spin(-360), Ease.Out)
            .Key(.66f, s.Crouch(1).Spin(-360), Ease.In).Key(.78f, s.Spin(-360))
            .On(.16f, "swing").On(.28f, "hit").On(.42f, "hit").On(.48f, "rest").On(.66f, "land");
        // Right has to follow Feet, which clears both foot pitches and would wipe out the raised
        // heel of 66. The blade sweeps close to the ground; where its lowest point comes under
        // .035, Lift tilts the weapon or the hand in small steps until it clears, or gives up
        // after some 80 tries.
        t["swipeLow"] = Blow(.66f, .18f, .30f,
            s.Crouch(1.1f).Coil(1.1f).Arm(120, -20, 1).Blade(168, 40, 60).Free(10, -10),
            s.Crouch(1.5f).Feet(.80f, -.36f).Right(0, -.36f, 66).Release(.7f).Arm(-6, -30, 1)
                .Blade(14, 10, 70).Free(140, 20));

        Skills(t);

        Pose brood = calm.Hips(-24).Face(-18, 12);
        // 130 - 360 makes the blade wheel forward from 150 to -230, a full circle and 20 degrees
        // more. The keys after it keep the - 360, or the scythe would spin back. The move ends in
        // the calm stance with a turn of -34, not in the guard.
        t["win"] = new Take(2.6f).Key(0, s)
            .Key(.24f, s.Coil(.6f).Arm(60, 40, 1).Blade(150).Free(60, -30), Ease.Out)
            .Key(.60f, brood.Arm(50, 60, 1).Blade(130 - 360).Free(60, -40), Ease.In)
            .Key(.86f, brood.Lean(-4).Arm(56, 4, .62f).Blade(148 - 360, 20).Free(60, -50, .7f), Ease.Out)
            .Key(1.5f, brood.Lean(-4).Arm(56, 4, .62f).Blade(148 - 360, 20).Free(10, 10, .9f).Face(-10, 0))
            .Key(1.8f, brood.Lean(2).Arm(56, 4, .62f).Blade(148 - 360, 20).Free(14, 14, .7f).Face(-14, 14))
            // a small wave, and the smallest smile
            .Key(2.1f, brood.Hips(-4).Lean(-3).Arm(56, 4, .62f).Blade(148 - 360, 20).Free(50, 30, .66f).Face(-8, 0, 8)
                .Spin(-34), Ease.Out)
            .Key(2.6f, brood.Hips(-4).Lean(-2).Arm(56, 4, .62f).Blade(148 - 360, 20).Free(44, 26, .62f).Face(-8, -2, 9)
                .Spin(-34))
            .On(.26f, "swing").On(.7f, "rest").On(1.6f, "glint");
        Pose ghost = s.Hips(-30, 0, .05f).Lean(10).Face(-14, 24).Arm(80, -40, .8f)
            .Blade(80, 20) with { Rise = 1.1f, LY = .04f, RY = .16f, LZ = .02f, RZ = -.16f, LPitch = 56, RPitch = 70 };
        // Here the turn unwinds towards zero, from -540 to -40 and then none, so the last key can
        // be a plain s. High replaces ghost's own Rise and brings him down from 1.3 to .3 before
        // the crouch sets him on the ground.
        t["spawn"] = new Take(1.8f).Key(0, ghost.High(1.3f).Free(60, -70).Spin(-540))
            .Key(.80f, ghost.High(.3f).Free(90, -20, .95f).Spin(-40), Ease.Out)
            .Key(1.0f, s.Crouch(.5f).Coil(.6f).Arm(70, 50, 1).Blade(150).Free(40, 0), Ease.Smooth)
            .Key(1.14f, reap, Ease.In).Key(1.4f, reap.Lean(4), Ease.Out).Key(1.8f, s)
            .On(.1f, "mist").On(.95f, "land").On(1.02f, "swing").On(1.2f, "rest");
        // Base of the lobby moves, tapped and greet. Blade adds its own tilt to the roll given: at
        // pitch 84 and yaw -160 that is about 2.6, so WRoll becomes 86.6.
        Pose front = calm.Hips(-6).Face(-4, 10).Feet(.08f, -.06f, .08f).Arm(76, -40, .7f).Blade(84, -160, 84);
        // The keys stand a quarter of the length apart and the first is not repeated at 4.6,
        // because a loop runs from its last key back to its first.
        t["lobby1"] = new Take(4.6f, true).Key(0, front)
            .Key(1.15f, front.Lean(4).Face(-20, 14) with { HandRPitch = -38 })
            .Key(2.3f, front.Face(-4, 6))
            .Key(3.45f, front.Lean(4).Face(18, 12) with { HandRPitch = -38 });
        Pose palm = front.Free(34, 0, .70f).Face(16, 20);
        // The free hand rises step by step from 0 to 24, then drops to -50; the last .8 seconds
        // carry it back to palm.
        t["lobby2"] = new Take(4.2f, true).Key(0, palm).Key(.9f, palm.Free(32, 8, .72f).Face(16, 16, 6))
            .Key(1.7f, palm.Free(36, 14, .74f).Face(18, 10, 8)).Key(2.5f, palm.Free(40, 24, .8f).Face(18, 0))
            .Key(3.4f, front.Free(50, -50));
        Pose afloat = front.Arm(80, -30, .8f).Free(80, -40, .9f).Lean(-4) with { Rise = .22f,
            LY = .0f, RY = .12f, LZ = .02f, RZ = -.06f, LPitch = 46, RPitch = 60 };
        // The two heights, .22 and .34, lie half a loop apart, so he bobs evenly. Air keeps Bake
        // from planting the hanging feet.
        t["lobby3"] = new Take(3.6f, true, air: true).Key(0, afloat)
            .Key(1.8f, afloat.High(.34f).Free(86, -24, .95f).Face(-4, 2) with { HandRPitch = -22 });
        // Starts and ends on front, so it can break into a lobby pose and give way to it again.
        t["tapped"] = new Take(1.5f).Key(0, front).Key(.18f, front.Lean(-6).Face(0, -4), Ease.Out)
            .Key(.46f, front.Lean(16).Face(4, 22, 8).Free(30, 20, .8f), Ease.Out)
            .Key(.90f, front.Lean(18).Face(4, 18, 10).Free(26, 24, .84f))
            .Key(1.5f, front)
            .On(.3f, "laugh");
        // The scythe wheels once, from 92 to 452, and the later keys keep the added 360 so that it
        // does not turn back. RZ -.3 moves the right foot back to carry the deep bow, and the last
        // key returns it to its place in front.
        t["greet"] = new Take(2.4f).Key(0, front)
            .Key(.26f, front.Crouch(.5f).Arm(80, 20, .9f).Blade(92, -70), Ease.Out)
            .Key(.62f, front.Arm(70, 70, 1).Blade(92 + 360, -70).Free(80, -30).Spin(0), Ease.In)
            .Key(.90f, front.Arm(76, -20, .7f).Blade(92 + 360, -70).Free(40, -10, .7f), Ease.Out)
            .Key(1.35f, front.Lean(34).Face(0, 38).Arm(90, -20, .8f).Blade(92 + 360, -70)
                .Free(-10, -20, .6f) with { RZ = -.3f }, Ease.Smooth)
            .Key(1.7f, front.Lean(34).Face(0, 10).Arm(90, -20, .8f).Blade(92 + 360, -70)
                .Free(-10, -20, .6f) with { RZ = -.3f })
            .Key(2.4f, front.Blade(92 + 360, -70))
            .On(.28f, "swing").On(.8f, "rest").On(.95f, "plant");
        return t;
    }

    /// <summary>
    /// Writes its entries straight into the caller's dictionary and returns nothing.
    /// </summary>
    static void Skills(Dictionary<string, Take> t)
    {
        // The same pose as reap in All: the Face(-8, 8) given there equals the guard's own head
        // angles. Change the two together if the cuts are to stay alike.
        Pose reap = s.Release(.8f).Lunge(.9f).Arm(-4, -8, 1).Blade(2, 8).Free(130, -10);
        // 1 harvest moon: gathers the whole arc behind him, then one enormous cut
        t["skill1"] = new Take(1.35f).Key(0, s)
            .Key(.40f, s.Coil(1.6f).Crouch(.7f).Face(-8, 6).Arm(130, 10, 1).Blade(176, 12).Free(8, 10, 1), Ease.Out)
            .Key(.60f, s.Coil(1.7f).Crouch(.8f).Face(-8, 6).Arm(134, 8, 1).Blade(182, 12).Free(8, 14, 1))
            .Key(.72f, s.Leap(.20f, .16f).Arm(60, 10, 1).Blade(80).Free(140, 10).Spin(-190), Ease.In)
            .Key(.82f, reap.Lunge(.5f).Arm(-4, 0, 1).Blade(0, 8).Spin(-360), Ease.Linear)
            .Key(1.08f, reap.Lunge(.5f).Lean(8).Arm(-8, -6, 1).Blade(-2, 14).Spin(-360), Ease.Out)
            .Key(1.35f, s.Spin(-360))
            .On(.1f, "charge").On(.60f, "swing").On(.76f, "hit").On(.82f, "shot").On(.88f, "rest");
        // 2 the swarm: he rises, opens his arms and lets them out
        Pose rise = s.Hips(-24, 0, .06f).Lean(-14)
            .Face(-16, -20) with { Rise = .55f, LY = .02f, RY = .14f, LZ = .04f, RZ = -.12f, LPitch = 56, RPitch = 70 };
        // Rise goes .55, .66 and back to the guard's at 1.42, where "land" is set. Lean adds up:
        // rise already leans -14 from the guard's 14, and -6 more gives a spine pitch of -6.
        t["skill2"] = new Take(1.7f).Key(0, s)
            .Key(.26f, s.Crouch(1.1f).Lean(20).Face(-10, 40).Arm(30, -30, .6f).Blade(84, 20).Free(20, -30, .5f),
                Ease.Out)
            .Key(.62f, rise.Arm(90, 10, 1).Blade(96, 40).Free(90, 16, 1), Ease.Out)
            .Key(1.20f, rise.High(.66f).Lean(-6).Arm(92, 20, 1).Blade(100, 40).Free(92, 26, 1))
            .Key(1.42f, s.Crouch(.8f), Ease.In).Key(1.7f, s)
            .On(.1f, "charge").On(.60f, "cast").On(.62f, "aura").On(1.42f, "land");
        // 3 flying sickle: a throw like a ring's, and a catch
        t["skill3"] = new Take(1.4f).Key(0, s)
            .Key(.26f, s.Coil(1.5f).Arm(120, 10, 1).Blade(160, 20).Free(10, 10), Ease.Out)
            .Key(.40f, s.Release(.9f).Lunge(1).Arm(-6, 6, 1).Blade(10, 8).Free(140, -10), Ease.In)
            .Key(.90f, s.Release(.7f).Lunge(.8f).Arm(0, 16, .95f).Blade(16, 8).Free(130, -20))
            .Key(1.02f, s.Coil(.8f).Lean(-10).Arm(60, 30, .8f).Blade(100), Ease.Snap)
            .Key(1.4f, s)
            .On(.27f, "swing").On(.40f, "shot").On(.46f, "rest").On(.96f, "catch").Away(.40f, .94f);
        // 4 call of the graves: the shaft strikes the ground, a hand lifts what sleeps there
        Pose stand = s.Feet(.20f, -.20f, .12f).Hips(-26, 0, .04f).Arm(50, -30, .72f).Blade(90, 20);
        // The keys from .24 to 1.32 share the feet of stand, so he steps only on the way in and
        // out. Step lifts each foot according to its path: .14 along and .02 across is .141, which
        // gives a peak of .03 + .141 * .35, about .08. The shaft stands at pitch 90, where Blade's
        // added tilt vanishes.
        t["skill4"] = new Take(1.7f).Key(0, s)
            .Key(.24f, stand.Lean(-8).Arm(40, 30, .9f).Free(50, -40), Ease.Out)
            .Key(.36f, stand.Crouch(.5f).Free(20, -50, .95f).Face(-8, 30), Ease.In)
            .Key(.60f, stand.Crouch(.6f).Free(16, -56, 1).Face(-8, 34))
            .Key(1.10f, stand.Lean(-12).Free(20, 50, 1).Face(-12, -20), Ease.Smooth)
            .Key(1.32f, stand.Lean(-12).Free(22, 56, 1).Face(-12, -22))
            .Key(1.7f, s)
            .On(.36f, "plant").On(.62f, "cast").On(1.08f, "rise");
        // 5 guillotine: hangs in the air for a breath, then falls with the blade
        t["skill5"] = new Take(1.45f).Key(0, s).Key(.18f, s.Crouch(1.4f).Coil(.6f), Ease.Out)
            .Key(.44f, s.Leap(1.5f, .5f).Lean(-26).Face(-6, 30).Arm(20, 92, 1).Blade(176).Both(), Ease.Out)
            .Key(.74f, s.Leap(1.56f, .56f).Lean(-32).Face(-6, 34).Arm(20, 98, 1).Blade(198).Both())
            .Key(.88f, Hook(), Ease.In).Key(1.15f, Hook().Lean(4), Ease.Out).Key(1.45f, s)
            .On(.16f, "shout").On(.74f, "swing").On(.87f, "hit").On(.88f, "slam").On(.94f, "rest");
        // 6 dance of death: three turns, each at another height
        Pose turn = s.Feet(.20f, -.20f, .12f).Hips(-10).Arm(30, 0, 1).Blade(14, 0, 20).Free(150, 10, 1);
        // Each turn adds another -360, and the total of -1080 is held to the end so that nothing
        // unwinds. The height of the cut comes from the arm's pitch, -14, 16 and then 34, the last
        // one in a leap. The feet step round only while Rise is at most .03.
        t["skill6"] = new Take(1.75f).Key(0, s)
            .Key(.18f, s.Coil(1.4f).Arm(110, 10, 1).Blade(160, 20).Free(10, 0), Ease.Out)
            .Key(.52f, turn.Crouch(1.2f).Arm(30, -14, 1).Blade(14, 0, 30).Spin(-360), Ease.In)
            .Key(.82f, turn.Lean(-4).Arm(30, 16, 1).Blade(24).Spin(-720), Ease.Linear)
            .Key(1.14f, turn.Leap(.6f, .4f).Arm(30, 34, 1).Blade(30).Spin(-1080), Ease.Linear)
            .Key(1.30f, reap.Crouch(.6f).Spin(-1080), Ease.Out)
            .Key(1.46f, reap.Crouch(.7f).Spin(-1080)).Key(1.75f, s.Spin(-1080)).On(.2f, "swing").On(.36f, "hit")
            .On(.52f, "hit").On(.68f, "hit").On(.84f, "hit").On(1.0f, "hit").On(1.26f, "hit").On(1.34f, "rest");
        // 7 soul hook: reaches far, catches, drags it all home
        t["skill7"] = new Take(1.2f).Key(0, s)
            .Key(.20f, s.Coil(1.2f).Arm(100, 30, 1).Blade(140), Ease.Out)
            .Key(.34f, reap.Lunge(.7f).Arm(0, 10, 1).Blade(8, 8), Ease.In)
            .Key(.50f, reap.Lunge(.7f).Crouch(.2f).Arm(0, 2, 1).Blade(3, 8).Both(), Ease.Out)
            .Key(.64f, s.Coil(1.5f).Lean(-16).Hips(-80, -.3f).Feet(.50f, -.62f).Arm(130, -10, .9f).Blade(16, 10).Both(),
                Ease.In)
            .Key(.86f, s.Coil(1.5f).Lean(-18).Hips(-84, -.3f).Feet(.50f, -.62f).Arm(134, -8, .9f).Blade(22, 10).Both(),
                Ease.Out)
            .Key(1.2f, s)
            .On(.21f, "swing").On(.34f, "hit").On(.52f, "pull").On(.64f, "hit").On(.68f, "rest");
        // 8 eclipse: the scythe wheels above him until the sky is black, then all of it comes down
        t["skill8"] = new Take(2.0f).Key(0, s)
            .Key(.30f, rise.High(.4f).Arm(30, 80, 1).Blade(90).Free(90, -20, 1), Ease.Out)
            .Key(1.20f, rise.High(1.0f).Arm(30, 84, 1).Blade(90 - 1080).Free(90, 20, 1), Ease.Linear)
            .Key(1.32f, rise.High(1.05f).Lean(-14).Arm(24, 96, 1).Blade(160 - 1080).Both(), Ease.Out)
            .Key(1.46f, Hook().Blade(6 - 1080, 8), Ease.In)
            .Key(1.70f, Hook().Blade(6 - 1080, 8).Lean(4), Ease.Out)
            .Key(2.0f, s.Blade(72 - 1080, 24, -20))
            .On(.2f, "charge").On(.32f, "aura").On(1.32f, "swing").On(1.46f, "slam").On(1.46f, "hit").On(1.54f, "rest");
    }

    /// <summary>The point comes down like a beak.</summary>
    static Pose Hook() =>
        s.Crouch(.5f).Lunge(1).Lean(16).Hips(-20).Face(-8, 16).Arm(2, 0, 1).Blade(6, 8).Both() with { WRoll = 0 };

    /// <summary>Wind-up, strike, follow-through. Eager blows begin half wound,
    /// so that a chain does not pass through the guard.</summary>
    static Take Blow(float length, float wound, float struck, Pose wind, Pose strike, string name = "hit",
        float eager = 0, float chain = 0) =>
        new Take(length).Key(0, Pose.Mix(s, wind, eager)).Key(wound, wind, Ease.Out).Key(struck, strike, Ease.In)
            .Key(struck + (length - struck) * .46f, Sweep(strike), Ease.Out)
            .Key(length, s)
            .On(wound + .01f, "swing").On(struck - .01f, name).On(struck + .09f, "rest")
            .On(chain > 0 ? chain : struck + .06f, "chain");

    /// <summary>The heavy blade goes on and pulls him round.</summary>
    static Pose Sweep(Pose p) =>
        p with { SpineYaw = p.SpineYaw + 10, HipYaw = p.HipYaw + 6, HandRYaw = p.HandRYaw - 10, WYaw = p.WYaw + 14 };

    /// <summary>
    /// Begins already wound up and ends on the strike leaning 5 further, never in the guard, as he
    /// is still in the air. The inner times are fixed and only the tail stretches: a length of .46
    /// leaves .26 after the strike. A length must stay above .27, or "rest" would fall past the end
    /// and Bake would pull it back.
    /// </summary>
    static Take Air(float length, Pose wind, Pose strike) =>
        new Take(length, aloft: true).Key(0, wind).Key(.09f, wind.Lean(-4), Ease.Out).Key(.20f, strike, Ease.In)
            .Key(length, strike.Lean(5), Ease.Out)
            .On(.10f, "swing").On(.18f, "hit").On(.27f, "rest");
}
