/// <summary>The messages, highlights and cursors of the guide.</summary>
public partial class BattleTutorialManager
{
    private const float Before = -100;

    private static readonly Vector2 Hand = new(40, -65), Slide = new(-80, -80), UnitSize = new(110, 190), BossSize = new(190, 270), GaugeSize = new(750, 44),
        BossGaugeSize = new(396, 54);

    private readonly List<SceneObject> focusList = [];
    private SceneObject cursorObj;

    private static Transform fieldRoot => gm.container.panelRoot;
    /// <summary>Keeps its distance to the plates at all window sizes.</summary>
    private static Transform plateRoot => gm.container.unitPanelTopRoot;

    private static TutorialPageManager overlay => TutorialManager.isInstance ? TutorialManager.instance.tpm : null;

    // ---- messages -----------------------------------------------------------------------------------------------

    private void SetNavi(string message)
    {
        if (string.IsNullOrEmpty(message)) RemoveNavi();
        else if (overlay != null) overlay.Say(currentEvent.isNaviRight, currentEvent.navi, message, currentEvent.naviPointY, [.. WhatIsMeant()], !isAsked);
    }

    /// <summary>Returns what the guide mustn't cover, on the canvas: the HP gauges of the team and of a boss, all units, and the highlights.</summary>
    private IEnumerable<Rect> WhatIsMeant()
    {
        var gauge = gm.container.lifeGauge;
        for (int dear = 0; gauge != null && dear < 2; dear++)
            yield return Around(ToCanvas(gauge.transform.position), GaugeSize); // returned twice, because it is better to cover a unit's feet than a number
        var boss = gm.container.vsLifeGauge;
        for (int dear = 0; boss != null && boss.isActiveAndEnabled && dear < 2; dear++)
            yield return Around(ToCanvas(boss.transform.position), BossGaugeSize);
        foreach (var enemy in gm.GetEmUnits()) yield return Around(enemy.mapTutorialCenterPosition.FlipY(), enemy.isBoss ? BossSize : UnitSize);
        foreach (var scout in gm.GetMyUnits()) yield return Around(scout.mapTutorialCenterPosition.FlipY(), UnitSize);
        foreach (var focus in focusList) yield return Around(ToCanvas(focus.transform.position), focus.Get<UISprite>().localArea.size);

        static Rect Around(Vector2 centre, Vector2 size) => new(centre.x - size.x / 2, centre.y - size.y / 2, size.x, size.y);
    }

    private static void RemoveNavi()
    {
        if (overlay != null) overlay.TransitPage(TransitMode.Tutorial_None);
    }

    // ---- highlights ---------------------------------------------------------------------------------------------

    public void AddCharaFocus(CharacterUnit unit) => AddFocus(unit.mapTutorialCenterPosition.FlipY(), 150, 230, fieldRoot);

    public void AddHPBarFocus(CharacterUnit unit) =>
        AddFocus(unit.mapPosition.FlipY() + (Vector2)GameUtility.cHpBarViewOffset + unit.sign.goal, 150, 20, fieldRoot);

    public void AddIconFocus(GameManager.BuddyUnit buddy) => AddFocus(PlaceOf(buddy) - new Vector2(20, 20), 250, 230, plateRoot);

    public void AddIconAttributeFocus(GameManager.BuddyUnit buddy) => AddFocus(plateRoot.ToLocal(buddy.frame.attrPosition), 50, 50, plateRoot);

    public void AddAttributeFocus(SceneObject icon) =>
        AddFocus(ToCanvas(icon.transform.position) + new Vector2(63, -42), 214, 150, gm.container.tutorialTopPanel.transform);

    private void AddFocus(Vector2 centre, int width, int height, Transform parent)
    {
        var focus = Make("tutorial/focus", centre, parent);
        focus.Get<TutorialFocus>().SetFocus(centre, new(width, height));
        focusList.Add(focus);
    }

    public void FocusClear()
    {
        foreach (var focus in focusList) Destroy(focus);
        focusList.Clear();
    }

    // ---- cursor -------------------------------------------------------------------------------------------------

    public void SetCursorTarget(CharacterUnit unit, CharacterUnit target) => SetCursorTarget(unit, target.mapPosition.FlipY());

    public void SetCursorTarget(CharacterUnit unit, Vector2 point) => SetCursor(unit.mapPosition.FlipY(), point, fieldRoot);

    public void SetCursorIconSlide(GameManager.BuddyUnit buddy) => PointAtPlate(buddy, Slide);

    public void SetCursorIconTouch(GameManager.BuddyUnit buddy) => PointAtPlate(buddy, Vector2.zero);

    private void PointAtPlate(GameManager.BuddyUnit buddy, Vector2 way)
    {
        var from = PlaceOf(buddy) + Hand;
        SetCursor(from, from + way, plateRoot);
        Shade(other => other != buddy);
    }

    /// <summary>Darkens the plates that the cursor doesn't point at.</summary>
    private static void Shade(Predicate<GameManager.BuddyUnit> isShaded)
    {
        if (gm == null || gm.process == null) return;
        foreach (var buddy in gm.process.deck.Where(static buddy => buddy.frame != null)) buddy.frame.Shade(isShaded(buddy));
    }

    private void SetCursor(Vector2 from, Vector2 to, Transform parent)
    {
        RemoveCursor();
        cursorObj = Make("tutorial/finger", from, parent);
        cursorObj.Get<TutorialCursor>().SetCursor(from, to);
    }

    public void RemoveCursor()
    {
        Shade(static _ => false);
        Destroy(cursorObj);
        cursorObj = null;
    }

    // ---- positions ----------------------------------------------------------------------------------------------

    private static Vector2 PlaceOf(GameManager.BuddyUnit buddy) => plateRoot.ToLocal(buddy.frame.transform.position);

    private static Vector2 ToCanvas(Vector2 point) => point * (SystemConfig.virtualScreenHeight * 0.5f);

    private static SceneObject Make(string layout, Vector2 point, Transform parent)
    {
        var made = Assets.Load<SceneObject>(layout).Copy(parent);
        made.SetLayer(parent.sceneObject.layer);
        made.transform.localPosition = new(point.x, point.y, Before);
        return made;
    }
}
