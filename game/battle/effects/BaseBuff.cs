namespace BattleScript;

/// <summary>Holds the effects of a skill that works by itself, and tells them to the player.</summary>
public abstract partial class BaseBuff(string script)
{
    protected readonly Param _param = new(script);
    /// <summary>The attribute and the type that a target must have, or 0.</summary>
    protected int attrMask, typeMask;
    protected int row = 1;
    protected bool isFormatText;
    protected string langText = "";

    public void SetMask(PassiveSkill ps) => (attrMask, typeMask) = (ps.stateParam, ps.stateParam2);

    public bool IsMatch(CharacterUnit target) =>
        (attrMask == 0 || target.attribute == attrMask) && (typeMask == 0 || target.paramType == typeMask);
}
