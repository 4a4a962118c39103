namespace Brightmere.Engine;

/// <summary>What happens at an event of a component: methods bound by a template and functions added by code,
/// in their order.</summary>
public sealed class Callbacks
{
    readonly record struct Entry(Component? Target, string? Method, object? Value, Action<object?>? Code);
    readonly List<Entry> entries = [];

    public int Count => entries.Count;

    /// <summary>Calls a method of a component by name. Without a value of its own it gets the event's.</summary>
    public void Add(Component target, string method, object? value = null) =>
        entries.Add(new(target, method, value, null));
    public void Add(Action code) => entries.Add(new(null, null, null, _ => code()));
    public void Add(Action<object?> code) => entries.Add(new(null, null, null, code));
    /// <summary>Takes the place of everything bound before.</summary>
    public void Set(Action code) { Clear(); Add(code); }
    public void Clear() => entries.Clear();

    public void Invoke(object? value = null)
    {
        for (int i = 0; i < entries.Count; i++)
        {
            var (target, method, own, code) = entries[i];
            if (code is not null) code(value); else Messages.Call(target!, method!, own ?? value);
        }
    }

    /// <summary>"Class.Method" of each bound method.</summary>
    public IEnumerable<string> Names =>
        entries.Where(e => e.Target is not null).Select(e => $"{e.Target!.GetType().Name}.{e.Method}");
}
