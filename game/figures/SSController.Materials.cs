public partial class SSController
{
    /// <summary>The materials for the four ways in which the parts of a texture can be blended.</summary>
    public struct MaterialSet
    {
        public Material _mixMaterial, _addMaterial, _mulMaterial, _subMaterial;
        public bool _isTexture;
        public Vector2 _scale;
    }

    private MaterialSet[] _materialSet = [];
    private Material[] _materialList = [];
    private int _matLen;

    /// <summary>Four for each texture, in the order add, subtract, mix, multiply.</summary>
    public Material[] materialList => _materialList;

    private void MakeMaterials()
    {
        _matLen = cellTextures?.Length ?? 0;
        _materialList = new Material[4 * _matLen];
        _materialSet = new MaterialSet[_matLen];
        for (int i = 0; i < _matLen; i++)
        {
            ref var set = ref _materialSet[i];
            _materialList[4 * i] = set._addMaterial = Make("Figure/Add", cellTextures[i]);
            _materialList[4 * i + 1] = set._subMaterial = Make("Figure/Subtract", cellTextures[i]);
            _materialList[4 * i + 2] = set._mixMaterial = Make("Figure/Mix", cellTextures[i]);
            _materialList[4 * i + 3] = set._mulMaterial = Make("Figure/Multiply", cellTextures[i]);
            set._isTexture = cellTextures[i] != null;
            set._scale = Vector2.one;
        }
    }

    private static Material Make(string shader, Texture texture) => new(shader) { mainTexture = texture };

    private Span<Material> MaterialsOf(int index) => _materialList.AsSpan(4 * index, 4);

    internal Vector2 GetTextureScale(int index) => _materialSet[index]._scale;

    public bool IsTexture(int index) => index < _matLen && _materialSet[index]._isTexture;

    [Offered]
    public bool IsCellTexture(int index) => cellTextures != null && index < cellTextures.Length && cellTextures[index] != null;

    public bool SetTexture(int index, Texture texture)
    {
        if (index >= _matLen) return false;
        foreach (var material in MaterialsOf(index)) material.mainTexture = texture;
        _materialSet[index]._isTexture = texture != null;
        return true;
    }

    public bool SetTextureScale(int index, Vector2 scale)
    {
        if (index >= _matLen) return false;
        _materialSet[index]._scale = scale;
        PartsInit();
        return true;
    }

    /// <summary>Sets the texture offset for a range of textures. <paramref name="last"/> isn't included; -1 includes all that follow.</summary>
    public bool SetTextureUV(int first, int last, Vector2 uvOffset)
    {
        int end = last < 0 || last > _matLen ? _matLen : last, start = Math.Max(0, first);
        if (start >= end) return false;
        foreach (var material in _materialList.AsSpan(4 * start, 4 * (end - start))) material.SetVector("_UVOffset", new Vector4(uvOffset.x, uvOffset.y, 0, 0));
        return true;
    }

    public void SetColor(Color color)
    {
        foreach (var material in _materialList) material.SetColor("_Color", color);
    }

    public void SetAddition(Color addition)
    {
        foreach (var material in _materialList) material.SetColor("_Addition", addition);
    }

    public void SetColorAndAddition(Color color, Color addition)
    {
        SetColor(color);
        SetAddition(addition);
    }

    public void SetRenderQueue(int queue)
    {
        foreach (var material in _materialList) material.renderQueue = queue;
    }

    public void SafeDestroyMaterialSet(ref MaterialSet set)
    {
        foreach (var material in (ReadOnlySpan<Material>)[set._addMaterial, set._subMaterial, set._mixMaterial, set._mulMaterial])
        {
            if (material == null) continue;
            material.mainTexture = null;
            Destroy(material);
        }
        set = default;
    }

    private void DestroyMaterials()
    {
        for (int i = _materialSet.Length - 1; i >= 0; i--) SafeDestroyMaterialSet(ref _materialSet[i]);
        _materialSet = [];
        _materialList = [];
        _matLen = 0;
    }
}
