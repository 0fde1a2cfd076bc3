using static Engine.UILabel;

namespace Viewer;

/// <summary>Answers the labels below it in the place of the game's pages.</summary>
internal sealed class LabelTexts : Component
{
    public void OnGetLanguage(LanguageStringArguments request) => SendLanguageStringMessage(request, null);

    public void OnGetLanguageString(LanguageStringArguments request)
    {
        if (ExternalData.rm.getLanguageString.TryGetValue(request.id, out string text)) SendLanguageStringMessage(request, text);
    }
}
