using static BossBoost;

namespace BattleCompute;

/// <summary>A lasting effect on a unit, good or bad.</summary>
public interface IBuff
{
    BuffType buffType { get; }

    // ---- what its kind says -------------------------------------------------------------------------------------

    /// <summary>What a resistance wards off; any other effect names itself.</summary>
    [Offered]
    BuffType resist => Kind.resist ?? buffType;
    /// <summary>Where time counts instead of turns, this one goes by time.</summary>
    bool isTimer => Kind.isTimer;
    bool isFine => Kind.isFine;
    /// <summary>It can be given anew while it runs.</summary>
    bool isAppend => Kind.isAppend;
    string label => Kind.label;
    string icon => Kind.icon;
    string effect => Kind.effect;
    ImmuneType immune => Kind.immune;
    /// <summary>Parts of a boss can have it.</summary>
    bool bossValid => Kind.bossValid;

    private BuffKind Kind => BuffKind.Of(buffType);

    // ---- how it stands ------------------------------------------------------------------------------------------

    float Timer { get; set; }
    int getTurn { get; }
    bool isActive { get; }
    [Offered]
    bool isInstant { get; }
    [Offered]
    int getInstant { get; }
    bool isTurnOnly { get; }
    /// <summary>The name with the present strength.</summary>
    string statusText => label;
    int getInt { get; }
    /// <summary>The rate or amount that counts.</summary>
    float getFloat { get; }
    /// <summary>The highest rank or amount.</summary>
    [Offered]
    int limit => 0;
    /// <summary>A switch that only a changed attribute uses.</summary>
    bool expand { get; set; }

    void Reflect(MileStoneAccessor.MileStone record);
    void SetInstant(int value);
    void TurnDecrement();
    /// <summary>Ends it; true when it was still running.</summary>
    bool Reset();
    void SubValue(int amount);
    void CleanUp();
    /// <summary>True when it counts as given.</summary>
    bool Add(int value, int turn);
}
