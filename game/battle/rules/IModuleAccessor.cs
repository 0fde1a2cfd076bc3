public static partial class GameUtility
{
    /// <summary>Anything that an area can cover: units, and field effects that can be destroyed.</summary>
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
        /// <summary>The side, which differs between opponents.</summary>
        bool isDefender { get; }
        bool isEnemy { get; }
        bool isPlayer { get; }
        bool isFieldMount { get; }
        Vector2 dir { get; set; }
        SpriteUserSettingManager.ICallObject callObject { get; }

        // Called while a technique darkens the field.
        void BlindBegin();
        void BlindClear();
        [Offered]
        void BlindRestart();
        void BlindEnd();

        Vector2 WaistTopPosition { get; }
        /// <summary>The actual position, which all areas use.</summary>
        Vector2 mapPosition { get; }
        /// <summary>The displayed position, which follows with a delay.</summary>
        Vector2 viewPosition { get; }
        [Offered]
        Vector2 collisionPosition { get; }
        Vector2 platePosition { get; }
    }
}
