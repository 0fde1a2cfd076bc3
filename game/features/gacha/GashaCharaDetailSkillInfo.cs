/// <summary>A unit's skill. If its description has more than two lines, a tap expands it.</summary>
public sealed class GashaCharaDetailSkillInfo : GashaSlide
{
    private const float SkillDetailAnimSpeed = 0.5f, SkillDetailErrorRange = 1;

    /// <summary>The icons while folded, and while expanded.</summary>
    private static readonly string[] stateSpriteName = ["common_accordion_btn_open", "common_accordion_btn_close"];

    public UISprite frame, transformStateSprite;
    public UIPanel panel;
    public UILabel skillName, skillInfo;
    /// <summary>For both states. The panel grows upwards.</summary>
    public float[] targetFrameHeight = new float[2], targetInfoPos = new float[2];
    public float adjustPanelSize = 10;

    private int transType;
    private bool isAreaTransform;

    public void Initialize(Unit unit)
    {
        bool hasSkill = ed.GetSkill(unit.skillId) is { id: not 0 } skill;
        skillName.text = hasSkill ? ed.GetLanguageData(ed.GetSkill(unit.skillId).langNameID) : "";
        skillInfo.text = hasSkill ? ed.GetSkillInfoText(unit.skillId) : "";
        bool isLong = QF.Utility.ChangeExpandLabel(skillInfo, -1);
        Get<BoxCollider>().enabled = isLong;
        transformStateSprite.sceneObject.SetActive(isLong);
        transType = 0;
        TransformArea(targetFrameHeight[0], targetInfoPos[0]);
    }

    public void OnClickSkillDetail()
    {
        Play(SE_Type.SE_TAB_CHOICE);
        Unfold();
        transformStateSprite.spriteName = stateSpriteName[transType];
    }

    private void Unfold() => (transType, isAreaTransform) = (1 - transType, true);

    /// <summary>Without a sound, and without a change of the icon.</summary>
    [Offered]
    public void AdvanceTransformType() => Unfold();

    protected override void OnFrame()
    {
        if (!isAreaTransform) return;
        float target = targetFrameHeight[transType], y = transform.localPosition.y;
        int height = frame.height + (int)((target - frame.height) * SkillDetailAnimSpeed);
        isAreaTransform = Math.Abs(target - height) > SkillDetailErrorRange;
        if (isAreaTransform) TransformArea(height, y + (targetInfoPos[transType] - y) * SkillDetailAnimSpeed);
        else TransformArea(target, targetInfoPos[transType]);
    }

    private void TransformArea(float height, float y)
    {
        transform.localPosition = transform.localPosition with { y = y };
        frame.height = (int)height;
        panel.clipCenter = panel.clipCenter with { y = -height / 2 };
        panel.clipSize = panel.clipSize with { y = height + adjustPanelSize };
        var touched = Get<BoxCollider>();
        (touched.center, touched.size) = (touched.center with { y = -height / 2 }, touched.size with { y = height });
    }
}
