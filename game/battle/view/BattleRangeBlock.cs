/// <summary>An area as it is drawn on the field. Draws nothing until it is built.</summary>
public partial class BattleRangeBlock : Component
{
    public enum BlockType { None, Circle, Box, Cross, Hole }

    public enum TextureType { Normal, Sub, Enemy, Limited }
}
