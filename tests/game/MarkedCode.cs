using System.Reflection;
using System.Reflection.Metadata;
using Content;
using static Tests.Contents.Repository;

namespace Tests.Games;

/// <summary>The members that a program declares, and which of them are marked as offered.</summary>
internal sealed class MarkedCode : CompiledCode
{
    private static readonly string[] Toolboxes = ["game/core/", "game/records/"];

    private readonly MetadataReader places;
    /// <summary>Maps iterators and async methods to the generated methods that contain their code.</summary>
    private readonly Dictionary<MethodDefinitionHandle, MethodDefinitionHandle> routines;

    /// <summary>The interface methods by name. A class may implement one with an inherited method.</summary>
    private readonly ILookup<string, string> asked;

    public MarkedCode(string program) : base(program)
    {
        places = MetadataReaderProvider.FromPortablePdbStream(Open($"{program}.pdb")).GetMetadataReader();
        routines = places.MethodDebugInformation.Select(method => (method, begun: places.GetMethodDebugInformation(method).GetStateMachineKickoffMethod()))
            .Where(static routine => !routine.begun.IsNil).ToDictionary(static routine => routine.begun, static routine => routine.method.ToDefinitionHandle());
        asked = code.TypeDefinitions.Select(code.GetTypeDefinition).Where(static type => type.Attributes.HasFlag(TypeAttributes.Interface))
            .SelectMany(static type => type.GetMethods()).ToLookup(method => AloneOf(method), method => NameOf(method));
    }

    /// <summary>Returns unused members that aren't marked as offered, and used ones that are.</summary>
    public IEnumerable<string> FindWronglyMarked(HashSet<string> used)
    {
        foreach (var handle in code.TypeDefinitions)
        {
            var type = code.GetTypeDefinition(handle);
            if (!type.BaseType.IsNil && NameOf(type.BaseType) == "System.MulticastDelegate" || Has(type.GetCustomAttributes(), "CompilerGenerated")) continue;
            foreach (var (name, marks, methods) in MembersOf(type))
            {
                bool isMarked = Has(marks, nameof(OfferedAttribute)), isUsed = Array.Exists(methods, method => CausesOf(method).Any(used.Contains));
                var (source, line) = PlaceOf(methods[0]);
                if (isMarked ? isUsed : !isUsed && !IsTool(source) && !IsOffered(handle, source, line))
                    yield return $"{source}({line}): {NameOf(handle)}.{name} {(isMarked ? "has a user and needs no mark" : "has no user")}";
            }
        }
    }

    /// <summary>Adds everything that the used code uses in turn.</summary>
    public static void Follow(HashSet<string> used, IEnumerable<MarkedCode> programs)
    {
        var ways = programs.SelectMany(static program =>
            program.code.MethodDefinitions.SelectMany(program.CausesOf, (method, cause) => (cause, next: program.FindUsed(method))))
            .ToLookup(static way => way.cause, static way => way.next);
        for (var open = new Queue<string>(used); open.TryDequeue(out string cause);)
            foreach (string name in ways[cause].SelectMany(static next => next))
                if (used.Add(name)) open.Enqueue(name);
    }

    /// <summary>
    /// Returns the names whose use makes a method run: its own, with or without its class (as in layouts), and that of an interface method that it implements.
    /// If the engine or a base class calls it, creating an object of its type is enough.
    /// </summary>
    private IEnumerable<string> CausesOf(MethodDefinitionHandle handle)
    {
        var method = code.GetMethodDefinition(handle);
        string name = code.GetString(method.Name);
        yield return NameOf(handle);
        if (!name.StartsWith("get_")) yield return name.StartsWith("set_") ? name[4..] : name;
        if (method.Attributes.HasFlag(MethodAttributes.Virtual))
            foreach (string question in asked[AloneOf(handle)]) yield return question;
        if (name != ".ctor" && !IsAnswering(handle)) yield break;
        var type = method.GetDeclaringType();
        yield return AloneOf(type);
        yield return MakerOf(type);
        foreach (var maker in code.GetTypeDefinition(type).GetMethods())
            if (code.GetString(code.GetMethodDefinition(maker).Name) == ".ctor") yield return NameOf(maker);
    }

