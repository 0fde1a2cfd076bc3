/// <summary>The small plate with somebody's title in the league. It is hidden as long as the league's tables aren't here.</summary>
public class LeagueLeaguePlate : LanguageUtil
{
    public SceneObject leaguePlateRoot;
    public UISprite leaguePlateSprite;
    public UILabel titleLabel;

    /// <param name="titleId">0 for those who haven't played there yet: they stand at the first one.</param>
    public void SetLeaguePlate(uint titleId)
    {
        titleId = Math.Max(titleId, 1);
        uint league = ed.GetLeagueId(titleId);
        leaguePlateRoot.SetActive(league != 0);
        if (ed.GetSmallLeaguePlateSpriteName(league) is { Length: > 0 } sprite) leaguePlateSprite.spriteName = sprite;
        titleLabel.text = ed.GetLeagueTitleText(titleId);
    }
}
