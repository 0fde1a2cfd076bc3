using System.Reflection;
using System.Reflection.Emit;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;

namespace Content;

/// <summary>
/// A compiled assembly and everything that its code refers to: methods by names such as "Kiosk.Buy/1", where the number counts the parameters, fields by names
/// such as "Kiosk.snacks", and string literals, since code may call or set members by their plain name.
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

    /// <param name="program">The name of an assembly without ".dll". It was compiled together with this program and is in the same folder.</param>
    public CompiledCode(string program)
    {
        file = new PEReader(Open($"{program}.dll"));
        code = file.GetMetadataReader();
    }

    protected static FileStream Open(string file) => File.OpenRead(Path.Combine(AppContext.BaseDirectory, file));

    /// <summary>All methods that the code refers to, all fields that it reads, and all its string literals.</summary>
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

    /// <summary>
    /// Whether the compiler generated the method to compare, copy or print a record. Such methods use all members, so they don't show which ones are needed.
    /// </summary>
    private bool IsOfRecord(MethodDefinition method) =>
        Has(method.GetCustomAttributes(), "CompilerGenerated") && code.GetString(method.Name) is "PrintMembers" or "Equals" or "GetHashCode" or ".ctor";

    protected bool Has(CustomAttributeHandleCollection attributes, string name) =>
        attributes.Any(attribute => NameOf(code.GetCustomAttribute(attribute).Constructor).Contains(name));

    /// <summary>The parameterless constructors of all type arguments of a generic method or class, which may call them without naming them.</summary>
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
            case HandleKind.TypeSpecification: // a generic type with its arguments, or an array
                var shape = code.GetBlobReader(code.GetTypeSpecification((TypeSpecificationHandle)handle).Signature);
                if (shape.ReadByte() != GenericInstance) return "";
                shape.ReadByte(); // whether it is a class or a struct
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
