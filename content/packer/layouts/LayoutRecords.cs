using System.Collections;
using System.Reflection;

namespace Content;

/// <summary>
/// Fills the records that components contain: FIELD [OBJECT] settings… on a line below the component, with one line for each record of a list. References that
/// the line leaves out are set to the objects with the same name below its object.
/// </summary>
internal sealed class LayoutRecords(LayoutBuild build)
{
    public void Assign(object owner, string name, List<Node> lines, SceneObject from, LayoutScope scope)
    {
        var member = LayoutMember.Of(owner.GetType(), name);
        bool isList = member.Type.IsAssignableTo(typeof(IList));
        if (!isList && lines.Count > 1) throw lines[1].Error($"{name} is set twice");
        var records = lines.Select(line => Read(isList ? KeptFields.ElementOf(member.Type) : member.Type, line, from, scope)).ToList();
        member.Set(owner, isList ? LayoutReferences.MakeList(member.Type, records) : records[0]);
    }

    private object Read(Type type, Node line, SceneObject from, LayoutScope scope)
    {
        if (!LayoutReferences.IsRecord(type) && line.Values.Count > 0) return build.References.Read(type, string.Join(' ', line.Values), from, scope);
        if (line.Values.Count > 1) throw new FormatException($"{line.Word} takes the name of one object; settings are KEY=VALUE");
        if (!type.IsValueType && type.GetConstructor(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, []) == null)
            throw new FormatException($"{type.Name} needs a constructor without arguments");
        object record = Activator.CreateInstance(type, nonPublic: true);
        if (line.Values is ["-"]) return record;
        if (line.Values.Count == 1) from = scope.Find(from, line.Values[0]);
        foreach (var (key, setting) in line.Settings)
            build.Attempt(line, key, () =>
            {
                var member = LayoutMember.Of(type, key);
                member.Set(record, build.References.Read(member.Type, setting.Value, from, scope));
            });
        foreach (var group in line.Children.GroupBy(child => child.Word))
            build.Attempt(group.First(), null, () => Assign(record, group.Key, group.ToList(), from, scope));
        build.References.FillByName(record, from, scope, line,
            field => line.Settings.ContainsKey(field) || line.Children.Exists(child => child.Word == field), build.Attempt);
        return record;
    }
}
