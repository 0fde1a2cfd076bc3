namespace Content.Composer;

/// <summary>Renders scores and effects at their final level.</summary>
public static class Studio
{
    private const float Ceiling = 0.8f;

    /// <summary>Renders a piece that repeats without a gap.</summary>
    public static Track Loop(Score score)
    {
        var performance = new Performance(score);
        var track = Play(score, performance, performance.Length + score.Room.Tail + 1);
        return Master(track.Wrap(track.IndexAt(performance.Length)), score.Loudness);
    }

    /// <summary>Renders a short piece that ends.</summary>
    public static Track Jingle(Score score)
    {
        var performance = new Performance(score);
        return Master(Trim(Play(score, performance, performance.Length + score.Room.Tail + 1)), score.Loudness);
    }

    public static Track Render(Effect effect, string take)
    {
        var track = effect.Play(AudioClip.Rate, take);
        return MasterEffect(effect.Loop > 0 ? track.Wrap(track.IndexAt(effect.Loop)) : Trim(track), effect.Loudness);
    }

    private static Track Play(Score score, Performance performance, double seconds)
    {
        int length = (int)Math.Ceiling(seconds * AudioClip.Rate);
        Track mix = new(length, AudioClip.Rate), sent = new(length, AudioClip.Rate), own = new(length, AudioClip.Rate);
        foreach (var group in performance.Parts)
        {
            var (part, instrument) = (group.Key, group.Key.Instrument);
            own.Clear();
            foreach (var (letter, strokes) in group)
            {
                if (instrument.IsDrum) instrument.Beat(letter, strokes, own);
                else instrument.Play(strokes, own);
            }
            instrument.Colour(own);
            mix.Add(own, part.Level * instrument.Level);
            sent.Add(own, part.Level * instrument.Level * instrument.Room);
        }
        mix.Add(score.Room.Answer(sent), 1);
        return mix;
    }

    private static Track Master(Track track, double loudness)
    {
        Polish(track, loudness);
        // The limiter reduces the level a little, so the level is set twice.
        for (int round = 0; round < 2; round++)
        {
            track.Scale((float)Math.Pow(10, (loudness - Loudness.OfMusic(track)) / 20));
            Loudness.Limit(track, Ceiling);
        }
        return track;
    }

    /// <summary>
    /// Equalises the track, with more bass and treble and less in the middle, and then reduces the difference between loud and soft passages.
    /// </summary>
    private static void Polish(Track track, double loudness)
    {
        Filter[] filters =
        [
            Filter.HighPass(32, track.Rate), Filter.Peak(170, track.Rate, 0.6, 4.5), Filter.Peak(1000, track.Rate, 0.45, -2.5),
            Filter.Peak(9000, track.Rate, 0.4, 5.5),
        ];
        foreach (var filter in filters) Pass(track, filter);
        track.Scale((float)Math.Pow(10, (loudness - Loudness.OfMusic(track)) / 20));
        Loudness.Press(track);
    }

    /// <summary>Filters the track. The last second is processed first, so that a loop has no audible beginning.</summary>
    private static void Pass(Track track, Filter filter)
    {
        for (int i = Math.Max(0, track.Length - track.Rate); i < track.Length; i++) filter.Next(track[i]);
        for (int i = 0; i < track.Length; i++) track[i] = filter.Next(track[i]);
    }

    private static Track MasterEffect(Track track, double loudness)
    {
        track.Scale((float)Math.Pow(10, (loudness - Loudness.OfEffect(track)) / 20));
        Loudness.Limit(track, Ceiling);
        return track;
    }

    /// <summary>Cuts off the silence at the end of the track and adds a short fade.</summary>
    private static Track Trim(Track track)
    {
        float peak = Math.Max(track.Left.Max(Math.Abs), track.Right.Max(Math.Abs)), silence = peak * 0.001f;
        int end = track.Length;
        while (end > 1 && Math.Abs(track.Left[end - 1]) < silence && Math.Abs(track.Right[end - 1]) < silence) end--;
        var cut = track.Cut(end);
        int fade = Math.Min(end, track.IndexAt(0.01));
        for (int i = 0; i < fade; i++)
        {
            cut.Left[end - 1 - i] *= (float)i / fade;
            cut.Right[end - 1 - i] *= (float)i / fade;
        }
        return cut;
    }
}
