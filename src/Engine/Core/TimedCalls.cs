namespace Brightmere.Engine;

/// <summary>Calls of methods by name that are due later, in game time.</summary>
static class TimedCalls
{
    sealed class Call
    {
        public Component Target = null!;
        public string Method = "";
        public double Due;
        public float Period;
        public int Since;
        public bool Gone;
    }

    static readonly List<Call> all = [], due = [];
    static readonly Stack<Call> spare = [];

    public static void Add(Component target, string method, float delay, float period)
    {
        if (target.IsDestroyed) return;
        var call = spare.Count > 0 ? spare.Pop() : new();
        call.Target = target;
        call.Method = method;
        call.Due = Clock.Game + Math.Max(0, delay);
        call.Period = period;
        call.Since = Clock.Frame;
        call.Gone = false;
        all.Add(call);
    }

    public static void Cancel(Component target, string? method)
    {
        foreach (var call in all)
            if (ReferenceEquals(call.Target, target) && (method is null || call.Method == method)) call.Gone = true;
    }

    public static bool IsPending(Component target, string method)
    {
        foreach (var call in all)
            if (!call.Gone && ReferenceEquals(call.Target, target) && call.Method == method) return true;
        return false;
    }

    public static void RunDue()
    {
        due.Clear();
        foreach (var call in all)
            if (!call.Gone && call.Since < Clock.Frame && call.Due <= Clock.Game + 1e-6) due.Add(call);
        // a long frame may hold several calls: the earliest goes first
        for (int i = 1; i < due.Count; i++)
            for (int k = i; k > 0 && due[k].Due < due[k - 1].Due; k--) (due[k], due[k - 1]) = (due[k - 1], due[k]);
        for (int i = 0; i < due.Count; i++)
        {
            var call = due[i];
            do
            {
                if (call.Gone) break;
                if (call.Period == 0) call.Gone = true;
                Messages.Call(call.Target, call.Method, null);
                call.Due += call.Period;
            }
            while (call.Period > 0 && call.Due <= Clock.Game + 1e-6);
        }
        due.Clear();
        int kept = 0;
        for (int i = 0; i < all.Count; i++)
            if (all[i].Gone) { all[i].Target = null!; spare.Push(all[i]); } else all[kept++] = all[i];
        all.RemoveRange(kept, all.Count - kept);
    }

    public static void Reset() => all.Clear();
}
