/*
 * Bind adds one handler to an actor's Happened event, which plays effects by the event's name;
 * other names do nothing. Each call adds another handler, so binding an actor twice plays
 * everything twice.
 */
namespace Brightmere.Engine;

/// <summary>Answers the events of a figure's clips with effects: trails, dust, landings, anger.</summary>
public static class ClipEffects
{
    public static void Bind(Actor a, EffectPlayer effects)
    {
        var model = a.Model;
        var blade = model.Blade == Blade.Sword ? TrailStyle.Sword : model.Blade == Blade.Spear
            ? TrailStyle.Spear : TrailStyle.Scythe;
        // Built once for the actor; a swing only varies it.
        var style = blade with { Color = model.Trail };
        a.Happened += e =>
        {
            switch (e)
            {
                case "swing":
                    // Without reach or a trail colour there is no trail. Edge is read at each
                    // swing, so a change shows from the next one: a Wide of 1.5 makes the trail
                    // half as wide again, and 0 leaves the model's style.
                    if (model.Reach > 0 && model.Trail != 0)
                        effects.Trails.Start(a, a.Edge.Wide > 0
                            ? style with { Color = a.Edge.Color, Width = style.Width * a.Edge.Wide } : style);
                    break;
                case "rest": effects.Trails.Stop(a); break;
                case "step": effects.Play(EffectBook.All["step"], a.Position); break;
                case "dash": effects.Play(EffectBook.All["dash"], a.Position); break;
                case "land": effects.Play(EffectBook.All["landing"], a.Position, scale: .7f); break;
                case "thud": effects.Play(EffectBook.All["fall"], a.Position, scale: .7f); break;
                // Shines at four fifths of the weapon's reach.
                case "glint": effects.Play(EffectBook.All["weapon glint"], a.OnWeapon(model.Reach * .8f)); break;
                case "angry":
                    a.Enrage();
                    effects.PlayOn(EffectBook.All["outburst"], a);
                    effects.PlayOn(EffectBook.All["rage"], a);
                    break;
            }
        };
    }
}
