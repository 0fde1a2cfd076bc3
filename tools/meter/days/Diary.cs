using System.Reflection;
using Content;
using Net;

namespace Speed;

/// <summary>Stores on which day a player has first met each thing, what the player had in the evenings, and what went wrong.</summary>
internal sealed class Diary
{
    private const string Root = "../../../../";
    private const int Column = 30, Columns = 5;

    private readonly Dictionary<string, int> met = [];
    private readonly Dictionary<MemberInfo, bool> answered = [];
    private readonly List<string> evenings = [], faults = [];

    public int day = 1;

    public bool Knows(Enum kind) => met.ContainsKey(Kinds.NameOf(kind));

    public void Meet(string thing) => met.TryAdd(thing, day);

    public void Meet(Enum kind) => Meet(Kinds.NameOf(kind));

    /// <summary>Notes all kinds that a record contains.</summary>
    public void Meet(object record)
    {
        foreach (string kind in Kinds.In(record)) Meet(kind);
    }

    /// <summary>Stores which fields of an answer are filled.</summary>
    public void Read(object answer) => FieldUses.Look(answer, (field, isFilled) =>
    {
        if (field.DeclaringType.IsAssignableTo(typeof(ServerRecord))) answered[field] = answered.GetValueOrDefault(field) || isFilled;
    });

    public void Note(string purse) => evenings.Add($"{day,3}  {purse}");

    public void Complain(string fault) => faults.Add($"day {day}: {fault}");

    private string Describe(string thing) =>
        $"{(met.TryGetValue(thing, out int first) ? $"{first}" : "never"),6} {thing.Split('.')[1]}".PadRight(Column);

    /// <param name="ways">Everything that the player can do.</param>
    public void Tell(IEnumerable<string> ways)
    {
        Console.WriteLine("The day on which the player first met each");
        var unused = Unused.Read(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, Root, Unused.Source))).Select(static unused => unused.Name).ToList();
        foreach (var group in ways.Concat(Kinds.All).Except(unused).GroupBy(static thing => thing.Split('.')[0]))
        {
            Console.WriteLine($"\n{group.Key}");
            foreach (var row in group.OrderBy(thing => met.GetValueOrDefault(thing, int.MaxValue)).Chunk(Columns))
                Console.WriteLine(string.Concat(row.Select(Describe)).TrimEnd());
        }
        Console.WriteLine($"\nIn the evenings\n{string.Join('\n', evenings)}");
        var read = FieldUses.FindRead().ToHashSet();
        // Records that inherit a field have a separate one, so the fields are grouped by their names.
        var fields = answered.GroupBy(static field => FieldUses.NameOf(field.Key)).ToLookup(
            static same => same.Any(static field => field.Value), static same => same.Key);
        TellFields("Fields that the game reads, but that no answer filled", fields[false].Where(read.Contains).Except(unused));
        TellFields($"Fields that an answer filled, although {Unused.Source} lists them", fields[true].Intersect(unused));
        Console.WriteLine(faults.Count == 0 ? "\nNo errors." : "\nErrors");
        foreach (var (fault, times) in faults.CountBy(static fault => fault)) Console.WriteLine($"{fault}{(times > 1 ? $", {times} times" : "")}");
    }

    private static void TellFields(string title, IEnumerable<string> fields)
    {
        if (fields.Order().ToList() is { Count: > 0 } named) Console.WriteLine($"\n{title}\n{string.Join('\n', named)}");
    }
}
