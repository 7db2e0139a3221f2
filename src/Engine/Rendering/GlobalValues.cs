using System.Numerics;
using Silk.NET.OpenGL;

namespace Orvane.Engine;

/// <summary>The uniform block of <see cref="ShaderValues.Global"/>: every name that some shader declares has its place in it.</summary>
static class GlobalValues
{
    /// <summary>In vectors. 8 KB, half of what every driver offers.</summary>
    internal const int CAPACITY = 512;

    /// <summary>Stands for "not set"; the shaders look at x only.</summary>
    internal static readonly Vector4 UNSET = new(-3e38f);

    static readonly Dictionary<int, int> slots = [];
    static readonly List<(ValueId Id, int Slot, int Length)> entries = [];
    static readonly Vector4[] block = new Vector4[CAPACITY];
    static int used, sentVersion = -1;
    static bool sentNeutral;
    static GpuName? buffer;

    /// <summary>The place of a name, the same for all shaders.</summary>
    internal static int SlotOf(ValueId id, int length)
    {
        if (slots.TryGetValue(id.Number, out int slot))
            return slot;
        if (used + length > CAPACITY)
            throw new InvalidOperationException("The shaders declare too many values.");
        slots.Add(id.Number, slot = used);
        entries.Add((id, slot, length));
        used += length;
        sentVersion = -1;
        return slot;
    }

    /// <summary>Brings the block up to date. Neutral: as if nothing were set, so that the shaders' own defaults hold.</summary>
    internal static unsafe void Bind(bool neutral)
    {
        if (buffer is not { IsValid: true })
        {
            buffer = GpuName.NewBuffer();
            sentVersion = -1;
        }
        Graphics.BindUniforms(Graphics.GLOBALS_BLOCK, buffer.Id, 0, CAPACITY * 16);
        int version = ShaderValues.Global.Version;
        if (sentVersion == version && sentNeutral == neutral)
            return;
        (sentVersion, sentNeutral) = (version, neutral);

        Array.Fill(block, UNSET);
        if (!neutral)
            Collect();
        Graphics.Gl.BindBuffer(BufferTargetARB.UniformBuffer, buffer.Id);
        fixed (Vector4* data = block)
            Graphics.Gl.BufferData(BufferTargetARB.UniformBuffer, CAPACITY * 16, data, BufferUsageARB.DynamicDraw);
    }

    static void Collect()
    {
        var values = ShaderValues.Global;
        foreach (var (id, slot, length) in entries)
        {
            if (values.TryGet(id, out Vector4 value))
                block[slot] = value;
            else if (length > 1 && values.TryGet(id, out Vector4[]? array))
                array.AsSpan(0, Math.Min(length, array.Length)).CopyTo(block.AsSpan(slot));
        }
    }
}
