namespace Tests.Engines;

public class LabelTests : WorldTest
{
    private readonly SceneObject root;
    private readonly UILabel label;

    public LabelTests()
    {
        root = new SceneObject("root");
        root.Add<UIPanel>();
        label = Make();
    }

    private UILabel Make(int width = 200, int height = 40)
    {
        var made = new SceneObject("label");
        made.transform.SetParent(root.transform);
        var added = made.Add<UILabel>();
        added.fontSize = 20;
        added.SetSize(width, height);
        return added;
    }

    /// <summary>Returns the text as it is broken into lines, which are separated by |.</summary>
    private static string LinesOf(UILabel label)
    {
        _ = label.lineCount;
        var layout = label.measured;
        return string.Join("|", layout.letters.Take(layout.letterCount).GroupBy(letter => letter.line)
            .Select(line => string.Concat(line.Select(letter => char.ConvertFromUtf32(letter.code))).Trim()));
    }

    [Fact]
    public void TextIsMeasuredAtOnce()
    {
        label.overflow = LabelOverflow.ResizeHeight;
        label.spacingY = 6;
        label.text = "one";
        Assert.Equal((1, 200, 26), (label.lineCount, label.width, label.height));
        label.text = "one\\ntwo\nthree";
        Assert.Equal((3, 78, 20), (label.lineCount, label.height, label.finalFontSize));

        label.overflow = LabelOverflow.ResizeFreely;
        label.text = "紙の斥候";
        Assert.Equal((80, 26, 80f), (label.width, label.height, label.printedSize.x));
        label.fontSize = 10;
        Assert.Equal(40, label.width);

        label.overflow = LabelOverflow.ShrinkContent;
        (label.fontSize, label.maxLineCount) = (20, 1);
        label.SetSize(40, 20);
        Assert.Equal((10, 1), (label.finalFontSize, label.lineCount));

        label.SetSize(0, 20);
        label.MakePixelPerfect();
        Assert.Equal((80, 20), (label.width, label.finalFontSize));
    }

    [Fact]
    public void ClampedTextLosesItsLastLines()
    {
        label.overflow = LabelOverflow.ClampContent;
        label.text = "a\nb\nc\nd";
        Assert.Equal("a|b", LinesOf(label));
        label.maxLineCount = 1;
        Assert.Equal("a", LinesOf(label));
    }

    [Theory]
    [InlineData("The paper scouts leave", 95, "The paper|scouts|leave")]
    [InlineData("종이 정찰대는 떠난다", 90, "종이|정찰대는|떠난다")]
    [InlineData("夜明け前の峠を越える", 100, "夜明け前の|峠を越える")]
    [InlineData("夜明け前だ。峠へ", 100, "夜明け前|だ。峠へ")] // no line begins with a full stop
    [InlineData("夜明け前「峠」", 100, "夜明け前|「峠」")] // or ends with an opening bracket
    [InlineData("纸片侦察兵越过山口", 60, "纸片侦|察兵越|过山口")]
    [InlineData("峠を越えてください", 160, "峠を越えて|ください")]
    [InlineData("峠の敵：毒ダメージ", 130, "峠の敵：|毒ダメージ")]
    [InlineData("道をふさいでおるのはだれじゃ", 180, "道をふさいで|おるのはだれじゃ")] // hiragana alone doesn't show where words begin
    [InlineData("手紙をまとめてねらってくるぞ", 180, "手紙をまとめて|ねらってくるぞ")]
    [InlineData("毎ターン90ダメージ", 140, "毎ターン90|ダメージ")]
    [InlineData("楽しみが損なわれます", 130, "楽しみが|損なわれます")]
    [InlineData("一体を円に入れたら、", 190, "一体を円に入れたら、")] // the blank half of the last mark may exceed the width
    [InlineData("Incomprehensibilities", 100, "Incompreh|ensibilities")]
    public void LinesBreakByTheRulesOfTheirLanguage(string text, int width, string lines)
    {
        label.overflow = LabelOverflow.ResizeHeight;
        label.width = width;
        label.text = text;
        Assert.Equal(lines, LinesOf(label));
    }

    /// <summary>A break at the last sure start of a phrase would end the first line after ten characters.</summary>
    [Fact]
    public void JapaneseLineUsesItsWholeWidth()
    {
        (label.overflow, label.alignment, label.width) = (LabelOverflow.ResizeHeight, TextAlignment.Left, 380);
        label.text = "場所に、あとから敵が来ることもあります。";
        Assert.Equal("場所に、あとから敵が来ることも|あります。", LinesOf(label));
    }

    /// <summary>Checks that no language depends on fonts that are installed on the computer.</summary>
    [Fact]
    public void EveryLanguageHasAnIncludedFont()
    {
        var fonts = Bundle.OpenPacked(Assets.BundleName).LoadAll<UIFont>();
        Assert.Equal(3, fonts.Count);
        Assert.All(fonts.Zip("a語글"), font => Assert.NotEqual(0, font.First.Get(font.Second).glyph));
    }

    [Fact]
    public void MarkupIsAppliedAndNotShown()
    {
        label.text = "[ff0000]a[00ff0080]b[-]c[-]d[b][i][u][s]e[/s][/u][/i][/b][sup]f[/sup][url=help 3]g[/url][TIPS][]";
        Assert.Equal("abcdefg[TIPS][]", LinesOf(label));
        var styles = label.measured.letters.Select(letter => label.measured.styles[letter.style]).ToArray();
        Assert.Equal([new Color(1, 0, 0), new Color(0, 1, 0, 128 / 255f), new Color(1, 0, 0), null], styles[..4].Select(style => style.color));
        Assert.Equal(new TextStyle { isBold = true, isItalic = true, isUnderlined = true, isStruck = true }, styles[4]);
        Assert.Equal((1, "help 3"), (styles[5].script, styles[6].url));
        label.readsMarkup = false;
        label.text = "[b]";
        Assert.Equal("[b]", LinesOf(label));
    }

