public partial class BattleInfoConnecter
{
    /// <summary>A move: where to, with which attack, and whether the two of a place had changed.</summary>
    public struct ConnectInfo
    {
        public string userId;
        public int turn;
        public float px, py;
        /// <summary>A <see cref="CharacterBase.UseAttackType"/>.</summary>
        public byte action;
        public bool change;
        /// <summary>A bit for each place that he led when his move was heard. What happens to him afterwards takes nothing back.</summary>
        public int places;

        public readonly Vector2 point => new(px, py);
    }

    /// <summary>A player has come to the end of a step.</summary>
    public struct NextInfo
    {
        public string userId;
        public int turn;
    }
}
