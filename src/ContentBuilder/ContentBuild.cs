using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Brightmere.ContentBuilder;

/// <summary>Runs the steps whose inputs changed, side by side, and removes files that no step writes any more.</summary>
public sealed class ContentBuild(string projectRoot, string outputRoot, IReadOnlyList<ContentStep> steps, TextWriter log)
{
    sealed record Receipt(string Digest, string[] Files);

    readonly string receipts = Path.Combine(outputRoot, ".steps");
    readonly ConcurrentDictionary<string, string> fileDigests = [];

    /// <summary>True when every step is done; false after the first step that failed, with its message in the log.</summary>
    public bool Run()
    {
        Directory.CreateDirectory(receipts);
        var digests = new Dictionary<string, string>();
        foreach (var step in InOrder()) digests[step.Name] = Digest(step, digests);
        var old = steps.ToDictionary(s => s.Name, s => Read(s.Name));
        var stale = steps.Where(
            s => old[s.Name] is not { } r || r.Digest != digests[s.Name] || r.Files.Any(f => !File.Exists(Path.Combine(outputRoot, f)))).ToList();
        RemoveLeftovers();
        if (stale.Count == 0) return true;

        int done = 0;
        var finished = steps.Except(stale).Select(s => s.Name).ToHashSet();
        var waiting = stale.OrderByDescending(s => s.Weight).ToList();
        var failures = new List<string>();
        var gate = new object();
        var workers = Enumerable.Range(0, Math.Min(Environment.ProcessorCount, stale.Count))
            .Select(_ => Task.Factory.StartNew(Work, TaskCreationOptions.LongRunning)).ToArray();
        Task.WaitAll(workers);
        foreach (string failure in failures) log.WriteLine(failure);
        return failures.Count == 0;

        void Work()
        {
            while (Next() is { } step)
            {
                string? failure = null;
                try
                {
                    var output = new ContentOutput(projectRoot, outputRoot);
                    step.Make(output);
                    var files = output.Written.Distinct().Order(StringComparer.Ordinal).ToArray();
                    foreach (string gone in (old[step.Name]?.Files ?? []).Except(files)) File.Delete(Path.Combine(outputRoot, gone));
                    File.WriteAllText(ReceiptFile(step.Name), JsonSerializer.Serialize(new Receipt(digests[step.Name], files)));
                }
                catch (Exception e) { failure = $"{step.Name}: {(e is InvalidDataException or IOException ? e.Message : e)}"; }
                lock (gate)
                {
                    if (failure != null) { failures.Add(failure); waiting.Clear(); }
                    else { finished.Add(step.Name); log.WriteLine($"[{++done}/{stale.Count}] {step.Name}"); }
                    Monitor.PulseAll(gate);
                }
            }
        }

        ContentStep? Next()
        {
            lock (gate)
                while (waiting.Count > 0)
                {
                    int i = waiting.FindIndex(s => s.After.All(finished.Contains));
                    if (i < 0) { Monitor.Wait(gate); continue; }
                    var step = waiting[i];
                    waiting.RemoveAt(i);
                    return step;
                }
            return null;
        }
    }

    IEnumerable<ContentStep> InOrder()
    {
        var left = steps.ToList();
        var done = new HashSet<string>();
        while (left.Count > 0)
        {
            var ready = left.FirstOrDefault(s => s.After.All(done.Contains))
                ?? throw new InvalidDataException(
                    $"{left[0].Name} waits for a step that doesn't exist or waits for itself: {string.Join(", ", left[0].After)}");
            left.Remove(ready);
            done.Add(ready.Name);
            yield return ready;
        }
    }

    string Digest(ContentStep step, Dictionary<string, string> earlier)
    {
        var text = new StringBuilder();
        foreach (string name in step.After) text.Append(earlier[name]);
        foreach (string input in step.Inputs)
        {
            string path = Path.Combine(projectRoot, input);
            IEnumerable<string> files = Directory.Exists(path) ? Directory.EnumerateFiles(path, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
                : File.Exists(path) ? (string[])[path] : throw new InvalidDataException($"its input {input} doesn't exist");
            foreach (string file in files)
                text.Append(Path.GetRelativePath(projectRoot, file)).Append(fileDigests.GetOrAdd(file, f => Convert.ToHexString(
                    SHA256.HashData(File.ReadAllBytes(f)))));
        }
        return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text.ToString())));
    }

    void RemoveLeftovers()
    {
        foreach (string file in Directory.EnumerateFiles(receipts, "*.json"))
        {
            string name = Path.GetFileNameWithoutExtension(file);
            if (steps.Any(s => s.Name == name)) continue;
            foreach (string gone in Read(name)?.Files ?? []) File.Delete(Path.Combine(outputRoot, gone));
            File.Delete(file);
        }
    }

    string ReceiptFile(string step) => Path.Combine(receipts, step + ".json");

    Receipt? Read(string step)
    {
        try { return File.Exists(ReceiptFile(step)) ? JsonSerializer.Deserialize<Receipt>(File.ReadAllText(ReceiptFile(step))) : null; }
        catch (JsonException) { return null; }
    }
}
