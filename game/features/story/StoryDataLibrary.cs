/// <summary>A group of elements in a story, all on the same layer.</summary>
public abstract class StoryDataLibrary : LanguageUtil
{
    public List<SceneObject> m_cildDataList = [];

    protected override void OnCreated()
    {
        if (transform.parent != null) sceneObject.layer = transform.parent.sceneObject.layer;
        foreach (var child in m_cildDataList) child.layer = sceneObject.layer;
    }
}
