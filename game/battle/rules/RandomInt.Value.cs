public partial class GameUtility
{
    public partial class RandomInt
    {
        /// <summary>Drawn by the battle, both ends included.</summary>
        public int Value => min >= max ? min : GameManager.instance.RandomRange(min, max + 1);
    }
}
