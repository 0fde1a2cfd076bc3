using System.Reflection;
using System.Reflection.Emit;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using static Tests.Contents.Repository;

namespace Tests.Games;

/// <summary>
/// A program as the compiler left it: what it declares, and what its code names. Both go by names such as "Kiosk.Buy/1", where the number is that of the
/// parameters; a name alone stands for whatever is called or set by its name.
/// </summary>
internal sealed class CompiledCode
{
    private const byte GenericInstance = 0x15;
    /// <summary>The tables of generic types and methods with what they are filled with.</summary>
    private const HandleKind FilledType = (HandleKind)0x1B, FilledMethod = (HandleKind)0x2B;
    private const int LongCode = 0xFE;

    private static readonly string[] Toolboxes = ["game/core/", "game/records/"];

    private static readonly Dictionary<int, OperandType> Operands = typeof(OpCodes).GetFields(BindingFlags.Public | BindingFlags.Static)
        .Select(static field => (OpCode)field.GetValue(null)).ToDictionary(static code => code.Value & 0xFFFF, static code => code.OperandType);

    private readonly PEReader file;
    private readonly MetadataReader code, places;
    private readonly Dictionary<int, string> names = [];
    /// <summary>Where the code of those stands that run over several frames.</summary>
    private readonly Dictionary<MethodDefinitionHandle, MethodDefinitionHandle> routines;

    /// <summary>What interfaces ask for, by its name: a class may answer with what it has from the one below it.</summary>
    private readonly ILookup<string, string> asked;

    /// <param name="path">Without its ending.</param>
    public CompiledCode(string path)
    {
        file = new PEReader(File.OpenRead($"{path}.dll"));
        code = file.GetMetadataReader();
        places = MetadataReaderProvider.FromPortablePdbStream(File.OpenRead($"{path}.pdb")).GetMetadataReader();
        routines = places.MethodDebugInformation.Select(method => (method, begun: places.GetMethodDebugInformation(method).GetStateMachineKickoffMethod()))
            .Where(static routine => !routine.begun.IsNil).ToDictionary(static routine => routine.begun, static routine => routine.method.ToDefinitionHandle());
        asked = code.TypeDefinitions.Select(code.GetTypeDefinition).Where(static type => type.Attributes.HasFlag(TypeAttributes.Interface))
            .SelectMany(static type => type.GetMethods()).ToLookup(method => code.GetString(code.GetMethodDefinition(method).Name), method => NameOf(method));
    }

    // ---- what is used -------------------------------------------------------------------------------------------

    /// <summary>All members that its code names, and all its texts.</summary>
    public IEnumerable<string> FindUsed()
    {
        foreach (var handle in code.MethodDefinitions)
        {
            var method = code.GetMethodDefinition(handle);
            if (method.RelativeVirtualAddress == 0 || IsOfRecord(method)) continue;
            var body = file.GetMethodBody(method.RelativeVirtualAddress).GetILReader();
            while (body.RemainingBytes > 0)
            {
                int operation = body.ReadByte();
                if (operation == LongCode) operation = operation << 8 | body.ReadByte();
                switch (Operands[operation])
                {
                    case OperandType.InlineNone: break;
                    case OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar: body.Offset++; break;
                    case OperandType.InlineVar: body.Offset += 2; break;
                    case OperandType.InlineI8 or OperandType.InlineR: body.Offset += 8; break;
                    case OperandType.InlineSwitch:
                        int ways = body.ReadInt32();
                        body.Offset += 4 * ways;
                        break;
                    case OperandType.InlineString: yield return code.GetUserString((UserStringHandle)MetadataTokens.Handle(body.ReadInt32())); break;
                    case OperandType.InlineMethod or OperandType.InlineTok:
                        var other = MetadataTokens.EntityHandle(body.ReadInt32());
                        if (other != handle) yield return NameOf(other);
                        break;
                    default: body.Offset += 4; break;
                }
            }
        }
    }

