using System.Collections;

public partial class SpriteResourceManager
{
    /// <summary>One type of asset: the names that are needed, and the assets that are loaded.</summary>
    private abstract class Stock
    {
        private const string UniqueMark = ":u";

        public readonly List<string> wanted = [];

        /// <summary>The names that exist in the content.</summary>
        protected abstract List<string> listed { get; }

        public void AddContains(string name)
        {
            if (!wanted.Contains(name ?? "")) wanted.Add(name ?? "");
        }

        public bool IsListed(string name) => listed.Contains(name ?? "");

        protected bool IsListedSomehow(string name) =>
            IsListed(name) || listed.Exists(other => other.Equals(name + UniqueMark, StringComparison.OrdinalIgnoreCase));

        public abstract bool Has(string name);

        public abstract void KeepAll();

        public abstract IEnumerator Load();
    }

    private sealed class Stock<T>(OnDemandManager.SpriteAssetType kind, Func<List<string>> list) : Stock where T : LiveObject
    {
        /// <summary>If an asset couldn't be loaded, its name has null, so that it isn't tried again.</summary>
        private readonly Dictionary<string, T> here = [];

        protected override List<string> listed => list();

        public override bool Has(string name) => here.ContainsKey(name ?? "");

        public T Get(string name) => here.GetValueOrDefault(name ?? "");

        public T GetOrAny(string name) => Get(name) != null ? Get(name) : here.Values.FirstOrDefault(static found => found != null);

        public override void KeepAll()
        {
            wanted.Clear();
            wanted.AddRange(here.Keys);
        }

        public void Clear()
        {
            wanted.Clear();
            here.Clear();
        }

        public override IEnumerator Load()
        {
            double end = Time.realNow + AssetLoad.slice / 1000.0;
            foreach (var name in RemoveDiffModule().Where(IsListedSomehow))
            {
                here[name] = null;
                var path = OnDemandManager.GetSpriteAssetPath(kind, name);
                for (var fetch = typeof(T) == typeof(Texture) ? Fetch<Texture>(path, name) : Fetch<SceneObject>(path, name); fetch.MoveNext();)
                    yield return fetch.Current;
                if (Time.realNow < end) continue;
                yield return null;
                end = Time.realNow + AssetLoad.slice / 1000.0;
            }
        }

        /// <summary>Loads an asset. If it is on the device, as most are, it is loaded within the call.</summary>
        private IEnumerator Fetch<TAsset>(string path, string name) where TAsset : LiveObject
        {
            var abr = ABRManager.instance;
            abr.DirectResourceLoad<TAsset>(path, name, Keep, null);
            if (here[name] == null) yield return abr.StartRoutine(abr.ResourceLoadCoroutine<TAsset>(path, name, true, false, true, Keep, null));

            void Keep(TAsset asset) => here[name] = asset is SceneObject template ? template.Get<T>() : asset as T;
        }

        /// <summary>Releases what is no longer needed, and returns the names that still have to be loaded.</summary>
        private List<string> RemoveDiffModule()
        {
            foreach (var name in here.Keys.Except(wanted).ToList()) here.Remove(name);
            return wanted.Where(name => !here.ContainsKey(name)).ToList();
        }
    }
}