    private string AloneOf(EntityHandle handle) => NameOf(handle).Split('.')[^1];

    private static bool IsTool(string source) => Array.Exists(Toolboxes, box => source?.StartsWith(box) == true);

    /// <summary>
    /// Returns the methods and properties of a type, without those that the compiler generated or that run by themselves. Each property comes with the
    /// accessors that count as its use. For an automatic property that is only the getter, since a value that is never read is unused.
    /// </summary>
    private IEnumerable<(string name, CustomAttributeHandleCollection marks, MethodDefinitionHandle[] methods)> MembersOf(TypeDefinition type)
    {
        var accessors = new HashSet<MethodDefinitionHandle>();
        foreach (var property in type.GetProperties().Select(code.GetPropertyDefinition))
        {
            if (code.GetString(property.Name) == "EqualityContract") continue; // generated for records
            var both = property.GetAccessors();
            accessors.UnionWith([both.Getter, both.Setter]);
            bool isKept = !both.Getter.IsNil && !both.Setter.IsNil && Has(code.GetMethodDefinition(both.Setter).GetCustomAttributes(), "CompilerGenerated");
            yield return (code.GetString(property.Name), property.GetCustomAttributes(),
                [.. new[] { both.Getter, isKept ? default : both.Setter }.Where(static accessor => !accessor.IsNil)]);
        }
        foreach (var handle in type.GetMethods())
        {
            var method = code.GetMethodDefinition(handle);
            string name = code.GetString(method.Name);
            if (!accessors.Contains(handle) && !name.StartsWith('<') && name is not (".ctor" or ".cctor" or "Main" or "op_Inequality")
                && !Has(method.GetCustomAttributes(), "Generated"))
                yield return (name, method.GetCustomAttributes(), [handle]);
        }
    }

    /// <summary>Whether it can be called through a method that it overrides or an interface method that it implements.</summary>
    private bool IsAnswering(MethodDefinitionHandle handle)
    {
        var method = code.GetMethodDefinition(handle);
        var type = code.GetTypeDefinition(method.GetDeclaringType());
        return method.Attributes.HasFlag(MethodAttributes.Virtual) && !type.Attributes.HasFlag(TypeAttributes.Interface)
            && (!method.Attributes.HasFlag(MethodAttributes.NewSlot) || type.GetInterfaceImplementations().Count > 0);
    }

    /// <summary>Whether the type, the part of it that contains the line, or an outer type is marked as offered.</summary>
    private bool IsOffered(TypeDefinitionHandle type, string source, int line)
    {
        for (; !type.IsNil; type = code.GetTypeDefinition(type).GetDeclaringType())
        {
            foreach (var mark in code.GetTypeDefinition(type).GetCustomAttributes().Select(code.GetCustomAttribute))
            {
                if (!NameOf(mark.Constructor).Contains(nameof(OfferedAttribute))) continue;
                var value = code.GetBlobReader(mark.Value);
                value.Offset = 2; // skips the fixed prefix of attribute values
                if (source == null || (Relative(value.ReadSerializedString()) == source && value.ReadInt32() <= line)) return true;
            }
        }
        return false;
    }

    public IEnumerable<(string name, string source, bool isVirtual, IEnumerable<string> used)> FindMethods() => code.MethodDefinitions.Select(method =>
        (NameOf(method), PlaceOf(method).source, code.GetMethodDefinition(method).Attributes.HasFlag(MethodAttributes.Virtual), FindUsed(method)));

    private (string source, int line) PlaceOf(MethodDefinitionHandle method)
    {
        var points = places.GetMethodDebugInformation(routines.GetValueOrDefault(method, method));
        if (points.SequencePointsBlob.IsNil) return default;
        var first = points.GetSequencePoints().First(static point => !point.IsHidden);
        return (Relative(places.GetString(places.GetDocument(first.Document).Name)), first.StartLine);
    }

    /// <summary>The repository may have been copied or moved since it was compiled.</summary>
    private static string Relative(string path)
    {
        string place = path.Replace('\\', '/');
        while (place.Contains('/') && !File.Exists($"{Sources.Root}/{place}")) place = place[(place.IndexOf('/') + 1)..];
        return place;
    }
}
