/// <summary>Words and signs that are pictures. Shows none until it is built.</summary>
public partial class TextureString : Component;
