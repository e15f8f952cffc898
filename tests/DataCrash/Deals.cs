/*
 * Makes random deals in the shop that change what the player owns but not its total worth. Begin
 * hands out the fortune once, Next makes one deal or none, and Total adds up everything. A total
 * other than Fortune after a kill thus shows that half a deal was saved.
 */
using SnowTown.Data.Elements;

namespace SnowTown.DataCrash;

/// <summary>A player who buys and gives back by chance. Whatever happens, all that she has is worth the same.</summary>
public static class Deals
{
    /// <summary>
    /// Sixths keep all prices whole: six cookies bring 25 coins, so one is worth 25 sixths. The
    /// fortune is 20,000 coins.
    /// </summary>
    public const int Fortune = 120_000;   // in sixths of a coin

    // What each thing costs, in the same unit.
    static readonly Dictionary<string, int> Worth = new()
    {
        ["cocoa"] = 240, ["cookies"] = 25, ["sledge_1"] = 300, ["sledge_2"] = 540, ["sledge_3"] = 1200,
    };

    /// <summary>
    /// Ten coins, one crystal and two cookies make 60 + 120 + 50 = 230. A thing missing from Worth
    /// would not count.
    /// </summary>
    public static int Total(Shop shop) =>
        shop.Coins * 6 + shop.Crystals * 120 + Worth.Sum(thing => shop.Things.GetQuantity(thing.Key) * thing.Value);

    public static void Begin(Shop shop) => shop.Purse.IncreaseCurrency(CurrenciesType.soft, Fortune / 6);

    public static void Next(SavedGame game, Chance chance)
    {
        var shop = game.Shop;
        switch (chance.Next(0, 8))
        {
            case 0: shop.Buy("cocoa"); break;
            case 1: shop.Buy("cookies"); break;
            case 2: shop.Buy("snow_coins"); break;
            case 3: shop.BuyGroup("sledges"); break;
            case 4: GiveBack("cocoa", 1, CurrenciesType.soft, 40); break;
            case 5: GiveBack("cookies", 6, CurrenciesType.soft, 25); break;
            case 6: GiveBack("sledge_1", 1, CurrenciesType.soft, 50); break;
            // With fewer than 100 coins no case matches, and nothing is dealt.
            case 7 when shop.Coins >= 100:
                // Both halves belong together, or a kill between them would lose 100 coins: 600
                // sixths, as much as 5 crystals.
                game.Database.Together(() =>
                {
                    shop.Purse.DecreaseCurrency(CurrenciesType.soft, 100);
                    shop.Purse.IncreaseCurrency(CurrenciesType.hard, 5);
                });
                break;
        }

        // The price is for the whole quantity, and six times it must equal the quantity times its
        // worth.
        void GiveBack(string thing, int quantity, CurrenciesType currency, int price)
        {
            if (shop.Things.GetQuantity(thing) < quantity)
                return;
            game.Database.Together(() =>
            {
                shop.Things.DecreaseQuantity(thing, quantity);
                shop.Purse.IncreaseCurrency(currency, price);
            });
        }
    }
}
