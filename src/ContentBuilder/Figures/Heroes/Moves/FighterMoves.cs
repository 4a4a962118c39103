/*
 * Builds the sword hero's takes. All begins with the shared set from BodyMoves.For, writes its own
 * blows, swipes and manners into that dictionary, then passes it to Skills and BodyMoves.Leaps
 * before returning it. Plain blows go through Blow or Air, which turn a wind-up pose and a strike
 * pose into timed keys and events; moves with turns, leaps or several hits spell out their own
 * keys. The static guard pose s is the base of most poses and the place where most ground moves
 * end. Full turns stay counted to the last key, so that neither body nor blade unwinds on the way
 * back.
 */
namespace Brightmere.ContentBuilder.Figures;

/// <summary>The sword fighter: one heavy line through each blow, a firm stop after it.</summary>
public static class FighterMoves
{
    /// <summary>
    /// Blow, Slam and Skills read s directly and take no Style, so they fit the sword alone. Both
    /// poses are fetched once, when the class is initialised.
    /// </summary>
    static readonly Pose s = Style.Sword.Guard, calm = Style.Sword.Calm;

    public static Dictionary<string, Take> All()
    {
        // Has to come first, because the moves below are written into the dictionary it returns. A
        // name used there and again here would end up with the fighter's version.
        var t = BodyMoves.For(Style.Sword);
        Pose high = s.Coil().Face(-10, 0).Arm(60, 74, .86f).Blade(158);
        // cutUp also serves attack2, shot and rushEnd, each with a blade pitch of its own, so a
        // change to its body or feet shows in all three.
        Pose cutDown = s.Release(.9f).Lunge().Arm(-6, -26, .98f).Blade(-22).Free(120, -20),
            cutUp = s.Release(.5f).Lean(-14).Lunge(.5f).Arm(14, 58, 1).Blade(96).Free(100, -40);

        // ground combo: down, up, thrust, round, two-handed fall
        t["attack1"] = Blow(.52f, .08f, .14f, high, cutDown, chain: .33f);
        // Traced through Blow: the take opens .6 of the way into the wind-up, is fully wound at
        // .08, strikes at .14, follows through at .14 + .36 * .42 = .29 and is back in guard at
        // .50. The events are "swing" at .09, "hit" at .14, "rest" at .21 and "chain" at .31.
        t["attack2"] = Blow(.50f, .08f, .14f,
            s.Release(.7f).Crouch(.7f).Lunge(.5f).Arm(0, -48, .85f).Blade(-34, 4).Free(110, -30),
            cutUp.Blade(128), eager: .6f, chain: .31f);
        // The follow-through is reached at .16 + .38 * .42 = .32, so the chain at .33 opens only
        // once the thrust has been seen at full reach.
        t["attack3"] = Blow(.54f, .10f, .16f,
            s.Coil(1.3f).Arm(130, -8, .70f).Blade(2, 6).Free(10, 2, .9f),
            s.Release().Lunge(1.25f).Arm(2, -2, 1).Blade(1, 6).Free(150, -10, .95f), eager: .6f, chain: .33f);
        // Written out by hand because Blow knows neither a turn nor a second hit. The two hits lie
        // on the keys at .25 and .36, while the body turns from -150 to -360. The closing guard
        // keeps Spin(-360); a plain s there would turn him all the way back.
        t["attack4"] = new Take(.66f).Key(0, s)
            .Key(.15f, s.Coil(1.2f).Crouch(.3f).Arm(110, -6, .9f).Blade(176, 30).Free(20, -6), Ease.Out)
            .Key(.25f, s.Crouch(.5f).Feet(.3f, -.3f).Arm(30, -2, 1).Blade(8, 0, 30).Free(120, 0).Spin(-150), Ease.In)
            .Key(.36f, s.Release(.3f).Lunge(.7f).Arm(20, 0, 1).Blade(10, 0, 30).Free(120, 0).Spin(-360), Ease.Linear)
            .Key(.48f, s.Release(.4f).Lunge(.7f).Arm(-4, 4, 1).Blade(12, 20, 30).Free(120, 0).Spin(-360), Ease.Out)
            .Key(.66f, s.Spin(-360))
            .On(.20f, "swing").On(.25f, "hit").On(.36f, "hit").On(.44f, "rest").On(.43f, "chain");
        // Hangs in the air from .34 to .42 with hardly a change, which gives the fall its weight,
        // then drops into Slam in .11. "hit" and "slam" are both sent on that key, and the pose is
        // held until .72.
        t["attack5"] = new Take(.98f).Key(0, s)
            .Key(.14f, s.Crouch(1.1f).Coil(.4f).Arm(50, -30, .7f).Blade(120).Both(), Ease.Out)
            .Key(.34f, s.Leap(.62f, .55f).Lean(-26).Face(-8, 14).Arm(14, 96, .9f).Blade(206).Both(), Ease.Out)
            .Key(.42f, s.Leap(.60f, .6f).Lean(-30).Face(-8, 18).Arm(14, 100, .9f).Blade(214).Both(), Ease.Linear)
            .Key(.53f, Slam(), Ease.In).Key(.72f, Slam().Lean(-4), Ease.Out).Key(.98f, s)
            .On(.12f, "shout").On(.43f, "swing").On(.53f, "hit").On(.53f, "slam").On(.58f, "rest").On(.6f, "chain");

        // air combo
        Pose hang = s.Hips(-34, 0, .05f).Left(.42f, .28f, 24).Right(.20f, -.30f, 60);
        // Air takes start in the wind-up and stop in the strike; the guard does not appear, since
        // its feet belong on the ground.
        t["air1"] = Air(.40f, hang.Coil(.8f).Arm(60, 70, .86f).Blade(158),
            hang.Release(.8f).Arm(0, -30, 1).Blade(-30).Free(120, 10));
        t["air2"] = Air(.40f, hang.Release(.6f).Arm(0, -56, .85f).Blade(-58).Free(110, -10),
            hang.Lean(-20).Arm(16, 70, 1).Blade(128).Free(100, -30));
        // The second number of Spin carries the somersault: 300 at .32, 360 at .38, and 360 still
        // at the end, so the turn is not taken back. "hit" at .36 comes just before the blade
        // arrives.
        t["air3"] = new Take(.62f, aloft: true).Key(0, hang)
            .Key(.12f, hang.Lean(-24).Arm(12, 100, .9f).Blade(200).Both(), Ease.Out)
            .Key(.32f, hang.Lean(30).Arm(4, 10, .95f).Blade(40).Both().Spin(0, 300), Ease.In)
            .Key(.38f, hang.Lean(30).Arm(2, -44, 1).Blade(-58).Both().Spin(0, 360), Ease.Linear)
            .Key(.62f, hang.Lean(20).Arm(2, -44, 1).Blade(-58).Both().Spin(0, 360))
            .On(.14f, "swing").On(.36f, "hit").On(.42f, "rest");

        // Passing "shot" replaces the "hit" event at .31. The pitch of 420 is 60 plus a full turn,
        // so the blade swings on over the top from 188 instead of going back. Blow then ends on
        // the guard pitch plus the nearest whole turns: with a guard of 142, (420 - 142) / 360 =
        // .77 rounds to 1, which gives 502.
        t["shot"] = Blow(.60f, .22f, .31f, s.Coil(1.3f).Crouch(.3f).Arm(120, -20, .95f).Blade(188, 24).Free(10, 6, .9f),
            cutUp.Lunge(.5f).Blade(420).Arm(6, 26, 1), "shot");
        Pose ram = s.Hips(-50, .36f, -.28f).Lean(30).Face(-4, 4).Feet(.5f, -.6f).Arm(120, -40, .8f)
            .Blade(176, 20).Free(4, 8, .62f);
        // Only the legs move in this take; ram gives the rest of the body. With a time of .34 the
        // leg keys fall .085 apart.
        t["rush"] = Gallop(.34f, ram);
        // The pitch of 472 is 112 plus a full turn, so the blade goes on upwards from 194; the
        // last key of Blow keeps that turn, as it does for shot.
        t["rushEnd"] = Blow(.62f, .12f, .22f, ram.Arm(110, -50, .9f).Blade(194, 20).Lean(8),
            cutUp.Lunge(.6f).Blade(472).Lean(-8));

        // swipes
        t["swipeUp"] = new Take(.64f).Key(0, s)
            .Key(.13f, s.Crouch(1.3f).Release(.3f).Arm(6, -50, .86f).Blade(-36, 4).Free(100, -40), Ease.Out)
            .Key(.24f, s.Leap(.34f, .30f).Lean(-22).Face(-10, -24).Arm(8, 84, 1).Blade(104).Free(110, -50), Ease.In)
            .Key(.40f, s.Leap(.1f, .34f).Lean(-26).Face(-10, -24).Arm(12, 88, 1).Blade(122).Free(110, -50), Ease.Out)
            .Key(.64f, BodyMoves.Falling(s))
            .On(.14f, "swing").On(.21f, "hit").On(.21f, "Jump").On(.32f, "rest");
        // No chain is given, so Blow sends "chain" together with "rest", .07 after the strike:
        // here both come at .37.
        t["swipeDown"] = Blow(.62f, .22f, .30f,
            s.Lean(-26).Hips(-30, -.05f, .06f).Face(-8, 10).Arm(12, 100, .92f).Blade(190).Both(), Slam().Lean(4));
        t["swipeAhead"] = Blow(.54f, .13f, .22f,
            s.Coil(1.1f).Crouch(.5f).Arm(130, -14, .72f).Blade(0, 6).Free(6, 0, .9f),
            s.Release(1.1f).Lunge(1.5f).Arm(2, -4, 1).Blade(1, 6).Free(160, 10, .95f));
        // Strikes behind him without a Spin: hips, head and arm are turned round while the figure
        // keeps its heading, so the way back to s needs no turn to be counted.
        t["swipeBack"] = new Take(.60f).Key(0, s)
            .Key(.12f, s.Release(.8f).Arm(-8, 10, .9f).Blade(20).Free(110, -20), Ease.Out)
            .Key(.22f, s.Coil(1.2f).Lean(10).Face(-120, 0).Feet(.34f, -.70f).Hips(-110, -.30f, -.18f).Arm(158, 0, 1)
                .Blade(176, 6).Free(20, 0), Ease.In)
            .Key(.38f, s.Coil(1.2f).Lean(14).Face(-120, 0).Feet(.34f, -.70f).Hips(-112, -.30f, -.18f).Arm(164, -6, 1)
                .Blade(186, 6).Free(20, 0), Ease.Out)
            .Key(.60f, s)
            .On(.13f, "swing").On(.21f, "hit").On(.30f, "rest");
        // The blade pitch only climbs, 190, 404, 426, 502. The last value is 142 plus a full turn
        // and is held in the final guard as well; a smaller number there would swing the blade
        // backwards during the landing.
        t["swipeRise"] = new Take(.68f).Key(0, s)
            .Key(.12f, s.Crouch(1.2f).Arm(90, -50, .8f).Blade(190, 24), Ease.Out)
            .Key(.28f, s.Leap(.55f, .4f).Release(.6f).Lean(-8).Face(-6, -20).Arm(4, 48, 1).Blade(404).Free(140, -40),
                Ease.In)
            .Key(.42f, s.Leap(.56f, .44f).Release(.6f).Lean(-14).Face(-6, -10).Arm(6, 62, 1).Blade(426).Free(140, -40),
                Ease.Out)
            .Key(.56f, s.Crouch(1).Blade(502, 16), Ease.In).Key(.68f, s.Blade(502, 16))
            .On(.13f, "swing").On(.26f, "hit").On(.36f, "rest").On(.56f, "land");
        Pose slide = s.Hips(-48, .10f, -.56f).Lean(-12).Face(-6, 4).Feet(.98f, -.34f)
            .Left(0, .98f, -14).Right(.02f, -.34f, 74);
        // Blade's third number is 30 in both the wind-up and the strike, so the edge keeps its
        // tilt through the whole sweep.
        t["swipeLow"] = Blow(.60f, .14f, .24f, s.Coil(1.2f).Crouch(1).Arm(110, -20, .95f).Blade(178, 40, 30),
            slide.Arm(6, -22, 1).Blade(3, 8, 30).Free(120, -10));

        // Adds the numbered skills to the same dictionary. It reads nothing from t, so only the
        // names matter, not the place of this call.
        Skills(t);
        // The raised pose has the arms and blade of the highest point in attack5, and the landing
        // is Slam, so the long leap ends in the blow known from the ground combo.
        BodyMoves.Leaps(t, s, s.Lean(-26).Face(-8, 18).Arm(14, 100, .9f).Blade(214).Both(), Slam());

        // manners
        Pose proud = calm.Hips(-24, 0, .0f).Lean(-8).Face(-18, -6).Feet(.14f, -.16f, .12f);
        // open towards the viewer
        Pose cheer = proud.Hips(-14, 0, .02f).Lean(-6).Face(-10, -8, 4).Feet(.06f, -.10f, .18f).Arm(62, 58, .98f)
            .Blade(84, 0).Free(72, -46, .58f).Spin(-44);
        // Ends on cheer, not on the guard, and so leaves the figure turned by the -44 that cheer
        // carries. The two glints mark the two raised poses, the second one .05 before its key.
        t["win"] = new Take(2.4f).Key(0, s)
            .Key(.25f, s.Crouch(.6f).Arm(60, -40, .7f).Blade(60), Ease.Out)
            .Key(.50f, proud.Arm(30, 78, 1).Blade(92).Free(64, -40, .62f), Ease.Out)
            .Key(1.0f, proud.Arm(30, 80, 1).Blade(96).Free(64, -40, .62f).Face(-22, -12))
            .Key(1.3f, proud.Crouch(.25f).Arm(54, 20, .8f).Blade(110).Free(50, -30, .7f), Ease.In)
            .Key(1.55f, cheer, Ease.Out).Key(1.9f, cheer.Lean(3)).Key(2.4f, cheer)
            .On(.3f, "swing").On(.5f, "glint").On(.6f, "rest").On(1.5f, "glint");
        // Drops in from a height of 2.6 and reaches Slam at .38, together with the "slam" event.
        // The guard comes only at 1.5, after the blade has been lifted in between.
        t["spawn"] = new Take(1.5f)
            .Key(0, s.Leap(2.6f, .5f).Lean(10).Arm(10, 96, .9f).Blade(190).Both())
            .Key(.38f, Slam(), Ease.In).Key(.62f, Slam().Lean(4), Ease.Out)
            .Key(.95f, s.Lean(-6).Arm(60, 30, .9f).Blade(96)).Key(1.5f, s)
            .On(.02f, "swing").On(.38f, "slam").On(.42f, "rest");
        // Base of the lobby poses, of tapped and of greet. tapped starts and ends on it exactly,
        // while greet starts on it and ends with the blade set as in shoulder.
        Pose front = calm.Hips(-8, 0, -.01f).Face(4, 0).Feet(.08f, -.06f, .10f).Lean(-2);
        Pose shoulder = front.Arm(84, -34, .56f).Blade(72, -174, 84).Free(70, -64);
        // The free hand goes 20, 30, 20 between 2.0 and 2.6, a small movement to and fro. The last
        // key is at 3.5 of 4.4, which leaves .9 for the way back to the first pose when the take
        // starts over.
        t["lobby1"] = new Take(4.4f, true).Key(0, shoulder).Key(1.1f, shoulder.Lean(3).Face(-20, 0))
            .Key(2.0f, shoulder.Free(20, 52, .55f).Face(14, 8, 10).Lean(4))
            .Key(2.3f, shoulder.Free(30, 56, .58f).Face(14, 10, 12).Lean(4))
            .Key(2.6f, shoulder.Free(20, 52, .55f).Face(12, 8, 10).Lean(4))
            .Key(3.5f, shoulder.Face(20, 0));
        Pose planted = front.Arm(40, -30, .74f).Blade(-88, 8, 76).Free(40, -48, .70f).Feet(.02f, -.02f, .14f);
        // One key a second, with the fourth second left free for the way back to planted.
        t["lobby2"] = new Take(4f, true).Key(0, planted).Key(1, planted.Lean(3).Face(-24, 2)).Key(2, planted.Face(4, 0))
            .Key(3, planted.Lean(3).Face(30, -4));
        Pose ready = front.Arm(70, -30, .7f).Blade(58, -110, 16).Free(60, -56);
        // The last key lies at 2.9 of 3.6; the rest is the way back to ready.
        t["lobby3"] = new Take(3.6f, true).Key(0, ready)
            .Key(.6f, ready.Coil(.3f).Arm(80, 20, .9f).Blade(90, -96, 8))
            .Key(1.0f, ready.Arm(40, 40, .95f).Blade(150, -96, 8).Free(70, -30))
            .Key(1.5f, ready.Release(.25f).Arm(20, -10, .9f).Blade(200, -96, 8).Free(80, -30))
            .Key(2.1f, ready.Arm(60, 30, .9f).Blade(120, -96, 8))
            .Key(2.9f, ready.Face(16, 4));
        // A wave made of three keys: the free hand swings 50, 66, 44 while body and arm height
        // hardly change. "laugh" begins while the hand is still going up.
        t["tapped"] = new Take(1.3f).Key(0, front).Key(.14f, front.Crouch(.3f).Face(4, 10), Ease.Out)
            .Key(.34f, front.Lean(-8).Free(50, 74, .78f).Face(10, -8, 8), Ease.Out)
            .Key(.52f, front.Lean(-8).Free(66, 70, .82f).Face(10, -8, 10))
            .Key(.70f, front.Lean(-8).Free(44, 74, .78f).Face(10, -8, 6))
            .Key(1.3f, front)
            .On(.2f, "laugh");
        // The cut holds from .42 to .66 with only a slight drift, then the blade goes to the
        // setting used for shoulder, 72, -174, 84, and stays there until the end.
        t["greet"] = new Take(2.1f).Key(0, front)
            .Key(.24f, front.Coil(.8f).Crouch(.5f).Arm(90, 20, .9f).Blade(60, -84).Free(40, -20), Ease.Out)
            .Key(.42f, front.Lunge(.5f).Release(.5f).Arm(-20, 0, 1).Blade(176, -84).Free(90, -20), Ease.In)
            .Key(.66f, front.Lunge(.5f).Release(.5f).Arm(-24, 4, 1).Blade(182, -84).Free(90, -20), Ease.Out)
            .Key(1.05f, front.Lean(-6).Arm(10, -2, .56f).Blade(72, -174, 84).Free(70, -56, .72f).Face(14, -4))
            .Key(2.1f, front.Lean(-4).Arm(10, 0, .56f).Blade(72, -174, 84).Free(70, -56, .72f).Face(14, 4))
            .On(.26f, "swing").On(.42f, "glint").On(.55f, "rest");
        return t;
    }

