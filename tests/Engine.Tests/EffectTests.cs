/*
 * Checks the life of effects by counting their particles, which the player calls Bits. Some tests
 * drive an EffectPlayer of their own through Run; others go through ParticleSystem components,
 * which play in World.Effects and move on with Frames. The recipes are simple enough for the
 * counts to be worked out by hand. Components find a recipe by name in the static EffectBook, so
 * the constructor fills it before each test.
 */
using System.Numerics;

namespace Brightmere.Engine.Tests;

public class EffectTests : EngineTest
{
    /// <summary>
    /// A negative Time lets it run until it is stopped.
    /// </summary>
    static readonly Recipe fountain =
        new("fountain", new Layer(Form.Sprite, Shape.Glow, .1f, .5f, 1) { Rate = 60, Vary = 0 }) { Time = -1 };
    static readonly Recipe hit = new("heavy hit",
        new Layer(Form.Sprite, Shape.Burst, .5f, .1f, 1),
        new Layer(Form.Dart, Shape.Streak, .1f, .3f, 1) { Count = 10, Burst = 4, BurstTo = 10, Fall = 12 });
    static readonly Recipe cloud = new("Poison Cloud",
        new Layer(Form.Flat, Shape.Ring, 1, 0, 1),
        new Layer(Form.Sprite, Shape.Puff, .3f, .8f, 1) { Rate = 12, Around = .5f })
    { Time = 2 };

    public EffectTests() => EffectBook.All = new("effect", r => r.Name, [hit, cloud]);

    /// <summary>
    /// Moves on in steps of .01 real seconds; game scales the game's share of each step, so 0 means
    /// that the game stands still.
    /// </summary>
    static void Run(EffectPlayer player, float seconds, float game = 1)
    {
        for (float t = 0; t < seconds; t += .01f) player.Update(.01f * game, .01f);
    }

    [Fact]
    public void A_stopped_effect_lets_its_last_particles_live_and_a_cleared_one_takes_only_its_own()
    {
        var player = new EffectPlayer();
        EffectId a = player.Play(fountain, default), b = player.Play(fountain, default);
        Run(player, 1);
        int both = player.Bits;
        player.Stop(a);
        Run(player, .3f);
        Assert.False(player.IsPlaying(a));
        Assert.True(player.IsAlive(a));
        // At 60 a second and half a second of life each fountain keeps about 30 bits. After .3 s
        // some 12 of the stopped one are left, so about 42 of 60 fly.
        Assert.InRange(player.Bits, both / 2 + 5, both - 5);
        Run(player, .4f);
        Assert.False(player.IsAlive(a));
        var c = player.Play(fountain, default); // takes the free place
        Assert.Equal(a.Slot, c.Slot);
        player.Stop(a); // the old name is stale
        player.Mute(b, true);
        // This is longer than a bit lives, so those of the muted fountain are gone and the count
        // is that of c alone. Muted, b is still alive at the end.
        Run(player, .6f);
        Assert.True(player.IsPlaying(c));
        Assert.InRange(player.Bits, both / 2 - 2, both / 2 + 2);
        player.Clear(c);
        Assert.Equal(0, player.Bits);
        Assert.True(player.IsAlive(b));
    }

    [Fact]
    public void Of_several_that_one_blow_strikes_only_the_first_shows_all_of_it()
    {
        var player = new EffectPlayer();
        var blow = hit with { Again = new("struck too", new Layer(Form.Sprite, Shape.Cut, .5f, .1f, 1)) };
        player.Play(blow, default);
        // One burst and ten darts make 11. A second blow at the same moment, though one unit away,
        // adds just the single bit of Again; half a second later the full effect is shown once
        // more.
        Assert.Equal(11, player.Bits);
        player.Play(blow, Vector3.UnitX);
        Assert.Equal(12, player.Bits);
        Run(player, .5f);
        player.Play(blow, default);
        Assert.Equal(11, player.Bits);
    }

    [Fact]
    public void Sparks_creep_on_for_a_moment_when_time_stops_then_only_real_time_moves()
    {
        var player = new EffectPlayer();
        var still = player.Play(fountain, default);
        Run(player, .5f, game: 0);
        int waiting = player.Bits;
        // The creeping has ended within the first half second, so the count must now stand still:
        // no bit is born and none dies.
        Run(player, 2, game: 0);
        Assert.Equal(waiting, player.Bits);
        player.Clear(still);
        player.Play(fountain, default, realTime: true);
        Run(player, .4f, game: 0);
        Assert.True(player.Bits > 15);
    }

    [Fact]
    public void A_battle_full_of_effects_allocates_nothing()
    {
        var player = new EffectPlayer();
        // A first fight warms the player up, so that what it allocates once stays out of the
        // count.
        Fight(200);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Fight(400);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.True(player.Bits > 50);

        void Fight(int frames)
        {
            for (int i = 0; i < frames; i++)
            {
                if (i % 5 == 0) player.Play(hit, new(i % 7, 1, 0));
                if (i % 9 == 0) player.Play(cloud, new(i % 7, 1, 0));
                player.Update(1 / 60f, 1 / 60f);
            }
        }
    }

    [Fact]
    public void A_pooled_object_starts_its_effect_anew()
    {
        var node = new Node("flash") { LocalPosition = new(1, 2, 3) };
        var system = node.AddComponent<ParticleSystem>();
        // The recipe is called "Poison Cloud": the lookup overlooks case and takes a hyphen for a
        // space. An unknown name throws as soon as it is set.
        system.Effect = "poison-cloud";
        system.Play();
        Frames(60);
        Assert.False(system.IsStopped);
        Assert.True(system.Length > 1.6f && system.StartLifetime > .5f);
        Frames(200);
        Assert.False(system.IsAlive);
        system.Play();
        Frames(10);
        node.SetActive(false); // parked
        Assert.Equal(0, World.Effects.Bits);
        // Switching the node on starts the effect by itself, without another Play.
        node.SetActive(true);
        Frames(30);
        Assert.True(system.IsAlive);
        Assert.Throws<KeyNotFoundException>(() => system.Effect = "no such thing");
    }

    [Fact]
    public void Sparks_outlive_an_object_that_lets_them_go()
    {
        var node = new Node("hit");
        var system = node.AddComponent<ParticleSystem>();
        system.Effect = "heavy hit";
        system.Play();
        Frames(2);
        int flying = World.Effects.Bits;
        // Has to come before the node is switched off, which would otherwise clear the bits at
        // once, as it does for a parked object.
        system.LetGo();
        node.SetActive(false);
        Assert.Equal(flying, World.Effects.Bits);
        Frames(90);
        Assert.Equal(0, World.Effects.Bits);
    }

    [Fact]
    public void Night_falls_round_great_magic_and_lifts_after_it()
    {
        var player = new EffectPlayer();
        player.Play(new("dark", new Layer(Form.Sprite, Shape.Glow, 1, .1f, 1)) { Time = .5f, Dusk = .8f }, default);
        Run(player, .4f);
        // The dusk has reached its full depth before the effect's half second is over, and later
        // it returns to exactly 0.
        Assert.Equal(.8f, player.Dusk);
        Run(player, 1);
        Assert.Equal(0, player.Dusk);
    }
}
