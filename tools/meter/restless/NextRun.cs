using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;

namespace Speed;

/// <summary>
/// Ends the game as if its process had ended, and lets it start again with the files that it has left. The world is empty, and all static fields have their
/// initial values.
/// </summary>
internal static class NextRun
{
    private const BindingFlags Held = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    private const BindingFlags Inner = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Type[] Classes = FindClasses();

    /// <summary>The methods are stored, because creating one takes much longer than using it.</summary>
    private static readonly Dictionary<FieldInfo, Action<object>> Writers = [];

    public static void Begin()
    {
        var (server, offset) = (NetworkManager.ownServer, TimeUtility.serverOffset); // the program sets both at each start
        Preferences.Save();
        World.Clear();
        Array.ForEach(Classes, Renew);
        (NetworkManager.ownServer, TimeUtility.serverOffset) = (server, offset);
    }

    private static Type[] FindClasses()
    {
        var own = typeof(ExternalData).Assembly.GetTypes()
            .Where(type => !type.IsDefined(typeof(CompilerGeneratedAttribute)) && !type.Name.StartsWith('<')).ToList();
        var closed = own.Select(type => type.BaseType).Where(type => type is { IsGenericType: true, ContainsGenericParameters: false });
        return own.Where(type => !type.ContainsGenericParameters).Concat(closed).Append(typeof(Preferences)).Distinct()
            .Where(type => Fields(type).Any()).ToArray();
    }

    private static IEnumerable<FieldInfo> Fields(Type type) => type.GetFields(Held).Where(field => !field.IsLiteral);

    /// <summary>
    /// Runs a class's initialisers again. Compiled code may contain references to the objects in read-only fields, so these objects are kept, and only take
    /// over the contents of the new ones.
    /// </summary>
    private static unsafe void Renew(Type type)
    {
        RuntimeHelpers.RunClassConstructor(type.TypeHandle);
        var lasting = Fields(type).Where(field => field.IsInitOnly && !field.FieldType.IsValueType)
            .Select(field => (field, old: field.GetValue(null))).ToArray();
        foreach (var field in Fields(type).Where(field => !field.IsInitOnly))
        {
            if (field.GetValue(null) is FileStream open) open.Dispose(); // as at the end of the program
            field.SetValue(null, null);
        }
        if (type.TypeInitializer != null) ((delegate*<void>)type.TypeInitializer.MethodHandle.GetFunctionPointer())();
        foreach (var (field, old) in lasting)
        {
            object fresh = field.GetValue(null);
            if (old is null or string or Delegate || ReferenceEquals(old, fresh) || old.GetType() != fresh?.GetType()) continue;
            TakeOver(old, fresh);
            if (!Writers.TryGetValue(field, out var write)) Writers[field] = write = MakeWriter(field);
            write(old);
        }
    }

    private static void TakeOver(object old, object fresh)
    {
        if (old is Array array)
        {
            Array.Copy((Array)fresh, array, array.Length);
            return;
        }
        for (var type = old.GetType(); type != null; type = type.BaseType)
            foreach (var field in type.GetFields(Inner)) field.SetValue(old, field.GetValue(fresh));
    }

    /// <summary>Reflection can't write to a read-only field, but a method of the class itself can.</summary>
    private static Action<object> MakeWriter(FieldInfo field)
    {
        var method = new DynamicMethod("", null, [typeof(object)], field.DeclaringType, true);
        var code = method.GetILGenerator();
        code.Emit(OpCodes.Ldarg_0);
        code.Emit(OpCodes.Castclass, field.FieldType);
        code.Emit(OpCodes.Stsfld, field);
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<object>>();
    }
}
