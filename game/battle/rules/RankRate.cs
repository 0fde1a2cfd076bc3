namespace BattleCompute;

/// <summary>The rates of an effect's ranks. Without a table, as between battles, all rates are neutral.</summary>
/// <param name="table">Returns the table from the game's parameters.</param>
public class RankRate(float neutral, Func<PlayerParamInfo, float[]> table = null)
{
    private const float Percent = 0.01f;

    private float[] buffer;
    private int length;

    public int size => length;

    /// <summary>Reads the table. Null removes it.</summary>
    public void Read(PlayerParamInfo tuning) => Setup(tuning == null ? null : table(tuning));

    /// <summary>Null removes the table.</summary>
    public void Setup(float[] buffer) => (this.buffer, length) = (buffer, buffer?.Length ?? 0);

    /// <summary>Ranks above the end of the table have its last rate.</summary>
    public float GetRate(int index) => index <= 0 || length == 0 ? neutral : buffer[Math.Min(index, length) - 1];

    public float GetInc(TurnValue value) => value.isActive ? GetRate(value.val) + value.instantValue * Percent : neutral;

    public float GetDec(TurnValue value) => value.isActive ? GetRate(value.val) - value.instantValue * Percent : neutral;

    public float GetMul(TurnValue value) => value.isActive ? GetRate(value.val) * (1 + value.instantValue * Percent) : neutral;
}
