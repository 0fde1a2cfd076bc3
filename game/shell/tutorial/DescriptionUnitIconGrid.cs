/// <summary>Shows units side by side in an explanation.</summary>
public sealed class DescriptionUnitIconGrid : CommonDescriptionTagScript
{
    public SceneObject unitIconBasePrefab;
    public UIGrid unitIconParent;

    /// <param name="scripts">The ids of the units. Unknown ids are ignored.</param>
    public override void Create(string[] scripts)
    {
        base.Create(scripts);
        int count = 0;
        foreach (string script in scripts)
        {
            if (!uint.TryParse(script, out uint id) || ed.GetUnit(id, GameConfig.BattleMode.Normal).id == 0) continue;
            unitIconBasePrefab.Copy(unitIconParent.transform).Get<UnitIconBase>().EditUnitData(id);
            count++;
        }
        unitIconParent.Reposition();
        int lines = (count + unitIconParent.maxPerLine - 1) / unitIconParent.maxPerLine;
        GetUIWidget().SetSize((int)(unitIconParent.maxPerLine * unitIconParent.cellWidth), (int)(lines * unitIconParent.cellHeight));
    }
}
