using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>A hero who stands somewhere outside a battle: his body, and the clips that he plays by himself.</summary>
public abstract class StandingHero : Component
{
    private protected Node? _baseBodyTrans;
    private protected Animation? _animation;

    /// <summary>Seconds in which one clip passes into the next.</summary>
    private protected abstract float Blend { get; }

    /// <summary>Takes the old body away and makes that of a class in a costume; null when there is none.</summary>
    private protected Node? MakeBody(CHARACTERCLASS charClass, string skin)
    {
        if (_baseBodyTrans != null) DestroyNow(_baseBodyTrans);
        (_baseBodyTrans, _animation) = (null, null);
        string path = $"{GlobalFunction.MakeSkinResourcePath(charClass)}/{skin}";
        if (ContentPackMgr.LoadAsset<Template>("content/resources/" + path, path, Template.Extension, false,
            ContentPackGroup.Normal) is { } template && ResourceMgr.LoadTemplateObject(template, true) is { } body)
            return body;
        Log.Warning($"{Node.Name} has no body {path}.");
        return null;
    }

    private protected void FindAnimation() =>
        _animation = _baseBodyTrans!.GetComponentInChildren<Animation>(includeInactive: true);

    private protected void PlayOnly(IEnumerator<Wait> next)
    {
        StopAllRoutines();
        StartRoutine(next);
    }

    /// <summary>Plays one of the clips after another, as long as there are any.</summary>
    private protected IEnumerator<Wait> Idle(List<string> names)
    {
        if (names.Count == 0) yield break;
        while (_baseBodyTrans == null) yield return Wait.Frame;
        if (_animation == null) FindAnimation();
        while (Draw(names) is { } clip) yield return Play(clip);
    }

    /// <summary>One of the names that the body has a clip for; null when it has none.</summary>
    private protected string? Draw(List<string> names)
    {
        if (_animation == null) return null;
        var known = names.FindAll(name => _animation[name] is not null);
        return known.Count > 0 ? known[RandomNumber.Inst.Next(0, known.Count - 1)] : null;
    }

    private protected Wait Play(string clip)
    {
        _animation!.Rewind(clip);
        _animation.CrossFade(clip, Blend);
        return Wait.Seconds(_animation.Length(clip));
    }
}
