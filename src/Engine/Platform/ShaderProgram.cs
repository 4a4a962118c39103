/*
 * Compiles a vertex and a fragment shader into one program and passes values to it. Uniforms go to
 * the program in use, so Use comes before Set and Texture; each returns the program, so that calls
 * can be chained. Place looks up a name's location once and remembers it.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;
using Raylib_cs;

namespace Brightmere.Engine;

/// <summary>A shader program with uniforms set by name.</summary>
public sealed unsafe class ShaderProgram
{
    readonly uint id;
    readonly Dictionary<string, int> places = [];

    public ShaderProgram(string vertex, string fragment)
    {
        // C reads text up to a zero byte, which C# strings don't bring along.
        fixed (byte* v = Encoding.UTF8.GetBytes(vertex + "\0"), f = Encoding.UTF8.GetBytes(fragment + "\0"))
            id = Rlgl.LoadShaderCode((sbyte*)v, (sbyte*)f);
    }

    int Place(string name)
    {
        if (places.TryGetValue(name, out int at)) return at;
        fixed (byte* n = Encoding.UTF8.GetBytes(name + "\0"))
            return places[name] = Rlgl.GetLocationUniform(id, (sbyte*)n);
    }

    public ShaderProgram Use() { Rlgl.EnableShader(id); return this; }
    public ShaderProgram Set(string name, float v)
    {
        Rlgl.SetUniform(Place(name), &v, (int)ShaderUniformDataType.Float, 1);
        return this;
    }
    public ShaderProgram Set(string name, Vector4 v)
    {
        Rlgl.SetUniform(Place(name), &v, (int)ShaderUniformDataType.Vec4, 1);
        return this;
    }
    public ShaderProgram Set(string name, ReadOnlySpan<Vector4> v)
    {
        fixed (Vector4* p = v) Rlgl.SetUniform(Place(name), p, (int)ShaderUniformDataType.Vec4, v.Length);
        return this;
    }
    /// <summary>
    /// The matrix goes up as four Vector4, its rows from M11 to M14 onwards, so the shader must
    /// declare an array of four vec4 and not a mat4.
    /// </summary>
    public ShaderProgram Set(string name, in Matrix4x4 m) =>
        Set(name, MemoryMarshal.Cast<Matrix4x4, Vector4>(new ReadOnlySpan<Matrix4x4>(in m)));

    /// <summary>Binds a texture to a slot for a sampler.</summary>
    public ShaderProgram Texture(string name, int slot, uint texture)
    {
        // The sampler is told the slot's number, not the texture's id. The slot must be made
        // active before the texture is bound, since binding affects the active one.
        Rlgl.SetUniform(Place(name), &slot, (int)ShaderUniformDataType.Int, 1);
        Rlgl.ActiveTextureSlot(slot); Rlgl.EnableTexture(texture);
        return this;
    }
}
