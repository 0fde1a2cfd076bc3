/// <summary>
/// Controls the time of a 2D animation. It plays between two labels, a number of times, and sends the commands that it passes. The time runs by itself, is set
/// by the caller, or follows another player. The clip player only shows the pose.
/// </summary>
public partial class SSYWPlayer : Component
{
    public const float FRAME_TIME = 1f / 30;

    public enum PlayType { Normal = 0, Lerp = 1, Sync = 2 }

    [Kept] private SSYWData _animeData;
    public string startLabel = "";
    public string endLabel = "";
    public int playCountOrder;
    public int offsetFrame;
    public float playSpeed = 1;

    private ClipPlayer _animator;
    private SSController _ctrl;
    private SSYWData.UserData[] _uds;
    private int _udLen = -1;
    private PlayType _type;
    private float _start, _end, _time, _lastTime, _lenInv;
    private float _lerpT = -1;
    private int _loopCount;
    private bool _init, _forceUpdate;

    private readonly List<SSYWPlayer> syncPlayers = [];
    private SSYWPlayer parentPlayer;

    public SSYWData animeData { get => _animeData; internal set => _animeData = value; }
    public bool pause { get; set; }
    public bool stop { get; private set; }
    public SSController ctrl { set => _ctrl = value; }
    public float getT => _time * _lenInv;

    /// <summary>Sets another clip. The parts are reset in the next frame.</summary>
    public Clip controller
    {
        set
        {
            if (_animator.clip == value) return;
            _init = true;
            _animator.clip = value;
        }
    }

    public void SetPlayType(PlayType type) => _type = type;
    public void SetLerpT(float t) => _lerpT = t;
    public void Stop() => stop = true;

    public void SetSyncParent(SSYWPlayer parent)
    {
        if (parent == parentPlayer) return;
        if (parentPlayer != null) parentPlayer.syncPlayers.Remove(this);
        parentPlayer = parent;
        if (parent != null && !parent.syncPlayers.Contains(this)) parent.syncPlayers.Add(this);
    }

    protected override void OnCreated()
    {
        _animator = sceneObject.GetOrAdd<ClipPlayer>();
        _animator.speed = 0;
        _animator.playsAtOnce = false;
        if (_animator.clip == null && _animeData != null) _animator.clip = _animeData.controller;
        SetUp();
    }

    private void SetUp()
    {
        if (_animeData == null || _animator.clip == null) return;
        _lenInv = _animeData.length != 0 ? 1 / _animeData.length : 0;
        _uds = _animeData.userdata;
        _udLen = _uds?.Length ?? 0;
    }

    /// <summary>Sets other data. Returns whether there is anything to play.</summary>
    public bool ChangeSSYWData(SSYWData data)
    {
        if (data != null && data != _animeData)
        {
            _animeData = data;
            controller = data.controller;
            SetUp();
        }
        return _animeData != null && _animator.clip != null;
    }

    /// <summary>Plays the given data, or the current data if null. With a count below 1 it loops endlessly.</summary>
    public void Play(SSYWData data, int count, bool randomStart)
    {
        playCountOrder = count;
        if (!ChangeSSYWData(data))
        {
            stop = true;
            return;
        }
        PlayStart();
        TimeSetUp(randomStart);
    }

    /// <summary>Plays a part of the time between the labels, given as shares from 0 to 1.</summary>
    public void Play(SSYWData data, int count, bool useFractions, float startFraction, float endFraction)
    {
        playCountOrder = count;
        if (!ChangeSSYWData(data))
        {
            stop = true;
            return;
        }
        PlayStart();
        if (useFractions)
        {
            float start = _start, span = _end - _start;
            _start = start + span * startFraction;
            _end = start + span * endFraction;
        }
        TimeSetUp(false);
    }

    private void PlayStart()
    {
        _animator.enabled = true;
        float start = _animeData.GetLabelTime(startLabel), end = _animeData.GetLabelTime(endLabel);
        _start = start < 0 ? 0 : start + offsetFrame * FRAME_TIME;
        _end = end < 0 ? _animeData.length : end;
        _loopCount = 0;
        pause = false;
        stop = false;
        _forceUpdate = true;
    }

    private void TimeSetUp(bool randomStart)
    {
        if (_type == PlayType.Lerp) _time = LerpTime();
        else if (_type == PlayType.Normal) _lastTime = _time = randomStart ? Dice.Range(_start, _end) : _start;
    }

    private float LerpTime() => _start + (_end - _start) * Math.Clamp(_lerpT, 0, 1);

    public void SeekHead()
    {
        _time = 0;
        _animator.Show(0);
    }

    public void Free()
    {
        if (_animeData != null) _animeData.Free();
    }

    protected override void OnFrame()
    {
        if (_init)
        {
            if (_ctrl != null) _ctrl.PartsInit();
            _init = false;
        }
        if (_animeData == null || stop || pause || _type == PlayType.Sync) return;

        if (_type == PlayType.Normal) Advance();
        else if (_type == PlayType.Lerp) _time = LerpTime();

        if (_time != _lastTime || _forceUpdate)
        {
            float lastCommand = RunCommands();
            if (lastCommand >= 0) _time = lastCommand; // this frame shows the pose at the time of the command
            _animator.Show(getT);
            _forceUpdate = false;
            _lastTime = _time;
        }
        for (int i = syncPlayers.Count - 1; i >= 0; i--)
        {
            if (syncPlayers[i] == null) syncPlayers.RemoveAt(i);
            else syncPlayers[i].SyncPlay(_time - _start, stop);
        }
    }

    private void Advance()
    {
        _time += Time.delta * playSpeed;
        if (_time < _end) return;
        if (playCountOrder >= 1 && _loopCount + 1 >= playCountOrder)
        {
            stop = true;
            _time = _end;
            return;
        }
        float over = _time - _end;
        _loopCount++;
        _time = over >= _animeData.length ? _start : _start + over;
    }

    /// <summary>Sends the commands since the last pose, each one frame after its time. Returns the time of the last one, or -1.</summary>
    private float RunCommands()
    {
        float last = -1;
        if (_udLen < 1 || _ctrl == null || _ctrl.OnStringEvent == null) return last;
        for (int i = 0; i < _udLen; i++)
        {
            float due = _uds[i].time + FRAME_TIME;
            if (_lastTime >= due || due > _time) continue;
            last = Math.Max(last, due);
            _ctrl.OnStringEvent?.Invoke(_uds[i].data);
        }
        return last;
    }

    private void SyncPlay(float elapsed, bool parentStop)
    {
        if (_type != PlayType.Sync) return;
        stop = parentStop;
        _time = _start + Math.Min(_end - _start, elapsed);
        RunCommands();
        _animator.Show(getT);
        _lastTime = _time;
    }
}

[Offered]
public partial class SSYWPlayer
{
    public int playCount => _loopCount;
    public float getTime => _time;
}
