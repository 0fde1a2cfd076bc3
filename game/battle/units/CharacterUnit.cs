using BattleCompute;
using BattleScript;
using Gimmick;
using RTPvPChamp;

/// <summary>A unit in battle. Its values belong to it, its looks are made by the battle and handed to it.</summary>
public partial class CharacterUnit : CharacterBase, ICalculateObject, BattleRuleController.IAttrAccessor, MarkerManager.IMarkerPoint
{
    protected GameManager gm;
    protected UnitSpriteCreate.OrderInfo _order;
    protected readonly Status status = new();
    private readonly GimmickResult _gRes = new();
    private readonly ComputeResult _computeResult = new();
    private BossBoostData _bossBoost = new();

    /// <summary>The normal attack, and the techniques: for a player's unit the skill, the secret and the limited one.</summary>
    protected readonly AttackParamInfo _attackInfo = new();
    protected readonly List<AttackParamInfo> _skillsInfo = [];

    private int _playerNumber;
    protected int _chakra;
    protected int _reactiveType;

    // ---- whom it meets ------------------------------------------------------------------------------------------

    protected IEnumerable<FieldBuff> _fieldEnumerator = [], _fieldEnumeratorEnemy = [];
    protected IEnumerable<CharacterUnit> _currentDeck, _enemyDeck;
    protected IEnumerable<IGimmick> _gimmicks = [];

    // ---- its looks ----------------------------------------------------------------------------------------------

    protected SpriteUnitController controller;
    /// <summary>Its shadow, which walks ahead while a player chooses.</summary>
    protected SpriteUnitController clone_unit;
    protected SpriteEffectController shadow, clone_shadow, standEf, rareEf, chakraEf, statusUpEf, statusDownEf, healEf;
    protected TextureString hudSprite;
    /// <summary>Tells of its lasting effects, one after another.</summary>
    private SceneObject buffEffect;
    protected UnitBattleGuage battleGauge;
    protected UnitBattleGuageFrame battleGaugeFrame;
    protected BattleComboSphere comboSphere;
    protected readonly List<SumiLine> sumiLines = [];

    protected bool changeAtkType, changeChakra, lastRiseUp, chainHit, isKillUpEffect, riseUpEffect, deadAction;
    /// <summary>It strikes, and stands before all others at its height.</summary>
    protected bool isSkillMotion;
    protected bool isCurrentTarget, isBlowTag, blindEnabled, _enableSumiBlur, _isMounted, _isFieldMount;
    protected bool _mount = true;
    /// <summary>The looks of its lasting effects show.</summary>
    public bool buffVisible { get; set; } = true;

    protected Vector3 ctrlPos, dragStartPos;
    protected Vector2 _dir = new(1, 0), _viewPosition, _shadowPosition, pushDispVector;
    protected float pushDispT, standEndEfTime, _targetAreaWidth;
    /// <summary>Gains of skill power that are still on their way to the gauge.</summary>
    protected readonly Queue<int> collects = [];
}
