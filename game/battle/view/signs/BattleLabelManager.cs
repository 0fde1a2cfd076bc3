using BattleCompute;

/// <summary>The numbers and words that float over the field. Only one label starts in each frame, so that several can be told apart.</summary>
public partial class BattleLabelManager : RoutineManagerBase
{
    public static readonly Color healColor = new(0, 246 / 255f, 180 / 255f), hitsColor = Color.white;

    private const float NextToEachOther = 100;

    /// <summary>Creates the widgets of labels and provides the limits of the screen.</summary>
    public interface IStage
    {
        DamageCountLabel CreateDCLabel(bool isHud);
        UISprite CreateDCSprite();
        TextureString CreateTextureString(bool isHud);
        float KeepInView(float x, float width);
        /// <summary>The upper edge of the screen, converted to the field by the current camera.</summary>
        float upperEdge { get; }
        /// <summary>The area of the hit counter, converted to the field by the current camera.</summary>
        Rect hitsArea { get; }
    }

    /// <summary>Where labels are shown: the battle, unless another stage is set.</summary>
    public IStage stage { private get => field ?? GameManager.instance; set; }

    private readonly List<BaseLabel> labels = [];
    private readonly Queue<LabelContains> nextContains = [];

    /// <summary>A label that waits for its start.</summary>
    private record LabelContains(BaseLabel label, int frame, bool activateLabel, bool activateSprite, bool activateStrTex, bool labelHud, int outlineSize);

    /// <summary>The damage numbers of a hit. Each runs from its first value to its last.</summary>
    public class DamageParams
    {
        public int fromMainDamage, toMainDamage;
        public int? fromSubDamage, toSubDamage;
        public bool isCritical;

        public DamageParams(int damage) => fromMainDamage = toMainDamage = damage;

        public DamageParams(DamageResult hit)
        {
            (fromMainDamage, toMainDamage) = (hit.mainS, hit.mainE);
            (fromSubDamage, toSubDamage) = (hit.subS, hit.subE);
            isCritical = hit.critical;
        }
    }

    public void Initialize() { }

    public void Destroy()
    {
        nextContains.Clear();
        foreach (var label in labels) label.Destroy();
        labels.Clear();
    }

    /// <summary>Shows a copy of the label for the given number of frames, at 60 frames a second.</summary>
    /// <param name="labelHud">Whether the label keeps its place and size when the camera moves.</param>
    public void AddLabel(
        BaseLabel label, int frames, bool activateLabel = true, bool activateSprite = false, bool activateStrTex = false, bool labelHud = false,
        int outlineSize = 0)
    {
        if (label != null && !SpriteResourceManager.isBare)
            nextContains.Enqueue(new(label.Clone(), frames, activateLabel, activateSprite, activateStrTex, labelHud, outlineSize));
    }

    /// <summary>Continues all labels that wait for the end of an attack, including those that haven't started yet.</summary>
    public void DisablePause()
    {
        for (var kind = LabelType.UniqueDamageLabel; kind <= LabelType.UniqueSubCriticalDamageLabel; kind++) DisablePause(kind);
        DisablePause(LabelType.ComboLabel);
        DisablePause(LabelType.HitsLabel);
    }

    public void DisablePause(LabelType kind)
    {
        foreach (var label in labels.Concat(nextContains.Select(static next => next.label)))
        {
            if (label.GetLabelType() == kind) label.enablePause = false;
        }
    }

    public void SkipPhase()
    {
        foreach (var label in labels)
        {
            if (label.GetLabelType() == LabelType.ComboLabel) label.SkipPhase();
        }
    }

    public void Update()
    {
        if (nextContains.TryDequeue(out var next)) Begin(next);
        for (int i = labels.Count - 1; i >= 0; i--)
        {
            var label = labels[i];
            if (label.Step()) continue;
            labels.RemoveAt(i);
            label.Destroy();
        }
    }

    private void Begin(LabelContains next)
    {
        var label = next.label;
        if (!label.TakeWidgets(stage, next.activateLabel, next.activateSprite, next.activateStrTex, next.labelHud, next.outlineSize)) return;
        switch (label.GetLabelType())
        {
            case >= LabelType.UniqueDamageLabel and <= LabelType.UniqueSubCriticalDamageLabel: StepAside((RiseLabel)label); break;
            case LabelType.ComboLabel or LabelType.HitsLabel: End(other => other.GetLabelType() == label.GetLabelType()); break;
            case LabelType.HealLabel when label.uniqueId != 0:
                End(other => other is HealLabel { enablePause: true, phaseOut: false } && other.uniqueId == label.uniqueId);
                break;
        }
        if (label is RiseLabel { isNumber: true } number)
        {
            FindRoom(number);
            End(other => other is RiseLabel past && past.IsFadingInto(number));
        }
        label.Start();
        if (label is StatusLabel words) StandBelow(words);
        label.Begin(next.frame);
        labels.Add(label);
    }

    private void End(Predicate<BaseLabel> isOver) => labels.RemoveAll(label =>
    {
        if (!isOver(label)) return false;
        label.Destroy();
        return true;
    });

    /// <summary>Places the next hit on the same target beside the last one.</summary>
    private void StepAside(RiseLabel label)
    {
        var last = labels.FindLast(other => other.uniqueId == label.uniqueId && other.enablePause);
        if (last == null) return;
        last.enablePause = false;
        float turn = 2 * MathF.PI * Dice.value;
        label.labelP += new Vector2(MathF.Sin(turn), MathF.Cos(turn)) * NextToEachOther;
    }

    /// <summary>Moves a new text below those that are still shown.</summary>
    private void StandBelow(StatusLabel words)
    {
        while (labels.Find(other => other is StatusLabel earlier && earlier.IsOver(words.area)) is StatusLabel taken)
            words.labelP.y = taken.area.y - words.area.height - 1;
    }

    /// <summary>Moves a number up or down, whichever is closer, until it covers no number that is still being read.</summary>
    private void FindRoom(RiseLabel label)
    {
        label.KeepInView();
        float wanted = label.labelP.y, up = Free(1), down = Free(-1);
        label.labelP.y = up;
        if (up - wanted > wanted - down || label.area.yMax > stage.upperEdge) label.labelP.y = down;

        float Free(int way)
        {
            label.labelP.y = wanted;
            while (FindTaken() is { } taken)
            {
                var own = label.area;
                label.labelP.y += way > 0 ? taken.yMax - own.y + 1 : taken.y - own.yMax - 1;
            }
            return label.labelP.y;
        }

        Rect? FindTaken()
        {
            if (label.IsOver(stage.hitsArea)) return stage.hitsArea;
            return (labels.Find(other => other is RiseLabel number && number.IsCovered(label)) as RiseLabel)?.area;
        }
    }
}
