/// <summary>A team in the list of teams: three units in front, and one behind each of them.</summary>
public abstract class TeamOfSix : LanguageUtil
{
    private static readonly int[] Front = [0, 2, 4];

    public LocationConnectSkillWindowHeader connectSkillWindow;
    public List<LocationListItemUnit> itemUnits = [];
    public SceneObject LeftButton, RightButton;

    public IReadOnlyList<Transform> places => itemUnits.ConvertAll(static cell => cell.unitIconAnchor);

    /// <summary>In the current team, marks units that have a bonus here, and front units with an active bond.</summary>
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
        }
        StartSwitchingAnimation();
    }

    /// <summary>Restarts the badges that take turns, so that they change at the same time in all portraits.</summary>
    private void StartSwitchingAnimation()
    {
        foreach (var cell in itemUnits.Where(static cell => cell.unit != null)) cell.unitIcon.StartSwitchAnimation();
    }

    public static bool Joins(Unit unit, Unit[] others) => others.Length == 2 && !others.Contains(null) &&
        unit.connectSkills.Any(skill => skill != 0 && ed.ConnectSkillMatch(skill, others).Length > 0);

    /// <summary>The arrows are shown if there are other teams, and this one isn't being rearranged.</summary>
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

    /// <summary>Shows which members activate each other's bonds.</summary>
    public void OnClickConnectSkillButton()
    {
        Play(SE_Type.SE_SELECT);
        if (CommonManager.isInstance)
            CommonManager.instance.OpenNested1Window(connectSkillWindow, 700, 840, "system_850")
                .SetHeader(itemUnits.ConvertAll(static cell => cell.chara));
    }
}
