using Gimmick;

/// <summary>What the ground does to a unit. It does nothing until it is built.</summary>
public partial class CharacterUnit
{
    public void TurnUpdate_GimmickResult() { }

    public void TurnUpdate_GimmickDamageResult() { }

    /// <summary>When the unit comes to stand somewhere.</summary>
    public void StandUpdate_GimmickResult(out string buffText, out string debuffText) => buffText = debuffText = "";

    public void SetStatusEffect(string buffText, string debuffText) { }
}
