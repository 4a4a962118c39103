/*
 * Fills the showcase with entries for the content found among the resources and for the fixed
 * shows of other classes. Register only stores openers under "kind/name"; nothing is built until
 * Showcase.Open calls one. The openers here build a diorama or a sound source, then set what can
 * be chosen or dragged. Figures and effects repeat through a handler on the stage's Updated.
 * Showcase.Add replaces an entry of the same name in any letter case, so the order of registration
 * matters.
 */
using System.Numerics;
using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Registers everything that the content brings along: screens, sprites, figures, places,
/// effects and sounds.</summary>
static class Shows
{
    public static void Register()
    {
        // The name keeps the folders below "UI/", so "UI/Shop/Main" would become
        // "screens/Shop/Main". The showcase's own overlay under "UI/Showing/" is left out.
        foreach (string path in Resources.List("UI/"))
            if (Resources.Has<Template>(path) && path != "UI/styles" && !path.StartsWith("UI/Showing/"))
                Showcase.Add($"screens/{path["UI/".Length..]}", _ => Preview.Open(path));
        Showcase.Add("screens/dialogs", SharedDialogs.Open);
        foreach (string film in Resources.List("intro/").Where(Resources.Has<Film>))
            Showcase.Add($"films/{film["intro/".Length..]}", _ => FilmShow.Open(film));
        // Only the part after the first slash names a tale: "tales/rain/en" would become
        // "films/rain". Of several films in one such folder the last one registered stays.
        foreach (string film in Resources.List("tales/").Where(Resources.Has<Film>))
            Showcase.Add($"films/{film.Split('/')[1]}", _ => FilmShow.Open(film));
        // The name loses "Lobby_", but the scene passed on keeps it: "Scenes/Lobby_Spring" would
        // be "lobby/Spring" and load "Lobby_Spring".
        foreach (string scene in Resources.List("Scenes/Lobby_"))
            Showcase.Add($"lobby/{scene["Scenes/Lobby_".Length..]}", _ => LobbyShow.City(scene["Scenes/".Length..]));
        Showcase.Add("lobby/class", _ => LobbyShow.SelectClass());
        PopupShows.RegisterAll();
        MapShow.Register();
        StageShow.Register();
        Showcase.Add("battle/crowd", _ => BattleBench.Open());
        SkillShow.Register();
        Showcase.Add("battle/hud", HudShow.Open);
        Showcase.Add("battle/result", ResultShow.First);
        Showcase.Add("battle/boss-result", ResultShow.Boss);
        foreach (string atlas in Interface.Sprites.Atlases)
            Showcase.Add($"sprites/{atlas}", show => SpriteSheet.Open(show, atlas));
        // "Heroes/Fighter" becomes "figures/Fighter". Without a slash LastIndexOf gives -1, and
        // the slice from 0 keeps the whole name.
        foreach (string figure in Figures.Names)
            Showcase.Add($"figures/{figure[(figure.LastIndexOf('/') + 1)..]}", show => OpenFigure(show, figure));
        Showcase.Add("figures/costumes", OpenCostumes);
        foreach (string place in Places.Names) Showcase.Add($"places/{place}", show => OpenPlace(show, place));
        foreach (string effect in EffectBook.All.Names) Showcase.Add($"effects/{effect}", _ => OpenEffect(effect));
        // One entry stands for a whole folder below "Sound/", and its clips become the choices.
        foreach (var folder in Resources.List("Sound/").Where(Resources.Has<AudioClip>).GroupBy(s => s.Split('/')[1]))
            Showcase.Add($"sounds/{folder.Key}", show => OpenSounds(show, [.. folder]));
    }

    static void OpenFigure(Show show, string name)
    {
        var stage = Diorama.Open("forest-1", Viewpoint.City());
        var figure = stage.Add(name, 0, degrees: 150);
        // A figure without a shape has no clips to offer, so the show stays without choices.
        if (figure.Shape is not { } shape) return;
        // The highest vertex, scaled, gives the height; tiny figures count as 1.6, so that the
        // view does not come too close.
        float tall = MathF.Max(1.6f, shape.Mesh.NearData.Vertices.Max(v => v.Pos.Y) * shape.Size);
        // The view grows with the figure: for a height of 2 it stands 1.7 high and 6.8 away, and
        // looks at the middle, at 1.
        stage.Look(new(new(0, tall * .7f + .3f, tall * 3.4f), new(0, tall * .5f, 0), 24));
        string playing = "";
        show.Choices = [.. shape.Clips.Keys.Order(StringComparer.Ordinal)];
        show.Choose = clip => { figure.Animation!.Stop(); figure.Animation.CrossFade(playing = clip, .1f); };
        show.Drag = way => figure.Node.Rotate(Vector3.UnitY, -way.X * .5f);
        // Starts the chosen clip again whenever it has run out, so clips that play only once
        // repeat too. Both handlers share the variable playing.
        stage.Updated += () => { if (!figure.Animation!.IsPlaying) figure.Animation.Play(playing); };
    }

