using static Engine.UILabel;

/// <summary>Gives the labels below it texts and fonts in the player's language.</summary>
public abstract class LanguageUtil : Component
{
    protected static ExternalData ed => ExternalData.instance;

    public void OnGetLanguage(LanguageStringArguments request)
    {
        if (ed.userInfo.playerData == null) return;
        var font = ExternalData.rm.GetLanguageFontType(request.fontType);
        var label = request.returnTarget == null ? null : request.returnTarget.Get<UILabel>();
        if (font != null && label != null) label.trueTypeFont = font;
        SendLanguageStringMessage(request, null);
    }

    public void OnGetLanguageString(LanguageStringArguments request)
    {
        if (ExternalData.rm.getLanguageString.TryGetValue(request.id, out var text)) SendLanguageStringMessage(request, text);
    }
}
