/// <summary>The tab of a league above the list of its title rewards.</summary>
public sealed class LeagueRewardTitleLeagueTab : LanguageUtil
{
    private const float SELECTED_OFFSET = 10;

    public Transform leagueTabAnchor;
    public UISprite bgSprite, leagueIcon;

    public uint leagueId { get; private set; }

    public void SetLeagueTab(uint league)
    {
        leagueId = league;
        leagueIcon.spriteName = ed.GetSmallLeagueIconSpriteName(league);
    }

    public void SelectLeagueTab(uint selected)
    {
        bool isOn = selected == leagueId;
        leagueTabAnchor.localPosition = new(0, isOn ? SELECTED_OFFSET : 0);
        bgSprite.spriteName = isOn ? "tarnwold_tab_on" : "tarnwold_tab_off";
    }

    public void OnClickLeagueTab() => GetAbove<LeaguePageManager>().ChangeRewardTitlePage(leagueId);
}
