public static partial class Library_Orvane
{
    /// <summary>An animation: a range of the frames that all animations of a set share.</summary>
    [Serializable]
    public sealed class AnimationInformationPlay
    {
        public const string LabelDefaultStart = "_start", LabelDefaultEnd = "_end";

        public string Name = "";
        public int FrameStart, FrameEnd, FramePerSecond;
        public InformationLabel[] Label = [];

        [Serializable]
        public sealed class InformationLabel
        {
            public string Name = "";
            public int FrameNo;
        }

        public int FrameCount => FrameEnd - FrameStart + 1;

        [Offered]
        public static bool NameCheckDefault(string name) => name is LabelDefaultStart or LabelDefaultEnd;

        /// <summary>Returns -1 if there is no such label.</summary>
        public int FrameNoGetLabel(string name) => name switch
        {
            LabelDefaultStart => FrameStart,
            LabelDefaultEnd => FrameEnd,
            _ => Label?.FirstOrDefault(label => string.Equals(label.Name, name, StringComparison.OrdinalIgnoreCase))?.FrameNo ?? -1,
        };

        /// <summary>
        /// Returns the frames between two labels, each with an offset. If one is outside of the animation, its first or last frame is returned instead.
        /// </summary>
        public (int start, int end) RangeGet(string labelStart, int offsetStart, string labelEnd, int offsetEnd) =>
            (Find(labelStart, offsetStart, FrameStart), Find(labelEnd, offsetEnd, FrameEnd));

        private int Find(string label, int offset, int otherwise)
        {
            int found = string.IsNullOrEmpty(label) ? -1 : FrameNoGetLabel(label);
            long frame = (long)(found < 0 ? otherwise : found) + offset;
            return frame >= FrameStart && frame <= FrameEnd ? (int)frame : otherwise;
        }
    }
}
