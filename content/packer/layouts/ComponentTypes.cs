using System.Reflection;

namespace Content;

/// <summary>The classes that layouts can name: all components of the engine and the game.</summary>
internal sealed class ComponentTypes
{
    private readonly Dictionary<string, Type> types = [];

    public ComponentTypes(IEnumerable<Assembly> assemblies)
    {
        foreach (var type in assemblies.SelectMany(assembly => assembly.GetTypes()))
            if (type.IsAssignableTo(typeof(Component)) && !type.IsAbstract && type.GetConstructor([]) != null) types[type.Name] = type;
    }

    public Type Find(string name) => types.GetValueOrDefault(name);
}
