/*
 * Plays a scripted fight of one hero against a row of foes. Step starts the next blow when the
 * hero's clip has ended and moves him forward; the clip's own events "swing" and "hit" then start
 * the lunge and call Strike. Strike only takes life and sets speed and the time to die, and later
 * calls of Step carry the foes along, burst them and remove them. Step has to be called before the
 * figures move, with a dt of 0 while the world stands still.
 */
using System.Numerics;
using Brightmere.ContentBuilder.Figures;
using Brightmere.ContentBuilder.Places;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Showcase;

/// <summary>One hero works through a row of blows; foes fly back, shiver while the world stands still, and burst.</summary>
public sealed class Brawl
{
    public readonly record struct Blow(string Clip, Weight Weight, Element Element = Element.None, float Lunge = .5f, bool Last = false);
    /// <summary>
    /// Dying is 0 for a living foe and otherwise the seconds left until it bursts. Burst notes that
    /// a big one has had its first blasts.
    /// </summary>
    sealed class Foe { public required Actor Body; public float Life; public Vector3 Speed; public bool Big, Burst; public float Dying; }

    readonly Scene scene; readonly Actor hero; readonly Blow[] blows; readonly List<Foe> foes = [];
    /// <summary>
    /// The blow to start next, so the running one is next - 1; the distance still to lunge; and the
    /// time since the last blow ended, 0 until then.
    /// </summary>
    int next; float lunge, wait;
    public bool Over => next >= blows.Length && wait > .5f;

    public Brawl(Scene scene, Actor hero, Blow[] blows)
    {
        (this.scene, this.hero, this.blows) = (scene, hero, blows);
        hero.Happened += e =>
        {
            // A lunge begun with the clip is still being spent here and must not start a second
            // time.
            if (e == "swing" && next > 0 && lunge <= 0) lunge = blows[next - 1].Lunge;
            if (e == "hit" && next > 0) Strike(blows[next - 1]);
        };
    }

    public void Add(FigureModel model, float x, float z, int life, bool big = false, float phase = 0) => foes.Add(new() { Body = scene.Add(model, x, z, -58, phase), Life = life, Big = big });

    /// <summary>Before the figures move; dt is their time.</summary>
    public void Step(float dt, int frame)
    {
        if (dt > 0)
        {
            // The first blow does not wait for the clip the hero came with.
            if (hero.Ended || next == 0)
            {
                if (next < blows.Length)
                {
                    hero.Play(blows[next].Clip, next == 0 ? 0 : .05f);
                    // Lunges above 1 start with the clip; others stay at 0 until the "swing"
                    // event.
                    lunge = blows[next].Lunge > 1 ? blows[next].Lunge : 0; next++; // a long way needs the run-up too
                }
                else if (wait == 0) { hero.Play("idle"); wait = .001f; }
            }
            if (wait > 0) wait += dt;
            // At most 7 units a second, so a lunge of .5 takes about .07 s. It is used up even
            // when a foe blocks the way, so nothing is left over for later.
            float go = MathF.Min(lunge, dt * 7), free = 9; lunge -= go;
            // Dying foes no longer block. One that is nearer than the gap makes this negative, and
            // the hero stays where he is.
            foreach (var f in foes) if (f.Dying <= 0) free = MathF.Min(free, f.Body.Position.X - (f.Big ? 1.3f : 1.15f) - hero.Position.X);
            hero.Position.X += MathF.Max(MathF.Min(go, free), 0); // stops where the blade lands, not inside the foe
        }
        // Backwards, because foes are taken out of the list on the way.
        for (int i = foes.Count - 1; i >= 0; i--)
        {
            var f = foes[i];
            // Only foes with speed, those just struck, shiver; the shifts of two successive frames
            // cancel out.
            if (dt == 0) { if (f.Speed != default) f.Body.Position.X += frame % 2 == 0 ? .035f : -.035f; continue; }
            f.Body.Position += f.Speed * dt;
            // Sliding fades by a share of the speed, capped at 1 so that a long step cannot turn
            // it round.
            f.Speed.X *= 1 - MathF.Min(1, 5 * dt); f.Speed.Y -= 15 * dt;
            // A resting foe gains only a little fall speed per step, so the limit of 3 keeps dust
            // for real landings. Clearing a slow slide also ends the shiver.
            if (f.Body.Position.Y <= 0) { if (f.Speed.Y < -3) scene.Effects.Play(Blows.Landing, f.Body.Position, scale: .7f); f.Body.Position.Y = 0; f.Speed.Y = 0; if (MathF.Abs(f.Speed.X) < .1f) f.Speed = default; }
            if (f.Dying > 0 && (f.Dying -= dt) <= 0)
            {
                // The first run-out restarts the clock at .16 s, the second removes the foe: .28 +
                // .16 = .44 s in all.
                if (f.Big && !f.Burst) // a boss stands in its own blasts for a moment
                {
                    scene.Effects.Play(Blows.BossDeath, f.Body.Point(Bone.Chest) + new Vector3(0, -.4f, .8f), scale: 1.5f); scene.Effects.PlayOn(Blows.Struck, f.Body, .3f);
                    (f.Burst, f.Dying) = (true, .16f); continue;
                }
                if (!f.Big) scene.Effects.Play(Blows.Death, f.Body.Point(Bone.Chest));
                scene.Effects.StopOn(f.Body); scene.Actors.Remove(f.Body); foes.RemoveAt(i);
            }
            else if (f.Body.Ended && f.Dying <= 0) f.Body.Play("idle");
        }
    }

