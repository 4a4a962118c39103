using Brightmere.Rules;

namespace Brightmere.Game;

/// <summary>How strong other players are who stand at mines. Each is asked for once,
/// not whenever his row is drawn.</summary>
static class GuardStrength
{
    static readonly Dictionary<long, CharacterProperty> known = [];

    public static CharacterProperty? Of(long userIdx)
    {
        if (known.TryGetValue(userIdx, out var strength)) return strength;
        if (ItemMgr.GetOtherUserCharProp(userIdx) is not { } asked) return null;
        return known[userIdx] = asked;
    }

    /// <summary>The list is opened anew, and players grow.</summary>
    public static void Forget() => known.Clear();
}
