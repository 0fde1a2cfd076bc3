using System.Collections;
using Net;
using static AudioManager;

/// <summary>
/// Somebody has grown, before the whole screen: teachers fly to their pupil, paper is folded anew, or a limit breaks. Then the figure
/// cheers under a great word. A tap goes on to the cheers, a second one to the end.
/// </summary>
public sealed class UnitCelebration : LanguageUtil
{
    /// <summary>The first three are lessons, by how well they went.</summary>
    public enum Occasion { Learned = 1, Great, Superb, NewForm, Glimmax, Returned, Unbound }

    private static readonly Dictionary<Occasion, string> Words = new()
    {
        [Occasion.Learned] = "word_learned", [Occasion.Great] = "word_great", [Occasion.Superb] = "word_superb", [Occasion.NewForm] = "word_new_form",
        [Occasion.Glimmax] = "word_glimmax", [Occasion.Returned] = "word_returned", [Occasion.Unbound] = "word_unbound",
    };

    private const float Reach = 330, Rest = 2.4f;
    private const int Scraps = 26;

    public Transform figure;
    public UITexture picture;
    public UISprite rays, glow, ring, flash, stroke, word, scrapTemplate;
    public List<UnitIconBase> teachers = [];

    private bool isHurried;
    private Routine show;

    public void OnClickHurry() => isHurried = true;

    /// <param name="before">Who it was; the same unit after a lesson.</param>
    /// <param name="taught">From whom it has learned.</param>
    public void Play(Occasion occasion, CharaData before, CharaData after, List<ExternalData.SelectUICharaData> taught, Action ended) =>
        show = StartRoutine(Show(occasion, before, after, taught, ended));

    public void Stop()
    {
        if (show != null) StopRoutine(show);
        show = null;
    }

    private IEnumerator Show(Occasion occasion, CharaData before, CharaData after, List<ExternalData.SelectUICharaData> taught, Action ended)
    {
        foreach (var hidden in (UIWidget[])[rays, glow, ring, flash, stroke, word, picture]) hidden.alpha = 0;
        foreach (var teacher in teachers) teacher.sceneObject.SetActive(false);
        Texture first = null, last = null;
        yield return ABRManager.instance.LoadUnitHomeTextureCoroutine(ImageOf(before), found => first = found);
        yield return ABRManager.instance.LoadUnitVictoryTextureCoroutine(ImageOf(after), found => last = found);
        isHurried = false;
        SetPicture(first);
        yield return Run(0.4f, part =>
        {
            picture.alpha = part;
            rays.alpha = 0.25f * part;
            figure.localScale = Vector3.one * (0.85f + 0.15f * part);
        });
        if (occasion <= Occasion.Superb) yield return Teach(taught);
        else if (occasion == Occasion.Unbound) yield return Strain();
        else yield return Fold(last);

        isHurried = false;
        SetPicture(last);
        (word.spriteName, figure.localRotation) = (Words[occasion], Quaternion.identity);
        word.MakePixelPerfect();
        StartRoutine(Scatter());
        yield return Run(0.7f, Cheer);
        yield return Run(Rest, part =>
        {
            rays.transform.localEulerAngles = new Vector3(0, 0, 20 + 30 * part);
            figure.localPosition = new Vector3(0, 24 * MathF.Abs(MathF.Sin(part * MathF.PI * 3)) * (1 - part));
        });
        ended();
    }

    private static int ImageOf(CharaData chara) => ed.GetUnit(chara.chara_id, GameConfig.BattleMode.Normal).cardImageId;

    private void SetPicture(Texture texture)
    {
        picture.mainTexture = texture;
        picture.enabled = texture != Texture.white;
    }

    // ---- what happens -------------------------------------------------------------------------------------------

    /// <summary>All stand around their pupil and fly to it, one after the other.</summary>
    private IEnumerator Teach(List<ExternalData.SelectUICharaData> taught)
    {
        var present = teachers.Take(taught.Count).ToList();
        for (int i = 0; i < present.Count; i++)
        {
            present[i].sceneObject.SetActive(true);
            present[i].EditUnitData(taught[i].chara_id);
        }
        yield return Run(0.45f, part => Arrange(present, i => Ease(part), 0));
        for (int next = 0; next < present.Count; next++)
        {
            Play(SE_Type.SE_ITEMGET_AUDIO);
            int flying = next;
            yield return Run(0.22f, part =>
            {
                Arrange(present, i => i < flying ? 0 : i == flying ? 1 - part * part : 1, flying + part);
                glow.alpha = 0.2f + 0.5f * (flying + part) / present.Count;
                figure.localScale = Vector3.one * (1 + 0.05f * MathF.Sin(part * MathF.PI));
            });
            present[next].sceneObject.SetActive(false);
        }
        foreach (var teacher in present) teacher.sceneObject.SetActive(false);
    }

