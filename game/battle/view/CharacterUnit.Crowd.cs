/// <summary>A unit among others: before whom it is drawn, and what is told of it.</summary>
public partial class CharacterUnit
{
    private const float FaceHeight = 108, BossFaceHeight = 250;
    private static readonly Vector2 Face = new(78, 76), BossFace = new(110, 110);

    /// <summary>What stands at its feet, and the effects over its head.</summary>
    public readonly BattleCrowd.Sign sign = new(), notes = new();

    /// <summary>Says where its face is.</summary>
    public virtual void JoinCrowd(BattleCrowd crowd)
    {
        if (_isFieldMount && !isBossParts) crowd.AddFace(isBoss ? AreaAt(0, BossFaceHeight, BossFace) : AreaAt(0, FaceHeight, Face));
    }

    /// <summary>Around a point over its feet, as the canvas has it.</summary>
    protected Rect AreaAt(float x, float y, Vector2 size) => new(ctrlPos.x + x - size.x / 2, ctrlPos.y + y - size.y / 2, size.x, size.y);

    /// <param name="rank">Higher ones are drawn before all of lower rank, wherever they stand.</param>
    /// <param name="shadowRank">Of the one that walks ahead, or is pushed.</param>
    public void SetDrawRank(int rank, int shadowRank)
    {
        int queue = gm.renderQueue_centerPanel + rank;
        Put(controller, queue);
        Put(clone_unit, gm.renderQueue_centerPanel + shadowRank);
        Put(standEf, queue);
        Put(rareEf, queue);
        Put(chakraEf, queue);
        Put(healEf, queue);

        static void Put(SpriteController part, int queue)
        {
            if (part != null && part.GetRenderQueue() != queue) part.SetRenderQueue(queue);
        }
    }
}
