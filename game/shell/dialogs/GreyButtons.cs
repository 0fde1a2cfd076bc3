/// <summary>Buttons that say why they are grey.</summary>
public static class GreyButtons
{
    /// <param name="why">Told to whoever taps it while it isn't open.</param>
    public static void SetOpen(this UIButton button, bool isOpen, string why)
    {
        var texts = ExternalData.instance;
        button.isEnabled = isOpen;
        button.whyGrey = () => CommonManager.instance.OpenNotice("", why, texts.GetLanguageData("common_name_372"), static close => close());
    }
}
