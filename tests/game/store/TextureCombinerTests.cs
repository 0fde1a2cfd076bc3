namespace Tests.Data;

public sealed class TextureCombinerTests : WorldTest
{
    private static Texture Paint(int width, int height, byte shade) => new(new Picture(width, height, [.. Enumerable.Repeat(shade, 4 * width * height)]));

    [Fact]
    public void PicturesOfOneSizeShareATextureAndReuseItsCells()
    {
        var atlas = Paint(20, 20, 0); // 2 x 2 cells of 8 pixels, each followed by a free one
        var combiner = new TextureCombiner();
        Assert.Same(Texture.white, combiner.GetMaterial(7).mainTexture);
        combiner.Init([atlas], 8, 8);
        Assert.All(new uint[] { 11, 12, 13, 14, 12 }, id => Assert.True(combiner.Add(id, Paint(8, 8, (byte)id))));
        Assert.Equal((4, false, false), (combiner.getIdToIndexCount, combiner.Add(15), combiner.isExist(15)));
        Assert.Equal((new Vector2(0.45f, 0), new Vector2(0, 0.45f), Vector2.zero), (combiner.GetUV(12), combiner.GetUV(13), combiner.GetUV(15)));
        int At(int x, int fromBelow) => atlas.picture.pixels[4 * ((19 - fromBelow) * 20 + x)];
        Assert.Equal((11, 12, 13, 14, 0, 0), (At(0, 0), At(16, 7), At(7, 9), At(9, 16), At(8, 0), At(0, 8)));

        combiner.Delete(12);
        Assert.True(combiner.Add(16, Paint(30, 4, 16))); // goes to the top of the first free cell, and is cut off if it is too wide
        Assert.Equal((16, 12, 0, new Vector2(0.45f, 0)), (At(16, 7), At(16, 3), At(17, 7), combiner.GetUV(16)));
        combiner.Clear();
        Assert.False(combiner.isExist(16));
    }

    [Fact]
    public void SpriteSheetIsCutInTheOrderOfItsList()
    {
        ExternalData.instance.SetGimmickSymbolTextrue(Paint(512, 512, 1));
        ResourceManager.instance.LoadTextureNameLines(ResourceManager.TextureNamesType.GimmickSymbol, "7,a.png\n9,b.png"); // the list may be loaded later
        ResourceManager.instance.LoadConvertTextrues();
        var sign = new SceneObject("sign").Add<GimmickSymbol>();
        sign.Initialize(9, 3);
        Assert.Equal(new Rect(65 / 512f, 0, 0.125f, 0.125f), sign.Get<UITexture>().uvRect);
    }
}
