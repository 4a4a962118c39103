namespace Brightmere.ContentBuilder.Sounds;

/// <summary>A region's melody at a walk: what people hum in the market.</summary>
public static class CityTheme
{
    public static Song Play(Arrangement by, Melody melody)
    {
        var (call, home, bridge, answer) = melody;
        var last = by.Second.Sing(home, 2);
        return new("city-" + by.Name, by.Key, by.Tempo, by.Beats, by.Hall, true,
            new Section(call.Chords, 0.76, 0.78, [by.First.Sing(call), .. by.Light]),
            new Section(answer.Chords, 0.78, 0.8, [by.First.Sing(answer), .. by.Light, by.Full[0]]),
            new Section(bridge.Chords, 0.7, 0.8, [by.Third.Sing(bridge), .. by.Light]),
            new Section(home.Chords, 0.82, 0.72,
                [last, by.First.Join(last), .. by.Light, .. by.Full]));
    }
}
