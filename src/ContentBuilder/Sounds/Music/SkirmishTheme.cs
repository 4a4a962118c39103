namespace Brightmere.ContentBuilder.Sounds;

/// <summary>The battles' other tune: the region's call again, but it stamps where the first one gallops.</summary>
public static class SkirmishTheme
{
    /// <param name="stamp">The region's call, stamped, which then goes its own way.</param>
    public static Song Play(Arrangement by, Strain stamp, Melody melody)
    {
        var full = by.Second.Sing(stamp, 3);
        return new("skirmish-" + by.Name, by.Key, by.Tempo * 0.9, by.Beats, by.Hall, true,
            new Section(stamp.Chords, 0.8, 0.86, [by.Second.Sing(stamp, 1), .. by.Light]),
            new Section(stamp.Chords, 0.84, 0.92, [by.First.Sing(stamp, 1), .. by.Light, by.Full[0]]),
            new Section(melody.Bridge.Chords, 0.8, 0.9,
                [by.Third.Sing(melody.Bridge, 1), .. by.Light, BattleTheme.Swell(by)]),
            new Section(stamp.Chords, 0.95, 0.95,
                [full, by.First.Join(full), .. by.Light, .. by.Full, BattleTheme.Crash(by)]),
            new Section(melody.Home.Chords, 0.85, 0.9, [by.Third.Sing(melody.Home, 1), .. by.Light, by.Full[0]]));
    }
}
