namespace Vexa.Engine.UI;

/// <summary>How a picture covers its panel.</summary>
public enum ImageShape
{
    /// <summary>Stretched as a whole.</summary>
    Plain,

    /// <summary>Corners keep their size, edges and middle stretch.</summary>
    Sliced,

    /// <summary>Repeated at its own size.</summary>
    Tiled,
}

/// <summary>Which part of a picture its fill amount shows.</summary>
public enum ImageFill { Whole, Bar, Ring }

/// <summary>The side from which a fill grows; a ring starts there and runs round.</summary>
public enum FillStart { Left, Bottom, Right, Top }
