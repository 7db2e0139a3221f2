/*
 * Hands out texture units from 18 upwards, one for each name in order of first request, and binds
 * the current global textures to them.
 */
namespace Orvane.Engine;

/// <summary>Textures that are the same for all shaders keep one unit each.</summary>
static class GlobalTextures
{
    static readonly List<(ValueId Id, Texture Standard)> units = [];

    internal static int UnitOf(ValueId id)
    {
        int index = units.FindIndex(unit => unit.Id == id);
        if (index < 0)
        {
            index = units.Count;
            // Entries are only ever appended, so a unit once given out stays right.
            units.Add((id, Texture.Black));
        }
        return Graphics.GLOBAL_UNITS + index;
    }

    internal static void Bind()
    {
        for (int i = 0; i < units.Count; i++)
        {
            // Looked up anew on each call; a missing or destroyed texture gives way to the black
            // one.
            var texture = ShaderValues.Global.GetTexture(units[i].Id);
            (texture.Alive() ? texture : units[i].Standard).Bind(Graphics.GLOBAL_UNITS + i);
        }
    }
}
