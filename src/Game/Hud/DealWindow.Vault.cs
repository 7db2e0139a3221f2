namespace Orvane;

partial class DealWindow;
