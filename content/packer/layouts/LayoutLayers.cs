namespace Content;

/// <summary>Puts each object on its parent's layer, unless its line sets another one.</summary>
internal sealed class LayoutLayers
{
    private readonly HashSet<SceneObject> given = [];

    public void MarkGiven(SceneObject target) => given.Add(target);

    public void HandDown(SceneObject from)
    {
        foreach (var child in from.transform)
        {
            if (!given.Contains(child.sceneObject)) child.sceneObject.layer = from.layer;
            HandDown(child.sceneObject);
        }
    }
}
