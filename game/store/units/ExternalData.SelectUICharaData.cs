public partial class ExternalData
{
    /// <summary>An entry of the list of selected units: a single unit with its number, or a material with a count.</summary>
    public class SelectUICharaData(uint chara_id, uint chara_type, uint num, ulong chara_no, int location_id)
    {
        public uint chara_id = chara_id;
        /// <summary>A <see cref="GameConfig.CharaType"/>.</summary>
        public uint chara_type = chara_type;
        public uint num = num;
        public ulong chara_no = chara_no;
        /// <summary>The place in a team.</summary>
        public int location_id = location_id;

        public SelectUICharaData(uint chara_id, uint chara_type, uint num) : this(chara_id, chara_type, num, 0, 0) { }

        public SelectUICharaData(ulong chara_no, int location_id) : this(0, 0, 0, chara_no, location_id) { }

        [Offered]
        public SelectUICharaData Clone() => (SelectUICharaData)MemberwiseClone();
    }
}
