using Net;
using static CommonManager;
using static TransitMode;

/// <summary>The choice of an opponent. There are always three, and up to two of them are phantoms.</summary>
public partial class ArenaPageManager
{
    private static readonly uint[] PhantomOfPlace = [1, 2, 0];

    private PvPOopponentData[] _shaffledOpponentDatas = [];

    [Serializable]
    public class DataPageArenaConfirm
    {
        public ArenaPlayerDeckRollListAdviser rollListAdviser;
        public List<ArenaEnemyDeck> arenaEnemyDeck = [];
        /// <summary>Says when the next phantom comes.</summary>
        public SceneObject arenaPhatomCountDown;
        public UILabel countDownInfoLabel;
        public ArenaPhantomUXManager arenaUXManager;
    }

    public DataPageArenaConfirm dataPageArenaConfirm = new();

    private PageArenaConfirm pageArenaConfirm;

    /// <summary>The back key doesn't interrupt the entrance of phantoms.</summary>
    public override bool TakesBackKey() => dataPageArenaConfirm.arenaUXManager.sceneObject.isActiveSelf;

    public void ShaffleOpponentDatas()
    {
        _shaffledOpponentDatas = [.. ed.getOpponentDatas];
        Random.Shared.Shuffle(_shaffledOpponentDatas);
    }

    private sealed class PageArenaConfirm(ArenaPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataPageArenaConfirm data = manager.dataPageArenaConfirm;

        public override bool isOnTransitMode(TransitMode mode) =>
            mode is Arena_Confirm or Arena_ConfirmRecoverArenaPoint or Arena_ConfirmRecoverArenaPointJewelError;

        public override void Start()
        {
            base.Start();
            data.rollListAdviser.ResetAllItems();
            SetPhantomCountDownUI();
            ed.CheckPlayPvPPhantomCutInList();
            SetEnemyDeck();
        }

        public override void End()
        {
            base.End();
            data.arenaUXManager.StopUX();
        }

        /// <summary>Phantoms that have just come make an entrance.</summary>
        public void SetEnemyDeck()
        {
            var phantoms = ed.GetAllEncountPhantom() ?? [];
            var others = manager._shaffledOpponentDatas;
            var (next, pattern) = (0, ArenaPhantomUXManager.CutInPattern.None);
            for (int i = 0; i < data.arenaEnemyDeck.Count; i++)
            {
                var card = data.arenaEnemyDeck[i];
                if (phantoms.Find(phantom => phantom.phantom_rank == PhantomOfPlace[i]) is { } met && ed.GetPvPPhantomData(met.phantom_id) is { } phantom)
                {
                    card.SetPhantomDeck(phantom, met.escape_count);
                    if (ed.IsPlayPhantomCutIn(met))
                        pattern = pattern == 0 ? (ArenaPhantomUXManager.CutInPattern)met.phantom_rank : ArenaPhantomUXManager.CutInPattern.Mix_AB;
                }
                else if (others.Length == 0) card.sceneObject.SetActive(false);
                else card.SetEnemyDeck(others[next++ % others.Length]);
            }
            data.arenaUXManager.PlayCutIn(pattern);
        }

        private void SetPhantomCountDownUI()
        {
            var phantom = ed.GetPvPOpponentPhantom(1);
            data.arenaPhatomCountDown.SetActive(phantom != null);
            if (phantom == null) return;
            string name = ed.GetLanguageData("common_name_880", GameConfig.PhantomRankNameAddColorDictionary[1]);
            data.countDownInfoLabel.text = phantom.encount_count == 0 ? $"{name}{ed.GetLanguageData("common_name_864")}"
                : $"{name}{ed.GetLanguageData("common_name_863")}{ed.GetLanguageData("common_name_865", phantom.encount_count)}";
        }
    }

    public void OnClickArenaConfirm_ChangeOpponent()
    {
        ShaffleOpponentDatas();
        pageArenaConfirm.SetEnemyDeck();
    }

    // ---- restoring energy ---------------------------------------------------------------------------------------

    private sealed class PageArenaConfirmRecoverArenaPoint(ArenaPageManager manager) : PlainPage(manager, null, Arena_ConfirmRecoverArenaPoint, static () =>
        cm.OpenCommonDialog(CommonDialogType.PvPRecoveryConfirm, static close =>
        {
            close();
            if (ed.getPvPStamina >= GameConfig.PVP_STAMINA_MAX) TellAndReturn(ConfirmDialogType.PvPRecoveryFull);
            else if (ed.getPlayerJewel == 0) sm.Go(Arena_ConfirmRecoverArenaPointJewelError);
            else nm.PvPEnergy(static answer =>
            {
                switch ((StatusCode)answer.status_code)
                {
                    case StatusCode.OK: TellAndReturn(ConfirmDialogType.PvPStaminaRecoveryComplete); break;
                    case StatusCode.FullPvpEnergy: TellAndReturn(ConfirmDialogType.PvPRecoveryFull); break;
                    case StatusCode.Conflict: NetworkManager.TellOfNewData(); break;
                    default: sm.Go(Arena_Confirm); break;
                }
            });
        }, static close =>
        {
            close();
            sm.Go(Arena_Confirm);
        }));

    private static void TellAndReturn(ConfirmDialogType notice) => cm.OpenConfirmDialog(notice, static close =>
    {
        close();
        sm.Go(Arena_Confirm);
    });
}