    /// <summary>
    /// Skills use keys of their own instead of Blow, because they hold poses, turn, leap or hit
    /// more than once. Hits and shots are mostly sent on the strike key or a few hundredths before
    /// it, so a moved key needs its event moved too. In skill11 the first cut sends no "hit"; its
    /// effect comes only with the "shot" of the second. skill3 ends with the blade at 502, not at
    /// the plain guard, for the same reason as swipeRise.
    /// </summary>
    static void Skills(Dictionary<string, Take> t)
    {
        // 1 earth splitter: a great leap and a two-handed fall
        t["skill1"] = new Take(1.35f).Key(0, s)
            .Key(.22f, s.Crouch(1.4f).Coil(.6f).Arm(80, -50, .8f).Blade(170), Ease.Out)
            .Key(.46f, s.Leap(1.25f, .6f).Lean(-30).Face(-8, 20).Arm(14, 102, .92f).Blade(212).Both(), Ease.Out)
            .Key(.58f, s.Leap(1.22f, .64f).Lean(-34).Face(-8, 24).Arm(14, 104, .92f).Blade(220).Both(), Ease.Linear)
            .Key(.72f, Slam(), Ease.In).Key(1.02f, Slam().Lean(3), Ease.Out).Key(1.35f, s)
            .On(.2f, "shout").On(.58f, "swing").On(.72f, "slam").On(.72f, "hit").On(.78f, "rest");
        // 2 whirlwind: three turns with the blade held out
        Pose whirl = s.Crouch(.35f).Feet(.22f, -.22f, .12f).Arm(24, 0, 1).Blade(6, 0, 30).Free(150, 4, 1).Hips(0);
        // Between .34 and .94 the body goes evenly from -180 to -1080, which is 900 degrees in .6.
        // The four hits lie .2 apart, one for each 300 degrees. All keys after that keep -1080,
        // three full turns, so he stops facing ahead and does not spin back.
        t["skill2"] = new Take(1.5f).Key(0, s)
            .Key(.20f, s.Coil(1.4f).Crouch(.5f).Arm(120, -8, .9f).Blade(180, 30, 30).Free(10, -10), Ease.Out)
            .Key(.34f, whirl.Spin(-180), Ease.In).Key(.94f, whirl.Spin(-1080).Lean(-6), Ease.Linear)
            .Key(1.08f, s.Release(.6f).Lunge(1).Arm(0, 4, 1).Blade(10, 20, 30).Free(130, 10).Spin(-1080), Ease.Out)
            .Key(1.24f, s.Release(.6f).Lunge(1).Arm(0, 2, 1).Blade(8, 20, 30).Free(130, 10).Spin(-1080))
            .Key(1.5f, s.Spin(-1080))
            .On(.2f, "swing").On(.34f, "hit").On(.54f, "hit").On(.74f, "hit").On(.94f, "hit").On(1.1f, "rest");
        // 3 moon cut: a rising cut that sends a crescent ahead
        t["skill3"] = new Take(1.1f).Key(0, s)
            .Key(.30f, s.Crouch(1.2f).Coil(1.2f).Arm(120, -30, .95f).Blade(190, 20).Free(6, -20, .9f), Ease.Out)
            .Key(.44f, s.Crouch(1.25f).Coil(1.3f).Arm(124, -30, .95f).Blade(194, 20).Free(6, -20, .9f))
            .Key(.54f, s.Release(.7f).Lean(-24).Lunge(.8f).Face(-6, -10).Arm(8, 66, 1).Blade(470).Free(130, -50),
                Ease.In)
            .Key(.80f, s.Release(.7f).Lean(-28).Lunge(.8f).Face(-6, -10).Arm(12, 74, 1).Blade(488).Free(130, -50),
                Ease.Out)
            .Key(1.1f, s.Blade(502, 16))
            .On(.05f, "charge").On(.45f, "swing").On(.53f, "shot").On(.62f, "rest");
        // 4 bull's charge: the shoulder first, a shove, a swing after it
        Pose ram = s.Hips(-64, .42f, -.30f).Lean(26).Face(-4, 6).Feet(.64f, -.66f).Right(.0f, -.66f, 50)
            .Free(10, 10, .5f).Arm(120, -50, .8f).Blade(180, 20);
        // Two blows in one take: the shove at .60, with its "hit" at .58, and the cut at .86, with
        // its "hit" at .85. "rush" is sent at .26, shortly before the ram pose is reached at .30.
        // This ram is local to Skills and differs from the one used for rush.
        t["skill4"] = new Take(1.15f).Key(0, s)
            .Key(.18f, s.Coil(.6f).Crouch(1).Free(30, -10, .5f), Ease.Out)
            .Key(.30f, ram, Ease.In).Key(.52f, ram.Lean(4), Ease.Linear)
            .Key(.60f, ram.Lean(-40).Hips(-90, .1f).Free(6, 10, 1), Ease.Snap)
            .Key(.76f, s.Coil(1).Arm(60, 80, .9f).Blade(170), Ease.Out)
            .Key(.86f, s.Release(.9f).Lunge(1).Arm(-4, -24, 1).Blade(-18).Free(120, -20), Ease.In)
            .Key(.98f, s.Release(.9f).Lunge(1).Arm(-4, -26, 1).Blade(-20).Free(120, -20))
            .Key(1.15f, s)
            .On(.26f, "rush").On(.58f, "hit").On(.78f, "swing").On(.85f, "hit").On(.92f, "rest");
        // 5 lion's oath: roars and burns with courage
        Pose wide = s.Feet(.34f, -.36f, .22f).Hips(-20, 0, -.10f);
        // The crouch at .34 winds up the roar; Ease.Snap then throws him open by .52, the moment
        // of "aura". The open pose lasts until 1.15. The stance comes from wide, which skill6 and
        // skill9 use as well.
        t["skill5"] = new Take(1.6f).Key(0, s)
            .Key(.34f, wide.Crouch(.8f).Lean(16).Face(-10, 34).Arm(40, -50, .6f).Free(40, -50, .6f).Blade(130, 40),
                Ease.Out)
            .Key(.52f, wide.Lean(-30).Face(-14, -36).Arm(96, 44, 1).Free(60, 30, 1).Blade(124, 12), Ease.Snap)
            .Key(1.15f, wide.Lean(-34).Face(-14, -40).Arm(98, 50, 1).Free(62, 38, 1).Blade(130, 12))
            .Key(1.6f, s)
            .On(.1f, "charge").On(.5f, "shout").On(.52f, "aura");
        // 6 falling stars: the sword calls them from the sky, then names the place
        t["skill6"] = new Take(1.6f).Key(0, s)
            .Key(.25f, s.Crouch(.8f).Arm(40, -20, .6f).Blade(100), Ease.Out)
            .Key(.46f, wide.Lean(-14).Face(-10, -40).Arm(20, 86, 1).Blade(90).Free(80, -50), Ease.Out)
            .Key(.90f, wide.Lean(-16).Face(-10, -42).Arm(20, 88, 1).Blade(92).Free(80, -46))
            .Key(1.04f, s.Release(.8f).Lunge(.9f).Arm(2, 2, 1).Blade(-4).Free(130, 20), Ease.In)
            .Key(1.32f, s.Release(.8f).Lunge(.9f).Arm(2, 4, 1).Blade(-2).Free(130, 20), Ease.Out)
            .Key(1.6f, s)
            .On(.46f, "call").On(.92f, "swing").On(1.04f, "shot").On(1.1f, "rest");
        // 9 the same call, answered at once
        t["skill9"] = new Take(1.3f).Key(0, s)
            .Key(.22f, s.Crouch(.8f).Arm(40, -20, .6f).Blade(100), Ease.Out)
            .Key(.40f, wide.Lean(-14).Face(-10, -40).Arm(20, 86, 1).Blade(90).Free(80, -50), Ease.Out)
            .Key(.95f, wide.Lean(-16).Face(-10, -42).Arm(20, 88, 1).Blade(92).Free(80, -46))
            .Key(1.3f, s)
            .On(.1f, "charge").On(.40f, "call").On(.41f, "glint");
        // 10 rising cut: a short cut from below, and a long one that carries him up
        t["skill10"] = new Take(.98f).Key(0, s)
            .Key(.14f, s.Release(.4f).Crouch(1.1f).Arm(6, -50, .86f).Blade(-36, 4).Free(100, -40), Ease.Out)
            .Key(.23f, s.Release(.3f).Lean(-12).Lunge(.6f).Arm(10, 50, 1).Blade(100).Free(110, -40), Ease.In)
            .Key(.40f, s.Crouch(1.4f).Coil(.5f).Arm(20, -56, .9f).Blade(-50, 4).Free(90, -40), Ease.Smooth)
            .Key(.52f, s.Leap(.85f, .4f).Lean(-26).Face(-10, -26).Arm(8, 86, 1).Blade(112).Free(120, -50), Ease.In)
            .Key(.68f, s.Leap(.90f, .45f).Lean(-30).Face(-10, -26).Arm(12, 90, 1).Blade(128).Free(120, -50), Ease.Out)
            .Key(.82f, s.Crouch(1), Ease.In).Key(.98f, s)
            .On(.15f, "swing").On(.21f, "hit").On(.28f, "rest").On(.41f, "swing").On(.49f, "hit")
            .On(.60f, "rest").On(.82f, "land");
        // 11 cross cut: one way, the other, and what both have drawn flies on
        t["skill11"] = new Take(.95f).Key(0, s)
            .Key(.16f, s.Coil().Face(-10, 0).Arm(60, 74, .86f).Blade(158), Ease.Out)
            .Key(.25f, s.Release(.9f).Lunge(.6f).Arm(-6, -30, .98f).Blade(-30).Free(120, -20), Ease.In)
            .Key(.36f, s.Release(.7f).Crouch(.8f).Lunge(.6f).Arm(0, -50, .85f).Blade(-40, 4).Free(110, -30), Ease.Out)
            .Key(.46f, s.Release(.5f).Lean(-16).Lunge(.9f).Arm(14, 60, 1).Blade(118).Free(120, -40), Ease.In)
            .Key(.68f, s.Release(.5f).Lean(-18).Lunge(.9f).Arm(16, 64, 1).Blade(128).Free(120, -40), Ease.Out)
            .Key(.95f, s)
            .On(.17f, "swing").On(.30f, "rest").On(.37f, "swing").On(.44f, "shot").On(.54f, "rest");
        // 7 hundred cuts: a flurry and a last thrust
        Pose a = s.Release(.5f).Lunge(.7f).Arm(4, 60, .9f).Blade(120).Free(120, -10),
            b = s.Release(.9f).Lunge(.8f).Arm(0, -34, 1).Blade(-26).Free(130, 0);
        // The flurry alternates b and a, .08 apart from .23 to .63, and each of these six keys has
        // a "hit" at the same time. The pause up to .88 winds up the thrust, whose "hit" at .97 is
        // the seventh. A key added to the flurry needs a hit of its own.
        t["skill7"] = new Take(1.5f).Key(0, s)
            .Key(.16f, s.Coil().Arm(60, 74, .86f).Blade(158), Ease.Out)
            .Key(.23f, b, Ease.In).Key(.31f, a, Ease.In).Key(.39f, b.Lean(6), Ease.In).Key(.47f, a.Lean(-8), Ease.In)
            .Key(.55f, b.Lean(8), Ease.In)
            .Key(.63f, a.Lean(-10), Ease.In)
            .Key(.88f, s.Coil(1.4f).Crouch(.5f).Arm(130, -10, .7f).Blade(0, 6).Free(4, 0, .95f), Ease.Out)
            .Key(.97f, s.Release(1.1f).Lunge(1.5f).Arm(2, -2, 1).Blade(0, 6).Free(160, 0, 1), Ease.In)
            .Key(1.2f, s.Release(1.1f).Lunge(1.5f).Arm(2, -2, 1).Blade(0, 6).Free(160, 0, 1))
            .Key(1.5f, s)
            .On(.16f, "swing").On(.23f, "hit").On(.31f, "hit").On(.39f, "hit").On(.47f, "hit").On(.55f, "hit")
            .On(.63f, "hit").On(.66f, "rest")
            .On(.9f, "swing").On(.97f, "hit").On(1.02f, "rest");
        // 8 meteor: two somersaults, then down point first
        Pose tuck = s.Leap(1.3f, .6f).Lean(34).Arm(10, 0, .7f).Blade(60).Both(),
            plunge = s.Leap(.55f, .45f).Lean(14).Face(-6, 36).Arm(6, 6, .8f).Blade(-84).Both();
        // The somersaults run 10, 250, 720 and are over by .72, so the plunge starts upright. From
        // there on 720 stays in all keys, the last guard included, or he would roll backwards.
        // High sets the path: 1.5 at the top, .02 on impact at 1.02, then 0.
        t["skill8"] = new Take(1.7f).Key(0, s)
            .Key(.20f, s.Crouch(1.4f).Arm(80, -40, .7f), Ease.Out)
            .Key(.28f, tuck.High(1.1f).Arm(10, 40, .8f).Spin(0, 10), Ease.Out)
            .Key(.44f, tuck.Spin(0, 250), Ease.Smooth)
            .Key(.72f, tuck.High(1.5f).Spin(0, 720), Ease.Linear)
            .Key(.88f, plunge.High(1.45f).Arm(6, 60, .9f).Spin(0, 720), Ease.Out)
            .Key(1.02f, plunge.High(.02f).Crouch(1.2f).Feet(.34f, -.34f).Spin(0, 720), Ease.In)
            .Key(1.34f, plunge.High(0).Crouch(1.25f).Feet(.34f, -.34f).Spin(0, 720), Ease.Out)
            .Key(1.7f, s.Spin(0, 720))
            .On(.18f, "shout").On(.88f, "swing").On(1.02f, "slam").On(1.02f, "hit").On(1.08f, "rest");
    }

