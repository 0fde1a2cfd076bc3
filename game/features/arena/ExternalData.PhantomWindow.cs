using System.Text;

/// <summary>The window about phantoms in the arena.</summary>
public partial class ExternalData
{
    private const int LowWindow = 650, HighWindow = 1050;

    /// <summary>Shows one phantom of each rank.</summary>
    /// <param name="isWebview">Whether it was opened from a web page about the arena. Closing it then returns to that page.</param>
    public void OpenPhantomInfoDialog(List<ArenaPhantomData> phantoms, bool isWebview)
    {
        if (IsPvPPhantom()) TutorialManager.instance.OpenPhantomInfoWindow(GetLanguageData("common_name_857"), GetPhantomInfoText(phantoms, isWebview));
    }

    public string GetPhantomInfoText(List<ArenaPhantomData> phantoms, bool isWebview)
    {
        var shown = phantoms.OrderBy(static phantom => phantom.rank).ThenBy(static phantom => phantom.phantomId)
            .DistinctBy(static phantom => phantom.phantomRank).ToList();
        string close = isWebview ? "app?scene=CommonManager&to=61" : "close";
        var text = new StringBuilder();
        text.Append($"[(STYLE)Alignment=Center,FontSize=22,Height={(shown.Count < 2 ? LowWindow : HighWindow)},WindowType=1,RemoveIndention=false,Close={close},CloseButtonColor=1]{GetLanguageData("system_1236")}");
        return text.AppendJoin("[(SPACE)50]",
            shown.Select(phantom => $"[(EXTENSION)DescriptionPhantomInfoItem,{phantom.phantomId},{shown.Count > 2}]")).ToString();
    }
}
