namespace Brightmere.ContentBuilder.Tests;

public sealed class ContentBuildTests : IDisposable
{
    readonly string root = Directory.CreateTempSubdirectory("content-build").FullName;
    readonly StringWriter log = new();
    string Output => Path.Combine(root, "out");

    public ContentBuildTests() => File.WriteAllText(Path.Combine(root, "a.txt"), "one");
    public void Dispose() => Directory.Delete(root, recursive: true);

    bool Build(params ContentStep[] steps) => new ContentBuild(root, Output, steps, log).Run();

    [Fact]
    public void A_step_runs_again_only_when_its_inputs_or_an_earlier_step_changed()
    {
        var ran = new List<string>();
        ContentStep first = new("first", ["a.txt"], o => { lock (ran) ran.Add("first"); o.Write("a.bin", File.ReadAllBytes(Path.Combine(o.ProjectRoot, "a.txt"))); });
        ContentStep second = new("second", [], o => { lock (ran) ran.Add("second"); o.Write("b.bin", o.Read("a.bin")); }) { After = ["first"], Weight = 9 };
        Assert.True(Build(second, first));
        Assert.True(Build(second, first));
        Assert.Equal(["first", "second"], ran);
        File.WriteAllText(Path.Combine(root, "a.txt"), "two");
        Assert.True(Build(second, first));
        Assert.Equal("two", File.ReadAllText(Path.Combine(Output, "b.bin")));
        File.Delete(Path.Combine(Output, "b.bin"));
        Assert.True(Build(second, first));
        Assert.Equal(["first", "second", "first", "second", "second"], ran);
        Assert.True(Build(first));
        Assert.False(File.Exists(Path.Combine(Output, "b.bin")));
    }

    [Fact]
    public void A_failed_step_is_named_and_tried_again()
    {
        Assert.False(Build(new ContentStep("broken", ["a.txt"], _ => throw new InvalidDataException("no such colour")), new ContentStep("waits", [], _ => { }) { After = ["broken"] }));
        Assert.Contains("broken: no such colour", log.ToString());
        Assert.True(Build(new ContentStep("broken", ["a.txt"], _ => { })));
    }
}
