using BattleCompute;

/// <summary>All effects on a unit as a row of icons. The icon under the finger is described.</summary>
public class BattleEffectStatusManager : Component
{
    private const float EFFECT_ICON_SIZE = 61.3f, Length = 620;
    private const int None = -1;

    public BattleEffectStatus effectTemplate;
    public Popup popupPrefab;
    /// <summary>Shown if there are no effects on the unit.</summary>
    public UILabel nothing;

    private readonly UseObjectList<BattleEffectStatus> icons = new();
    private (IBuff buff, int turns)[] shown = [];
    private int selectedIndex = None;
    private Popup popupWindow;

    private int effectStatusCount => shown.Length;

    private static (IBuff, int)[] Active(CharacterUnit unit) => [.. unit.buff.Where(buff => buff.isActive).Select(buff => (buff, buff.getTurn))];

    /// <summary>The effect that is being described stays selected while it is active.</summary>
    public void UpdateEffectStatuses(CharacterUnit unit)
    {
        if (shown.SequenceEqual(Active(unit))) return;
        var chosen = selectedIndex == None ? null : shown[selectedIndex].buff;
        Fill(unit);
        Explain(chosen == null ? None : Array.FindIndex(shown, status => status.buff == chosen));
    }

    public void SetAllEffectStatuses(CharacterUnit unit)
    {
        Fill(unit);
        selectedIndex = None;
        if (popupWindow != null) popupWindow.sceneObject.SetActive(false);
    }

    private void Fill(CharacterUnit unit)
    {
        shown = Active(unit);
        nothing.enabled = shown.Length == 0;
        icons.creator ??= () => effectTemplate.Copy(transform);
        icons.Begin();
        foreach (var (buff, _) in shown) icons.Get().SetEffectStatus(buff);
        icons.End();
        for (int i = 0; i < effectStatusCount; i++) icons.getList[i].transform.localPosition = new(PlaceOf(i), 0);
    }

    private float PlaceOf(int index) => (index - (effectStatusCount - 1) / 2f) * step;

    /// <summary>The icons of a long row overlap.</summary>
    private float step => Math.Min(EFFECT_ICON_SIZE, (Length - EFFECT_ICON_SIZE) / (effectStatusCount - 1));

    /// <summary>Selects the icon nearest to the touch.</summary>
    public void OnPress(bool pressed) =>
        Select(pressed && effectStatusCount > 0 ? Math.Clamp(TouchedIndex(out _), 0, effectStatusCount - 1) : None);

    /// <summary>Nothing is selected if the finger leaves the row.</summary>
    public void OnDrag(Vector2 delta)
    {
        int index = TouchedIndex(out bool isInRow);
        Select(isInRow && index >= 0 && index < effectStatusCount ? index : None);
    }

    private int TouchedIndex(out bool isInRow)
    {
        var touch = Touches.current;
        var point = transform.ToLocal(touch.camera.ToWorld(touch.position));
        isInRow = Math.Abs(point.y) <= EFFECT_ICON_SIZE / 2;
        return (int)MathF.Round(point.x / step + (effectStatusCount - 1) / 2f);
    }

    private void Select(int index)
    {
        if (index != None && index != selectedIndex) Play(SE_Type.SE_SELECT);
        Explain(index);
    }

    private void Explain(int index)
    {
        if (index == None && selectedIndex != None) popupWindow.Fade();
        selectedIndex = index;
        if (index == None) return;
        if (popupWindow == null) popupWindow = popupPrefab.Copy(transform);
        var icon = icons.getList[index];
        popupWindow.Initialize(icon.GetEffectStatusTitle, icon.GetEffectStatusText, new(PlaceOf(index), 0));
    }
}
