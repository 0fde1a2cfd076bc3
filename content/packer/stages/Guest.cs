using System.Text.RegularExpressions;

namespace Content;

/// <summary>
/// An enemy in a line of a wave: "name*3" stands for three of them, "name!" for the boss, "name!2" for number 2 of the table of bosses, "name!1.Body" and
/// "name!1.Destructible" for parts of boss 1. "name?" doesn't have to be defeated.
/// </summary>
internal sealed partial record Guest(string Name, int Count, WaveInfo.Type Type, int Boss, BossBase.Parts Part)
{
    public static Guest Read(string text, Node line)
    {
        var (name, count, sign, boss, part) = Shape().Match(text) is { Success: true } found
            ? (found.Groups[1].Value, found.Groups[2].Value, found.Groups[3].Value, found.Groups[4].Value, found.Groups[5].Value)
            : throw line.Error($"{text} isn't an enemy: write its name, as in lantern_imp, lantern_imp*3, lantern_imp!, lantern_imp!2, lantern_imp!1.Body or lantern_imp?");
        var role = part == "" ? BossBase.Parts.Invalid : Enum.Parse<BossBase.Parts>(part);
        var type = sign == "?" ? WaveInfo.Type.NoTarget : sign == "" || role == BossBase.Parts.Destructible ? WaveInfo.Type.Unit : WaveInfo.Type.Boss;
        return new(name, count == "" ? 1 : int.Parse(count), type, boss == "" ? 0 : int.Parse(boss), role);
    }

    [GeneratedRegex(@"^(\w+?)(?:\*(\d+))?(?:([?!])(\d+)?(?:\.(Body|Destructible))?)?$")]
    private static partial Regex Shape();
}
