using static EffectController;
using static EffectController.Scroll;
using static EffectController.Status;

namespace Tests.Games;

/// <summary>The animated effects on cards.</summary>
public sealed class CardEffectTests : WorldTest
{
    [Theory]
    [InlineData(UVScroll.Linear, 0.4f, 0.5f, 0, 2, 0.3f)] // 0.5 + 0.8, without the integer part
    [InlineData(UVScroll.Sin, 0.25f, 0, 0, 1, 1)]
    [InlineData(UVScroll.Cos, 0.25f, 0, 0, 2, 0)]
    [InlineData(UVScroll.SinArea, 0.25f, 0.1f, 0.4f, 3, 0.9f)] // 0.1 - 0.2, wrapped around
    public void ScrollValueChangesWithTime(UVScroll type, float scalar, float offset, float span, float time, float expected)
    {
        Assert.Equal(expected, new Scroll { type = type, scalar = scalar, offset = offset, span = span }.ValueAt(time), 4);
        Assert.Equal(0, new Scroll { on = false, type = type, offset = 0.7f }.ValueAt(time));
    }

    [Theory]
    [InlineData(0.5f, 0, 0)] // the fifth of eight frames, in four columns
    [InlineData(0.3f, 0.5f, -0.5f)]
    public void AnimationLayerShowsOneFrameAtATime(float part, float x, float y)
    {
        var layer = new Blend { type = UVType.Animation, trans = new() { y = 8, z = 4, w = 2 }, u = new() { offset = part } };
        Assert.Equal((x, y, 1f), (layer.GetUV(0).x, layer.GetUV(0).y, layer.GetUV(0).w));
        Assert.Equal((0.25f, 0.5f), (layer.getTrans.x, layer.getTrans.y));
    }

    [Fact]
    public void EffectIsSharedByItsCardsAndFreedWithTheLast()
    {
        ResourceManager.instance.nguiEffects[AssetType.Card] = new[] { "card_00005", "card_00005_more", "card_00050" }.ToDictionary(static name => name, static name =>
            new CardEffectData { name = name, param = new() { blend1 = new() { on = true } } });
        var effects = EffectResourceManager.instance;
        var cards = Enumerable.Range(0, 2).Select(static _ => new SceneObject("card").Add<UITexture>()).ToList();
        foreach (var card in cards) card.mainTexture = Texture.white;
        Assert.Equal(8, effects.SetCardEffect(5, cards[0]).Count);
        var layers = effects.SetCardEffect(5, cards[1]);
        Assert.Equal(2, effects.GetAllBelow<EffectController>().Count);
        Assert.Empty(effects.SetCardEffect(6, new SceneObject("other").Add<UITexture>()));
        World.Step(5);
        Assert.True(layers[0].enabled && !layers[1].enabled);
        cards[1].alpha = 0.8f;
        World.Step();
        Assert.False(layers[0].enabled);

        LiveObject.Destroy(cards[0].sceneObject);
        World.Step(2);
        EffectResourceManager.FreeInstanceEffect();
        World.Step();
        Assert.Equal(2, effects.GetAllBelow<EffectController>().Count);
        effects.SetCardEffect(50, cards[1]); // the same widget shows another unit
        EffectResourceManager.FreeInstanceEffect();
        World.Step();
        Assert.Equal("card_00050", Assert.Single(effects.GetAllBelow<EffectController>()).name);
        Assert.Empty(errors);
    }

