namespace Gimmick;

/// <summary>Activates the waves of a league's field item one after another. None is active before the start.</summary>
public class Controller
{
    private const int NotStarted = -1;

    private readonly List<IGimmick> list = [];
    private int index = NotStarted;
    /// <summary>The area in which counters may be placed.</summary>
    private Rect area;
    private Func<Transform, UISprite> createUI;
    private IEnumerable<CharacterUnit> targetList = [];

    public void Add(IGimmick gimmick)
    {
        if (!list.Contains(gimmick)) list.Add(gimmick);
    }

    public bool CheckCurrentGimmick(IGimmick gimmick) => index >= 0 && list.ElementAtOrDefault(index) == gimmick;

    public void Start()
    {
        if (list.Count == 0 || index >= 0) return;
        index = 0;
        list[0].CheckViewUpdateController();
    }

    public void Next() => index = Math.Min(index + 1, list.Count);

    public void SetArea(Rect area) => this.area = area;

    public void SetTargetList(IEnumerable<CharacterUnit> targets) => targetList = targets ?? [];

    public void SetCreateUI(Func<Transform, UISprite> create) => createUI = create;

    /// <summary>Returns the targets at the time of each enumeration.</summary>
    public IEnumerable<CharacterUnit> getTargetList
    {
        get
        {
            foreach (var unit in targetList) yield return unit;
        }
    }

    public void AdjustmentPoint(ref Vector3 point)
    {
        point.x = Math.Clamp(point.x, area.x, area.x + area.width);
        point.y = Math.Clamp(point.y, area.y, area.y + area.height);
    }

    public UISprite CreateSprite(string name, Transform parent)
    {
        var sprite = createUI?.Invoke(parent);
        if (sprite == null) return null;
        sprite.pivot = Pivot.BottomRight;
        sprite.transform.localPosition = Vector3.zero;
        sprite.sceneObject.SetActive(true);
        sprite.spriteName = name;
        sprite.MakePixelPerfect();
        return sprite;
    }
}
