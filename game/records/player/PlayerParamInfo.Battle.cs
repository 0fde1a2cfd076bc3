public partial class PlayerParamInfo
{
    public float gridSize = 75;
    public float attrTwice = 1.5f, attrAlleviate = 0.5f, criticalRate = 1.5f;

    public float[] AtkUpRanks = [7 / 6f, 8 / 6f, 9 / 6f, 10 / 6f, 11 / 6f, 12 / 6f];
    public int[] BarrierRanks = [1000, 2000, 3000, 4000, 5000, 6000];
    public float[] SlipRanks = [0.01f, 0.02f, 0.03f];
    public float[] AtkDownRanks = [6 / 7f, 6 / 8f, 6 / 9f, 6 / 10f, 6 / 11f, 6 / 12f];
    public float[] ScapeGoatRanks = Twentieths(9), ResistRanks = Twentieths(9), ReliefRanks = Twentieths(20);
    public float[] SpdUpRanks = [1.1f, 1.2f, 1.3f, 1.4f, 1.5f], SpdDownRanks = [0.9f, 0.8f, 0.7f, 0.6f, 0.5f];
    public float[] AdvUpRanks = [1.1f, 1.2f, 1.3f, 1.4f, 1.5f], AttrKillerRanks = [1.1f, 1.2f, 1.3f, 1.4f, 1.5f];
    public float[] InvertHealRanks = [0.1f, 0.2f, 0.3f, 0.4f];
    public float[] CriticalRiseRanks = [1.1f, 1.2f, 1.3f, 1.4f], CriticalDamageRanks = [1.1f, 1.2f, 1.3f, 1.4f];
    public float BuildUpLimit = 0.5f;
    public int TurnHealLimit = 10000, ProtectMaxRank = 6;

    public int comboChakraLine = 10;
    public int maxBuffTurn = 99;
    public int skillMotionBack = 150;
    public float pointMarkerTime = 1.5f, stampTime = 2.5f;
    public bool isSendMarker = true;
    public int rndBuffChangeTurn = 3, rndDebuffChangeTurn = 3;
    public bool isFollowPlayer = true, isFollowEnemy = true;
    public int itemRangeTurn = 6;
    public int shakePower = 15360, shakeResist = 102, shakeSpring = 448;
    public int[] aspFrames;

    private static float[] Twentieths(int count) => Enumerable.Range(1, count).Select(step => step / 20f).ToArray();
}
