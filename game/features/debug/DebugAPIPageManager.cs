using System.Collections;
using static TransitMode;

/// <summary>
/// The developers' desk, which changes a player on a server that allows it. Each page is a list of <see cref="DebugRow"/>; pages about a unit also show the
/// unit above it. <see cref="MakeMenus"/> lists all pages.
/// </summary>
public partial class DebugAPIPageManager : ManagerPageBase
{
    public Transform rootPageMenu, rootPageUnit, rootPageUserDetailView;
    public DebugMenuList menuList, unitList;

    private Dictionary<TransitMode, Func<IEnumerable<DebugRow>>> menus;

    private static bool IsAboutUnit(TransitMode page) => page is Debug_AddChara or Debug_AddExLimitChara or Debug_ModChara;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneDebugAPI);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        menus = MakeMenus();
        pages.AddPage(new PlainPage(this, rootPageMenu, [.. menus.Keys.Where(static page => !IsAboutUnit(page))]));
        pages.AddPage(new PlainPage(this, rootPageUnit, [.. menus.Keys.Where(IsAboutUnit)]));
        pages.AddPage(new PlainPage(this, rootPageUserDetailView, Debug_UserDetailView, ShowSample));
        OpenScene(Debug_APITop);
    }

    /// <summary>The menus share one page, which is filled whenever one of them is opened.</summary>
    public override void TransitPage(TransitMode mode)
    {
        base.TransitPage(mode);
        Get<MovieTestPlay>().StopMovie();
        if (transitMode == Debug_ModChara) ReadUnits();
        else if (IsAboutUnit(transitMode)) ChooseKind((uint)left.GetValueOrDefault(transitMode));
        if (transitMode == Debug_StoryDemoPlayer) PlayStoryDemo();
        if (menus.TryGetValue(transitMode, out var rows)) (IsAboutUnit(transitMode) ? unitList : menuList).Show([.. rows()]);
    }

    // ---- helpers for editors ------------------------------------------------------------------------------------

    /// <summary>Returns a row that opens a page, with the title of that page.</summary>
    private static DebugRow To(TransitMode page) => new(PageBook.Of(page).title, () => sm.Go(page));

    /// <param name="does">The action of each entry, by its number.</param>
    private static IEnumerable<DebugRow> Menu(List<MenuListItemData> entries, params Action[] does) =>
        entries.Select(entry => new DebugRow(ed.GetLanguageData(entry.langId), does[entry.menuId]));

    /// <summary>Returns a page that asks for numbers, and passes them on. Nothing happens if a field doesn't contain a number.</summary>
    private static Func<IEnumerable<DebugRow>> Form(Action<uint[]> entered, params (string title, Func<object> now)[] fields) =>
        () => Form(entered, static _ => [], fields);

    /// <param name="more">Returns further rows below the fields, which can depend on their texts.</param>
    private static IEnumerable<DebugRow> Form(
        Action<uint[]> entered, Func<string[], IEnumerable<DebugRow>> more, params (string title, Func<object> now)[] fields)
    {
        var texts = Array.ConvertAll(fields, static field => $"{field.now()}");
        return [.. fields.Select((field, i) => (DebugRow)new DebugField(field.title, () => texts[i], text => texts[i] = text)), .. more(texts), new("OK", () =>
        {
            var numbers = new uint[texts.Length];
            for (int i = 0; i < numbers.Length; i++)
                if (!uint.TryParse(texts[i], out numbers[i])) return;
            entered(numbers);
        })];
    }

    private static void OpenCommonDialog(string question, Action yes, Action no = null) =>
        cm.pageManager.pageFrameWindow.Open("", question, ed.GetLanguageData("ui_other_0053"), ed.GetLanguageData("ui_other_0052"), Then(yes), Then(no));

    internal static void OpenConfirmDialog(string text, Action next = null) =>
        cm.pageManager.pageConfirmFrameWindow.Open("", text, ed.GetLanguageData("common_name_372"), Then(next));

    /// <summary>Returns a callback that shows the result of a request, then opens a page with the new data.</summary>
    private Action<Net.CommonData> Report(string done, string failed, TransitMode next, TransitMode? afterFailure = null) => answer =>
    {
        if (IsDone(answer)) OpenConfirmDialog(done, () => sm.Go(next));
        else OpenConfirmDialog(failed + ReasonOf(answer), () => sm.Go(afterFailure ?? next));
    };

    private static string ReasonOf(Net.CommonData answer) => answer == null ? "" : $"\n({(StatusCode)answer.status_code})";

    private static bool IsDone(Net.CommonData answer) => answer?.status_code == (int)StatusCode.OK;

    private static Action<Action> Then(Action next) => close =>
    {
        close();
        next?.Invoke();
    };

    private static void Restart() => sm.Go(Boot_Top);
}
