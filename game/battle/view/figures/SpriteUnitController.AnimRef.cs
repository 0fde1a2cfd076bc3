using static UnitSpriteCreate;

public partial class SpriteUnitController
{
    /// <summary>A motion: which part of its data is played, and how often.</summary>
    public class AnimRef
    {
        /// <summary>Its side chooses the data.</summary>
        public SpriteUnitController owner;
        public SSYWData animation_l, animation_r;
        /// <summary>The labels between which it plays; without them from the beginning and to the end.</summary>
        public string start = "", end = "";
        /// <summary>Below 1 it goes on for ever.</summary>
        public int playCount;

        /// <summary>Effects go with it, of that name.</summary>
        public bool useEf;
        public string ef = "";
        /// <summary>It was made from another motion.</summary>
        public bool makeMotion;

        /// <summary>It is a row of parts, and the one that ends with this label is wanted.</summary>
        public bool endSelect;
        public string endLabel = "";

        /// <summary>Only a share of it is wanted.</summary>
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
        /// <summary>Whatever side the field is seen from.</summary>
        public SSYWData simpleAnimation => owner != null && owner.reverse ? animation_r : animation_l;
        public SSYWData.LabelData[] labels => animation == null ? [] : animation.labels;
        public string efLR => ef + (owner != null && owner.isTurned ? "R" : "L");
        public bool isChangeAnimation => animation_l != animation_r;
        public bool multiLabel => animation_l != null && animation_l.labels.Length > 0;

        // ---- which part of it -----------------------------------------------------------------------------------

        /// <summary>Plays the part that ends with the wanted label, or the first one.</summary>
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

        /// <summary>What is left after the last label, or all up to it when it stands at the very end.</summary>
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
