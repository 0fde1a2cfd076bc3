using static GameUtility;

/// <summary>Labels for damage. The number first counts up to the damage without attributes and protection, then changes to the final damage.</summary>
public partial class BattleLabelManager
{
    /// <summary>Damage by poison or field effects.</summary>
    public class DamageLabel : RiseLabel
    {
        private const float Spread = 30;
        private static readonly int[] Same = [2, 2, 2, 0, 0, 6], More = [2, 2, 4, 2, 4, 6], Less = [2, 2, 4, 4, 0, 6];
        private static readonly Color Yellow = new(1, 0.9215686f, 0.0156863f);

        /// <summary>When the label starts, toDamage becomes the difference to fromDamage.</summary>
        public int fromDamage, toDamage;
        public Color color = cPurple;
        public float rootScale = 0.9f;
        public int? renderQueue;

        private int sum;

        public override int[] GetPhaseRatios() => toDamage == 0 ? Same : toDamage > 0 ? More : Less;
        public override LabelType GetLabelType() => LabelType.DamageLabel;
        protected override int? number => sum != 0 ? sum : toDamage;

        public override void Start()
        {
            label.color = color;
            label.counter = fromDamage;
            label.isNothing = (fromDamage, toDamage) == (0, 0);
            if (renderQueue is { } queue) label.startRenderQueue = queue;
            labelP += EaseRotate(Dice.value) * Spread;
            sum = toDamage;
            toDamage -= fromDamage;
        }

        public override void Update(float t)
        {
            var phases = Phases(t);
            var p = phases.times;
            label.counter = (int)(p[0] * fromDamage) + (int)(p[3] * toDamage);
            var tint = toDamage == 0 ? color : Color.Lerp(color, toDamage < 0 ? Color.grey : Yellow, p[3]);
            label.color = tint.WithAlpha(1 - p[5]);
            Place(new(0, toUp * EaseOutQuad(p[5]) * (toDamage < 0 ? -0.5f : 1)));
            float grown = toDamage > 0 && phases.inPhase[3] ? 1 + 0.5f * EaseCos(p[3]) : 1;
            Scale(rootScale * (1 + EaseCos(p[0])) * (1 + 0.1f * EaseCircle(p[1])) * grown);
        }
    }

    /// <summary>Damage by a hit. The colour shows whether the target's attribute increases or reduces it.</summary>
    public abstract class BaseUniqueDamageLabel : RiseLabel
    {
        /// <summary>When the label starts, toDamage becomes the difference to fromDamage.</summary>
        public int fromDamage, toDamage;
        public bool isAdd;
        public Color color = new(1, 0, 0);
        public float rootScale = 1;

        private int sum;

        protected override int? number => sum != 0 ? sum : toDamage;

        /// <summary>Whether this label could replace one of the given type.</summary>
        [Offered]
        public virtual bool IsOverrideLabelType(LabelType type) => type is LabelType.UniqueDamageLabel or LabelType.UniqueCriticalDamageLabel;

        /// <summary>Continues from the final value of another label.</summary>
        [Offered]
        public void AddDamage(BaseLabel other)
        {
            if (other is not BaseUniqueDamageLabel damage) return;
            isAdd = true;
            fromDamage = damage.fromDamage + damage.toDamage;
            toDamage += fromDamage;
        }

        public override void Start()
        {
            label.counter = fromDamage;
            label.isNothing = (fromDamage, toDamage) == (0, 0);
            sum = toDamage;
            toDamage -= fromDamage;
            label.color = color = toDamage == 0 ? cDamageNColor : toDamage > 0 ? cDamageTColor : cDamageRColor;
        }
    }

    public class UniqueDamageLabel : BaseUniqueDamageLabel
    {
        private static readonly int[] Same = [2, 2, 2, 0, 8, 6, 4], Changed = [2, 2, 2, 4, 8, 6, 0];

        public override int[] GetPhaseRatios() => toDamage == 0 ? Same : Changed;
        public override LabelType GetLabelType() => LabelType.UniqueDamageLabel;
        public override void SkipPhase() => frame = GetPhaseFrame(5);

        public override void Start()
        {
            base.Start();
            rootScale = toDamage == 0 ? 0.9f : toDamage > 0 ? 1 : 0.8f;
        }

        public override void Update(float t)
        {
            var phases = Phases(t);
            var p = phases.times;
            label.counter = (int)(p[0] * fromDamage) + (int)(p[3] * toDamage);
            label.color = color.WithAlpha(1 - p[5]);
            Place(new(0, toUp * EaseOutQuad(p[5])));
            float jump = phases.inPhase[3] ? 0.4f * EaseCos(p[3]) : 0;
            Scale(rootScale * (1 + EaseCos(p[0])) * (1 + 0.1f * EaseCircle(p[1])) * (1 + jump));
        }
    }

    /// <summary>Damage that the attacker's second attribute adds.</summary>
    public class UniqueSubDamageLabel : UniqueDamageLabel
    {
        public override LabelType GetLabelType() => LabelType.UniqueSubDamageLabel;
        public override bool IsOverrideLabelType(LabelType type) => type is LabelType.UniqueSubDamageLabel or LabelType.UniqueSubCriticalDamageLabel;
    }

    public class UniqueCriticalDamageLabel : BaseUniqueDamageLabel
    {
        private const float Large = 3, Normal = 0.8f, WordAbove = 70, WordWidth = 330, WordHeight = 90;
        private static readonly int[] Same = [4, 5, 0, 5, 6], Changed = [4, 3, 4, 3, 6];

        public override int[] GetPhaseRatios() => toDamage == 0 ? Same : Changed;
        public override LabelType GetLabelType() => LabelType.UniqueCriticalDamageLabel;

        public override void Start()
        {
            base.Start();
            if (strTex != null) strTex.SetTexture("critical_txt");
        }

        internal override Rect area
        {
            get
            {
                var digits = base.area;
                if (strTex == null) return digits;
                float left = Math.Min(digits.x, wordX - WordWidth / 2), right = Math.Max(digits.xMax, wordX + WordWidth / 2);
                return new(left, digits.y, right - left, digits.height + WordHeight);
            }
        }

        /// <summary>Near the edge of the screen, the word moves inwards so that all of it is visible.</summary>
        private float wordX => stage.KeepInView(labelP.x, WordWidth);

        public override void Update(float t)
        {
            var p = Phases(t).times;
            float scale = Lerp(Large, Normal, p[0]), leaves = EaseOutQuad(p[4]);
            if (p[2] > 0) scale = toDamage < 0 ? Normal - 0.1f * EaseInBack(p[2]) : toDamage > 0 ? Normal + 0.1f * EaseOutBack(p[2]) : scale;
            label.counter = fromDamage + (int)(p[2] * toDamage);
            label.color = color.WithAlpha(1 - leaves);
            Place(new(0, toUp * leaves));
            Scale(scale * rootScale);
            if (strTex == null) return;
            strTex.transform.localPosition = new(wordX, labelP.y + WordAbove, -1);
            strTex.color = Color.white.WithAlpha(1 - leaves);
            float stamp = 1 + 0.5f * EaseCos(p[0]);
            strTex.transform.localScale = new(stamp, stamp, stamp);
        }
    }

    public class UniqueSubCriticalDamageLabel : UniqueCriticalDamageLabel
    {
        public override LabelType GetLabelType() => LabelType.UniqueSubCriticalDamageLabel;
        public override bool IsOverrideLabelType(LabelType type) => type is LabelType.UniqueSubDamageLabel or LabelType.UniqueSubCriticalDamageLabel;
    }
}
