using static Engine.UILabel;

/// <summary>Sets the fonts and texts of the scene's labels in the player's language.</summary>
public partial class ManagerPageBase
{
    public void OnGetLanguage(LanguageStringArguments lsArgs)
    {
        if (ed.userInfo == null) return;
        var label = lsArgs.returnTarget == null ? null : lsArgs.returnTarget.Get<UILabel>();
        if (label != null && rm.IsLanguageFontType(lsArgs.fontType)) label.trueTypeFont = rm.GetLanguageFontType(lsArgs.fontType);
        SendLanguageStringMessage(lsArgs, null);
    }

    public void OnGetLanguageString(LanguageStringArguments lsArgs)
    {
        if (rm.getLanguageString.TryGetValue(lsArgs.id, out var text)) SendLanguageStringMessage(lsArgs, text);
    }
}
