/// <summary>The line between partners. Draws nothing until it is built.</summary>
public partial class ConnectLine : Component;
