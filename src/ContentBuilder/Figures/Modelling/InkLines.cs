namespace Brightmere.ContentBuilder.Figures;

/// <summary>Thins outlines where a part sinks into another, so that they end cleanly instead of breaking into dots.
/// Needs baked ambient light.</summary>
public static class InkLines
{
    public static void Clean(MeshBuilder b, float hidden = .42f, float open = .72f)
    {
        for (int i = 0; i < b.Vertices.Count; i++)
        {
            var v = b.Vertices[i];
            float light = (v.Color >> 24) / 255f, keep = Math.Clamp((light - hidden) / (open - hidden), 0, 1);
            keep = keep < .35f ? 0 : .5f + .5f * keep; // a line thinner than a pixel breaks into dots
            v.Material = v.Material & 0xff00ffff | (uint)((v.Material >> 16 & 255) * keep) << 16;
            b.Vertices[i] = v;
        }
    }
}
