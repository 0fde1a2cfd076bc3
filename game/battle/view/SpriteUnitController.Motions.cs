public partial class SpriteUnitController
{
    /// <summary>One of its motions.</summary>
    public partial class AnimRef;

    public void PlayStand() { }

    public void PlayChain() { }

    public void PlayAttack() { }

    public void PlayAttackChain() { }

    /// <summary>Up to the label that ends the wanted part of the motion.</summary>
    public void PlayHit(string endLabel, bool lastStand) { }

    public void PlayHit(string endLabel, float start, float stop) { }

    public void PlayMount() { }

    public void PlayMoveStart() { }

    public void PlayMoveUnique() { }

    public void PlayMove() { }

    public void PlayEx_Wait() { }

    public void PlayEx_Action() { }

    /// <summary>Chooses the technique whose motion comes next.</summary>
    public void SetExIndex(int index, bool fake) { }

    public int exId => 0;
    /// <summary>An attack has a part for each target.</summary>
    public bool isMultiLabel => false;
    public bool isExMakeMotion => false;

    public int GetAttackHitCount() => 0;

    public int GetChainAttackHitCount() => 0;

    public int GetExAttackHitCount() => 0;

    public void GetUniqueMoveTime(out float start, out float end) => (start, end) = (0, 0.01f);

    public void GetMoveTime(out float start, out float end) => (start, end) = (0, 0.01f);
}
