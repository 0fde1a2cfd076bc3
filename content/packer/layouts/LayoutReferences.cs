using System.Collections;
using System.Reflection;

namespace Content;

/// <summary>Connects the fields of a layout's components with its objects, with other templates and with callback methods.</summary>
internal sealed class LayoutReferences(LayoutValues values, LayoutAssets assets, PackOutput output, Assembly newest)
{
    /// <summary>Whether a value can only be found when all objects of the layout exist.</summary>
    public static bool NeedsObjects(Type type) =>
        type.IsAssignableTo(typeof(Component)) || type == typeof(SceneObject)
            || (type.IsAssignableTo(typeof(IList)) && NeedsObjects(KeptFields.ElementOf(type)));

    public static bool IsCallback(Type type) => type == typeof(Callback) || type == typeof(CallbackList);

    public object Read(Type type, string text, SceneObject from, LayoutScope scope)
    {
        if (NeedsObjects(type) && !type.IsAssignableTo(typeof(IList))) return FindObject(type, text, from, scope);
        if (type.IsAssignableTo(typeof(LiveObject))) return text == "-" ? null : assets.Find(type, text);
        if (!type.IsAssignableTo(typeof(IList))) return values.Read(type, text);

        var element = KeptFields.ElementOf(type);
        return MakeList(type, LayoutValues.Split(text)
            .SelectMany(part => part.EndsWith("/*") ? Children(element, part[..^2], from, scope) : [Read(element, part, from, scope)]).ToList());
    }

    public static IList MakeList(Type type, List<object> items)
    {
        var list = type.IsArray ? Array.CreateInstance(type.GetElementType(), items.Count) : (IList)Activator.CreateInstance(type);
        for (int i = 0; i < items.Count; i++)
            if (type.IsArray) list[i] = items[i];
            else list.Add(items[i]);
        return list;
    }

    private IEnumerable<object> Children(Type type, string path, SceneObject from, LayoutScope scope)
    {
        foreach (var child in scope.Find(from, path).transform) yield return Part(type, child.sceneObject);
    }

    private LiveObject FindObject(Type type, string text, SceneObject from, LayoutScope scope)
    {
        if (text == "-") return null;
        return text.StartsWith('@') ? assets.FindTemplate(type, text[1..]) : Part(type, scope.Find(from, text));
    }

    private static LiveObject Part(Type type, SceneObject found)
    {
        if (type == typeof(SceneObject)) return found;
        return found.Get(type) ?? throw new FormatException($"{found.name} has no {type.Name}");
    }

    /// <summary>Sets every reference that the layout leaves out to the object below that has the same name as the field.</summary>
    public void FillByName(LayoutScope scope, Action<Node, string, Action> attempt)
    {
        foreach (var (component, line) in scope.Components)
            FillByName(component, component.sceneObject, scope, line, field => scope.IsGiven(component, field), attempt);
    }

    /// <summary>The same for one component or record. If there is no such object, it is a mistake, unless the field is marked as optional.</summary>
    public void FillByName(object owner, SceneObject from, LayoutScope scope, Node line, Predicate<string> isGiven, Action<Node, string, Action> attempt)
    {
        foreach (var field in KeptFields.Of(owner.GetType()))
            if (isGiven(field.Name)) NoteOptional(field, true);
            else
                attempt(line, field.Name, () =>
                {
                    if (IsRecord(field.FieldType)) CheckLeftOut(field, owner);
                    else if (NeedsObjects(field.FieldType) && !field.FieldType.IsAssignableTo(typeof(IList))) FillByName(field, owner, from, scope);
                    NoteOptional(field, field.GetValue(owner) is not (null or IList { Count: 0 }));
                });
    }

