using Net;

/// <summary>The values of units as texts. Raised and lowered values are coloured.</summary>
[Offered]
public static partial class UnitBase
{
    private const string Lower = "[ff0000]", Higher = "[72f6f6]", Hits = "[00ff00]", Plain = "[ffffff]";

    public static AssistParam GetAssistParam(CharaData chara)
    {
        var sum = new AssistParam();
        foreach (var assist in AbilitySkillAssist.CreateAssists(chara)) sum.ApplyAbilitySkill(assist);
        return sum;
    }

    public static int GetHp(Unit unit, uint level, GameConfig.BattleMode mode) => In(unit, mode).GetHp(level);
    public static int GetAtk(Unit unit, uint level, GameConfig.BattleMode mode) => In(unit, mode).GetAtk(level);
    public static int GetSpeed(Unit unit, uint level, GameConfig.BattleMode mode) => In(unit, mode).GetSpeed(level);
    public static int GetHpWithAbility(Unit unit, uint level, AssistParam assist) => assist.ApplyHp(GetHp(unit, level, GameConfig.BattleMode.Normal));
    public static int GetAtkWithAbility(Unit unit, uint level, AssistParam assist) => assist.ApplyAtk(GetAtk(unit, level, GameConfig.BattleMode.Normal));

    private static Unit In(Unit unit, GameConfig.BattleMode mode) => ExternalData.instance.GetUnit(unit.id, mode);

    public static Unit UnitStat(uint id) => ExternalData.instance.GetUnit(id, GameConfig.BattleMode.Normal);
    public static Skill ActiveSkill(uint id) => ExternalData.instance.GetSkill(id);
    public static PassiveSkill PassiveSkill(uint id) => ExternalData.instance.GetPassiveSkill(id);
    public static PlayerParamInfo UnitParam => ExternalData.instance.playerParamInfo;

    public static string Hp(int value) => $"{value}";
    public static string AttackPower(int value) => $"{value}";
    public static string AttackSpeed(int value) => $"{value}";
    public static string AttackRange(int value) => $"{value}";
    public static string RecoverSpeed(int value) => $"{value}";
    public static string DeckCost(int value) => $"{value}";

    public static string Hp(int value, int sub) => AlterParameter(Hp(value), sub);
    public static string AttackPower(int value, int sub) => AlterParameter(AttackPower(value), sub);
    public static string AttackSpeed(int value, int sub) => AlterParameter(AttackSpeed(value), sub);
    public static string AttackRange(int value, int sub) => AlterParameter(AttackRange(value), sub);
    public static string RecoverSpeed(int value, int sub) => AlterParameter(RecoverSpeed(value), sub);

    /// <param name="sub">The amount by which the value has changed.</param>
    public static string AlterParameter(string text, int sub) => $"{(sub < 1 ? Lower : Higher)}{text}{Plain}";

    public static string AttackNum(int hits) => $"{Hits}x{hits}{Plain}";

    /// <summary>Contains a line break, which the label evaluates.</summary>
    public static string AttackPowerSum(int attack, int hits) => $@"{attack}\n{AttackNum(hits)}";

    public static string AttackPowerSumOneLine(int attack, int hits) => $"{attack}{AttackNum(hits)}";

    public static string UnitType(int type) => ExternalData.instance.playerParamInfo.GetTypeName(type);

    public static void SetNullRankParameter(UILabel label) => (label.text, label.color) = ("", Color.white);
}
