using System.Numerics;
using Brightmere.ContentBuilder.Figures;
using Brightmere.Engine;
using static Brightmere.Engine.Noise;
using static Brightmere.Engine.Picture;

namespace Brightmere.ContentBuilder.Places;

/// <summary>A thing that can stand on a stage: it builds itself at a place, at a size.</summary>
public delegate void Prop(Site site, float x, float z, float size);

/// <summary>One landmark at a place of its own.</summary>
public readonly record struct Mark(Prop Prop, float X, float Z, float Size = 1);

/// <summary>A loose row of props along the stage. Clear keeps the openings to the far picture free,
/// for wide things by more than 1. What joins stands exactly that far apart, and gives way to nothing.</summary>
public readonly record struct Row(Prop Prop, float Every, float Near, float Far, float Small = 1, float Big = 1,
    float Clear = 0, float Chance = 1, bool Joins = false);

/// <summary>A region's materials. Shared builders take their colours from here.</summary>
public sealed record Palette
{
    /// <summary>Masonry: its darkest and palest block, the joints, and what lies on top (moss, ash, sand).</summary>
    public uint StoneDark = 0xb4b0a0, StoneLight = 0xe0dac8, Joint = 0x6a6a70, Top = 0x86b048;
    public uint Rock = 0xa9b0b8, Wood = 0x8a5a3c, Iron = 0x4a4a5c, Roof = 0xc8583c,
        RoofLight = 0xe88858, Plaster = 0xf4e4c4;
    /// <summary>More roofs for streets: tile and its light.</summary>
    public (uint Tile, uint Light)[] Roofs = [];
    public uint Cloth = 0x2f6fd0, Cloth2 = 0xf4f0e0, Gold = 0xf0b83c;
    /// <summary>Lamps, windows, runes.</summary>
    public uint Glow = 0xffd070;
    /// <summary>Leaves in shade, in between, in the sun: one triple for each kind of plant.</summary>
    public (uint Dark, uint Mid, uint Light)[] Leaves = [(0x2f7355, 0x62a84a, 0xc4dc58)];
    public uint BladeTip = 0xd4e670, Near = 0x12352f, NearTip = 0x3a7a48;
    public uint[] Flowers = [0xffffff, 0xffd84a, 0xff8ab0, 0x9ac8ff];
}

/// <summary>One landscape of things over common ground.</summary>
public sealed record Layout(string Name)
{
    public Mark[] Marks = [];
    public Row[] Rows = [];
    /// <summary>Takes the place of the region's own ground.</summary>
    public Ground? Ground;
    /// <summary>Another season or stone than the region's own.</summary>
    public Palette? Palette;
    /// <summary>Leaves the region's common rows out.</summary>
    public bool Bare;
    /// <summary>What stands far off, in the place of all that the region and the layout have there.</summary>
    public Row[]? Far;
}

/// <summary>A battle place: on which of the region's layouts it lies, and what its name promises beyond that.
/// This takes the room of the layout's own marks.</summary>
public sealed record BattlePlace(int Layout, params Mark[] Marks)
{
    /// <summary>By these a picture tells its place from others of the same layout: path, water and slopes, what stands
    /// far off, and the horizon.</summary>
    public Ground? Ground;
    public Row[]? Far;
    public Sky? Sky;
    /// <summary>What stands along the path to be broken, from gate to gate: "a" is the first of the region's
    /// breakables, "A" a large one.</summary>
    public required string Wares;
    /// <summary>Another one than the region's own.</summary>
    public Prop? Gate;
}

/// <summary>A region as a page of text: colours, hour, ground, sky, air and what stands where.</summary>
public sealed record Region(string Name)
{
    public Palette Palette = new();
    public Light Light = new();
    public required Ground Ground;
    public required Sky Sky;
    public Air[] Air = [];
    /// <summary>Into this melts what lies behind a battle's path, and by how much: fighters stand out from it.
    /// </summary>
    public (uint Color, float Share) Veil = (0x404860, .3f);
    /// <summary>What every layout has.</summary>
    public Mark[] Marks = []; public Row[] Rows = [];
    public required Layout[] Layouts;
    /// <summary>In the order of the road.</summary>
    public required BattlePlace[] Spots;
    /// <summary>The calm place of the player's city, where there is one.</summary>
    public Layout? City;
    /// <summary>X of the openings in the far rows.</summary>
    public float[] Openings = [-17, 1.4f, 20];
    public required Prop Gate;
    public required Func<Palette, MeshBuilder> Door;
    public required Func<Palette, MeshBuilder>[] Breakables;

    /// <summary>A colour behind the path, at a height.</summary>
    public Vector3 Veiled(Vector3 color, float z, float y, float share = 1) => Vector3.Lerp(color, Rgb(Veil.Color),
        Veil.Share * share * Step(-2, -3.4f, z) * Step(3.6f, 1.4f, y));
}
