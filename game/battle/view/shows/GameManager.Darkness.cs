/// <summary>
/// Darkens the field during a technique, and during a final blow. Objects on the map disappear, or turn grey if they belong to the background.
/// Bosses that are part of the map don't change.
/// </summary>
public partial class GameManager
{
    public void SkillBeginBlind()
    {
        SetBlind(true);
        foreach (var unit in GetAllUnits()) unit.BlindBegin();
        foreach (var gimmick in gimmicks) gimmick.BlindBegin();
    }

    public void SkillEndBlind()
    {
        SetBlind(false);
        foreach (var unit in GetAllUnits()) unit.BlindEnd();
        foreach (var gimmick in gimmicks) gimmick.BlindEnd();
    }

    private void SetBlind(bool isBlind)
    {
        blind = isBlind;
        if (process != null) process.blind = isBlind;
        foreach (var back in mapManager.mapObjBacks) Tint(back, isBlind ? GameUtility.cBlindColor : null);
        foreach (var standing in mapManager.mapObjSorts.Where(standing => !IsBoss(standing))) Darken(standing, isBlind);
        if (container.mapEffectFrontRoot != null) container.mapEffectFrontRoot.sceneObject.SetActive(!isBlind);
        ShowGimmickEffects(!isBlind);
        foreach (var item in FieldItems()) item.SetView(!isBlind);
        boostMng.SetActive(!isBlind);
    }

    public void FinishBeginBlind() => SetFinishBlind(true);

    public void FinishEndBlind() => SetFinishBlind(false);

    /// <summary>During a technique, objects that are already dark don't change.</summary>
    private void SetFinishBlind(bool isBlind)
    {
        if (!blind)
            foreach (var item in FieldItems()) item.SetViewFix(!isBlind);
        foreach (var standing in mapManager.mapObjSorts)
        {
            if (!IsBoss(standing)) { if (!blind) Darken(standing, isBlind); }
            else if (standing.format == MapObj.Format.Animation) standing.Pause(!isBlind);
        }
        ShowGimmickEffects(!isBlind);
        foreach (var gimmick in gimmicks)
        {
            if (isBlind) gimmick.BlindBegin();
            else gimmick.BlindEnd();
        }
    }

    private IEnumerable<BattleFieldItem> FieldItems()
    {
        foreach (var potion in itemMng) yield return potion;
        foreach (var card in cards) yield return card;
    }

    private static bool IsBoss(MapObjSort standing) => standing.layer is MapObj.Layer.FriendBoss or MapObj.Layer.FoeBoss;

    private static void Darken(MapObjSort standing, bool isBlind) =>
        Tint(standing, isBlind ? GameUtility.cBlindColor.WithAlpha(standing.isBackObj ? 1 : 0) : null);

    /// <summary>Null removes the colour.</summary>
    private static void Tint(MapObjSort standing, Color? color)
    {
        if (standing.format == MapObj.Format.Animation) standing.mulColor = color;
        else if (standing.objTexture != null) standing.objTexture.color = color ?? Color.white;
    }

    private void ShowGimmickEffects(bool show)
    {
        foreach (var standing in mapManager.mapObjGimmicks)
        {
            if (standing.effect != null) standing.effect.show = show;
        }
    }
}
