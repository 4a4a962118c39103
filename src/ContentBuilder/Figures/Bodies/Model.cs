using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>What all actors of one kind share. Reach is the weapon's length, 0 for none;
/// Trail the colour of its path.</summary>
public sealed record Model(BodyPlan Plan, FigureMesh Mesh, Dictionary<string, Clip> Clips, float Size = 1,
    float Reach = 1.5f, uint Trail = 0, float HeadSize = .19f, bool Cape = false, bool Tail = false)
{
    /// <summary>What a boss turns into when it loses its temper, where that is another mesh.</summary>
    public Model? Angry { get; init; }
}
