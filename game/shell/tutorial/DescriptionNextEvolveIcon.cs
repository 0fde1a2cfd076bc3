/// <summary>Shows a unit and its next form in an explanation.</summary>
public sealed class DescriptionNextEvolveIcon : LanguageUtil
{
    public UnitIconBase base_unitIconBase, next_unitIconBase;

    public void SetNextEvolveIcon(uint unit, uint next)
    {
        base_unitIconBase.EditUnitData(unit);
        next_unitIconBase.EditUnitData(next);
    }
}
