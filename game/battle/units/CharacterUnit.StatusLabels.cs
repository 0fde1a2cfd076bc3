public partial class CharacterUnit
{
    /// <summary>Tells what has changed, one text after another. Says nothing until it is built.</summary>
    public partial class StatusLabelController(CharacterUnit owner)
    {
        private readonly CharacterUnit owner = owner;

        /// <param name="callback">Called when the text shows.</param>
        public void Add(string text, Action callback = null) { }

        public void Begin() { }

        public void Stop() { }

        public void Update() { }
    }

    public StatusLabelController statusLabelController => field ??= new(this);
}
