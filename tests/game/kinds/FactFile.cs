using System.Text;

namespace Tests.Kinds;

/// <summary>A text beside the tests that says what the program knows about each kind of thing.</summary>
internal sealed class FactFile(string name)
{
    private readonly OrderedDictionary<string, StringBuilder> lines = [];

    public void Note(object kind, string fact, object answer)
    {
        if (!lines.TryGetValue($"{kind}", out var line)) lines[$"{kind}"] = line = new();
        line.Append($"  {fact}: {answer}\n");
    }

    public void Compare()
    {
        string told = string.Concat(lines.Select(static line => $"{line.Key}\n{line.Value}")), file = Path.Combine(AppContext.BaseDirectory, "../../../../tests/game/kinds", name);
        if (Environment.GetEnvironmentVariable("LP_WRITE_KINDS") != null) File.WriteAllText(file, told);
        Assert.Equal(File.ReadAllText(file), told);
    }
}
