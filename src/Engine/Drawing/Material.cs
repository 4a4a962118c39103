using System.Numerics;

namespace Brightmere.Engine;

/// <summary>How a thing looks, by named values. What a shader knows is there from the start;
/// asking for others is no error.</summary>
public sealed class Material
{
    readonly Dictionary<string, Vector4> values = [];

    /// <summary>The name of the shader that draws it. "Dissolve" burns a figure away by "_DissolvePower".</summary>
    public string Shader { get; set; } = "";
    /// <summary>Counts up with every change.</summary>
    public int Version { get; private set; }

    public Material(params (string name, Vector4 value)[] first)
    {
        foreach (var (name, value) in first) values[name] = value;
    }

    public bool HasProperty(string name) => values.ContainsKey(name);
    public Vector4 GetVector(string name) => values.GetValueOrDefault(name);
    public void SetVector(string name, Vector4 value) { values[name] = value; Version++; }
    public void SetFloat(string name, float value) => SetVector(name, new(value, 0, 0, 0));
    public Color GetColor(string name) { var v = GetVector(name); return new(v.X, v.Y, v.Z, v.W); }
    public void SetColor(string name, Color value) => SetVector(name, new(value.R, value.G, value.B, value.A));
    public void SetTextureOffset(string name, Vector2 value) => SetVector(name + "_Offset", new(value, 0, 0));
}
