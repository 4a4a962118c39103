using System.Numerics;

namespace Brightmere.Engine;

/// <summary>The weapon that a figure's trails belong to.</summary>
public enum Blade { None, Sword, Spear, Scythe }

/// <summary>Cloth or hair that swings by itself: four bones in a row that hang from a holder and stay some way
/// outside of it.</summary>
public readonly record struct Cloth(Bone First, Bone Holder, float Clear);

/// <summary>What throws a shadow: from one bone to another, with a thickness.</summary>
public readonly record struct Limb(Bone From, Bone To, float Thick);

/// <summary>What all actors of one kind share: skeleton, mesh, clips and sizes.</summary>
public sealed record FigureModel
{
    public required string Name { get; init; }
    /// <summary>The bones' places while the figure stands as it was modelled; no bone is turned then.</summary>
    public required Vector3[] Rest { get; init; }
    /// <summary>The bone that carries each one; the first of Order is carried by none.</summary>
    public required Bone[] Holders { get; init; }
    /// <summary>All bones, holders first.</summary>
    public required Bone[] Order { get; init; }
    public required FigureMesh Mesh { get; init; }
    public required Dictionary<string, FigureClip> Clips { get; init; }
    public Limb[] Limbs { get; init; } = [];
    public Cloth[] Cloths { get; init; } = [];

    public float Size { get; init; } = 1;
    public float HeadSize { get; init; } = .19f;
    /// <summary>Half the width of the shoulders.</summary>
    public float Girth { get; init; } = .2f;
    /// <summary>Units a second at which the feet of "move" hold the ground.</summary>
    public float Pace { get; init; } = 2;
    public Blade Blade { get; init; }
    /// <summary>The weapon's length from the hand; 0 for none.</summary>
    public float Reach { get; init; }
    /// <summary>The colour of the weapon's path; 0 for none.</summary>
    public uint Trail { get; init; }
    /// <summary>Shows its weapon side to the viewer: one that looks to the left is the mirror image of one that looks
    /// to the right.</summary>
    public bool Handed { get; init; }
    /// <summary>What a boss turns into when it loses its temper.</summary>
    public FigureModel? Angry { get; init; }
}
