/// <summary>An effect in a skill's script, with its targets and its condition.</summary>
public abstract class SkillAssist
{
    public enum State
    {
        None, SelfHpOver, SelfHpUnder, PartnerHpOver, PartnerHpUnder, AttackerCount, DefenderCount, MapTime, Partner,
    }

    public enum Limited { None, ToBoss, MapHeal }

    protected const string ScriptError = "スクリプトエラー";

    /// <summary>Whether the script is valid.</summary>
    public bool enabled;
    /// <summary>A bit for each unit type and attribute to which the effect applies.</summary>
    public int typeMask, attrMask;
    public State state;
    public int stateParam, stateParam2;
    public Limited limited;

    /// <summary>There are no English explanations yet.</summary>
    protected string EnglishExplanation => enabled ? "Not implemented" : "Script Error";

    protected SkillAssist(int state, int stateParam, int stateParam2, int limited)
    {
        this.state = (State)state;
        this.stateParam = stateParam;
        this.stateParam2 = stateParam2;
        this.limited = (Limited)limited;
    }

    /// <summary>Returns the condition in words.</summary>
    public static string GetStateText(State state, int stateParam, int stateParam2)
    {
        var range = stateParam2 == 0 ? $"{stateParam}" : $"{stateParam}～{stateParam2}";
        return state switch
        {
            State.SelfHpOver => $"後衛HPが{stateParam}%以上の時",
            State.SelfHpUnder => $"後衛HPが{stateParam}%以下の時",
            State.PartnerHpOver => $"前衛HPが{stateParam}%以上の時",
            State.PartnerHpUnder => $"前衛HPが{stateParam}%以下の時",
            State.AttackerCount => $"敵が{range}体の時",
            State.DefenderCount => $"味方が{range}体の時",
            State.MapTime => $"マップ開始{stateParam}秒まで",
            _ => "",
        };
    }

    /// <summary>Whether the effect applies to a unit. It is enough if one of the unit's types or its attribute matches.</summary>
    protected bool IsFor(Unit unit) =>
        HasBit(typeMask, unit.type) || HasBit(attrMask, unit.attr) || (unit.type2 >= 1 && HasBit(typeMask, unit.type2));

    private static bool HasBit(int mask, int bit) => (mask & (1 << bit)) != 0;
}
