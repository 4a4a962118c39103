using System.Collections.Concurrent;
using System.Reflection;

namespace Brightmere.Engine;

/// <summary>Finds methods of components by name, private and inherited ones too, once for each type.</summary>
public static class Messages
{
    sealed class Handler(MethodInfo method)
    {
        public readonly Type? Takes = method.GetParameters() is [var p, ..] ? p.ParameterType : null;
        readonly MethodInvoker invoker = MethodInvoker.Create(method);
        readonly Action<object>? plain = method is { IsGenericMethod: false } && method.GetParameters().Length == 0 && method.ReturnType == typeof(void)
            ? (Action<object>)typeof(Handler).GetMethod(nameof(Bind), BindingFlags.NonPublic | BindingFlags.Static)!.MakeGenericMethod(method.DeclaringType!).Invoke(null, [method])! : null;

        static Action<object> Bind<T>(MethodInfo method) where T : class
        {
            var call = method.CreateDelegate<Action<T>>();
            return target => call((T)target);
        }

        public object? Invoke(object target, object? value)
        {
            if (plain is not null) { plain(target); return null; }
            return Takes is null ? invoker.Invoke(target) : invoker.Invoke(target, Fit(value));
        }

        public bool Accepts(object? value) => Takes is null ? value is null : value is null ? !Takes.IsValueType : Takes.IsInstanceOfType(value);

        object? Fit(object? value)
        {
            var type = Nullable.GetUnderlyingType(Takes!) ?? Takes!;
            if (value is null) return Takes!.IsValueType ? Activator.CreateInstance(Takes) : null;
            if (type.IsInstanceOfType(value)) return value;
            if (type.IsEnum) return Enum.ToObject(type, value);
            return value is IConvertible && typeof(IConvertible).IsAssignableFrom(type) ? Convert.ChangeType(value, type, System.Globalization.CultureInfo.InvariantCulture) : value;
        }
    }

    static readonly ConcurrentDictionary<(Type, string), Handler[]> handlers = [];

    public static bool Has(Type type, string method) => Find(type, method).Length > 0;

    /// <summary>Calls a method if there is one; a routine method is started as a routine. False without a receiver.</summary>
    public static bool Call(Component target, string method, object? value)
    {
        if (target.IsDestroyed || Choose(target.GetType(), method, value) is not { } handler) return false;
        try { if (handler.Invoke(target, value) is IEnumerator<Wait> steps) target.StartRoutine(steps); }
        catch (Exception e) when (!GameLoop.Strict) { Log.Error($"{target.GetType().Name}.{method} on {target.Node.Name}: {e}"); }
        return true;
    }

    /// <summary>The same with any number of values, as clips have them.</summary>
    public static bool CallWith(Component target, string method, object[] values)
    {
        if (values.Length <= 1) return Call(target, method, values.Length == 0 ? null : values[0]);
        for (var t = target.GetType(); t != typeof(Component) && t is not null; t = t.BaseType)
            foreach (var m in t.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (m.Name == method && m.GetParameters() is var wanted && wanted.Length == values.Length)
                {
                    m.Invoke(target, [.. values.Select((v, i) => wanted[i].ParameterType.IsEnum ? Enum.ToObject(wanted[i].ParameterType, Convert.ToInt32(v)) : Convert.ChangeType(v, wanted[i].ParameterType))]);
                    return true;
                }
        return false;
    }

    internal static object? Get(Component target, string method, object? value) => Choose(target.GetType(), method, value)?.Invoke(target, value);

    static Handler? Choose(Type type, string method, object? value)
    {
        var found = Find(type, method);
        if (found.Length <= 1) return found.Length == 0 ? null : found[0];
        foreach (var handler in found) if (handler.Accepts(value)) return handler;
        return found[0];
    }

    static Handler[] Find(Type type, string name)
    {
        if (handlers.TryGetValue((type, name), out var known)) return known;
        var found = new List<MethodInfo>();
        for (var t = type; t is not null && t != typeof(object); t = t.BaseType)
            foreach (var m in t.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (m.Name == name && m.GetParameters().Length <= 1 && !found.Any(f => f.GetBaseDefinition() == m.GetBaseDefinition())) found.Add(m);
        return handlers[(type, name)] = [.. found.Select(m => new Handler(m))];
    }
}
