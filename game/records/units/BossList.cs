/// <summary>A boss: at which HP its look changes, and the bonus for beating it.</summary>
public class BossList
{
    public int bossId;
    /// <summary>The percentages of HP at which it looks hurt, and badly hurt.</summary>
    public int warningHpRate = 50, dangerHpRate = 20;
    public bool boostEnabled;
    public BossBoost boost = new();

    /// <summary>Copies the boss, but shares the boost.</summary>
    public BossList Clone() => (BossList)MemberwiseClone();
}

/// <summary>The format of the packed table.</summary>
public class BossListData
{
    public List<BossList> bosses = [];

    public BossListData Clone() => new() { bosses = bosses.ConvertAll(static boss => boss.Clone()) };
}
