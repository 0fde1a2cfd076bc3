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

    /// <summary>What counts only below some HP.</summary>
    public void CheckConditionedBuff() { }

    public void CheckAttribute() { }

    public void SetStatusUpEffect() { }

    public void UpdateConnectBuff() => status.UpdateConnectStatus(_currentDeck);

    public void ResetConnectBuff() => status.UpdateConnectStatus(null);

    public void PrevTurnUpdate() => status.TurnUpdateConnectBuff();

    /// <summary>Shows on the plate that partners strengthen it.</summary>
    public void OpenConnectEffectPlate() { }

    public void CloseConnectEffectPlate() { }

    public void SetAHeadConnectEffect(SpriteEffectController effect) { }

    /// <summary>Lasts only as long as its cause; 0 ends it. Its name is added to the text.</summary>
    /// <param name="forceUnMount">Also for those behind.</param>
    public void InstantBuff(BuffType type, int value, bool forceUnMount, System.Text.StringBuilder text) { }

    /// <summary>It is the unit's turn, in front or behind.</summary>
    public void SetFrontRiseUp(bool raised) { }

    public void SetBackRiseUp(bool raised) { }

    /// <summary>It takes its other shape.</summary>
    public void CallTransform() { }
}
