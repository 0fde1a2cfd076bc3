public partial class CampaignItemBase
{
    /// <summary>The colours at the top and at the bottom of a badge's text.</summary>
    public class Gradation(Color top, Color bottom)
    {
        public Color top = top, bottom = bottom;

        public void ShowOn(UILabel label) => (label.usesGradient, label.gradientTop, label.gradientBottom) = (true, top, bottom);
    }

    /// <summary>The appearance of a campaign's badge. Its text is the key of a format for the campaign's value.</summary>
    public class UIInfoBase(
        Color fontColor, string text, int fontSize, UILabel.LanguageFontType fontType, FontStyle fontStyle,
        Gradation gradation = null, Gradation gradation2 = null)
    {
        public Gradation gradation = gradation, gradation2 = gradation2;
        public Color fontColor = fontColor;
        public string text = text;
        public int fontSize = fontSize;
        public UILabel.LanguageFontType fontType = fontType;
        public FontStyle fontStyle = fontStyle;

        public UIInfoBase(UIInfoBase other)
            : this(other.fontColor, other.text, other.fontSize, other.fontType, other.fontStyle, other.gradation, other.gradation2) { }
    }
}
