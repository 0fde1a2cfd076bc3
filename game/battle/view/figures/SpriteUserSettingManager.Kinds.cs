/// <summary>Who hears the commands, and with what.</summary>
public static partial class SpriteUserSettingManager
{
    public enum HitType { Common, Hit, Slash, RareHit, RareSlash, Max }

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

    /// <summary>Whoever a command can reach: figures, effects, and field effects.</summary>
    public interface ICallObject
    {
        /// <summary>Whom the present motion acts on; null for nobody.</summary>
        ICallObject[] getTargets { get; }
        bool show { get; set; }
        /// <summary>The name of a voice; empty or "0" for none.</summary>
        string getVoice { get; }
        bool isRare { get; }
        /// <summary>Counts one hit of the motion, and tells whether it was the last.</summary>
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
        /// <summary>Takes a hit from a unit; true when it was shown.</summary>
        bool HitCallBack(CharacterUnit attacker, HitType type, string endLabel, bool isLast);
        bool HitMotionCallBack(HitType type, string endLabel, bool isLast);
        void SumiBlurOnCallback(SumiData data);
        void SumiBlurOffCallback();
        void SumiDamageSplashCallerCallback(SumiData data);
        void BossAnimationCallback(BossData data);
        void BossEnable(bool enable);
    }
}
