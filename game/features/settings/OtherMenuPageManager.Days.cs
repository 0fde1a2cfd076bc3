using Net;

/// <summary>The number of days on which the player has come, and the gifts for the days around today.</summary>
public partial class OtherMenuPageManager
{
    private const int Block = 5, MostDays = 2 * Block;

    public UILabel totalLoginValue;
    public UIGrid loginTotalGrid;
    public LoginBonusItem loginBonusItemPrefab;

    private sealed class PageOtherMenuLoginConfirm(OtherMenuPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly List<LoginBonusItem> loginTotalGridItems = [];

        public override bool isOnTransitMode(TransitMode mode) => mode == TransitMode.OtherMenu_LoginConfirm;

        public override void Start()
        {
            base.Start();
            uint total = ed.getPlayerTotalLogin;
            string day = ed.GetLanguageData("ui_other_0072");
            manager.totalLoginValue.text = day.Fill(total);
            foreach (var shown in loginTotalGridItems) Destroy(shown.sceneObject);
            loginTotalGridItems.Clear();
            foreach (var bonus in DaysAround(total, nm.startUpData?.m_loginbonus_total?.Values ?? Enumerable.Empty<LoginBonusTotalData>()))
            {
                var item = manager.loginBonusItemPrefab.Copy(manager.loginTotalGrid.transform);
                item.Initialize(total == bonus.login_count, bonus.login_count < total, day.Fill(bonus.login_count), bonus.item_package);
                loginTotalGridItems.Add(item);
                if (item.isToday) manager.StartRoutine(item.StampAnimation());
            }
            manager.loginTotalGrid.Reposition();
        }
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