    [Fact]
    public void LinksAreFoundAtTheirPositions()
    {
        label.overflow = LabelOverflow.ResizeFreely;
        label.pivot = Pivot.TopLeft;
        label.text = "紙の\n[url=scouts]斥候[/url]だ";
        label.transform.localPosition = new Vector3(100, 100);
        Assert.Equal("scouts", label.GetUrlAt(new Vector3(130, 70)));
        Assert.Null(label.GetUrlAt(new Vector3(130, 90)));
        Assert.Null(label.GetUrlAt(new Vector3(150, 70)));
    }

    [Fact]
    public void EffectsAreDrawnBehindTextAndGradientsSpanEachLine()
    {
        (label.effect, label.effectColor) = (LabelEffect.Outline, Color.black);
        (label.usesGradient, label.gradientTop, label.gradientBottom) = (true, new Color(1, 1, 1), new Color(1, 0, 0));
        label.text = "紙斥";
        World.Step();
        var vertices = label.quads.vertices;
        Assert.Equal(16, label.quads.vertexCount);
        Assert.All(vertices[..8], vertex => Assert.Equal(Color.black, vertex.color));
        Assert.True(vertices[8].color.g < 0.3f && vertices[9].color.g > 0.7f && vertices[8].color.r == 1);
        Assert.True(vertices[0].position.x < vertices[8].position.x);
    }

    [Fact]
    public void ColliderFollowsTheText()
    {
        var collider = label.sceneObject.Add<BoxCollider>();
        (label.resizesCollider, label.overflow, label.pivot) = (true, LabelOverflow.ResizeHeight, Pivot.Top);
        label.text = "a\nb\nc";
        World.Step();
        Assert.Equal((new Vector3(200, 60), new Vector3(0, -30)), (collider.size, collider.center));
    }

    [Fact]
    public void TextIsDrawnCorrectlyAfterTheGlyphSheetIsFull()
    {
        root.Add<UIRoot>();
        var camera = new SceneObject("camera").Add<Camera>();
        label.text = "紙の斥候";
        label.fontSize = 40;
        label.color = Color.black;
        World.Step(2);
        var before = Painter.Paint(camera, 375, 667, Color.white);
        var dark = Enumerable.Range(0, 375 * 667).Where(i => before.pixels[i * 4] < 100).ToArray();
        Assert.InRange(dark.Length, 300, 2000);
        Assert.All(dark, i => Assert.True(i % 375 is > 137 and < 238 && i / 375 is > 322 and < 345));

        int version = GlyphSheet.version;
        var crowd = Make(100_000, 80);
        crowd.transform.localPosition = new Vector3(0, 500_000);
        crowd.text = string.Concat(Enumerable.Range(0x4E00, 2500).Select(code => (char)code));
        for (crowd.fontSize = 60; GlyphSheet.version == version; crowd.fontSize--) World.Step(2); // another test may have enlarged the sheet
        var after = Painter.Paint(camera, 375, 667, Color.white);
        Assert.True(before.pixels.Zip(after.pixels).Max(pixel => Math.Abs(pixel.First - pixel.Second)) <= 2);
    }

    [Fact]
    public void ClearedWorldAdaptsTextToTheNewWindowSize()
    {
        Screen.Resize(375, 667);
        World.Step(12);
        World.Clear();
        Screen.Resize(750, 1334);
        World.Step();
        Assert.Equal(1, UIRoot.pixelsPerUnit);
    }

    // ---- the player's language ----------------------------------------------------------------------------------

    private sealed class Answerer : Component
    {
        public string answer;
        public UIFont font;

        public void OnGetLanguage(UILabel.LanguageStringArguments request)
        {
            if (font != null) request.returnTarget.Get<UILabel>().trueTypeFont = font;
            UILabel.SendLanguageStringMessage(request, null);
        }

        public void OnGetLanguageString(UILabel.LanguageStringArguments request) => UILabel.SendLanguageStringMessage(request, $"{answer} {request.id}");
    }

    [Theory]
    [InlineData("UI", "key", false, "near key")] // the nearest answer counts
    [InlineData("", "key", false, "draft")]
    [InlineData("UI", "", false, "draft")]
    [InlineData("UI", "", true, "")]
    public void LabelRequestsItsTextWhenItStarts(string prefix, string id, bool isTemporary, string expected)
    {
        root.Add<Answerer>().answer = "far";
        var row = new SceneObject("row");
        row.transform.SetParent(root.transform);
        row.Add<Answerer>().answer = "near";
        label.text = "draft";
        (label.IsLanguage, label.languagePrefix, label.languageID, label.IsTemporaryId, label.targetLanguage) = (true, prefix, id, isTemporary, row);
        World.Step();
        Assert.Equal(expected, label.text);
        Assert.True(label.isOnChangedLanguageFont);
    }

    [Fact]
    public void LabelWithAKeyKeepsItsFirstText()
    {
        label.languageID = "key";
        label.text = "first";
        Assert.Single(errors);
        label.text = "second";
        Assert.Equal("first", label.text);
        label.languageID = "";
        label.text = "third";
        Assert.Equal("third", label.text);
    }
}
