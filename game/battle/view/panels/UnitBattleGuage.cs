/// <summary>A unit's face on its plate, inside the ring that shows its skill power.</summary>
public partial class UnitBattleGuage : Component
{
    /// <summary>With a brighter glow, the face couldn't be recognised.</summary>
    private const float Glow = 0.3f;

    private const int IconSize = 110, IconDepth = -20, DraggedDepth = 10;

    public UITexture charaIcon;
    public Transform guageParent;
    public SceneObject plate;
    /// <summary>Replaces the plate if there is no unit.</summary>
    public SceneObject gaugeCover;
    /// <summary>Rings with one step, two steps and so on. A unit can't have more steps than the largest ring.</summary>
    public UnitChakuraGuageBar[] rings = [];

    private UITexture addCharaIcon;
    private UnitChakuraGuageBar chakuraGuageBar;
    private int faces;

    /// <summary>Whether the plate is empty. The unit counts as absent then.</summary>
    public bool cover { get; protected set; } = true;

    /// <summary>Where the face is when it isn't dragged.</summary>
    public Vector3 iconPosition => charaIcon == null ? Vector3.zero : charaIcon.transform.localPosition;

    protected override void OnCreated() => Cover(true);

    private void Cover(bool isCovered)
    {
        cover = isCovered;
        plate.SetActive(!isCovered);
        gaugeCover.SetActive(isCovered);
        if (isCovered && charaIcon != null) charaIcon.alpha = 0;
    }

    /// <summary>Returns the skill power that one technique costs, which is the number of steps in the ring.</summary>
    public int Initialize(Net.CharaData data, int offset) =>
        Initialize(ExternalData.instance.GetUnit(data.chara_id, ExternalData.instance.battleMode), offset, data.grade);

    public int Initialize(Unit unit, int offset, int grade)
    {
        int count = Math.Max(1, unit.chakuraMax + offset);
        if (rings.Length > 0) count = Math.Min(count, rings.Length);
        if (chakuraGuageBar != null) Destroy(chakuraGuageBar.sceneObject);
        chakuraGuageBar = null;
        if (rings.Length > 0 && !unit.IsMaterialUnit())
        {
            chakuraGuageBar = rings[count - 1].Copy(guageParent);
            chakuraGuageBar.Initialize(unit, count);
        }
        Cover(false);
        if (charaIcon != null) ShowFace(unit, grade);
        return count;
    }

    /// <summary>The routine runs on another object, so that it also works while the plate is on a hidden tab.</summary>
    private void ShowFace(Unit unit, int grade)
    {
        int turn = ++faces;
        charaIcon.alpha = 0;
        SetActiveAddition(false);
        if (unit.id == 0) return;
        ABRManager.instance.StartRoutine(ABRManager.instance.LoadUnitThumbnailTextureCoroutine(unit.GetIconImageId(grade), true, face =>
        {
            if (this == null || turn != faces) return;
            charaIcon.mainTexture = face;
            charaIcon.depth = IconDepth;
            charaIcon.SetSize(IconSize, IconSize);
            charaIcon.alpha = 1;
            if (addCharaIcon == null) addCharaIcon = new SceneObject("add") { layer = sceneObject.layer }.Add<UITexture>();
            GameUtility.SetAddTextureChild(charaIcon, addCharaIcon);
            SetActiveAddition(false);
        }));
    }

    public void UpdateGauge(int chakra)
    {
        if (chakuraGuageBar != null) chakuraGuageBar.UpdateGauge(chakra);
    }

    /// <summary>Sets how bright the face glows during the unit's turn. Below 0 it doesn't glow.</summary>
    public void SetAddition(float alpha)
    {
        if (addCharaIcon == null) return;
        SetActiveAddition(alpha >= 0);
        addCharaIcon.color = Color.white.WithAlpha(Math.Max(0, alpha) * Glow);
    }

    private void SetActiveAddition(bool value)
    {
        if (addCharaIcon != null) addCharaIcon.sceneObject.SetActive(value);
    }

    public void SetIconColor(Color color)
    {
        if (charaIcon != null) charaIcon.color = color;
    }

    /// <summary>Lifts the face from its plate, or puts it back.</summary>
    public void DragIcon(Vector3 at, float scale, bool isDragged)
    {
        if (charaIcon == null) return;
        charaIcon.transform.localPosition = at;
        charaIcon.transform.localScale = new(scale, scale, 1);
        charaIcon.depth = isDragged ? DraggedDepth : IconDepth;
    }
}
