using System.Reflection;
using System.Text.RegularExpressions;

namespace Content;

/// <summary>Finds sounds that are made but never played, since neither code nor packed content mentions them.</summary>
public static partial class HeardSounds
{
    /// <summary>These files name every sound, whether it is played or not.</summary>
    private static readonly string[] Lists = ["/AudioManager.", "/GameConfig.Audio."];

    public static readonly string[] Players = ["game", "content/art/effects", "content/art/motions", "content/layouts", "content/packer",
        "content/stories", "content/tables"];

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();

    /// <param name="made">The lines that describe sounds, with the sounds' names. Voices aren't checked here, since units refer to them.</param>
    public static IEnumerable<PackException> FindSilent(SourceTree sources, IEnumerable<(string Cue, Node Line)> made)
    {
        var said = Players.SelectMany(folder => sources.Find(folder, "*")).Where(static file => !Lists.Any(file.Contains))
            .SelectMany(file => Word().Matches(sources.ReadText(file))).Select(static word => word.Value).ToHashSet(StringComparer.OrdinalIgnoreCase);
        foreach (var (name, cue) in NamesInCode())
            if (said.Contains(name)) said.Add(cue);
        foreach (var (cue, line) in made)
            if (!said.Contains(cue) && !cue.StartsWith("voice_")) yield return line.Error($"{cue} is never played");
    }

    private static IEnumerable<(string Name, string Cue)> NamesInCode() =>
        new[] { typeof(GameConfig), typeof(AudioManager) }.SelectMany(static type => type.GetFields(BindingFlags.Public | BindingFlags.Static))
            .Where(static field => field.IsLiteral && field.FieldType == typeof(string))
            .Select(static field => (field.Name, (string)field.GetRawConstantValue()))
            .Concat(Enum.GetValues<AudioManager.SE_Type>().Select(static kind => ($"{kind}", AudioManager.CueOf(kind))));
}
