/*
 * Decides by digest which content steps are out of date, makes those on several threads and
 * deletes outputs that have lost their step. Run first computes digests in dependency order and
 * compares them with the receipts that earlier runs left in the .steps folder. Workers then draw
 * stale steps from a shared WorkList, and Make fills a ContentOutput from the cache or by running
 * the step, then writes the new receipt. Obsolete files go last, when the workers have finished.
 */
using System.Reflection;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Brightmere.ContentBuilder;

/// <summary>Runs the steps that would make something else than last time, side by side,
/// and removes files that no step writes any more.</summary>
public sealed class ContentBuild(string projectRoot, string outputRoot, IReadOnlyList<ContentStep> steps,
    TextWriter log, StepCache? cache = null)
{
    /// <summary>
    /// Files are paths relative to the output root.
    /// </summary>
    sealed record Receipt(string Digest, string[] Files);

    /// <summary>
    /// The getter that CodeDigest looks for: a step whose code reaches it can read the authors'
    /// folder and so depends on its contents.
    /// </summary>
    static readonly MethodInfo root = typeof(ContentOutput).GetProperty(nameof(ContentOutput.ProjectRoot))!.GetMethod!;

    readonly string receipts = Path.Combine(outputRoot, ".steps");
    /// <summary>
    /// Lazy, so the content folder is hashed at most once, and not at all if no step reaches
    /// ProjectRoot.
    /// </summary>
    readonly Lazy<string> authored = new(() => Authored(Path.Combine(projectRoot, "content")));

    /// <summary>True when every step is done; false after the first step that failed,
    /// with its message in the log.</summary>
    public bool Run()
    {
        Directory.CreateDirectory(receipts);
        var digests = new Dictionary<string, string>();
        foreach (var step in InOrder()) digests[step.Name] = Digest(step, digests);
        // Read before the work starts, because Make overwrites receipts and the old file lists are
        // needed for the removal at the end.
        var old = steps.ToDictionary(s => s.Name, s => Read(s.Name));
        // A changed digest also makes the steps after it stale, since theirs include it. A missing
        // file brings back just the step that lists it.
        var stale = steps.Where(s => old[s.Name] is not { } receipt || receipt.Digest != digests[s.Name]
            || !receipt.Files.All(Exists)).ToList();
        // Stands before the early return, so that dropped steps are cleaned up even when nothing
        // is stale.
        RemoveLeftovers();
        if (stale.Count == 0) return true;
        cache?.ForgetOld();

        var work = new WorkList(stale, steps.Except(stale).Select(s => s.Name), log);
        // No more threads than there are steps to make: with 8 processors and 3 stale steps, 3.
        Task.WaitAll([.. Enumerable.Range(0, Math.Min(Environment.ProcessorCount, stale.Count))
            .Select(_ => Task.Factory.StartNew(Work, TaskCreationOptions.LongRunning))]);
        // only now, since what one step no longer writes may be another's from here on
        Remove(stale.SelectMany(s => old[s.Name]?.Files ?? [])
            .Except(steps.SelectMany(s => Read(s.Name)?.Files ?? [])));
        foreach (string failure in work.Failures) log.WriteLine(failure);
        return work.Failures.Count == 0;

        void Work()
        {
            while (work.Next() is { } step)
                try
                {
                    work.Finish(step, Make(step, digests[step.Name]));
                }
                catch (Exception e) { work.Fail(step, e); }
        }
    }

    /// <summary>Writes a step's files and answers its notes.</summary>
    List<string> Make(ContentStep step, string digest)
    {
        var output = new ContentOutput(projectRoot, outputRoot);
        if (cache?.Take(digest, output) != true)
        {
            step.Make(output);
            cache?.Keep(digest, output);
        }
        // A step may write a path twice and from several threads, so the list is freed of doubles
        // and sorted.
        string[] files = [.. output.Written.Distinct().Order(StringComparer.Ordinal)];
        // Comes last: when making the step throws, no receipt claims the new digest.
        File.WriteAllText(ReceiptFile(step.Name), JsonSerializer.Serialize(new Receipt(digest, files)));
        return output.Notes;
    }

    IEnumerable<ContentStep> InOrder()
    {
        var left = steps.ToList();
        var done = new HashSet<string>();
        while (left.Count > 0)
        {
            // Takes the first step whose predecessors are all out, so list order holds where
            // dependencies allow. If none is ready, a name is unknown or steps wait in a circle;
            // Run meets this exception before any step is made.
            var ready = left.FirstOrDefault(s => s.After.All(done.Contains));
            if (ready is null)
                throw new InvalidDataException($"{left[0].Name} waits for a step that doesn't exist or waits for " +
                    $"itself: {string.Join(", ", left[0].After)}");
            left.Remove(ready);
            done.Add(ready.Name);
            yield return ready;
        }
    }

    string Digest(ContentStep step, Dictionary<string, string> earlier)
    {
        var (code, readsAuthors) = CodeDigest.Of(step.Make, root);
        // Earlier digests are looked up by name, which works because InOrder yields predecessors
        // first.
        return Hash(Encoding.UTF8.GetBytes(string.Concat([step.Name, code, readsAuthors ? authored.Value : "",
            .. step.After.Select(name => earlier[name])])));
    }

    static string Hash(byte[] data) => Convert.ToHexString(SHA256.HashData(data));

    /// <summary>All that authors write, besides what the game reads as it stands.</summary>
    static string Authored(string folder) => !Directory.Exists(folder) ? "" : string.Concat(
        Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
            .Select(file => (File: file, Name: Path.GetRelativePath(folder, file)))
            .Where(at => !at.Name.StartsWith("resources", StringComparison.Ordinal))
            .Select(at => at.Name + Hash(File.ReadAllBytes(at.File))));

    void RemoveLeftovers()
    {
        foreach (string file in Directory.EnumerateFiles(receipts, "*.json"))
        {
            string name = Path.GetFileNameWithoutExtension(file);
            if (steps.Any(s => s.Name == name)) continue;
            // The receipt is deleted after its files; if a deletion throws, it remains and the
            // next run tries again.
            Remove(Read(name)?.Files ?? []);
            File.Delete(file);
        }
    }

    bool Exists(string file) => File.Exists(Path.Combine(outputRoot, file));
    void Remove(IEnumerable<string> files)
    {
        foreach (string file in files) File.Delete(Path.Combine(outputRoot, file));
    }

    string ReceiptFile(string step) => Path.Combine(receipts, step + ".json");

    /// <summary>
    /// Null for a missing receipt and for one that isn't valid JSON; Run then treats the step as
    /// never made.
    /// </summary>
    Receipt? Read(string step)
    {
        try
        {
            return File.Exists(ReceiptFile(step))
                ? JsonSerializer.Deserialize<Receipt>(File.ReadAllText(ReceiptFile(step))) : null;
        }
        catch (JsonException) { return null; }
    }
}
