using Net;
using static GameConfig;

/// <summary>An opponent to choose: another player's team, or a phantom. Phantoms are explained before the first battle against one of their rank.</summary>
public sealed class ArenaEnemyDeck : LanguageUtil
{
    public UnitIconBase unitIconBase;
    public UILabel nameLabel, rankLabel, pointLabel, victoryLabel, phantomNameLabel, rewardNameLabel, rewardPointLabel, escapeNameLabel, limitNumLabel;
    /// <summary>Shown for players, or for phantoms.</summary>
    public SceneObject pvpData, phantomData;
    public UISprite charaBarSprite, iconEffectSprite;
    public PhantomInfoButton pInfoButton;

    /// <summary>Null for a player.</summary>
    private ArenaPhantomData phantom;

    public PvPOopponentData opponentData { get; private set; } = new();

    public void SetEnemyDeck(PvPOopponentData opponent)
    {
        Begin(opponent, null);
        unitIconBase.EditUnitData(new CharaData(opponent), isCollider: true, isLongPress: true, isCPU: true);
        nameLabel.text = opponent.player_name;
        rankLabel.text = ed.GetPlaceText((long)opponent.ranking);
        pointLabel.text = ed.GetLanguageData("system_664", opponent.pvp_point);
        victoryLabel.text = "+" + ed.GetLanguageData("system_664", Raise(ArenaPoints.ForVictory(ed.getPlayerPvPPoint, opponent.end_point)));
    }

    /// <summary>Applies campaigns that give more points.</summary>
    private static uint Raise(uint points) => (uint)(points * ed.GetPvPCampaigns().GetValueOrDefault(PvPCampaignType.GetPointCampaign, 1));

    /// <param name="battles">The number of battles after which the phantom leaves.</param>
    public void SetPhantomDeck(ArenaPhantomData phantom, int battles)
    {
        Begin(new PvPOopponentData { player_id = phantom.phantomId, player_name = phantom.GetUserName(ed.language) }, phantom);
        unitIconBase.EditUnitData(new CharaData(phantom.chara_id[0]) { chara_level = phantom.chara_level[0] }, isCPU: true);
        unitIconBase.statusBgSprite.sceneObject.SetActive(false);
        if (ed.GetUnit(phantom.eStatus_id[0], BattleMode.Normal).attr is > 0 and var attribute)
            unitIconBase.iconTypeSprite1.spriteName = mainAttrIconLargeNameList[attribute];
        phantomNameLabel.text = ed.GetLanguageData("common_name_880", PhantomRankNameAddColorDictionary[phantom.phantomRank]);
        (rewardNameLabel.text, escapeNameLabel.text) = (ed.GetLanguageData("common_name_862"), ed.GetLanguageData("common_name_866"));
        rewardPointLabel.text = ed.GetLanguageData("system_664", Raise(phantom.winPvPPoint));
        limitNumLabel.text = ed.GetLanguageData("arena_phantom_stays", battles);
        charaBarSprite.spriteName = PhantomConfirmBarDictionary[phantom.phantomRank];
        iconEffectSprite.spriteName = PhantomConfirmIconEffectDictionary[phantom.phantomRank];
        pInfoButton.SetButtonParam(true, OpenConfirmPhantomInfoDialog);
    }

    private void Begin(PvPOopponentData opponent, ArenaPhantomData phantom)
    {
        (opponentData, this.phantom) = (opponent, phantom);
        sceneObject.SetActive(true);
        pvpData.SetActive(phantom == null);
        phantomData.SetActive(phantom != null);
        iconEffectSprite.sceneObject.SetActive(phantom != null);
    }

    public void OpenConfirmPhantomInfoDialog()
    {
        Play(SE_Type.SE_SELECT);
        if (phantom == null) return;
        ed.IsSawPhantomInfoDialog(phantom.phantomRank);
        ed.OpenPhantomInfoDialog([phantom], false);
    }

    public void OnClickArenaConfirm_StartBattleButton()
    {
        if (GetAbove<ArenaPageManager>().dataPageArenaConfirm.rollListAdviser.isRollListStatic) return;
        if (phantom != null && ed.IsSawPhantomInfoDialog(phantom.phantomRank)) OpenConfirmPhantomInfoDialog();
        else UIManager.instance.OnClickArenaConfirm_StartBattleButton(opponentData);
    }
}
