using GameBattle;

public partial class SpriteUnitController
{
    private StateColor state;

    public void SetStateMask(StateColor bits) => state |= bits;

    public void RemoveStateMask(StateColor bits) => state &= ~bits;

    public void StateMaskClear() => state = StateColor.None;

    public void ChangeStateBit(StateColor bits) => state = bits;

    public bool IsStateMask(StateColor bits) => (state & bits) != 0;
}
