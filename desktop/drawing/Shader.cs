using System.Text.RegularExpressions;

namespace Desktop;

/// <summary>A shader as materials refer to it by name: its programs and its blend factors.</summary>
internal sealed partial class Shader
{
    /// <summary>The largest number of nested clip regions that a shader can test.</summary>
    public const int MostClips = 3;

    private const string Missing = "missing", Usual = "Unlit/Transparent Colored";
    private static readonly Dictionary<string, Shader> Known = [];
    private static readonly Dictionary<string, (string file, Match line)> Lines = FindLines();

    private readonly Factor source, target;
    private readonly string name, file, define;
    private readonly ShaderProgram[] programs = new ShaderProgram[2 * (MostClips + 1)];

    /// <summary>A blend factor, or the name of the material's value that contains it.</summary>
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

    /// <summary>Returns the program for a number of clip regions, and for textures that cameras have drawn or others. Each has only the code needed.</summary>
    public ShaderProgram For(int clips, bool isTarget) => programs[2 * clips + (isTarget ? 1 : 0)] ??= Build(clips, isTarget);

    /// <summary>Builds a program. If the driver rejects it, the standard shader replaces it. Without that one, the game ends with a message.</summary>
    private ShaderProgram Build(int clips, bool isTarget)
    {
        try { return new(name, Write(clips, isTarget)); }
        catch (InvalidDataException refusal)
        {
            Log.Error(refusal.Message);
            if (name != Usual) return Named(Usual).For(clips, isTarget);
            DesktopNotices.Refuse("The graphics driver can't draw the game. A newer one may help. log.txt contains the reason.");
            Environment.Exit(1);
            throw;
        }
    }

    /// <summary>Returns the source code for the driver, without the lines that define the shader's names: some drivers reject quotation marks.</summary>
    public (string vertex, string fragment) Write(int clips, bool isTarget)
    {
        string start = $"#version 330\n#define CLIPS {clips}\n" + (isTarget ? "#define TARGET\n" : "");
        return (start + ReadFile("common.vert"), start + ReadFile("common.frag") + define + ShaderLine.Replace(ReadFile(file), ""));
    }

    public static IEnumerable<string> names => Lines.Keys;

    /// <summary>Returns the shader of that name, or a conspicuous one if there is none.</summary>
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
