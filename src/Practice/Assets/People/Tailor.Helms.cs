using System.Numerics;

namespace Orvane.Practice;

/// <summary>
/// Helms that lie in a bag. They are closed: a worn one takes the place of the whole head, and one on the ground must not have a face.
/// </summary>
static partial class Tailor
{
    static void ClosedHelm(Sculptor s, Outfit o)
    {
        s.On(Body.HEAD).Paint(Outfit.HOLLOW).Loft(8, new(new(0, 0, 133), 7.4f, 7.4f, Body.NECK), new(new(0, 0, 148), 6.4f, 6.4f));
        s.Paint(o.Own(Outfit.Skin)).Loft(8, new(new(0, 0, 133), 8, 8, Body.NECK), new(new(0, 0, 148), 7, 7));
        switch (o.Headgear)
        {
            case Headgear.Helmet:
                GreatHelm(s, o);
                s.Paint(o.Texture, Outfit.Cloth).Loft(6, new(new(0, -8, 181), 2, 4), new(new(0, 2, 195), 3, 6), new(new(0, 16, 190), 3, 6), new(new(0, 27, 168), 1, 3));
                break;
            case Headgear.Horns:
                GreatHelm(s, o);
                foreach (int side in sides)
                    s.Paint(o.Texture, Outfit.Gold).Loft(7, new(new(side * 13, 0, 166), 4.6f, 4.6f), new(new(side * 24, 1, 171), 3.8f, 3.8f), new(new(side * 29, 0, 183), 2.4f, 2.4f), new(new(side * 25, -4, 196), 0, 0));
                break;
            case Headgear.Crown:
                GreatHelm(s, o);
                s.Paint(o.Texture, Outfit.Gold).Loft(12, new(new(0, 0, 168), 17, 17), new(new(0, 0, 173), 18, 18));
                for (int i = 0; i < 7; i++)
                {
                    var way = new Vector3(MathF.Sin(i * 0.898f), MathF.Cos(i * 0.898f), 0);
                    s.Loft(4, new(way * 17 + new Vector3(0, 0, 171), 3.4f, 2), new(way * 19 + new Vector3(0, 0, i % 2 == 0 ? 186 : 181), 0, 0));
                }
                break;
            case Headgear.Hat:
                Cowl(s, o);
                s.Paint(o.Texture, Outfit.Cloth).Loft(12, new(new(0, 1, 167), 15, 15), new(new(0, 1, 165), 29, 29), new(new(0, 1, 167), 28, 28), new(new(0, 1, 169), 16.5f, 16.5f), new(new(0, 3, 184), 11, 11), new(new(0, 10, 199), 5, 5), new(new(3, 19, 207), 0, 0));
                s.Paint(o.Texture, Outfit.Gold).Loft(12, new(new(0, 1, 168), 17, 17), new(new(0, 1.5f, 173), 15.4f, 15.4f));
                break;
            case Headgear.Band:
                // Cloth is wound around the whole head, with two ends behind.
                s.Paint(o.Texture, Outfit.Cloth).Ball(new(0, 0, 159), new(15.6f, 15.6f, 17.4f), 12, 8);
                Eyes(s, o, new(0, -13.6f, 161), wide: 17, high: 4.6f);
                s.Paint(o.Texture, Outfit.Plate).Box(new(0, -13.6f, 168.5f), new(11, 3.4f, 5));
                s.Paint(o.Texture, Outfit.Cloth).Loft(4, new(new(3, 15, 166), 3, 1), new(new(9, 26, 152), 4, 1), new(new(12, 30, 134), 3, 1)).Loft(4, new(new(-2, 15, 166), 3, 1), new(new(-3, 27, 150), 4, 1), new(new(-2, 31, 138), 3, 1));
                break;
            default:
                Cowl(s, o);
                break;
        }
    }

