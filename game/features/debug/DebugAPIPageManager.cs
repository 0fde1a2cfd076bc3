using System.Collections;
using static TransitMode;
using SE = AudioManager.SE_Type;

/// <summary>
/// The developers' desk, from which they change a player on a server that allows it. Nearly every page is a menu, which is a list of
/// <see cref="DebugRow"/>, or a form, which asks for numbers. <see cref="MakeMenus"/> and <see cref="MakeForms"/> name them all.
/// </summary>
public partial class DebugAPIPageManager : ManagerPageBase
{
    public Transform rootPageMenu, rootPageForm;
    public DebugMenuList menuList;
    public DebugForm form;

    private Dictionary<TransitMode, Func<IEnumerable<DebugRow>>> menus;
    private Dictionary<TransitMode, DebugSheet> forms;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneDebugAPI);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        (menus, forms) = (MakeMenus(), MakeForms());
        pages.AddPage(new PlainPage(this, rootPageMenu, null, [.. menus.Keys]));
        pages.AddPage(new PlainPage(this, rootPageForm, null, [.. forms.Keys]));
        OpenScene(Debug_APITop);
    }

    /// <summary>All menus share a page, and all forms another: it is filled whenever one of them is entered.</summary>
    public override void TransitPage(TransitMode mode)
    {
        base.TransitPage(mode);
        if (menus.TryGetValue(transitMode, out var rows)) menuList.Show([.. rows()]);
        if (forms.TryGetValue(transitMode, out var sheet)) form.Show(sheet);
    }

    // ---- what editors say ---------------------------------------------------------------------------------------

    private static void Go(TransitMode page, SE sound = SE.SE_SELECT)
    {
        Play(sound);
        sm.TransitTo(page, null);
    }

    private static void Play(SE sound) => am.SE_UI_play(sound, ed.getSEVolume, false);

    /// <summary>Leads on to a page that is called as its heading says.</summary>
    private static DebugRow To(TransitMode page) => new(new SceneLabelContentsData().getData(page).language, () => Go(page));

    private static void Ask(string question, Action yes)
    {
        Play(SE.SE_SELECT);
        cm.pageManager.pageFrameWindow.Open("", question, ed.GetLanguageData("ui_other_0053"), ed.GetLanguageData("ui_other_0052"), Then(yes), Then(null));
    }

    private static void Tell(string text, Action next = null) =>
        cm.pageManager.pageConfirmFrameWindow.Open("", text, ed.GetLanguageData("common_name_372"), Then(next));

    /// <summary>A call's outcome in words. What was asked for is shown afresh then.</summary>
    private Action<Net.CommonData> Report(string done, string failed, TransitMode next) => answer => Tell(IsDone(answer) ? done : failed, () => sm.TransitTo(next, null));

    private static bool IsDone(Net.CommonData answer) => answer?.status_code == (int)StatusCode.OK;

    private static Action<Action> Then(Action next) => close =>
    {
        close();
        next?.Invoke();
    };

    private static void Restart() => sm.LoadScene(SceneList.SceneBoot, Boot_Top, false, false, null);
}
