using static GameConfig;

/// <summary>Shows the change of a unit in three sections: the start, the appearance and the result. A touch leads to the next section.</summary>
public abstract class RevealEffect : Component, MixUXcontroller.IUXPlayer
{
    protected enum Phase { StandBy, Sync, Start, Loop, Exit, End }

    private const string cSubFolder = "UX";

    private readonly Dictionary<string, SSController> templates = [];
    private readonly Texture[] cards = new Texture[2];
    private bool inputCreate;

    protected Phase phase { get; private set; }
    protected SSController effect { get; private set; }

    protected static ExternalData ed => ExternalData.instance;

    /// <summary>The name of the animation for the current change.</summary>
    protected abstract string file { get; }
    /// <summary>Whether there is one for each language.</summary>
    protected virtual bool hasWords => false;
    protected virtual ObjectLayer layer => ObjectLayer.AppMainLayer;

    public virtual bool isPlay => phase != Phase.End;
    [Offered]
    public bool isEnd => !isPlay;

    /// <summary>Called while the cards are still loading, so that the animation counts as playing.</summary>
    public void Await() => phase = Phase.Sync;

    public void StartPlay()
    {
        phase = Phase.Sync;
        inputCreate |= InputManager.getInstance == null;
        InputManager.Create();
        if (templates.ContainsKey(file)) PlayUX();
        else
        {
            var (wanted, abr) = (file, ABRManager.instance);
            abr.StartRoutine(hasWords ? abr.LoadLanguageUXSpriteCoroutine(wanted, cSubFolder, Receive)
                : abr.LoadCommonUXSpriteCoroutine(wanted, cSubFolder, Receive));

            void Receive(SSController found)
            {
                if (this == null) return;
                if (found != null) templates[wanted] = found;
                if (phase != Phase.Sync || wanted != file) return;
                if (found != null) PlayUX();
                else phase = Phase.End; // the caller continues without it
            }
        }
    }

    public void SetBeforeCardTexture(Texture card) => SetCard(0, card);

    /// <summary>The following page shows the same picture.</summary>
    public virtual void SetAfterCardTexture(Texture card)
    {
        SetCard(1, card);
        ed.SetSelectCharaTexture(card);
    }

    public void PlayUpdate()
    {
        var input = InputManager.getInstance;
        bool isNext = effect == null || effect.cachedSSYWPlayer.stop || (input != null && input.isTouch_End);
        switch (phase)
        {
            case Phase.Start when isNext: Play("loop", "result", Phase.Loop); break;
            case Phase.Loop when isNext: Play("result", "", Phase.Exit); break;
            case Phase.Exit: phase = Phase.End; break;
        }
    }

    public void End()
    {
        phase = Phase.StandBy;
        if (inputCreate) InputManager.Delete();
        inputCreate = false;
        if (effect != null) Destroy(effect.sceneObject);
        effect = null;
        Array.Clear(cards);
    }

    public void Stop() => End();

    public void Free() => End();

    /// <summary>Called when the new animation is loaded, before it starts.</summary>
    protected virtual void Prepare() { }

    protected void SetCard(int slot, Texture card)
    {
        cards[slot] = card;
        if (effect == null || card == null) return;
        effect.SetTexture(slot, card);
        effect.SetTextureScale(slot, MixUXcontroller.GetCardTextureScale(card));
    }

    protected override void OnDestroyed()
    {
        End();
        foreach (var template in templates.Values) template.Free();
        templates.Clear();
    }

    private void PlayUX()
    {
        if (effect != null) Destroy(effect.sceneObject);
        effect = templates[file].Copy(transform);
        effect.transform.localPosition = new Vector3(0, 0, -1);
        effect.SetLayer((int)layer);
        effect.SetRenderQueue(UIPanel.FindOrAdd(transform, sceneObject.layer).startingRenderQueue + 100);
        effect.OnStringEvent += MixUXcontroller.SpriteUserData;
        for (int slot = 0; slot < cards.Length; slot++) SetCard(slot, cards[slot]);
        Prepare();
        Play("", "loop", Phase.Start);
    }

    private void Play(string start, string end, Phase next)
    {
        var player = effect.cachedSSYWPlayer;
        (player.startLabel, player.endLabel) = (start, end);
        player.Play(null, 1, false);
        phase = next;
    }
}

/// <summary>The animation for a unit that evolves.</summary>
public class EvolveUXManager : RevealEffect
{
    protected override string file => "09_00003_kakusei";
}

/// <summary>The animation for units of the highest rarity.</summary>
public sealed class EvolveRare7UXManager : EvolveUXManager
{
    protected override string file => "09_00004_kakusei";
}

/// <summary>The animation for a unit that reaches its last form or returns from it.</summary>
public sealed class GlimmaxUXManager : RevealEffect
{
    private bool isAdvance;

    protected override string file => isAdvance ? "ux_00021_awakening_advance" : "ux_00023_awakening_recession";

    public override bool isPlay => phase < Phase.Exit;

    public void SetMode(bool advance) => isAdvance = advance;
}
