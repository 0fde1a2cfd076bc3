namespace Tests.Games;

public sealed class BundledPictureTests : WorldTest
{
    private static Texture Keep(string file, int width)
    {
        var picture = new Texture(width, 8);
        ResourceManager.instance.AddDownLoadResourceCache($"language/{ExternalData.instance.languageName}/stringtextures/{file}.png", picture);
        return picture;
    }

    [Fact]
    public void PictureWordsLoadOnDemandInTheirOwnSize()
    {
        ProjectManager.Create();
        Texture first = Keep("first", 20), second = Keep("second", 40);
        var widget = new SceneObject("word").Add<UITexture>();
        var word = widget.sceneObject.Add<TextureString>();
        World.Step();
        Assert.Null(widget.mainTexture);

        word.SetTexture("First");
        word.SetTexture("SECOND");
        World.Step(3);
        Assert.Equal((second, 40), (widget.mainTexture, widget.width));

        widget.sceneObject.SetActive(false);
        word.SetTexture("first"); // loads when the widget is visible again
        widget.sceneObject.SetActive(true);
        World.Step(3);
        Assert.Equal((first, 20), (widget.mainTexture, widget.width));

        LiveObject.Destroy(word);
        World.Step();
        Assert.Null(widget.mainTexture);
        Assert.Empty(errors);
    }
}
