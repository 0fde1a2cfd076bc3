/// <summary>What a motion will do, told before it plays.</summary>
public static partial class SpriteUserSettingManager
{
    private static readonly Dictionary<SSYWData, UserDataDetail> cacheDetails = [];

    public class UserDataDetail
    {
        private readonly SSYWData anim;
        /// <summary>When its hits land: commands are heard a frame after their moment.</summary>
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

        /// <summary>The hits after one label, up to another; without them from the beginning and to the end.</summary>
        public int GetLabelHitCount(string startLabel, string endLabel)
        {
            var (start, end) = (Math.Max(0, anim.GetLabelTime(startLabel)), anim.GetLabelTime(endLabel));
            return hits.Count(hit => start < hit && hit <= (end < 0 ? anim.length : end));
        }
    }

    /// <summary>Null without a motion.</summary>
    public static UserDataDetail GetUserDataDetail(SSYWData anim)
    {
        if (anim == null) return null;
        if (!cacheDetails.TryGetValue(anim, out var detail)) cacheDetails[anim] = detail = new(anim);
        return detail;
    }

    /// <summary>Motions may be others after a load.</summary>
    public static void ResetUserDataDetail() => cacheDetails.Clear();
}
