using System.Globalization;
using static TransitMode;
using static UIManager;

/// <summary>Legal texts, and what the game has stored about the player: the birthday and the jewels.</summary>
public partial class OtherMenuPageManager
{
    public SceneObject birthdayButton, noBirthday;
    public UILabel birthdayLabel;
    public UILabel JewellValue, FreeJewellValue;

    private static void Read(string text)
    {
        if (CommonManager.isInstance) cm.AgreementOpen(text, static () =>
        {
            cm.AgreementClose();
            BackToMenu();
        });
    }

    public void OnClickOtherMenuCopyRight() => Go(OtherMenu_Top);

    // ---- terms --------------------------------------------------------------------------------------------------

    private static DateTime? Birthday => DateTime.TryParse(ed.getPlayerBirthday, CultureInfo.InvariantCulture, out var day) ? day : null;

    private sealed class PageOtherMenuAgreementTop(OtherMenuPageManager manager, Transform root) : PlainPage(manager, root, OtherMenu_Agreement_Top, () =>
    {
        manager.birthdayButton.SetActive(Birthday != null);
        manager.noBirthday.SetActive(Birthday == null);
    });

    private sealed class PageOtherMenuBirthdayConfirm(OtherMenuPageManager manager, Transform root) : PlainPage(manager, root, OtherMenu_BithDayConfirm, () =>
    {
        if (Birthday is not { } day) return;
        manager.birthdayLabel.text = $"{day.Year:D}{ed.GetLanguageData("comnon_name_470")}{day.Month:#,0}{ed.GetLanguageData("comnon_name_471")}";
    });

    public void OnClickConfirmAgreementButton() => um.OnClickSelectOtherMenu(OtherMenuType.ConfirmAgreement);
    public void OnClickConfirmQuotientButton() => um.OnClickSelectOtherMenu(OtherMenuType.ConfirmQuotient);
    public void OnClickConfirmSettlementButton() => um.OnClickSelectOtherMenu(OtherMenuType.ConfirmSettlement);
    public void OnClickConfirmBirthdayButton() => um.OnClickSelectOtherMenu(OtherMenuType.ConfirmBirthDay);
    public void OnClickOtherMenuBirthConfirm() => Go(OtherMenu_Agreement_Top);

    // ---- jewels -------------------------------------------------------------------------------------------------

    private sealed class PageOtherMenuJewelConfirm(OtherMenuPageManager manager, Transform root) : PlainPage(manager, root, OtherMenu_JewelConfirm, () =>
    {
        manager.JewellValue.text = $"{ed.getPlayerPurchaseJewel:#,0}";
        manager.FreeJewellValue.text = $"{ed.getPlayerFreeJewel:#,0}";
    });

    public void OnClickOpenUseJewelHistory()
    {
        if (WebviewPageManager.instance != null) WebviewPageManager.instance.OpenUseJewelHistoryWebview();
    }
}
