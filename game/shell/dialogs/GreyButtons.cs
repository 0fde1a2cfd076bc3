/// <summary>Buttons that say why they are grey.</summary>
public static class GreyButtons
{
    /// <param name="why">Told to whoever taps it while it isn't open.</param>
    /// <param name="told">Called when he has read it: a window that the button lies in has closed meanwhile.</param>
    public static void SetOpen(this UIButton button, bool isOpen, string why, Action told = null)
    {
        button.whyGrey = isOpen ? null : () => CommonManager.instance.OpenNotice(why, told);
        button.isEnabled = isOpen;
    }

    /// <summary>The same for those whose colours a setting gives.</summary>
    public static void SetOpen(this CommonButtonSetting setting, bool isOpen, string why, Action told = null)
    {
        setting.Get<UIButton>().SetOpen(isOpen, why, told);
        setting.isEnabled = isOpen;
    }

    /// <summary>While only coins are missing, a tap shows where there are some.</summary>
    public static void OfferCoins(this UIButton button, bool isMissing) =>
        button.whyGrey = isMissing ? static () => CommonManager.instance.OpenCommonDialog(CommonManager.CommonDialogType.CoinsMissing, static close =>
        {
            close();
            UIManager.instance.LoadSceneFromTransitParam(new(SceneList.SceneTavolen, TransitMode.Shop_TavolenTop));
        }, static close => close()) : null;
}
