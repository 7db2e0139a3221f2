namespace Orvane.Engine;

/// <summary>What scripts ask about the pictures that they have taken. Drivers differ, so nothing compares them with those of another machine.</summary>
static class PictureFacts
{
    /// <summary>Steps of 256 that nobody sees.</summary>
    const int UNSEEN = 8;

    /// <summary>The percentage of pixels that differ.</summary>
    public static float Difference(string file, string other)
    {
        Texture one = Read(file), two = Read(other);
        if (one.Pixels.Length != two.Pixels.Length)
            return 100;
        int count = 0;
        for (int i = 0; i < one.Pixels.Length; i += 4)
        {
            int most = 0;
            for (int channel = i; channel < i + 3; channel++)
                most = Math.Max(most, Math.Abs(one.Pixels[channel] - two.Pixels[channel]));
            if (most > UNSEEN)
                count++;
        }
        return 100f * count / (one.Pixels.Length / 4);
    }

    /// <summary>The mean of the middle half, 0 to 255.</summary>
    public static float Brightness(string file)
    {
        var picture = Read(file);
        int width = picture.Width / 2, height = picture.Height / 2;
        double sum = 0;
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
            {
                var pixel = picture.Pixels.AsSpan(((y + height / 2) * picture.Width + x + width / 2) * 4, 3);
                sum += 0.299 * pixel[0] + 0.587 * pixel[1] + 0.114 * pixel[2];
            }
        }
        return (float)(sum / (width * height));
    }

    static Texture Read(string file) =>
        Texture.FromFile(file, mipmaps: false) ?? throw new WalkthroughFailure($"there is no picture {Path.GetFileName(file)}.");
}
