namespace Content;

/// <summary>The motions in content/art/motions that a figure performs, and the numbers by which the game requests them.</summary>
internal static class MotionBook
{
    public const string Folder = "content/art/motions";

    public const int Attack = 1, Stance = 1, Ready = 2;

    /// <summary>A skill's motion and effects have the number of the unit. Those of a secret art have a higher number.</summary>
    private const int OwnNumber = 0, SecretNumber = -1, AboveOwn = 20000;

    public static uint SecretOf(uint master) => master + AboveOwn;

    private enum Kind { Normal, Attack, Spell, Stand }

    private static readonly (Kind Kind, int Number, string Motion)[] All =
    [
        (Kind.Normal, 1, "stand"), (Kind.Normal, 2, "move"), (Kind.Normal, 3, "hit"), (Kind.Normal, 4, "chain"), (Kind.Normal, 10, "mount"),
        (Kind.Attack, Attack, "attack"), (Kind.Stand, Stance, "stance"), (Kind.Stand, Ready, "ready"), (Kind.Stand, 3, "victory"), (Kind.Spell, OwnNumber, "skill"), (Kind.Spell, SecretNumber, "secret"),
    ];

    /// <summary>Weapons that are handled like another one.</summary>
    private static readonly Dictionary<string, string> Alike = new() { ["club"] = "hammer", ["drumsticks"] = "hammer", ["beak"] = "none" };

    /// <summary>Weapons whose skills reach across the field.</summary>
    private static readonly string[] FarReaching = ["bow", "fan", "lantern", "cranes", "brush", "none"];

    /// <summary>Returns the number of a figure's body. File names contain it with four digits.</summary>
    public static int BodyOf(uint figure) => (int)((figure / 10000 - 1) * 1000 + figure % 1000);

    /// <summary>
    /// Returns the names of the figure's motions and their sources. The first existing source is used: that of the figure, of the enemy that it is a variant
    /// of, of its weapon, its reach or its temper, or else the common one. Attacks have separate data for each side, since with common data the game would look
    /// for mirrored drawings.
    /// </summary>
    public static IEnumerable<(string Name, string Source)> MotionsOf(CastMember member, SourceTree sources)
    {
        string weapon = member.Weapon.Split(' ')[^1];
        weapon = Alike.GetValueOrDefault(weapon, weapon);
        foreach (var (kind, number, motion) in All)
        {
            string reach = FarReaching.Contains(weapon) ? "far" : "near";
            string[] candidates = [$"{motion}-{member.Key}", $"{motion}-{member.Like ?? member.Key}", $"{motion}-{weapon}", $"{motion}-{reach}", $"{motion}-{member.Temper}", motion];
            string source = candidates.Select(name => $"{Folder}/{name}.txt").First(sources.Exists);
            string name = $"{(int)kind}{BodyOf(member.Id):D4}{(number == OwnNumber ? member.LikeId : number == SecretNumber ? SecretOf(member.LikeId) : (uint)number):D5}";
            if (kind != Kind.Attack) yield return (name, source);
            else
            {
                yield return (name + "L", source);
                yield return (name + "R", source);
            }
        }
    }
}
