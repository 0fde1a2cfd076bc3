/// <summary>An active skill: its area, its targets and its effects.</summary>
public class Skill
{
    public enum RangeType { Circle, Box, Cross, Max }

    public enum TargetType { Self, MineAll, EnemyAll, All, Mine, Enemy, MineNoSelf, AllNoSelf, Max }

    public enum Series { NoType, Attack, Support, Heal, Max }

    public uint id;
    public string nameJP = "", langNameID = "";
    public int rangeType, range1, range2;
    public int turn, push;
    /// <summary>A <see cref="TargetType"/>.</summary>
    public int type;
    public string filter;
    public int skillBoneId;
    public string script = "", secondScript = "";
    public uint circleId;
    public string explanationJP = "", langInfoID = "", effectExplanationJP = "", langEffectInfo1ID = "";

    public int hitRangeType => rangeType;

    public int targetType => type;

    public bool TargetNone => (TargetType)type is TargetType.Self;

    public bool TargetSingle => (TargetType)type is TargetType.Mine or TargetType.Enemy;

    public bool isForFriends => (TargetType)type is TargetType.Self or TargetType.Mine or TargetType.MineAll or TargetType.MineNoSelf;

    public bool TargetAll => (TargetType)type is TargetType.MineAll or TargetType.EnemyAll or TargetType.All or TargetType.MineNoSelf;

    public Skill Clone() => (Skill)MemberwiseClone();
}
