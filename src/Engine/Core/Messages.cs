/*
 * Calls component methods by name through reflection, so that senders need no compile-time tie to
 * the receiver. Call and Get go through Choose, which picks among the handlers that Find collects
 * and caches for a type and name; the chosen Handler converts the value and invokes. CallWith
 * hands zero or one value to Call and looks up longer lists itself. Outside strict mode, Call and
 * CallWith log a handler's exception, while Get lets it through.
 */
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
        /// <summary>
        /// A void method without parameters gets a typed delegate, which skips reflection on later
        /// calls; the rest go through the invoker.
        /// </summary>
        readonly Action<object>? plain = method is { IsGenericMethod: false } && method.GetParameters().Length == 0
            && method.ReturnType == typeof(void)
            ? (Action<object>)typeof(Handler).GetMethod(nameof(Bind), BindingFlags.NonPublic | BindingFlags.Static)!
                .MakeGenericMethod(method.DeclaringType!).Invoke(null, [method])!
            : null;

        static Action<object> Bind<T>(MethodInfo method) where T : class
        {
            var call = method.CreateDelegate<Action<T>>();
            return target => call((T)target);
        }

        public object? Invoke(object target, object? value)
        {
            if (plain is not null) { plain(target); return null; }
            return Takes is null ? invoker.Invoke(target) : invoker.Invoke(target, Fit(value, Takes));
        }

        /// <summary>
        /// Without a parameter only null fits. With Hit() and Hit(int), null picks Hit() because an
        /// int can't be null, and 5 picks Hit(int).
        /// </summary>
        public bool Accepts(object? value) =>
            Takes is null ? value is null : value is null ? !Takes.IsValueType : Takes.IsInstanceOfType(value);

        /// <summary>A value as a parameter of that type takes it.</summary>
        public static object? Fit(object? value, Type wanted)
        {
            // A missing value becomes the type's default, such as 0 for int, since null can't fill
            // a value type.
            if (value is null) return wanted.IsValueType ? Activator.CreateInstance(wanted) : null;
            var type = Nullable.GetUnderlyingType(wanted) ?? wanted;
            if (type.IsInstanceOfType(value)) return value;
            if (type.IsEnum) return Enum.ToObject(type, Convert.ToInt64(value));
            // Numbers round rather than truncate: 2.6f for an int gives 3. What can't be converted
            // is passed on as it is.
            return value is IConvertible && typeof(IConvertible).IsAssignableFrom(type)
                ? Convert.ChangeType(value, type, System.Globalization.CultureInfo.InvariantCulture) : value;
        }
    }

    const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    static readonly ConcurrentDictionary<(Type, string), Handler[]> handlers = [];

    public static bool Has(Type type, string method) => Find(type, method).Length > 0;

    /// <summary>Calls a method if there is one; a routine method is started as a routine.
    /// False without a receiver.</summary>
    public static bool Call(Component target, string method, object? value)
    {
        // True means that a receiver was found, even if it then threw and was logged.
        if (target.IsDestroyed || Choose(target.GetType(), method, value) is not { } handler) return false;
        try { if (handler.Invoke(target, value) is IEnumerator<Wait> steps) target.StartRoutine(steps); }
        catch (Exception e) when (!GameLoop.Strict) { Report(target, method, e); }
        return true;
    }

    static void Report(Component target, string method, Exception fault) =>
        Log.Error($"{target.GetType().Name}.{method} on {target.Node.Name}: {fault}");

    /// <summary>The same with any number of values, as clips have them.</summary>
    public static bool CallWith(Component target, string method, object[] values)
    {
        if (values.Length <= 1) return Call(target, method, values.Length == 0 ? null : values[0]);
        if (target.IsDestroyed) return false;
        // Find keeps only methods with up to one parameter, so this search runs anew on each call.
        // The most derived method with the right count wins, whatever its parameter types.
        for (var t = target.GetType(); t is not null; t = t.BaseType)
            foreach (var m in t.GetMethods(Own))
            {
                if (m.Name != method || m.GetParameters().Length != values.Length) continue;
                var wanted = m.GetParameters();
                try { m.Invoke(target, [.. values.Select((v, i) => Handler.Fit(v, wanted[i].ParameterType))]); }
                catch (Exception e) when (!GameLoop.Strict) { Report(target, method, e); }
                return true;
            }
        return false;
    }

    internal static object? Get(Component target, string method, object? value) =>
        Choose(target.GetType(), method, value)?.Invoke(target, value);

    static Handler? Choose(Type type, string method, object? value)
    {
        var found = Find(type, method);
        // A lone method is taken without asking Accepts, so its value may be converted or dropped.
        if (found.Length <= 1) return found.Length == 0 ? null : found[0];
        foreach (var handler in found) if (handler.Accepts(value)) return handler;
        return found[0];
    }

    static Handler[] Find(Type type, string name)
    {
        if (handlers.TryGetValue((type, name), out var known)) return known;
        var found = new List<MethodInfo>();
        // DeclaredOnly at each level also reaches private methods of base classes. An override
        // hides the method it overrides, so it isn't listed twice.
        for (var t = type; t is not null && t != typeof(object); t = t.BaseType)
            foreach (var m in t.GetMethods(Own))
                if (m.Name == name && m.GetParameters().Length <= 1
                    && !found.Any(f => f.GetBaseDefinition() == m.GetBaseDefinition()))
                    found.Add(m);
        // An empty result is cached too, which makes repeated misses cheap.
        return handlers[(type, name)] = [.. found.Select(m => new Handler(m))];
    }
}
