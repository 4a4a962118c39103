/*
 * Checks sources and mixer with clips of constant level, so that the height of a sample tells how
 * loud a sound is in the mix. Time passes in two ways: Frames moves the clock that a source's Time
 * follows, while Mixed pulls sound out of the mixer and so plays its voices on. The mixer is
 * static, so Dispose closes it after each test, before the base class cleans up.
 */
using System.Numerics;

namespace Brightmere.Engine.Tests;

public class AudioTests : EngineTest
{
    const int Rate = Mixer.Rate;

    static AudioClip Tone(double seconds, int level = 8000, string name = "tone") =>
        new(name, new AudioTake([.. Enumerable.Repeat((short)level, (int)(seconds * Rate))], 1, Rate));
    static AudioSource Source(AudioClip clip, bool loop = false, float fade = 0)
    {
        var source = new Node("speaker").AddComponent<AudioSource>();
        (source.Clip, source.Loop, source.Fade) = (clip, loop, fade);
        return source;
    }
    /// <summary>
    /// Gives interleaved stereo: frame n has its left sample at 2n and its right one at 2n + 1, so
    /// heard[2000] is the left ear at frame 1000.
    /// </summary>
    static float[] Mixed(double seconds)
    {
        var buffer = new float[2 * (int)(seconds * Rate)];
        Mixer.Mix(buffer);
        return buffer;
    }

    public override void Dispose() { Mixer.Close(); base.Dispose(); }

