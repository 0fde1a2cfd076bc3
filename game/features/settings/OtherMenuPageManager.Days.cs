using Net;

/// <summary>The number of days on which the player has come, and the gifts for the days around today.</summary>
public partial class OtherMenuPageManager
{
    private const int Block = 5, MostDays = 2 * Block;

    public UILabel totalLoginValue;
    public UIGrid loginTotalGrid;
    public LoginBonusItem loginBonusItemPrefab;

    private readonly List<LoginBonusItem> days = [];

    private void ShowDays()
    {
        uint total = ed.getPlayerTotalLogin;
        string day = ed.GetLanguageData("ui_other_0072");
        totalLoginValue.text = day.Fill(total);
        foreach (var shown in days) Destroy(shown.sceneObject);
        days.Clear();
        foreach (var bonus in DaysAround(total, nm.startUpData?.m_loginbonus_total?.Values ?? Enumerable.Empty<LoginBonusTotalData>()))
        {
            var item = loginBonusItemPrefab.Copy(loginTotalGrid.transform);
            item.Initialize(total == bonus.login_count, bonus.login_count < total, day.Fill(bonus.login_count), bonus.item_package);
            days.Add(item);
            if (item.isToday) StartRoutine(item.StampAnimation());
        }
        loginTotalGrid.Reposition();
    }

    /// <summary>Rows that are over are left out.</summary>
    public static List<LoginBonusTotalData> DaysAround(uint total, IEnumerable<LoginBonusTotalData> all)
    {
        var around = new List<LoginBonusTotalData>();
        foreach (var day in all)
        {
            if (around.Count == Block - 1 && day.login_count < total) around.Clear();
            else around.Add(day);
        }
        return [.. around.Take(MostDays)];
    }
}
