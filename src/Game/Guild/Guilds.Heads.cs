/*
 * Measures and draws the guild mark and tag over players' heads. MeasureMark reserves the room and
 * DrawMark fills it, so both must use the same side, gap and TagOf text, or the tag would no
 * longer fit its area.
 */
using Orvane.Engine;

namespace Orvane;

partial class Guilds
{
    const float BESIDE_MARK = 3;

    static float MarkSide => 12 * Ui.Scale;

    /// <summary>Marks and names of guilds above the players in view, below their own names.</summary>
    internal static HeadSize MeasureMark(GameEntity figure)
    {
        // Names switched off, a figure that is no player, or an unknown guild give an empty size.
        if (!GameSettings.ShowNames || !figure.IsPlayer || GuildOver(figure, out byte role) is not { } guild)
            return default;
        var text = HeadStack.Letters.SizeOf(TagOf(guild, role));
        return new(MarkSide + BESIDE_MARK + text.X, MathF.Max(MarkSide, text.Y), HeadStack.NAMES, MarkSide + 2 * Ui.Scale);
    }

    internal static void DrawMark(GameEntity figure, Rect area)
    {
        if (GuildOver(figure, out byte role) is not { } guild)
            return;
        float side = MarkSide;
        Gui.Picture(new(area.X, area.Centre.Y - side / 2, side, side), guild.Picture);
        HeadStack.Write(Rect.FromEdges(area.X + side + BESIDE_MARK, area.Y, area.Right, area.Bottom), TagOf(guild, role), new(1, 0.85f, 0.4f));
    }

    static string TagOf(GuildInfo guild, byte role) => role == MASTER ? guild.MasterTag : guild.Tag;

    static GuildInfo? GuildOver(GameEntity figure, out byte role)
    {
        // This role stands for the hero; for others TryGetGuildOf overwrites it.
        role = MyRole;
        if (figure.IsHero)
            return inGuild ? MyGuild : null;
        return TryGetGuildOf(figure.ServerId, out var info, out role) ? info : null;
    }
}
