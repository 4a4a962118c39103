/*
 * Turns the style resource into a table of attribute texts keyed by element name and style name,
 * and parses it again once the resource returns a different string object. XmlTemplate asks Find
 * for the raw texts and merges them into an element while reading it. Apply serves a live
 * component instead: it parses the texts for that component type once and keeps the results in the
 * same Book, so both tables are replaced together.
 */
using System.Xml.Linq;

namespace Brightmere.Engine;

/// <summary>
/// Named looks from UI/styles.xml. An element there, &lt;Label style="title" font-size="27"/&gt;, holds for that class
/// and all derived from it; from="body" takes over what another style of the class says.
/// </summary>
public static class Styles
{
    const string File = "UI/styles";
    sealed record Book(string? Text, Dictionary<(string Class, string Style), Dictionary<string, string>> Looks,
        Dictionary<(Type, string), List<(Member, object?)>> Ready);
    static volatile Book book = new(null, [], []);

    static Book Current
    {
        get
        {
            string? text = Resources.Load<string>(File);
            // Compares the object, not the content, so no parsing happens while the same string
            // comes back. A null text matches the initial empty book.
            if (ReferenceEquals(text, book.Text)) return book;
            var looks = new Dictionary<(string, string), Dictionary<string, string>>();
            if (text is not null)
                foreach (var e in XDocument.Parse(text).Root!.Elements())
                {
                    var look = e.Attributes().ToDictionary(a => a.Name.LocalName, a => a.Value);
                    if (!look.Remove("style", out string? name))
                        throw new InvalidDataException($"{File}: an element {e.Name} has no style name.");
                    if (look.Remove("from", out string? from))
                    {
                        if (!looks.TryGetValue((e.Name.LocalName, from), out var basis))
                            throw new InvalidDataException(
                                $"{File}: {e.Name} \"{name}\" builds on \"{from}\", which doesn't stand before it.");
                        // Own attributes win: a font-size of 27 here stays although the basis says
                        // 20. The basis has already absorbed its own "from", so chains work.
                        foreach (var (key, value) in basis) look.TryAdd(key, value);
                    }
                    looks[(e.Name.LocalName, name)] = look;
                }
            return book = new(text, looks, []);
        }
    }

    internal static Dictionary<string, string>? Find(Type? type, string style)
    {
        var looks = Current.Looks;
        // The nearest class with the style wins outright; looks of its base classes are not mixed
        // in.
        for (; type is not null && type != typeof(object); type = type.BaseType)
            if (looks.TryGetValue((type.Name, style), out var look)) return look;
        return null;
    }

    /// <summary>All styles as "Class style", for galleries.</summary>
    public static IEnumerable<(string Class, string Style)> All => Current.Looks.Keys;

    /// <summary>Gives a component the values of a style while the game runs.</summary>
    public static void Apply(Component component, string style)
    {
        var ready = Current.Ready;
        var key = (component.GetType(), style);
        if (!ready.TryGetValue(key, out var values))
        {
            // An unknown style is cached as an empty list, so the error is logged once per type
            // and book.
            values = [];
            var look = Find(key.Item1, style);
            if (look is null) Log.Error($"There is no style \"{style}\" for {key.Item1.Name}.");
            foreach (var (name, text) in look ?? [])
                if (Member.Find(key.Item1, name) is { } member) values.Add((member, Values.Parse(member.Type, text)));
            ready[key] = values;
        }
        foreach (var (member, value) in values) member.Set(component, value);
    }
}
