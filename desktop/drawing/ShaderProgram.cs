using System.Text;
using System.Text.RegularExpressions;
using Rlgl = Raylib_cs.Rlgl;
using UniformType = Raylib_cs.ShaderUniformDataType;

namespace Desktop;

/// <summary>A compiled shader. It stores the last values, so that only changes are sent to the card.</summary>
internal sealed unsafe partial class ShaderProgram
{
    private const string Behind = "behind";

    private readonly uint id;
    private readonly List<Value> values = [];
    private readonly List<(string name, int location)> textures = [];
    private readonly List<Switch> switches = [];
    private readonly int placement, textureTransform, neutral, clipRows, clipEdges;
    private Vector4 lastTransform;
    private float lastNeutral;

    private sealed class Value
    {
        public string name;
        public int location;
        public Vector4 usual, last;
    }

    private sealed class Switch
    {
        public string name;
        public int location;
        public bool last;
    }

    /// <summary>Whether the shader reads what has been drawn so far.</summary>
    public bool seesBehind => textures.Exists(static texture => texture.name == Behind);

    public ShaderProgram(string name, (string vertex, string fragment) source)
    {
        id = Link(name, source.vertex, source.fragment);
        Rlgl.EnableShader(id);
        placement = Locate("placement");
        textureTransform = Locate("textureTransform");
        neutral = Locate("neutral");
        clipRows = Locate("clipRows");
        clipEdges = Locate("clipEdges");
        FindMaterialUniforms(source.fragment);
        for (int slot = 0; slot < textures.Count; slot++) Set(textures[slot].location, slot);
    }

    public void Use() => Rlgl.EnableShader(id);

    public void Place(in Matrix toPicture)
    {
        fixed (Matrix* rows = &toPicture) Rlgl.SetUniform(placement, rows, (int)UniformType.Vec4, 2);
    }

    /// <summary>Applies the material's values, textures and keywords.</summary>
    public void Take(Material material, Texture mainTexture, float neutralColor, CardTexture behind)
    {
        foreach (var value in values)
        {
            var wanted = material.TryGetVector(value.name, out var own) ? own : value.usual;
            if (wanted == value.last) continue;
            value.last = wanted;
            Set(value.location, wanted);
        }
        foreach (var keyword in switches)
        {
            bool isOn = material.HasKeyword(keyword.name);
            if (isOn != keyword.last) Set(keyword.location, (keyword.last = isOn) ? 1 : 0);
        }
        for (int slot = 0; slot < textures.Count; slot++)
        {
            Rlgl.ActiveTextureSlot(slot); // uploading a texture binds it to the active slot
            string name = textures[slot].name;
            var texture = slot == 0 ? mainTexture : material.GetTexture(name);
            var bound = name == Behind ? behind : CardTexture.Of(texture != null ? texture : Texture.white);
            bound.Bind();
        }
        TakeMain(material, neutralColor);
    }

    private void TakeMain(Material material, float neutralColor)
    {
        var transform = new Vector4(material.textureScale.x, material.textureScale.y, material.textureOffset.x, material.textureOffset.y);
        if (transform != lastTransform) Set(textureTransform, lastTransform = transform);
        if (neutralColor != lastNeutral) Set(neutral, lastNeutral = neutralColor);
    }

    public void Clip(ReadOnlySpan<Vector4> rows, ReadOnlySpan<Vector4> edges)
    {
        fixed (Vector4* sent = rows) Rlgl.SetUniform(clipRows, sent, (int)UniformType.Vec4, rows.Length);
        fixed (Vector4* sent = edges) Rlgl.SetUniform(clipEdges, sent, (int)UniformType.Vec4, edges.Length);
    }

    private static void Set(int location, Vector4 value) => Rlgl.SetUniform(location, &value, (int)UniformType.Vec4, 1);
    private static void Set(int location, float value) => Rlgl.SetUniform(location, &value, (int)UniformType.Float, 1);
    private static void Set(int location, int value) => Rlgl.SetUniform(location, &value, (int)UniformType.Int, 1);

    // ---- building -----------------------------------------------------------------------------------------------

    private static uint Link(string name, string vertexSource, string fragmentSource)
    {
        const int fragmentShader = 0x8B30, vertexShader = 0x8B31;
        uint vertex = Compile(vertexSource, vertexShader), fragment = Compile(fragmentSource, fragmentShader);
        uint program = vertex == 0 || fragment == 0 ? 0 : Rlgl.LoadShaderProgram(vertex, fragment);
        return program != 0 ? program : throw new InvalidDataException($"the shader {name} can't be compiled");
    }

    private static uint Compile(string source, int type)
    {
        fixed (byte* text = Encoding.UTF8.GetBytes(source + '\0')) return Rlgl.CompileShader((sbyte*)text, type);
    }

    private int Locate(string name)
    {
        fixed (byte* text = Encoding.UTF8.GetBytes(name + '\0')) return Rlgl.GetLocationUniform(id, (sbyte*)text);
    }

    private void FindMaterialUniforms(string source)
    {
        textures.Add(("mainTexture", Locate("mainTexture")));
        foreach (Match match in Uniform.Matches(source))
        {
            string type = match.Groups["type"].Value, name = match.Groups["name"].Value;
            int location = Locate(name);
            if (location < 0 || name == "mainTexture") continue;
            if (type == "sampler2D") textures.Add((name, location));
            else if (type == "bool") switches.Add(new Switch { name = name, location = location });
            else AddValue(name, location, match.Groups["usual"].Value);
        }
    }

    private void AddValue(string name, int location, string usual)
    {
        float[] numbers = usual == "" ? [0] : usual.Split(',').Select(float.Parse).ToArray();
        var value = numbers.Length == 1 ? new Vector4(numbers[0], numbers[0], numbers[0], numbers[0])
            : new Vector4(numbers[0], numbers[1], numbers[2], numbers[3]);
        values.Add(new Value { name = name, location = location, usual = value, last = value });
        Set(location, value); // some drivers ignore the defaults in the source
    }

    [GeneratedRegex(@"^uniform (?<type>vec4|bool|sampler2D) (?<name>\w+)( = vec4\((?<usual>[^)]*)\))?;", RegexOptions.Multiline)]
    private static partial Regex Uniform { get; }
}
