using Net;
using static GameConfig;

/// <summary>Animations that show a unit's card: for training, and for all kinds of changes.</summary>
public sealed partial class MixUXcontroller
{
    private static ExternalData ed => ExternalData.instance;

    /// <param name="grade">The degree of success: 2 is great, 3 is the best.</param>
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

    /// <summary>Loads the cards before the animation starts, so that no card appears without its picture.</summary>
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
        var abr = ABRManager.instance; // runs the routines, since the owner may be inactive
        if (chara is { chara_id: not 0 })
            abr.StartRoutine(abr.LoadUnitCardTextureCoroutine(ed.GetUnit(chara.chara_id, BattleMode.Normal)?.cardImageId ?? 0, arrived));
        else arrived(null);
    }
}
