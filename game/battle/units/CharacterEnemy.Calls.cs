using BattleCompute;

/// <summary>
/// Enemies that summon, replace or strengthen others. Summoned enemies appear beside the one that summons them. Their positions are map coordinates, from which
/// the battle subtracts half a screen when it places them.
/// </summary>
public partial class CharacterEnemy
{
    private const float Quarter = MathF.PI / 2, Edge = MathF.PI / 18;

    /// <summary>
    /// By column and row of the field: the angle at which the directions into the field begin, and how large their range is, in quarters of a circle.
    /// </summary>
    private static readonly (int start, int span)[,] areaRadian =
    {
        { (3, 1), (3, 2), (3, 2), (0, 1) },
        { (2, 2), (0, 4), (0, 4), (0, 2) },
        { (2, 2), (0, 4), (0, 4), (0, 2) },
        { (2, 1), (1, 2), (1, 2), (1, 1) },
    };

    /// <summary>Takes the place of another enemy.</summary>
    public void Change(CharacterUnit parent)
    {
        isMounted = parent.isMounted;
        hp = parent.hp;
        enemyType = parent.enemyType;
        AppearBeside(parent, 0, 0);
        (bossId, bossParts) = (parent.bossId, parent.bossParts);
        (dropCoin, isDropCard, dropGemRarity) = (parent.dropCoin, parent.isDropCard, parent.dropGemRarity);
        status.buff = parent.buff;
        parent.EscapeSet();
    }

    /// <summary>Appears beside the enemy that summons it, within the given distances.</summary>
    public void Create(CharacterUnit parent, float minRadius, float maxRadius)
    {
        enemyType = WaveInfo.Type.Unit;
        AppearBeside(parent, minRadius, maxRadius);
        (bossId, bossParts) = (0, BossBase.Parts.Invalid);
        (dropCoin, isDropCard, dropGemRarity) = (0, false, DropGem.Rarity.None);
    }

    private void AppearBeside(CharacterUnit parent, float minRadius, float maxRadius)
    {
        wIndex = parent.wIndex;
        mapPosition = GetRandomMapPosition(parent.mapPosition, minRadius, maxRadius);
        enterPosition = parent.enterPosition;
        dir = parent.dir;
    }

    private Vector2 GetRandomMapPosition(Vector2 from, float minRadius, float maxRadius)
    {
        var area = GameManager.TouchArea;
        var point = from + GameManager.halfScreen;
        var column = Math.Clamp((int)point.x / (int)(area.width / 4), 0, 3);
        var row = Math.Clamp((int)(point.y - area.y) / (int)(area.height / 4), 0, 3);
        var (start, span) = areaRadian[column, row];
        // If not all directions are open, those along the edges are excluded.
        var edge = span == 4 ? 0 : Edge;
        var angle = start * Quarter + edge + gm.RandomRange(0, span * Quarter - edge);
        var radius = gm.RandomRange(minRadius, maxRadius);
        return point + new Vector2(MathF.Cos(angle), -MathF.Sin(angle)) * radius;
    }

    /// <summary>Revives the enemy. It doesn't drop its items again.</summary>
    public void Ressurect()
    {
        isResurrected = true;
        isDropCard = deadAction = false;
        dropGemRarity = DropGem.Rarity.None;
        hp = maxHp;
    }

    public void Buff(int atkUpValue, int atkUpTurn, int protectValue, int protectTurn, int barrierValue, int barrierTurn)
    {
        computeResult.Reset();
        computeResult.isBuff = true;
        Give(BuffType.AtkUp, atkUpValue, atkUpTurn);
        Give(BuffType.Protect, protectValue, protectTurn);
        Give(BuffType.Barrier, barrierValue, barrierTurn);

        void Give(BuffType type, int value, int turn)
        {
            var kind = buff.GetBuff(type);
            if (kind.Add(value, turn) && value > 0) computeResult.AddFine(kind);
        }
    }
}
