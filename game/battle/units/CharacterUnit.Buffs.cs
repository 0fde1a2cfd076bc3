using BattleCompute;

/// <summary>What partners, abilities and grounds give a unit. They give nothing until it is built.</summary>
public partial class CharacterUnit
{
    /// <summary>Sums up all that works by itself.</summary>
    public void UpdatePassiveStatus() { }

    public void SetBuddyBuff(CharacterUnit partner, bool isInterruption) { }

    public void RemoveBuddyBuff() { }

    public void CreateBuddyStatus() { }

    public void StartUpBuff() { }

    public void StartUpBuffEffect() { }

    public void CheckConditionedBuff() { }

    public void CheckAttribute() { }

    public void SetStatusUpEffect() { }

    public void UpdateConnectBuff() => status.UpdateConnectStatus(_currentDeck);

    public void ResetConnectBuff() => status.UpdateConnectStatus(null);

    public void PrevTurnUpdate() => status.TurnUpdateConnectBuff();

    /// <summary>It is the unit's turn, in front or behind.</summary>
    public void SetFrontRiseUp(bool raised) { }

    public void SetBackRiseUp(bool raised) { }

    /// <summary>It takes its other shape.</summary>
    public void CallTransform() { }
}
