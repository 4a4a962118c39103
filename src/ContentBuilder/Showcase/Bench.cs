/*
 * Times the frames of a crowded battle and prints the figures to the console. Run sets up the
 * scene once and then plays it twice: first timing whole frames, then with the renderer's Measure
 * switched on to list the cost of its passes. In both rounds the first 60 of 260 frames only warm
 * up, and the other 200 count. It reads /proc, so it needs Linux.
 */
using System.Diagnostics;
using Brightmere.ContentBuilder.Figures;
using Brightmere.ContentBuilder.Places;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Showcase;

/// <summary>Measures a full battle: one hero, twenty monsters of the region's six kinds, blows and magic all the time.</summary>
public static class Bench
{
    public static void Run(Scene scene, Region region, int spot)
    {
        scene.Enter(region, spot); scene.Camera = Viewpoint.Battle(0);
        var hero = scene.Add(Heroes.Build("Fighter"), 0);
        // The region needs at least one kind that is no boss, since the next line divides by their
        // count.
        var kinds = Monsters.All.Where(m => m.Home == region.Name && m.Role != Role.Boss).ToArray();
        // Rows of seven: monster 8 stands second in the second row, at x 2.2 and z -.3. Differing
        // phases and clips keep the crowd from moving in step.
        for (int i = 0; i < 20; i++) scene.Add(kinds[i % kinds.Length].Model, 1.5f + i % 7 * .7f, -1.2f + i / 7 * .9f, -68, i * .13f).Play(i % 3 == 0 ? "move" : "idle", i * .1f);
        ClipEffects.Bind(hero, scene.Effects);
        // Fourteen characters hold the three load averages as long as each is below 10, as in
        // "0.52 0.58 0.59".
        Console.WriteLine($"{region.Name}.{spot}: figures {scene.Actors.Sum(a => a.Model.Mesh.Distant.VertexCount)} vertices and {scene.Actors.Sum(a => a.Model.Mesh.Distant.Triangles)} faces (up close {scene.Actors.Sum(a => a.Model.Mesh.Near.Triangles)}), scenery {scene.Renderer.Stage.VertexCount}; load before {File.ReadAllText("/proc/loadavg")[..14]}");
        foreach (bool split in new[] { false, true })
        {
            scene.Renderer.Measure = split; scene.Renderer.Cost.Clear();
            var times = new List<double>(); double think = 0, bits = 0; long bytes = 0; var work = TimeSpan.Zero;
            for (int f = 0; f < 260; f++)
            {
                // Only allocations of this thread are counted; those of other threads do not show.
                long start = Stopwatch.GetTimestamp(), before = GC.GetAllocatedBytesForCurrentThread();
                // A new blow every 40 frames, from attack1 up to attack5 and then round again:
                // frame 80 plays attack3.
                if (f % 40 == 0) hero.Play("attack" + (f / 40 % 5 + 1));
                if (f % 60 == 0) { scene.Effects.Play(Skills.DamageZone, new(2.6f, 0, 0), time: 1); scene.Effects.PlayOn(Statuses.Burning, scene.Actors[3], 1); scene.Effects.PlayOn(Statuses.Stunned, scene.Actors[5], 1); }
                // Actor 0 is the hero, hence the 1 in front: frame 45 hits actor 4 with element 3.
                if (f % 15 == 0) scene.Effects.Hit(scene.Actors[1 + f / 15 % 20], scene.Actors[1 + f / 15 % 20].Point(Bone.Chest), 1, Weight.Heavy, (Element)(f / 15 % 6));
                // Emptied before the step, so that what the hits have just put into Impact does
                // not shape the measured frames.
                scene.Effects.Impact.Clear(); scene.Step();
                double thought = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
                scene.Draw();
                // Costs and processor time start afresh on every warm-up frame, so the last reset,
                // at frame 59, is the one that counts.
                if (f < 60) { scene.Renderer.Cost.Clear(); work = Process.GetCurrentProcess().TotalProcessorTime; continue; }
                bytes += GC.GetAllocatedBytesForCurrentThread() - before; think += thought; bits += scene.Effects.Bits;
                times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            }
            // Sorted, so that the median is entry 100 of the 200, the 95% mark entry 190 and the
            // best entry 0. Processor time covers all threads and can exceed the time of the
            // frame.
            times.Sort(); int n = times.Count; work = Process.GetCurrentProcess().TotalProcessorTime - work;
            Console.WriteLine(split ? $"  by pass, each waited for: update {think / n:0.0}, {string.Join(", ", scene.Renderer.Cost.Select(c => $"{c.Key} {c.Value / n:0.0}"))}"
                : $"  median {times[n / 2]:0.0} ms, 95% {times[n * 95 / 100]:0.0} ms, best {times[0]:0.0}, {work.TotalMilliseconds / n:0.0} ms of all processors; {bits / n:0} particles, {bytes / n} bytes allocated a frame");
        }
        scene.Renderer.Measure = false;
    }
}
