/// <summary>The receivers of the commands, and the data that they get.</summary>
public static partial class SpriteUserSettingManager
{
    public enum HitType { Common, Hit, Slash, RareHit, RareSlash, Max }

    /// <summary>The effect of each hit type.</summary>
    public static readonly string[] cHitEfNames =
        ["sys_0088_ren_effect", "sys_0020_hit_dageki", "sys_0021_hit_zangeki", "sys_0022_hit_rare_dageki", "sys_0023_hit_rare_zangeki"];

    public enum SumiCommand { BlurOn, BlurOff, DamageSplash }

    public enum BossCommand { Anim }

    /// <summary>An ink line.</summary>
    public class SumiData
    {
        public SumiCommand command;
        public int textureNo;
        public Color color = Color.white;
        public float startWidth = 1, endWidth = 1;
        public int splashMin, splashMax = 1;
        public float lengthMin = 100, lengthMax = 200;
    }

    /// <summary>A motion of a boss's picture.</summary>
    public class BossData
    {
        public BossCommand command;
        public string startLabel = "", endLabel = "";
    }

    /// <summary>An object that commands can affect: a figure, an effect or a field effect.</summary>
    public interface ICallObject
    {
        /// <summary>The targets of the current motion, or null.</summary>
        ICallObject[] getTargets { get; }
        bool show { get; set; }
        /// <summary>The name of a voice; empty or "0" for none.</summary>
        string getVoice { get; }
        bool isRare { get; }
        /// <summary>Counts a hit of the motion, and returns whether it was the last one.</summary>
        bool isLastHit();
        void SetReverse(bool reverse);
        bool GetReverse();
        void CutInSevenCallBack();
        void CutInCallBack();
        void CriMovieCallBack(int index);
        void UiFadeOut();
        void UiFadeIn();
        void BlowCallBack();
        void HitPlayCallBack(string endLabel, float start, float stop);
        /// <summary>Takes a hit from a unit. Returns whether it was shown.</summary>
        bool HitCallBack(CharacterUnit attacker, HitType type, string endLabel, bool isLast);
        bool HitMotionCallBack(HitType type, string endLabel, bool isLast);
        void SumiBlurOnCallback(SumiData data);
        void SumiBlurOffCallback();
        void SumiDamageSplashCallerCallback(SumiData data);
        void BossAnimationCallback(BossData data);
        void BossEnable(bool enable);
    }
}
