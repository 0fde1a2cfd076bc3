using System.Collections;
using static ExternalData;

/// <summary>
/// Introduces a unit that the player gets for the first time. It fills the screen, and a touch opens its details. From there, the player comes back to the same
/// place.
/// </summary>
public sealed class DropIntroduction : LanguageUtil
{
    private const string cDropFolder = "Drop";
    private const int cChrTexIndex = 1;
    private const float cOpenViewTime = 0.5f;

    public UILabel epithet, unitName;
    public UIWidget names;

    /// <summary>Called when a touch opens a unit's details.</summary>
    [NotKept] public Action detailsOpened;

    private readonly Dictionary<string, SSController> templates = [];
    private SSController effect;
    private DropResultData drop;
    private Texture card;
    private bool isFetched, isHere;

    /// <summary>Rarer units have larger effects. Except for the two lowest rarities, these contain texts.</summary>
    private static (string Name, bool HasWords) EffectOf(int rarity) => rarity switch
    {
        1 or 2 => ("12_03_end00", false),
        >= 3 and <= 6 => ($"12_03_end{rarity - 1:D2}", true),
        _ => ("12_03_end06", true),
    };

    /// <summary>Loads the introductions of some rarities in advance, so that there is no wait between the cards.</summary>
    public IEnumerator LoadEffects(IEnumerable<int> rarities)
    {
        foreach (int rare in rarities) yield return LoadEffect(rare);
    }

    private IEnumerator LoadEffect(int rare)
    {
        var (name, hasWords) = EffectOf(rare);
        if (templates.ContainsKey(name)) yield break;
        var abr = ABRManager.instance;
        yield return hasWords ? abr.LoadLanguageUXSpriteCoroutine(name, cDropFolder, Keep) : abr.LoadCommonUXSpriteCoroutine(name, cDropFolder, Keep);

        void Keep(SSController found)
        {
            if (found != null) templates[name] = found;
        }
    }

    /// <summary>Starts to load the unit that will be shown.</summary>
    public void Fetch(DropResultData drop)
    {
        (this.drop, isFetched) = (drop, false);
        ABRManager.instance.StartRoutine(Load(drop));
    }

    private IEnumerator Load(DropResultData wanted)
    {
        yield return LoadEffect(wanted.unit.rare);
        yield return ABRManager.instance.LoadUnitCardTextureCoroutine(wanted.unit.cardImageId, loaded => card = loaded);
        isFetched = wanted == drop;
    }

    /// <summary>Ends when the player has come back from the details.</summary>
    public IEnumerator Show()
    {
        while (!isFetched) yield return null;
        epithet.text = drop.unit.IsMaterialUnit() ? ed.GetLanguageData("material_use") : ed.GetUnitNameLanguageData(drop.unit.id);
        unitName.text = ed.GetUnitCodeNameLanguageData(drop.unit.id);
        sceneObject.SetActive(true);
        isHere = true;
        var bars = CommonManager.isInstance ? CommonManager.instance.CommonLayer : null;
        bool hadBars = bars != null && bars.isActiveSelf;
        if (hadBars) bars.SetActive(false); // they would cover the picture
        SystemTextManager.instance.SetDisable();
        AudioManager.Play("JG_1_feature_chara");
        Begin();
        yield return Arrive();
        Play("loop", "result", 0);
        for (float time = 0; time < cOpenViewTime; time += Time.unscaledDelta) yield return null;
        while (isHere)
        {
            if (InputManager.getInstance != null && InputManager.getInstance.isTouch_End)
            {
                if (ed.isNowTutorialPlay) isHere = false; // the guide continues here, so the details are skipped
                else OpenDetails();
            }
            yield return null;
        }
        if (effect != null) Destroy(effect.sceneObject);
        sceneObject.SetActive(false);
        if (hadBars) bars.SetActive(true);
    }

    private void Begin()
    {
        if (!templates.TryGetValue(EffectOf(drop.unit.rare).Name, out var template)) return;
        effect = template.Copy(transform);
        effect.SetLayer(sceneObject.layer);
        effect.SetRenderQueue(Get<UIPanel>().startingRenderQueue - 1); // the names are in front of it
        effect.OnStringEvent += MixUXcontroller.SpriteUserData;
        effect.SetTexture(cChrTexIndex, card);
        effect.SetTextureScale(cChrTexIndex, MixUXcontroller.GetCardTextureScale(card));
        Play("", "loop", 1);
    }

    private IEnumerator Arrive()
    {
        names.alpha = 0;
        while (effect != null && !effect.cachedSSYWPlayer.stop)
        {
            names.alpha = Math.Clamp(effect.cachedSSYWPlayer.getT * 6 - 2, 0, 1); // the unit has appeared after half of the animation
            yield return null;
        }
        names.alpha = 1;
    }

    private void Play(string start, string end, int count)
    {
        if (effect == null) return;
        var player = effect.cachedSSYWPlayer;
        (player.startLabel, player.endLabel) = (start, end);
        player.Play(null, count, false);
    }

    private void OpenDetails()
    {
        ed.SetSelectCharaTexture(card);
        ed.SetSelectCharaData(drop.charaData, drop.isExpress);
        detailsOpened?.Invoke();
        SceneManager.instance.Go(TransitMode.UnitDetail_Status_GetFirst);
    }

    /// <summary>The scene is disabled while the details are open.</summary>
    protected override void OnDisabled() => isHere = false;

    protected override void OnDestroyed()
    {
        foreach (var template in templates.Values) template.Free();
    }
}
