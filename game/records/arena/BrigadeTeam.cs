/// <summary>Identifies one of the three tower teams on the tower's pages.</summary>
public class BrigadeTeam
{
    public int teamIndex;
    public bool isChangePosition;

    public BrigadeTeam() { }

    public BrigadeTeam(int teamIndex)
    {
        this.teamIndex = teamIndex;
        isChangePosition = true;
    }

    public int teamNo => teamIndex + 1;
}
