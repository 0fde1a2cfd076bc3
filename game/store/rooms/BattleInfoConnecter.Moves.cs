public partial class BattleInfoConnecter
{
    /// <summary>A move: the target position, the attack, and whether the unit had changed places with its partner.</summary>
    public struct ConnectInfo
    {
        public string userId;
        public int turn;
        public float px, py;
        /// <summary>A <see cref="CharacterBase.UseAttackType"/>.</summary>
        public byte action;
        public bool change;
        /// <summary>A bit for each place that the player controlled when the move was received. It stays set if the player leaves afterwards.</summary>
        public int places;

        public readonly Vector2 point => new(px, py);
    }

    /// <summary>Reports that a player has finished a step.</summary>
    public struct NextInfo
    {
        public string userId;
        public int turn;
    }
}
