/// <summary>A unit's steps: of a frame and of a turn, onto the field and off it.</summary>
public partial class CharacterUnit
{
    public override void BattleUpdate() { }

    public virtual void TurnUpdate()
    {
        atkType = UseAttackType.Attack;
        status.buff.TurnUpdate();
        status.hide.TurnUpdate();
    }

    /// <summary>A step of a frame for the dead, and for those behind.</summary>
    public virtual void DeadUpdate() { }

    public void BackUpdate() { }

    public void BackDeadUpdate() { }

    /// <summary>The least step, while the battle stands still.</summary>
    public void InvalidUpdate() { }

    /// <summary>Pauses its looks and takes marks away, before each frame.</summary>
    public virtual void UpdateReset() { }

    /// <summary>The battle has made its looks.</summary>
    public bool isMounted { get => _isMounted; set => _isMounted = value; }
    public bool isFieldMount => _isFieldMount;

    public virtual void MountController()
    {
        _viewPosition = mapPosition;
        _isFieldMount = true;
        UpdateAlive();
    }

    public virtual void UnMountController()
    {
        _viewPosition = mapPosition;
        _isFieldMount = false;
    }

    public virtual void RemoveSpriteController() { }

    /// <summary>Ready again after a saved battle was opened.</summary>
    public virtual void InterruptionSetUp()
    {
        if (!alive) UnMountController();
        UpdateAttackRange();
    }
}