    /// <summary>Both hands, the whole weight, the blade flat above the ground.</summary>
    static Pose Slam() => s.Crouch(.7f).Lunge(1.1f).Lean(20).Hips(-16).Face(-8, 14).Arm(0, -36, .98f).Blade(-8).Both();

    /// <summary>Wind-up, strike, follow-through. Eager blows begin half wound, so that a chain does
    /// not pass through the guard. Chain: when the next blow may begin.</summary>
    static Take Blow(float length, float wound, float struck, Pose wind, Pose strike, string name = "hit",
        float eager = 0, float chain = 0) =>
        new Take(length).Key(0, Pose.Mix(s, wind, eager))
            .Key(wound, wind.Feet(s), Ease.Out).Key(struck, strike, Ease.In)
            .Key(struck + (length - struck) * .42f, Follow(strike), Ease.Out)
            .Key(length, s with { WPitch = s.WPitch + 360 * MathF.Round((strike.WPitch - s.WPitch) / 360) })
            .On(wound + .01f, "swing").On(struck, name).On(struck + .07f, "rest")
            .On(chain > 0 ? chain : struck + .07f, "chain");

    /// <summary>
    /// Lets a blow run on a little past its strike: a cut that ends at -22 goes on to -26 while the
    /// hips sink by .015. Blow counts whole turns from the strike itself, so this shift does not
    /// affect the rounding.
    /// </summary>
    static Pose Follow(Pose p) =>
        p with { SpinePitch = p.SpinePitch + 4, WPitch = p.WPitch - 4, HipY = p.HipY - .015f };

