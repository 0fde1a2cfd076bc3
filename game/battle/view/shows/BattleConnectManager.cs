using BattleScript;

/// <summary>
/// Shows partners who have just begun to strengthen each other: cords of light run from each to the unit, and a cut-in for each bond
/// follows. All units of a turn go through this together; who comes late waits for the next time.
/// </summary>
public partial class BattleConnectManager : RoutineManagerBase
{
    private enum Phase { LineEffect, PlateEffect, CutInEffect, End }

    private readonly List<Effect> nexts = [], starts = [];
    /// <summary>How many have begun together: each waits a little longer.</summary>
    private int number;
    /// <summary>Until the next cut-in, in seconds.</summary>
    private float wait;
    private Phase current;

    public bool isUpdate => nexts.Count > 0 || starts.Count > 0;

    public void Initialize() { }

    public void Destroy()
    {
        foreach (var effect in nexts) effect.Trash();
        nexts.Clear();
        starts.Clear();
    }

    public void Add(CharacterUnit unit) => starts.Add(new(this, unit));

    /// <summary>What shows fades away.</summary>
    public void Reset()
    {
        foreach (var effect in nexts) GameManager.instance.AddLostData(effect);
        nexts.Clear();
        starts.Clear();
        (current, number) = (Phase.LineEffect, 0);
    }

    /// <summary>A step of a frame.</summary>
    public void Update()
    {
        if (current == Phase.LineEffect && starts.Count > 0) Begin();
        if (nexts.Count == 0) return;
        bool isDone = wait <= 0;
        wait = Math.Max(0, wait - Time.delta);
        foreach (var effect in nexts) isDone &= effect.Update(current);
        if (!isDone) return;
        if (++current < Phase.End) return;
        foreach (var effect in nexts) effect.Trash();
        nexts.Clear();
        (current, number) = (Phase.LineEffect, 0);
    }

    private void Begin()
    {
        int before = number;
        for (int i = starts.Count - 1; i >= 0; i--)
        {
            if (!starts[i].Start(number)) continue;
            number++;
            nexts.Add(starts[i]);
        }
        starts.Clear();
        if (number > before) Play(GameManager.instance.CreateEffect(BattleEffects.ConnectUI));
    }

    private static SpriteEffectController Play(SpriteEffectController effect)
    {
        if (effect == null) return null;
        effect.SetActive(true);
        effect.SetPlayEndDestroy(true);
        effect.PlayEffect();
        return effect;
    }

    private static void Remove(Component shown)
    {
        if (shown != null) LiveObject.Destroy(shown.sceneObject);
    }
}
