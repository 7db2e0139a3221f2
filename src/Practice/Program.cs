namespace Orvane.Practice;

static class Program
{
    static int Main(string[] arguments) => 0;
}
