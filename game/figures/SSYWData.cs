/// <summary>What comes with a motion: the clip, its named points in time and its timed commands.</summary>
public class SSYWData : Component
{
    public LabelData[] labels = [];
    public UserData[] userdata = [];
    public Clip controller;
    public float length;

    [Serializable]
    public class LabelData
    {
        public string label;
        public float time;
    }

    [Serializable]
    public class UserData
    {
        public string data;
        public float time;
    }

    /// <summary>The time of a label in seconds, whatever its case; -1 without one.</summary>
    public float GetLabelTime(string label)
    {
        foreach (var entry in labels)
            if (string.Equals(entry.label, label, StringComparison.OrdinalIgnoreCase)) return entry.time;
        return -1;
    }

    /// <summary>The data stays until its asset is unloaded.</summary>
    public void Free() { }
}