    /// <summary>Whether the compiler wrote it to compare, copy or print a record, which says nothing about who uses its members.</summary>
    private bool IsOfRecord(MethodDefinition method) =>
        Has(method.GetCustomAttributes(), "CompilerGenerated") && code.GetString(method.Name) is "PrintMembers" or "Equals" or "GetHashCode" or ".ctor";

    // ---- who is marked ------------------------------------------------------------------------------------------

    /// <summary>Members without a user that aren't marked as offered, and those that are so needlessly.</summary>
    public IEnumerable<string> FindWronglyMarked(HashSet<string> used)
    {
        foreach (var handle in code.TypeDefinitions)
        {
            var type = code.GetTypeDefinition(handle);
            if (!type.BaseType.IsNil && NameOf(type.BaseType) == "System.MulticastDelegate") continue;
            foreach (var (name, marks, methods) in MembersOf(type))
            {
                bool isMarked = Has(marks, nameof(OfferedAttribute)), isUsed = Array.Exists(methods, IsUsed);
                var (source, line) = PlaceOf(methods[0]);
                if (isMarked ? isUsed : !isUsed && !IsTool(source) && !IsOffered(handle, source, line) && !Array.Exists(methods, IsAsked))
                    yield return $"{source}({line}): {NameOf(handle)}.{name} {(isMarked ? "has a user and needs no mark" : "has no user")}";
            }
        }

        bool IsAsked(MethodDefinitionHandle method) => asked[code.GetString(code.GetMethodDefinition(method).Name)].Any(used.Contains);

        bool IsUsed(MethodDefinitionHandle method)
        {
            string name = code.GetString(code.GetMethodDefinition(method).Name);
            return used.Contains(NameOf(method)) || IsAnswering(method)
                || !name.StartsWith("get_") && used.Contains(name.StartsWith("set_") ? name[4..] : name);
        }
    }

    private static bool IsTool(string source) => Array.Exists(Toolboxes, box => source?.StartsWith(box) == true);

