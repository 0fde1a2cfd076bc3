using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;

namespace Speed;

/// <summary>
/// Ends the game as if its program had ended, and lets it begin again with the files that it left: the world is empty, and whatever
/// the game's classes hold is as they make it at their first use.
/// </summary>
internal static class NextRun
{
    private const BindingFlags Held = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    private const BindingFlags Inner = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Type[] Classes = FindClasses();

    /// <summary>Making one takes far longer than using it.</summary>
    private static readonly Dictionary<FieldInfo, Action<object>> Writers = [];

    public static void Begin()
    {
        string server = NetworkManager.ownServer; // the program tells it anew at each start
        Preferences.Save();
        World.Clear();
        Array.ForEach(Classes, Renew);
        NetworkManager.ownServer = server;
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
    /// Runs a class's initialisers once more. Compiled code may have remembered the objects in its read-only fields, so these objects stay
    /// and only take over what the new ones hold.
    /// </summary>
    private static unsafe void Renew(Type type)
    {
        RuntimeHelpers.RunClassConstructor(type.TypeHandle);
        var lasting = Fields(type).Where(field => field.IsInitOnly && !field.FieldType.IsValueType)
            .Select(field => (field, old: field.GetValue(null))).ToArray();
        foreach (var field in Fields(type).Where(field => !field.IsInitOnly)) field.SetValue(null, null);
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

    /// <summary>Reflection refuses to write a read-only field; a method of the class itself may.</summary>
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
