using static Engine.UILabel;
using static LanguageListAsset;

/// <summary>The game's languages. The page that shows the list decides what the selection changes.</summary>
public sealed class InfiniteScrollSelectLanguageList : InfiniteScrollCommonListBase<LanguageAssetData, InfiniteScrollSelectLanguageListItem>
{
    [NotKept] public Language selectLanguage;

    public void Initialize(OrderedDictionary<string, LanguageAssetData> languages, Language current)
    {
        selectLanguage = current;
        SetRecords([.. languages.Values], false);
    }

    public void SetListSelectFrame(Language language)
    {
        selectLanguage = language;
        UpdateListState();
    }

    protected override void ShowRecord(InfiniteScrollSelectLanguageListItem row, LanguageAssetData language)
    {
        var spoken = Enum.Parse<Language>(language.code);
        row.scrollList = this;
        row.item.SetData(row.listNo, spoken, language.english, spoken == selectLanguage);
    }
}
