using BattleCompute;
using BattleScript;
using Gimmick;
using RTPvPChamp;

/// <summary>A unit in battle. It owns its values, while its figure and its effects are created by the battle.</summary>
public partial class CharacterUnit : CharacterBase, ICalculateObject, BattleRuleController.IAttrAccessor, MarkerManager.IMarkerPoint
{
    protected GameManager gm;
    protected UnitSpriteCreate.OrderInfo _order;
    protected readonly Status status = new();
    private readonly GimmickResult _gRes = new();
    private readonly ComputeResult _computeResult = new();
    private BossBoostData _bossBoost = new();

    /// <summary>The normal attack, and the techniques. A player's unit has its skill, its secret art and its last resort here.</summary>
    protected readonly AttackParamInfo _attackInfo = new();
    protected readonly List<AttackParamInfo> _skillsInfo = [];

    private int _playerNumber;
    protected int _chakra;
    protected int _reactiveType;

    // ---- other units and field effects --------------------------------------------------------------------------

    protected IEnumerable<FieldBuff> _fieldEnumerator = [], _fieldEnumeratorEnemy = [];
    protected IEnumerable<CharacterUnit> _currentDeck, _enemyDeck;
    protected IEnumerable<IGimmick> _gimmicks = [];

    // ---- figure and effects -------------------------------------------------------------------------------------

    protected SpriteUnitController controller;
    /// <summary>The shadow: a copy of the figure that shows a planned move, or where a push would end.</summary>
    protected SpriteUnitController clone_unit;
    protected SpriteEffectController shadow, clone_shadow, standEf, rareEf, chakraEf, statusUpEf, statusDownEf, healEf;
    protected TextureString hudSprite;
    /// <summary>Shows its lasting effects, one after another.</summary>
    private SceneObject _buffEffect;
    protected UnitBattleGuage battleGauge;
    protected UnitBattleGuageFrame battleGaugeFrame;
    protected BattleComboSphere comboSphere;
    protected readonly List<SumiLine> sumiLines = [];

    protected bool changeAtkType, changeChakra, lastRiseUp, chainHit, isKillUpEffect, riseUpEffect, deadAction;
    /// <summary>Whether it is attacking, so that it is drawn in front of all others at the same height.</summary>
    protected bool isSkillMotion;
    protected bool isCurrentTarget, isBlowTag, blindEnabled, _enableSumiBlur, _isMounted, _isFieldMount;
    protected bool _mount = true;
    /// <summary>Whether the graphics of its lasting effects are visible.</summary>
    public bool buffVisible { get; set; } = true;

    protected Vector3 ctrlPos, dragStartPos;
    protected Vector2 _dir = new(1, 0), _viewPosition, _shadowPosition, pushDispVector;
    protected float pushDispT, standEndEfTime, _targetAreaWidth;
    /// <summary>New skill power that is still on its way to the gauge.</summary>
    protected readonly Queue<int> collects = [];
}
