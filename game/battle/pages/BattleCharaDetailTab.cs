/// <summary>A tab of a unit's details: the chosen one lies in front of the edge, the others behind it.</summary>
public class BattleCharaDetailTab : Component
{
    public SceneObject chosen, other;

    public void Choose(bool isChosen)
    {
        chosen.SetActive(isChosen);
        other.SetActive(!isChosen);
    }
}
