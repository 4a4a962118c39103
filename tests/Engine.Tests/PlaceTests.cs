using System.Numerics;
using SkiaSharp;

namespace Brightmere.Engine.Tests;

public class PlaceTests : EngineTest
{
    static MeshData Triangle(float size, uint color = 0xc08040)
    {
        var mesh = new MeshData();
        foreach (var p in new Vector3[] { new(-size, 0, 1), new(size, 0, 2), new(0, size, -3) })
            mesh.AddRaw(p, Vector3.UnitY, color);
        mesh.Indices.AddRange([2, 0, 1]);
        return mesh;
    }

    [Theory]
    [InlineData(1280, 720, 4)]
    [InlineData(1920, 1080, 4)]
    [InlineData(2560, 1440, 2)]
    [InlineData(3840, 2160, 1)]
    public void Large_screens_get_fewer_samples_a_pixel(int width, int height, int samples) =>
        Assert.Equal(samples, Samples.For(width, height));

    /// <summary>A camera that is like none makes a place draw all it has, seen or not.</summary>
    [Fact]
    public void A_battles_camera_is_known_wherever_the_hero_walks()
    {
        foreach (var view in new[] { Viewpoint.Battle(0), Viewpoint.Boss(0) })
            foreach (float deep in new[] { -1.7f, 0, 1.7f })
                Assert.True(view.Move(new(9, .6f, deep)).Like(view), $"{view} at {deep}");
    }

    static PlaceData Stage()
    {
        var parts = Enumerable.Range(0, PlaceData.Chunks)
            .Select(i => new SceneryPart(i == 4 ? Triangle(3) : new(), [i == 4 ? 1 : 0])).ToArray();
        return new()
        {
            Light = new() { Fog = 0x123456, Shafts = default },
            Air = [new(Mote.Leaf, 9, .1f, 0xff0000, Vector3.UnitX) { High = 7 }],
            Halos = [new(Vector3.One, 2, 5)],
            Contacts = [new(0, 0, 1)],
            Things = [new(0, new(3, 0, 1), 90, false), new(1, new(1, 0, -2), 0, true)],
            ThingMeshes = [Triangle(2), Triangle(.4f)],
            Ground = Triangle(30),
            Parts = parts,
            Views = [Viewpoint.Battle(0)],
            GroundPicture = "ground",
            SkyPicture = "sky",
            Sunlight = [1, 2, 3],
        };
    }

    [Fact]
    public void A_stage_comes_back_from_its_file_with_shaded_ground()
    {
        using var far = new SKBitmap(new SKImageInfo(2, 1, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        far.SetPixel(1, 0, new(10, 200, 30));
        var file = new MemoryStream();
        PlaceFile.Write(file, Stage(), far.Encode(SKEncodedImageFormat.Png, 100).ToArray());
        file.Position = 0;
        var ground = new byte[PlaceData.GroundWide * PlaceData.GroundHigh * 4];
        Array.Fill(ground, (byte)200);
        // fire to the right
        for (int i = 3; i < ground.Length; i += 4)
            ground[i] = i / 4 % PlaceData.GroundWide > PlaceData.GroundWide / 2 + 20 ? (byte)0 : (byte)255;
        var stage = PlaceFile.Read(file, name => name == "ground" ? ground : []);

        var (sent, came) = (Stage().Parts[4].Mesh, stage.Parts[4].Mesh);
        Assert.Equal(sent.Indices, came.Indices);
        Assert.All(sent.Vertices.Zip(came.Vertices), pair =>
        {
            Assert.True(Vector3.Distance(pair.First.Pos, pair.Second.Pos) < .001f);
            Assert.Equal(pair.First.Color, pair.Second.Color);
        });
        Assert.Equal([1], stage.Parts[4].Seen);
        Assert.Equal((0x123456u, 7f, 90f), (stage.Light.Fog, stage.Air[0].High, stage.Things[0].Degrees));
        Assert.Equal([10, 200, 30, 255], stage.FarPixels[4..]);

        int middle = ((int)((0 - PlaceData.Back) / PlaceData.Deep * PlaceData.GroundHigh) * PlaceData.GroundWide
            + PlaceData.GroundWide / 2) * 4;
        Assert.True(stage.GroundPixels[middle] < 140);
        Assert.Equal(200, stage.GroundPixels[middle + 40 * 4]); // fire takes no shade
        Assert.Equal(200, stage.GroundPixels[0]);
        Assert.Equal(200, ground[middle]); // the shared painting stays clean
    }

    /// <summary>Incomplete files and those of another version must not end the game,
    /// wherever their reader stumbles.</summary>
    [Fact]
    public void A_place_whose_file_breaks_off_is_missing()
    {
        string folder = Directory.CreateTempSubdirectory("places").FullName;
        try
        {
            using var far = new SKBitmap(new SKImageInfo(2, 1, SKColorType.Rgba8888, SKAlphaType.Unpremul));
            var whole = new MemoryStream();
            PlaceFile.Write(whole, Stage(), far.Encode(SKEncodedImageFormat.Png, 100).ToArray());
            Directory.CreateDirectory(Path.Combine(folder, "Places"));
            for (int i = 0; i < 20; i++)
                File.WriteAllBytes(Path.Combine(folder, "Places", $"Half{i}.place"),
                    whole.ToArray()[..(int)(whole.Length * i / 20)]);
            Resources.Mount(folder);
            for (int i = 0; i < 20; i++) Assert.Null(Places.Load($"Half{i}"));
        }
        finally { Directory.Delete(folder, recursive: true); }
    }

    [Theory]
    [InlineData(255, false)]
    [InlineData(242, true)] // water that only mirrors
    [InlineData(0, true)]
    public void Pieces_lie_on_solid_ground_and_sink_into_water(byte alpha, bool sinks)
    {
        var pixels = new byte[PlaceData.GroundWide * PlaceData.GroundHigh * 4];
        Array.Fill(pixels, alpha);
        var stage = Stage();
        stage.GroundPixels = pixels;
        var jar = Thing.Of(stage, 32)[1];
        jar.Break(Vector3.UnitX);
        for (int i = 0; i < 300; i++) jar.Update(1 / 60f);
        var corners = stage.ThingMeshes[1].Vertices;
        var middle = corners.Aggregate(Vector3.Zero, (sum, v) => sum + v.Pos) / corners.Count;
        Assert.Equal(sinks, Vector4.Dot(jar.Bones[1], new(middle, 1)) < -1);
    }

    [Fact]
    public void A_places_doors_and_props_are_objects_that_break_without_a_window()
    {
        var node = new Node("room");
        node.AddComponent<Place>().Data = Stage();
        var props = node.GetComponentsInChildren<Prop>();
        Assert.Equal(["Door", "Breakable", "Door"], props.Select(p => p.Name));
        Assert.Equal(new Vector3(1, 0, 2), props[1].Node.Position); // the game's z grows away from the viewer
        foreach (var p in props) p.Break(Vector3.UnitX);
        Frames(3);
        Assert.Equal([false, true, false], props.Select(p => p.Broken));
        node.SetActive(false);
        Assert.Null(World.Place);
        node.SetActive(true);
        Assert.False(node.GetComponentsInChildren<Prop>()[1].Broken); // entered anew, the room is whole
        EngineObject.DestroyNow(node);
        Assert.Null(World.Place);
    }
}