    /// <summary>A class in all its costumes side by side, each with another mask.</summary>
    static void OpenCostumes(Show show)
    {
        show.Choices = [.. Figures.Names.Where(name => name.StartsWith("Heroes/"))];
        // Kept outside the handler, so that the next choice can clear away the stage of the last
        // one.
        Diorama? stage = null;
        show.Choose = hero =>
        {
            if (stage != null) EngineObject.DestroyNow(stage.Node);
            stage = Diorama.Open("forest-1", new(new(0, 1.5f, 7.5f), new(0, .72f, 0), 24));
            // The first word of an outfit's key is its costume; Distinct leaves each costume once.
            string[] outfits = [.. Figures.Wardrobe("Figures/" + hero)!.Outfits.Keys],
                costumes = [.. outfits.Select(outfit => outfit.Split(' ')[0]).Distinct()];
            for (int i = 0; i < costumes.Length; i++)
            {
                // Costume 0 takes its outfit 0, costume 1 its outfit 2, costume 2 its outfit 4,
                // which is how the masks differ. Costume i therefore needs at least 2i + 1
                // outfits, or ElementAt throws.
                string outfit = outfits.Where(outfit => outfit.StartsWith(costumes[i])).ElementAt(i * 2);
                // Centres the row on 0: three costumes stand at -1.05, 0 and 1.05.
                stage.Add($"{hero}-{outfit.Replace(' ', '-')}",
                    (i - (costumes.Length - 1) / 2f) * 1.05f, degrees: 150, clip: "calm");
            }
        };
    }

    static void OpenPlace(Show show, string place)
    {
        // A digit at the end marks a battle place, such as "forest-1"; any other name is seen as a
        // city.
        bool city = !char.IsAsciiDigit(place[^1]);
        var stage = Diorama.Open(place, city ? Viewpoint.City() : Viewpoint.Battle(0));
        show.Drag = way => stage.Slide(-way.X * .01f);
    }

    /// <summary>Plays the effect again and again, on a hero if it belongs to a body.</summary>
    static void OpenEffect(string effect)
    {
        var stage = Diorama.Open("forest-1", new(new(0, 1.9f, 9), new(0, .95f, 0), 24));
        var recipe = EffectBook.All[effect];
        // An effect with a duration plays on the hero's body, so he stands in the middle. One
        // without flies to his chest, so he stands 1.2 aside.
        var target = stage.Add("Heroes/Fighter", recipe.Time > 0 ? 0 : 1.2f, degrees: 250);
        float next = 0;
        stage.Updated += () =>
        {
            // While the actor is missing, next stays as it is, so each update tries again.
            if (Clock.Time < next || target.Actor is not { } actor) return;
            float seconds = recipe.Time > 0 ? MathF.Min(recipe.Time, 3) : 0;
            // An effect of 5 seconds is cut to 3 and repeats after 4.4; one without a duration
            // repeats after 1.4.
            next = Clock.Time + seconds + 1.4f;
            if (seconds > 0) World.Effects.PlayOn(recipe, actor, seconds);
            else World.Effects.Play(recipe, new(0, .9f, .2f), to: actor.Point(Bone.Chest));
        };
    }

    static void OpenSounds(Show show, string[] clips)
    {
        var source = new Node("Sound").AddComponent<AudioSource>();
        show.Choices = [.. clips.Select(c => c[(c.LastIndexOf('/') + 1)..])];
        show.Choose = name =>
        {
            // Choices has the order of clips, so a name's index leads back to its full path. The
            // single source is used again for each choice.
            source.Clip = Resources.Load<AudioClip>(clips[Array.IndexOf(show.Choices, name)]);
            source.Play();
        };
    }
}
