namespace Brightmere.Engine.Tests;

public sealed class RoutineTests : EngineTest
{
    readonly Teller owner;
    readonly List<string> said = [];

    public RoutineTests() => owner = new Node("o").AddComponent<Teller>();

    IEnumerator<Wait> Say(string name, params Wait[] waits)
    {
        said.Add(name + "0");
        for (int i = 0; i < waits.Length; i++) { yield return waits[i]; said.Add(name + (i + 1)); }
    }

    string Said() { string all = string.Join(" ", said); said.Clear(); return all; }

    [Fact]
    public void A_routine_runs_at_once_to_its_first_wait_then_in_the_order_of_starts()
    {
        owner.StartRoutine(Say("a", Wait.Frame, Wait.Seconds(0), Wait.Frame));
        owner.StartRoutine(Say("b", Wait.Frame));
        Assert.Equal("a0 b0", Said());
        Frames(1); Assert.Equal("a1 b1", Said());
        Frames(1); Assert.Equal("a2", Said());
        Frames(2); Assert.Equal("a3", Said());
    }

    [Fact]
    public void Waits_follow_their_clock()
    {
        owner.StartRoutine(Say("game", Wait.Seconds(.05f)));
        owner.StartRoutine(Say("real", Wait.RealSeconds(.05f)));
        bool ready = false;
        owner.StartRoutine(Say("until", Wait.Until(() => ready)));
        Said();
        Clock.Scale = 0;
        Frames(4, .02f); Assert.Equal("real1", Said());
        ready = true;
        Clock.Scale = .5f;
        Frames(5, .02f); Assert.Equal("until1 game1", Said());
    }

    [Fact]
    public void One_routine_waits_for_another_without_losing_a_frame()
    {
        Routine? inner = null;
        IEnumerator<Wait> Outer()
        {
            yield return inner = owner.StartRoutine(Say("in", Wait.Frame, Wait.Frame));
            said.Add("out");
        }
        owner.StartRoutine(Outer());
        Frames(2);
        Assert.Equal("in0 in1 in2 out", Said());
        owner.StartRoutine(Outer());
        owner.StopRoutine(inner);
        Frames(2);
        Assert.Equal("in0 out", Said());
        Assert.True(inner!.Value.Ended);
    }

    [Fact]
    public void A_routine_that_stops_itself_runs_to_its_next_wait_and_may_start_its_successor()
    {
        Routine? self = null;
        bool cleaned = false;
        IEnumerator<Wait> Steps()
        {
            try
            {
                yield return Wait.Frame;
                owner.StopRoutine(self);
                owner.StartRoutine(Say("next", Wait.Frame));
                said.Add("after");
                yield return Wait.Frame;
                said.Add("never");
            }
            finally { cleaned = true; }
        }
        self = owner.StartRoutine(Steps());
        Frames(3);
        Assert.Equal("next0 after next1", Said());
        Assert.True(cleaned);
    }

    [Fact]
    public void Switching_an_object_off_ends_its_routines_but_not_its_timed_calls()
    {
        owner.StartRoutine(Say("a", Wait.Frame));
        owner.CallLater("Called", .02f);
        owner.Node.SetActive(false);
        owner.Node.SetActive(true);
        owner.Node.SetActive(false);
        Assert.Null(owner.StartRoutine(Say("b")));
        Told.Clear();
        Frames(3);
        Assert.Equal("a0", Said());
        Assert.Equal("o.called", Heard());
    }

    [Fact]
    public void Repeating_calls_start_at_once_and_can_be_cancelled_from_inside()
    {
        var ticker = owner.Node.AddComponent<Ticker>();
        ticker.CallRepeating("Tick", 0, .2f);
        Assert.Equal(0, ticker.Ticks);
        Frames(1, .01f); Assert.Equal(1, ticker.Ticks);
        Frames(4, .1f); Assert.Equal(3, ticker.Ticks);
        Assert.True(ticker.IsCallPending("Tick"));
        ticker.StopAt = 4;
        Frames(9, .1f); Assert.Equal(4, ticker.Ticks);
        Assert.False(ticker.IsCallPending("Tick"));
        Clock.Scale = 0;
        ticker.CallLater("Tick", 0);
        Frames(1); Assert.Equal(5, ticker.Ticks);
    }

    sealed class Ticker : Component
    {
        public int Ticks, StopAt;
        void Tick() { if (++Ticks == StopAt) CancelCalls("Tick"); }
    }

    [Fact]
    public void A_long_frame_moves_the_game_by_a_short_step_only()
    {
        Frames(1, 5);
        Assert.Equal(Clock.LongestStep, Clock.Time);
        Assert.Equal(5, Clock.RealTime);

        // the machine has slept for two months, and frames still last as long as before
        Frames(1, 60 * 24 * 3600);
        double woken = Clock.RealTime;
        Frames(1, 1 / 60f);
        Assert.Equal(1 / 60f, Clock.RealTime - woken, 4);
    }

    [Fact]
    public void A_running_frame_allocates_nothing()
    {
        EngineObject.DestroyNow(owner.Node);
        for (int i = 0; i < 50; i++) { var n = new Node("n"); n.AddComponent<Quiet>(); }
        Frames(300);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Frames(100);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    sealed class Quiet : Component
    {
        protected override void OnStart() { StartRoutine(Forever()); CallRepeating("Tick", 0, .05f); }
        static IEnumerator<Wait> Forever() { while (true) yield return Wait.Frame; }
        protected override void OnUpdate() => Node.LocalPosition += System.Numerics.Vector3.UnitX;
        void Tick() { }
    }

    [Fact]
    public void A_routine_that_ended_stays_so_while_others_start_in_its_memory()
    {
        int steps = 0;
        IEnumerable<Wait> Twice() { steps++; yield return Wait.Frame; steps++; }
        var kept = Twice();
        Routine? first = null;
        long taken = 0;
        for (int i = 0; i < 20; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            first = owner.StartRoutine(kept.GetEnumerator());
            if (i > 0) taken += GC.GetAllocatedBytesForCurrentThread() - before;
            Frames(2);
        }
        Assert.Equal((0, 40), (taken, steps));

        owner.StartRoutine(Say("other", Wait.Frame));
        Assert.True(first!.Value.Ended);
        owner.StopRoutine(first);
        Frames(1);
        Assert.Equal("other0 other1", Said());
    }

    [Fact]
    public void A_wait_that_fails_ends_its_routine_and_nothing_else()
    {
        GameLoop.Strict = false;
        var failing =
            owner.StartRoutine(Say("failing", Wait.Until(() => throw new InvalidOperationException("on purpose"))));
        owner.StartRoutine(Say("other", Wait.Frame));
        Said();
        Frames(2);
        Assert.Equal("other1", Said());
        Assert.True(failing!.Value.Ended);
    }
}
