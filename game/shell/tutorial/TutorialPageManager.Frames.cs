/// <summary>The frame of an explanation, and its size.</summary>
public partial class TutorialPageManager
{
    /// <summary>A plain sheet of paper, a sheet between scrolls, or a sheet on a board for tasks.</summary>
    public enum WindowType { Normal, Decoration, PanelMission }

    public sealed partial class PageDescriptionDisplay
    {
        private const int DesignWidth = 678, LeastWidth = 480, MostWidth = 714, Margins = 98, PlateWidth = 520, PlateAir = 40;
        private const int LeastHeight = 340, MostHeight = 1040, Above = 66, AboveWithTitle = 102, Below = 130, BelowWithoutButtons = 40, Foot = 16;

        public WindowType windowType { get; private set; }

        /// <summary>The height above the text. A title on a plate is on the window's edge, but a title without one needs room.</summary>
        private int above => data.headerLabel.text == "" || windowType != WindowType.Normal ? Above : AboveWithTitle;

        /// <summary>The height below the text. Less is needed if the buttons are part of the text.</summary>
        private int below => isExistCloseButton && data.closeBtnParent.childCount == 0 && descriptionData.textData.Count < 2 ? BelowWithoutButtons : Below;

        protected override void SetDiscriptionStyle(string[] pieces)
        {
            base.SetDiscriptionStyle(pieces);
            if (isDescriptionStyleContainsKey("WindowType"))
                windowType = intDescriptionStyleValue("WindowType") switch { 2 => WindowType.Decoration, 3 => WindowType.PanelMission, _ => WindowType.Normal };
        }

        /// <summary>Sets the frame and the width of the window. Must be called before the parts are created, because their width depends on it.</summary>
        private void SetFrame(string title)
        {
            bool isPlain = windowType == WindowType.Normal;
            data.window2.SetActive(windowType == WindowType.Decoration);
            data.window3.SetActive(windowType == WindowType.PanelMission);
            data.headerLabel.text = title;
            data.headerLabel.color = isPlain ? data.pageLabel.color : Color.white;
            data.headerParent.sceneObject.SetActive(!isPlain && title != "");
            data.headerRule.SetActive(isPlain && title != "");
            data.windowBg.width = isDescriptionStyleContainsKey("Width") ? Math.Clamp(intDescriptionStyleValue("Width"), LeastWidth, MostWidth) : DesignWidth;
            data.headerParent.width = Math.Min(PlateWidth, data.windowBg.width - 2 * PlateAir);
            data.headerLabel.width = data.headerParent.width - 2 * PlateAir;
            var panel = data.rootParent.panel;
            panel.clipSize = new(data.windowBg.width - Margins, panel.clipSize.y);
        }

        /// <summary>Sets the window's height, and places the text between the title and the buttons.</summary>
        private void Place(float textHeight)
        {
            int wanted = intDescriptionStyleValue("Height");
            int height = data.windowBg.height = Math.Clamp(wanted > 0 ? wanted : (int)textHeight + Foot + above + below, LeastHeight, MostHeight);
            var panel = data.rootParent.panel;
            panel.clipSize = new(panel.clipSize.x, height - above - below);
            data.rootParent.transform.localPosition = new(0, (below - above) / 2f);
            panel.clipOffset = default;
            data.headerParent.transform.localPosition = new(0, height / 2f);
            data.headerLabel.transform.localPosition = new(0, height / 2f - (windowType == WindowType.Normal ? 50 : 0));
            data.headerRule.transform.localPosition = new(0, height / 2f - 80);
            data.closeBtn.transform.localPosition = data.closeBtnParent.localPosition = new(0, 78 - height / 2f);
            data.previousPage.transform.localPosition = new(-170, 78 - height / 2f);
            data.pageLabel.transform.localPosition = new(data.windowBg.width / 2f - 48, 78 - height / 2f);
            data.rootParent.ResetPosition();
        }
    }
}
