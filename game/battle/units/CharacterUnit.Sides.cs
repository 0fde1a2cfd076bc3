/// <summary>Where a unit stands, and who steers it.</summary>
public partial class CharacterUnit
{
    public virtual bool isAttacker => false;
    public virtual bool isDefender => true;
    public virtual bool isEnemy => false;
    public virtual bool isPlayer => true;
    public virtual bool isPlayerControl => true;
    /// <summary>A strong computer steers it.</summary>
    public virtual bool isExAI => false;

    // ---- what only the league knows -----------------------------------------------------------------------------

    public virtual int lineBack { get => 0; set { } }

    /// <summary>Its place on the track that tells who acts next.</summary>
    public virtual void SetSpeedProcess(BattleSpeedManager.ProcessModule process) { }

    public virtual void ReplaceSpeedIcon(SpriteEffectController effect) { }

    public virtual void SetExAI(bool isStrong) { }

    public virtual void SetControlPlayer(bool isControlled) { }
}
