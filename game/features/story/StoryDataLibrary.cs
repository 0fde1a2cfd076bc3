/// <summary>Holds what belongs together in a story, on one layer.</summary>
public abstract class StoryDataLibrary : LanguageUtil
{
    public List<SceneObject> m_cildDataList = [];

    protected override void OnCreated()
    {
        if (transform.parent != null) sceneObject.layer = transform.parent.sceneObject.layer;
        foreach (var child in m_cildDataList) child.layer = sceneObject.layer;
    }
}
