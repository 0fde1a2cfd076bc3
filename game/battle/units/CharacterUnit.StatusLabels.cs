public partial class CharacterUnit
{
    /// <summary>Shows texts about changes, one after another.</summary>
    public partial class StatusLabelController(CharacterUnit owner)
    {
        private const float DISP_STATUSLABEL_WEIGHT = 1;

        private readonly CharacterUnit owner = owner;
        private readonly Queue<(string text, Action callback)> data = [];
        private float wait;
        private bool update;

        /// <param name="callback">Called when the text appears.</param>
        public void Add(string text, Action callback = null) => data.Enqueue((text ?? "", callback));

        public void Init()
        {
            wait = 0;
            update = false;
            data.Clear();
        }

        public void Begin() => update = true;

        [Offered]
        public void Stop() => update = false;

        public void Update()
        {
            if (!update) return;
            wait = Math.Max(0, wait - Time.delta);
            if (wait > 0 || !data.TryDequeue(out var next)) return;
            wait = DISP_STATUSLABEL_WEIGHT;
            owner.buddyLabelCreate?.Invoke(next.text, owner.ctrlPos);
            next.callback?.Invoke();
        }
    }

    public StatusLabelController statusLabelController => field ??= new(this);
}
