namespace BattleCompute;

/// <summary>The rates that an effect's ranks stand for. Without a table, as between battles, every rate is the neutral one.</summary>
/// <param name="table">Where they stand in the game's tuning.</param>
public class RankRate(float neutral, Func<PlayerParamInfo, float[]> table = null)
{
    private const float Percent = 0.01f;

    private float[] buffer;
    private int length;

    public int size => length;

    /// <summary>Without a tuning the table goes.</summary>
    public void Read(PlayerParamInfo tuning) => Setup(tuning == null ? null : table(tuning));

    /// <summary>Null takes the table away.</summary>
    public void Setup(float[] buffer) => (this.buffer, length) = (buffer, buffer?.Length ?? 0);

    /// <summary>Ranks above the table are as strong as its last.</summary>
    public float GetRate(int index) => index <= 0 || length == 0 ? neutral : buffer[Math.Min(index, length) - 1];

    public float GetInc(TurnValue value) => value.isActive ? GetRate(value.val) + value.instantValue * Percent : neutral;

    public float GetDec(TurnValue value) => value.isActive ? GetRate(value.val) - value.instantValue * Percent : neutral;

    public float GetMul(TurnValue value) => value.isActive ? GetRate(value.val) * (1 + value.instantValue * Percent) : neutral;
}
