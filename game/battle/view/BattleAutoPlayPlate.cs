/// <summary>The buttons of automatic play. Has none until it is built.</summary>
public partial class BattleAutoPlayPlate : Component;