    /// <param name="away">How far somebody is from the pupil, up to 1.</param>
    private static void Arrange(List<UnitIconBase> around, Func<int, float> away, float turn)
    {
        for (int i = 0; i < around.Count; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / around.Count + MathF.PI / 2 + turn * 0.12f);
            float share = away(i);
            around[i].transform.localPosition = new Vector3(cos * Reach * share, sin * Reach * 1.1f * share);
            around[i].transform.localScale = Vector3.one * (0.25f + 0.6f * share);
        }
    }

    /// <summary>Paper that turns faster and faster, until another side comes up.</summary>
    private IEnumerator Fold(Texture last)
    {
        Texture first = picture.mainTexture;
        Play(SE_Type.SE_QUAKE01A_AUDIO);
        const float turns = 5.5f;
        yield return Run(2, part =>
        {
            float turned = turns * part * part * 2;
            SetPicture((int)(turned + 0.5f) % 2 == 1 && part > 0.6f ? last : first);
            figure.localScale = new Vector3(Math.Max(0.03f, MathF.Abs(MathF.Cos(turned * MathF.PI))), 1 + 0.08f * part, 1);
            glow.alpha = part;
            rays.alpha = 0.25f + 0.4f * part;
            rays.transform.localEulerAngles = new Vector3(0, 0, 60 * part * part);
        });
    }

    /// <summary>Against something that gives way at last.</summary>
    private IEnumerator Strain()
    {
        Play(SE_Type.SE_QUAKE01A_AUDIO);
        yield return Run(1.5f, part =>
        {
            figure.localPosition = new Vector3(MathF.Sin(part * 90) * 14 * part, 0);
            figure.localScale = new Vector3(1 + 0.08f * part, 1 - 0.06f * part, 1);
            glow.alpha = part;
            ring.alpha = 0.8f;
            ring.transform.localScale = Vector3.one * (2.6f - 0.3f * part + 0.05f * MathF.Sin(part * 120));
        });
    }

    private void Cheer(float part)
    {
        if (part == 0) Play(SE_Type.SE_CHAR_OPEN_AUDIO);
        float landed = Math.Min(1, part * 2.5f), open = Ease(part);
        picture.alpha = 1;
        flash.alpha = 1 - Math.Min(1, part * 2);
        (ring.alpha, glow.alpha, rays.alpha) = (1 - part, 0.8f - 0.4f * part, 0.55f);
        ring.transform.localScale = Vector3.one * (0.5f + 4 * open);
        rays.transform.localEulerAngles = new Vector3(0, 0, 20 * part);
        float spring = MathF.Sin(part * MathF.PI * 3) * (1 - part);
        figure.localPosition = new Vector3(0, 70 * MathF.Abs(MathF.Sin(part * MathF.PI)) * (1 - part));
        figure.localScale = new Vector3(1 - 0.12f * spring, 1 + 0.16f * spring, 1);
        stroke.alpha = word.alpha = landed;
        stroke.transform.localScale = new Vector3(0.3f + 0.7f * landed, 1, 1);
        word.transform.localScale = Vector3.one * (2.2f - 1.2f * Ease(landed));
    }

    private IEnumerator Scatter()
    {
        var scraps = Enumerable.Range(0, Scraps).Select(_ => scrapTemplate.Copy(transform)).ToList();
        var flights = scraps.ConvertAll(static _ => (way: new Vector3(Dice.Range(-430f, 430f), Dice.Range(160f, 760f)), turn: Dice.Range(-500f, 500f)));
        for (float time = 0; time < 2.2f; time += Time.unscaledDelta)
        {
            for (int i = 0; i < scraps.Count; i++)
            {
                scraps[i].transform.localPosition = flights[i].way * time + new Vector3(0, 60 - 520 * time * time);
                scraps[i].transform.localEulerAngles = new Vector3(0, 0, flights[i].turn * time);
                scraps[i].alpha = Math.Min(1, 2.2f - time);
            }
            yield return null;
        }
        foreach (var scrap in scraps) Destroy(scrap.sceneObject);
    }

    // ---- time ---------------------------------------------------------------------------------------------------

    /// <summary>From 0 to 1; at once if the player is in a hurry.</summary>
    private IEnumerator Run(float seconds, Action<float> show)
    {
        for (float time = 0; time < seconds && !isHurried; time += Time.unscaledDelta)
        {
            show(time / seconds);
            yield return null;
        }
        show(1);
    }

    private static float Ease(float part) => 1 - (1 - part) * (1 - part) * (1 - part);

    private static void Play(SE_Type sound) => AudioManager.instance.SE_UI_play(sound, ed.getSEVolume, false);
}
