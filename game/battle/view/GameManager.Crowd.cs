/// <summary>Keeps a crowded field readable: nobody hides who has the turn, bosses hide nobody, and signs give way to each other.</summary>
public partial class GameManager
{
    private const int Boss = 1, BeforeBoss = 2, BeforeAll = 3, Dragged = 4;
    private const float BossHalfWidth = 150, BossHeight = 330, FaceHalfWidth = 80, FaceHeight = 120;

    public readonly BattleCrowd crowd = new();
    private readonly List<CharacterUnit> standing = [], bosses = [];

    private void JoinCrowd(CharacterUnit unit)
    {
        unit.JoinCrowd(crowd);
        standing.Add(unit);
        if (unit.isBoss && !unit.isBossParts) bosses.Add(unit);
    }

    private void UpdateCrowd()
    {
        var chooses = GetPhase() == Phase.Touch && process.selectBuddy is { isFront: true } buddy ? buddy.front : null;
        foreach (var unit in standing)
        {
            int rank = unit.isBoss ? Boss : IsHiddenByBoss(unit) ? BeforeBoss : 0;
            if (unit == chooses) unit.SetDrawRank(BeforeAll, Dragged);
            else unit.SetDrawRank(rank, rank);
        }
        standing.Clear();
        bosses.Clear();
        crowd.Arrange();
    }

    /// <summary>
    /// Also those before him count: whoever is drawn before him keeps his place among them. Only a scout who stands right before his face gives way
    /// until he has the turn.
    /// </summary>
    private bool IsHiddenByBoss(CharacterUnit unit)
    {
        foreach (var boss in bosses)
        {
            var way = unit.viewPosition - boss.viewPosition;
            bool isInHisFace = unit is not CharacterEnemy && Math.Abs(way.x) < FaceHalfWidth && way.y is >= 0 and < FaceHeight;
            if (!isInHisFace && Math.Abs(way.x) < BossHalfWidth && way.y > -BossHeight) return true;
        }
        return false;
    }
}
