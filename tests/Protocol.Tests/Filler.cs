/*
 * Fills messages by reflection and flattens them into paths and values, so a round trip can be
 * checked without naming each field. One counter, passed by ref through the recursion, gives
 * neighbouring fields different values, which makes swapped fields show as well as lost ones.
 * Values then turns the sent and the received record into maps that can be compared path by path.
 * A field type without its own branch in Value is created and treated as a list or a nested
 * record.
 */
using System.Collections;
using System.Reflection;

namespace Brightmere.Protocol.Tests;

/// <summary>Fills records with values that are all different, and tells what a record holds.</summary>
internal static class Filler
{
    /// <summary>Fields that decide what follows them, and those that are wider than what is sent.</summary>
    private static readonly Dictionary<string, int> deciding =
        new() { ["mBot"] = 0, ["mPVPBot"] = 0, ["mMineType"] = 1, ["mOneTryClear"] = 1 };

    public static object Fill(object record)
    {
        int next = 1;
        return Fill(record, ref next);
    }

    /// <summary>
    /// Returns the record because a struct arrives boxed: SetValue changes that box, and the caller
    /// has to store it back.
    /// </summary>
    private static object Fill(object record, ref int next)
    {
        foreach (FieldInfo field in Fields(record))
        {
            // The result keeps its default, so a reply is not filled with an arbitrary result
            // code.
            if (field.Name == "mResult") continue;
            // An array the record made itself keeps its length, which may be fixed by the format;
            // a null one is created with two elements in Value.
            if (field.GetValue(record) is Array array) Fill(array, ref next);
            else field.SetValue(record, deciding.TryGetValue(field.Name, out int value)
                ? Convert.ChangeType(value, field.FieldType) : Value(field.FieldType, ref next));
        }
        return record;
    }

    private static Array Fill(Array array, ref int next)
    {
        for (int i = 0; i < array.Length; i++) array.SetValue(Value(array.GetType().GetElementType()!, ref next), i);
        return array;
    }

    public static object Value(Type type, ref int next)
    {
        int n = next++;
        // Stays within 1 to 255 and never gives 0, which would look like a field left unset. Bytes
        // repeat after 255 values: n = 255 gives 1 again.
        if (type == typeof(byte)) return (byte)(n % 255 + 1);
        // Above 255, so a short sent as a single byte would come back changed.
        if (type == typeof(short)) return (short)(n + 300);
        if (type == typeof(int)) return n + 20_000;
        if (type == typeof(long)) return (long)n + 1_000_000_000;
        if (type == typeof(float)) return n + 0.5f;
        // The é takes two bytes in UTF-8, so a length counted in characters would cut the text.
        if (type == typeof(string)) return $"é{n}";
        if (type.IsArray) return Fill(Array.CreateInstance(type.GetElementType()!, 2), ref next);
        object made = Activator.CreateInstance(type)!;
        if (made is not IList list) return Fill(made, ref next);
        for (int i = 0; i < 2; i++) list.Add(Value(type.GetGenericArguments()[0], ref next));
        return list;
    }

    /// <summary>Every value of a record under its path.</summary>
    public static Dictionary<string, object> Values(object record)
    {
        var values = new Dictionary<string, object>();
        Collect("", record, values);
        return values;
    }

    private static void Collect(string path, object? value, Dictionary<string, object> values)
    {
        // A struct counts as one value and is compared whole by Equals. A null is kept under its
        // path as the text "null".
        if (value is null or string or ValueType) values[path] = value ?? "null";
        else if (value is IList list)
        {
            for (int i = 0; i < list.Count; i++) Collect($"{path}[{i}]", list[i], values);
        }
        else foreach (FieldInfo field in Fields(value)) Collect($"{path}.{field.Name}", field.GetValue(value), values);
    }

    private static FieldInfo[] Fields(object record) =>
        record.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance);
}
