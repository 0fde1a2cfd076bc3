/// <summary>An object on a map, with its description.</summary>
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
