namespace Tests.Widgets;

public class TextTableTests
{
    [Fact]
    public void TextsCanHaveSeveralLines()
    {
        var table = new LanguageStringPrefix
        {
            lss =
            [
                new() { id = "a", lines = 2, languageString = "x" }, new() { languageString = "y" },
                new() { id = "b", lines = 1, languageString = "z" },
            ],
        };
        table.CreateDictionaryIndex();
        Assert.Equal(["x\ny", "z", ""], new[] { "a", "b", "c" }.Select(table.GetCombinedString));
        Assert.Equal("Language/en/String/LanguageString", LanguageStringAsset.GetDefaultLanguagePath(LanguageStringParams.LANGUAGE.en));
    }

    [Fact]
    public void CardPositionsDependOnTheScreen()
    {
        var cards = Json.Read<CardTrimmingController>("""{"trimmingList":{"trimmingDatas":[{"id":5,"gasha":{"scale":95}}]}}""");
        Assert.Equal(new Vector3(0.95f, 0.95f, 1), cards.GetParam(5, TrimmingCardType.Gasha).GetScalef());
        Assert.Equal(new Vector3(150, -32, 0), cards.GetParam(6, TrimmingCardType.Gasha).GetPosition());
        Assert.Equal(130, cards.GetParam(6, TrimmingCardType.CharaDetail).scale);
    }
}
