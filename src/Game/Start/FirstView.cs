using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The three heroes in their first town, with the morning going by.</summary>
sealed class FirstView : Component
{
    static readonly (string Figure, string Habit)[] heroes = [("Heroes/Lancer", "lobby2"), ("Heroes/Fighter", "greet"), ("Heroes/Reaper", "lobby3")];

    const string Town = "Nettlewick";

    /// <summary>Reads its files in the background, while the window opens.</summary>
    public static void Prepare()
    {
        Task.Run(() => Places.Load(Town));
        foreach (var (figure, _) in heroes) Task.Run(() => Figures.Load(figure));
    }

    public static void Open()
    {
        var town = Diorama.Open(Town, Viewpoint.City());
        List<(Animation Animation, string Habit)> crew = [];
        for (int i = 0; i < heroes.Length; i++)
            if (town.Add(heroes[i].Figure, (i - 1) * 1.9f, degrees: 172 + 8 * i, clip: "lobby1", phase: i * .7f).Animation is { } animation) crew.Add((animation, heroes[i].Habit));
        float next = 4;
        int turn = 0;
        town.Updated += () =>
        {
            foreach (var (animation, _) in crew) if (!animation.IsPlaying) animation.CrossFade("lobby1", .25f);
            if (Clock.Time < next || crew.Count == 0) return;
            var (body, habit) = crew[turn++ % crew.Count];
            body.CrossFade(habit, .25f);
            next = Clock.Time + 5;
        };
        Preview.Open("UI/Start/FirstView");
    }
}
