/// <summary>What only league battles are made of.</summary>
public partial class BattleLeagueContainer : Component;
