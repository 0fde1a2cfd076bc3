using BattleCompute;

/// <summary>The skill power for techniques: a skill costs one gauge, the others cost two.</summary>
public partial class CharacterUnit
{
    private int ChakraLimit => max_chakra * 2;

    private bool isChakraBind => buff.GetBuff(BuffType.ChakraBind).isActive;

    public virtual bool isUseChakra(UseAttackType type) =>
        type != UseAttackType.Attack && GetTechnique(type).id != 0 && (_chakra >= GetCost(type) || buff.isCounterWait);

    public Skill GetTechnique(UseAttackType type) => type switch
    {
        UseAttackType.Skill => skill,
        UseAttackType.Secret => secret,
        _ => limited,
    };

    private int GetCost(UseAttackType type) => type switch
    {
        UseAttackType.Attack => 0,
        UseAttackType.Skill => max_chakra,
        _ => ChakraLimit,
    };

    /// <summary>How much skill power the secret art still needs; 0 if there is no secret art.</summary>
    public int secretLack => secret.id == 0 ? 0 : Math.Max(0, GetCost(UseAttackType.Secret) - _chakra);

    /// <summary>Subtracts the cost of an attack that begins. Returns true if a bonus has reduced it.</summary>
    /// <param name="isCounter">Whether the attack is a counterattack.</param>
    public virtual bool ChakraConsumption(AttackParamInfo attack, bool isCounter)
    {
        var gains = ability.info;
        var cost = GetCost(attack.attackType);
        var (chance, reduced) = attack.attackType switch
        {
            UseAttackType.Attack => (0, 0),
            UseAttackType.Skill => (gains.consumeSkill, gains.consumeSCount),
            _ => (gains.consumeSecret, gains.consumeSSCount),
        };
        if (attack.compute.isExCounter())
        {
            var first = Math.Min(cost, attack.compute.isExCounterChakra());
            cost = isCounter ? cost - first : first;
        }
        var isReduced = gm.IsTurnRandCheck(chance);
        if (isReduced) cost = Math.Min(cost, reduced);
        if (_bossBoost.IsNoUseChakra()) return true;
        AddChakra(-cost);
        return isReduced;
    }

    /// <summary>Adds the skill power for a turn.</summary>
    public virtual void PileUpChakra() => AddChakra(status.GetPileUpChakra() * (_bossBoost.IsDoubleHealChakra() ? 2 : 1));

    /// <summary>The strongest technique that it can afford.</summary>
    public UseAttackType currentMaxType
    {
        get
        {
            for (var type = UseAttackType.Limited; type > UseAttackType.Attack; type--)
            {
                if (GetTechnique(type).id != 0 && _chakra >= GetCost(type)) return type;
            }
            return UseAttackType.Attack;
        }
    }

    /// <summary>Called when the unit is touched. Switches to its next attack, and returns true if the attack has changed.</summary>
    public bool UseAtkChange()
    {
        attackType = (UseAttackType)(((int)atkType + 1) % 4);
        if (changeAtkType && battleGaugeFrame != null) battleGaugeFrame.PushFrame();
        return changeAtkType;
    }

    // ---- gains and losses ---------------------------------------------------------------------------------------

    public void AddChakra(int value)
    {
        if (!alive || (value > 0 && isChakraBind)) return;
        _chakra = Math.Clamp(_chakra + value, 0, ChakraLimit);
        collects.Clear();
        if (max_chakra > 0) ShowChakra(_chakra);
        comboSphere?.UpdateValue(_chakra);
        changeChakra |= value != 0;
    }

    /// <summary>The gauge only shows it after <see cref="EmitComboChakra"/>.</summary>
    public bool AddHiddenChakra(int value)
    {
        if (value < 1 || !alive || isChakraBind) return false;
        for (; value > 0; value--)
        {
            _chakra = Math.Min(_chakra + 1, ChakraLimit);
            collects.Enqueue(_chakra);
        }
        return true;
    }

    public void EmitComboChakra(int value, Vector2 from)
    {
        if (comboSphere == null) return;
        int? last = null;
        for (; value > 0 && collects.TryDequeue(out var reached); value--) last = reached;
        if (last != null) comboSphere.Collect(last.Value, from);
    }

    public void ChakraMax()
    {
        if (!_isFieldMount)
        {
            AddChakra(ChakraLimit);
            return;
        }
        AddHiddenChakra(ChakraLimit);
        EmitComboChakra(ChakraLimit, ctrlPos);
    }

    public void TutorialChakraMax()
    {
        if (BattleTutorialManager.instance.isTutorial) AddChakra(ChakraLimit);
    }

    // ---- display ------------------------------------------------------------------------------------------------

    public void SetComboSphere(Func<BattleParticle> create) => comboSphere = new(create, this, ChakraCountStart);

    /// <summary>Called when new skill power has reached the gauge.</summary>
    private void ChakraCountStart(int count)
    {
        const float Pulse = 1.05f;
        if (battleGaugeFrame != null) battleGaugeFrame.MultiScaleFrame(Pulse);
        ShowChakra(Math.Min(count, _chakra));
        changeChakra = true;
    }

    public void UpdateChakraGauge()
    {
        ShowChakra(_chakra);
        comboSphere?.UpdateValue(_chakra);
        changeChakra = true;
    }

    private void ShowChakra(int value)
    {
        if (battleGauge != null) battleGauge.UpdateGauge(value);
    }

    /// <summary>The unit glows while it can afford a technique. A change is shown one frame later.</summary>
    private void UpdateChakraEffect()
    {
        if (!changeChakra && isPlayer) SwitchChakraEffect(!isChakraBind && isUseChakra(UseAttackType.Skill));
        if (chakraEf != null && chakraEf.isActive)
        {
            const float Behind = 0.1f;
            var waist = WaistPosition;
            chakraEf.transform.position = new(waist.x, controller.transform.position.y, waist.z);
            chakraEf.transform.localPosition -= new Vector3(0, 0, Behind);
        }
        changeChakra = false;
    }

    private void SwitchChakraEffect(bool isReady)
    {
        if (!isReady)
        {
            Remove(chakraEf);
            return;
        }
        if (chakraEf != null) return;
        chakraEf = chakraEffect?.Invoke();
        if (chakraEf == null) return;
        chakraEf.parentLink = controller;
        chakraEf.PlayEffect(true);
        chakraEf.SetActive(controller.isActive && !blindEnabled);
    }
}
