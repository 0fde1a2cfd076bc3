using BattleScript;

/// <summary>
/// Shows bonds that have just become active: lines of light run from the other units to this one, followed by a cut-in for each bond.
/// All units of a turn are shown together. Units that are added later wait for the next time.
/// </summary>
public partial class BattleConnectManager : RoutineManagerBase
{
    private enum Phase { LineEffect, PlateEffect, CutInEffect, End }

    private readonly List<Effect> nexts = [], starts = [];
    /// <summary>The number of units that have started together. Each one waits a little longer.</summary>
    private int number;
    /// <summary>The time until the next cut-in, in seconds.</summary>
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

    /// <summary>Fades out everything that is visible.</summary>
    public void Reset()
    {
        foreach (var effect in nexts) GameManager.instance.AddLostData(effect);
        nexts.Clear();
        starts.Clear();
        (current, number) = (Phase.LineEffect, 0);
    }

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
        if (number > before) Play(GameManager.instance.CreateConnectUIEffect());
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
