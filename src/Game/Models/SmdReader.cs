/*
 * Turns the bytes of a model or clip into a ParsedSmd or a PoseClip in one pass. The field rest
 * holds what is still unread; NextLine cuts lines off it, and NextOfSection stops at a section's
 * "end" or notes in IsCut that the file ran out. ReadModel hands each section it knows to its own
 * method, while ReadClip wants the nodes first and the skeleton after them. Reading only moves
 * forward, so a reader is good for one call of either. Lines and fields are slices of the file's
 * bytes.
 */
using System.Buffers.Text;
using System.Globalization;
using System.Numerics;
using System.Text;
using Orvane.Engine;

namespace Orvane;

/// <summary>Reads the text format of models and clips line by line, without making a text of each line.</summary>
ref struct SmdReader(ReadOnlySpan<byte> file)
{
    /// <summary>Clips have room for every number up to their highest one, in each frame, so a damaged file must not ask for gigabytes.</summary>
    const int HIGHEST_BONE = 9999, MOST_PLACES = 1_000_000;

    /// <summary>
    /// Skips the UTF-8 byte order mark, which would otherwise stick to the first line and keep it
    /// from matching a section's name.
    /// </summary>
    ReadOnlySpan<byte> rest = file.StartsWith((ReadOnlySpan<byte>)[0xEF, 0xBB, 0xBF]) ? file[3..] : file;

    /// <summary>Whether the file ended in the middle of a section. What came before it was read.</summary>
    public bool IsCut { get; private set; }

    /// <summary>
    /// Id and ParentId are the file's numbers, not places in the list; ReadModel translates them at
    /// the end.
    /// </summary>
    record struct Bone(int Id, string Name, int ParentId, Vector3 Position, Quaternion Rotation);

    /// <summary>Bones, bind pose and triangles. Throws a format exception at a number that is none.</summary>
    public SmdModelLoader.ParsedSmd ReadModel()
    {
        List<Bone> bones = [];
        List<Vector3> vertices = [], normals = [];
        List<Vector2> uvs = [];
        // Holds the file's numbers until all sections are read, so a corner may name a bone that
        // is listed later.
        List<int> boneIds = [];
        var submeshes = new OrderedDictionary<string, List<int>>(StringComparer.Ordinal);

        while (NextLine(out var line))
        {
            // The nodes must come before the skeleton, since ReadBindPose only changes bones
            // already in the list. Lines outside the known sections are passed over.
            if (line.SequenceEqual("nodes"u8))
                ReadBones(bones);
            else if (line.SequenceEqual("skeleton"u8))
                ReadBindPose(bones);
            else if (line.SequenceEqual("triangles"u8))
                ReadTriangles(vertices, normals, uvs, boneIds, submeshes);
        }

        // A later bone with the same number is the one that parents and corners mean.
        var indexById = new Dictionary<int, int>();
        for (int i = 0; i < bones.Count; i++)
            indexById[bones[i].Id] = i;
        // A parent that is negative or not in the file becomes -1.
        var skeleton = new Skeleton(
            [.. bones.Select(bone => bone.Name)],
            [.. bones.Select(bone => bone.ParentId < 0 ? -1 : indexById.GetValueOrDefault(bone.ParentId, -1))],
            [.. bones.Select(bone => bone.Position)],
            [.. bones.Select(bone => bone.Rotation)]);
        // Renderers find bones by name, so of several with one name the last moves the corners of all.
        var movedBy = indexById.ToDictionary(pair => pair.Key, pair => skeleton.IndexOf(bones[pair.Value].Name));
        return new()
        {
            Skeleton = skeleton,
            Vertices = [.. vertices],
            Normals = [.. normals],
            Uvs = [.. uvs],
            BoneIds = [.. bones.Select(bone => bone.Id)],
            Bones = [.. boneIds.Select(id => movedBy.GetValueOrDefault(id, -1))],
            Submeshes = [.. submeshes.Select(pair => (pair.Key, pair.Value.ToArray()))],
        };
    }

    /// <summary>Every frame of a clip; null when it has none. Bones that a frame leaves out stay as they were.</summary>
    public PoseClip? ReadClip()
    {
        var names = new List<string?>();
        // Without a nodes section this runs to the end of the file, and the clip comes out as
        // null.
        while (NextLine(out var line) && !line.SequenceEqual("nodes"u8)) { }
        while (NextOfSection(out var line))
        {
            // The name lies between the first and the last quote, the number before it. A line
            // without two quotes is skipped.
            int first = line.IndexOf((byte)'"'), last = line.LastIndexOf((byte)'"');
            if (last <= first)
                continue;
            int id = Integer(line[..first]);
            if (id > HIGHEST_BONE)
                throw new FormatException($"{id} no es un hueso.");
            // Fills gaps with null so that a bone's number is its index: numbers 0 and 3 give four
            // entries. A negative number adds nothing.
            while (names.Count <= id)
                names.Add(null);
            if (id >= 0)
                names[id] = Encoding.UTF8.GetString(line[(first + 1)..last]);
        }

        List<Vector3[]> positions = [];
        List<Quaternion[]> rotations = [];
        // At least one place for each frame, even when no bone was named.
        int count = Math.Max(names.Count, 1);
        while (names.Count < count)
            names.Add(null);
        while (NextLine(out var line) && !line.SequenceEqual("skeleton"u8)) { }
        while (NextOfSection(out var line))
        {
            if (line.StartsWith("time"u8))
            {
                // Checked before the frame's arrays are made. With 100 bones, 10,000 frames pass
                // and the next one throws.
                if ((positions.Count + 1) * count > MOST_PLACES)
                    throw new FormatException($"{positions.Count} cuadros de {count} huesos son demasiados.");
                // Each frame starts as a copy of the one before, which is how bones that a frame
                // leaves out keep their pose. It must be a copy, or later lines would change
                // earlier frames as well.
                positions.Add(positions.Count == 0 ? new Vector3[count] : (Vector3[])positions[^1].Clone());
                rotations.Add(rotations.Count == 0 ? [.. Enumerable.Repeat(Quaternion.Identity, count)] : (Quaternion[])rotations[^1].Clone());
            }
            else if (positions.Count > 0)
            {
                ReadClipBone(line, positions[^1], rotations[^1]);
            }
        }
        return positions.Count == 0 ? null : new([.. names], [.. positions], [.. rotations]);
    }

    static void ReadClipBone(ReadOnlySpan<byte> line, Vector3[] positions, Quaternion[] rotations)
    {
        // Clips are looser than models: any white space separates.
        Span<Range> fields = stackalloc Range[8];
        int found = 0;
        // Stops after seven fields, the bone's number and six values; anything behind them is
        // ignored.
        for (int at = 0; at < line.Length && found < 7;)
        {
            if (line[at] is (byte)' ' or (byte)'\t')
            {
                at++;
                continue;
            }
            int end = line[at..].IndexOfAny((byte)' ', (byte)'\t');
            end = end < 0 ? line.Length : at + end;
            fields[found++] = at..end;
            at = end;
        }
        if (found < 7)
            return;
        int bone = Integer(line[fields[0]]);
        // A number beyond the named bones is skipped, not reported. Its six values are not even
        // parsed.
        if (bone < 0 || bone >= positions.Length)
            return;
        positions[bone] = new(Number(line[fields[1]]), Number(line[fields[2]]), Number(line[fields[3]]));
        rotations[bone] = SmdModelLoader.RynRotation(Number(line[fields[4]]), Number(line[fields[5]]), Number(line[fields[6]]));
    }

    void ReadBones(List<Bone> bones)
    {
        while (NextOfSection(out var line))
        {
            // Each call takes its token off the line, so the order here is that of the file:
            // number, name, parent. A line with fewer is skipped, but a number that can't be read
            // throws.
            if (!Token(ref line, out var id) || !Token(ref line, out var name) || !Token(ref line, out var parent))
                continue;
            // Position and rotation are only placeholders until ReadBindPose sets them.
            bones.Add(new(Integer(id), Encoding.UTF8.GetString(name.Trim((byte)'"')), Integer(parent), Vector3.Zero, Quaternion.Identity));
        }
    }

    /// <summary>Only the first frame counts, which must be "time 0".</summary>
    void ReadBindPose(List<Bone> bones)
    {
        bool isOver = false;
        while (NextOfSection(out var line))
        {
            // Later frames are still read through to "end", so that ReadModel goes on at the next
            // section.
            if (isOver)
                continue;
            if (line.StartsWith("time"u8))
            {
                isOver = !line.SequenceEqual("time 0"u8);
                continue;
            }
            // Six spaces mean seven fields: the bone's number, three for its position and three
            // for its rotation.
            if (line.Count((byte)' ') < 6)
                continue;
            int id = Integer(Field(ref line));
            // Each Field call moves the line on, and C# evaluates arguments from left to right, so
            // x, y and z come in the file's order.
            var position = new Vector3(Number(Field(ref line)), Number(Field(ref line)), Number(Field(ref line)));
            var rotation = SmdModelLoader.RynRotation(Number(Field(ref line)), Number(Field(ref line)), Number(Field(ref line)));
            int bone = bones.FindIndex(candidate => candidate.Id == id);
            if (bone >= 0)
                bones[bone] = bones[bone] with { Position = position, Rotation = rotation };
        }
    }

    void ReadTriangles(List<Vector3> vertices, List<Vector3> normals, List<Vector2> uvs, List<int> bones, OrderedDictionary<string, List<int>> submeshes)
    {
        ReadOnlySpan<byte> lastName = default;
        List<int> corners = [];
        while (NextOfSection(out var texture))
        {
            if (texture.IsEmpty)
                continue;
            // Triangles with the same texture often follow each other. Comparing bytes spares a
            // string and a lookup for each, and corners stays the right list.
            if (!texture.SequenceEqual(lastName))
            {
                lastName = texture;
                string name = Encoding.UTF8.GetString(texture);
                // A texture that comes back after another one continues its earlier list.
                if (!submeshes.TryGetValue(name, out corners!))
                    submeshes.Add(name, corners = []);
            }

            int before = corners.Count;
            // Each triangle takes three lines, even if one is too short to use. The good corners
            // of such a triangle stay in the arrays, but no submesh refers to them.
            for (int corner = 0; corner < 3 && NextLine(out var line); corner++)
            {
                // Eight spaces mean nine fields: bone, place, normal and texture coordinates.
                // Further fields are ignored.
                if (line.Count((byte)' ') < 8)
                    continue;
                bones.Add(Integer(Field(ref line)));
                // Must come before the vertex is added, as the count is then its index. Bones,
                // vertices, normals and uvs grow together, one entry each for a corner.
                corners.Add(vertices.Count);
                vertices.Add(new(Number(Field(ref line)), Number(Field(ref line)), Number(Field(ref line))));
                normals.Add(new(Number(Field(ref line)), Number(Field(ref line)), Number(Field(ref line))));
                uvs.Add(new(Number(Field(ref line)), Number(Field(ref line))));
            }

            // A triangle that lost a corner would shift all that follow.
            if (corners.Count - before is not 3)
                corners.RemoveRange(before, corners.Count - before);
        }
    }

    /// <summary>False at the section's "end".</summary>
    bool NextOfSection(out ReadOnlySpan<byte> line)
    {
        // Once set, IsCut stays set. An "end" that is missing at the end of the file therefore
        // counts as a cut even when no data is lost.
        IsCut |= !NextLine(out line);
        return !IsCut && !line.SequenceEqual("end"u8);
    }

    /// <summary>The next line without the white space around it.</summary>
    bool NextLine(out ReadOnlySpan<byte> line)
    {
        if (rest.IsEmpty)
        {
            line = default;
            return false;
        }
        // A line ends at \n, \r or both together; the pair is skipped as one below, or it would
        // leave an empty line. The last line needs no ending.
        int end = rest.IndexOfAny((byte)'\n', (byte)'\r');
        line = (end < 0 ? rest : rest[..end]).Trim(" \t"u8);
        if (end < 0)
            rest = default;
        else
            rest = rest[(end + (rest[end] == '\r' && end + 1 < rest.Length && rest[end + 1] == '\n' ? 2 : 1))..];
        return true;
    }

    /// <summary>A word, or a quoted text with its quotes.</summary>
    static bool Token(ref ReadOnlySpan<byte> line, out ReadOnlySpan<byte> token)
    {
        line = line.TrimStart((byte)' ');
        // The + 2 counts both quotes: in "hip" with its quotes the closing one is found at 3
        // behind the first, so the token is 5 long.
        int end = line.IsEmpty ? 0 : line[0] == '"' ? line[1..].IndexOf((byte)'"') + 2 : line.IndexOf((byte)' ');
        // A word that ends the line gives -1, a quote that is never closed gives 1. Both take the
        // whole rest.
        if (end < 0 || line is [(byte)'"', ..] && end == 1)
            end = line.Length;
        token = line[..end];
        line = line[end..];
        return !token.IsEmpty;
    }

    /// <summary>Up to the next single space.</summary>
    static ReadOnlySpan<byte> Field(ref ReadOnlySpan<byte> line)
    {
        // Unlike Token this skips no spaces: two in a row give an empty field, at which Integer
        // and Number throw.
        int end = line.IndexOf((byte)' ');
        var field = end < 0 ? line : line[..end];
        line = end < 0 ? default : line[(end + 1)..];
        return field;
    }

    static int Integer(ReadOnlySpan<byte> text)
    {
        text = text.Trim(" \t"u8);
        // The parser stops at the first byte that doesn't fit, so "12a" would pass as 12 without
        // the check of the length used.
        return Utf8Parser.TryParse(text, out int value, out int used) && used == text.Length ? value
            : throw new FormatException($"'{Encoding.UTF8.GetString(text)}' no es un número entero.");
    }

    /// <summary>
    /// The quick parser handles plain numbers. What it can't use up goes to float.Parse, which
    /// takes "1,234" as 1234 and throws a format exception at text that is no number. The invariant
    /// culture keeps the player's language out of it.
    /// </summary>
    static float Number(ReadOnlySpan<byte> text) =>
        Utf8Parser.TryParse(text, out float value, out int used) && used == text.Length ? value
            : float.Parse(text, NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture);
}
