/*
 * Draws the guild's mark and tag for each living player who has a guild and a place over his head.
 * GuildOver finds the guild and role; the role decides which tag is shown.
 */
using Orvane.Engine;

namespace Orvane;

partial class GuildUI
{
    /// <summary>Marks and names of guilds above the players in view, below their own names.</summary>
    public static void DrawHeads()
    {
        if (!Gui.Event.IsRepaint || !GameSettings.ShowNames || Camera.Main is not { } camera)
            return;
        float k = GameHud.Scale, side = 12 * k;
        var style = PvpUI.HeadStyle;
        foreach (var figure in Figures.All)
        {
            if (!figure.Alive() || !figure.IsPlayer || GuildOver(figure, out byte role) is not { } guild || PvpUI.PlaceOverHead(camera, figure) is not { } place)
                continue;
            string tag = role == MASTER ? guild.MasterTag : guild.Tag;
            var size = style.SizeOf(tag);
            // Mark, gap and tag are centred as one: with a side of 12 and a tag 45 wide they take
            // 60, so the mark starts 30 left of the middle.
            var mark = new Rect(place.X - (side + 3 + size.X) / 2, place.Y + 2 * k, side, side);
            Gui.Picture(mark, guild.Picture);
            var text = new Rect(mark.Right + 3, mark.Centre.Y - size.Y / 2, size.X + 4, size.Y);
            Gui.Label(text.Moved(1, 1), tag, style with { TextColor = Color.Black });
            Gui.Label(text, tag, style with { TextColor = new(1, 0.85f, 0.4f) });
        }
    }

    static GuildInfo? GuildOver(GameEntity figure, out byte role)
    {
        // Set first because the hero's branch returns without a lookup; for others TryGetGuildOf
        // overwrites it.
        role = MyRole;
        if (figure.IsHero)
            return inGuild ? MyGuild : null;
        return TryGetGuildOf(figure.ServerId, out var info, out role) ? info : null;
    }
}
