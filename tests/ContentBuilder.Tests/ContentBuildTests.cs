/*
 * Runs small made-up steps through ContentBuild and looks at the files and log lines they leave,
 * then tests CodeDigest and StepCache on their own. xUnit makes a new instance for each test, so
 * root and log belong to one test, and Dispose deletes the folder afterwards. Within a test the
 * builds share both, so a later Build meets the output of the earlier ones and Ran adds up the
 * runs of them all.
 */
namespace Brightmere.ContentBuilder.Tests;

public sealed class ContentBuildTests : IDisposable
{
    readonly string root = Directory.CreateTempSubdirectory("content-build").FullName;
    readonly StringWriter log = new();
    string Authored => Path.Combine(root, "content/a.txt");
    string Output => Path.Combine(root, "out");

    public ContentBuildTests()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Authored)!);
        File.WriteAllText(Authored, "one");
    }


    public void Dispose() => Directory.Delete(root, recursive: true);

    /// <summary>
    /// A new ContentBuild each time, over the same root, output and log, so a second call stands
    /// for a later run of the builder.
    /// </summary>
    bool Build(params ContentStep[] steps) => new ContentBuild(root, Output, steps, log).Run();

    [Fact]
    public void A_step_runs_again_only_when_its_sources_or_an_earlier_step_changed()
    {
        ContentStep first = new("first",
            o => o.Write("a.bin", File.ReadAllBytes(Path.Combine(o.ProjectRoot, "content/a.txt"))));
        ContentStep second = new("second", o => o.Write("b.bin", o.Read("a.bin"))) { After = ["first"], Weight = 9 };
        // The second step is passed first and has a Weight of 9, yet After must put it behind the
        // step whose a.bin it reads.
        Assert.True(Build(second, first));
        Assert.True(Build(second, first));
        // Two builds, but one entry for each step: the repeat found nothing to do.
        Assert.Equal(["first", "second"], Ran());
        File.WriteAllText(Authored, "two");
        Assert.True(Build(second, first));
        Assert.Equal("two", File.ReadAllText(Path.Combine(Output, "b.bin")));
        File.Delete(Path.Combine(Output, "b.bin"));
        Assert.True(Build(second, first));
        // Sums up four builds: the first ran both steps, the next none, the changed text both
        // again, and the missing b.bin only the second.
        Assert.Equal(["first", "second", "first", "second", "second"], Ran());
        // With the second step gone from the list, the file it had written must go too.
        Assert.True(Build(first));
        Assert.False(File.Exists(Path.Combine(Output, "b.bin")));
    }

    [Fact]
    public void A_file_that_another_step_writes_from_now_on_stays()
    {
        Assert.True(Build(new("first", _ => { }),
            new("second", o => { o.Write("a.bin", "old"); o.Write("b.bin", "old"); }) { After = ["first"] }));
        // Now a.bin comes from the first step, which runs before the second. Clearing away what
        // the second step no longer writes must spare it, while b.bin, which has no writer left,
        // disappears.
        Assert.True(Build(new("first", o => o.Write("a.bin", "new")), new("second", _ => { }) { After = ["first"] }));
        Assert.Equal("new", File.ReadAllText(Path.Combine(Output, "a.bin")));
        Assert.False(File.Exists(Path.Combine(Output, "b.bin")));
    }

    [Fact]
    public void Another_copy_takes_what_was_made()
    {
        // The file holds the number of runs so far. Both copies must read 1, so the second one got
        // its file from the shared cache without running the step.
        var step = new ContentStep("slow", o => o.Write("deep/a.bin", $"{++times[0]}"));
        foreach (string copy in (string[])["one", "two"])
        {
            Assert.True(
                new ContentBuild(root, Path.Combine(root, copy), [step], log, new(Path.Combine(root, "cache"))).Run());
            Assert.Equal("1", File.ReadAllText(Path.Combine(root, copy, "deep/a.bin")));
        }
    }

    /// <summary>
    /// Takes the second word of each log line as the step's name, which suits only names without
    /// spaces. Trim removes the carriage return that a Windows line end leaves.
    /// </summary>
    IEnumerable<string> Ran() =>
        log.ToString().Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(line => line.Split(' ')[1].Trim());

    [Fact]
    public void A_failed_step_is_named_and_tried_again()
    {
        // An exception in a step comes back as a false result and a log line with the step's name
        // and the message; it doesn't escape from Run.
        Assert.False(Build(new ContentStep("broken", _ => throw new InvalidDataException("no such colour")),
            new ContentStep("waits", _ => { }) { After = ["broken"] }));
        Assert.Contains("broken: no such colour", log.ToString());
        // The same name, now with code that succeeds: the earlier failure mustn't count as done.
        Assert.True(Build(new ContentStep("broken", _ => { })));
    }

    abstract class Voice { public abstract string Say(); }
    sealed class Loud : Voice { public override string Say() => "AY"; }
    sealed class Hushed : Voice { public override string Say() => "ay"; }

    static readonly Func<int> seven = () => 7, eight = () => 8;
    static int Seven() => 7;
    static int Eight() => 8;
    static IEnumerable<int> Sevens() { yield return 7; }
    static IEnumerable<int> Eights() { yield return 8; }
    static readonly int[] times = [0];
    /// <summary>
    /// The returned code is the same for any value, so two results differ only in what they
    /// captured.
    /// </summary>
    static Delegate Given(object value) => () => value;

    /// <summary>
    /// The second argument is the same in each call, so a difference between digests comes from the
    /// delegate.
    /// </summary>
    static string Digest(Delegate code) =>
        CodeDigest.Of(code, typeof(ContentBuildTests).GetMethod(nameof(Dispose))!).Digest;

    /// <summary>
    /// The pairs look alike on the surface and differ further down: in the method called, a static
    /// delegate, the body of an iterator, an override, a captured value or an element of a
    /// collection.
    /// </summary>
    [Fact]
    public void A_digest_follows_what_code_calls_and_is_given()
    {
        (Delegate One, Delegate Other)[] differ =
        [
            (() => Seven(), () => Eight()), (() => seven(), () => eight()), (() => Sevens(), () => Eights()),
            (() => new Loud().Say(), () => new Hushed().Say()), (Given(7), Given(8)), (Given(seven), Given(eight)),
            (Given(new List<Voice> { new Loud() }), Given(new List<Voice> { new Hushed() })),
            (Given(new[] { "a" }), Given(new[] { "b" })),
            (Given(new Voice[] { new Loud() }), Given(new Voice[] { new Hushed() })),
            (() => (object)DayOfWeek.Monday, () => (object)ConsoleColor.Red)
        ];
        foreach (var (one, other) in differ)
        {
            Assert.NotEqual(Digest(one), Digest(other));
            Assert.Equal(Digest(one), Digest(one));
        }
        // Two lambdas written separately with the same body must agree, so the digest can't hang
        // on which delegate object it was given.
        Assert.Equal(Digest(() => Seven()), Digest(() => Seven()));
    }

    [Fact]
    public void Builds_side_by_side_find_the_same_digests() =>
        Assert.Single(Enumerable.Repeat(PlaceSteps.All[0].Make, 8).AsParallel().Select(Digest).Distinct());

    [Fact]
    public async Task A_kept_step_is_whole_or_not_there_while_others_forget_it()
    {
        string[] paths = [.. Enumerable.Range(0, 50).Select(i => $"{i % 7}/{i}.txt")];
        string kept = Path.Combine(root, "cache");
        var cache = new StepCache(kept);
        var made = new ContentOutput(root, Output);
        foreach (string path in paths) made.Write(path, path);
        for (int round = 0; round < 30; round++)
        {
            cache.Keep("step", made);
            // Dates the kept files back to 1970, so that ForgetOld finds them old while Take is
            // reading them.
            foreach (string file in Directory.GetFiles(kept)) File.SetLastWriteTimeUtc(file, DateTime.UnixEpoch);
            var copy = new ContentOutput(root, Path.Combine(root, $"copy{round}"));
            var forgetting = round == 0 ? Task.CompletedTask : Task.Run(cache.ForgetOld);
            // Take runs before Written is counted. If it returns true, the 50 files must be there;
            // if false, the count must differ from 50. Round 0, where nothing is being forgotten,
            // demands the full set whatever Take returns.
            Assert.Equal(cache.Take("step", copy) || round == 0, copy.Written.Count() == paths.Length);
            await forgetting;
        }
    }
}
