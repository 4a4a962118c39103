/*
 * Checks monsters and heroes as they are animated, stored, dressed, simplified for the distance
 * and painted as portraits. Tests about motion go through Corners, which poses a figure at one
 * moment of a clip and works out where its vertices end up; Apart compares two such poses. The
 * tests of coarse copies build their own tubes with MeshBuilder and hold DistantData against
 * NearData.
 */
using System.Numerics;
using Brightmere.ContentBuilder.Figures;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Tests;

public sealed class FigureTests
{
    /// <summary>What a battle plays on every body.</summary>
    static readonly string[] repertoire =
    [
        "idle", "move", "rush", "hit1", "hit2", "hitBack", "hitAir1", "hitAir2", "hitDown", "air", "airTouch", "thrown",
        "rollTouch", "fall", "fallTouch", "jumpDown", "jumpTouch", "down", "standUp", "stun", "pull", "groggyStart",
        "groggy", "groggyEnd", "death", "deathDown", "deathAir", "angry", "win", "spawn", "attack1", "attack2",
    ];

    [Theory]
    [InlineData("Thornboar")] // four legs
    [InlineData("Hornet")] // wings that beat by themselves
    [InlineData("Poltergeist")] // floats, throws what circles it
    [InlineData("Sandsting")]
    [InlineData("Sporeling")]
    public void Monsters_play_the_whole_repertoire_on_the_ground(string name)
    {
        var model = Monsters.All[name].Model;
        Assert.Empty(repertoire.Except(model.Clips.Keys, StringComparer.OrdinalIgnoreCase));
        Assert.InRange(model.Pace, .5f, 6);
        foreach (var clip in model.Clips.Values)
        {
            Assert.True(clip.Length > .1f, clip.Name);
            // A looping clip goes from its last pose straight to its first, so no vertex may be
            // .03 or more away between the two.
            if (clip.WrapMode == WrapMode.Loop)
                Assert.True(Apart(model, clip, 0, clip.Length) < .03f, $"{clip.Name} jumps where it begins again");
            if (clip.Name.StartsWith("attack") || clip.Name == "great")
                Assert.Contains(clip.Events, e => e.Name == "AnimEvent");
        }
        // Clips that end with the body lying down must leave its lowest vertex near the ground, at
        // most .16 below and .15 above it.
        foreach (string lying in (string[])["down", "deathDown", "hitDown"])
            Assert.InRange(Corners(model, model.Clips[lying], model.Clips[lying].Length).Min(p => p.Y), -.16f, .15f);
    }

    [Fact]
    public void A_file_holds_the_figure_as_it_was_made()
    {
        var model = Monsters.All["Sporeling"].Model;
        var file = new MemoryStream();
        FigureFile.Write(file, model);
        file.Position = 0;
        var read = FigureFile.Read(file);
        Assert.Equal(model.Clips.Keys.Order(), read.Clips.Keys.Order());
        foreach (var clip in model.Clips.Values)
        {
            Assert.Equal(clip.Events.Select(e => (e.Time, e.Name)),
                read.Clips[clip.Name].Events.Select(e => (e.Time, e.Name)));
            // Samples the clip in steps of a seventh of its length, so a clip needs a length above
            // zero for the loop to end. Zip pairs vertices by position, so the file must keep
            // their order as well.
            for (float t = 0; t <= clip.Length; t += clip.Length / 7)
                Assert.True(Corners(model, clip, t).Zip(Corners(read, read.Clips[clip.Name], t), Vector3.Distance)
                    .Max() < .003f, clip.Name);
        }
        // Overwrites the third byte and rewinds. Read must then refuse the file with
        // InvalidDataException instead of returning a figure.
        file.Position = 2; file.WriteByte(7); file.Position = 0;
        Assert.Throws<InvalidDataException>(() => FigureFile.Read(file));
    }

    [Fact]
    public void Heroes_wear_any_combination_and_other_words_are_named()
    {
        var wardrobe = Heroes.Wardrobe(HeroClass.Reaper);
        Assert.Empty(repertoire.Except(wardrobe.Body.Clips.Keys, StringComparer.OrdinalIgnoreCase));
        // Dresses each pair of costume and mask and notes the number of vertices. More than 40
        // different counts show that the choice really changes the mesh.
        int[] sizes = [.. Enum.GetNames<Costume>().SelectMany(
            c => Enum.GetNames<Mask>().Select(m => wardrobe.Dress(c, m, "5").Mesh.NearData.Vertices.Count))];
        Assert.True(sizes.Distinct().Count() > 40 && sizes.All(s => s is > 3000 and < 12000));
        // Neither the order of the words nor their case matters, and both ways must return the
        // very same object, not an equal one.
        Assert.Same(wardrobe.Dress(["night", "FOX", "4"]), Heroes.Build("Reaper-4-Fox-Night"));
        Assert.Contains("Royal", Assert.Throws<KeyNotFoundException>(() => Heroes.Build("Reaper-Tuxedo")).Message);
    }

