using System.Collections;
using static ExternalData;

/// <summary>
/// Cards that were found or drawn. They fall onto the table face down. A touch turns them over one after another, and further touches speed this up. Units that
/// the player gets for the first time are introduced.
/// </summary>
public sealed partial class DropViewController : LanguageUtil
{
    public enum DropPivot { Top, Center, Bottom }

    private const int cNextIndent = 5, Rows = 3;
    private const float cIconInterval = 150, cDropViewWait = 0.5f, cDropViewNext = 0.1f, cDropViewTime = 0.5f, LeastSeconds = 0.4f;

    public DropEffect cardPrefab;
    public DropIntroduction introduction;
    /// <summary>Says that a touch turns the cards over.</summary>
    [Optional] public SceneObject openHint;
    /// <summary>Says that a touch closes everything.</summary>
    [Optional] public SceneObject tapLabelObject;

    private readonly List<DropEffect> drops = [];
    private DropPivot pivot = DropPivot.Center;
    private bool listLock, firstExit, isSyncDropComplete, isLeft;
    private Action initializedCallback, exitCallback;
    private Func<IEnumerable<int>> raresCallback = static () => [];
    private Sequence sequence;

    private static bool isTouched => InputManager.getInstance != null && InputManager.getInstance.isTouch_End;

    // ---- called by the page -------------------------------------------------------------------------------------

    public void SetDropPivot(DropPivot pivot) => this.pivot = pivot;

    /// <summary>Whether a row is always as wide as five cards.</summary>
    public void SetListLock(bool isLocked) => listLock = isLocked;

    /// <summary>Whether everything ends after a single card that was introduced.</summary>
    public void SetFirstExit(bool isEnd) => firstExit = isEnd;

    /// <summary>Whether the cards wait on the table for <see cref="StartOpenTap"/>.</summary>
    public void SetSyncDropComplete(bool isWaiting) => isSyncDropComplete = isWaiting;

    /// <summary>Sets a function that returns the rarities of other units that will be introduced here.</summary>
    public void SetRaresCallback(Func<IEnumerable<int>> callback) => raresCallback = callback;

    /// <summary>Called after a last touch.</summary>
    public void SetExitCallback(Action callback) => exitCallback = callback;

    public bool IsWaitDropComplete { get; private set; }
    public bool IsEnd { get; private set; }

    public List<DropEffect> GetDrops() => drops;

    /// <summary>The position after the last card.</summary>
    public Vector3 GetLastIconPosition() => PlaceOf(drops.Count);

    /// <summary>
    /// Shows what the last battle or draw has brought. If it has already started, it continues. If the player comes back after the last touch, it starts again.
    /// </summary>
    public void Initialize()
    {
        if (isLeft) (sequence, isLeft, IsEnd) = (null, false, false);
        sequence ??= new Sequence(Tell());
    }

    public void StartOpenTap() => isSyncDropComplete = IsWaitDropComplete = false;

    public void Close() => Show(tapLabelObject, false);

    protected override void OnFrame() => sequence?.Step();

    // ---- sequence -----------------------------------------------------------------------------------------------

    private IEnumerator Tell()
    {
        Show(openHint, false);
        Show(tapLabelObject, false);
        IsEnd = false;
        yield return LoadCardEffect();
        yield return introduction.LoadEffects(ed.dropResultDataList.Where(static drop => drop.isFirst).Select(static drop => drop.unit.rare)
            .Concat(raresCallback()));
        Lay();
        initializedCallback?.Invoke();
        yield return Fall();
        IsWaitDropComplete = isSyncDropComplete;
        while (isSyncDropComplete) yield return null;
        if (drops.Count > 0) yield return AwaitTouch(openHint);
        foreach (var card in drops) yield return TurnOver(card);
        IsEnd = true;
        if (exitCallback == null) yield break;
        if (!firstExit || drops.Count != 1 || !drops[0].drop.isFirst) yield return AwaitTouch(tapLabelObject);
        isLeft = true;
        exitCallback();
        // The cards stay visible while the guide is still speaking in front of them.
        for (float shown = ed.isNowTutorialPlay ? 0 : 1; shown > 0; shown -= Time.unscaledDelta)
        {
            foreach (var card in drops) card.face.alpha = GameUtility.EaseInQuart(shown);
            yield return null;
        }
        sequence = null;
    }

    private void Lay()
    {
        foreach (var old in drops) Destroy(old.sceneObject);
        drops.Clear();
        var results = ed.dropResultDataList;
        int rows = RowsFor(results.Count);
        transform.localScale = ownScale * Math.Min(1, (float)Rows / rows);
        foreach (var result in results)
        {
            var card = cardPrefab.Copy(transform);
            drops.Add(card);
            card.Show(result);
        }
        for (int i = 0; i < drops.Count; i++) drops[i].transform.localPosition = PlaceOf(i);
    }

    private Vector3 ownScale => field == default ? field = transform.localScale : field;

    private static int RowsFor(int count) => Math.Max(1, (count + cNextIndent - 1) / cNextIndent);

    private Vector3 PlaceOf(int index)
    {
        float middle = listLock ? cNextIndent / 2 : (Math.Min(drops.Count, cNextIndent) - 1) / 2f;
        float above = pivot switch { DropPivot.Top => 0, DropPivot.Center => (RowsFor(drops.Count) - 1) / 2f, _ => RowsFor(drops.Count) };
        return new Vector3((index % cNextIndent - middle) * cIconInterval, (above - index / cNextIndent) * cIconInterval);
    }

    /// <summary>The cards fall one after another.</summary>
    private IEnumerator Fall()
    {
        float end = (drops.Count - 1) * cDropViewNext + cDropViewTime;
        for (float time = -cDropViewWait; time < end && drops.Count > 0; time += Time.unscaledDelta)
        {
            for (int i = 0; i < drops.Count; i++) drops[i].Fall(Math.Clamp((time - i * cDropViewNext) / cDropViewTime, 0, 1));
            yield return null;
        }
        foreach (var card in drops) card.Fall(1);
    }

    private IEnumerator TurnOver(DropEffect card)
    {
        bool isFirst = card.drop.isFirst;
        if (isFirst) introduction.Fetch(card.drop);
        Play(SE_Type.SE_CHAR_OPEN_AUDIO);
        PlayCardEffect(card.transform.localPosition, isFirst ? "new" : "");
        for (float time = 0; (time < LeastSeconds || isCardEffect) && (isFirst || !isTouched); time += Time.unscaledDelta)
        {
            card.HideSeal(time - fadeOutTime);
            if (!isFirst) card.ShowFace(time - iconTime);
            yield return null;
        }
        HideCardEffect();
        if (isFirst)
        {
            card.HideSeal();
            yield return introduction.Show();
        }
        card.ShowFace();
        yield return null; // a touch is for one card only
    }

    private static IEnumerator AwaitTouch(SceneObject hint)
    {
        Show(hint, true);
        do yield return null;
        while (!isTouched);
        Show(hint, false);
        yield return null;
    }

    private static void Show(SceneObject hint, bool isShown)
    {
        if (hint != null) hint.SetActive(isShown);
    }
}

[Offered]
public partial class DropViewController
{
    /// <summary>Called when the cards have their places.</summary>
    public void SetInitializedCallback(Action callback) => initializedCallback = callback;

    public void SetUnitDetailCallback(Action callback) => introduction.detailsOpened = callback;

    public bool IsUpdateStart => sequence != null;
    public DropPivot IsDropPivot => pivot;
    public bool IsListLock => listLock;
    public bool IsFirstExit => firstExit;
}
