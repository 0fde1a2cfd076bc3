namespace Content;

/// <summary>The structure that all animations share, whether of figures or of effects: a controller, a player below it, and parts.</summary>
internal static class AnimationTree
{
    public static SSController Begin(string name, out SSYWPlayer player)
    {
        var controller = new SceneObject(name, isTemplate: true).Add<SSController>();
        controller.cellList = [];
        var moved = Below(controller.transform, "player");
        moved.Add<ClipPlayer>();
        player = moved.Add<SSYWPlayer>();
        moved.Add<AnimationEventListener>().controller = controller;
        return controller;
    }

    /// <summary>Adds a part, which clips can show. Parts with a higher order are drawn above the others.</summary>
    public static SSPart AddPart(this SSController controller, Transform parent, string name, SSPart carrier, PartType type, int order)
    {
        var made = Below(parent, name);
        made.Add<MeshRenderer>().enabled = false;
        var part = made.Add<SSPart>();
        part.arrayIndex = controller.partList.Count;
        part.parentIndex = carrier is null ? -1 : carrier.arrayIndex;
        part.parent = carrier;
        part.partType = type;
        part.prio = order;
        part.controller = controller;
        controller.partList.Add(part);
        return part;
    }

    /// <summary>Adds the data that a player needs besides the clip: its length, its labels and its commands.</summary>
    public static SSYWData AddData(this SceneObject target, Clip clip, IEnumerable<(float Time, string Name)> labels, IEnumerable<(float Time, string Text)> calls)
    {
        var data = target.Add<SSYWData>();
        data.controller = clip;
        data.length = clip.length;
        data.labels = [.. labels.OrderBy(label => label.Time).Select(label => new SSYWData.LabelData { label = label.Name, time = label.Time })];
        data.userdata = [.. calls.OrderBy(call => call.Time).Select(call => new SSYWData.UserData { data = call.Text, time = call.Time })];
        return data;
    }

    private static SceneObject Below(Transform parent, string name)
    {
        var made = new SceneObject(name, isTemplate: true);
        made.transform.SetParent(parent);
        return made;
    }
}
