using static BossBoost;

namespace BattleCompute;

/// <summary>A lasting effect on a unit, good or bad.</summary>
public interface IBuff
{
    BuffType buffType { get; }

    // ---- properties of its kind ---------------------------------------------------------------------------------

    /// <summary>The effect that a resistance protects from. Other effects return their own type.</summary>
    [Offered]
    BuffType resist => Kind.resist ?? buffType;
    /// <summary>Whether it lasts for a time instead of turns, in modes that measure time.</summary>
    bool isTimer => Kind.isTimer;
    bool isFine => Kind.isFine;
    /// <summary>Whether it can be given again while it is active.</summary>
    bool isAppend => Kind.isAppend;
    string label => Kind.label;
    string icon => Kind.icon;
    string effect => Kind.effect;
    ImmuneType immune => Kind.immune;
    /// <summary>Whether parts of a boss can have it.</summary>
    bool bossValid => Kind.bossValid;

    private BuffKind Kind => BuffKind.Of(buffType);

    // ---- state --------------------------------------------------------------------------------------------------

    float Timer { get; set; }
    int getTurn { get; }
    bool isActive { get; }
    [Offered]
    bool isInstant { get; }
    [Offered]
    int getInstant { get; }
    bool isTurnOnly { get; }
    /// <summary>The name with the current strength.</summary>
    string statusText => label;
    int getInt { get; }
    /// <summary>The effective rate or amount.</summary>
    float getFloat { get; }
    /// <summary>The highest rank or amount.</summary>
    [Offered]
    int limit => 0;
    /// <summary>Only used by changes of the attribute, to draw a random one.</summary>
    bool expand { get; set; }

    void Reflect(MileStoneAccessor.MileStone record);
    void SetInstant(int value);
    void TurnDecrement();
    /// <summary>Ends the effect. Returns true if it was still active.</summary>
    bool Reset();
    void SubValue(int amount);
    void CleanUp();
    /// <summary>Returns true if the effect counts as given.</summary>
    bool Add(int value, int turn);
}
