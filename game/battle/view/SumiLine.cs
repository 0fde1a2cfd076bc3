/// <summary>A line of ink. Draws nothing until it is built.</summary>
public partial class SumiLine : Component;
