using static GameUtility;

public partial class BattleLabelManager
{
    public enum LabelType
    {
        BaseLabel, RiseLabel, MissLabel, DamageLabel, CriticalDamageLabel, UniqueDamageLabel, UniqueSubDamageLabel,
        UniqueCriticalDamageLabel, UniqueSubCriticalDamageLabel, HealLabel, ComboLabel, HitsLabel, StatusLabel,
    }

    /// <summary>A number or word on the field. Its time runs from 0 to 1.</summary>
    public abstract class BaseLabel
    {
        protected DamageCountLabel label;
        protected UISprite sprite;
        protected TextureString strTex;
        /// <summary>Identifies the unit that the label belongs to. 0 for none.</summary>
        public int uniqueId;
        public bool enablePause = true, phaseOut;
        /// <summary>Whether the label keeps its place when the camera moves.</summary>
        protected bool isHud;
        protected float frame, invFrame;
        protected int maxFrame;
        protected IStage stage { get; private set; }

        public abstract int[] GetPhaseRatios();
        public abstract LabelType GetLabelType();
        public abstract void Start();
        public abstract void Update(float t);

        /// <summary>Whether the label's time may advance from one value to the other.</summary>
        public virtual bool IsUpdate(float start, float end) => true;

        /// <summary>Returns how many frames are left when a phase starts.</summary>
        public int GetPhaseFrame(int phase) => maxFrame - (int)(StartOf(phase, GetPhaseRatios()) * maxFrame) + 1;

        public virtual void SkipPhase() { }

        public BaseLabel Clone() => (BaseLabel)MemberwiseClone();

        protected PhaseTimer Phases(float t) => GetPhaseTimer(t, GetPhaseRatios());

        /// <summary>Creates the label's widgets. Returns false if the scene can't create them.</summary>
        internal bool TakeWidgets(IStage stage, bool isText, bool isSprite, bool isPicture, bool isHud, int outlineSize)
        {
            (this.stage, this.isHud) = (stage, isHud);
            if (isText)
            {
                label = stage.CreateDCLabel(isHud);
                if (label == null) return false;
                label.sceneObject.SetActive(true);
                if (outlineSize > 0) label.outline = outlineSize;
            }
            if (isSprite && (sprite = stage.CreateDCSprite()) != null) sprite.sceneObject.SetActive(true);
            if (isPicture && (strTex = stage.CreateTextureString(isHud)) != null) strTex.sceneObject.SetActive(true);
            return true;
        }

        internal void Begin(int frames)
        {
            maxFrame = frames;
            invFrame = frames <= 0 ? 0 : 1f / frames;
            frame = frames + 1;
        }

        /// <summary>Advances the label by one frame. Returns false when its time is over.</summary>
        internal bool Step()
        {
            if (frame <= 0) return false;
            float step = Time.delta * Time.FramesPerSecond;
            float start = Math.Clamp(1 - frame * invFrame, 0, 1), end = 1 - Math.Clamp((frame - step) * invFrame, 0, 1);
            if (IsUpdate(start, end) || !enablePause) frame -= step;
            Update(end);
            if (label != null) label.UpdateCounter();
            return true;
        }

        public void Destroy()
        {
            foreach (var widget in new Component[] { label, sprite, strTex })
            {
                if (widget != null) LiveObject.Destroy(widget.sceneObject);
            }
            (label, sprite, strTex) = (null, null, null);
        }
    }

    /// <summary>A label that rises from its place.</summary>
    public class RiseLabel : BaseLabel
    {
        private const float UnreadShare = 0.42f, DigitHeight = 60;
        private static readonly int[] Whole = [1];

        public Vector2 labelP;
        public float toUp;

        public override int[] GetPhaseRatios() => Whole;
        public override LabelType GetLabelType() => LabelType.BaseLabel;
        public override void Start() => Place(Vector2.zero);
        public override void Update(float t) => Place(new(0, toUp * EaseOutQuad(t)));

        public float GetLabelWidth => label == null ? 0 : label.labelWidth;

        /// <summary>The number that the label counts up to, or null if the label needs no space of its own.</summary>
        protected virtual int? number => null;
        internal bool isNumber => number != null;

        /// <summary>The area that the label covers at rest, with half a digit on each side, so that two numbers side by side don't read as one.</summary>
        internal virtual Rect area => new(labelP.x - width / 2, labelP.y - DigitHeight / 2, width, DigitHeight);

        private float width => (DamageCountLabel.CountDigits(Math.Abs(number ?? 0)) + 1) * label.size;

        /// <summary>Moves the label inwards if it is at the edge of the screen.</summary>
        internal void KeepInView()
        {
            if (isHud) return;
            labelP.x = stage.KeepInView(labelP.x, width);
            labelP.y = Math.Min(labelP.y, stage.upperEdge - DigitHeight);
        }

        private bool isRead => frame * invFrame <= UnreadShare;

        /// <summary>Whether the other label would cover this number while it is still being read.</summary>
        internal bool IsCovered(RiseLabel other) => isNumber && isHud == other.isHud && !isRead && area.Overlaps(other.area);

        /// <summary>Whether this number has been read, but would blur into the other one while it fades out.</summary>
        internal bool IsFadingInto(RiseLabel other)
        {
            var way = area;
            way.height += toUp;
            return isNumber && isHud == other.isHud && isRead && way.Overlaps(other.area);
        }

        internal bool IsOver(Rect place) => !isHud && area.Overlaps(place);

