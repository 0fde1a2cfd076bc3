namespace Content;

/// <summary>A kind or field that the game supports but no table uses, and whether its line gives the reason.</summary>
internal sealed record Unused(string Name, int Line, bool HasReason)
{
    public const string Source = "content/tables/unused.txt";

    /// <summary>A line may name several with the same reason, such as "Unit.sex,mountEffect,Skill.rangeType".</summary>
    public static IEnumerable<Unused> Read(string text)
    {
        foreach (var (number, line) in text.Split('\n').Index())
        {
            string[] words = line.Split(' ', 2, StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0] == "//") continue;
            string owner = "";
            foreach (string name in words[0].Split(','))
            {
                string own = name[..(name.LastIndexOf('.') + 1)];
                if (own != "") owner = own;
                yield return new(owner + name[own.Length..], number + 1, words.Length > 1);
            }
        }
    }
}
