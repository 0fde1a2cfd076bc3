/// <summary>Buttons that say why they are grey.</summary>
public static class GreyButtons
{
    /// <param name="why">Told to whoever taps it while it isn't open.</param>
    public static void SetOpen(this UIButton button, bool isOpen, string why)
    {
        button.whyGrey = isOpen ? null : () => CommonManager.instance.OpenNotice("", why, ExternalData.instance.GetLanguageData("common_name_372"),
            static close => close());
        button.isEnabled = isOpen;
    }
}
