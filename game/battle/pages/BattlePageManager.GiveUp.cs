using static GameConfig;
using static TransitMode;

/// <summary>The window for giving up, with everything that the player would lose.</summary>
public partial class BattlePageManager
{
    [Serializable]
    public class GiveUpWindow
    {
        public UISprite bgSprite;
        public UnitDropIconList dropIconList;
        public UILabel titleLabel, detailLabel, yesLabel;
    }

    public GiveUpWindow GUP_Labels = new();

    public void OnClickGiveUpButton() => sm.Go(Battle_GiveUpConfirm);

    /// <summary>Whether the battle is lost and the player doesn't want to continue.</summary>
    private static bool isLost => battle.IsGameOver && !isHostDeciding;

    /// <summary>
    /// Ends the battle as lost if all units are defeated, otherwise as given up. If a guest leaves after a defeat, the decision stays with the host.
    /// </summary>
    public void OnClickGiveUpYesButton()
    {
        if (isLost) battle.GameOverExit();
        else battle.GameGiveUpExit();
    }

    public void OnClickGiveUpNoButton()
    {
        bool isTower = ed.battleMode == BattleMode.Tower;
        sm.Go(isTower && transitMode == Battle_Withdrawal ? Battle_Main : !isTower && isLost ? Battle_ContinueConfirm : Battle_Menu);
    }

    private sealed class PageBattleGiveUp(BattlePageManager manager, Transform root) : PageWindow(manager, root)
    {
        private const int Height = 530, RowHeight = 100, RowLength = 5, EmptyHeight = 400;

        private readonly GiveUpWindow data = manager.GUP_Labels;

        public override bool isOnTransitMode(TransitMode mode) => mode is Battle_GiveUpConfirm or Battle_GiveUp or Battle_Withdrawal;

        public override void Start()
        {
            base.Start();
            var (title, detail, yes) = ed.battleMode switch
            {
                BattleMode.League => ("system_404", "system_795", "common_name_133"),
                BattleMode.Tower => ("system_1196", "system_1197", "battle_retreat"),
                BattleMode.Multi when !isHost => ("system_404", "battle_guest_gives_up", "common_name_133"),
                BattleMode.Multi when MultiplayManager.instance.PlayerCountInRoom > 1 => ("system_404", "battle_host_gives_up", "common_name_133"),
                _ => ("system_404", "system_405", "common_name_133"),
            };
            data.titleLabel.text = ed.GetLanguageData(title);
            data.detailLabel.text = ed.GetLanguageData(detail);
            data.yesLabel.text = ed.GetLanguageData(yes);
            ShowDrops();
        }

        /// <summary>Shows what will be lost, and adapts the height of the window. In the league and in the tower, nothing is lost.</summary>
        private void ShowDrops()
        {
            bool isLost = ed.battleMode is not (BattleMode.Tower or BattleMode.League);
            var found = battle.dropRares.Select((count, i) => (rarity: ed.GetUnitDropIconRare(i), count))
                .Where(card => isLost && card is { rarity: > 0, count: > 0 }).ToList();
            data.bgSprite.height = found.Count == 0 ? EmptyHeight : Height + found.Count / RowLength * RowHeight;
            data.dropIconList.Init(found.ConvertAll(static card => card.rarity), found.ConvertAll(static card => card.count));
        }
    }
}
