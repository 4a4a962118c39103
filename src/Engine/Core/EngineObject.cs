using System.Diagnostics.CodeAnalysis;

namespace Brightmere.Engine;

/// <summary>
/// Base of everything that can be destroyed while others still hold it. A destroyed object equals null:
/// test with == and != only, never with ?., ?? or "is null", which look at the reference.
/// </summary>
public abstract class EngineObject
{
    static int lastId;

    /// <summary>Unique for the whole run.</summary>
    public int InstanceID { get; } = Interlocked.Increment(ref lastId);
    public virtual string Name { get; set; } = "";
    public bool IsDestroyed { get; private protected set; }

    public static bool operator ==(EngineObject? a, EngineObject? b) =>
        ReferenceEquals(a, b) || (a is null || a.IsDestroyed) && (b is null || b.IsDestroyed);
    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);
    public override bool Equals(object? other) => ReferenceEquals(this, other);
    public override int GetHashCode() => InstanceID;
    public override string ToString() => $"{Name} ({GetType().Name})";

    /// <summary>True for an object that is there and not destroyed.</summary>
    public static bool Exists([NotNullWhen(true)] EngineObject? thing) => thing is { IsDestroyed: false };

    /// <summary>Destroys an object, or a single component, at the end of the frame or after game seconds.</summary>
    public static void Destroy(EngineObject? thing, float delay = 0)
    {
        if (Exists(thing)) GameLoop.DestroyLater(thing, delay);
    }

    /// <summary>Destroys at once; the destroy callbacks have run when this returns.</summary>
    public static void DestroyNow(EngineObject? thing) { if (Exists(thing)) thing.Release(); }

    internal abstract void Release();
}
