/// <summary>A unit's skill and secret art, one above the other. A tap expands one of them and shrinks the other.</summary>
[Offered]
public sealed class UnitDetailSkillInfoEx : LanguageUtil
{
    public enum TransformType { Shorten, Default, Expand, MAX }

    private const int SpriteTypeChangeSize = 20;

    private static readonly Color GrayFrame = new(0.21960784f, 0.1882353f, 0.15686275f),
        GrayDecoration = new(0.40392157f, 0.03529412f, 0.019607844f), Decoration = new(0.7019608f, 0.03529412f, 0.019607844f);

    public SkillDetail skillDetail = new();
    public SSkillDetail sSkillDetail = new();
    public float AnimSpeed = 0.4f;

    public void Initialize(Unit unit, bool isSSkill)
    {
        if (isSSkill) sSkillDetail.Initialize(unit);
        else skillDetail.Initialize(unit);
    }

    /// <summary>A secret art costs twice as much.</summary>
    public static void Fill(Unit unit, bool isSSkill, UILabel name, UILabel info, UILabel cost)
    {
        uint skill = isSSkill ? unit.sSkillId : unit.skillId;
        name.text = ed.GetLanguageData(ed.GetSkill(skill)?.langNameID ?? "");
        info.text = ed.GetSkillInfoText(skill);
        cost.text = $"{unit.chakuraMax * (isSSkill ? 2 : 1):#,0}";
    }

    /// <summary>The note is only visible while the rest is grey.</summary>
    public static void GrayOut(UIWidget[] widgets, bool isGray, UISprite frame, UILabel info, UILabel note)
    {
        note.enabled = isGray;
        foreach (var widget in widgets)
            if (widget != note) widget.color = !isGray ? widget == info ? Color.black : Color.white : widget == frame ? GrayFrame : Color.grey;
    }

    public void OnClickSkillDetail() => Unfold(skillDetail, sSkillDetail);
    public void OnClickSSKillDetail() => Unfold(sSkillDetail, skillDetail);

    private static void Unfold(SkillDetailBase touched, SkillDetailBase other)
    {
        Play(SE_Type.SE_TAB_CHOICE);
        touched.ChangeTransformTypeWithClick();
        other.ChangeTransformTypeWithoutClick(touched.transType);
    }

    /// <summary>Gives the skill all the space, if the unit has no secret art.</summary>
    public void SetInfoInNoSSkill()
    {
        skillDetail.FillRoom();
        sSkillDetail.boxCollider.enabled = false;
    }

    protected override void OnFrame()
    {
        skillDetail.Update(AnimSpeed);
        sSkillDetail.Update(AnimSpeed);
    }

    /// <summary>Rounds a step of an animation to whole units, but to at least one unit, so that the animation always reaches its end.</summary>
    public static float CheckMinValue(float step) => step == 0 ? 0 : Math.Abs(step) >= 1 ? MathF.Truncate(step) : Math.Sign(step);

    /// <summary>A panel that can be expanded.</summary>
    [Serializable]
    public abstract class SkillDetailBase
    {
        private static readonly string[] stateSpritePath = ["common_accordion_btn_open", "common_accordion_btn_close"];

        public SceneObject obj;
        public UISprite frame, transformStateSprite;
        public UILabel skillName, skillInfo, useChakura;
        public UIPanel panel;
        /// <summary>Receives the taps that expand or shrink the panel.</summary>
        public BoxCollider boxCollider;
        public float adjustPanelSize = 10;
        /// <summary>The height for each <see cref="TransformType"/>.</summary>
        public int[] targetFrameHeight = new int[(int)TransformType.MAX];

        private bool isAreaTransform;

        public TransformType transType { get; private set; } = TransformType.Default;

        protected abstract float targetY { get; }

        protected void Initialize(Unit unit, bool isSSkill)
        {
            Fill(unit, isSSkill, skillName, skillInfo, useChakura);
            Snap(TransformType.Default);
            boxCollider.enabled = transformStateSprite.enabled = QF.Utility.ChangeExpandLabel(skillInfo, -1);
        }

        public void ChangeTransformTypeWithClick() => Change(transType == TransformType.Expand ? TransformType.Default : TransformType.Expand);

        /// <param name="another">The new type of the other panel, which was tapped.</param>
        public void ChangeTransformTypeWithoutClick(TransformType another) => Change(TransformType.Expand - (int)another);

        private void Change(TransformType type)
        {
            transType = type;
            isAreaTransform = true;
            if (type != TransformType.Shorten) frame.alpha = 1;
            transformStateSprite.spriteName = stateSpritePath[type == TransformType.Expand ? 1 : 0];
        }

        protected void Snap(TransformType type)
        {
            Change(type);
            TransformArea(targetY, targetFrameHeight[(int)type]);
            isAreaTransform = false;
            if (type == TransformType.Shorten) frame.alpha = 0;
        }

        public void Update(float animSpeed)
        {
            if (!isAreaTransform) return;
            float y = obj.transform.localPosition.y, way = targetY - y, growth = targetFrameHeight[(int)transType] - frame.height;
            if (way == 0 && growth == 0) Snap(transType);
            else TransformArea(Math.Abs(way) < 1 ? targetY : y + CheckMinValue(way * animSpeed), frame.height + (int)CheckMinValue(growth * animSpeed));
        }

        protected virtual void TransformArea(float y, int height)
        {
            obj.transform.localPosition = obj.transform.localPosition with { y = y };
            frame.height = height;
            frame.type = height < SpriteTypeChangeSize ? ImageType.Tiled : ImageType.Sliced;
            panel.clipCenter = panel.clipCenter with { y = frame.transform.localPosition.y - (height + adjustPanelSize) / 2 };
            panel.clipSize = panel.clipSize with { y = Math.Max(height, 1) + adjustPanelSize };
        }
    }

    [Serializable]
    public sealed class SkillDetail : SkillDetailBase
    {
        /// <summary>The position next to a secret art, and without one.</summary>
        public float[] targetPos = new float[2];

        private bool isAlone;

        protected override float targetY => targetPos[isAlone ? 1 : 0];

        public void Initialize(Unit unit)
        {
            isAlone = false;
            Initialize(unit, false);
        }

        public void FillRoom()
        {
            isAlone = true;
            Snap(TransformType.Expand);
            boxCollider.enabled = transformStateSprite.enabled = false;
        }
    }

    [Serializable]
    public sealed class SSkillDetail : SkillDetailBase
    {
        public UILabel skillNotes;
        public UISprite decoration;
        public UIWidget[] grayOut = [];
        /// <summary>The position for each <see cref="TransformType"/>.</summary>
        public float[] targetPos = new float[(int)TransformType.MAX];

        protected override float targetY => targetPos[(int)transType];

        public void Initialize(Unit unit)
        {
            skillNotes.text = ed.GetLanguageData("system_679", unit.rare);
            Initialize(unit, true);
        }

        public void GrayOut(bool isGray)
        {
            UnitDetailSkillInfoEx.GrayOut(grayOut, isGray, frame, skillInfo, skillNotes);
            decoration.color = isGray ? GrayDecoration : Decoration;
        }

        protected override void TransformArea(float y, int height)
        {
            base.TransformArea(y, height);
            skillNotes.transform.localPosition = skillNotes.transform.localPosition with { y = frame.transform.localPosition.y - height / 2f };
        }
    }
}
