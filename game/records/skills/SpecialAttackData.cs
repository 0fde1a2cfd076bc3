/// <summary>A campaign in which certain units get a bonus on certain stages.</summary>
public partial class SpecialAttackData
{
    public int no, id;
    /// <summary>The id of the campaign in the table of open periods.</summary>
    public int specialId;
    public string name = "";
    public int isEnable, isDebugEnable;
    /// <summary>A <see cref="GameConfig.StageCategory"/>.</summary>
    public int category;
    public int targetId, targetIdListNo;
    public List<SpecialAttackInputParam> specialAttackInputParamList = [];
}

/// <summary>The bonuses of one unit in the campaign.</summary>
public partial class SpecialAttackInputParam
{
    public int no;
    public int charaId;
    public int isStatus, isReward, isPoint;
    public int hpRate, attackRate, speedRate;
    public int skillId, sskillId, sskillId2, fieldSkillID, buddySkillID;
    public int tolvemarCoinRate, leagueCoinRate, trialCoinRate, rareMapRate;
    public int arenaPoint, titlePointRate, rankPointRate;
    public int[] connectSkillIds = new int[5];

    public int getBattleLimitedId => sskillId2;

    /// <summary>Applies a rate in thousandths, which never lowers the value.</summary>
    public static int Raise(int value, int rate) => rate <= 1000 ? value : (int)(((long)value * rate + 999) / 1000);
}
