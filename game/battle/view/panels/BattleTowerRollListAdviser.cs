/// <summary>Three teams in a circle. The current one is in the centre, or moving there.</summary>
public class BattleTowerRollListAdviser : RollListAdviser
{
    [NotKept] public Action<int> onCentered;

    private int shownTeam;
    private bool isFree;

    /// <summary>How far the list has moved, or will have moved when it stops, in teams.</summary>
    private float place => -goal.x / itemSize;

    private static int TeamAt(float place) => (((int)MathF.Round(place) % 3) + 3) % 3 + 1;

    public void SetTeamRoots(Transform[] roots, int teamNo)
    {
        for (int i = 0; i < roots.Length; i++) GameUtility.SetTransIdentity(roots[i], contents.GetChild(i));
        ResetAllItems(teamNo);
    }

    /// <summary>Moves a team to the centre at once.</summary>
    public void ResetAllItems(int teamNo)
    {
        max = contents.childCount;
        shownTeam = teamNo;
        scrollViewScript.Halt();
        scrollViewScript.MoveBy(new((place - teamNo + 1) * itemSize, 0));
        Arrange();
    }

    /// <summary>Sets whether only the current team is visible. Otherwise, the player can drag the list and see the other teams.</summary>
    public void FixAllItems(bool isFix)
    {
        scrollViewScript.enabled = isFree = !isFix;
        if (isFree) Arrange();
        else ResetAllItems(shownTeam); // another team may be moving to the centre
    }

    private void Arrange()
    {
        foreach (var team in contents) team.sceneObject.SetActive(true);
        wrapContent.Arrange(); // it only counts active objects
        for (int i = 0; i < contents.childCount; i++) contents.GetChild(i).sceneObject.SetActive(isFree || i == shownTeam - 1);
    }

    public void Center(int teamNo)
    {
        if (teamNo != shownTeam) ResetAllItems(teamNo);
    }

    public void Turn(int direction) => UISpring.Begin(
        scrollView.sceneObject, new((-MathF.Round(place) - direction) * itemSize, scrollView.localPosition.y), centerOnChild.strength);

    protected override void OnFrame()
    {
        if (!isFree || TeamAt(place) == shownTeam) return;
        shownTeam = TeamAt(place);
        onCentered?.Invoke(shownTeam);
    }
}
