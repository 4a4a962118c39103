namespace Brightmere.GameData;

/// <summary>The game's random source. Whole numbers include both bounds. Any thread may draw.</summary>
public sealed class RandomNumber : Singleton<RandomNumber>
{
    readonly Lock gate = new();
    Random _rand = new((int)DateTime.Now.Ticks);

    /// <summary>Starts the sequence anew, so that a scripted play repeats exactly.</summary>
    public void Seed(int seed) { lock (gate) _rand = new Random(seed); }

    public int Next() { lock (gate) return _rand.Next(); }
    public int Next(int min, int max) { lock (gate) return (int)_rand.NextInt64(min, max + 1L); }

    /// <summary>Draws a number that isn't among the excepted ones, which must be distinct and in the range;
    /// sorts them.</summary>
    public int Next(int min, int max, int[] excepts)
    {
        Array.Sort(excepts);
        int drawn = Next(min, max - excepts.Length);
        foreach (int except in excepts) if (drawn >= except) drawn++;
        return drawn;
    }

    /// <summary>From 0, included, to 1, excluded.</summary>
    public float NextFloat() { lock (gate) return _rand.NextSingle(); }
    public float NextFloat(float min, float max) => min + (max - min) * NextFloat();
}
