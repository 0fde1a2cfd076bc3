namespace Tests.Core;

public class LabelFittingTests : WorldTest
{
    private static readonly string Sentence = string.Concat(Enumerable.Repeat("Fold the paper along the line. ", 3));

    [Theory]
    [InlineData("One line", -1, false, LabelOverflow.ShrinkContent, 2)]
    [InlineData("A text that needs a little more than it gets here", 20, false, LabelOverflow.ShrinkContent, 2)]
    [InlineData("1\n2\n3", -1, true, LabelOverflow.ResizeHeight, 3)]
    [InlineData("1\n2\n3\n4\n5\n6\n7", -1, true, LabelOverflow.ShrinkContent, 5)]
    public void LabelGrowsUpToFiveLines(string text, int allowance, bool isLong, LabelOverflow overflow, int lines)
    {
        var label = Label(text);
        Assert.Equal(isLong, QF.Utility.ChangeExpandLabel(label, allowance));
        Assert.Equal((overflow, lines * 24), (label.overflow, label.height));
    }

    [Fact]
    public void LongSentenceGrowsInsteadOfShrinkingTooMuch()
    {
        var label = Label(Sentence);
        Assert.True(QF.Utility.ChangeExpandLabel(label, 0));
        Assert.Equal((LabelOverflow.ResizeHeight, 20, true), (label.overflow, label.finalFontSize, label.height is > 2 * 24 and <= 5 * 24));
    }

    private static UILabel Label(string text)
    {
        var label = new SceneObject("label").Add<UILabel>();
        (label.width, label.fontSize, label.spacingY, label.text) = (300, 20, 4, text);
        return label;
    }
}
