/// <summary>An entry of an enemy set: a group of enemies that appears, or a command that delays the entries after it.</summary>
public class WaveInfo
{
    public enum Type { Unit, NoTarget, Boss, MBoss }

    public enum Command { WaitFrame = -1, WaitDestroyAll = -2, WaitDestroyWave = -3 }

    public bool enabled = true;
    /// <summary>A <see cref="Type"/>.</summary>
    public int type;
    /// <summary>The unit's id. Below 0, it is a <see cref="Command"/>.</summary>
    public int id;
    public uint level = 1;
    /// <summary>The number of enemies. For a boss, its hit points.</summary>
    public int count = 1;
    public int enterId = 1;
    public int aiType, rangeType, enterType;
    public bool rare;
    /// <summary>The parameter of a command.</summary>
    public int param;
    public int dropRate;
    /// <summary>The direction in which the enemies look. 5 means that it depends on where they enter.</summary>
    public int way = 5;
    public int bossId, bossParts;
    public bool poolPosition;
    public int changeMapBgId;

    public int GetEnemyType() => type;

    /// <summary>The names of the types, for developers.</summary>
    public static string[] GetTypeNames() => ["敵", "非敵", "ボス", "中ﾎﾞｽ"];

    public bool isTarget => type != (int)Type.NoTarget;

    public bool isBoss => type == (int)Type.Boss;

    public bool isMBoss => type == (int)Type.MBoss;

    public int GetCount() => isBoss ? 1 : count;

    public int GetBossHp() => count;

    public bool isCommand => id < 0;

    public int GetCommand() => id;

    public void SetCommand(Command command) => id = (int)command;

    public int GetWaitTurn() => param;

    public int GetWaitDestroyWaveId() => param;

    public WaveInfo Clone() => (WaveInfo)MemberwiseClone();
}
