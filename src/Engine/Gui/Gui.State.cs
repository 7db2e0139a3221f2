using System.Numerics;

namespace Orvane.Engine;

partial class Gui
{
    /// <summary>
    /// Until the end of the <c>using</c>, colours, matrix, groups and scopes may change: afterwards they are what they were,
    /// also when the code between has thrown.
    /// </summary>
    public static KeptState KeepState() => new(Color, BackgroundColor, Enabled, Matrix, depth, Scope, scopes.Count, views.Count);

    public readonly ref struct KeptState
    {
        readonly Color color, background;
        readonly bool enabled;
        readonly Matrix4x4 matrix;
        readonly int groupDepth, scope, scopeCount, viewCount;

        internal KeptState(Color color, Color background, bool enabled, Matrix4x4 matrix, int groupDepth, int scope, int scopeCount, int viewCount)
        {
            (this.color, this.background, this.enabled, this.matrix) = (color, background, enabled, matrix);
            (this.groupDepth, this.scope, this.scopeCount, this.viewCount) = (groupDepth, scope, scopeCount, viewCount);
        }

        public void Dispose()
        {
            (Color, BackgroundColor, Enabled, Matrix) = (color, background, enabled, matrix);
            depth = groupDepth;
            Scope = scope;
            while (scopes.Count > scopeCount)
                scopes.Pop();
            while (views.Count > viewCount)
                views.Pop();
            nextName = "";
        }
    }
}
