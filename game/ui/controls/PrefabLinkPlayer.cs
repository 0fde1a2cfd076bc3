/// <summary>Adds copies of other layouts below this object.</summary>
[Offered]
public sealed class PrefabLinkPlayer : Component
{
    [Optional] public SceneObject[] playerList = [];

    /// <summary>In the order of the layouts, with null for missing ones.</summary>
    [NotKept] public SceneObject[] cloneList = [];

    protected override void OnCreated()
    {
        cloneList = new SceneObject[playerList.Length];
        for (int i = 0; i < playerList.Length; i++)
        {
            if (playerList[i] == null) continue;
            cloneList[i] = playerList[i].Copy(transform);
            cloneList[i].name = playerList[i].name;
        }
    }

    [Offered]
    public void SetActiveTarget(bool isActive)
    {
        foreach (var clone in cloneList)
        {
            if (clone != null) clone.SetActive(isActive);
        }
    }

    [Offered]
    public List<T> GetPlayerComponents<T>() where T : class =>
        playerList.Length == 0 ? null : [.. cloneList.Where(static clone => clone != null).Select(static clone => clone.Get<T>())];
}
