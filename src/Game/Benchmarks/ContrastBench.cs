/*
 * Measures how well figures can be told from the scenery. Run reads the stage rooms, groups them
 * by land, picks the hero and a few monsters for each, and has Measure photograph them on each
 * pair of ground and hour. Measure takes three pictures of one unchanged moment: as it is, with
 * the figures dyed, and without them. The dyed one shows which blocks belong to figures, and there
 * the colours of the other two are compared through Look and Lab. Run then prints averages by
 * figure and by ground, and how the samples are spread.
 */
using System.Globalization;
using System.Numerics;
using System.Xml.Linq;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>
/// Puts a hero and the monsters of the land on every battle ground at all its hours, and tells how far each stands out
/// from what lies behind it: the difference of colour (CIELAB) as it is seen from afar, where lines and patterns melt
/// together. "contrast/lava" is Emberdeep alone. The pictures lie in build/contrast.
/// </summary>
static class ContrastBench
{
    /// <summary>Pixels that melt into one.</summary>
    const int Blur = 8;
    /// <summary>
    /// At most so many monsters of a land are shown, beside the hero.
    /// </summary>
    const int Most = 6;
    const float Apart = 1.3f;

    /// <summary>
    /// Ground holds the hour as well, so each hour of a place gets its own average.
    /// </summary>
    readonly record struct Sample(string Ground, string Figure, double Contrast);

    public static void Run(string part, string content)
    {
        DataMgr.Inst.DataLoad();
        var rooms = Directory.GetFiles(Path.Combine(content, "StageRoom"))
            .SelectMany(file => XDocument.Load(file).Descendants("StageRoom")).ToArray();
        var samples = new List<Sample>();
        // The land is what stands before the first dash: "Places/forest-1" belongs to "forest". An
        // empty part matches all lands.
        foreach (var land in rooms.GroupBy(room => Ground(room).Split('-')[0]).Where(land => land.Key.StartsWith(part)))
        {
            // Only the first monster of each spawn list counts. The last three digits of the
            // number are ignored on both sides, so that any row of the same kind will do.
            string[] monsters = [.. land.SelectMany(room => room.Descendants("SpawnMob"))
                .Select(spawn => int.Parse(spawn.Attribute("_mobTemplateList")!.Value.Split(' ')[0]))
                .Distinct().Order()
                .Select(id => DataMgr.Inst._npcDataTable.Find(row => row.Index / 1000 == id / 1000)).OfType<NPCData>()
                .Where(row => row.CharacterGrade == CHARACTERGRADE.NORMAL).Select(row => row.CodeName).Distinct()];
            // where all lands send somebody, some of each
            string[] seen = ["Heroes/Fighter",
                .. monsters.Where((_, i) => i % ((monsters.Length + Most - 1) / Most) == 0).Select(monster =>
                    Figures.Names.First(name => name.Replace(" ", "") == "Monsters/" + monster))];
            // Rooms that share both scenery and hour are measured once.
            foreach (var ground in land.GroupBy(room => (Name: Ground(room), Hour: room.Attribute("hour")!.Value)))
                samples.AddRange(Measure(ground.Key.Name, ground.Key.Hour, seen, Path.Combine(content, "../contrast")));
        }
        foreach (var figure in samples.GroupBy(sample => sample.Figure))
            Benchmarks.Print(figure.Key, figure.Average(sample => sample.Contrast), "");
        foreach (var ground in samples.GroupBy(sample => sample.Ground))
            Benchmarks.Print(ground.Key, ground.Average(sample => sample.Contrast), "");
        double[] all = [.. samples.Select(sample => sample.Contrast).Order()];
        // The samples are sorted, so with 40 of them this is the third lowest.
        Benchmarks.Print("a twentieth is below", all[all.Length / 20], "");
        Benchmarks.Print("median", all[all.Length / 2], "");

        static string Ground(XElement room) => room.Attribute("scenery")!.Value["Places/".Length..];
    }

