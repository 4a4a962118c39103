using System.Numerics;
using System.Runtime.InteropServices;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Finds living characters of a list by where they stand. Searches for many give null when they
/// find nobody.</summary>
static class Targets
{
    /// <summary>Farther than anything on a stage.</summary>
    public const float Far = 99999;

    static readonly Comparison<TargetInfo> byDistance = (a, b) => a.Distance.CompareTo(b.Distance);

    static bool CanBeHit(CommonChar character) =>
        character != null && !character.IsDead() && !(character is NPC monster && monster.IsFriend);

    /// <summary>The nearest one closer than a distance; with a direction only of those that lie that way.
    /// Of equally near ones the first.</summary>
    public static T? Nearest<T>(List<T> characters, Vector3 pos, float distance, Vector3? dir = null)
        where T : CommonChar
    {
        T? nearest = null;
        float least = Far;
        foreach (var character in characters)
        {
            if (!CanBeHit(character)) continue;
            var way = character.Node.Position - pos;
            float length = way.Length();
            if (length >= distance || length >= least
                || dir is { } wanted && Vector3.Dot(Geometry.Unit(wanted), Geometry.Unit(way)) <= 0)
                continue;
            (nearest, least) = (character, length);
        }
        return nearest;
    }

    // Searches for many add to a list and make one only when they find somebody.

    /// <summary>Those whose body touches a box. Without a place to measure from,
    /// the distances count from the box's own centre.</summary>
    public static void InCollider<T>(ref List<TargetInfo>? found, List<T> characters, BoxCollider collider,
        Vector3? pos) where T : CommonChar
    {
        foreach (var character in characters)
            if (CanBeHit(character) && character.CharCollider.Bounds.Intersects(collider.Bounds))
                Add(ref found, character, Vector3.Distance(pos ?? collider.Center, character.Node.Position));
    }

    public static void InRange<T>(ref List<TargetInfo>? found, List<T> characters, Vector3 pos, float range)
        where T : CommonChar
    {
        foreach (var character in characters)
            if (CanBeHit(character) && Vector3.Distance(pos, character.Node.Position) is var distance
                && distance <= range)
                Add(ref found, character, distance);
    }

    public static void InMainCamera<T>(ref List<TargetInfo>? found, List<T> characters) where T : CommonChar
    {
        if (Camera.Main is not { } camera) return;
        foreach (var character in characters)
            if (CanBeHit(character)
                && camera.WorldToViewport(character.Node.Position) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 })
                Add(ref found, character, 0);
    }

    /// <summary>Those whose body a missile at a place would reach. One that is inside a body already
    /// doesn't hit it.</summary>
    public static void ByProjectile<T>(ref List<TargetInfo>? found, List<T> characters, Vector3 pos, float radius)
        where T : CommonChar
    {
        foreach (var character in characters)
            if (CanBeHit(character) && character.CharCollider.Bounds is var body
                && body.Distance(pos, Geometry.Unit(body.Center - pos)) is { } distance
                && distance <= radius)
                Add(ref found, character, distance);
    }

    static void Add(ref List<TargetInfo>? found, CommonChar character, float distance) =>
        (found ??= []).Add(new(character, character.Node.Position, distance));

    /// <summary>Puts the nearest first, of all or of those that were found last. Gives null for nobody.</summary>
    public static List<TargetInfo>? Sorted(List<TargetInfo>? found, int from = 0)
    {
        if (found is not { Count: > 0 }) return null;
        CollectionsMarshal.AsSpan(found)[from..].Sort(byDistance);
        return found;
    }
}
