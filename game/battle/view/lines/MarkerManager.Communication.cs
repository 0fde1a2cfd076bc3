using static GameUtility;

/// <summary>What players of a co-op battle show each other: a pin on the field, and a stamp over the sender's unit.</summary>
public partial class MarkerManager
{
    private const int Players = 3;

    private PointMarkerData[] pointData = [];
    private StampData[] stampData = [];
    /// <summary>All pins are animated in sync, and so are the ripples below them.</summary>
    private float pointTime, waveTime, pointTimeInv = 1, waveTimeInv = 1;

    public void SetCommunication(GameManager.BuddyUnit[] deck)
    {
        var gm = GameManager.instance;
        pointData = new PointMarkerData[Players];
        stampData = new StampData[Players];
        for (int i = 0; i < Players; i++)
        {
            pointData[i] = new(gm.CreatePointMarkerEffect(), gm.CreatePointWaveEffect());
            InitPointMarker(pointData[i].marker, i);
            InitPointMarker(pointData[i].wave, i);
            stampData[i] = new(gm.CreateStampFrame(), deck[i]);
        }
        pointTimeInv = SpeedOf(pointData[0].marker);
        waveTimeInv = SpeedOf(pointData[0].wave);

        static float SpeedOf(SpriteEffectController effect) => 1 / Math.Max(0.01f, effect == null ? 1 : effect.GetCurrentLabelTime());
    }

    /// <summary>Gives the pin of each player a different look.</summary>
    private static void InitPointMarker(SpriteEffectController effect, int index)
    {
        if (effect == null) return;
        effect.OffsetFrame(2);
        effect.PlayEffectLabelNext(ref index);
        effect.SetActive(false);
        effect.ChangePlayStyle_Lerp(0);
    }

    /// <param name="height">The height of the pin above its point.</param>
    /// <param name="markerPoint">The object that the pin is attached to, or null for the ground.</param>
    /// <param name="point">y points up.</param>
    /// <param name="isSend">Whether the pin has been sent. If false, the player is still choosing its place.</param>
    public void ViewPointMarker(int index, float height, IMarkerPoint markerPoint, Vector2 point, bool isSend, bool visible)
    {
        if (index < 0 || index >= pointData.Length) return;
        var pin = pointData[index];
        pin.time = visible ? PointMarkerTime : 0;
        (pin.height, pin.markerPoint, pin.isSend) = (height, markerPoint, isSend);
        pin.point = new(mirrorWorld ? -point.x : point.x, point.y);
        pin.isSE |= isSend;
    }

    public void ResetPointMarker(int index)
    {
        if (index >= 0 && index < pointData.Length) pointData[index].time = 0;
    }

    public void ViewStamp(int index, uint stampId)
    {
        if (index >= 0 && index < stampData.Length) stampData[index].Show(stampId);
    }

    /// <summary>Removes all pins and stamps.</summary>
    public void ResetCommunication()
    {
        foreach (var pin in pointData) pin.time = 0;
        foreach (var stamp in stampData) stamp.time = 0;
    }

    private void UpdateCommunication(bool isSeen)
    {
        pointTime = (pointTime + Time.delta * pointTimeInv) % 1;
        waveTime = (waveTime + Time.delta * waveTimeInv) % 1;
        foreach (var pin in pointData) pin.Update(pointTime, waveTime, isSeen);
        foreach (var stamp in stampData) stamp.Update(isSeen);
    }

    private class PointMarkerData(SpriteEffectController marker, SpriteEffectController wave)
    {
        public readonly SpriteEffectController marker = marker, wave = wave;
        public float time, height;
        public Vector3 point;
        public IMarkerPoint markerPoint;
        public bool isSend, isSE;

        public void Update(float pointTime, float waveTime, bool isSeen)
        {
            if (isSE) Play(AUDIO_MULTI_STAMP_POP);
            isSE = false;
            bool isShown = time > 0 && isSeen;
            if (marker == null || wave == null) return;
            marker.SetActive(isShown);
            wave.SetActive(isShown);
            if (!isShown) return;
            time = Math.Max(0, time - Time.delta);
            if (markerPoint != null) marker.transform.position = markerPoint.getMarkerTransPosition;
            else marker.transform.localPosition = point;
            marker.transform.localPosition += new Vector3(0, height);
            marker.ChangePlayStyle_Lerp(isSend ? pointTime : 0);
            marker.mulColor = isSend ? Color.white : cHalfClear;
            wave.transform.localPosition = point;
            wave.ChangePlayStyle_Lerp(waveTime);
        }
    }

    private class StampData(UITexture stamp, GameManager.BuddyUnit buddy)
    {
        private const float PopShare = 0.2f;

        /// <summary>From 1 at the start to 0 at the end.</summary>
        public float time;
        private uint id, shownId;
        private bool isInit;

        public void Show(uint stampId) => (id, time, isInit) = (stampId, 1, true);

        public void Update(bool isSeen)
        {
            if (isInit) Begin();
            bool isShown = isSeen && time > 0;
            stamp.sceneObject.SetActive(isShown);
            if (!isShown) return;
            time = Math.Max(0, time - Time.delta * StampViewInv);
            float scale = EaseOutBack(Math.Clamp((1 - time) / PopShare, 0, 1)) * EaseInQuad(Math.Clamp(time / PopShare, 0, 1));
            stamp.transform.position = buddy.front.HeadPosition;
            stamp.transform.localPosition += cStampSpriteOffset;
            stamp.transform.localScale = new(scale, scale, 1);
        }

        private void Begin()
        {
            isInit = false;
            Play(AUDIO_MULTI_STAMP_POP);
            if (id == shownId) return;
            shownId = id;
            (stamp.width, stamp.height) = (MultiStampItem.Size, MultiStampItem.Size);
            stamp.sceneObject.GetOrAdd<MultiStampItem>().Show(id);
        }
    }
}
