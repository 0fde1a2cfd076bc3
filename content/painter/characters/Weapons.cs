using SkiaSharp;

namespace Content;

/// <summary>Weapons that several figures carry. The grip is at 0,0 and the weapon points up.</summary>
public static class Weapons
{
    private enum Weapon { Blade, Bow, Claws, Crane }

    public static void Draw(Pen pen, DescriptionLine line)
    {
        var weapon = line.ChoiceValue<Weapon>();
        var main = line.Colour("colour", weapon switch
        {
            Weapon.Bow => Palette.Vermilion,
            Weapon.Claws => new SKColor(0xf3, 0xea, 0xd8),
            Weapon.Crane => Palette.White,
            _ => Palette.Steel,
        });
        var grip = line.Colour("grip", weapon == Weapon.Bow ? Palette.Gold : Palette.Indigo);
        switch (weapon)
        {
            case Weapon.Blade:
                var shade = Palette.Mix(Palette.Dark(main), new SKColor(0xa9, 0xc7, 0xe4), .5f);
                pen.Piece(Curve.Closed("-8,-20! -9,-80 4,-112! 10,-84 8,-20!"), main, 0,
                    within => within.Mark("2,-20! 2,-84 4,-112! 16,-80! 12,-20!", shade));
                pen.Piece(Curve.Closed("-5,-16! 5,-16! 5,22! -5,22!"), grip, 3);
                pen.Piece(Curve.Closed("-17,-22 0,-25 17,-22 17,-14 0,-12 -17,-14"), Palette.Gold, 3);
                break;
            case Weapon.Bow:
                // In a drawn bow, the string bends to the hand that pulls it, and an arrow lies on it.
                float pull = line.Number("pull", 0);
                if (pull == 0) pen.Piece(Curve.Closed("-20,-168! -18,-168! -18,150! -20,150!"), Palette.White, 0, null, []);
                else
                {
                    float hand = -20 - pull;
                    pen.Piece(Ribbon.Band([new(-19, -168), new(hand, -4, true), new(-19, 150)], 2.6f), Palette.White, 0, null, []);
                    pen.Piece(Curve.Closed($"{hand},-7! 62,-7! 62,-2! {hand},-2!"), Palette.Leather, 0);
                    pen.Piece(Curve.Closed("58,-16! 88,-4! 58,7! 66,-4!"), Palette.Steel, 0);
                }
                var stave = Knot.Parse("-26,-172 2,-130 16,-60 4,0 16,60 0,116 -26,152");
                pen.Piece(Ribbon.Along(stave, t => 2.5f + 4 * MathF.Max(0, MathF.Sin(MathF.PI * t))), main, 3,
                    within => within.Mark("-12,-12! 30,-12! 30,12! -12,12!", grip));
                break;
            case Weapon.Claws:
                foreach (var (x, y, angle) in new[] { (-11, 7, 30), (0, 11, 0), (11, 7, -30) })
                    pen.At(x, y, angle).Piece(Curve.Closed("-6,-6! -7,12 -3,28 6,42! 7,20 6,-6!"), main, 3);
                break;
            case Weapon.Crane:
                var fold = Palette.Dark(main);
                pen.Piece(Curve.Closed("14,6! 66,-22! 22,16!"), fold, 0);
                pen.Piece(Curve.Closed("2,6! 52,-50! 30,12!"), fold, 0);
                pen.Piece(Curve.Closed("-6,2! -54,-34! -48,-24! -20,14!"), main, 0);
                pen.Piece(Curve.Closed("-54,-34! -74,-14! -46,-22!"), main, 0);
                pen.Piece(Curve.Closed("-24,10! 0,0! 28,10! 4,26!"), main, 4);
                pen.Piece(Curve.Closed("-24,10! -2,-56! 28,10!"), main, 0,
                    within => within.Mark("2,12! -2,-56! 34,12!", Palette.Mix(main, fold, .45f)));
                break;
        }
    }
}