    /// <summary>Reports optional fields that no layout fills: the code would show something there, and no player would see it.</summary>
    private void NoteOptional(FieldInfo field, bool isAnswered)
    {
        if (field.DeclaringType.Assembly != newest || field.GetCustomAttribute<OptionalAttribute>() is not { Instead: null }) return;
        string name = $"{field.DeclaringType.Name}.{field.Name}", fact = $"Answer to {name}";
        if (isAnswered) output.TryTell(fact, "");
        else output.Expect(fact, new PackException(LayoutStep.Folder, 1,
            $"no layout fills {name}: add it where a player should see it, write {field.Name}=- there, or say in its [Optional(…)] what takes its place"));
    }

    private static void FillByName(FieldInfo field, object owner, SceneObject from, LayoutScope scope)
    {
        // Objects inside other layouts are ignored for optional fields, since they may have the same name by chance.
        var found = (IsOptional(field) ? scope : scope.WithInsides()).FindBelow(from, field.Name);
        if (found.Count > 1) throw new FormatException($"{found.Count} objects are called {field.Name}: say which with {field.Name}=PARENT/{field.Name}");
        if (found.Count == 1) field.SetValue(owner, Part(field.FieldType, found[0]));
        else if (!IsOptional(field))
            throw new FormatException($"{owner.GetType().Name} finds no object {field.Name} below {from.name}: write {field.Name}=OBJECT, {field.Name}=@LAYOUT, or {field.Name}=- if it has none");
    }

    private static void CheckLeftOut(FieldInfo record, object owner)
    {
        if (!IsOptional(record) && KeptFields.Of(record.FieldType)
            .Any(field => NeedsObjects(field.FieldType) && !field.FieldType.IsAssignableTo(typeof(IList)) && !IsOptional(field)))
            throw new FormatException($"{owner.GetType().Name} needs a line {record.Name} OBJECT below it, or {record.Name} - if it has none");
    }

    private static bool IsOptional(FieldInfo field) => field.IsDefined(typeof(OptionalAttribute));

    /// <summary>Whether the type is a record of the game that groups fields within a component.</summary>
    public static bool IsRecord(Type type) =>
        !type.IsAssignableTo(typeof(LiveObject)) && !type.IsAssignableTo(typeof(IList)) && !type.IsEnum
            && type.Assembly != typeof(object).Assembly && type.Assembly != typeof(Component).Assembly;

    /// <summary>
    /// Reads METHOD, METHOD(ARGUMENT) or OBJECT/METHOD, or several of them separated by spaces. Without an object, the method is searched in the caller's
    /// object and its parents.
    /// </summary>
    public object ReadCallback(Type type, string text, Component caller, LayoutScope scope)
    {
        var callbacks = text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(part => ReadCallback(part, caller, scope)).ToList();
        if (type == typeof(Callback)) return callbacks.Single();
        var list = new CallbackList();
        foreach (var callback in callbacks) list.Add(callback.target, callback.method, callback.argument);
        return list;
    }

    private static Callback ReadCallback(string text, Component caller, LayoutScope scope)
    {
        (text, string argument) = SplitCall(text);
        int slash = text.LastIndexOf('/');
        string method = text[(slash + 1)..];
        var from = slash < 0 ? caller.sceneObject : scope.Find(caller.sceneObject, text[..slash]);
        for (var at = from.transform; at is not null; at = slash < 0 ? at.parent : null)
            foreach (var component in at.sceneObject.allComponents)
                if (component != caller && Methods.All(component.GetType(), method).Exists(known => known.IsPublic))
                    return new Callback { target = component, method = method, argument = argument };
        throw new FormatException(slash < 0 ? $"nothing above has a public method {method}" : $"{text[..slash]} has no public method {method}");
    }

    /// <summary>Splits METHOD(ARGUMENT). The argument is null if there are no brackets.</summary>
    public static (string Method, string Argument) SplitCall(string text) =>
        text.EndsWith(')') && text.IndexOf('(') is > 0 and var open ? (text[..open], text[(open + 1)..^1]) : (text, null);
}
