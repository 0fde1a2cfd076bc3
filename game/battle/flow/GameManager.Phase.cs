public partial class GameManager
{
    public enum Phase
    {
        Start, ChangeDeck, ChangeWait, ChangeStart, WaveSetup, WaveAttack, WaveAtkEnd, StepSetup, StepReady, StepUpdate, TurnChange,
        Prepared, Touch, Action, Bind, TurnUpdate, EnemyPrepared, EnemySetUp, EnemyAction, EnemyEnd, RefreshWait, RefreshGameOver,
        RefreshGameClear, RefreshVSResult, NextFloor, GameClear, GameOverTowerSetup, GameOverTower, GameOver, VSResult, TeamDefeat, GiveUp,
        Recovery,
    }

    [Flags]
    public enum ResultCode
    {
        Init = 0, Victory = 1, Defeat = 2, Draw = 4, TurnLimit = 16, LeagueCPU = 32, Disconnect = 4096, EnemyDisconnect = 8192,
        GiveUp = 16384, EnemyGiveUp = 32768,
    }

    public Phase GetPhase() => process?.phase ?? Phase.Start;
    public int getTurn => Math.Max(1, process?.turn ?? 1);
    public int getMissionTurn => process?.missionTurn ?? 0;
    public int getMaxCombo => Math.Max(1, process?.maxCombo ?? 1);
    /// <summary>Whether two results have any flag in common.</summary>
    [Offered]
    public static bool IsResultMatch(uint a, uint b) => (a & b) != 0;

    public ResultCode resultCode => process?.resultCode ?? ResultCode.Init;
}
