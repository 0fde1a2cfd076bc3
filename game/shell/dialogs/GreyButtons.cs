/// <summary>Lets grey buttons show the reason when they are pressed.</summary>
public static class GreyButtons
{
    /// <param name="why">Shown when the player presses the button while it isn't open.</param>
    /// <param name="told">Called when the player has closed the notice. A window that contains the button has to open again, because the notice has closed
    /// it.</param>
    public static void SetOpen(this UIButton button, bool isOpen, string why, Action told = null)
    {
        button.whyGrey = isOpen ? null : () => CommonManager.instance.OpenNotice(why, told);
        button.isEnabled = isOpen;
    }

    /// <summary>The same for buttons whose colours are set by a <see cref="CommonButtonSetting"/>.</summary>
    public static void SetOpen(this CommonButtonSetting setting, bool isOpen, string why, Action told = null)
    {
        setting.Get<UIButton>().SetOpen(isOpen, why, told);
        setting.isEnabled = isOpen;
    }

    /// <summary>If only coins are missing, a press offers to open the page where the player can get some.</summary>
    public static void OfferCoins(this UIButton button, bool isMissing) =>
        button.whyGrey = isMissing ? static () => CommonManager.instance.OpenCommonDialog(CommonManager.CommonDialogType.CoinsMissing, static close =>
        {
            close();
            UIManager.instance.LoadSceneFromTransitParam(new(SceneList.SceneTavolen, TransitMode.Shop_TavolenTop));
        }, static close => close()) : null;
}
