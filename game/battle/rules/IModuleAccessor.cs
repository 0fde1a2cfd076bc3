public static partial class GameUtility
{
    /// <summary>Whatever an area can cover: units, and field effects that can be destroyed.</summary>
    public interface IModuleAccessor
    {
        int uniqueId { get; }
        int hp { get; }
        int maxHp { get; }
        int power { get; }
        int def { get; }
        int range { get; }
        /// <summary>From 1 to 5.</summary>
        int attribute { get; }
        /// <summary>0 for none.</summary>
        int attribute2 { get; }
        [Offered]
        bool isAttacker { get; }
        /// <summary>The side: opponents differ in it.</summary>
        bool isDefender { get; }
        bool isEnemy { get; }
        bool isPlayer { get; }
        bool isFieldMount { get; }
        Vector2 dir { get; set; }
        SpriteUserSettingManager.ICallObject callObject { get; }

        // While a technique darkens the field.
        void BlindBegin();
        void BlindClear();
        [Offered]
        void BlindRestart();
        void BlindEnd();

        Vector2 WaistTopPosition { get; }
        /// <summary>Where it stands; every area asks for this one.</summary>
        Vector2 mapPosition { get; }
        /// <summary>Where it is drawn, which lags behind.</summary>
        Vector2 viewPosition { get; }
        [Offered]
        Vector2 collisionPosition { get; }
        Vector2 platePosition { get; }
    }
}
