namespace Speed;

/// <summary>
/// A scene whose frames are measured. Put the file beside the code that it measures, with the same name and the ending ".speed.cs". The program finds all cases
/// by itself. Override the limits that have to be kept.
/// </summary>
public abstract class SpeedCase
{
    public abstract string name { get; }

    /// <summary>The highest allowed ratio between the time of a frame and the time of the same picture with plain calls.</summary>
    public virtual double mostTimesPlain => double.PositiveInfinity;

    /// <summary>
    /// The highest allowed time for the engine's own work, in milliseconds. This is everything except sending the picture to the graphics card.
    /// </summary>
    public virtual double mostBesideDrawing => double.PositiveInfinity;

    /// <summary>The highest allowed time for any frame, in milliseconds.</summary>
    public virtual double mostInAnyFrame => double.PositiveInfinity;

    public virtual bool mayAllocate => true;

    /// <summary>Creates the scene below a canvas of 750 x 1334.</summary>
    public abstract void Begin(SceneObject canvas);

    /// <summary>Does the game's work for a frame.</summary>
    public virtual void Move(int frame) { }

    /// <summary>Draws the same picture with plain calls. Returns false if that isn't possible.</summary>
    public virtual bool DrawPlainly(int frame) => false;
}
