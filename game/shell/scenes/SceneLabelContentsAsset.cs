public partial class SceneLabelContentsAsset
{
    /// <summary>The colours of a page's title; the stage's kind chooses one of them where it says so.</summary>
    public enum LabelColor { White, Gold, Blue, Red, Violet, Yellow, Normal, StageType, White_RedFrame }
}
