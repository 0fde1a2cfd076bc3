/// <summary>Something that lies on a field, and what it does.</summary>
public sealed class FieldItemDescription : LanguageUtil
{
    public GimmickSymbolLoader itemSymbol;
    public UILabel label;

    public void SetData(GimmickData kind)
    {
        itemSymbol.Initialize(kind, null);
        label.text = ed.GetLanguageData(kind.textLangId);
    }
}