    /// <summary>Plate all around, a ridge down the front, a slit for the eyes and holes to breathe.</summary>
    static void GreatHelm(Sculptor s, Outfit o)
    {
        s.Paint(o.Texture, Outfit.Plate).Loft(12, new(new(0, 1, 139), 14.5f, 13.5f), new(new(0, 0, 150), 16.4f, 16), new(new(0, 0, 166), 17, 16.6f), new(new(0, 0, 176), 13, 13), new(new(0, 0, 182), 0, 0));
        s.Loft(4, new(new(0, -14.5f, 141), 2.4f, 3), new(new(0, -18.4f, 157), 2.6f, 3), new(new(0, -16.5f, 170), 2, 2.4f), new(new(0, -6, 181), 1, 1));
        s.Paint(o.Texture, Outfit.Gold).Loft(12, new(new(0, 0, 164.5f), 17.4f, 17), new(new(0, 0, 167.5f), 17.3f, 16.9f)).Loft(12, new(new(0, 1, 138), 15.4f, 14.4f), new(new(0, 1, 141), 15.4f, 14.4f));
        foreach (int side in sides)
        {
            s.Paint(Outfit.HOLLOW).Box(new(side * 7.4f, -15.2f, 160.6f), new(9.6f, 3.4f, 2.8f));
            for (int hole = 0; hole < 3; hole++)
                s.Box(new(side * (5.4f + hole * 3.2f), -14.8f + hole * 0.9f, 149 - hole % 2 * 3), new(1.5f, 3, 1.8f));
        }
    }

    /// <summary>A hood that frames the face of its wearer. Without him there is nothing but darkness and two eyes in it.</summary>
    static void Cowl(Sculptor s, Outfit o)
    {
        // A short mantle lies on the shoulders, and the peak falls back.
        s.Paint(o.Texture, Outfit.Hood).Loft(12, new(new(0, 1, 128), 23, 16, Body.CHEST), new(new(0, 1, 137), 18, 14.5f, Body.CHEST), new(new(0, 2, 144), 13, 12));
        s.Loft(12, new(new(0, 4, 142), 15, 12.5f), new(new(0, 5, 156), 17.2f, 14.4f), new(new(0, 4, 167), 16.4f, 15), new(new(0, 5, 177), 11.5f, 12), new(new(0, 11, 183), 5, 6), new(new(0, 19, 183), 0, 0));
        s.Paint(Outfit.HOLLOW).Ball(new(0, -1.6f, 157), new(11.6f, 11.2f, 12.8f), 10, 7);
        s.Paint(o.Texture, Outfit.Gold);
        foreach (int side in sides)
            s.Ball(new(side * 4.8f, -12, 159), new(1.9f, 1.4f, 1.1f), 6, 4);
        s.Paint(o.Own(Outfit.Face)).Ball(new(0, -2.2f, 157.5f), new(13.2f, 13.8f, 15.4f), 12, 8);
        // Its rolled edge frames the opening, with a seam on it.
        Frame(Outfit.Hood with { W = float.Lerp(Outfit.Hood.Y, Outfit.Hood.W, 0.8f) }, 13.2f, -10.5f, 3.4f);
        Frame(Outfit.Gold, 12.6f, -13.6f, 0.9f);

        void Frame(Vector4 cloth, float wide, float ahead, float thick)
        {
            // Built across and then turned: lofts bend evenly only where they never run along x.
            s.Paint(o.Texture, cloth).At(z: HEAD_LIFT, turnZ: 90, scale: HEAD_SIZE);
            Arc(-2.5f, -1.4f);
            Arc(-1.4f, 1.4f);
            Arc(1.4f, 2.5f);
            s.At(z: HEAD_LIFT, scale: HEAD_SIZE);

            void Arc(float from, float to)
            {
                var rings = new Ring[(int)((to - from) * 3) + 1];
                for (int i = 0; i < rings.Length; i++)
                {
                    float angle = float.Lerp(from, to, i / (rings.Length - 1f));
                    rings[i] = new(new(ahead, MathF.Sin(angle) * wide, 157.5f + MathF.Cos(angle) * (wide + 2)), thick, thick);
                }
                s.Loft(6, rings);
            }
        }
    }

    static void Eyes(Sculptor s, Outfit o, Vector3 centre, float wide, float high)
    {
        s.Paint(Outfit.HOLLOW).Box(centre, new(wide, 4, high));
        s.Paint(o.Texture, Outfit.Gold);
        foreach (int side in sides)
            s.Ball(centre + new Vector3(side * 5, -2, 0), new(2, 1, 1.2f), 6, 4);
    }
}