    /// <summary>The player browses from a rare unit over a common one to another rare one.</summary>
    [Fact]
    public void EffectPictureIsStillThereForTheNextCard()
    {
        ResourceManager.instance.nguiEffects[AssetType.Card] = new[] { "card_00005", "card_00007" }.ToDictionary(static name => name, static name =>
            new CardEffectData { name = name, blend1 = "sheen", param = new() { blend1 = new() { on = true } } });
        var effects = EffectResourceManager.instance;
        var card = new SceneObject("card").Add<UITexture>();
        card.mainTexture = Texture.white;
        foreach (uint scout in (uint[])[5, 6, 7])
        {
            EffectResourceManager.FreeInstanceEffect();
            var layers = effects.SetCardEffect(scout, card);
            World.Step(10);
            if (layers.Count > 0) Assert.True(layers[0].material.GetTexture("_Effect") is var picture && picture != null && picture != Texture.white);
        }
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData("nguieffect/datalist/effects_card.bytes", true, AssetType.Card)]
    [InlineData("NguiEffect/DataList/effects_more_UX.bytes", true, AssetType.UX)]
    [InlineData("nguieffect/datalist/effects_1.bytes", false, AssetType.Card)]
    [InlineData("elsewhere/effects_icon.bytes", false, AssetType.Card)]
    public void EffectTableTypeFollowsFromItsPath(string path, bool isTable, AssetType expected) =>
        Assert.Equal((isTable, expected), (EffectImporter.TryGetPathToAssetType(path, out var type), type));

    [Fact]
    public void CopiedEffectIsIndependentOfTheOriginal()
    {
        var effect = new Parameter { blend2 = new() { color1 = new Color(1, 0.5f, 0), u = new() { scalar = 0.25f } } };
        var copy = effect.Clone;
        Assert.False(copy.Diff(effect));
        copy.blend2.u.scalar = 1;
        Assert.True(copy.Diff(effect));
    }

    [Fact]
    public void SparksPauseWhileTheirCardIsScaled()
    {
        var canvas = new SceneObject("canvas");
        canvas.transform.localScale = Vector3.one * 0.01f;
        var card = new SceneObject("card");
        card.transform.SetParent(canvas.transform);
        var sparks = card.Add<UnitParticle>();
        sparks.Initialize(0, 5, card.Add<UITexture>());
        World.Step(2);
        Assert.True(sparks.enabled);

        foreach (var (scale, rises) in new[] { (0.5f, true), (0.19f, false), (1f, true) })
        {
            card.transform.localScale = Vector3.one * scale;
            World.Step();
            Assert.False(sparks.enabled);
            World.Step();
            Assert.Equal(rises, sparks.enabled);
        }
        card.Get<PixelPerUnit>().Stop();
        World.Step();
        Assert.False(sparks.enabled);
    }

    [Fact]
    public void EachKindOfSparksRisesFromItsOwnColour()
    {
        const int Mio = 10014;
        TtPData Sparks(uint unit, Color from) =>
            new() { UnitIds = [unit], TtPParameter = new() { ParticleName = "rising", EmissionRate = 60, UseEmissionFromColor = true,
                EmitFromColor = from, TypeParameters = ["spark", "tail"] } };
        ResourceManager.instance.ttpDatas[Mio] = [Sparks(7, new(0.15f, 0.15f, 0.22f)), Sparks(7, new(0, 1, 0)), Sparks(8, Color.white)];
        var card = new SceneObject("card").Add<UITexture>();
        card.mainTexture = Texture.white;
        card.sceneObject.Add<UnitParticle>().Initialize(7, Mio, card);
        StepUntil(() => card.GetAllBelow<Particles>().Exists(static sparks => sparks.aliveCount > 0));
        World.Step(10);
        Assert.Equal([true, false], card.GetAllBelow<Particles>().Select(static sparks => sparks.aliveCount > 0)); // nothing on the card is green
        Assert.NotSame(Texture.white, card.GetBelow<Particles>().trailMaterial.mainTexture);

        var resources = TtPResourceManager.instance;
        Assert.False(resources.IsLoading);
        Assert.Equal(8, Enumerable.Range(1, 9).Count(resources.LoadResources));
        StepUntil(() => !resources.IsLoading);
        Assert.Null(resources.GetTtPCard(3));
        Assert.Same(Texture.white, resources.GetTexture("unknown"));
        Assert.Empty(errors);
    }
}
