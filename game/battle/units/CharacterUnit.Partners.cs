using BattleScript;

/// <summary>The bonuses from other units: from the partner, and from bonds.</summary>
public partial class CharacterUnit
{
    public void SetBuddyBuff(CharacterUnit partner, bool isInterruption)
    {
        if (status.buddySample != null || partner == null || partner.unitInfo is not { buddySkillId: not 0 } unit) return;
        var skill = ExternalData.instance.GetBuddySkill(unit.buddySkillId);
        if (skill.id == 0) return;
        status.buddySample = new(skill);
        if (!status.buddySample.IsMatch(this)) return;
        status.buddy = status.buddySample;
        var rise = RaiseBuddyHp();
        if (!isInterruption) hp += rise;
    }

    private int RaiseBuddyHp()
    {
        var rate = status.buddy.info.hpRate;
        if (rate == 1) return 0;
        var rise = (int)MathF.Round(rate * baseHp) - baseHp;
        status.buddy.riseHP = rise;
        maxHp += rise;
        return rise;
    }

    private void TakeBuddyHp()
    {
        if (status.buddy?.riseHP is not { } rise) return;
        maxHp -= rise;
        hp = Math.Clamp(hp, 0, maxHp);
        status.buddy.riseHP = null;
    }

    public void RemoveBuddyBuff()
    {
        TakeBuddyHp();
        status.buddy = status.buddySample = null;
    }

    /// <summary>Checks whether the attribute has changed. This changes the unit's glow, and may enable or disable the partner's skill.</summary>
    public void CheckAttribute()
    {
        if (!attrCtrl.ChangeCheck()) return;
        RareEffectUpdate(attribute);
        ReactivateBuddyBuff();
    }

    private void ReactivateBuddyBuff()
    {
        if (status.buddySample == null || status.buddySample.IsMatch(this) == (status.buddy != null)) return;
        if (status.buddy == null)
        {
            status.buddy = status.buddySample;
            CreateBuddyStatus();
            RaiseBuddyHp();
            return;
        }
        TakeBuddyHp();
        status.buddy = null;
    }

    public void CreateBuddyStatus()
    {
        if (status.buddy != null && controller != null && _isFieldMount) TellRise(status.buddy.text);
    }

    // ---- bonds --------------------------------------------------------------------------------------------------

    private void SetConnectBuff()
    {
        var known = ExternalData.instance.connectSkillDataList;
        status.connect = info.unit.connectSkills.Where(id => id != 0)
            .Select(id => new ConnectBuff(this, known.Find(skill => skill.id == id))).ToArray();
    }

    public void UpdateConnectBuff() => status.UpdateConnectStatus(_currentDeck);

    public void ResetConnectBuff() => status.UpdateConnectStatus(null);

    public void PrevTurnUpdate() => status.TurnUpdateConnectBuff();

    /// <summary>The active bonds as bits. If the codes of two players differ, they see different battles.</summary>
    [Offered]
    public int ConnectCode(int mask)
    {
        mask <<= 1;
        for (var i = connectBuff.Length - 1; i >= 0; i--) mask = (mask | (connectBuff[i].IsActive ? 1 : 0)) << 1;
        return currentBuddy is { change: true } ? mask | 1 : mask;
    }

    /// <summary>Shows on the plate that partners strengthen the unit.</summary>
    public void OpenConnectEffectPlate()
    {
        status.isConnectEffect |= _isFieldMount && status.isConnect;
        if (currentBuddy != null) currentBuddy.RemoveConnectEffect(); // the effect restarts for each bond that becomes active
    }

    public void CloseConnectEffectPlate() => status.isConnectEffect = false;

    public void SetConnectLabel(string label) => statusLabelController.Add(label);

    public void SetAHeadConnectEffect(SpriteEffectController effect)
    {
        if (effect != null) effect.SetPlayEndDestroy(true);
        if (currentBuddy != null) currentBuddy.aheadConnectEffect = effect;
    }
}
