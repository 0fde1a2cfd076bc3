namespace BattleScript;

/// <summary>How an effect's argument was written: 3, +3, x3 or 3%.</summary>
public enum TextType { Normal, Plus, Multi, Percent }

public enum WhenType { None, HpLower }

/// <summary>The kinds of skills that can have a passive effect.</summary>
[Flags]
public enum PassiveType { None = 0, Field = 1, Buddy = 2, Ability = 4, Connect = 8, Full = 255 }

public enum ComHitType { Strengthen, Heal, Damage, SpecialDamage, Killer, Dispel, BadStatus, BadAttack, Chain, Gimmick, Change, None, Max }
