using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Calls methods by their names. Layouts use this for buttons, tweens and clip events.</summary>
public static class Methods
{
    private static readonly ConcurrentDictionary<(Type, string), MethodInfo> Known = new();

    /// <summary>
    /// Calls a method with the argument, or without it if the method has no parameter. Returns false if there is no such method. Exceptions are logged.
    /// </summary>
    public static bool Call(Component target, string name, object argument = null)
    {
        var method = Find(target.GetType(), name, argument);
        if (method == null) return false;
        try { method.Invoke(target, method.GetParameters().Length == 0 ? null : [Fit(argument, method.GetParameters()[0].ParameterType)]); }
        catch (TargetInvocationException exception) { Guard.Report(target, exception.InnerException); }
        catch (Exception exception) when (exception is ArgumentException or FormatException or InvalidCastException or OverflowException) { Guard.Report(target, exception); }
        return true;
    }

    /// <summary>Finds the method that a call by this name runs. If there are several, the argument's type decides.</summary>
    private static MethodInfo Find(Type type, string name, object argument)
    {
        if (Known.TryGetValue((type, name), out var known)) return known;
        var methods = All(type, name);
        if (methods.Count <= 1) return Known[(type, name)] = methods.FirstOrDefault();
        return methods.FirstOrDefault(method => Takes(method, argument)) ?? methods.FirstOrDefault(method => method.GetParameters().Length == 0);
    }

    private static bool Takes(MethodInfo method, object argument) =>
        argument != null && method.GetParameters() is [var parameter] && parameter.ParameterType.IsInstanceOfType(argument);

    /// <summary>Returns all methods of that name with at most one parameter, those of the most derived class first.</summary>
    public static List<MethodInfo> All(Type type, string name)
    {
        var found = new List<MethodInfo>();
        for (; type != null && type != typeof(Component); type = type.BaseType)
            foreach (var method in type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (method.Name == name && method.GetParameters().Length <= 1 && !found.Exists(known => IsSame(known, method))) found.Add(method);
        return found;
    }

    private static bool IsSame(MethodInfo a, MethodInfo b) =>
        a.GetParameters().Select(parameter => parameter.ParameterType).SequenceEqual(b.GetParameters().Select(parameter => parameter.ParameterType));

    private static object Fit(object argument, Type type)
    {
        if (argument == null) return type.IsValueType ? Activator.CreateInstance(type) : null;
        if (type.IsInstanceOfType(argument)) return argument;
        if (type.IsEnum) return argument is string text ? Enum.Parse(type, text) : Enum.ToObject(type, argument);
        return argument is IConvertible ? Convert.ChangeType(argument, type, System.Globalization.CultureInfo.InvariantCulture) : argument;
    }
}
