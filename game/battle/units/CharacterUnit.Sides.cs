/// <summary>The side of a unit, and who controls it.</summary>
public partial class CharacterUnit
{
    public virtual bool isAttacker => false;
    public virtual bool isDefender => true;
    public virtual bool isEnemy => false;
    public virtual bool isPlayer => true;
    public virtual bool isPlayerControl => true;
    /// <summary>Whether a strong computer opponent controls it.</summary>
    public virtual bool isExAI => false;

    // ---- only used in the league --------------------------------------------------------------------------------

    public virtual int lineBack { get => 0; set { } }

    /// <summary>Sets its entry on the track that shows who acts next.</summary>
    public virtual void SetSpeedProcess(BattleSpeedManager.ProcessModule process) { }

    public virtual void ReplaceSpeedIcon(SpriteEffectController effect) { }

    public virtual void SetExAI(bool isStrong) { }

    public virtual void SetControlPlayer(bool isControlled) { }
}
