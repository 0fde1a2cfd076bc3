/// <summary>A plate with a player's title in the league, in the colours of the title's league. It is hidden until the league's tables are loaded.</summary>
public class LeagueLeaguePlate : LanguageUtil
{
    public enum PlateType { Large, Small, LargeLeague, LargeTitle }

    /// <summary>The highest leagues have a gloss effect.</summary>
    private const uint FirstShining = 6, LastShining = 7;

    public PlateType plateType;
    public SceneObject leaguePlateRoot;
    public UISprite leaguePlateSprite;
    [Optional] public UILabel leagueLabel;
    public UILabel titleLabel;
    [Optional] public SceneObject tweenRoot;
    [Optional] public LeaguePlateGloss glossEffect1, glossEffect2;

    private uint leagueId;

    private bool isShining => leagueId is >= FirstShining and <= LastShining;

    /// <param name="titleId">0 for players who haven't played in the league yet. They get the first title.</param>
    public void SetLeaguePlate(uint titleId)
    {
        titleId = Math.Max(titleId, 1);
        leagueId = ed.GetLeagueId(titleId);
        leaguePlateRoot.SetActive(leagueId != 0);
        if (ed.GetLeagueLeagueDataFromLeagueId(leagueId) is { } league)
        {
            string sprite = plateType == PlateType.Small ? ed.GetSmallLeaguePlateSpriteName(leagueId) : ed.GetLargeLeaguePlateSpriteName(leagueId);
            if (sprite != "") leaguePlateSprite.spriteName = sprite;
            if (leagueLabel != null)
                (leagueLabel.usesGradient, leagueLabel.gradientTop, leagueLabel.gradientBottom) = (true, league.colorGradationTop.ToColor(),
                    league.colorGradationBottom.ToColor());
        }
        if (tweenRoot != null) tweenRoot.SetActive(isShining);
        if (leagueLabel != null)
        {
            leagueLabel.sceneObject.SetActive(plateType is PlateType.Large or PlateType.LargeLeague);
            leagueLabel.text = ed.GetLeagueLeagueText(titleId);
        }
        titleLabel.sceneObject.SetActive(plateType != PlateType.LargeLeague);
        titleLabel.text = ed.GetLeagueTitleText(titleId);
    }

    [Offered]
    public void SetLeaguePlate(PlateType plateType, uint titleId)
    {
        this.plateType = plateType;
        SetLeaguePlate(titleId);
    }

    /// <summary>The effect is paused while the plate is covered.</summary>
    public void SetGlossEffect(bool isActive) => Shine(gloss => gloss.SetGloss(isActive));

    public void ResetToBeginningAllTween() => Shine(static gloss => gloss.ResetToBeginningAllTween());

    private void Shine(Action<LeaguePlateGloss> change)
    {
        if (!isShining) return;
        foreach (var gloss in (LeaguePlateGloss[])[glossEffect1, glossEffect2])
            if (gloss != null) change(gloss);
    }
}
