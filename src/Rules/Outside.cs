/*
 * Answers the item code with fixed figures and plain system calls: a hero whose every figure is
 * int.MaxValue, no VIP server, warnings on the error stream and asset paths looked up as ordinary
 * files.
 */
using System.Globalization;

// What the item rules ask of the engine and the game, answered for a program that has neither.

namespace Orvane.Engine
{
    readonly record struct Color(float R, float G, float B, float A = 1)
    {
        public static readonly Color White = new(1, 1, 1), Clear = new(0, 0, 0, 0);
    }

    static class Cultures
    {
        /// <summary>
        /// Groups digits with a point and sets a comma before decimals, so 1234567 under N0 reads
        /// 1.234.567.
        /// </summary>
        public static readonly CultureInfo Player = new("") { NumberFormat = { NumberGroupSeparator = ".", NumberDecimalSeparator = "," } };
    }

    static class Clock
    {
        /// <summary>
        /// Counts seconds since the system started, not the time of day, so only differences
        /// between two readings mean anything.
        /// </summary>
        public static double RealNow => Environment.TickCount64 / 1000.0;
    }

    static class Log
    {
        public static void Warning(string text) => Console.Error.WriteLine(text);
    }

    static class AssetPaths
    {
        public static string? Find(string path) => File.Exists(path) ? path : null;
    }
}

namespace Orvane
{
    /// <summary>One who meets every requirement.</summary>
    static class Hero
    {
        /// <summary>
        /// The other figures follow this one, so no requirement that fits an int can exceed them.
        /// </summary>
        public static int Level => int.MaxValue;
        public static int Str => Level;
        public static int Agi => Level;
        public static int Vit => Level;
        public static int Ene => Level;
        public static int Cmd => Level;

        public static List<(int Number, int Level)> Skills { get; } = [];
        public static int? ServerClass => null;
    }

    static class ServerListClient
    {
        public static bool IsVipServer => false;
    }

    static class CharacterModelFactory
    {
        public static string ConvertedAssetsRoot { get; set; } = "";
    }
}
