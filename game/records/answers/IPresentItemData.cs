/// <summary>An item that an icon can show: its type, its id within the type, and the amount.</summary>
public interface IPresentItemData
{
    GameConfig.PresentItemType ItemType { get; }
    uint SeqId { get; }
    uint Num { get; }
}

public class PresentItemData : IPresentItemData
{
    public GameConfig.PresentItemType item_type;
    public uint seq_id, num;

    public PresentItemData() { }

    public PresentItemData(GameConfig.PresentItemType item_type, uint seq_id, uint num = 0) =>
        (this.item_type, this.seq_id, this.num) = (item_type, seq_id, num);

    public GameConfig.PresentItemType ItemType => item_type;
    public uint SeqId => seq_id;
    public uint Num => num;
}
