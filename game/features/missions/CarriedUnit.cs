/// <summary>A unit that is carried to another place of its team follows the finger, but not out of the team.</summary>
public static class CarriedUnit
{
    /// <param name="places">The team's; asked for only when somebody is carried.</param>
    public static void Follow(Func<IReadOnlyList<Transform>> places)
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
        var point = unit.transform.position;
        unit.transform.position = point with
        {
            x = Math.Clamp(point.x, places.Min(static place => place.position.x), places.Max(static place => place.position.x)),
            y = Math.Clamp(point.y, places.Min(static place => place.position.y), places.Max(static place => place.position.y)),
        };
        Aim(unit, places.MinBy(place => (place.position - unit.transform.position).lengthSquared).GetBelow<UnitIconBase>());
    }

    /// <summary>Whoever is carried comes first in the list, and the place where he would land second.</summary>
    private static void Aim(UnitIconBase unit, UnitIconBase place)
    {
        var ed = ExternalData.instance;
        if (ed.GetSelectUnitIconBases().Count > 1) ed.ClearLastSelectUnitIconBase();
        if (place != unit) ed.AddSelectUnitIconBases(place);
    }
}
