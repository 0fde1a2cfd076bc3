using static SceneList;

/// <summary>A legal text with a link to the notice about jewels.</summary>
public sealed class HyperLinkLabel : Component
{
    private const string TOVEDUPAGE = "ToVeduPage";

    public void OnClick()
    {
        if (Touches.current is not { } touch || touch.camera == null || Get<UILabel>().GetUrlAt(touch.camera.ToWorld(touch.position)) != TOVEDUPAGE) return;
        if (SceneManager.IsExsistNowScene(SceneTitle))
            SceneManager.instance.Go(TransitMode.Title_StartAgreementJewelConfirm);
        else CommonManager.instance.AgreementOpen(ExternalData.instance.GetCurrencyData(), Close);
    }

    /// <summary>If the text was opened from a menu, it just closes. Otherwise, the window with the question about the terms opens again.</summary>
    private static void Close()
    {
        if (SceneManager.IsExsistNowScene(SceneOtherMenu) || SceneManager.IsExsistNowScene(SceneGacha)
            || SceneManager.IsExsistNowScene(SceneShop)) CommonManager.instance.CloseDialog();
        else CommonManager.instance.AgreementConfirmOpen("", null);
    }
}
