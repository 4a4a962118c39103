using Brightmere.Rules;
using Brightmere.Widgets;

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

    public static void Show(CharacterProperty? fighter, Label attack, Label armor)
    {
        attack.Text = Words.Amount((long)MathF.Round(fighter?.GetAttackPower(false, false, false) ?? 0));
        armor.Text = Words.Amount((long)MathF.Round(fighter?.GetBaseArmorPower(false, false, false) ?? 0));
    }

    /// <summary>The list is opened anew, and players grow.</summary>
    public static void Forget() => known.Clear();
}
