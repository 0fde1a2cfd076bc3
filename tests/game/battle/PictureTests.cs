using static GameUtility;

namespace Tests.Battle;

/// <summary>Textures over sprites, and how effects store colours.</summary>
public sealed class PictureTests : WorldTest
{
    [Fact]
    public void CopyLiesOverItsSpriteAndShowsTheSamePart()
    {
        var atlas = new UIAtlas { texture = new Texture(new Picture(4, 8, new byte[4 * 8 * 4])) };
        atlas.Add(new() { name = "lamp", x = 1, y = 2, width = 2, height = 4, borderTop = 1 });
        var sprite = new SceneObject("lamp").Add<UISprite>();
        (sprite.atlas, sprite.spriteName, sprite.depth) = (atlas, "lamp", 3);
        var copy = new SceneObject("copy").Add<UITexture>();

        SetAddTextureChild(sprite, copy);
        Assert.Same(sprite.transform, copy.transform.parent);
        Assert.Equal((new Rect(0.25f, 0.25f, 0.5f, 0.5f), new SpriteBorder(0, 1, 0, 0), 4, 0f), (copy.uvRect, copy.border, copy.depth, copy.alpha));
    }

    [Fact]
    public void CircleFillsItsTexture()
    {
        var disc = CreateCircleTexture(65, 0.5f);
        byte Alpha(int x, int y) => disc.picture.pixels[(y * 64 + x) * 4 + 3];
        Assert.Equal((64, 64, 127, 0, 127), (disc.width, disc.height, Alpha(32, 32), Alpha(0, 0), Alpha(0, 32)));
    }

    [Fact]
    public void ColoursAreStoredInBytesAndMissingOnesAreWhite()
    {
        SerializeColor kept = new Color(0.5f, 1, 0, 1);
        Assert.Equal((127, 255, 0, 255), (kept.r, kept.g, kept.b, kept.a));
        Assert.False(kept.Diff(kept.Clone));
        Assert.Equal(Color.white, (Color)(SerializeColor)null);
        Assert.Equal(new(2, 2, 0.25f, 0.25f), new SerializeVector4 { x = 0.25f, y = 0.25f, z = 0.25f, w = 0.25f }.BorderToTrans());
    }
}
