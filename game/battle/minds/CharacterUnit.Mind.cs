using AIPattern;

/// <summary>An enemy's turns; nobody else counts any.</summary>
public partial class CharacterUnit
{
    public override void AddReactiveType(AIReactiveType.Flag flags) { }

    public virtual void ResetReactiveType() => _reactiveType = 0;

    public int reactiveType { get => _reactiveType; set => _reactiveType = value; }

    /// <summary>It acts in this phase.</summary>
    public virtual bool IsAITurn() => false;

    public virtual bool IsResurrected() => false;

    /// <summary>Its action waits for something that still shows.</summary>
    public virtual bool IsActionWait() => false;

    public virtual void StartAddAction() { }

    /// <summary>It has just come.</summary>
    public virtual void WaveTurn() { }

    public virtual void AIPreRefresh() { }

    public virtual void AIRefresh() { }

    /// <summary>After its action; false when it acts once more.</summary>
    public virtual bool AIRefreshImmediate() => true;
}
