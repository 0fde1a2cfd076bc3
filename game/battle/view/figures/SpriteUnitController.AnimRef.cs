using static UnitSpriteCreate;

public partial class SpriteUnitController
{
    /// <summary>A motion: its data, which part of it to play, and how often.</summary>
    public class AnimRef
    {
        /// <summary>The figure that plays the motion. Its direction selects the data.</summary>
        public SpriteUnitController owner;
        public SSYWData animation_l, animation_r;
        /// <summary>The labels between which to play. Without them, it plays from the start and to the end.</summary>
        public string start = "", end = "";
        /// <summary>Below 1 for an endless loop.</summary>
        public int playCount;

        /// <summary>Whether the motion has effects, with the name <see cref="ef"/>.</summary>
        public bool useEf;
        public string ef = "";
        /// <summary>Whether the motion was generated from another one.</summary>
        public bool makeMotion;

        /// <summary>Whether to play only the part that ends with <see cref="endLabel"/>.</summary>
        public bool endSelect;
        public string endLabel = "";

        /// <summary>Whether to play only from <see cref="startT"/> to <see cref="endT"/>, as shares of the length.</summary>
        public bool playSetting;
        public float startT, endT = 1;

        public AnimRef(ExAnimSet set, string start, string end, int playCount)
        {
            (this.start, this.end, this.playCount) = (start, end, playCount);
            animation_l = ExAnimSet.First(set.anim, set.animL, set.animR);
            animation_r = ExAnimSet.First(set.anim, set.animR, set.animL);
            if (set is ExAnimSetSkill skill) (useEf, ef, makeMotion) = (true, skill.ef, skill.make_motion);
        }

        public AnimRef Copy() => (AnimRef)MemberwiseClone();

        public SSYWData animation => owner != null && owner.isTurned ? animation_r : animation_l;
        /// <summary>The data for the figure's direction, without regard to a mirrored field.</summary>
        public SSYWData simpleAnimation => owner != null && owner.reverse ? animation_r : animation_l;
        public SSYWData.LabelData[] labels => animation == null ? [] : animation.labels;
        public string efLR => ef + (owner != null && owner.isTurned ? "R" : "L");
        public bool isChangeAnimation => animation_l != animation_r;
        public bool multiLabel => animation_l != null && animation_l.labels.Length > 0;

        // ---- parts ----------------------------------------------------------------------------------------------

        /// <summary>Selects the part that ends with <see cref="endLabel"/>, or else the first one.</summary>
        public void ChangeEndLabel()
        {
            if (labels.Length == 0) return;
            var wanted = Math.Max(0, LabelIndex);
            (start, end) = (wanted > 0 ? labels[wanted - 1].label : "", labels[wanted].label);
        }

        private int LabelIndex => Array.FindIndex(labels, label => label.label.Equals(endLabel, StringComparison.OrdinalIgnoreCase));

        [Offered]
        public void EndLabelSetToNext()
        {
            (startT, endT) = (0, 1);
            if (labels.Length > 0 && (endLabel == "" || LabelIndex >= 0)) endLabel = labels[(LabelIndex + 1) % labels.Length].label;
        }

        /// <summary>Selects the part after the last label. If that label is at the very end, selects everything before it.</summary>
        public void SetEndLabelStart()
        {
            const float Least = 2 * SSYWPlayer.FRAME_TIME;
            var data = simpleAnimation;
            (start, end) = ("", "");
            if (data == null || data.labels.MaxBy(label => label.time) is not { } last) return;
            if (last.time + Least < data.length) start = last.label;
            else end = last.label;
        }

        public void GetTime(out float from, out float to)
        {
            (from, to) = (0, 0.01f);
            if (animation == null) return;
            from = Math.Max(0, animation.GetLabelTime(start));
            to = animation.GetLabelTime(end);
            if (to < 0) to = animation.length;
        }

        public int GetHitCount(SSYWData data) => SpriteUserSettingManager.GetUserDataDetail(data)?.GetLabelHitCount(start, end) ?? 0;
    }
}
