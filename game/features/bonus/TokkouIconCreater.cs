/// <summary>The icons for a bonus unit's gains.</summary>
public sealed class TokkouIconCreater : Component
{
    public UIGrid tokkouGrid;
    /// <summary>In the order of <see cref="ExternalData.TokkouType"/>.</summary>
    public List<SceneObject> tokkouIcons = [];

    public void SetIcon(bool[] isValid)
    {
        for (int i = 0; i < tokkouIcons.Count; i++) tokkouIcons[i].SetActive(isValid[i]);
        tokkouGrid.Reposition();
    }
}
