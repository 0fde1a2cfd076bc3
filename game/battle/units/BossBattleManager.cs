using static BossBase;

/// <summary>The bosses that consist of several units, one for each side.</summary>
public class BossBattleManager : SingleObject<BossBattleManager>
{
    /// <summary>Indexed by side; null if there is none.</summary>
    private readonly BossUnit[] bosses = new BossUnit[2];

    protected override void OnCreated()
    {
        SetInstance(this);
        if (GameManager.instance != null) transform.SetParent(GameManager.instance.transform);
    }

    public bool IsValidBoss(CharacterUnit unit) => unit.bossParts != Parts.Invalid && ExternalData.instance.bosses.ContainsKey(unit.bossId);

    /// <summary>Adds a unit to the boss of its side. The boss is created with its first part.</summary>
    /// <param name="isSkip">Whether it is already there.</param>
    public void CreateBoss(CharacterUnit unit, Camp camp, bool isSkip)
    {
        var boss = GetBossUnit(camp);
        if (boss != null && boss.bossId != unit.bossId) return;
        if (boss != null)
        {
            boss.AddCharacterUnit(unit);
            return;
        }
        var record = ExternalData.instance.bosses.GetValueOrDefault(unit.bossId) ?? new();
        boss = new(camp, record.warningHpRate, record.dangerHpRate);
        SetBossUnit(camp, boss);
        boss.SetBossMapObj(GameManager.instance.mapManager.GetBossMapObjSort(camp));
        boss.AddCharacterUnit(unit);
        if (isSkip) boss.ActivateBossMapObj(true);
        boss.ChangePhase(isSkip ? BossUnit.Phase.Idle : BossUnit.Phase.Appear);
    }

    public BossUnit GetBossUnit(Camp camp) => bosses[(int)camp];

    public void SetBossUnit(Camp camp, BossUnit boss) => bosses[(int)camp] = boss;

    /// <summary>Whether a boss is appearing or disappearing. The battle waits for this.</summary>
    public bool IsBossEvent() => bosses.Any(boss => boss != null && boss.IsBossEvent());

    /// <summary>Shows or hides the pictures of bosses. The attack of a normal unit doesn't show them again.</summary>
    public void Enable(bool enable, CharacterUnit by)
    {
        if (enable && by != null && !by.isBossParts) return;
        foreach (var boss in bosses) boss?.Enable(enable);
    }

    protected override void OnFrame()
    {
        foreach (var camp in Enum.GetValues<Camp>())
        {
            var boss = GetBossUnit(camp);
            boss?.Update();
            if (boss?.phase == BossUnit.Phase.Destroy) DestroyBoss(camp);
        }
    }

    public void DestroyBoss(Camp camp)
    {
        GetBossUnit(camp)?.Destroy();
        SetBossUnit(camp, null);
    }

    protected override void OnDestroyed()
    {
        foreach (var camp in Enum.GetValues<Camp>()) DestroyBoss(camp);
        base.OnDestroyed();
    }
}
