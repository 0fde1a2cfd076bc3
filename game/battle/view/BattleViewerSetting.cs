/// <summary>Fits the battle's panels into the window. Leaves them as they are until it is built.</summary>
public partial class BattleViewerSetting : Component
{
    public bool sideEnable { get; set; }
}
