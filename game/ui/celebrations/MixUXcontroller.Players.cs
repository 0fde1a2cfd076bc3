using static GameConfig;

/// <summary>The animation of a celebration. It is loaded when it is first needed, and then kept.</summary>
public sealed partial class MixUXcontroller
{
    /// <param name="language">Whether there is one for each language.</param>
    public class UXPlayer(string file, bool language, ObjectLayer layer, Vector3 offset = default) : IUXPlayer
    {
        /// <summary>Draws the animation in front of its panel's widgets.</summary>
        private const int cSpriteRenderOffset = 100;
        private const string cSubFolder = "UX";

        /// <summary>The labels between which it plays. Without a label, it plays from the beginning or to the end.</summary>
        public string start = "", end = "";
        /// <summary>The number of frames after the start label.</summary>
        public int offsetFrame;
        public bool loop;
        /// <summary>Whether it disappears at its end. Otherwise, its last picture stays.</summary>
        public bool stop = true;

        private SSController template;
        private Transform parent;
        private UIPanel panel;
        private MixUXcontroller owner;
        private bool load;

        protected SSController effect { get; private set; }

        private SSYWPlayer player => effect == null ? null : effect.cachedSSYWPlayer;

        public bool enabled
        {
            get => effect != null && effect.show;
            set
            {
                if (effect != null) effect.show = value;
            }
        }

        public bool isPlay => load || (player != null && effect.sceneObject.isActiveSelf && !player.stop);

        public void SetUp(Transform parent, UIPanel panel, MixUXcontroller owner) => (this.parent, this.panel, this.owner) = (parent, panel, owner);

        public void Play()
        {
            if (load) return;
            if (template != null) PlayEffect();
            else
            {
                load = true;
                var abr = ABRManager.instance; // runs the routine, since the owner may be inactive
                abr.StartRoutine(language ? abr.LoadLanguageUXSpriteCoroutine(file, cSubFolder, Receive)
                    : abr.LoadCommonUXSpriteCoroutine(file, cSubFolder, Receive));
            }
        }

        public virtual void PlayUpdate() { }

        public void Stop()
        {
            if (!stop || player == null) return;
            player.Stop();
            effect.sceneObject.SetActive(false);
        }

        public void Destroy()
        {
            if (effect != null) Component.Destroy(effect.sceneObject);
            effect = null;
        }

        /// <summary>Releases everything. Returns the folder that is no longer needed, or null if nothing was loaded.</summary>
        public string Free()
        {
            Destroy();
            if (template == null) return null;
            template.Free();
            template = null;
            var rm = ResourceManager.instance;
            return language ? rm.GetLanguageUXSpriteAssetPath(cSubFolder) : rm.GetCommonUXSpriteAssetPath(cSubFolder);
        }

        protected virtual void EditController() { }

        private void Receive(SSController found)
        {
            load = false;
            if (found == null || owner == null) return;
            template = found;
            if (owner.currentPlayer == this) PlayEffect(); // otherwise, the page has continued without it
        }

        private void PlayEffect()
        {
            if (effect == null) effect = Make();
            effect.sceneObject.SetActive(true);
            (player.startLabel, player.endLabel, player.offsetFrame) = (start, end, offsetFrame);
            player.Play(null, loop ? 0 : 1, false);
            EditController();
        }

        private SSController Make()
        {
            var made = template.Copy(parent);
            (made.transform.localPosition, made.transform.localScale) = (offset, Vector3.one);
            made.SetLayer((int)layer);
            made.SetRenderQueue(panel.startingRenderQueue + cSpriteRenderOffset);
            made.OnStringEvent += SpriteUserData;
            return made;
        }
    }

    /// <summary>An animation that stays visible. After its opening, it repeats the part between its loop label and its end.</summary>
    private sealed class ExpressEffect(string file, ObjectLayer layer, Vector3 offset = default) : UXPlayer(file, true, layer, offset)
    {
        public override void PlayUpdate()
        {
            if (isPlay || effect == null) return;
            (loop, start, end) = (true, "loop", "");
            Play();
        }
    }

    /// <summary>Moves the plates of the old and the new league together with the animation.</summary>
    private sealed class PromotionEffect(string file, ObjectLayer layer, Vector3 offset) : UXPlayer(file, true, layer, offset)
    {
        private readonly (string Part, UIWidget Widget)[] wanted = [("plate01", null), ("plate02", null), ("bk_2", null)];
        private readonly SSPart[] nodes = new SSPart[3];

        public void SetPlate(UIWidget previous, UIWidget next, UIWidget background) =>
            (wanted[0].Widget, wanted[1].Widget, wanted[2].Widget) = (previous, next, background);

        protected override void EditController()
        {
            for (int i = 0; i < nodes.Length; i++) nodes[i] = effect.partList.FindLast(part => part.name == wanted[i].Part);
        }

        public override void PlayUpdate()
        {
            for (int i = 0; i < nodes.Length; i++)
            {
                var (node, widget) = (nodes[i], wanted[i].Widget);
                if (node == null || widget == null) continue;
                widget.transform.position = node.transform.position;
                widget.transform.localScale = node.transform.localScale;
                widget.alpha = node.isMeshEnable ? node.getOpacity : 0;
            }
        }
    }
}