    [Theory, InlineData(false), InlineData(true)]
    public void A_source_follows_the_clock_with_and_without_a_device(bool device)
    {
        if (device) Mixer.Open();
        var source = Source(Tone(2));
        Assert.False(source.IsPlaying);
        source.Play();
        Clock.Scale = 0; // music goes on while the game stands still
        Frames(10, .1f);
        Assert.True(source.IsPlaying);
        Assert.Equal(1, source.Time, 3);
        source.Pause();
        Frames(30, .1f);
        Assert.False(source.IsPlaying);
        source.Resume();
        Assert.Equal(1, source.Time, 3);
        // At double pitch four frames of .1 add .8, which gives 1.8; two more would reach 2.2,
        // past the end at 2. Looped, eleven frames give 2.2 as well, which wraps to .2.
        source.Pitch = 2;
        Frames(4, .1f);
        Assert.Equal(1.8, source.Time, 3);
        Frames(2, .1f);
        Assert.False(source.IsPlaying);
        source.Resume();
        Assert.False(source.IsPlaying);
        source.Pitch = 2; // what has ended doesn't come back
        Assert.False(source.IsPlaying);

        source.Loop = true;
        source.Play();
        Frames(11, .1f);
        Assert.True(source.IsPlaying);
        Assert.Equal(.2, source.Time, 3);
        source.Node.SetActive(false);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Sound_goes_on_by_itself_until_it_is_closed_whoever_takes_it()
    {
        AudioDevice.Open("Test");
        Source(Tone(.1, level: 0)).Play();
        Assert.Equal(1, Mixer.Count);
        // The test doesn't call Mix, so the count falls to zero only if the opened device pulls
        // the sound out in the background.
        Assert.True(SpinWait.SpinUntil(() => Mixer.Count == 0, TimeSpan.FromSeconds(20)), "nobody mixes");
        AudioDevice.Rest(true); // a window that is closed while it is minimised
        AudioDevice.Close();
        Assert.False(Mixer.Running);
    }

    [Fact]
    public void The_mix_holds_what_plays_and_nothing_else()
    {
        Mixer.Open();
        var source = Source(Tone(.1));
        source.Volume = .5f;
        source.Play();
        float[] heard = Mixed(.2);
        Assert.Equal(.5 * 8000 / 32768, heard[2000], 3);
        Assert.Equal(0, heard[^1]);
        Assert.Equal(0, Mixer.Count);
        source.Clip = Tone(1);
        source.Play(from: .9f);
        heard = Mixed(.2);
        Assert.True(heard[2000] > 0 && heard[^1] == 0, "a tenth is left to be heard");

        new Node("ears").AddComponent<AudioListener>();
        AudioSource.PlayAt(Tone(1), new Vector3(5, 0, 0));
        heard = Mixed(.05);
        Assert.True(heard[1001] > 2 * heard[1000], "what lies to the right is heard on the right");
        // Too far off to be heard, so it takes no voice: the one counted is the tone at 5. Mixing
        // two seconds then plays that one out, or its level would spoil the measurement below.
        AudioSource.PlayAt(Tone(1), new Vector3(500, 0, 0));
        Assert.Equal(1, Mixer.Count);
        Mixed(2);

        var blow = Tone(.5, 1000);
        for (int i = 0; i < 20; i++) AudioSource.PlayAt(blow, default);
        // Twenty times 1000 / 32768 would be .61; the sum must stay between one blow (.031) and
        // four (.122).
        Assert.InRange(Mixed(.1)[^1], 1000f / 32768, 4000f / 32768); // twenty struck in one frame
    }

    [Fact]
    public void Exchanged_music_cross_fades_without_a_gap_or_a_peak()
    {
        Mixer.Open();
        var music = Source(Tone(3), loop: true, fade: 1);
        music.Play();
        Mixed(2);
        music.Clip = Tone(3, name: "other");
        music.Play();
        float[] heard = Mixed(1.5);
        // One tone alone gives .244. Fades whose shares add up to 1 keep that level and
        // equal-power ones rise to .345, while a gap or a doubled .488 falls outside.
        Assert.All(heard, x => Assert.InRange(x, .24f, .36f));
        Assert.Equal(1, Mixer.Count);
    }

    [Fact]
    public void Held_music_fades_away_and_comes_back_where_it_was()
    {
        Mixer.Open();
        var louder = new short[4 * Rate];
        // On a rising ramp the level tells the position in the clip.
        for (int i = 0; i < louder.Length; i++) louder[i] = (short)(i / 10);
        var music = Source(new("louder", new AudioTake(louder, 1, Rate)), loop: true, fade: .5f);
        music.Play();
        double before = Mixed(2)[^1];
        Frames(20, .1f);
        music.Pause();
        float[] heard = Mixed(1);
        Assert.Equal(before, heard[0], 2);
        Assert.Equal(0, heard[^1]);
        music.Resume();
        heard = Mixed(1);
        Assert.Equal(0, heard[0], 2);
        // Held at 2 s, the music goes on from there for one second: 3 / 2 = 1.5 times the level.
        // If the half second of fading out counted, it would be 3.5 / 2 = 1.75.
        Assert.Equal(before * 1.5, heard[^1], 2);
        music.Pause();
        music.Stop();
        Mixed(1);
        Assert.Equal(0, Mixer.Count);
    }

    [Fact]
    public void A_crowd_of_sounds_neither_distorts_nor_silences_music_and_heavy_blows()
    {
        Mixer.Open();
        // Together they reach 38000 / 32768 = 1.16, too much even before the steps are added.
        AudioSource music = Source(Tone(60), loop: true), blow = Source(Tone(60, 30000));
        music.Play();
        blow.Play();
        Mixed(.01);
        var step = Tone(60, 500);
        for (int i = 0; i < 200; i++) AudioSource.PlayAt(step, default);
        Assert.All(Mixed(.5), x => Assert.InRange(x, -1, 1));
        Assert.True(Mixer.Count < 200);
        int all = Mixer.Count;
        blow.Stop();
        music.Stop();
        Mixed(.05);
        // Both voices leave the count, which shows that the crowd hadn't pushed them out; tones of
        // 60 s don't end by themselves here.
        Assert.Equal(all - 2, Mixer.Count);
    }

    [Fact]
    public void Starting_and_mixing_sounds_allocates_nothing()
    {
        Mixer.Open();
        var source = Source(new AudioClip("hit", new AudioTake(new short[200], 1, Rate),
            new AudioTake(new short[200], 1, Rate)));
        var buffer = new float[1024];
        long before = 0;
        for (int i = 0; i < 200; i++)
        {
            // The first hundred rounds are a warm-up, so that one-time allocations stay out of the
            // count.
            if (i == 100) before = GC.GetAllocatedBytesForCurrentThread();
            source.Play();
            AudioSource.PlayAt(source.Clip, default, .5f);
            Mixer.Mix(buffer);
        }
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