    [Fact]
    public void Coarse_copies_have_no_holes()
    {
        var b = new MeshBuilder();
        b.Tube([new(0, 0, 0, .1f, .1f), new(0, .3f, 0, .2f, .2f), new(0, .6f, 0, .1f, .1f)], 16, 3);
        var (near, coarse) = (b.End().NearData, b.End().DistantData);
        // The coarse copy must keep some faces, but at most two thirds of the near ones.
        Assert.InRange(coarse.Indices.Count, 1, near.Indices.Count * 2 / 3);
        Assert.InRange(Outline.Lost(near, coarse), 0, .04f);
        // one that lacks a quarter of its faces is noticed
        coarse.Indices.RemoveRange(0, coarse.Indices.Count / 12 * 3);
        // The number of indices removed is a multiple of 3, so whole triangles went: of 1200
        // indices, 300, which is 100 of 400 faces. Lost must rise to .2 at least, which proves
        // that the small value above means something.
        Assert.InRange(Outline.Lost(near, coarse), .2f, 1);
    }

    [Fact]
    public void Coarse_copies_keep_stripes_sharp()
    {
        const uint honey = 0xffbe2e, black = 0x3a2438;
        var b = new MeshBuilder();
        // Honey and black meet in rings only .005 apart, so the near mesh changes colour within a
        // very thin band.
        b.Tube([new(0, 0, 0, .1f, .1f, honey), new(0, .1f, 0, .2f, .2f, honey), new(0, .105f, 0, .2f, .2f, black),
            new(0, .2f, 0, .2f, .2f, black), new(0, .205f, 0, .2f, .2f, honey), new(0, .3f, 0, .1f, .1f, honey)],
            16, 3);
        var (near, coarse) = (b.End().NearData, b.End().DistantData);
        Assert.InRange(coarse.Indices.Count, 1, near.Indices.Count * .8f);
        for (int i = 0; i < coarse.Indices.Count; i += 3)
        {
            var face = coarse.Indices.Slice(i, 3).Select(v => coarse.Vertices[v]).ToArray();
            // A face with corners on both sides of the threshold spans two colours. It may be at
            // most .011 tall, about twice the .005 between the rings, or a stripe would smear into
            // its neighbour.
            if (face.Select(v => (v.Color & 255) > 150).Distinct().Count() > 1)
                Assert.InRange(face.Max(v => v.Pos.Y) - face.Min(v => v.Pos.Y), 0, .011f);
        }
    }

    [Fact]
    public void Portraits_are_clear_around_the_figure_and_always_the_same()
    {
        var picture = FigurePortraits.Whole(60, 80, new("Sporeling"));
        Assert.Equal(picture.Pixels, FigurePortraits.Whole(60, 80, new("Sporeling")).Pixels);
        // Pixels lie row by row with four bytes each, alpha last: for (30, 40) that is (40 * 60 +
        // 30) * 4 + 3 = 9723.
        int Alpha(int x, int y) => picture.Pixels[(y * 60 + x) * 4 + 3];
        Assert.Equal((0, 0, 0), (Alpha(0, 0), Alpha(59, 0), Alpha(59, 79)));
        Assert.Equal(255, Alpha(30, 40));
        // In none of the 60 x 80 = 4800 pixels may a colour exceed alpha, as premultiplied alpha
        // demands.
        Assert.All(Enumerable.Range(0, 4800), i => Assert.True(Math.Max(picture.Pixels[i * 4],
            Math.Max(picture.Pixels[i * 4 + 1], picture.Pixels[i * 4 + 2])) <= picture.Pixels[i * 4 + 3]));
    }

    static float Apart(FigureModel model, FigureClip clip, float from, float to) =>
        Corners(model, clip, from).Zip(Corners(model, clip, to), Vector3.Distance).Max();

    /// <summary>
    /// Places each vertex by the stronger of its two bones instead of blending them, which is near
    /// enough for the tolerances used here. Cloths are left out, so the bones alone decide the
    /// result.
    /// </summary>
    static IEnumerable<Vector3> Corners(FigureModel model, FigureClip clip, float time)
    {
        var actor = new Actor(model with { Cloths = [] }, default, clip.Name) { Facing = 0 };
        actor.States[clip.Name]!.Time = time;
        actor.Show();
        return model.Mesh.NearData.Vertices.Select(v =>
        {
            // Skin holds two bone numbers in its low bytes and the second one's weight in the
            // third. With 0xC80502 the weight is 200, above 127, so bone 5 is taken. A bone fills
            // three rows of Bones, so its rows start at 15.
            int bone = (int)((v.Skin >> 16 & 255) > 127 ? v.Skin >> 8 & 255 : v.Skin & 255) * 3;
            var p = new Vector4(v.Pos, 1);
            return new Vector3(Vector4.Dot(actor.Bones[bone], p), Vector4.Dot(actor.Bones[bone + 1], p),
                Vector4.Dot(actor.Bones[bone + 2], p));
        }).ToArray();
    }
}
