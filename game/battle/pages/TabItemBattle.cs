/// <summary>A tab of a unit's details. The chosen one is in front of the edge, the others are behind it.</summary>
public class TabItemBattle : Component
{
    public SceneObject chosen, other;

    public void SetActive(bool isChosen)
    {
        chosen.SetActive(isChosen);
        other.SetActive(!isChosen);
    }
}
