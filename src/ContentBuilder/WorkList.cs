namespace Brightmere.ContentBuilder;

/// <summary>Gives the workers their next step: the longest first, and none before those that it waits for.
/// The first failure ends the work.</summary>
sealed class WorkList(IReadOnlyCollection<ContentStep> steps, IEnumerable<string> finished, TextWriter log)
{
    readonly List<ContentStep> waiting = [.. steps.OrderByDescending(s => s.Weight)];
    readonly HashSet<string> finished = [.. finished];
    readonly List<string> failures = [];
    readonly object gate = new();
    int done;

    public IReadOnlyList<string> Failures => failures;

    /// <summary>Waits until a step may start; null when there are no more.</summary>
    public ContentStep? Next()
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

    public void Finish(ContentStep step, IEnumerable<string> notes)
    {
        lock (gate)
        {
            finished.Add(step.Name);
            log.WriteLine($"[{++done}/{steps.Count}] {step.Name}");
            foreach (string note in notes) log.WriteLine("  " + note);
            Monitor.PulseAll(gate);
        }
    }

    public void Fail(ContentStep step, Exception fault)
    {
        lock (gate)
        {
            failures.Add($"{step.Name}: {(fault is InvalidDataException or IOException ? fault.Message : fault)}");
            waiting.Clear();
            Monitor.PulseAll(gate);
        }
    }
}
