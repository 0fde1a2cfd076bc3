using static Engine.UILabel;

namespace Viewer;

/// <summary>Provides the texts for the labels below it, instead of the game's pages.</summary>
internal sealed class LabelTexts : Component
{
    public void OnGetLanguage(LanguageStringArguments request) => SendLanguageStringMessage(request, null);

    public void OnGetLanguageString(LanguageStringArguments request)
    {
        if (ExternalData.rm.getLanguageString.TryGetValue(request.id, out string text)) SendLanguageStringMessage(request, text);
    }
}
