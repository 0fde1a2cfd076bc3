/// <summary>A unit's face on its plate, in the ring of its skill power.</summary>
public partial class UnitBattleGuage : Component
{
    /// <summary>Any brighter, and nobody would know the face.</summary>
    private const float Glow = 0.3f;

    private const int IconSize = 110, IconDepth = -20, DraggedDepth = 10;

    public UITexture charaIcon;
    public Transform guageParent;
    public SceneObject plate;
    /// <summary>Takes the place of a plate on which nobody is.</summary>
    public SceneObject gaugeCover;
    /// <summary>Rings of one step, of two and so on. A unit's skill power has no more steps than the largest.</summary>
    public UnitChakuraGuageBar[] rings = [];

    private UITexture addCharaIcon;
    private UnitChakuraGuageBar chakuraGuageBar;
    private int faces;

    /// <summary>Nobody is on it: who should be counts as absent.</summary>
    public bool cover { get; protected set; } = true;

    /// <summary>Where the picture rests, and a drag begins.</summary>
    public Vector3 iconPosition => charaIcon == null ? Vector3.zero : charaIcon.transform.localPosition;

    protected override void OnCreated() => Cover(true);

    private void Cover(bool isCovered)
    {
        cover = isCovered;
        plate.SetActive(!isCovered);
        gaugeCover.SetActive(isCovered);
        if (isCovered && charaIcon != null) charaIcon.alpha = 0;
    }

    /// <summary>The skill power that one technique costs: as many as the ring has steps.</summary>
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

    /// <summary>Also while the plate is on a tab that isn't shown.</summary>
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

    /// <summary>How bright the picture glows while it is the unit's turn; below 0 it doesn't.</summary>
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
