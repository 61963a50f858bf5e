using System.Numerics;

namespace Vexa.Engine.Drawing;

/// <summary>A named value of a camera pass.</summary>
internal readonly record struct PassValue(string Name, Vector4 Value);
