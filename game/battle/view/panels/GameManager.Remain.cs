public partial class GameManager
{
    /// <summary>The lives of a side in a league battle. Each defeated unit costs one.</summary>
    public class Remain(int lives)
    {
        private const int MAX_LIFE = 3;

        public int Max { get; } = Math.Min(lives, MAX_LIFE);
        public int Life { get; private set; } = Math.Min(lives, MAX_LIFE);
        /// <summary>The remaining HP. They decide the match if both sides have lost the same number of lives.</summary>
        public int getTotal { get; private set; }

        public bool isLife => Life > 0;

        private int lost => Max - Life;

        public void Decrement() => Life = Math.Max(Life - 1, 0);

        public void SetTotalLife(int total) => getTotal = total;

        /// <summary>Shows the number of remaining lives at once.</summary>
        public void Reflect(BattleRemain row) => row.RemoveLifeImmediate(Life);

        /// <summary>The last life has no sprite of its own.</summary>
        [Offered]
        public void ReflectSprite(UISprite[] lives, UISprite[] blocks)
        {
            for (int i = 0; i < MAX_LIFE; i++)
            {
                lives[i].enabled = i < Life - 1;
                blocks[i].enabled = i < Max - 1;
            }
        }

        /// <summary>Above 0 if the first side is ahead.</summary>
        public static int Result(Remain a, Remain b) => CompareRemain(a, b) is var ahead && ahead != 0 ? ahead : a.getTotal - b.getTotal;

        public static int CompareRemain(Remain a, Remain b) => b.lost - a.lost;
    }
}
