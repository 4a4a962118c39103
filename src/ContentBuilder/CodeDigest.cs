using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Security.Cryptography;
using System.Text;

namespace Brightmere.ContentBuilder;

/// <summary>
/// What a piece of code does, as a number: it changes when a method that the code calls, a constant, or a value that it
/// was given changes. Other names, comments, and code that it doesn't reach change nothing.
/// </summary>
public sealed class CodeDigest
{
    readonly Dictionary<object, int> seen = new(Same.Instance);
    readonly Queue<MemberInfo> waiting = [];
    readonly IncrementalHash hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);

    CodeDigest() { }

    /// <summary>True when the code asks the member for its value, somewhere.</summary>
    public static (string Digest, bool Reaches) Of(Delegate code, MethodInfo member)
    {
        var walk = new CodeDigest();
        walk.Value(code);
        while (walk.waiting.TryDequeue(out var next))
        {
            var part = CodeParts.Of(next);
            walk.Text(part.Text);
            foreach (var use in part.Uses) walk.Member(use);
        }
        return (Convert.ToHexString(walk.hash.GetHashAndReset()), walk.seen.ContainsKey(member));
    }

    void Text(string text) => hash.AppendData(Encoding.UTF8.GetBytes(text + "\n"));

    /// <summary>Members and objects are told apart by when they were met first,
    /// so that their names don't count.</summary>
    bool IsNew(object thing)
    {
        bool isNew = seen.TryAdd(thing, seen.Count);
        Text("#" + seen[thing]);
        return isNew;
    }

    void Member(MemberInfo member) { if (IsNew(member)) waiting.Enqueue(member); }

    void Value(object? value)
    {
        switch (value)
        {
            case null: Text("null"); return;
            case string or decimal or Enum or Type: Text(value.ToString()!); return;
            case double number: Text(number.ToString("R")); return;
            case float number: Text(number.ToString("R")); return;
        }
        var type = value.GetType();
        if (type.IsPrimitive) { Text(value.ToString()!); return; }
        if (!type.IsValueType && !IsNew(value)) return;
        if (value is Delegate call)
        {
            Value(call.Target);
            Member(CodeParts.Plain(call.Method));
        }
        else if ((type.IsArray || !CodeParts.IsOwn(type)) && value is IEnumerable items)
            foreach (object? item in items) Value(item);
        else
        {
            if (CodeParts.IsOwn(type)) Member(CodeParts.Plain(type));
            for (var level = type; level is not null && level != typeof(object); level = level.BaseType)
                foreach (var field in level.GetFields(CodeParts.Declared & ~BindingFlags.Static))
                    Value(field.GetValue(value));
        }
    }

    /// <summary>Objects by reference, members by what they are.</summary>
    sealed class Same : IEqualityComparer<object>
    {
        public static readonly Same Instance = new();
        public new bool Equals(object? a, object? b) => ReferenceEquals(a, b) || a is MemberInfo && a.Equals(b);
        public int GetHashCode(object thing) =>
            thing is MemberInfo ? thing.GetHashCode() : RuntimeHelpers.GetHashCode(thing);
    }
}
