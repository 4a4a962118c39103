/*
 * Lists the acts that show the skill effects, each a small script called with the scene and the
 * frame number. Frame 0 puts up figures and effects, later frames move them, and a fixed frame
 * stops the running effect and plays the hit. Effect ids and actors are kept in variables that all
 * the scripts share. An act must therefore run from frame 0 upwards without gaps, and must not be
 * mixed with another act of the same list.
 */
using System.Numerics;
using Brightmere.ContentBuilder.Figures;
using Brightmere.ContentBuilder.Places;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Showcase;

public static partial class EffectActs
{
    /// <summary>
    /// Tints are written as red, green and blue bytes, so Blue has its ff at the end.
    /// </summary>
    const uint Blue = 0x35a8ff, Pink = 0xff5ab0, Gold = 0xffb62c;

    static List<Act> SkillActs()
    {
        // Captured by the scripts and so kept from frame to frame. Of the seven places in many,
        // the scripts fill at most five.
        EffectId id = default, id2 = default; var many = new EffectId[7];
        // Null until an act's frame 0 sets them; a script that uses one later has to set it there.
        Actor a = null!, b = null!;
        // Adds the hero before the raider; scripts that reach figures through Actors count on the
        // order of adding.
        void Pair(Scene s, int hero, float from = -1.5f, float to = 1.5f) { a = s.Add(heroes[hero], from); b = s.Add(raider, to, 0, -60); }
        return
        [
            new("projectile", [6, 20, 31], (s, f) =>
            {
                if (f == 0) { Pair(s, 0); a.Play("attack1", .14f); s.Effects.Play(Skills.Cast, new(-1, .95f, .2f), tint: Blue); id = s.Effects.Play(Skills.Projectile, new(-1, .95f, .2f), tint: Blue); }
                // From x -.905 at frame 3 to 1.28 at frame 26, just short of the impact at 1.4.
                if (f is > 2 and < 27) s.Effects.Move(id, new(-1 + (f - 2) * .095f, .95f, .2f));
                // The flying effect is stopped in the frame of the impact, or it would hang in the
                // air beside it.
                if (f == 27) { s.Effects.Stop(id); s.Effects.Play(Skills.Impact, new(1.4f, .95f, .2f), tint: Blue); b.Play("hit1"); }
            }, 23),
            new("several projectiles", [6, 14, 26], (s, f) =>
            {
                if (f == 0) { Pair(s, 1); a.Play("attack2", .14f); for (int i = 0; i < 5; i++) many[i] = s.Effects.Play(Skills.Blade, new(-1.1f, .95f, .2f), tint: Pink); }
                // The blades start at one point and fan out: i - 2 runs from -2 to 2, so at frame
                // 21 the outermost are .92 above and below the middle one.
                for (int i = 0; i < 5 && f < 22; i++) s.Effects.Move(many[i], new(-1.1f + f * .12f, .95f + (i - 2) * f * .022f, .2f));
                // Five blades end here, but one hit stands for all of them.
                if (f == 22) { for (int i = 0; i < 5; i++) s.Effects.Stop(many[i]); s.Effects.Hit(b, new(1.35f, .95f, .2f), 1, Weight.Light); b.Play("hit1"); }
            }, 23),
            new("guided projectile", [12, 26, 43], (s, f) =>
            {
                if (f == 0) { Pair(s, 2); id = s.Effects.Play(Skills.Guided, new(-1, 1.2f, .2f), tint: 0xc05aff); id2 = s.Effects.PlayOn(Skills.Target, b); }
                // Half a sine lifts the path by .9 and a quicker one of .1 makes it waver.
                // Halfway, at frame 20, the missile is at x .2 and about 1.87 high.
                if (f < 40) { float t = f / 40f; s.Effects.Move(id, new(-1 + 2.4f * t, 1.0f + MathF.Sin(t * 3.14f) * .9f + MathF.Sin(t * 12) * .1f, .2f)); }
                // The mark on the target has its own id and has to be stopped too.
                if (f == 40) { s.Effects.Stop(id); s.Effects.Stop(id2); s.Effects.Play(Skills.Impact, new(1.4f, .95f, .2f), tint: 0xc05aff); b.Play("hit1"); }
            }, 23),
            new("damage zone", [5, 30, 70], (s, f) => { if (f == 0) { s.Add(spore, .3f, -.2f, -50); s.Effects.Play(Skills.DamageZone, default); } }, 23),
            new("death bomb", [10, 54, 66], (s, f) =>
            {
                // The id is not kept, so the script has no hold on the bomb after this; the
                // explosion is timed by the frame number alone.
                if (f == 0) s.Effects.Play(Skills.DeathBomb, default);
                if (f == 61) s.Effects.Play(Skills.Explosion, new(0, .55f, 0));
            }, 23),
            new("ice shield", [10, 40, 70], (s, f) => { if (f == 0) id = s.Effects.PlayOn(Skills.IceShield, s.Add(heroes[1], 0)); if (f == 66) { s.Effects.Stop(id); s.Effects.Play(Skills.Shatter, new(0, .9f, .2f)); } }, 21),
            new("shield rush", [8, 18, 33], (s, f) =>
            {
                if (f == 0) { Pair(s, 0, -2); a.Play("run"); id = s.Effects.PlayOn(Skills.ShieldRush, a); }
                // 29 frames of .092 carry the hero from -2 to about .67, in front of the raider at
                // 1.5.
                if (f < 29) a.Position.X += .092f;
                if (f == 29) { s.Effects.Stop(id); a.Play("idle"); b.Play("hit1"); s.Effects.Hit(b, new(1.2f, .95f, .3f), 1, Weight.Heavy); }
            }, 23),
            new("status change", [10, 30, 50], (s, f) => { if (f == 0) { s.Effects.PlayOn(Skills.StatusUp, s.Add(heroes[0], -.8f), tint: Gold); s.Effects.PlayOn(Skills.StatusDown, s.Add(raider, .8f, 0, -50), tint: 0x9a5aff); } }, 19),
            new("dead-mark bomb", [12, 56, 68], (s, f) =>
            {
                if (f == 0) { b = s.Add(raider, 0, 0, -50); s.Effects.PlayOn(Skills.DeadMark, b); }
                // Tied to the mark only by the frame number: a change to the mark's length needs a
                // change here.
                if (f == 61) { b.Play("hit1"); s.Effects.Play(Skills.MarkBlast, new(0, .8f, .2f)); }
            }, 23),
            new("cannonade", [12, 42, 52], (s, f) =>
            {
                // The shell's first position does not show, because the next line moves it within
                // the same frame.
                if (f == 0) { s.Add(spore, .4f, -.3f, -50); s.Effects.Play(Skills.Cannonade, default, scale: 1.05f); id = s.Effects.Play(Skills.Shell, new(-2, 6, 0)); }
                // A straight fall that would reach the ground point at frame 48, when the
                // explosion takes over; at frame 24 the shell is at -1.7, 3.9.
                if (f < 48) s.Effects.Move(id, Vector3.Lerp(new(-3.4f, 7.5f, 0), new(0, .3f, 0), f / 48f));
                if (f == 48) { s.Effects.Stop(id); s.Effects.Play(Skills.Explosion, new(0, .45f, .1f), scale: 1.1f); }
            }, 25),
            new("rush", [6, 14, 24], (s, f) =>
            {
                if (f == 0) { Pair(s, 1, -2.1f, 1.2f); a.Play("attack1", .20f); id = s.Effects.PlayOn(Skills.Rush, a); }
                // 17 frames of .16 make 2.72, from -2.1 to .62; the raider stands at 1.2.
                if (f < 17) a.Position.X += .16f;
                if (f == 17) { s.Effects.Stop(id); b.Play("hit1"); s.Effects.Hit(b, new(1.05f, .95f, .3f), 1, Weight.Critical); }
            }, 23),
            new("fury aura", [8, 30, 60], (s, f) => { if (f == 0) s.Effects.PlayOn(Skills.FuryAura, s.Add(heroes[0], 0)); }, 21),
            new("moon slash", [6, 18, 32], (s, f) =>
            {
                if (f == 0) { a = Armed(s, 2, -1.7f); a.Play("attack1", .2f); s.Add(spore, .7f, -.4f, -50); s.Add(spore, 1.6f, -.2f, -50); }
                if (f == 5) id = s.Effects.Play(Skills.MoonSlash, new(-1, .95f, .3f));
                if (f > 5) s.Effects.Move(id, new(-1 + (f - 5) * .09f, .95f, .3f));
                // Actors 1 and 2 are the two spores, added after the hero. The slash is at -.01
                // for the first hit at .6 and at .98 for the second at 1.5, so both land about
                // half a unit ahead of its position.
                if (f == 16) s.Effects.Hit(s.Actors[1], new(.6f, .7f, 0), 1, Weight.Light); if (f == 27) s.Effects.Hit(s.Actors[2], new(1.5f, .7f, 0), 1, Weight.Light);
            }, 23),
            new("dark swarm", [14, 44, 58], (s, f) =>
            {
                if (f == 0) { Pair(s, 2, -1.1f); id = s.Effects.PlayOn(Skills.DarkSwarm, a); }
                // All four are made at once at the same point; the next line sends them off one
                // after the other.
                if (f == 45) for (int i = 0; i < 4; i++) many[i] = s.Effects.Play(Skills.SwarmStrike, new(-1, .8f, .2f));
                // Strike i leaves 2i frames late and flies for 12, with the clamp holding it at
                // either end. The first arrives at frame 57, when the raider is hit, the last at
                // 63, which is why moving goes on until then. The factor i - 1.4 bends two paths
                // down and two up.
                for (int i = 0; i < 4 && f is > 45 and < 64; i++) { float t = Math.Clamp((f - 45 - i * 2) / 12f, 0, 1); s.Effects.Move(many[i], Vector3.Lerp(new(-.7f, .6f + i * .3f, .4f), new(1.5f, .8f + i * .1f, .1f), t) + new Vector3(0, MathF.Sin(t * 3.14f) * (i - 1.4f) * .4f, 0)); }
                if (f == 57) { b.Play("hit1"); s.Effects.Play(Skills.Impact, new(1.4f, 1, .2f), tint: 0x9a4bff); }
            }, 23),
            new("chain lightning", [2, 11, 20], (s, f) =>
            {
                // The order of adding is the order of the chain: bolt i runs from actor i to actor
                // i + 1.
                if (f == 0) { a = s.Add(heroes[1], -1.9f); a.Play("attack1", .2f); s.Add(raider, -.2f, .2f, -60); s.Add(spore, .9f, -.4f, -60); s.Add(raider, 1.9f, .1f, -60); }
                // The bolts fall on frames 0, 7 and 14; the first starts ahead of the hero, the
                // others at the figure struck before.
                for (int i = 0; i < 3; i++)
                    if (f == i * 7) { var to = s.Actors[i + 1].Position + new Vector3(0, .8f, .2f); s.Effects.Play(Skills.Lightning, i == 0 ? new(-1.4f, .9f, .2f) : s.Actors[i].Position + new Vector3(0, .8f, .2f), to: to); s.Effects.Play(Blows.Of(Element.Electricity), to); s.Actors[i + 1].Play("hit1"); s.Effects.PlayOn(Blows.Struck, s.Actors[i + 1]); }
            }, 24),
            new("shield with break", [14, 34, 56], (s, f) =>
            {
                if (f == 0) { a = s.Add(heroes[0], 0); id = s.Effects.PlayOn(Skills.Shield, a); }
                if (f == 31) s.Effects.Play(Skills.ShieldHit, new(.7f, 1, .4f), -1);
                // The standing shield goes in the same frame in which its pieces fly, so the two
                // are not seen together.
                if (f == 50) { s.Effects.Stop(id); s.Effects.Play(Skills.ShieldBreak, new(0, .9f, .3f)); }
            }, 21),
            new("poison", [10, 45, 85], (s, f) => { if (f == 0) { s.Effects.Play(Skills.Poison, default); s.Effects.PlayOn(Statuses.Poisoned, s.Add(spore, .2f, 0, -50)); } }, 23),
            new("freezing area", [6, 24, 86], (s, f) => { if (f == 0) { s.Effects.Play(Skills.FreezingArea, default); s.Effects.PlayOn(Statuses.Frozen, s.Add(raider, 0, -.1f, -50)); } if (f == 84) s.Effects.Play(Skills.Shatter, new(0, .5f, .2f)); }, 24),
            new("summoning", [12, 50, 70], (s, f) => { if (f == 0) s.Effects.Play(Skills.Summoning, default); if (f == 64) { s.Add(spore, 0, 0, 40); s.Effects.Play(Skills.Arrival, new(0, .5f, 0)); } }, 23),
            new("drop bombs", [18, 46, 60], (s, f) =>
            {
                if (f == 0) for (int i = 0; i < 4; i++) many[i] = s.Effects.Play(Skills.DropBomb, new(-1.5f, 2.6f, 0));
                for (int i = 0; i < 4; i++)
                {
                    // The bombs come to rest at frame 34 and then go off one by one, at frames 46,
                    // 51, 56 and 61.
                    float t = Math.Min(f / 34f, 1); int boom = 46 + i * 5;
                    // 7.85 is about two and a half times pi, so the cosine is zero at t .2, .6 and
                    // 1: two bounces and the rest, each lower as 1 - t shrinks. At t 1 bomb i lies
                    // at x -1.45 + .95i, where its blast is played.
                    if (f < boom) s.Effects.Move(many[i], new(-1.8f + (i * .95f + .35f) * t, .2f + MathF.Abs(MathF.Cos(t * 7.85f)) * 2.4f * (1 - t), (i % 2 - .5f) * .7f * t));
                    if (f == boom) { s.Effects.Stop(many[i]); s.Effects.Play(Skills.SmallBlast, new(-1.45f + i * .95f, .35f, (i % 2 - .5f) * .7f)); }
                }
            }, 24),
            new("delayed strike area", [12, 50, 61], (s, f) => { if (f == 0) { s.Add(raider, .2f, -.2f, -50); s.Effects.Play(Skills.StrikeArea, default); } if (f == 55) { s.Actors[0].Play("hit1"); s.Effects.Play(Skills.Strike, default); } }, 26),
            new("leap", [4, 20, 38], (s, f) =>
            {
                // The marker on the ground lies at x .6, where the leap ends: -1.5 + 2.1.
                if (f == 0) { a = Armed(s, 0, -1.5f); a.Play("attack3"); s.Effects.Play(Skills.LeapUp, a.Position); id = s.Effects.Play(Skills.Cannonade, new(.6f, 0, 0), scale: .7f, time: .5f); }
                if (f < 30) { float t = f / 30f; a.Position = new(-1.5f + 2.1f * t, MathF.Sin(t * 3.14f) * 1.1f, 0); }
                // Frame 29 leaves the hero about .12 above the ground, so his height is set to 0
                // here.
                if (f == 30) { a.Position.Y = 0; s.Effects.Play(Skills.LeapDown, new(.95f, 0, .1f)); }
            }, 25),
            new("friendly area", [8, 50, 100], (s, f) => { if (f == 0) s.Effects.Play(Skills.FriendlyArea, default, scale: 1.3f); }, 23),
            new("danger area", [8, 35, 57], (s, f) => { if (f == 0) { s.Add(heroes[0], 0); s.Effects.Play(Skills.DangerArea, default, scale: 1.5f); } }, 23),
            new("danger lane", [8, 35, 57], (s, f) => { if (f == 0) { s.Add(raider, 1.8f, 0, -75); s.Add(heroes[2], -1); s.Effects.Play(Skills.DangerLane, new(1.4f, 0, 0), to: new(-2, 0, 0)); } }, 23),
        ];
    }
}
