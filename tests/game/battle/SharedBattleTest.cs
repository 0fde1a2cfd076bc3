using Tests.Features;
using Code = MultiplayPlayer.ActionStateCode;

namespace Tests.Battle;

/// <summary>A battle of two players: this one's device, and a friend of whom only the messages are known.</summary>
public abstract class SharedBattleTest : WorldTest
{
    protected const int FarAhead = 1000;

    private protected Hall hall = new();
    private protected MultiplayClient friend;

    protected static MultiplayManager mm => MultiplayManager.instance;
    protected static GameManager battle => BareBattle.Battle;
    protected static ExternalData store => ExternalData.instance;

    protected SharedBattleTest() => (SpriteResourceManager.isBare, Time.scale) = (true, 600);

    public override void Dispose()
    {
        (SpriteResourceManager.isBare, Time.scale, store.battleMode) = (false, 1, GameConfig.BattleMode.Normal);
        base.Dispose();
    }

    protected void Wait(Func<bool> isThere) => Assert.True(BareBattle.StepUntil(() =>
    {
        hall.StepOthers();
        return isThere();
    }), $"{battle.GetPhase()} {string.Join('\n', errors)}");

    private protected static void Tell(MultiplayClient player, BattleInfoType type, int turn, RoomTable table = null)
    {
        table ??= [];
        (table[RoomKey.InfoType], table[RoomKey.turn]) = ((int)type, turn);
        player.SetInfoData(table, Code.Waiting, Code.Waiting);
    }
}
