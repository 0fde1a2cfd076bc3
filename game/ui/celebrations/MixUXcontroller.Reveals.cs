using Net;
using static GameConfig;

/// <summary>What shows a unit's card: training, and every kind of change.</summary>
public sealed partial class MixUXcontroller
{
    private static ExternalData ed => ExternalData.instance;

    /// <param name="grade">How well it went: 2 is great, 3 is best.</param>
    public void PlaySuccessUX(int grade, Action end)
    {
        var reveal = sceneObject.GetOrAdd<MixSuccessUXManager>();
        reveal.SetGrade(grade);
        Play(reveal, null, end);
    }

    public void PlayEvolveUXConnect(EvolveType type, Action end)
    {
        switch (type)
        {
            case EvolveType.Evolve when ed.GetUnit(ed.selectCharaData.chara_id, BattleMode.Normal)?.rare > 6: PlayEvolveRare7UX(end); break;
            case EvolveType.Evolve or EvolveType.Exlimit: PlayEvolveUX(end); break;
            case EvolveType.Glimmax: PlayGlimmaxUX(true, end); break;
            case EvolveType.Revert: PlayGlimmaxUX(false, end); break;
        }
    }

    public void PlayEvolveUX(Action end) => Play(sceneObject.GetOrAdd<EvolveUXManager>(), ed.beforeAwakeCharaData, end);

    public void PlayEvolveRare7UX(Action end) => Play(sceneObject.GetOrAdd<EvolveRare7UXManager>(), ed.beforeAwakeCharaData, end);

    public void PlayGlimmaxUX(bool isAdvance, Action end)
    {
        var reveal = sceneObject.GetOrAdd<GlimmaxUXManager>();
        reveal.SetMode(isAdvance);
        Play(reveal, ed.beforeAwakeCharaData, end);
    }

    /// <summary>Its cards come first: nothing may appear without its picture.</summary>
    private void Play(RevealEffect reveal, CharaData before, Action end)
    {
        reveal.Await();
        Watch(reveal, end);
        LoadCard(before, old => LoadCard(ed.selectCharaData, now =>
        {
            if (reveal == null || currentPlayer != (IUXPlayer)reveal) return;
            reveal.StartPlay();
            if (old != null) reveal.SetBeforeCardTexture(old);
            if (now != null) reveal.SetAfterCardTexture(now);
        }));
    }

    private static void LoadCard(CharaData chara, Action<Texture> arrived)
    {
        var abr = ABRManager.instance; // the owner may be switched off
        if (chara is { chara_id: not 0 })
            abr.StartRoutine(abr.LoadUnitCardTextureCoroutine(ed.GetUnit(chara.chara_id, BattleMode.Normal)?.cardImageId ?? 0, arrived));
        else arrived(null);
    }
}
