using Net;

/// <summary>The tower's three teams. The one in the middle can be changed.</summary>
public sealed class BrigadeRollListAdviser : TeamRollListAdviser<BrigadeListItem>
{
    protected override int teamCount => ed.userInfo.towerTeams.Count;

    protected override int currentTeam { get => (int)ed.currentTowerTeamNo; set => ed.currentTowerTeamNo = (uint)value; }

    protected override bool isLocked => TowerPageManager.isChangingPlaces;

    protected override void OnCreated()
    {
        base.OnCreated();
        CreateRows();
    }

    protected override void ShowTeam(BrigadeListItem row, int team) => row.SetItem(team);

    protected override void SettingTeamNoFinished()
    {
        ed.isMemberChangeConnectSkillAnimFlag = true;
        GetAbove<TowerPageManager>().SetTeamNum();
        TowerPageManager.TellJoinedAttacks();
    }
}

/// <summary>A tower team: three pairs with their values.</summary>
public sealed class BrigadeListItem : TeamOfSix
{
    public UILabel teamNo, teamTotalHp;

    /// <param name="teamIndex">From 0.</param>
    public void SetItem(int teamIndex)
    {
        uint number = (uint)teamIndex + 1;
        var members = ed.GetTowerTeamCharaDatas(number);
        teamNo.text = $"{ed.GetTowerTeamName(number)}{ed.GetLanguageData("comnon_name_464")}{ed.userInfo.towerTeams.Count:#,0}";
        ShowArrows(!TowerPageManager.isChangingPlaces);
        teamTotalHp.text = $"{ed.GetTowerTeamHP(number):#,0}";
        for (int place = 0; place < itemUnits.Count; place++)
        {
            itemUnits[place].SetState(place, members.ElementAtOrDefault(place), hasHelper: false);
            itemUnits[place].SetTabItem(ExternalData.TabItemTypeLocation.Parameter);
        }
        SetBadges(number == ed.currentTowerTeamNo);
    }

    public void OnClickTeamLeftButton() => Turn(-1);
    public void OnClickTeamRightButton() => Turn(1);
}

/// <summary>Selects one of the teams, and shows how many units it has.</summary>
public sealed class TowerChangeTeamButton : LanguageUtil
{
    public UILabel teamNoLabel, teamNumLabel;
    public SceneObject teamSelectSprite;

    private static readonly Color Nobody = new(197 / 255f, 52 / 255f, 28 / 255f), Somebody = new(42 / 255f, 32 / 255f, 28 / 255f);

    private int teamIndex;

    /// <param name="teamIndex">From 0.</param>
    public void SetTeamNum(int teamIndex)
    {
        this.teamIndex = teamIndex;
        int count = ed.GetTowerTeamCharaDatas((uint)teamIndex + 1).Count(static chara => chara is { chara_id: not 0 });
        teamNoLabel.text = ed.GetLanguageData("common_name_564", teamIndex + 1);
        (teamNumLabel.text, teamNumLabel.color) = ($"{count:#,0}", count == 0 ? Nobody : Somebody);
        teamSelectSprite.SetActive(teamIndex + 1 == ed.currentTowerTeamNo);
    }

    public void OnClickTeam() => GetAbove<TowerPageManager>().OnClickTowerBrigade_ChangeTeam(teamIndex);
}
