using System.Diagnostics;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Listens to a fight through the mixer itself, without a sound device: how loud are its music and its blows,
/// and what comes after the victory?</summary>
static class SoundBench
{
    const int FrameRate = 60, Seconds = 12;

    static readonly float[] piece = new float[Mixer.Rate / FrameRate * 2];

    public static void Run()
    {
        Mixer.Open();
        (AudioMgr.Inst.EFMVolume, AudioMgr.Inst.BGMVolume) = (1, 1);
        BattleBench.Open();
        Listen(2);
        AudioMgr.Inst.EFMVolume = 0;
        Print("music", Listen(Seconds));
        (AudioMgr.Inst.EFMVolume, AudioMgr.Inst.BGMVolume) = (1, 0);
        Print("blows", Listen(Seconds));
        AudioMgr.Inst.BGMVolume = 1;
        Print("both", Listen(Seconds));
        AudioMgr.Inst.BGMPlayBattleSuccess();
        AudioMgr.Inst.BGMPlayBattleSuccess();
        StageMgr.Inst.BattleEnd();
        for (int i = 0; i < 8; i++) Print($"result, second {i * 2}", Listen(2));
        Mixer.Close();
    }

    static void Print(string what, (double Loudness, double Peak) heard)
    {
        Benchmarks.Print(what, heard.Loudness, "dB");
        Benchmarks.Print(what + ", peak", heard.Peak, "dB");
    }

    /// <summary>Plays at the pace of the clock, as recordings are read meanwhile.</summary>
    static (double Loudness, double Peak) Listen(int seconds)
    {
        double sum = 0, peak = 0;
        var watch = Stopwatch.StartNew();
        for (int i = 0; i < seconds * FrameRate; i++)
        {
            GameLoop.Step(1f / FrameRate);
            Mixer.Mix(piece);
            foreach (float x in piece) (sum, peak) = (sum + x * x, Math.Max(peak, Math.Abs(x)));
            Thread.Sleep(Math.Max(0, (i + 1) * 1000 / FrameRate - (int)watch.ElapsedMilliseconds));
        }
        return (10 * Math.Log10(sum / piece.Length / seconds / FrameRate + 1e-9), 20 * Math.Log10(peak + 1e-9));
    }
}
