using static SceneList;

/// <summary>A text of the law with a link to the notice about jewels.</summary>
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

    /// <summary>Where terms are read from a menu, that is the end; elsewhere the player was asked about them.</summary>
    private static void Close()
    {
        if (SceneManager.IsExsistNowScene(SceneOtherMenu) || SceneManager.IsExsistNowScene(SceneGacha)
            || SceneManager.IsExsistNowScene(SceneShop)) CommonManager.instance.CloseDialog();
        else CommonManager.instance.AgreementConfirmOpen("", null);
    }
}
