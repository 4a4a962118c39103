namespace Brightmere.Engine;

/// <summary>Colours a shape in three tones of one tint and wears it away. Output is premultiplied.</summary>
public static class EffectShader
{
    public const string Vertex = """
        #version 330
        layout(location=0) in vec3 aPos; layout(location=1) in vec2 aUv;
        layout(location=2) in vec4 aTint; layout(location=3) in vec4 aWear;
        uniform vec4 uView[4]; out vec2 uv; out vec4 vTint; out float vWear;
        void main() {
            uv = aUv; vTint = aTint; vWear = aWear.x*1.125 - 0.125;
            gl_Position = uView[0]*aPos.x + uView[1]*aPos.y + uView[2]*aPos.z + uView[3];
        }
        """;

    public const string Fragment = """
        #version 330
        in vec2 uv; in vec4 vTint; in float vWear; uniform sampler2D uMap; out vec4 color;
        void main() {
            vec4 t = texture(uMap, uv);
            float white = max(max(vTint.r, vTint.g), vTint.b), tone = t.g*2.0;
            vec3 c = vTint.rgb * mix(vec3(0.40,0.26,0.46), vec3(1.0), min(tone, 1.0));
            c = mix(c, vec3(white), max(tone - 1.0, 0.0));
            color = vec4(c*t.r, vTint.a*t.a) * clamp((t.b - vWear)*8.0, 0.0, 1.0);
        }
        """;
}