        protected void Place(Vector2 way) => label.transform.localPosition = labelP + way;

        protected void Scale(float scale) => label.transform.localScale = new(scale, scale, scale);
    }

    /// <summary>A text that says what happened to a unit.</summary>
    public class StatusLabel : RiseLabel
    {
        /// <summary>GaugesHeight is the space for the gauge and the clock at the upper edge.</summary>
        private const float GaugesHeight = 210, WordScale = 0.6f;

        public string text = "";
        public int? renderQueue;

        private Vector2 size;

        public override LabelType GetLabelType() => LabelType.StatusLabel;

        internal override Rect area => new(labelP.x - size.x / 2, labelP.y, size.x, size.y);

        public override void Start()
        {
            label.color = Color.white;
            label.effectColor = Color.black;
            label.text = text;
            if (renderQueue is { } queue) label.startRenderQueue = queue;
            Scale(WordScale);
            size = label.printedSize * WordScale;
            if (!isHud)
            {
                labelP = new(stage.KeepInView(labelP.x, size.x), Math.Min(labelP.y, stage.upperEdge - GaugesHeight - toUp - size.y));
            }
            base.Start();
        }
    }

    /// <summary>A "Miss" that jumps up and falls.</summary>
    public class MissLabel : RiseLabel
    {
        private static readonly int[] Ratios = [1, 2];

        public override int[] GetPhaseRatios() => Ratios;
        public override LabelType GetLabelType() => LabelType.MissLabel;

        public override void Start()
        {
            base.Start();
            label.color = Color.white;
            label.effectColor = new(0, 0, 0, 0.5f);
            label.text = "Miss";
        }

        public override void Update(float t)
        {
            var p = Phases(t).times;
            Place(new Vector2(0.2f * t, -1 + 0.5f * EaseSin(p[0]) + EaseCos(p[1])) * toUp);
            label.color = label.color.WithAlpha(p[0] * (1 - p[1]));
        }
    }

    /// <summary>A heal. If the heal hurts the unit, the number turns into damage.</summary>
    public class HealLabel : RiseLabel
    {
        private static readonly int[] Heals = [1, 1, 6], Hurts = [1, 3, 12];

        public int heal, damage, renderQueue;

        public bool isDamage => damage > 0;
        public int result => isDamage ? -damage : heal;

        public override int[] GetPhaseRatios() => isDamage ? Hurts : Heals;
        public override LabelType GetLabelType() => LabelType.HealLabel;
        protected override int? number => result;

        /// <summary>Adds the value of another label.</summary>
        [Offered]
        public void AddHealLabel(HealLabel other)
        {
            if (isDamage == other.isDamage)
            {
                (heal, damage) = (heal + other.heal, damage + other.damage);
                return;
            }
            int sum = result + other.result, healed = isDamage ? other.heal : heal;
            (heal, damage) = sum >= 0 ? (sum, 0) : (healed, -sum);
        }

        public override void Start()
        {
            base.Start();
            label.counter = heal;
            label.isNothing = result == 0;
            label.color = healColor;
            label.startRenderQueue = renderQueue;
        }

        public override void Update(float t)
        {
            var phases = Phases(t);
            var p = phases.times;
            phaseOut = p[2] > 0;
            float scale = 0.8f + 0.2f * EaseSin(p[0]);
            if (!isDamage)
            {
                label.counter = (int)(p[0] * heal);
                Place(new(0, toUp * EaseOutQuad(p[2])));
                label.color = label.color.WithAlpha(1 - p[2]);
                Scale(scale * (1 + 0.1f * EaseCircle(p[2])));
                return;
            }
            float turned = Math.Clamp(2 * p[2], 0, 1), rest = Math.Clamp(1 - 4 * (p[2] - 0.75f), 0, 1);
            label.counter = (int)Math.Abs(Lerp(heal, -damage, turned));
            label.color = Color.Lerp(healColor, cPurple, turned).WithAlpha(p[0] * rest);
            float shake = phases.inPhase[2] ? 0.25f * Dice.value : 0;
            Place(new Vector2(shake * rest, EaseOutQuad(1 - p[2])) * toUp);
            Scale(scale);
        }
    }

    /// <summary>The number of hits in an attack. The label stays until the attack ends.</summary>
    public class HitsLabel : RiseLabel
    {
        private static readonly int[] Ratios = [1, 9, 50, -1, 1, 9, 9];

        public Vector2 spriteP;
        public int hits;

        public override int[] GetPhaseRatios() => Ratios;
        public override LabelType GetLabelType() => LabelType.HitsLabel;
        public override bool IsUpdate(float start, float end) => IsStopPhase(start, end, Ratios);
        public override void SkipPhase() => frame = GetPhaseFrame(4);

        public override void Start()
        {
            base.Start();
            label.countSet = false;
            label.counter = hits;
            label.color = hitsColor;
            if (strTex == null) return;
            strTex.Get<UITexture>().pivot = Pivot.Left;
            strTex.transform.localPosition = spriteP;
            strTex.SetTexture("ani_Hits");
        }

        public override void Update(float t)
        {
            Place(new(-GetLabelWidth / 2, 0));
            var p = Phases(t).times;
            float begins = EaseSin(p[0]) * EaseCos(p[1]), ends = 2 * EaseSin(p[4]) * EaseCos(p[5]);
            label.transform.localScale = new(1, 1 + 1.1f * begins + ends, 1);
            if (strTex != null) strTex.transform.localScale = new(1, 1 + ends, 1);
        }
    }
}
