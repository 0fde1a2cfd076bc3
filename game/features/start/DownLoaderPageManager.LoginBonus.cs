using Net;
using static TransitMode;

/// <summary>
/// The bonuses for the first visit of the day, one after another: special gifts, the two rows of days, a welcome for players who were away, and thanks for a
/// unit that others have borrowed.
/// </summary>
public partial class DownLoaderPageManager
{
    private const int PageSize = 5;

    public Transform rootPageDownLoaderLoginBonus, rootPageDownLoaderBonusFriend;
    public DataPageDownLoaderLoginBonus dataPageDownLoaderLoginBonus = new();
    public DataPageDownLoaderBonusFriend dataPageDownLoaderBonusFriend = new();

    [Serializable]
    public class DataPageDownLoaderLoginBonus
    {
        public UILabel continuityDayValue, totalDayValue;
        /// <summary>They contain today's page of five days, and the next page to the right of it.</summary>
        public Transform loginBonusContinuityListContents, loginBonusTotalListContents;
        public SceneObject loginBonusItemPrefab, loginBonusOKButton;
        public float itemSize = 640;
    }

    [Serializable]
    public class DataPageDownLoaderBonusFriend
    {
        public UILabel friendNumLabel, friendPointValue;
    }

    // ---- sequence -----------------------------------------------------------------------------------------------

    public void CheckSpecialLoginBonus()
    {
        var special = new Queue<PresentInfoData>(ed.getLoginBonusPresentInfoDataList ?? []);
        ed.ResetPresentLoginBonusInfoData();
        StartSpecialLoginBonus();

        void StartSpecialLoginBonus()
        {
            if (special.TryDequeue(out var present)) OpenLoginBonusPresentInfo(present, StartSpecialLoginBonus);
            else CheckNormalLogin_ComebackLogin();
        }
    }

    /// <summary>Shows the gift's days on a sheet with a picture. A gift without days is given like any other.</summary>
    private void OpenLoginBonusPresentInfo(PresentInfoData present, Action next)
    {
        TransitPage(DownLoader_NewSpecialLoginBonus); // hides the progress of the download
        var (head, days) = (ed.FindSpecialLoginBonusCountData(present.present_id), ed.FindSpecialLoginBonusCountDetailDataList(present.present_id));
        if (head == null || days == null || !CommonManager.isInstance) Give(ExternalData.PaymentItemType.SpecialLoginBonus, present, next);
        else LoadPresentLoginBg(present, Open);

        void Open(Texture picture)
        {
            cm.pageManager.dataPageSpecialLoginBonusWindow.manager.newsId = present.news_id;
            cm.OpenSpecialLoginBonusWindow(picture, present.login_count, head, days, CloseSpecialBonusWindow);
        }

        void CloseSpecialBonusWindow()
        {
            Play(SE_Type.SE_SELECT);
            cm.CloseDialog();
            next();
        }
    }

    /// <summary>Passes null if the gift has no picture. If the download fails, the player is told, and it is repeated.</summary>
    private void LoadPresentLoginBg(PresentInfoData present, Action<Texture> loaded)
    {
        if (string.IsNullOrEmpty(present.img_url)) loaded(null);
        else StartRoutine(HttpConnect.instance.HttpDownLoad(present.img_url, loaded, _ => cm.OpenConfirmDialog(CommonManager.ConfirmDialogType.NetworkConflict, close =>
        {
            close();
            LoadPresentLoginBg(present, loaded);
        })));
    }

    private void CheckNormalLogin_ComebackLogin()
    {
        if (!ed.isPlayerContinuityItem && !ed.isPlayerTotalItem) CheckComebackOrSpecialLoginBonus();
        else TransitPage(DownLoader_LoginBonus);
    }

    public void OnClickLoginBonusOK()
    {
        if (transitMode != DownLoader_LoginBonus || !dataPageDownLoaderLoginBonus.loginBonusOKButton.isActiveSelf) return;
        Play(SE_Type.SE_SELECT);
        TransitPage(Common_None);
        CheckComebackOrSpecialLoginBonus();
    }

    private void CheckComebackOrSpecialLoginBonus()
    {
        var present = ed.getLoginBonusComebackInfoData;
        ed.ResetLoginBonusComebackInfoData();
        if (present?.event_info is not { Count: > 0 } || !CommonManager.isInstance)
        {
            CheckSupportBonus();
            return;
        }
        LoadPresentLoginBg(present, picture => OpenLoginBonusComeback(present, picture));
    }

    private void OpenLoginBonusComeback(PresentInfoData present, Texture picture) => cm.OpenPaymentDialog(ExternalData.PaymentItemType.ComebackLoginBonus,
        present.login_count == 0 ? "" : ed.GetLanguageData("ui_other_0072", present.login_count), // only some are given for several days
        [.. present.event_info.Values.Select(static line => new BoxData(line))], CheckSupportBonus, picture: picture,
        pictureClicked: present.news_id == 0 || picture == null ? null : () => WebviewPageManager.instance.OpenNewsDetailWebview(present.news_id));

    /// <summary>Continues at once if there is nothing to give.</summary>
    private static void Give(ExternalData.PaymentItemType kind, PresentInfoData present, Action next)
    {
        if (present.event_info is { Count: > 0 } && CommonManager.isInstance) cm.OpenPaymentDialog(kind, present.message_title, present.event_info, next);
        else next();
    }

    private void CheckSupportBonus()
    {
        if (ed.getSupportCount == 0) CheckRejoinPage();
        else TransitPage(DownLoader_BonusFriend);
    }

    public void OnClickBonusFriendOK()
    {
        if (transitMode != DownLoader_BonusFriend) return;
        Play(SE_Type.SE_SELECT);
        TransitPage(Common_None);
        CheckRejoinPage();
    }

