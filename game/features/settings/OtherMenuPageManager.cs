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
        pages.AddPage(new PlainPage(this, rootPageOtherMenuTop, OtherMenu_Top));
        pages.AddPage(new PageOtherMenuSetting(this));
        pages.AddPage(new PlainPage(this, null, OtherMenu_PrivacyPolicy, static () => Read(ed.GetPrivacyPolicyData())));
        pages.AddPage(new PlainPage(this, null, OtherMenu_RightsExpression, static () => Read(ed.GetRightsExpressionData())));
        pages.AddPage(new PageOtherMenuJewelConfirm(this, rootPageOtherMenuJewelConfirm));
        pages.AddPage(new PageOtherMenuLoginConfirm(this, rootPageOtherMenuLoginConfirm));
        pages.AddPage(new PageOtherMenuRename(this, rootPageOtherMenuRename));
        pages.AddPage(new PageOtherMenuRenameConfirm(this, rootPageOtherMenuRenameConfirm));
        pages.AddPage(new PageOtherMenuHelpMain(this, rootPageOtherMenuHelpMain));
        pages.AddPage(new PageOtherMenuHelpSub(this, rootPageOtherMenuHelpSub));
        pages.AddPage(new PlainPage(this, null, OtherMenu_HelpDescription, static () => cm.OpenHelpPageDialog()));
        pages.AddPage(new PageOtherMenuInheritTop(this, rootPageOtherMenuInheritTop));
        pages.AddPage(new PageOtherMenuInheritData(this, rootPageOtherMenuInheritData));
        pages.AddPage(new PlainPage(this, rootPageOtherMenuCopyRight, OtherMenu_CopyRight));
        pages.AddPage(new PageOtherMenuAgreementTop(this, rootPageOtherMenuAgreementTop));
        pages.AddPage(new PageOtherMenuBirthdayConfirm(this, rootPageOtherMenuBirthdayConfirm));
        list.Initialize(ed.playerParamInfo.getOtherMenuDataList, UIManager.OtherMenu);
        helpTopics.Initialize(ed.GetHelpMainDataList());
        OpenScene(OtherMenu_Top);
    }

    private sealed class PageOtherMenuSetting(OtherMenuPageManager manager) : PlainPage(manager, null, OtherMenu_Setting, static () =>
    {
        if (CommonManager.isInstance) cm.OpenMenuSettingDialog(false, true, BackToMenu);
    });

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
