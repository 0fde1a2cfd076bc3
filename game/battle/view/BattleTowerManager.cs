/// <summary>The choice of the next team in the tower. Offers none until it is built.</summary>
public partial class BattleTowerManager : Component;
