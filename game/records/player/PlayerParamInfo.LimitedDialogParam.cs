public partial class PlayerParamInfo
{
    /// <summary>The layout of the dialog that shows limited items. Its height depends on the rows of icons and the lines of text.</summary>
    public class LimitedDialogParam
    {
        private const int IconsOfOneLine = 5, LinesOfText = 10;
        private const float SmallScale = 0.85f;

        public int maxIconLine = 2, maxIconLineNum = 5;
        public int iconSize = 120, iconMargin = 10;
        public int stringSpace = 30, fontSize = 40;
        public int holdPositionButtonValue = 20;
        public int dialogHeight = 937;

        public int getMaxIconNum => maxIconLine * maxIconLineNum;

        public int GetIconHeight(int count)
        {
            var lines = count > IconsOfOneLine ? 2 : 1;
            var scale = count < IconsOfOneLine ? 1 : SmallScale;
            return (int)(scale * iconSize * lines + iconMargin * lines - 0.5f * iconSize);
        }

        public int GetTextHeight(int count, int fontSize) => count * fontSize;

        public int GetDialogHeight(IReadOnlyCollection<int> ids) =>
            dialogHeight + GetIconHeight(ids.Count) - GetIconHeight(getMaxIconNum) + fontSize * (ids.Count - LinesOfText);
    }
}