    /// <summary>
    /// Wind-up and strike have fixed times, whatever the length; only the last stretch grows with
    /// it. The length must therefore be more than .22, so that "rest" still falls inside the take.
    /// "hit" is sent .01 before the strike key.
    /// </summary>
    static Take Air(float length, Pose wind, Pose strike) =>
        new Take(length, aloft: true).Key(0, wind).Key(.08f, wind.Lean(-4), Ease.Out).Key(.17f, strike, Ease.In)
            .Key(length, strike.Lean(4), Ease.Out)
            .On(.09f, "swing").On(.16f, "hit").On(.22f, "rest");

    /// <summary>Short, hard steps below a body that does not move.</summary>
    internal static Take Gallop(float time, Pose p)
    {
        // The two poses of one step: a with the feet far apart, b with the feet passing and the
        // hips .05 higher. Only legs and hip height are set here, so arms, weapon and trunk stay
        // as p has them.
        Pose a = p with { LZ = .75f, LY = .03f, LPitch = -16, RZ = -.72f, RY = .22f, RPitch = 62 },
            b = p with { LZ = .0f, LY = 0, LPitch = 6, RZ = .12f, RY = .34f, RPitch = 40, HipY = p.HipY + .05f };
        // Exchanges left and right legs. The right-hand sides all read q, which "with" leaves
        // untouched, so no value is overwritten before it is used.
        Pose Swap(Pose q) =>
            q with { LZ = q.RZ, LY = q.RY, LPitch = q.RPitch, RZ = q.LZ, RY = q.LY, RPitch = q.LPitch };
        // The second half is the first with the legs swapped, and the two "step" events belong to
        // the wide poses at the start and at half time.
        return new Take(time, true).Key(0, a).Key(time * .25f, b).Key(time * .5f, Swap(a)).Key(time * .75f, Swap(b))
            .On(.01f, "step").On(time * .5f, "step");
    }
}
