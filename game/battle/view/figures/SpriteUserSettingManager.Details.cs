/// <summary>Returns what a motion will do, before it plays.</summary>
public static partial class SpriteUserSettingManager
{
    private static readonly Dictionary<SSYWData, UserDataDetail> cacheDetails = [];

    public class UserDataDetail
    {
        private readonly SSYWData anim;
        /// <summary>The times of the hits. Commands are executed one frame after their time.</summary>
        public readonly List<float> hits = [];
        public int cutinCount { get; private set; }
        public int cutinSevenCount { get; private set; }
        public int blowCount { get; private set; }

        internal UserDataDetail(SSYWData anim)
        {
            this.anim = anim;
            foreach (var moment in anim.userdata ?? [])
            {
                foreach (var command in SplitCommands(moment.data ?? "")) Count(SplitWords(command).FirstOrDefault("").ToLowerInvariant(), moment.time);
            }
        }

        private void Count(string word, float time)
        {
            switch (word)
            {
                case "hit" or "slash" or "stick" or "stomp": hits.Add(time + SSYWPlayer.FRAME_TIME); break;
                case "cutin": cutinCount++; break;
                case "cutin_seven": cutinSevenCount++; break;
                case "blow": blowCount++; break;
            }
        }

        /// <summary>Returns the number of hits between two labels. Without labels, it counts from the start and to the end.</summary>
        public int GetLabelHitCount(string startLabel, string endLabel)
        {
            var (start, end) = (Math.Max(0, anim.GetLabelTime(startLabel)), anim.GetLabelTime(endLabel));
            return hits.Count(hit => start < hit && hit <= (end < 0 ? anim.length : end));
        }
    }

    /// <summary>Returns null without a motion.</summary>
    public static UserDataDetail GetUserDataDetail(SSYWData anim)
    {
        if (anim == null) return null;
        if (!cacheDetails.TryGetValue(anim, out var detail)) cacheDetails[anim] = detail = new(anim);
        return detail;
    }

    /// <summary>Called before assets are loaded, because that can replace motions.</summary>
    public static void ResetUserDataDetail() => cacheDetails.Clear();
}
