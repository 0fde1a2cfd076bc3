/// <summary>One effect of a skill's script: for whom it is, and when it counts.</summary>
public abstract class SkillAssist
{
    public enum State
    {
        None, SelfHpOver, SelfHpUnder, PartnerHpOver, PartnerHpUnder, AttackerCount, DefenderCount, MapTime, Partner,
    }

    public enum Limited { None, ToBoss, MapHeal }

    protected const string ScriptError = "スクリプトエラー";

    /// <summary>The effect was understood.</summary>
    public bool enabled;
    /// <summary>A bit for each unit type and attribute that it is for.</summary>
    public int typeMask, attrMask;
    public State state;
    public int stateParam, stateParam2;
    public Limited limited;

    /// <summary>There are no English sentences yet.</summary>
    protected string EnglishExplanation => enabled ? "Not implemented" : "Script Error";

    protected SkillAssist(int state, int stateParam, int stateParam2, int limited)
    {
        this.state = (State)state;
        this.stateParam = stateParam;
        this.stateParam2 = stateParam2;
        this.limited = (Limited)limited;
    }

    /// <summary>The condition in words.</summary>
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

    /// <summary>Whether the effect is for a unit; one of its types or its attribute is enough.</summary>
    protected bool IsFor(Unit unit) =>
        HasBit(typeMask, unit.type) || HasBit(attrMask, unit.attr) || (unit.type2 >= 1 && HasBit(typeMask, unit.type2));

    private static bool HasBit(int mask, int bit) => (mask & (1 << bit)) != 0;
}
