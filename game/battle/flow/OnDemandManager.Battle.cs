using Net;
using static GameConfig;

/// <summary>The assets of a battle: the figures of all units that may appear, their effects, and the field.</summary>
public static partial class OnDemandManager
{
    public enum SpriteAssetType { Sprite, Texture, Animation, Effect, CutIn, CriMovie, BgSprite, Gimmick }

    /// <summary>Returns the bundle that contains a part. Parts that belong together share a bundle.</summary>
    public static string GetSpriteAssetPath(SpriteAssetType type, string name) => type switch
    {
        SpriteAssetType.Sprite => $"sprite/unit/sprite/{name}",
        SpriteAssetType.Texture => $"sprite/unit/textures/{name}",
        SpriteAssetType.Animation => $"sprite/unit/mockanimations/{ABRManager.GetAnimationAssetBundleName(name)}",
        SpriteAssetType.Effect => $"sprite/effect/{ABRManager.GetSpriteAssetBundlePath(name, 5)}_effect",
        SpriteAssetType.CutIn => $"cutin/{ABRManager.GetSpriteAssetBundlePath(name, 5)}_cutin",
        SpriteAssetType.BgSprite => $"sprite/bg/sprite/{name}",
        SpriteAssetType.Gimmick => $"sprite/gimmick/{ABRManager.GetSpriteAssetBundlePath(name, 4)}_gimmick",
        SpriteAssetType.CriMovie => $"crimovie/{name}.bytes",
        _ => $"{type}/{name}",
    };

    /// <summary>Returns nothing once the battle has begun.</summary>
    private static partial IEnumerable<string> GetBattlePaths()
    {
        if (GameManager.instance != null && GameManager.instance.isAlreadyOndemand) return [];
        return GetBattleUnits().SelectMany(GetUnitAssetPaths).Concat(GetMissionAssetPaths()).Concat(GetUXSpriteAssetPath());
    }

    private static IEnumerable<string> GetUXSpriteAssetPath()
    {
        yield return ResourceManager.instance.GetLanguageUXSpriteAssetPath("System").ToLowerInvariant();
        if (ed.battleMode == BattleMode.League) yield return ResourceManager.instance.GetCommonUXSpriteAssetPath("ExItem").ToLowerInvariant();
    }

    private static IEnumerable<uint> GetBattleUnits()
    {
        var party = BattleInterruptedData.Load();
        return party.startUnits.Concat(party.startEnemies).Where(static chara => chara != null).Select(static chara => chara.chara_id).Distinct();
    }

    /// <summary>
    /// Downloads the assets of the chosen mission while the player is still preparing, to shorten the wait before the battle. Assets that are missing then are
    /// downloaded at its start.
    /// </summary>
    public static void FetchBattleAhead()
    {
        var team = (ed.getCurrentTeamCharaDatas ?? []).Select(static chara => chara?.chara_id ?? 0).Append(ed.userInfo.friendData?.chara_id ?? 0);
        ABRManager.instance.StartRoutine(FetchAhead(DataPageOnDemandCommon.Trim(GetAssetBundleAssetDatas(team.Distinct()
            .SelectMany(GetUnitAssetPaths).Concat(GetMissionAssetPaths())))));
    }

    private static partial IEnumerable<string> GetSkillViewPaths() => ed.skillViewerUnitData == null ? []
        : GetUnitAssetPaths(ed.skillViewerUnitData).Append(PictureOf(ResourceManager.TextureNamesType.MapObj, ed.playerParamInfo.skillViewBgId));

    private static IEnumerable<string> GetUnitAssetPaths(uint id) => ed.IsExistUnit(id) ? GetUnitAssetPaths(ed.GetUnit(id, BattleMode.Normal)) : [];

    private static IEnumerable<string> GetUnitAssetPaths(Unit unit)
    {
        bool isArena = ed.battleMode == BattleMode.PvP;
        uint[] own = isArena ? [unit.skillIdPvP, unit.sSkillIdPvP, unit.getBattleLimitedIdPvP()] : [unit.skillId, unit.sSkillId, unit.getBattleLimitedId()];
        var order = GameUtility.OrderCreate(unit, ed.GetAIData((int)unit.aiid).FindSkillIds().Concat(own).Select(static skill => ed.GetSkill(skill)));
        long[] motions = [order.mount_id, order.stand_id, order.move_id, order.attack_id, order.hit_id, order.chain_id, order.stand_exId, order.stand_sExId,
            order.stand_ssExId, order.stand_ssExId_2, .. order.ex_ids];
        return
        [
            GetSpriteAssetPath(SpriteAssetType.Sprite, $"{order.mock_id:D4}_mock"), GetSpriteAssetPath(SpriteAssetType.Texture, "common_unit"),
            GetSpriteAssetPath(SpriteAssetType.Texture, $"{order.sprite_id:D5}_unit"), GetSpriteAssetPath(SpriteAssetType.CutIn, $"{order.cutin_id:D5}"),
            .. motions.Where(static id => id >= 0).Select(static id => GetSpriteAssetPath(SpriteAssetType.Animation, $"{id:D10}")),
            .. order.ex_efs.Select(static id => GetSpriteAssetPath(SpriteAssetType.Effect, $"{id:D5}")),
            .. order.gimmickIds.Select(static id => GetSpriteAssetPath(SpriteAssetType.Gimmick, $"{id:D7}")), .. GetCriUnitAssetPaths(unit),
        ];
    }

    private static IEnumerable<string> GetMissionAssetPaths()
    {
        uint id = ed.missionId;
        if (ed.GetMissionInfo(id) is not { } mission) return [];
        var story = mission.talkEventId > 0 ? GetStoryPaths((uint)mission.talkEventId) : [];
        if (!ed.onDemandMissionDataList.TryGetValue(id, out var needs)) return story;
        var effects = ed.battleMode == BattleMode.League && ed.leagueParamData != null
            ? needs.gimmickIds.Concat(ed.leagueParamData.GetGimmickIds()) : needs.gimmickIds;
        return story.Concat(needs.enemyUnitIds.Distinct().SelectMany(static enemy => GetUnitAssetPaths((uint)enemy)))
            .Concat(needs.mapObjIds.Select(static thing => PictureOf(ResourceManager.TextureNamesType.MapObj, thing)))
            .Concat(needs.bgSpriteIds.Select(static piece => GetSpriteAssetPath(SpriteAssetType.BgSprite, $"{piece:D6}")))
            .Concat(effects.Select(static effect => GetSpriteAssetPath(SpriteAssetType.Gimmick, $"{effect:D7}")));
    }
}
