public static partial class GameUtility
{
    /// <summary>The layout of a label.</summary>
    public class LabelSetting : CloneObject<LabelSetting>
    {
        public Pivot pivot = Pivot.Center;
        public LabelOverflow overflow = LabelOverflow.ResizeHeight;
        public int width = 600, height = 36, fontSize = 35;

        public void SettingUILabel(UILabel label)
        {
            if (label == null) return;
            label.fontSize = fontSize;
            label.pivot = pivot;
            label.SetSize(width, height);
            label.overflow = overflow;
        }
    }
}
