/// <summary>
/// Executes the commands that motions contain, such as "slash" or "se\nSE_211_swing_light". Semicolons separate several commands,
/// and line breaks separate the words of a command.
/// </summary>
public static partial class SpriteUserSettingManager
{
    public const char delimMulti = ';';
    public const float FpsInv = 1 / 60f;

    private static readonly char[] delim = ['\n', '\r'];

    /// <summary>What the commands do in the scene. Each callback is optional.</summary>
    public class UserDataCallback
    {
        public Action<string> hit, voice, se;
        /// <summary>Stops everything for a number of seconds.</summary>
        public Action<float> stop;
        /// <summary>The arguments are the distance, the speed and the seconds.</summary>
        public Action<float, float, float> shake, shakeVertical, shakeHorizon;
    }

    private static UserDataCallback callbacks;

    public static void SetUserDataCallback(UserDataCallback set) => callbacks = set;

    /// <summary>Called at the end of a scene.</summary>
    public static void Reset()
    {
        ResetUserDataDetail();
        callbacks = null;
    }

    /// <summary>An invalid command ends the commands of its moment, but not the motion.</summary>
    public static void SetUserTextCall(string text, ICallObject caller)
    {
        try
        {
            foreach (var command in SplitCommands(text)) CallCommand(command, caller);
        }
        catch (Exception mistake) when (mistake is FormatException or OverflowException) { Log.Error($"A motion can't say \"{text}\"", mistake); }
    }

    private static string[] SplitCommands(string text) => text.Split(delimMulti, StringSplitOptions.RemoveEmptyEntries);

    private static string[] SplitWords(string command) => command.Split(delim, StringSplitOptions.RemoveEmptyEntries);

    public static void CallCommand(string command, ICallObject caller)
    {
        if (SplitWords(command) is not [var word, .. var values]) return;
        switch (word.ToLowerInvariant())
        {
            case "hit": Strike("SE_27_hit_dageki_1", HitType.Hit, HitType.RareHit); break;
            case "slash": Strike("SE_26_hit_zangeki", HitType.Slash, HitType.RareSlash); break;
            case "stick": Strike("SE_24_kunai_hit", HitType.Slash, HitType.RareSlash); break;
            case "stomp": Strike("SE_29_hit_dageki_3", HitType.Hit, HitType.RareHit); break;
            case "hitplay": ForTargets(target => target.HitPlayCallBack(ParseString(values, 0), ParseFloat(values, 1), ParseFloat(values, 2))); break;
            case "blow": ForTargets(static target => target.BlowCallBack()); break;

            case "voice": SettingVoice(caller); break;
            case "se" when values.Length > 0: callbacks?.se?.Invoke(values[0]); break;
            case "stop": callbacks?.stop?.Invoke(Frames(values, 0)); break;
            case "shake": SettingShake(values); break;

            case "cutin": caller.CutInCallBack(); break;
            case "cutin_seven": caller.CutInSevenCallBack(); break;
            case "cri_1" or "cri_2" or "cri_3" or "cri_4": caller.CriMovieCallBack(word[^1] - '1'); break;
            case "ui_fadein": caller.UiFadeIn(); break;
            case "ui_fadeout": caller.UiFadeOut(); break;

            case "show": ForTargets(static target => target.show = true); break;
            case "hide": ForTargets(static target => target.show = false); break;
            case "reverse": ForTargets(static target => target.SetReverse(!target.GetReverse())); break;
            case "change": SettingChange(caller as SpriteUnitController); break;
            case "attach": SettingAttach(isOn: true); break;
            case "detach": SettingAttach(isOn: false); break;

            case "sumi": SettingSumi(GetSumiData(values), caller); break;
            case "boss": caller.BossAnimationCallback(GetBossData(values)); break;
            case "bossshow": ForTargets(static target => target.BossEnable(true)); break;
            case "bosshide": caller.BossEnable(false); break;
        }

        void Strike(string cue, HitType plain, HitType rare) => SettingDmg(values, caller, cue, caller.isRare ? rare : plain);

        void ForTargets(Action<ICallObject> call)
        {
            var targets = caller.getTargets;
            for (var i = (targets?.Length ?? 0) - 1; i >= 0; i--) call(targets[i]);
        }

        void SettingAttach(bool isOn)
        {
            if (caller is not SpriteUnitController carrier) return;
            foreach (var rider in caller.getTargets?.OfType<SpriteUnitController>() ?? []) rider.SetAttach(isOn ? carrier : null);
        }
    }

    /// <summary>A hit only counts if there is a target, and it is only heard if a target shows it.</summary>
    private static void SettingDmg(string[] values, ICallObject caller, string cue, HitType type)
    {
        if (caller.getTargets is not { } targets) return;
        var (endLabel, isLast, isShown) = (ParseString(values, 0), caller.isLastHit(), false);
        foreach (var target in targets)
        {
            isShown |= caller is SpriteUnitController figure
                ? target.HitCallBack(figure.owner, type, endLabel, isLast)
                : target.HitMotionCallBack(type, endLabel, isLast);
        }
        if (!isShown) return;
        callbacks?.hit?.Invoke(cue);
        if (isLast && caller is SpriteUnitController unit && unit.owner != null && unit.owner.techniqueCue is { } own) callbacks?.se?.Invoke(own);
    }

    private static void SettingVoice(ICallObject caller)
    {
        if (callbacks?.voice != null && caller.getVoice is not ("" or "0") and var voice) callbacks.voice(voice);
    }

    private static void SettingShake(string[] values)
    {
        var shake = ParseString(values, 3) switch { "up" => callbacks?.shakeVertical, "right" => callbacks?.shakeHorizon, _ => callbacks?.shake };
        shake?.Invoke(ParseFloat(values, 0), ParseFloat(values, 1), Frames(values, 2));
    }

    private static void SettingChange(SpriteUnitController figure)
    {
        if (figure == null) return;
        if (figure.owner != null) figure.owner.CallTransform();
        figure.ChangeNode(true);
        figure.SetNode();
    }

    private static void SettingSumi(SumiData data, ICallObject caller)
    {
        switch (data.command)
        {
            case SumiCommand.BlurOn: caller.SumiBlurOnCallback(data); break;
            case SumiCommand.BlurOff: caller.SumiBlurOffCallback(); break;
            case SumiCommand.DamageSplash: caller.SumiDamageSplashCallerCallback(data); break;
        }
    }
}
