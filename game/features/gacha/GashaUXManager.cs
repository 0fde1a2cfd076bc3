using System.Collections;

/// <summary>
/// A letter in the night. The player pulls its cord until the seal breaks; the more cranes fly out, the rarer is somebody who has written.
/// Then everybody's own letter comes, in the colour of his rarity.
/// </summary>
public sealed class GashaUXManager : LanguageUtil
{
    private const int Ways = 4, LettersInRow = 5;

    /// <summary>How far the cord gives, and how fast it goes back in a second.</summary>
    private const float Reach = 200, Return = 3.33f;

    public Transform letter, pull, letters;
    public UISprite cord, seal, sealLeft, sealRight, flap, flapOpen, beam;
    public SceneObject hint, hanging;
    public List<UISprite> cranes = [];
    public UITexture letterPrefab;

    private readonly List<UITexture> shown = [];
    private Sequence show;
    private float pulled;
    private bool canSkip;

    private static InputManager input => InputManager.getInstance;

    /// <summary>All letters are there, or the player didn't want to wait.</summary>
    public bool isEnd { get; private set; }

    public void StartPlay()
    {
        (isEnd, canSkip, pulled) = (false, false, 0);
        int rarest = ed.dropResultDataList.Select(static drop => drop.unit.rare).DefaultIfEmpty(1).Max();
        var specs = ed.playerParamInfo.GashaSpecList;
        var spec = specs.Take(Math.Max(rarest, 1)).LastOrDefault(static spec => spec.All > 0) ?? new GashaSpec();
        show = new Sequence(Tell(spec.GetSpecType()));
    }

    protected override void OnFrame()
    {
        if (show == null || isEnd) return;
        if (canSkip && input != null && input.isTouch_End) isEnd = true;
        else show.Step();
    }

    private IEnumerator Tell(int way)
    {
        Lay();
        hint.SetActive(true);
        yield return AwaitPull();
        hint.SetActive(false);
        Sound("SE_88_char_open");
        yield return Over(0.45f, Break);
        canSkip = true;
        // The last ways are those of the rarest.
        beam.color = way < Ways ? Color.white : new Color(1, 0.8f, 0.45f);
        yield return Over(0.35f, Open);
        for (int i = 0; i < Math.Min(way % Ways, cranes.Count); i++)
        {
            var crane = cranes[i];
            Sound("SE_2_menu_fix");
            yield return Over(0.5f, time => Fly(crane, time, cranes.IndexOf(crane) % 2 == 0 ? -1 : 1));
        }
        yield return Over(0.5f + 0.09f * shown.Count, Rise);
        yield return Over(0.9f, static _ => { });
        isEnd = true;
    }

    private void Lay()
    {
        foreach (var old in shown) Destroy(old.sceneObject);
        shown.Clear();
        foreach (var drop in ed.dropResultDataList)
        {
            var own = letterPrefab.Copy(letters);
            shown.Add(own);
            own.alpha = 0;
            StartRoutine(ABRManager.instance.LoadGashaLetterTextureCoroutine(Math.Clamp(drop.unit.rare - 1, 1, 6), picture => own.mainTexture = picture));
        }
        foreach (var part in (UISprite[])[sealLeft, sealRight, beam, .. cranes]) part.alpha = 0;
        (seal.alpha, flap.transform.localScale, flapOpen.transform.localScale) = (1, Vector3.one, new Vector3(1, 0, 1));
        hanging.SetActive(true);
        Pull(0);
    }

    // ---- the cord -----------------------------------------------------------------------------------------------

    private IEnumerator AwaitPull()
    {
        float caught = 0;
        while (true)
        {
            if (input == null || input.isTouch_None) pulled = Math.Max(0, pulled - Return * Time.delta);
            else if (input.isTouch_Touch) caught = input.TouchPos.y - Reach * pulled;
            else if (input.isTouch_End && pulled >= 1) yield break;
            else pulled = Math.Clamp((input.TouchPos.y - caught) / Reach, 0, 1.2f);
            Pull(pulled);
            yield return null;
        }
    }

    private void Pull(float share)
    {
        pull.localPosition = pull.localPosition with { y = -share * Reach * 0.7f };
        cord.height = (int)(cordLength + share * Reach * 0.7f);
        letter.localEulerAngles = new Vector3(0, 0, share * MathF.Sin((float)Time.unscaledNow * 40) * 1.6f);
    }

    private int cordLength => field == 0 ? field = cord.height : field;

    // ---- what comes of it ---------------------------------------------------------------------------------------

    private void Break(float time)
    {
        letter.localEulerAngles = Vector3.zero;
        hanging.SetActive(false);
        seal.alpha = 0;
        foreach (var (half, side) in new[] { (sealLeft, -1), (sealRight, 1) })
        {
            half.alpha = 1 - time * time;
            half.transform.localPosition = seal.transform.localPosition + new Vector3(side * (20 + 190 * time), 120 * time - 420 * time * time);
            half.transform.localEulerAngles = new Vector3(0, 0, -side * 70 * time);
        }
    }

    private void Open(float time)
    {
        flap.transform.localScale = new Vector3(1, Math.Max(0, 1 - 2 * time), 1);
        flapOpen.transform.localScale = new Vector3(1, Math.Max(0, 2 * time - 1), 1);
        beam.alpha = Math.Max(0, 2 * time - 1);
    }

    private static void Fly(UISprite crane, float time, int side)
    {
        crane.alpha = Math.Min(1, 4 * time) * Math.Min(1, 4 - 4 * time);
        crane.transform.localPosition = new Vector3(side * 330 * time, 40 + 520 * time * (1.4f - 0.4f * time));
        crane.transform.localScale = new Vector3(side * (0.5f + time), 0.5f + time, 1);
    }

    private void Rise(float time)
    {
        float seconds = time * (0.5f + 0.09f * shown.Count);
        for (int i = 0; i < shown.Count; i++)
        {
            float own = GameUtility.EaseOutQuart(Math.Clamp((seconds - 0.09f * i) / 0.5f, 0, 1));
            shown[i].alpha = Math.Min(1, own * 3);
            shown[i].transform.localPosition = Vector3.Lerp(Vector3.zero, PlaceOf(i), own);
            shown[i].transform.localScale = Vector3.one * (shown.Count == 1 ? 2 * own : own);
        }
    }

    private Vector3 PlaceOf(int number)
    {
        int inRow = Math.Min(shown.Count - number / LettersInRow * LettersInRow, LettersInRow);
        return new Vector3((number % LettersInRow - (inRow - 1) / 2f) * 142, 470 - number / LettersInRow * 112);
    }

    private static IEnumerator Over(float seconds, Action<float> pose)
    {
        for (float time = 0; time < seconds; time += Time.delta)
        {
            pose(time / seconds);
            yield return null;
        }
        pose(1);
    }

    private static void Sound(string name) => AudioManager.instance.SEPlay(name, ed.getSEVolume, false);
}
