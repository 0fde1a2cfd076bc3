using AIPattern;

/// <summary>The turns of an enemy. Other units don't count any.</summary>
public partial class CharacterUnit
{
    public override void AddReactiveType(AIReactiveType.Flag flags) { }

    public virtual void ResetReactiveType() => _reactiveType = 0;

    public int reactiveType { get => _reactiveType; set => _reactiveType = value; }

    /// <summary>Whether it acts in this phase.</summary>
    public virtual bool IsAITurn() => false;

    public virtual bool IsResurrected() => false;

    /// <summary>Whether its action waits for something that is still being shown.</summary>
    public virtual bool IsActionWait() => false;

    public virtual void StartAddAction() { }

    /// <summary>Called when it has just appeared.</summary>
    public virtual void WaveTurn() { }

    public virtual void AIPreRefresh() { }

    public virtual void AIRefresh() { }

    /// <summary>Called after its action. Returns false if it acts again.</summary>
    public virtual bool AIRefreshImmediate() => true;
}
