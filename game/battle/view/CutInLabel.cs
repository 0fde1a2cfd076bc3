/// <summary>The name of a technique, across the screen. Shows none until it is built.</summary>
public partial class CutInLabel : Component;
