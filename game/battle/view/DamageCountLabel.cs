/// <summary>Digits that count up over the field. Shows none until it is built.</summary>
public partial class DamageCountLabel : Component;
