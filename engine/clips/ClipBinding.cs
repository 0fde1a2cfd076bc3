namespace Engine;

/// <summary>
/// Connects a clip's tracks to the objects below one player. For speed, all numbers of a component are set by one call, and constant tracks are evaluated only
/// once: a battle poses thousands of parts in a frame.
/// </summary>
internal sealed class ClipBinding
{
    private readonly float[] values;
    private readonly List<(int place, Curve curve)> moving = [];
    private readonly List<(object target, MemberWriting write, int first)> targets = [];

    public ClipBinding(Clip clip, Transform top)
    {
        values = new float[clip.tracks.Count];
        int filled = 0;
        foreach (var tracks in clip.tracks.GroupBy(track => (track.path, track.component)))
        {
            var place = tracks.Key.path == "" ? top : top.Find(tracks.Key.path);
            if (place == null) continue; // a figure may lack a part
            var (target, known) = Find(place.sceneObject, tracks.Key.component);
            var found = tracks.Where(track => known(track.member)).ToList();
            foreach (var missing in tracks.Except(found))
                Log.WarnOnce($"{clip.name} changes {missing.path} {missing.component}.{missing.member}, which {place.sceneObject.path} doesn't have");
            if (found.Count == 0) continue;

            targets.Add((target, target is SceneObject ? SetActive : MemberWriter.Of(target.GetType(), [.. found.Select(track => track.member)]), filled));
            foreach (var track in found)
            {
                values[filled] = track.curve.At(0);
                if (track.curve.keys.Length > 1) moving.Add((filled, track.curve));
                filled++;
            }
        }
    }

    public void Pose(float time)
    {
        foreach (var (place, curve) in moving) values[place] = curve.At(time);
        foreach (var (target, write, first) in targets) write(target, values, first);
    }

    private static (object target, Func<string, bool> has) Find(SceneObject place, string component)
    {
        if (component == nameof(SceneObject)) return (place, static member => member == nameof(SceneObject.isActive));
        var found = place.allComponents.FirstOrDefault(other => HasName(other.GetType(), component));
        return (found, member => found != null && MemberWriter.Has(found.GetType(), member));
    }

    private static void SetActive(object target, float[] values, int first) => ((SceneObject)target).SetActive(values[first] >= 0.5f);

    private static bool HasName(Type type, string name)
    {
        for (; type != typeof(Component); type = type.BaseType)
            if (type.Name == name) return true;
        return false;
    }
}
