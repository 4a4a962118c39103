/*
 * Searches the game's source text for window and method names in quotes and checks by reflection,
 * and among the template files, that they exist. Every_name_in_quotes_leads_somewhere runs the
 * patterns over each source file and hands each name to Expect, which collects the faults. Names
 * known to lead nowhere stand in a text file, and that list is checked as well: an entry that no
 * longer comes up is a fault. The faults are gathered and reported together.
 */
using System.Reflection;
using System.Text.RegularExpressions;

namespace Brightmere.Game.Tests;

/// <summary>Screens open and call each other by names in quotes, which no compiler reads.</summary>
public sealed partial class NamesTests
{
    /// <summary>Messages that nobody hears, and windows that aren't there: what is sent to them does nothing.</summary>
    const string Unheard = "tests/Game.Tests/UnheardNames.txt";

    /// <summary>
    /// DeclaredOnly gives a type's own methods without inherited ones, so Hears has to climb the
    /// base types itself. That way it also finds private methods of a base class, which reflection
    /// on the derived type leaves out.
    /// </summary>
    const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public
            | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    [GeneratedRegex("\"(UI[A-Z]\\w+)\"")]
    private static partial Regex Window();

    /// <summary>A call by name: the window that it goes to, if that is said, and the method.</summary>
    [GeneratedRegex(@"\b(?:Send|SendMessageTo\w+|SendMessageTutorial)\((?:(?:nameof\((\w+)\)|""(UI\w+)""), )?([^,;]*)")]
    private static partial Regex Call();

    /// <summary>
    /// Takes only a quoted word of letters, digits and underscores, at least two long, that begins
    /// with a letter.
    /// </summary>
    [GeneratedRegex("\"([A-Za-z]\\w+)\"")]
    private static partial Regex Word();

    /// <summary>
    /// Two types in different namespaces can share a simple name, and ToDictionary throws on a
    /// repeated key; DistinctBy keeps the first.
    /// </summary>
    static readonly Dictionary<string, Type> types =
        typeof(GameMgr).Assembly.GetTypes().Where(type => !type.IsNested).DistinctBy(type => type.Name)
            .ToDictionary(type => type.Name);

    /// <summary>
    /// Used when a call doesn't say which window it goes to: then a method of that name anywhere in
    /// the game or the widgets will do.
    /// </summary>
    static readonly HashSet<string> methods =
        [.. new[] { typeof(GameMgr), typeof(Widgets.Widget) }.SelectMany(one => one.Assembly.GetTypes())
            .SelectMany(MethodsOf)];

    static readonly HashSet<string?> templates =
        [.. Directory.EnumerateFiles(Path.Combine(ContentTests.Root, "content/resources"),
            "*.xml", SearchOption.AllDirectories)
            .Select(Path.GetFileNameWithoutExtension)];

    static IEnumerable<string> MethodsOf(Type type) => type.GetMethods(Own).Select(method => method.Name);

    static bool Hears(Type window, string method)
    {
        for (var type = window; type is not null; type = type.BaseType)
            if (MethodsOf(type).Contains(method)) return true;
        return false;
    }

    [Fact]
    public void Every_name_in_quotes_leads_somewhere()
    {
        var unheard = File.ReadAllLines(Path.Combine(ContentTests.Root, Unheard)).ToHashSet();
        var (faults, used) = (new SortedSet<string>(), new HashSet<string>());
        foreach (string file in Directory.EnumerateFiles(Path.Combine(ContentTests.Root, "src/Game"),
            "*.cs", SearchOption.AllDirectories))
        {
            string code = File.ReadAllText(file);
            foreach (Match window in Window().Matches(code))
                Expect(window.Groups[1].Value,
                    name => types.ContainsKey(name) || templates.Contains(name), "there is no window");
            foreach (Match call in Call().Matches(code))
            {
                // At most one of the two groups has matched, and the other is empty, so joining
                // them gives the receiver or "".
                string receiver = call.Groups[1].Value + call.Groups[2].Value;
                var window = types.GetValueOrDefault(receiver);
                if (receiver != "" && window is null) continue; // nobody hears what a window is told that isn't there
                // The third group ends at the first comma or semicolon, so arguments after the
                // method's name aren't read. A choice such as a ? "Open" : "Close" has both its
                // names checked.
                foreach (Match word in Word().Matches(call.Groups[3].Value))
                    Expect(word.Groups[1].Value, name => window is null ? methods.Contains(name) : Hears(window, name),
                        $"{(window is null ? "nobody" : receiver)} has a method");
            }

            // Notes a missing name as used even if the list excuses it, because the check after
            // the loop needs to know which entries still occur.
            void Expect(string name, Predicate<string> isThere, string fault)
            {
                if (isThere(name)) return;
                used.Add(name);
                if (!unheard.Contains(name)) faults.Add($"{Path.GetFileName(file)}: {fault} \"{name}\"");
            }
        }
        // Entries that were never missing are out of date. Left in the list, they would hide a
        // later mistake with the same name.
        foreach (string name in unheard.Except(used))
            faults.Add($"{name} is heard, or no longer called: strike it from {Unheard}");
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }
}
