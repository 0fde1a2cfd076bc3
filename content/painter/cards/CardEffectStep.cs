using System.Text;
using SkiaSharp;
using static EffectController;

namespace Content;

/// <summary>
/// Packs the effects on the cards of rare characters: light that moves over the picture, stars, and sparks in the picture's own colours. The outline and the
/// colours come from the card itself.
/// </summary>
public sealed class CardEffectStep : IPackStep
{
    private const int OutlineSize = 256, ColourCompression = 5, LeastRarity = 4, Wonder = 5;
    private const string Sheen = "sheen", Stars = "stars", Spark = "spark", Tail = "tail", Glass = "blurnormalmap";
    private const string Sparks = "ttp/ttptexturebin/ttptexturebin";

    private sealed record Card(uint Id, string Key, int Rarity);

    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        yield return new PackJob("cards/effects", [Cast.Source, "content/packer/tables", "content/painter/cards/CardEffectStep.cs", .. TableKind.Code], output =>
        {
            var rare = new Cast(sources).Characters.SelectMany(static member => member.Forms.Select((id, form) => new Card(id, member.Key, member.Rarity + form))).Where(static card => card.Rarity >= LeastRarity).ToList();
            output.AddTable("nguieffect/datalist/effects_card.bytes", "effects_card.bytes", new EffectTypeList { type = AssetType.Card, list = [.. rare.Select(Wander)] });
            output.AddTable("ttpbin/ttp.bytes", "ttp.bytes", new TtPDataList { TtPDatas = [.. rare.SelectMany(Rise)] });
        });
        yield return new PackJob("cards/lights", ["content/painter/cards/CardEffectStep.cs", "content/painter/skin/kit", "content/painter/strokes"], output =>
        {
            Add(output, Sheen, DrawSheen);
            Add(output, Stars, DrawStars);
        });
        yield return new PackJob("cards/sparks", ["content/painter/cards/CardEffectStep.cs", "content/painter/skin/kit", "content/painter/strokes"], output =>
        {
            AddSpark(output, Spark, 64, DrawSpark);
            AddSpark(output, Tail, 32, DrawTail);
            AddGlass(output);
        });
    }

    /// <summary>Light moves over the picture. The cards of the rarest characters have stars as well.</summary>
    private static CardEffectData Wander(Card card)
    {
        float scale = (float)CardStage.Size / OutlineSize;
        return new CardEffectData
        {
            name = OutlineOf(card.Id), mask = OutlineOf(card.Id), blend1 = Sheen, blend2 = Stars,
            param = new Parameter
            {
                blend1 = new Blend
                {
                    on = true, blend = Blend.BlendType.Add, color1 = new Color(1, 0.94f, 0.78f, 0.38f), color2 = new Color(1, 0.94f, 0.78f, 0),
                    u = new Scroll { scalar = -0.16f }, efTrans = new GameUtility.SerializeVector4 { z = scale, w = scale },
                },
                blend2 = new Blend
                {
                    on = card.Rarity >= Wonder, blend = Blend.BlendType.Add, color1 = new Color(1, 0.98f, 0.9f), color2 = new Color(1, 0.98f, 0.9f, 0),
                    v = new Scroll { scalar = -0.03f }, blink = new Scroll { type = Scroll.UVScroll.Sin, scalar = 0.4f },
                    efTrans = new GameUtility.SerializeVector4 { z = scale, w = scale },
                },
            },
        };
    }

    /// <summary>Sparks in the card's own colours. Those of the rarest characters have tails. On the card with rain, drops hang on the paper.</summary>
    private static IEnumerable<TtPData> Rise(Card card)
    {
        bool isWonder = card.Rarity >= Wonder;
        yield return Effect(new()
        {
            ParticleName = isWonder ? "streaming" : "rising", EmissionRate = isWonder ? 26 : 12, UsePixelSourceColor = true, TtPType = TtPType.Add, TypeParameters = isWonder ? [Spark, Tail] : [Spark],
        });
        if (card.Key == "mio") yield return Effect(new() { ParticleName = "dripping", EmissionRate = 5, TtPType = TtPType.Blur, TypeParameters = ["26"] });

        TtPData Effect(TtPParameter look) => new() { TtPId = (int)card.Id, CardImageId = (int)card.Id, TtPParameter = look };
    }

    private static string OutlineOf(uint card) => $"card_{card:D5}";

    /// <summary>Adds the outline of the card's picture, and a few of its colours.</summary>
    internal static void AddOutline(PackOutput output, uint id, SKBitmap card)
    {
        using var small = card.Resize(new SKImageInfo(OutlineSize, OutlineSize, SKColorType.Rgba8888, SKAlphaType.Premul), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        using var outline = new SKBitmap(new SKImageInfo(OutlineSize, OutlineSize, SKColorType.Rgba8888, SKAlphaType.Premul));
        Span<byte> seen = small.GetPixelSpan(), drawn = outline.GetPixelSpan();
        for (int i = 0; i < seen.Length; i += 4)
        {
            drawn.Slice(i, 3).Fill(seen[i + 3]);
            drawn[i + 3] = 255;
        }
        output.AddTexture($"nguieffect/maskimage/cardeffect/{OutlineOf(id)}_ne_mask.png", OutlineOf(id), outline);
        var grid = new TtPCard { CardWidth = card.Width, CardHeight = card.Height, CardCompression = ColourCompression };
        using var colours = card.Resize(new SKImageInfo(grid.columns, grid.rows, SKColorType.Rgba8888, SKAlphaType.Premul), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        grid.CardPixels = [.. colours.GetPixelSpan().ToArray().Chunk(4).Select(static cell => new TtPColor { r = cell[0], g = cell[1], b = cell[2], a = cell[3] })];
        output.AddBytes($"ttp/ttpcardbin/ttpcard_{id:D5}.bytes", $"ttpcard_{id:D5}.bytes", ObfuscatedText.EncodeFromBin(Encoding.UTF8.GetBytes(Json.Write(grid)), id));
    }

    private static void AddSpark(PackOutput output, string name, int size, Action<SKCanvas> draw)
    {
        using var picture = new SKBitmap(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(picture);
        canvas.Clear(SKColors.Transparent);
        draw(canvas);
        canvas.Flush();
        output.AddTexture(Sparks, name, picture);
    }

    private static void DrawSpark(SKCanvas canvas)
    {
        using var light = SKShader.CreateRadialGradient(new(32, 32), 30, [SKColors.White.Alpha(.7f), SKColors.White.Alpha(.16f), SKColors.White.Alpha(0)], [0, .4f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light };
        canvas.DrawCircle(32, 32, 30, paint);
        canvas.Fill("M32 8L36 28L56 32L36 36L32 56L28 36L8 32L28 28Z", SKColors.White);
    }

    /// <summary>The tail points to the side and is brightest along its middle.</summary>
    private static void DrawTail(SKCanvas canvas)
    {
        using var light = SKShader.CreateLinearGradient(new(0, 4), new(0, 28), [SKColors.White.Alpha(0), SKColors.White.Alpha(.7f), SKColors.White.Alpha(0)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light };
        canvas.DrawRect(0, 0, 32, 32, paint);
    }

    /// <summary>Adds the normal map of a drop. It bends the background towards the middle, most at the edge.</summary>
    private static void AddGlass(PackOutput output)
    {
        const int size = 64;
        using var drop = new SKBitmap(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        for (int y = 0; y < size; y++)
            for (int x = 0; x < size; x++)
            {
                float right = (x + .5f) / size * 2 - 1, up = 1 - (y + .5f) / size * 2, far = MathF.Sqrt(right * right + up * up);
                byte Bend(float way) => (byte)MathF.Round(127.5f - 127.5f * way * far);
                drop.SetPixel(x, y, new SKColor(Bend(right), Bend(up), 255, (byte)(255 * Math.Clamp((1 - far) * 12, 0, 1))));
            }
        output.AddTexture(Sparks, Glass, drop);
    }

    private static void Add(PackOutput output, string name, Action<SKCanvas> draw)
    {
        using var picture = new SKBitmap(new SKImageInfo(OutlineSize, OutlineSize, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(picture);
        canvas.Clear(SKColors.Transparent);
        draw(canvas);
        canvas.Flush();
        output.AddTexture("nguieffect/blendimage", name, picture);
    }

    /// <summary>Draws two slanted bands that continue at the opposite edges of the picture.</summary>
    private static void DrawSheen(SKCanvas canvas)
    {
        foreach (var (at, width, strength) in new[] { (70f, 30f, 1f), (112f, 10f, .6f) })
            for (int round = -2; round <= 2; round++)
            {
                float x = at + round * OutlineSize;
                using var light = SKShader.CreateLinearGradient(new(x - width, 0), new(x + width, 0), [SKColors.White.Alpha(0), SKColors.White.Alpha(strength), SKColors.White.Alpha(0)], SKShaderTileMode.Clamp);
                using var paint = new SKPaint { Shader = light, BlendMode = SKBlendMode.Plus };
                canvas.Save();
                canvas.Skew(-1, 0);
                canvas.DrawRect(x - width, 0, 2 * width, OutlineSize, paint);
                canvas.Restore();
            }
    }

    private static void DrawStars(SKCanvas canvas)
    {
        var random = new Random(7);
        for (int i = 0; i < 16; i++)
        {
            float x = 16 + 224 * random.NextSingle(), y = 16 + 224 * random.NextSingle(), reach = 4 + 9 * random.NextSingle(), waist = reach * .14f;
            canvas.Fill(FormattableString.Invariant($"M{x} {y - reach}L{x + waist} {y - waist}L{x + reach} {y}L{x + waist} {y + waist}L{x} {y + reach}L{x - waist} {y + waist}L{x - reach} {y}L{x - waist} {y - waist}Z"), SKColors.White);
        }
    }
}
