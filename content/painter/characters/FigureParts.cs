using SkiaSharp;

namespace Content;

/// <summary>
/// A figure taken apart: what a template needs to put its puppet together from the sheet. Lengths are figure pixels,
/// and up is positive, as in the game.
/// </summary>
/// <param name="Parts">Each part behind the one that carries it; the first, the hips, carries all others.</param>
public sealed record FigureParts(int SheetWidth, int SheetHeight, IReadOnlyList<PuppetPart> Parts);

/// <param name="Part">Its name, the same in all figures.</param>
/// <param name="Parent">The part that carries it; none for the hips.</param>
/// <param name="Position">Its joint from the parent's joint at rest; from the middle of the ground for the hips.</param>
/// <param name="Direction">
/// Where its bone points at rest, in degrees counter-clockwise: from hanging down for a limb, from upright for all else.
/// The pictures are drawn so, and a puppet at rest turns nothing. A motion that wants a limb to point somewhere starts from here,
/// whatever the figure's rest pose is.
/// </param>
/// <param name="Cells">
/// Its pictures. A part without any only carries others. The ink of all parts is drawn before the colours of the first one,
/// so a part that has both needs two quads.
/// </param>
public sealed record PuppetPart(FigurePart Part, FigurePart? Parent, SKPoint Position, float Direction, IReadOnlyList<PuppetCell> Cells);

/// <param name="Expression">The expression that shows this cell; parts that look the same in all of them have only normal cells.</param>
/// <param name="IsInk">Whether this is the ink behind the part or the part itself.</param>
/// <param name="Order">Lower ones are drawn first.</param>
/// <param name="Area">Its rectangle on the sheet, from the upper left.</param>
/// <param name="Pivot">The joint seen from the rectangle's middle, in units of its size.</param>
public sealed record PuppetCell(Expression Expression, bool IsInk, int Order, SKRectI Area, SKPoint Pivot);
