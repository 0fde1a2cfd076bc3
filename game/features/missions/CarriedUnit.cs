/// <summary>Moves a dragged unit with the finger, within the area of its team.</summary>
public static class CarriedUnit
{
    /// <param name="places">The places of the team. Only called while a unit is dragged.</param>
    public static void UpdateSelectedUnitIcon(Func<IReadOnlyList<Transform>> places)
    {
        var carried = ExternalData.instance.GetSelectUnitIconBases();
        if (carried.Count == 0) return;
        if (carried[0] == null) carried.RemoveAt(0);
        else Carry(carried[0], places());
    }

    private static void Carry(UnitIconBase unit, IReadOnlyList<Transform> places)
    {
        var input = InputManager.getInstance;
        if (input == null || input.isTouch_None || input.isTouch_End) return;
        unit.transform.localPosition += new Vector3(input.Move.x, -input.Move.y) / unit.transform.parent.localScale.x;
        unit.transform.position = ClipUnitIconPosition(unit.transform.position, places);
        Aim(unit, places.MinBy(place => (place.position - unit.transform.position).lengthSquared).GetBelow<UnitIconBase>());
    }

    private static Vector3 ClipUnitIconPosition(Vector3 point, IReadOnlyList<Transform> places) => point with
    {
        x = Math.Clamp(point.x, places.Min(static place => place.position.x), places.Max(static place => place.position.x)),
        y = Math.Clamp(point.y, places.Min(static place => place.position.y), places.Max(static place => place.position.y)),
    };

    /// <summary>The first entry of the list is the dragged unit, the second one the place where it would be dropped.</summary>
    private static void Aim(UnitIconBase unit, UnitIconBase place)
    {
        var ed = ExternalData.instance;
        if (ed.GetSelectUnitIconBases().Count > 1) ed.ClearLastSelectUnitIconBase();
        if (place != unit) ed.AddSelectUnitIconBases(place);
    }
}
