/// <summary>The random items on the season's maps.</summary>
public sealed class InfiniteScrollLeagueRandomItemList : LanguageUtil
{
    public UIGrid rows;
    public RandomItemDescription rowTemplate;

    public void Initialize(LeagueItemInfo season)
    {
        foreach (var surprise in season.GetExTypes()) rowTemplate.Copy(rows.transform).SetData(surprise);
        rows.Reposition();
    }
}
