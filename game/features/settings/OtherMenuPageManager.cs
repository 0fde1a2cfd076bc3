using System.Collections;
using static TransitMode;

/// <summary>Settings, help, the player's name, the transfer to another device, and legal texts.</summary>
public partial class OtherMenuPageManager : ManagerPageBase
{
    public Transform rootPageOtherMenuTop, rootPageOtherMenuJewelConfirm, rootPageOtherMenuLoginConfirm, rootPageOtherMenuRename,
        rootPageOtherMenuRenameConfirm,
        rootPageOtherMenuHelpMain, rootPageOtherMenuHelpSub, rootPageOtherMenuInheritTop, rootPageOtherMenuInheritData, rootPageOtherMenuCopyRight,
        rootPageOtherMenuAgreementTop, rootPageOtherMenuBirthdayConfirm;
    public InfiniteScrollList list;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneOtherMenu);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        Add(rootPageOtherMenuTop, null, OtherMenu_Top);
        Add(null, OpenSettings, OtherMenu_Setting);
        Add(null, static () => Read(ed.GetPrivacyPolicyData()), OtherMenu_PrivacyPolicy);
        Add(null, static () => Read(ed.GetRightsExpressionData()), OtherMenu_RightsExpression);
        Add(rootPageOtherMenuJewelConfirm, ShowJewels, OtherMenu_JewelConfirm);
        pages.AddPage(new PageOtherMenuLoginConfirm(this, rootPageOtherMenuLoginConfirm));
        Add(rootPageOtherMenuRename, BeginName, OtherMenu_Rename);
        Add(rootPageOtherMenuRenameConfirm, ShowName, OtherMenu_RenameConfirm);
        Add(rootPageOtherMenuHelpMain, static () => bundles.StartRoutine(bundles.LoadAllHelpTextures(null)),
            OtherMenu_HelpMain); // players usually read several articles
        pages.AddPage(new PageOtherMenuHelpSub(this, rootPageOtherMenuHelpSub));
        Add(null, static () => cm.OpenHelpPageDialog(), OtherMenu_HelpDescription);
        Add(rootPageOtherMenuInheritTop, ExplainTransfer, OtherMenu_Inherit_Top);
        Add(rootPageOtherMenuInheritData, ShowCode, OtherMenu_InheritData);
        Add(rootPageOtherMenuCopyRight, null, OtherMenu_CopyRight);
        Add(rootPageOtherMenuAgreementTop, ShowTerms, OtherMenu_Agreement_Top);
        Add(rootPageOtherMenuBirthdayConfirm, ShowBirthday, OtherMenu_BithDayConfirm);
        list.Initialize(ed.playerParamInfo.getOtherMenuDataList, UIManager.OtherMenu);
        helpTopics.Initialize(ed.GetHelpMainDataList());
        OpenScene(OtherMenu_Top);
    }

    private static ABRManager bundles => ABRManager.instance;

    private void Add(Transform root, Action started, params TransitMode[] own) => pages.AddPage(new PlainPage(this, root, started, own));

    private static void OpenSettings()
    {
        if (CommonManager.isInstance) cm.OpenMenuSettingDialog(false, true, BackToMenu);
    }

    private static void BackToMenu() => sm.Go(OtherMenu_Top);

    private static void Go(TransitMode page, SE_Type sound = SE_Type.SE_SELECT)
    {
        Play(sound);
        sm.Go(page);
    }
}

public sealed class OtherMenuListItem : InfiniteScrollListItem
{
    protected override MenuEntry[] entries => UIManager.OtherMenu;

    public void OnClickSelectOtherMenu() => UIManager.instance.OnClickSelectOtherMenu((UIManager.OtherMenuType)menuId);
}
