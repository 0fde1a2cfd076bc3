using System.Text.RegularExpressions;

namespace Desktop;

/// <summary>A shader by the name that materials give: its program, and how its colours meet what is behind.</summary>
internal sealed partial class Shader
{
    /// <summary>How many clip regions that are tested in every pixel may lie in each other.</summary>
    public const int MostClips = 3;

    private const string Missing = "missing", Usual = "Unlit/Transparent Colored";
    private static readonly Dictionary<string, Shader> Known = [];
    private static readonly Dictionary<string, (string file, Match line)> Lines = FindLines();

    private readonly Factor source, target;
    private readonly string name, file, define;
    private readonly ShaderProgram[] programs = new ShaderProgram[2 * (MostClips + 1)];

    /// <summary>A blend factor, or the material's value that names one.</summary>
    private readonly record struct Factor(string value, BlendFactor usual)
    {
        public static Factor Read(string text) =>
            text.Split('=') is [var value, var usual] ? new Factor(value, Enum.Parse<BlendFactor>(usual)) : new Factor(null, Enum.Parse<BlendFactor>(text));

        public BlendFactor For(Material material) => value != null && material.TryGetVector(value, out var chosen) ? (BlendFactor)(int)chosen.x : usual;
    }

    private Shader(string name, string file, Match line)
    {
        source = Factor.Read(line.Groups["source"].Value);
        target = Factor.Read(line.Groups["target"].Value);
        define = line.Groups["define"].Value is { Length: > 0 } text ? $"#define {text.Replace('=', ' ')}\n" : "";
        (this.name, this.file) = (name, file);
    }

    /// <summary>The program for a number of clip regions, with a texture that cameras have drawn or not: what isn't needed isn't in it.</summary>
    public ShaderProgram For(int clips, bool isTarget) => programs[2 * clips + (isTarget ? 1 : 0)] ??= Build(clips, isTarget);

    /// <summary>What a driver refuses is drawn plainly, instead of ending the game.</summary>
    private ShaderProgram Build(int clips, bool isTarget)
    {
        try { return new(name, Write(clips, isTarget)); }
        catch (InvalidDataException refusal) when (name != Usual)
        {
            Log.Error(refusal.Message);
            return Named(Usual).For(clips, isTarget);
        }
    }

    /// <summary>What the driver reads: not the lines with the shader's names, as some drivers refuse quotation marks.</summary>
    public (string vertex, string fragment) Write(int clips, bool isTarget)
    {
        string start = $"#version 330\n#define CLIPS {clips}\n" + (isTarget ? "#define TARGET\n" : "");
        return (start + ReadFile("common.vert"), start + ReadFile("common.frag") + define + ShaderLine.Replace(ReadFile(file), ""));
    }

    public static IEnumerable<string> names => Lines.Keys;

    /// <summary>The shader of that name; a bright one that nobody overlooks if there is none.</summary>
    public static Shader Named(string name)
    {
        if (Known.TryGetValue(name, out var known)) return known;
        if (Lines.TryGetValue(name, out var found)) return Known[name] = new Shader(name, found.file, found.line);
        Log.Error($"there is no shader \"{name}\"");
        return Known[name] = Named(Missing);
    }

    public (BlendFactor source, BlendFactor target) BlendOf(Material material) => material.blend ?? (source.For(material), target.For(material));

    private static Dictionary<string, (string, Match)> FindLines()
    {
        var lines = new Dictionary<string, (string, Match)>();
        foreach (string file in typeof(Shader).Assembly.GetManifestResourceNames().Where(static name => name.EndsWith(".frag")))
            foreach (Match line in ShaderLine.Matches(ReadFile(file))) lines.Add(line.Groups["name"].Value, (file, line));
        return lines;
    }

    private static string ReadFile(string name)
    {
        using var reader = new StreamReader(typeof(Shader).Assembly.GetManifestResourceStream(name));
        return IncludeLine.Replace(reader.ReadToEnd(), static line => ReadFile(line.Groups["file"].Value));
    }

    [GeneratedRegex("""^#pragma shader "(?<name>.+)" (?<source>\S+) (?<target>\S+)( (?<define>\S+))?\r?$""", RegexOptions.Multiline)]
    private static partial Regex ShaderLine { get; }

    [GeneratedRegex("""^#include "(?<file>.+)"\r?$""", RegexOptions.Multiline)]
    private static partial Regex IncludeLine { get; }
}
