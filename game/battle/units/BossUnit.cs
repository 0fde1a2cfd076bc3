/// <summary>The picture of a boss.</summary>
public partial class BossUnit : BossBase;
