/// <summary>The stamps that players send each other. Offers none until it is built.</summary>
public partial class BattleMultiStampMenu : Component;