    static IEnumerable<Sample> Measure(string ground, string hour, string[] names, string folder)
    {
        var stage = Diorama.Open(ground, Viewpoint.Battle(0));
        var place = stage.Node.AddComponent<Place>();
        float[] light = [.. hour.Split(' ').Select(word => float.Parse(word, CultureInfo.InvariantCulture))];
        place.Hour = new(light[0], light[1], light[2]);
        place.Data = Places.Load(ground);
        // The row is centred on the point the camera looks at: seven figures stand from 3.9 left
        // of it to 3.9 right. The sum for "nearest" below relies on this spacing.
        for (int i = 0; i < names.Length; i++)
        {
            var figure = stage.Add(names[i], Viewpoint.Battle(0).Look.X + (i - (names.Length - 1) / 2f) * Apart,
                i % 2 - .5f, i == 0 ? 90 : 270);
            (figure.Sided, figure.Shadow) = (true, 0);
        }
        GameLoop.Step(1 / 60f);
        string file = Path.Combine(folder, $"{ground} {hour}");
        // No step of the game may come between the three pictures, or figures and scenery would
        // move and the blocks no longer match. Only this first picture is kept.
        var before = Look(file + ".png");
        foreach (var figure in stage.Figures) figure.Actor!.Flash = new(1, 0, 1, 1);
        var where = Look(file + ".bmp");
        foreach (var figure in stage.Figures) figure.Enabled = false;
        var behind = Look(file + ".bmp");
        File.Delete(file + ".bmp");
        var sums = new (double Sum, int Count)[names.Length];
        for (int i = 0; i < before.Length; i++)
        {
            // nothing else is half as red and blue without green
            if (where[i].X + where[i].Z - 2 * where[i].Y < 1.2f) continue;
            float across = (i % (Screen.Width / Blur) + .5f) * Blur / Screen.Width;
            // Undoes the placing above: with seven figures, the middle of the picture gives 3.5
            // and so index 3, the one in the centre. A block goes to the figure whose column it
            // lies in, even where a neighbour reaches into it. The clamp gives what lies further
            // out to the first or last.
            int nearest = Math.Clamp((int)((across - .5f) * 10.2f / Apart + names.Length / 2f), 0, names.Length - 1);
            sums[nearest].Sum += Vector3.Distance(Lab(before[i]), Lab(behind[i]));
            sums[nearest].Count++;
        }
        // Clears the ground before the next is opened; the result below needs only the sums.
        EngineObject.DestroyNow(stage.Node);
        // A figure with no block of its own gets 0 instead of a division by zero.
        return names.Select((name, i) =>
            new Sample($"{ground} {hour}", name, sums[i].Sum / Math.Max(1, sums[i].Count)));
    }

    /// <summary>The picture as it stands, blurred.</summary>
    static Vector3[] Look(string file)
    {
        GameWindow.Save(file);
        byte[] pixels = Brightmere.Engine.Picture.Decode(File.ReadAllBytes(file));
        // Pixels at the right and lower edge that fill no whole block are left out: a width of
        // 1286 gives 160 blocks and drops 6 columns.
        int wide = Screen.Width / Blur, high = Screen.Height / Blur;
        var sums = new Vector3[wide * high];
        for (int y = 0; y < high * Blur; y++)
            for (int x = 0; x < wide * Blur; x++)
            {
                int i = (y * Screen.Width + x) * 4;
                sums[y / Blur * wide + x / Blur] += new Vector3(pixels[i], pixels[i + 1], pixels[i + 2]);
            }
        // Each sum holds 64 pixels of up to 255, so the mean comes out between 0 and 1, as Lab
        // expects.
        return [.. sums.Select(sum => sum / (255 * Blur * Blur))];
    }

    /// <summary>
    /// Turns sRGB into CIELAB by way of linear light and XYZ, where plain distance comes close to
    /// the difference that the eye sees. White becomes (100, 0, 0) and black (0, 0, 0), so they are
    /// 100 apart.
    /// </summary>
    static Vector3 Lab(Vector3 c)
    {
        static float Linear(float v) => v <= .04045f ? v / 12.92f : MathF.Pow((v + .055f) / 1.055f, 2.4f);
        // Near black the cube root is too steep, so a straight line takes over; both give about
        // .207 where they meet.
        static float Root(float v) => v > .008856f ? MathF.Cbrt(v) : 7.787f * v + 16 / 116f;
        var (r, g, b) = (Linear(c.X), Linear(c.Y), Linear(c.Z));
        float x = Root((.4124f * r + .3576f * g + .1805f * b) / .9505f), y = Root(.2126f * r + .7152f * g + .0722f * b),
            z = Root((.0193f * r + .1192f * g + .9505f * b) / 1.089f);
        return new(116 * y - 16, 500 * (x - y), 200 * (y - z));
    }
}
