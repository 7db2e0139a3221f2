namespace Orvane;

partial class NpcBubbles
{
    // By the NPC's number; a line follows the other. Maps limit where it speaks, other ones where it is silent.
    static readonly Dictionary<int, Entry> texts = new()
    {
        [253] = new(
        [
            "Feel the unusual forces around the Fortress of Crywolf.",
        ], NotMaps: [30]),
        [242] = new(
        [
            "The power of the Wolf statue is weakening. Feel the evil sprit getting stronger.",
        ]),
        [241] = new(
        [
            "Crywolf is asking for your help. Only you can save this continent.",
        ]),
        [257] = new(
        [
            "I'll be your strength for the journey to become a warrior.",
        ]),
        [375] = new(
        [
            "I have special missions for a true hero! Type /cartas to see them.",
            "Tengo misiones especiales para un verdadero heroe! Escribe /cartas para verlas.",
            "You can also exchange your Chaos Cards for rewards right here!",
            "Tambien puedes canjear tus Chaos Cards por premios aqui mismo!",
        ]),
        [371] = new(
        [
            "Resetea conmigo y te hare un descuento de 50.000.000 de Zen",
            "Reset with me and I will give you a 50,000,000 Zen discount.",
        ]),
        [240] = new(
        [
            "I have up to 8 different vaults so you can store your most valuable items",
            "Dispongo de hasta 8 baules distintos para que guardes tus items mas valiosos",
        ]),
        [233] = new(
        [
            "Aqui esta el acceso al Blood Castle, traeme la entrada para ingresar.",
            "Here is the entrance to Blood Castle, bring me the ticket to enter.",
            "Este es uno de los eventos que entrega mas EXP en nuestro mundo.",
            "This is one of the events that gives the most EXP in our world.",
        ]),
        [237] = new(
        [
            "Aqui esta el acceso al Devil Square, traeme la entrada para ingresar.",
            "Here is the entrance to Devil Square, bring me the ticket to enter.",
            "Este es uno de los eventos que entrega mas EXP en nuestro mundo.",
            "This is one of the events that gives the most EXP in our world.",
        ]),
        [255] = new(
        [
            "Compra aca los materiales para hacer tus entradas al BC y DS",
            "Buy the materials here to craft your tickets for BC and DS",
            "Te recomiendo las pociones mas economicas para PVE y las mas caras para PVP",
            "I recommend the cheapest potions for PVE and the most expensive ones for PVP",
            "Recuerda que tus pets recogeran zen por ti",
            "Remember that your pets will pick up zen for you",
        ]),
        [590] = new(
        [
            "Conmigo cambias 200 resets por un Master Reset",
            "Trade 200 resets for a Master Reset with me",
            "¿Ya conoces los beneficios de un Master Reset?",
            "Do you know the benefits of a Master Reset?",
        ]),
        [236] = new(
        [
            "Canjea Renas por 10.000.000 de Zen",
            "Exchange Renas for 10,000,000 Zen",
            "¡Cada semana premio a los 2 que más Renas me donen!",
            "Every week I reward the 2 players who donate the most Renas!",
            "1.º: Vine Boots ancient +7 para tus alas · 2.º: una Chaos Card o una Chaos Card Rare",
            "1st: Ancient Vine Boots +7 for your wings · 2nd place: a Chaos Card or a Chaos Card Rare",
        ], Maps: [0, 2, 3]),
        [712] = new(
        [
            "¿Me ayudas a abrir mi tienda? Cualquier Zen sirve",
            "Will you help me open my shop? Any Zen helps",
            "¡Cada semana regalo Jewel of Luck a quienes más Zen me donen! Top 1: 2 Jewel of Luck · Top 2: 1 Jewel of Luck",
            "Every week I give Jewel of Luck to my top Zen donors! Top 1: 2 Jewel of Luck · Top 2: 1 Jewel of Luck",
        ]),
        [710] = new(
        [
            "¡Conmigo consigue el poderoso Cofre Esmeralda!",
            "Get the mighty Emerald Chest with me!",
        ]),
        [711] = new(
        [
            "¡Conmigo consigue el poderoso Cofre Diamante!",
            "Get the mighty Diamond Chest with me!",
        ]),
        [568] = new(
        [
            "Escribe /ampliar para obtener la quest de ampliar inventario",
        ], Maps: [0]),
    };
}
