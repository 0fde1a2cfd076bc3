/// <summary>A team in a roll of teams: three units in front, and one behind each of them.</summary>
public abstract class TeamOfSix : LanguageUtil
{
    private static readonly int[] Front = [0, 2, 4];

    public LocationConnectSkillWindowHeader connectSkillWindow;
    public List<LocationListItemUnit> itemUnits = [];
    public SceneObject LeftButton, RightButton;

    public IReadOnlyList<Transform> places => itemUnits.ConvertAll(static cell => cell.unitIconAnchor);

    /// <summary>In the current team: who is worth more here, and who joins the attacks of the others in front.</summary>
    protected void SetBadges(bool isCurrent)
    {
        var bonus = PageBook.Of((TransitMode)ed.transitParamTo).bonus;
        var front = Array.ConvertAll(Front, place => itemUnits[place].unit);
        for (int i = 0; i < itemUnits.Count; i++)
        {
            var cell = itemUnits[i];
            if (cell.unit == null) continue;
            cell.unitIcon.SetTokkouIcon(isCurrent && !cell.isHelper && ed.IsTokkouChara(cell.unit.id, bonus));
            cell.unitIcon.SetCSkillIcon(isCurrent && Front.Contains(i) && Joins(cell.unit, [.. front.Where((_, place) => Front[place] != i)]));
            cell.unitIcon.StartSwitchAnimation();
        }
    }

    public static bool Joins(Unit unit, Unit[] others) => others.Length == 2 && !others.Contains(null) &&
        unit.connectSkills.Any(skill => skill != 0 && ed.ConnectSkillMatch(skill, others).Length > 0);

    /// <summary>There are other teams, and nobody is being carried to another place of this one.</summary>
    protected void ShowArrows(bool canTurn)
    {
        LeftButton.SetActive(canTurn);
        RightButton.SetActive(canTurn);
    }

    protected void Turn(int direction)
    {
        Play(SE_Type.SE_SELECT);
        GetAbove<RollListAdviser>().ImageMove(direction);
    }

    /// <summary>Whose skills wake beside whom.</summary>
    public void OnClickConnectSkillButton()
    {
        Play(SE_Type.SE_SELECT);
        if (CommonManager.isInstance)
            CommonManager.instance.OpenNested1Window(connectSkillWindow, 700, 840, "system_850")
                .SetHeader(itemUnits.ConvertAll(static cell => cell.chara));
    }
}