    // ---- rows of days -------------------------------------------------------------------------------------------

    /// <summary>Returns the page that contains the day, and the page after it.</summary>
    /// <param name="isLast">Whether the day is the last one of a full page that is followed by another full page.</param>
    private static (List<T> today, List<T> next) GetPages<T>(IList<T> days, Func<T, int> dayOf, int day, out bool isLast)
    {
        int first = days.TakeWhile(each => dayOf(each) < day).Count() / PageSize * PageSize;
        var today = days.Skip(first).Take(PageSize).ToList();
        var next = days.Skip(first + PageSize).Take(PageSize).ToList();
        isLast = next.Count == PageSize && dayOf(today[^1]) == day;
        return (today, next);
    }

    /// <summary>Returns the pages of the days in a row, which start again after the last one.</summary>
    public static (List<LoginBonusContinuityData> today, List<LoginBonusContinuityData> next) GetLoginBonusContinuityDatas(
        IReadOnlyList<LoginBonusContinuityData> days, int day, out bool isLast) =>
        GetPages(Continue(days), static each => each.login_count, day, out isLast);

    /// <summary>Adds the first days of a row after its last one, to fill the page.</summary>
    private static List<LoginBonusContinuityData> Continue(IReadOnlyList<LoginBonusContinuityData> days)
    {
        if (days.Count <= PageSize) return [.. days];
        int last = days[^1].login_count;
        return [.. days, .. days.Take(PageSize - days.Count % PageSize).Select((day, place) =>
            new LoginBonusContinuityData { loginbonus_continuity_id = day.loginbonus_continuity_id, item_package = day.item_package,
                login_count = (ushort)(last + 1 + place) })];
    }

    private sealed class PageDownLoaderLoginBonus(DownLoaderPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataPageDownLoaderLoginBonus data = manager.dataPageDownLoaderLoginBonus;
        private readonly List<LoginBonusItem> items = [];
        private bool isChangeContinuityScroll, isChangeTotalScroll, isShown;
        private float time;

        public override bool isOnTransitMode(TransitMode mode) => mode == DownLoader_LoginBonus;

        public override void Start()
        {
            base.Start();
            backKey = _ => manager.OnClickLoginBonusOK();
            (isShown, time) = (false, 0);
            data.loginBonusOKButton.SetActive(false);
            int inRow = (int)ed.getPlayerContinuityLogin, total = (int)ed.getPlayerTotalLogin;
            var row = nm.startUpData?.m_loginbonus_continuity?.Values.ToList() ?? [];
            int last = row.Count == 0 ? 0 : row[^1].login_count;
            // The row starts again after its last day, so the player's total may be higher.
            (data.continuityDayValue.text, data.totalDayValue.text) = (last == 0 ? DayText(inRow) : ed.GetLanguageData("login_day_of", inRow, last), DayText(total));
            Fill(data.loginBonusContinuityListContents, GetLoginBonusContinuityDatas(row, inRow, out isChangeContinuityScroll), inRow,
                static day => day.login_count, day => DayText(day.login_count <= last ? day.login_count : day.login_count - last),
                static day => day.item_package);
            Fill(data.loginBonusTotalListContents,
                GetPages(nm.startUpData?.m_loginbonus_total?.Values.ToList()
                    ?? [], static day => day.login_count, total, out isChangeTotalScroll), total,
                static day => day.login_count, static day => DayText(day.login_count), static day => day.item_package);
        }

        private static string DayText(object day) => ed.GetLanguageData("ui_other_0072", day);

        private void Fill<T>(Transform contents, (List<T> today,
            List<T> next) pages, int reached, Func<T, int> dayOf, Func<T, string> textOf, Func<T, string> itemOf)
        {
            foreach (var (page, days) in new[] { pages.today, pages.next }.Index())
            {
                foreach (var (place, day) in days.Index())
                {
                    var item = data.loginBonusItemPrefab.Copy(contents).Get<LoginBonusItem>();
                    item.transform.localPosition = new(page * data.itemSize + (place - (PageSize - 1) / 2f) * data.itemSize / PageSize, 0);
                    item.Initialize(dayOf(day) == reached, dayOf(day) <= reached, textOf(day), itemOf(day));
                    items.Add(item);
                }
            }
        }

        /// <summary>Shows the stamps first, then the next days, then the button.</summary>
        public override void Update()
        {
            base.Update();
            if (!isOn || !IsTweensOpen) return;
            if (!isShown)
            {
                isShown = true;
                foreach (var item in items.Where(static item => item.isToday)) manager.StartRoutine(item.StampAnimation());
            }
            float before = time;
            time += Time.delta;
            if (HasCome(3.4f) && isChangeContinuityScroll) Turn(data.loginBonusContinuityListContents);
            if (HasCome(3.5f) && isChangeTotalScroll) Turn(data.loginBonusTotalListContents);
            if (HasCome(isChangeContinuityScroll || isChangeTotalScroll ? 4 : 1)) data.loginBonusOKButton.SetActive(true);

            bool HasCome(float moment) => before < moment && time >= moment;
        }

        private void Turn(Transform contents) => UISpring.Begin(contents.sceneObject, contents.localPosition - new Vector3(data.itemSize, 0), 8);
    }

    private sealed class PageDownLoaderBonusFriend(DownLoaderPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == DownLoader_BonusFriend;

        public override void Start()
        {
            base.Start();
            backKey = _ => manager.OnClickBonusFriendOK();
            var data = manager.dataPageDownLoaderBonusFriend;
            data.friendNumLabel.text = ed.GetLanguageData("ui_loginbonus_0006", ed.getSupportCount, ed.getSupportPassiveFriendPoint);
            data.friendPointValue.text = $"{ed.getFriendPoint:#,0}";
        }
    }
}
