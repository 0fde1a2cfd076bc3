namespace Arena;

public class SubjectRewardUnit(uint unitId, uint lv, int num)
{
    public uint m_UnitId = unitId, m_Lv = lv;
    public int m_Num = num;

    public SubjectRewardUnit() : this(0, 1, 1) { }
}

public class SubjectRewardData
{
    public int m_Jewel, m_Ring, m_Fp, m_NormalGem, m_RareGem, m_SpGem;
    public SubjectRewardUnit[] m_Units;

    public SubjectRewardData() { }

    public SubjectRewardData(int units) => m_Units = [.. Enumerable.Range(0, units).Select(static _ => new SubjectRewardUnit())];

    public SubjectRewardUnit[] units => [.. m_Units];
}

/// <summary>The additional points for a task.</summary>
public class SubjectPoint
{
    public int m_SubjectId, m_AddPoint;
}

public class SubjectReward
{
    public int m_SubjectId;
    public SubjectRewardData m_Reward = new(Subject.MAX_REWARD_DATA);
}

/// <summary>The reward for completing a number of tasks.</summary>
public class SubjectAchieve
{
    public int m_NumClear = 1;
    public SubjectRewardData m_Reward = new(Subject.MAX_REWARD_DATA);
}

/// <summary>The points and rewards for an arena's tasks.</summary>
public class SubjectBonus
{
    public List<SubjectPoint> m_Point = [];
    public List<SubjectReward> m_Reward = [];
    public List<SubjectAchieve> m_Achieve = [];

    public bool CheckValidPoint() => m_Point.Count > 0;

    public bool CheckValidReward() => m_Reward.Count > 0;

    public bool CheckValidAchieve() => m_Achieve.Count > 0;

    public bool ValidAny() => CheckValidPoint() || CheckValidReward();

    public int GetCountSubjectReward() => m_Reward.Count;

    public SubjectReward FindSubjectReward(int subjectId) => m_Reward.Find(reward => reward.m_SubjectId == subjectId);

    /// <summary>Returns the rewards that are due when the number of completed tasks rises.</summary>
    public List<SubjectAchieve> FindSubjectAchieve(int before, int now) =>
        m_Achieve.FindAll(achieve => before < achieve.m_NumClear && achieve.m_NumClear <= now);
}

/// <summary>Which tasks a player has completed, and the points and rewards for them.</summary>
public class SubjectClearData
{
    private readonly List<int> m_AchievedBonus = [];

    public int Point { get; set; }
    public int[] NowBonus { get; set; }
    public int[] NewBonus { get; set; }

    public void Set(int[] achieved)
    {
        Clear();
        m_AchievedBonus.AddRange(achieved ?? []);
    }

    public void Clear()
    {
        (Point, NowBonus, NewBonus) = (0, null, null);
        m_AchievedBonus.Clear();
    }

    public bool IsAnyBonusPoint() => Point > 0;

    public bool IsAnyNewReward() => NewBonus is { Length: > 0 };

    public int[] GetAchieved() => [.. m_AchievedBonus];

    public bool IsClear(int id) => m_AchievedBonus.Contains(id);
}
