using System.Reflection;
using System.Reflection.Emit;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;

namespace Content;

/// <summary>
/// A program as the compiler left it, and what its code names: methods go by names such as "Kiosk.Buy/1", where the number is that of the parameters,
/// fields by names such as "Kiosk.snacks"; a name alone stands for whatever is called or set by its name.
/// </summary>
public class CompiledCode
{
    private const byte ValueType = 0x11, ClassType = 0x12, GenericInstance = 0x15;
    private const int LongCode = 0xFE, SetField = 0x7D, SetSharedField = 0x80;

    private static readonly Dictionary<int, OperandType> Operands = typeof(OpCodes).GetFields(BindingFlags.Public | BindingFlags.Static)
        .Select(static field => (OpCode)field.GetValue(null)).ToDictionary(static code => code.Value & 0xFFFF, static code => code.OperandType);

    protected readonly MetadataReader code;
    private readonly PEReader file;
    private readonly Dictionary<int, string> names = [];

    /// <param name="program">One that was compiled together with this one, and lies beside it.</param>
    public CompiledCode(string program)
    {
        file = new PEReader(Open($"{program}.dll"));
        code = file.GetMetadataReader();
    }

    protected static FileStream Open(string file) => File.OpenRead(Path.Combine(AppContext.BaseDirectory, file));

    /// <summary>All methods that its code names, all fields that it reads, and all its texts.</summary>
    public IEnumerable<string> FindUsed() => code.MethodDefinitions.SelectMany(FindUsed);

    protected IEnumerable<string> FindUsed(MethodDefinitionHandle handle)
    {
        var method = code.GetMethodDefinition(handle);
        if (method.RelativeVirtualAddress == 0 || IsOfRecord(method)) yield break;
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
                    if (other == handle) break;
                    yield return NameOf(other);
                    foreach (string maker in FindMakers(other)) yield return maker;
                    break;
                case OperandType.InlineField:
                    var field = MetadataTokens.EntityHandle(body.ReadInt32());
                    if (operation is not (SetField or SetSharedField)) yield return NameOf(field);
                    break;
                default: body.Offset += 4; break;
            }
        }
    }

    /// <summary>Whether the compiler wrote it to compare, copy or print a record, which says nothing about who uses its members.</summary>
    private bool IsOfRecord(MethodDefinition method) =>
        Has(method.GetCustomAttributes(), "CompilerGenerated") && code.GetString(method.Name) is "PrintMembers" or "Equals" or "GetHashCode" or ".ctor";

    protected bool Has(CustomAttributeHandleCollection attributes, string name) =>
        attributes.Any(attribute => NameOf(code.GetCustomAttribute(attribute).Constructor).Contains(name));

    /// <summary>The constructors of all types that fill a generic method or class: it may call them without a name.</summary>
    private IEnumerable<string> FindMakers(EntityHandle handle) => handle.Kind switch
    {
        HandleKind.MemberReference => FindMakers(code.GetMemberReference((MemberReferenceHandle)handle).Parent),
        HandleKind.TypeSpecification => FindMakers(code.GetTypeSpecification((TypeSpecificationHandle)handle).Signature),
        HandleKind.MethodSpecification when code.GetMethodSpecification((MethodSpecificationHandle)handle) is var filled =>
            FindMakers(filled.Signature).Concat(FindMakers(filled.Method)),
        _ => [],
    };

    private List<string> FindMakers(BlobHandle signature)
    {
        List<string> makers = [];
        for (var shape = code.GetBlobReader(signature); shape.RemainingBytes > 0;)
            if (shape.ReadByte() is ValueType or ClassType) makers.Add(MakerOf(shape.ReadTypeHandle()));
        return makers;
    }

    protected string MakerOf(EntityHandle type) => $"{NameOf(type)}..ctor/0";

    protected string NameOf(EntityHandle handle)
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
            case HandleKind.TypeSpecification: // a generic type with what it is filled with, or an array
                var shape = code.GetBlobReader(code.GetTypeSpecification((TypeSpecificationHandle)handle).Signature);
                if (shape.ReadByte() != GenericInstance) return "";
                shape.ReadByte(); // a class or a struct
                return NameOf(shape.ReadTypeHandle());
            case HandleKind.MethodDefinition:
                var method = code.GetMethodDefinition((MethodDefinitionHandle)handle);
                return $"{NameOf(method.GetDeclaringType())}.{code.GetString(method.Name)}/{CountParameters(method.Signature)}";
            case HandleKind.FieldDefinition:
                var field = code.GetFieldDefinition((FieldDefinitionHandle)handle);
                return $"{NameOf(field.GetDeclaringType())}.{code.GetString(field.Name)}";
            case HandleKind.MethodSpecification: return NameOf(code.GetMethodSpecification((MethodSpecificationHandle)handle).Method);
            case HandleKind.MemberReference:
                var member = code.GetMemberReference((MemberReferenceHandle)handle);
                string name = $"{NameOf(member.Parent)}.{code.GetString(member.Name)}";
                return member.GetKind() == MemberReferenceKind.Method ? $"{name}/{CountParameters(member.Signature)}" : name;
            default: return "";
        }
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
