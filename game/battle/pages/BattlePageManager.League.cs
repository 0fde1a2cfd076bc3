/// <summary>In a league battle, the pages show the opponent instead of a mission, and speed instead of cost.</summary>
public partial class BattlePageManager
{
    private static readonly Vector3 HpPlace = new(24, 30.4f), AtkPlace = new(24, -2.2f);
    private static readonly Color Orange = new(1, 119 / 255f, 51 / 255f), PaleOrange = new(1, 203 / 255f, 121 / 255f);

    public SceneObject detailCharaHp, detailCharaAtk, detailCharaSpd, charaCost;
    public UISprite charaDetailTopBGImg, charaDetailCernterBGImg;
    public SceneObject mission, subMission, menuAttributeMap, menuOtherPlayerInfo;
    public UILabel menuOtherPlayerName;
    public LeagueLeaguePlate leaguePlate;

    private void ChageToLeagueUI()
    {
        detailCharaHp.transform.localPosition = HpPlace;
        detailCharaAtk.transform.localPosition = AtkPlace;
        detailCharaSpd.SetActive(true);
        charaCost.SetActive(false);
        (charaDetailTopBGImg.color, charaDetailCernterBGImg.color) = (Orange, PaleOrange);
    }

    private void ChangeLayoutMenuByLeague()
    {
        mission.SetActive(false);
        subMission.SetActive(false);
        menuAttributeMap.SetActive(true);
        menuOtherPlayerInfo.SetActive(true);
        menuOtherPlayerName.text = ed.otherLeagueTeam.playerName;
        SetOpponentTitle(ed.otherLeagueTeam.titleId);
    }

    public void SetOpponentTitle(uint titleId) => leaguePlate.SetLeaguePlate(titleId);

    /// <summary>The plate starts to shine when the menu has opened.</summary>
    private void ShineAfter(Tween menu)
    {
        leaguePlate.SetGlossEffect(false);
        menu.callWhenTweenIn = () =>
        {
            leaguePlate.SetGlossEffect(true);
            leaguePlate.ResetToBeginningAllTween();
        };
    }
}
