namespace BattleCompute;

public partial class BuffStatus
{
    /// <summary>The effects on a unit in the saved battle.</summary>
    public class InterruptedBuff
    {
        public MileStoneAccessor.MileStone[] buffs = [];
        public int sharedId = None, isExCounter = None;
        public bool isLastChakraDamage, isLastChakraHeal;

        /// <summary>Isn't saved, so a restored unit has its original form.</summary>
        private B_Transform transform = new();

        public void Record(BuffStatus status)
        {
            if (buffs.Length != status.buffs.Length) buffs = Array.ConvertAll(status.buffs, _ => new MileStoneAccessor.MileStone());
            for (var i = 0; i < buffs.Length; i++) buffs[i].Record((MileStoneAccessor)status.buffs[i]);
            transform = status.transform;
            (sharedId, isExCounter) = (status.sharedId, status.isExCounter);
            (isLastChakraDamage, isLastChakraHeal) = (status.isLastChakraDamage, status.isLastChakraHeal);
        }

        public void Reflect(BuffStatus status)
        {
            for (var i = Math.Min(buffs.Length, status.buffs.Length) - 1; i >= 0; i--) status.buffs[i].Reflect(buffs[i]);
            status.transform = transform;
            (status.sharedId, status.isExCounter) = (sharedId, isExCounter);
            (status.isLastChakraDamage, status.isLastChakraHeal) = (isLastChakraDamage, isLastChakraHeal);
        }
    }
}
