/// <summary>A league's emblem. Hidden while the league is unknown.</summary>
public class LeagueLeagueIcon : LanguageUtil
{
    public enum IconType { Large, Small }

    public IconType iconType;
    public UISprite leagueIconSprite;

    public void SetLeagueIcon(uint leagueId)
    {
        string sprite = iconType == IconType.Small ? ed.GetSmallLeagueIconSpriteName(leagueId) : ed.GetLargeLeagueIconSpriteName(leagueId);
        leagueIconSprite.sceneObject.SetActive(sprite != "");
        if (sprite != "") leagueIconSprite.spriteName = sprite;
    }

    [Offered]
    public void SetDepth(int depth) => leagueIconSprite.depth = depth;
}
