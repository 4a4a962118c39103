/*
 * Sets members of a component by the names and texts of a template, through reflection.
 * Member.Find turns a written name into one field or property, and Values.Parse turns a text into
 * an object of that member's Type, which Set then stores. References to other objects go through
 * Take instead, which appends where the member is an array or a list, and ItemType tells what such
 * a reference must be. Text that doesn't fit its type ends in a FormatException.
 */
using System.Collections;
using System.Globalization;
using System.Numerics;
using System.Reflection;

namespace Brightmere.Engine;

/// <summary>Says that a text value of a component names something: a sprite, a text, a resource.
/// The content test looks each one up.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class NamesAttribute(string kind) : Attribute
{
    public string Kind => kind;
}

/// <summary>A field or property of a component that a template sets.</summary>
sealed class Member
{
    public readonly Type Type;
    public readonly string? Names;
    readonly FieldInfo? field;
    readonly PropertyInfo? property;

    Member(FieldInfo f) { field = f; Type = f.FieldType; Names = f.GetCustomAttribute<NamesAttribute>()?.Kind; }
    Member(PropertyInfo p)
    {
        property = p;
        Type = p.PropertyType;
        Names = p.GetCustomAttribute<NamesAttribute>()?.Kind;
    }

    public object? Get(object target) => field is not null ? field.GetValue(target) : property!.GetValue(target);
    public void Set(object target, object? value)
    {
        if (field is not null) field.SetValue(target, value); else property!.SetValue(target, value);
    }

    /// <summary>Finds "text-id" as TextId and "on-click" as the callbacks Clicked;
    /// private and inherited members too. Names that begin with "_" must stand as in the code.</summary>
    public static Member? Find(Type type, string name)
    {
        // Reflection on a class doesn't return the private members of its bases, so the loop below
        // asks each level for what it declares itself. It starts at the class, so a member there
        // hides one of the same name in a base.
        const BindingFlags own =
            BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        // Taken before the dashes go from the name: "on-click" leaves "click", with which Clicked
        // begins. If no Callbacks property begins so, "onclick" is still tried as a plain name.
        string? happening = name.StartsWith("on-") ? name[3..].Replace("-", "") : null;
        bool exact = name.StartsWith('_');
        if (!exact) name = name.Replace("-", "");
        var alike = exact ? StringComparison.Ordinal : StringComparison.OrdinalIgnoreCase;
        for (var t = type; t is not null && t != typeof(object); t = t.BaseType)
        {
            var properties = t.GetProperties(own);
            if (happening is not null && properties.FirstOrDefault(p =>
                p.PropertyType == typeof(Callbacks)
                    && p.Name.StartsWith(happening, StringComparison.OrdinalIgnoreCase)) is { } c)
                return new(c);
            // A property without a setter is passed over unless it holds Callbacks, which can be
            // added to in place.
            if (properties.FirstOrDefault(p =>
                p.Name.Equals(name, alike)
                    && (p.CanWrite || p.PropertyType == typeof(Callbacks))) is { } p)
                return new(p);
            if (t.GetFields(own).FirstOrDefault(f => f.Name.Equals(name, alike)) is { } f)
                return new(f);
        }
        return null;
    }

    /// <summary>Puts a reference into the member, or adds it when the member is a list or an array.</summary>
    public void Take(object target, object value)
    {
        // Arrays are IList too but can't grow, so they must be handled before the lists. With two
        // entries a new array of three is made, the value goes to index 2 and the member is set
        // anew; null counts as empty.
        if (Type.IsArray)
        {
            var old = (Array?)Get(target);
            var next = Array.CreateInstance(Type.GetElementType()!, (old?.Length ?? 0) + 1);
            old?.CopyTo(next, 0);
            next.SetValue(value, next.Length - 1);
            Set(target, next);
        }
        else if (typeof(IList).IsAssignableFrom(Type))
        {
            // Only a missing list is created and set; an existing one is extended in place, so
            // whoever holds it sees the new entry.
            if (Get(target) is not IList list) Set(target, list = (IList)Activator.CreateInstance(Type)!);
            list.Add(value);
        }
        else Set(target, value);
    }

    /// <summary>What one reference must be: the member's type, or that of its entries.</summary>
    public Type ItemType =>
        Type.IsArray ? Type.GetElementType()! : typeof(IList).IsAssignableFrom(Type) && Type.IsGenericType
            ? Type.GetGenericArguments()[0] : Type;
}

/// <summary>Reads the values that authors write in templates.</summary>
static class Values
{
    public static object? Parse(Type type, string text)
    {
        // For an int? an empty text gives null and "5" is parsed as an int.
        if (Nullable.GetUnderlyingType(type) is { } inner) return text.Length == 0 ? null : Parse(inner, text);
        if (type == typeof(string)) return text.Replace("\\n", "\n");
        if (type == typeof(bool))
            return text is "true" or "1" or "yes" ? true : text is "false" or "0" or "no" ? false
                : throw new FormatException("must be true or false");
        if (type.IsEnum)
            return Enum.TryParse(type, text, ignoreCase: true, out var value) ? value
                : throw new FormatException($"must be one of {string.Join(", ", Enum.GetNames(type))}");
        if (type == typeof(Vector2)) { var n = Numbers(text, 2); return new Vector2(n[0], n[1]); }
        if (type == typeof(Vector3)) { var n = Numbers(text, 3); return new Vector3(n[0], n[1], n[2]); }
        if (type == typeof(Vector4)) { var n = Numbers(text, 4); return new Vector4(n[0], n[1], n[2], n[3]); }
        if (type == typeof(Quaternion)) { var n = Numbers(text, 3); return Geometry.FromEuler(new(n[0], n[1], n[2])); }
        if (type.IsArray || typeof(IList).IsAssignableFrom(type) && type.IsGenericType)
        {
            var item = type.IsArray ? type.GetElementType()! : type.GetGenericArguments()[0];
            // Commas part the items and empty ones are dropped, so the numbers within a vector
            // need blanks: "1 2, 3 4" makes two Vector2.
            var parts = text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
                .Select(p => Parse(item, p)).ToArray();
            // The parsed items are boxed; copying them into an array of the item type unpacks
            // them, as the member or the list's constructor needs.
            var array = Array.CreateInstance(item, parts.Length);
            parts.CopyTo(array, 0);
            return type.IsArray ? array : Activator.CreateInstance(type, array);
        }
        // Numbers and other types with such a Parse method end here. Reflection wraps what Parse
        // throws, so the inner message is passed on as a FormatException, for overflow as well.
        if (type.GetMethod("Parse", BindingFlags.Public | BindingFlags.Static,
            [typeof(string), typeof(IFormatProvider)]) is { } parse)
            try { return parse.Invoke(null, [text, CultureInfo.InvariantCulture]); }
            catch (TargetInvocationException e) { throw new FormatException(e.InnerException!.Message); }
        throw new FormatException($"can't be written as text ({type.Name})");
    }

    static float[] Numbers(string text, int count)
    {
        var n = text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries)
            .Select(p => float.Parse(p, CultureInfo.InvariantCulture)).ToArray();
        // A single number fills all places: "2" for a Vector3 gives 2, 2, 2, while "1 2" or an
        // empty text is refused.
        return n.Length == count ? n : n.Length == 1 ? [.. Enumerable.Repeat(n[0], count)]
            : throw new FormatException($"needs {count} numbers");
    }
}
