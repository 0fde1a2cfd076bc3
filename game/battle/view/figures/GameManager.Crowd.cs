/// <summary>
/// Keeps a crowded field readable. Units in front are drawn over units behind them, but nothing hides the unit whose turn it is,
/// no tall boss hides a face, and signs give way to each other.
/// </summary>
public partial class GameManager
{
    private const int Boss = 1, BeforeBoss = 2, BeforeAll = 3, Dragged = 4;
    private const float BossHalfWidth = 150, FaceHeight = 108;

    public readonly BattleCrowd crowd = new();
    private readonly List<CharacterUnit> standing = [], tallBosses = [];

    private void JoinCrowd(CharacterUnit unit)
    {
        unit.JoinCrowd(crowd);
        standing.Add(unit);
        if (unit.isBoss && !unit.isBossParts && unit.height > FaceHeight + unit.radius + BossBreadth) tallBosses.Add(unit);
    }

    private void UpdateCrowd()
    {
        var chooses = GetPhase() == Phase.Touch && process.selectBuddy is { isFront: true } buddy ? buddy.front : null;
        foreach (var unit in standing)
        {
            int rank = tallBosses.Contains(unit) ? Boss : IsHiddenByBoss(unit) ? BeforeBoss : 0;
            if (unit == chooses) unit.SetDrawRank(BeforeAll, Dragged);
            else unit.SetDrawRank(rank, rank);
        }
        standing.Clear();
        tallBosses.Clear();
        crowd.Arrange();
    }

    /// <summary>Whether a tall boss could hide the unit. Units in front of the boss are included, so that the order among all of them stays right.</summary>
    private bool IsHiddenByBoss(CharacterUnit unit)
    {
        foreach (var boss in tallBosses)
        {
            var way = unit.viewPosition - boss.viewPosition;
            if (Math.Abs(way.x) < BossHalfWidth && FaceHeight - way.y < boss.height) return true;
        }
        return false;
    }
}
