using System.Reflection;

namespace Content;

/// <summary>The classes that layouts can name: all components of the engine and the game.</summary>
internal sealed class ComponentTypes
{
    private readonly Dictionary<string, Type> types = [];
    private readonly List<Type> twins = [];

    public ComponentTypes(params Assembly[] assemblies)
    {
        Newest = assemblies[^1];
        foreach (var type in assemblies.SelectMany(assembly => assembly.GetTypes()))
            if (type.IsAssignableTo(typeof(Component)) && !type.IsAbstract && type.GetConstructor([]) != null
                && !types.TryAdd(type.Name, type)) twins.Add(type);
    }

    /// <summary>The assembly whose layouts are all packed here: the game's, or that of a test.</summary>
    public Assembly Newest { get; }

    /// <summary>Returns null if there is no such class. The calling job runs again when the class changes.</summary>
    public Type Find(string name, PackOutput output)
    {
        output.Ask(FactOf(name));
        return types.GetValueOrDefault(name);
    }

    /// <summary>Publishes a hash for each class, which changes with the files that declare it.</summary>
    public void Tell(SourceTree sources, PackOutput output)
    {
        var places = new ClassPlaces(sources, "game");
        foreach (var type in twins)
            if (places.FindLine(type.Name) is { } place)
                output.Mistakes.Add(new PackException(place.File, place.Line,
                    $"{type.Name} exists twice, so a layout couldn't say which one it means"));
        foreach (var (name, type) in types) output.Tell(FactOf(name), places.HashOf(PartsOf(type).Select(part => part.Name)));
    }

    private static string FactOf(string name) => $"Component {name}";

    /// <summary>The class, its base classes, and the records and enums that its fields contain.</summary>
    private static HashSet<Type> PartsOf(Type type)
    {
        var parts = new HashSet<Type>();
        var open = new Stack<Type>([type]);
        while (open.TryPop(out var next))
        {
            while (next is { HasElementType: true }) next = next.GetElementType();
            if (next == null || next.Assembly == typeof(object).Assembly && !next.IsGenericType
                || next.Assembly == typeof(Component).Assembly || !parts.Add(next)) continue;
            foreach (var argument in next.GetGenericArguments()) open.Push(argument);
            open.Push(next.BaseType);
            if (next.Assembly == typeof(object).Assembly || next.IsEnum) continue;
            foreach (var field in KeptFields.Of(next))
                if (!field.FieldType.IsAssignableTo(typeof(LiveObject))) open.Push(field.FieldType);
        }
        return parts;
    }
}
