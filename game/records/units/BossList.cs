/// <summary>A boss: when it changes its look, and what beating it is worth to the team.</summary>
public class BossList
{
    public int bossId;
    /// <summary>The percentages of HP from which it looks hurt, and badly hurt.</summary>
    public int warningHpRate = 50, dangerHpRate = 20;
    public bool boostEnabled;
    public BossBoost boost = new();

    /// <summary>The same boss; the boost stays shared.</summary>
    public BossList Clone() => (BossList)MemberwiseClone();
}

/// <summary>The form in which the table is packed.</summary>
public class BossListData
{
    public List<BossList> bosses = [];

    public BossListData Clone() => new() { bosses = bosses.ConvertAll(static boss => boss.Clone()) };
}
