using static GameUtility;

/// <summary>Keeps units apart: a unit that moves pushes the units that it meets, and these push the next ones.</summary>
public partial class GameManager
{
    /// <summary>A limit, because units in a corner could push each other forever.</summary>
    private const int MostPushes = 201;

    /// <summary>How much farther than necessary units are pushed.</summary>
    private const float Gap = 1;

    /// <summary>An additional distance to bosses. They are larger than other units, and would hide a unit at the normal distance.</summary>
    private const float BossBreadth = 30;

    /// <summary>A boss outside this area wouldn't be completely visible. A boss that has come from farther up stays there.</summary>
    private static readonly Rect bossArea = new(-240, -170, 480, 553);

    /// <summary>The space around the feet of a boss that enters. With less space, units would hide its face.</summary>
    private static readonly Vector2 BossRoom = new(100, 165);

    /// <summary>Parts of a boss aren't pushed.</summary>
    public void AddPushUnit(CharacterUnit unit)
    {
        if (!unit.isBossParts) pushUnits.Enqueue(unit);
    }

    public void PushCharacterUpdate()
    {
        for (int i = 0; i < MostPushes && pushUnits.TryDequeue(out var unit); i++) PushUnit(unit);
        pushUnits.Clear();
    }

    public void PushUnit(CharacterUnit unit)
    {
        if (!unit.isAlive) return;
        var target = unit.mapPosition + unit.push;
        var area = unit.isBoss ? bossArea : pushArea;
        float top = unit.isBoss ? Math.Min(unit.mapPosition.y, area.y) : area.y;
        var inside = new Vector2(Math.Clamp(target.x, area.x, area.xMax), Math.Clamp(target.y, top, area.yMax));
        unit.mapPosition += MoveOnGround(unit, unit.push + (inside - target), unit.radius);
        unit.push = Vector2.zero;
        foreach (var other in GetAliveAllUnits())
        {
            if (other != unit && !pushUnits.Contains(other)) Shove(other, unit);
        }
    }

    /// <summary>Called when a boss enters. Units that would cover it or be covered by it step back towards their own side.</summary>
    public void MakeRoomFor(CharacterUnit boss)
    {
        foreach (var scout in GetMyUnits())
        {
            var way = scout.mapPosition - boss.mapPosition;
            if (Math.Abs(way.x) >= BossRoom.x || Math.Abs(way.y) >= BossRoom.y) continue;
            scout.push = new(0, BossRoom.y - way.y);
            AddPushUnit(scout);
        }
        PushCharacterUpdate();
        ViewMapSetCharacter();
    }

    /// <summary>
    /// Lets units that have arrived push others aside. These glide to their new places at once, because a player could touch them next.
    /// </summary>
    public void MakeWay(List<CharacterUnit> arrived)
    {
        arrived.ForEach(AddPushUnit);
        PushCharacterUpdate();
        ViewMapSetCharacter();
    }

    private void Shove(CharacterUnit unit, CharacterUnit by)
    {
        var apart = by.mapPosition - unit.mapPosition;
        if (apart == Vector2.zero)
        {
            float angle = 2 * MathF.PI * pushRMT.NextFloat();
            unit.push = new(-MathF.Sin(angle), MathF.Cos(angle));
        }
        else
        {
            float reach = unit.radius + by.radius + (unit.isBoss || by.isBoss ? BossBreadth : 0);
            if (apart.lengthSquared >= reach * reach) return;
            if (apart.x == 0) apart.x = pushRMT.NextBool() ? 1 : -1;
            if (apart.y == 0) apart.y = pushRMT.NextBool() ? 1 : -1;
            unit.push = apart - apart.normalized * (reach + Gap);
        }
        AddPushUnit(unit);
    }

    /// <summary>Returns how much of a movement the walls allow.</summary>
    private Vector2 MoveOnGround(CharacterUnit unit, Vector2 move, float radius) =>
        container.map.MoveCircle(unit.mapPosition + halfScreen + cMapGridOffset, move, radius);

    /// <summary>Returns how far a unit gets on its way to a point.</summary>
    public Vector2 MoveAreaPoint(CharacterUnit unit, Vector2 point) =>
        PositionToInMapArea(unit.mapPosition + MoveOnGround(unit, point - unit.mapPosition, unit.radius - 1));

    /// <summary>Lets all units glide to their actual positions.</summary>
    public void ViewMapSetCharacter()
    {
        foreach (var unit in GetAliveAllUnits()) unit.UpdatePushPoint();
    }
}