    void Strike(Blow blow)
    {
        var p = scene.Effects;
        float reach = hero.Model.Reach + 1.35f; bool first = true;
        foreach (var f in foes)
        {
            float far = f.Body.Position.X - hero.Position.X;
            // Left out are foes behind the hero, beyond his reach and already dying; big ones may
            // stand half a unit further off.
            if (far < 0 || far > reach + (f.Big ? .5f : 0) || f.Dying > 0) continue;
            var at = f.Big ? new Vector3(hero.Position.X + hero.Model.Reach * .9f + .4f, 1.2f, f.Body.Position.Z + 1.0f) : f.Body.Point(Bone.Chest) + new Vector3(.02f, .05f, .25f);
            // Only the first foe reached shows the full weight, the others a light hit. Life and
            // push below still go by the true weight.
            p.Hit(f.Body, at, 1, first ? blow.Weight : Weight.Light, blow.Element);
            first = false;
            // A blocked blow shoves the foe a little but costs no life and plays no clip.
            if (blow.Weight == Weight.Blocked) { f.Speed = new(1.2f, 0, 0); continue; }
            // Light takes 1, heavy 2 and the rest 4, so a foe with life 3 falls to a light and a
            // heavy blow.
            f.Life -= blow.Weight == Weight.Light ? 1 : blow.Weight == Weight.Heavy ? 2 : 4;
            float push = blow.Weight == Weight.Light ? 1.6f : blow.Weight == Weight.Heavy ? 3.2f : 5.5f;
            // Big foes take a quarter of the push and stay on the ground; others are lifted by
            // anything above light.
            f.Speed = f.Big ? new(push * .25f, 0, 0) : new(push, blow.Weight == Weight.Light ? 0 : push * .8f, 0);
            f.Body.Play(f.Life <= 0 && !f.Big ? "down" : "hit1");
            if (f.Life <= 0) f.Dying = f.Big ? .28f : .30f;
        }
        // Breaks what stands within 1.4 of a point one unit ahead of the hero, whether or not a
        // foe was hit.
        foreach (var t in scene.Renderer.Stage.Things)
            if (MathF.Abs(t.Position.X - hero.Position.X - 1) < 1.4f) t.Break(new(2.2f, 0, .4f));
        if (blow.Last) p.Impact.Slow(.45f, .35f);
    }
}
