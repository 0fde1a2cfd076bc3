using static GameUtility;

/// <summary>Keeps units apart: whoever moves shoves those he meets, and they the next.</summary>
public partial class GameManager
{
    /// <summary>Units in a corner could shove each other for ever.</summary>
    private const int MostPushes = 201;

    /// <summary>Pushed units go this much farther than they must.</summary>
    private const float Gap = 1;

    /// <summary>Bosses are larger than others: whoever stood as near would hide in them.</summary>
    private const float BossBreadth = 30;

    /// <summary>Farther out or up nobody would see all of a boss. Who has come from farther up stays.</summary>
    private static readonly Rect bossArea = new(-240, -170, 480, 553);

    /// <summary>Around the feet of a boss who comes: less would hide his face.</summary>
    private static readonly Vector2 BossRoom = new(100, 165);

    /// <summary>Parts of a boss stay where they are.</summary>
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

    /// <summary>A boss is coming: scouts who would stand before him or be covered by him step back towards their own side.</summary>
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

    /// <summary>How much of a move the walls allow.</summary>
    private Vector2 MoveOnGround(CharacterUnit unit, Vector2 move, float radius) =>
        container.map.MoveCircle(unit.mapPosition + halfScreen + cMapGridOffset, move, radius);

    /// <summary>How far a unit gets on its way to a point.</summary>
    public Vector2 MoveAreaPoint(CharacterUnit unit, Vector2 point) =>
        PositionToInMapArea(unit.mapPosition + MoveOnGround(unit, point - unit.mapPosition, unit.radius - 1));

    /// <summary>Everybody glides to where he stands.</summary>
    public void ViewMapSetCharacter()
    {
        foreach (var unit in GetAliveAllUnits()) unit.UpdatePushPoint();
    }
}