    /// <summary>
    /// Its methods, and its properties with those of their one or two that tell of a use: to keep a value that nobody reads is none. Not what the
    /// compiler made, nor what runs by itself.
    /// </summary>
    private IEnumerable<(string name, CustomAttributeHandleCollection marks, MethodDefinitionHandle[] methods)> MembersOf(TypeDefinition type)
    {
        var accessors = new HashSet<MethodDefinitionHandle>();
        foreach (var property in type.GetProperties().Select(code.GetPropertyDefinition))
        {
            if (code.GetString(property.Name) == "EqualityContract") continue; // a record's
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
                && !Has(method.GetCustomAttributes(), "CompilerGenerated"))
                yield return (name, method.GetCustomAttributes(), [handle]);
        }
    }

    /// <summary>Whether somebody else's call may reach it: that of a method which it overrides, or of an interface.</summary>
    private bool IsAnswering(MethodDefinitionHandle handle)
    {
        var method = code.GetMethodDefinition(handle);
        var type = code.GetTypeDefinition(method.GetDeclaringType());
        return method.Attributes.HasFlag(MethodAttributes.Virtual) && !type.Attributes.HasFlag(TypeAttributes.Interface)
            && (!method.Attributes.HasFlag(MethodAttributes.NewSlot) || type.GetInterfaceImplementations().Count > 0);
    }

    /// <summary>Whether its class is marked, or the part in which it stands, or one around it.</summary>
    private bool IsOffered(TypeDefinitionHandle type, string source, int line)
    {
        for (; !type.IsNil; type = code.GetTypeDefinition(type).GetDeclaringType())
        {
            foreach (var mark in code.GetTypeDefinition(type).GetCustomAttributes().Select(code.GetCustomAttribute))
            {
                if (!NameOf(mark.Constructor).Contains(nameof(OfferedAttribute))) continue;
                var value = code.GetBlobReader(mark.Value);
                value.Offset = 2; // what every such value begins with
                if (source == null || (Relative(value.ReadSerializedString()) == source && value.ReadInt32() <= line)) return true;
            }
        }
        return false;
    }

    private bool Has(CustomAttributeHandleCollection attributes, string name) =>
        attributes.Any(attribute => NameOf(code.GetCustomAttribute(attribute).Constructor).Contains(name));

    // ---- places and names ---------------------------------------------------------------------------------------

    private (string source, int line) PlaceOf(MethodDefinitionHandle method)
    {
        var points = places.GetMethodDebugInformation(routines.GetValueOrDefault(method, method));
        if (points.SequencePointsBlob.IsNil) return default;
        var first = points.GetSequencePoints().First(static point => !point.IsHidden);
        return (Relative(places.GetString(places.GetDocument(first.Document).Name)), first.StartLine);
    }

    private static string Relative(string path) => path.StartsWith(Sources.Root) ? path[(Sources.Root.Length + 1)..].Replace('\\', '/') : path;

    private string NameOf(EntityHandle handle)
    {
        int token = MetadataTokens.GetToken(handle);
        return names.TryGetValue(token, out string known) ? known : names[token] = MakeName(handle);
    }

    private string MakeName(EntityHandle handle)
    {
        switch (handle.Kind)
        {
            case HandleKind.TypeDefinition:
                var type = code.GetTypeDefinition((TypeDefinitionHandle)handle);
                return Join(type.Namespace, type.Name, type.GetDeclaringType());
            case HandleKind.TypeReference:
                var other = code.GetTypeReference((TypeReferenceHandle)handle);
                return Join(other.Namespace, other.Name, other.ResolutionScope.Kind == HandleKind.TypeReference ? other.ResolutionScope : default);
            case FilledType:
                var shape = code.GetBlobReader(MetadataTokens.BlobHandle(ReadFirst(handle)));
                if (shape.ReadByte() != GenericInstance) return "";
                shape.ReadByte(); // a class or a struct
                return NameOf(shape.ReadTypeHandle());
            case HandleKind.MethodDefinition:
                var method = code.GetMethodDefinition((MethodDefinitionHandle)handle);
                return $"{NameOf(method.GetDeclaringType())}.{code.GetString(method.Name)}/{CountParameters(method.Signature)}";
            case FilledMethod:
                int generic = ReadFirst(handle); // the last bit tells of which table that row is
                return NameOf((generic & 1) == 0 ? MetadataTokens.MethodDefinitionHandle(generic >> 1) : MetadataTokens.MemberReferenceHandle(generic >> 1));
            case HandleKind.MemberReference when code.GetMemberReference((MemberReferenceHandle)handle) is var member
                && member.GetKind() == MemberReferenceKind.Method:
                return $"{NameOf(member.Parent)}.{code.GetString(member.Name)}/{CountParameters(member.Signature)}";
            default: return "";
        }
    }

    /// <summary>The first number in the row of a generic type or method. A place among the blobs is the last one.</summary>
    private int ReadFirst(EntityHandle handle)
    {
        var table = (TableIndex)handle.Kind;
        int row = code.GetTableRowSize(table), blob = code.GetHeapSize(HeapIndex.Blob) > ushort.MaxValue ? 4 : 2, size = row > blob ? row - blob : blob;
        var reader = file.GetMetadata().GetReader(code.GetTableMetadataOffset(table) + (MetadataTokens.GetRowNumber(handle) - 1) * row, size);
        return size == 2 ? reader.ReadUInt16() : reader.ReadInt32();
    }

    private string Join(StringHandle space, StringHandle name, EntityHandle outer) =>
        !outer.IsNil ? $"{NameOf(outer)}.{code.GetString(name)}" : space.IsNil ? code.GetString(name) : $"{code.GetString(space)}.{code.GetString(name)}";

    private int CountParameters(BlobHandle signature)
    {
        var shape = code.GetBlobReader(signature);
        if (shape.ReadSignatureHeader().IsGeneric) shape.ReadCompressedInteger();
        return shape.ReadCompressedInteger();
    }
}
