/// <summary>A unit's small picture. Shows none until it is built.</summary>
public partial class UnitThumbnailBase : Component;
