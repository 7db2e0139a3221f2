using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>Where a picture lies in a page: the texture coordinates of its top left and bottom right corners.</summary>
sealed class PagePlace
{
    internal GuiPainterPage? Page;
    internal int Age, Version, LastFlush;
    internal float Left, Top, Right, Bottom;
    internal int X, Y;
}

/// <summary>Puts glyphs and small pictures into a few shared pages, so that most of the GUI can be drawn together.</summary>
static class GuiPages
{
    const int LARGEST_PICTURE = 128, LARGEST_DRAWN = 512, MOST_PAGES = 3;

    static readonly List<GuiPainterPage> pages = [];

    /// <summary>Changes whenever a page is cleared: then places must be looked up again.</summary>
    internal static int Clears { get; private set; }

    /// <summary>The place of a small picture, copied there when it is new or has changed; null for those that are drawn on their own.</summary>
    internal static PagePlace? Find(Texture picture)
    {
        var place = picture.PageInGui;
        if (place is not null && place.Age == place.Page!.Age && place.Version == picture.PixelVersion)
        {
            place.LastFlush = GuiPainter.Flushes;
            return place;
        }
        if (!IsShared(picture))
            return null;

        if (place is null || place.Age != place.Page!.Age)
        {
            place ??= new();
            // One pixel around it repeats its edge, for the filter between pixels.
            (place.Page, place.X, place.Y) = Reserve(picture.Width + 2, picture.Height + 2);
            place.Age = place.Page.Age;
            const float pixel = 1f / GuiPainterPage.SIDE;
            (place.Left, place.Right) = ((place.X + 1) * pixel, (place.X + 1 + picture.Width) * pixel);
            (place.Bottom, place.Top) = ((place.Y + 1) * pixel, (place.Y + 1 + picture.Height) * pixel);
            picture.PageInGui = place;
        }
        else if (place.LastFlush == GuiPainter.Flushes)
        {
            // What was drawn before the change still shows the old picture.
            GuiPainter.Flush();
        }
        (place.Version, place.LastFlush) = (picture.PixelVersion, GuiPainter.Flushes);
        if (picture is RenderTexture drawn)
            place.Page!.Copy(drawn, place.X, place.Y);
        else
            Copy(picture, place);
        return place;
    }

    static bool IsShared(Texture picture)
    {
        if (picture is RenderTexture drawn)
            return drawn.IsSealed && MathF.Max(picture.Width, picture.Height) <= LARGEST_DRAWN;
        return picture.Width <= LARGEST_PICTURE && picture.Height <= LARGEST_PICTURE
            && !picture.HasMipmaps && !picture.IsSingleChannel && picture.Filter != TextureFilter.Point;
    }

    /// <summary>Finds room, if need be by clearing the page that was least needed lately.</summary>
    internal static (GuiPainterPage Page, int X, int Y) Reserve(int width, int height)
    {
        int x, y;
        foreach (var page in pages)
        {
            if (page.TryReserve(width, height, out x, out y))
                return (page, x, y);
        }
        var free = pages.Count < MOST_PAGES ? new() : pages[0];
        if (pages.Count < MOST_PAGES)
            pages.Add(free);
        else
        {
            foreach (var page in pages)
                free = page.LastUse < free.LastUse ? page : free;
            // What waits to be drawn still needs the old pictures.
            GuiPainter.Flush();
            free.Clear();
            GlyphPictures.Forget(free);
            Clears++;
        }
        free.TryReserve(width, height, out x, out y);
        return (free, x, y);
    }

    static void Copy(Texture picture, PagePlace place)
    {
        int width = picture.Width, height = picture.Height;
        var from = MemoryMarshal.Cast<byte, uint>(picture.Pixels);
        var to = MemoryMarshal.Cast<byte, uint>(place.Page!.Pixels.AsSpan());
        for (int y = 0; y < height + 2; y++)
        {
            var source = from.Slice(Math.Clamp(y - 1, 0, height - 1) * width, width);
            var target = to.Slice((place.Y + y) * GuiPainterPage.SIDE + place.X, width + 2);
            source.CopyTo(target[1..]);
            (target[0], target[^1]) = (source[0], source[^1]);
        }
        place.Page.Added(place.X, place.Y, width + 2, height + 2);
    }
}
