using Raylib = Raylib_cs.Raylib;
using Rlgl = Raylib_cs.Rlgl;

namespace Speed;

/// <summary>Sprites of one atlas that all move in every frame.</summary>
internal sealed unsafe class MovingSprites : SpeedCase
{
    private const int Count = 5000, Cell = 32, CellsPerRow = 4, AtlasSize = Cell * CellsPerRow;

    private readonly Transform[] sprites = new Transform[Count];
    private readonly Picture picture = MakePicture();
    private Raylib_cs.Texture2D plainAtlas;

    public override string name => "5,000 moving sprites of one atlas";
    public override double mostTimesPlain => 1.1;
    public override bool mayAllocate => false;

    private static Picture MakePicture()
    {
        var pixels = new byte[AtlasSize * AtlasSize * 4];
        for (int i = 0; i < pixels.Length; i++) pixels[i] = (byte)(i % 4 == 3 ? 255 : i / 4 % Cell * 8);
        return new Picture(AtlasSize, AtlasSize, pixels);
    }

    private static Vector2 PlaceOf(int sprite, int frame) => new((sprite * 37 + frame * 3) % 718, (sprite * 91 + frame * 2) % 1302);

    public override void Begin(SceneObject canvas)
    {
        var atlas = new UIAtlas { texture = new Texture(picture) };
        for (int i = 0; i < CellsPerRow * CellsPerRow; i++)
            atlas.Add(new AtlasSprite { name = i.ToString(), x = i % CellsPerRow * Cell, y = i / CellsPerRow * Cell, width = Cell, height = Cell });
        for (int i = 0; i < Count; i++)
        {
            var sprite = new SceneObject("sprite").Add<UISprite>();
            sprite.transform.parent = canvas.transform;
            sprite.atlas = atlas;
            sprite.spriteName = (i % (CellsPerRow * CellsPerRow)).ToString();
            sprite.SetSize(Cell, Cell);
            sprites[i] = sprite.transform;
        }
    }

    public override void Move(int frame)
    {
        for (int i = 0; i < Count; i++)
        {
            var place = PlaceOf(i, frame);
            sprites[i].localPosition = new Vector3(place.x + Cell / 2 - 375, 667 - Cell / 2 - place.y);
        }
    }

    public override bool DrawPlainly(int frame)
    {
        if (plainAtlas.Id == 0) plainAtlas = SendAtlas();
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        Raylib.BeginBlendMode(Raylib_cs.BlendMode.Alpha);
        for (int i = 0; i < Count; i++)
        {
            var place = PlaceOf(i, frame);
            int cell = i % (CellsPerRow * CellsPerRow);
            var source = new Raylib_cs.Rectangle(cell % CellsPerRow * Cell, cell / CellsPerRow * Cell, Cell, Cell);
            Raylib.DrawTexturePro(plainAtlas, source, new Raylib_cs.Rectangle(place.x, place.y, Cell, Cell), default, 0, Raylib_cs.Color.White);
        }
        Raylib.EndBlendMode();
        Rlgl.DrawRenderBatchActive();
        return true;
    }

    private Raylib_cs.Texture2D SendAtlas()
    {
        const Raylib_cs.PixelFormat format = Raylib_cs.PixelFormat.UncompressedR8G8B8A8;
        fixed (byte* pixels = picture.pixels)
        {
            var sent = new Raylib_cs.Texture2D { Id = Rlgl.LoadTexture(pixels, AtlasSize, AtlasSize, format, 1), Width = AtlasSize,
                Height = AtlasSize, Mipmaps = 1, Format = format };
            Raylib.SetTextureFilter(sent, Raylib_cs.TextureFilter.Bilinear); // like everything in the game
            return sent;
        }
    }
}
