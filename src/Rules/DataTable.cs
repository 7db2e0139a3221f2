namespace Orvane;

partial class DataTable
{
    /// <summary>Takes the table from memory, instead of its file.</summary>
    public void Use(byte[] content) => data = content;
}
