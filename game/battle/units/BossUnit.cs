using Gimmick;

/// <summary>The picture of a boss. It appears, looks worse the more its body is hurt, and disappears.</summary>
public partial class BossUnit(BossBase.Camp camp, int warningHpRate, int dangerHpRate) : BossBase(camp, warningHpRate, dangerHpRate)
{
    public enum Phase { None, Appear, Idle, Warning, Danger, Dead, Destroy, Sync }

    private const int None = -1, Whole = 100;

    private readonly FlashEffect flash = new();
    private readonly ShakeEffect shake = new();

    public Phase phase { get; private set; }
    public int bossId => bossUnits.Count == 0 ? None : bossUnits[0].bossId;

    private SpriteEffectController picture => bossMapObj == null ? null : bossMapObj.spriteController;

    // ---- parts --------------------------------------------------------------------------------------------------

    public void AddCharacterUnit(CharacterUnit unit)
    {
        bossUnits.Add(unit);
        if (picture != null) unit.LinkController(picture);
    }

    public int bodyHp => Body.Sum(unit => unit.hp);
    public int maxBodyHp => Body.Sum(unit => unit.maxHp);
    /// <summary>In percent; 0 only if nothing is left. Without a body, the boss can't be hurt.</summary>
    public int bodyHpRate => maxBodyHp == 0 ? Whole : Math.Max(bodyHp * Whole / maxBodyHp, bodyHp > 0 ? 1 : 0);

    private IEnumerable<CharacterUnit> Body => bossUnits.Where(unit => unit != null && unit.bossParts == Parts.Body);

    // ---- appearance ---------------------------------------------------------------------------------------------

    public void SetBossMapObj(MapObjSort mapObject)
    {
        bossMapObj = mapObject;
        ActivateBossMapObj(false);
    }

    public void ActivateBossMapObj(bool isShown)
    {
        if (bossMapObj != null) bossMapObj.sceneObject.SetActive(isShown);
    }

    public void Enable(bool isSeen)
    {
        if (bossMapObj != null) bossMapObj.show = isSeen;
    }

    public bool IsBossEvent() => phase is Phase.Appear or Phase.Dead;

    public bool IsAnimPlaying() => picture != null && picture.isPlay;

    public void ChangePhase(Phase next)
    {
        if (next == phase) return;
        phase = next;
        if (next is Phase.Appear or Phase.Destroy) ActivateBossMapObj(next == Phase.Appear);
        if (next is Phase.None or Phase.Destroy or Phase.Sync || picture == null) return;
        picture.PlayEffect($"{next}Start", $"{next}End", loop: next is not (Phase.Appear or Phase.Dead), false);
    }

    /// <summary>Plays an animation in sync with one of its parts.</summary>
    public void PlaySyncAnim(string startLabel, string endLabel, SpriteController part)
    {
        if (picture == null) return;
        picture.SetSyncPlayer(part);
        picture.PlayEffect(startLabel, endLabel);
        ChangePhase(Phase.Sync);
    }

    public void ResetSyncParent()
    {
        if (picture != null) picture.ResetSyncPlayer();
    }

    public void Flash(Color color, int frames) => flash.Set(color, frames);

    public void SafeShakeRight(float width, int count, int frames) => shake.Set(new(width, 0), new(count, 0), frames);

    // ---- updates ------------------------------------------------------------------------------------------------

    public void Update()
    {
        ChangePhase(NextPhase());
        if (shake.isTime)
        {
            shake.Update();
            if (picture != null) picture.transform.localPosition = shake.result;
        }
        if (!flash.isTime) return;
        flash.Update();
        if (picture != null) picture.addColor = flash.result;
    }

    /// <summary>It never looks better again.</summary>
    private Phase NextPhase()
    {
        switch (phase)
        {
            case Phase.Appear when !IsAnimPlaying(): return Phase.Idle;
            case Phase.Dead when !IsAnimPlaying(): return Phase.Destroy;
            case Phase.Sync when !IsAnimPlaying():
                ResetSyncParent();
                return Phase.Idle;
            case Phase.Idle or Phase.Warning or Phase.Danger:
                var rate = bodyHpRate;
                if (rate < 1) return Phase.Dead;
                if (rate <= dangerHpRate) return Phase.Danger;
                return rate <= warningHpRate && phase == Phase.Idle ? Phase.Warning : phase;
            default: return phase;
        }
    }
}

[Offered]
public partial class BossUnit
{
    public void SetFlash(Color color, float seconds) => flash.Set(color, seconds / Gimmick.Utility.fpsInv);

    /// <param name="speed">The number of swings over the whole time.</param>
    public void SetShake(Vector2 width, Vector2 speed, float seconds) => shake.Set(width, speed, seconds / Gimmick.Utility.fpsInv);
}
