using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Plays a film alone, again and again.</summary>
static class FilmShow
{
    public static void Open(string path)
    {
        if (Resources.Load<Template>("UI/Controls/pnl_IntroMovie") is not { } template) return;
        var player = template.Instantiate(new Node("Interface").AddComponent<UIRoot>().Node)
            .GetComponent<MoviePlayer>()!;
        player.SetUrl(path);
        player.StopLooping();
        player.SetExtraInfo("");
        // heroes' films are too short for the words beside them, which belong to the first one
        if (path.EndsWith("_intro_skill", StringComparison.OrdinalIgnoreCase)
            && player.Node.FindDeep("words") is { } words) words.SetActive(false);
        player.StartRoutine(Run(player));
    }

    static IEnumerator<Wait> Run(MoviePlayer player)
    {
        while (!player.Initialized) yield return Wait.Frame;
        while (true)
        {
            player.Play();
            while (player.IsPlaying) yield return Wait.Frame;
            yield return Wait.Seconds(1);
        }
    }
}
