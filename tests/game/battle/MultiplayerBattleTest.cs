using Tests.Features;
using Code = MultiplayPlayer.ActionStateCode;

namespace Tests.Battle;

/// <summary>Base class for battles with other players, who are simulated by their messages.</summary>
public abstract class MultiplayerBattleTest : WorldTest
{
    protected const int FarAhead = 1000;

    private protected Hall hall = new();
    private protected MultiplayClient friend;

    protected static MultiplayManager mm => MultiplayManager.instance;
    protected static GameManager battle => BareBattle.Battle;
    protected static ExternalData store => ExternalData.instance;

    protected MultiplayerBattleTest() => (SpriteResourceManager.isBare, Time.scale) = (true, 600);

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
        (table[MultiPlayEventKey.InfoType], table[MultiPlayEventKey.turn]) = ((int)type, turn);
        player.SetInfoData(table, Code.Waiting, Code.Waiting);
    }
}
