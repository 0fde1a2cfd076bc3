/// <summary>A curved arrow over the field. Draws nothing until it is built.</summary>
public partial class PolyLine : Component;
