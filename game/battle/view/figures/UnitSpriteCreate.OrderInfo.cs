public partial class UnitSpriteCreate
{
    /// <summary>The ids of a figure's parts. Below 0 for none.</summary>
    public class OrderInfo
    {
        public int mock_id = -1, sprite_id, cutin_id;
        public bool rare, plus;
        public long stand_id = -1, stand_exId = -1;
        public long move_id = -1, attack_id = -1, chain_id = -1, mount_id = -1, hit_id = -1;
        public long stand_sExId = -1, stand_ssExId = -1, stand_ssExId_2 = -1;
        /// <summary>Whether the unit has a technique that waits to counter another one.</summary>
        public bool useFake;
        /// <summary>The field effects that the unit's skills create.</summary>
        public List<int> gimmickIds = [];
        /// <summary>For each skill, its motion and its effect.</summary>
        public List<long> ex_ids = [];
        public List<uint> ex_efs = [];
    }
}
