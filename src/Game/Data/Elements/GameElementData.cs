/*
 * Keeps amounts as a type, a key and a value, and does the sums on lists of them. Equality and
 * hash code leave the value out, so Increase and Set can find the entry that an amount belongs to
 * by comparing the two. They change that entry in place, or add a clone of the amount when there
 * is none. The operators + and - also change their left side instead of making a new element, so
 * whoever needs the old amount clones it first.
 */
namespace SnowTown.Data.Elements;

public enum GameElementType
{
    Currency,
    Item,
    State,
}

/// <summary>
/// The member names serve as keys once they go through CreateCurrency: CurrenciesType.hard becomes
/// "hard". Renaming a member therefore changes the key, and amounts under the old key no longer
/// match.
/// </summary>
public enum CurrenciesType
{
    energy,
    hard,
    soft,
}

/// <summary>
/// An amount of one currency, item or progress value. Prices, prizes, conditions and balances are lists of these.
/// </summary>
public sealed class GameElementData
{
    public GameElementType type;
    public string? key;
    public int value;

    public static GameElementData CreateCurrency(Enum key, int value) => Create(GameElementType.Currency, key.ToString(), value);
    public static GameElementData CreateItem(string key, int value) => Create(GameElementType.Item, key, value);
    public static GameElementData CreateState(string key, int value) => Create(GameElementType.State, key, value);

    /// <summary>
    /// A shallow copy is enough, since the fields are numbers and immutable strings.
    /// </summary>
    public GameElementData Clone() => (GameElementData)MemberwiseClone();

    public override string ToString() => $"[GameElementData: Type={type}, Key={key}, Value = {value}]";

    /// <summary>The same thing, whatever the amount.</summary>
    public static bool operator ==(GameElementData? left, GameElementData? right) =>
        ReferenceEquals(left, right) || (left is not null && right is not null && left.type == right.type
            && left.key == right.key);

    public static bool operator !=(GameElementData? left, GameElementData? right) => !(left == right);

    public override bool Equals(object? other) => other is GameElementData element && this == element;

    /// <summary>
    /// Leaves the value out, as Equals does, so an element may change its amount while it lies in a
    /// hash set. Changing its type or key there would make it impossible to find.
    /// </summary>
    public override int GetHashCode() => HashCode.Combine(type, key);

    /// <summary>Changes the left element and returns it.</summary>
    public static GameElementData operator +(GameElementData left, GameElementData right)
    {
        if (CanCombine(left, right))
            left.value = Total(left.value, right.value);
        return left;
    }

    /// <summary>Changes the left element and returns it; it never goes below zero.</summary>
    public static GameElementData operator -(GameElementData left, GameElementData right)
    {
        // A refused amount leaves the left side as it was. The caller gets the same object either
        // way, and only the log tells.
        if (!CanCombine(left, right))
            return left;
        // Too small a balance isn't emptied but left alone: 3 - 5 stays 3, while 5 - 5 gives 0.
        if (left.value < right.value)
            Log.Error($"Not enough {left.key} of type {left.type}");
        else
            left.value -= right.value;
        return left;
    }

    /// <summary>A balance stops at the largest value instead of turning negative.</summary>
    internal static int Total(int balance, int amount) => (int)Math.Clamp((long)balance + amount, int.MinValue, int.MaxValue);

    /// <summary>
    /// Zero passes, a negative right side doesn't: otherwise + would lower a balance and - would
    /// raise it.
    /// </summary>
    static bool CanCombine(GameElementData left, GameElementData right)
    {
        if (left.type != right.type)
            Log.Error("Tried to modify GameElementData of different types.");
        else if (right.value < 0)
            Log.Error("Value cannot be negative");
        else
            return true;
        return false;
    }

    static GameElementData Create(GameElementType type, string key, int value) => new() { type = type, key = key, value = value };
}

public static class GameElementListExtensions
{
    /// <summary>A negative amount lowers the balance.</summary>
    public static void Increase(this List<GameElementData> list, GameElementData amount)
    {
        if (list.Find(element => element == amount) is { } found)
        {
            // Total adds as long and then clamps, so 2147483647 and 1 stay 2147483647.
            found.value = GameElementData.Total(found.value, amount.value);
            Log.Info($"<color=yellow>GameElementListExtensions</color> {amount.value}");
        }
        else
        {
            // The list gets an object of its own, so later changes to the balance don't reach the
            // caller's amount.
            list.Add(amount.Clone());
            Log.Info($"<color=yellow>GameElementListExtensions - first</color> {amount.value}");
        }
    }

    public static void Set(this List<GameElementData> list, GameElementData amount)
    {
        if (list.Find(element => element == amount) is { } found)
            found.value = amount.value;
        else
            list.Add(amount.Clone());
    }

    /// <summary>
    /// Only the key is passed on, so an element of another type with the same key may be the one
    /// found. The result is -1 when there is none.
    /// </summary>
    public static int GetIndex(this List<GameElementData> list, GameElementData element) => list.GetIndex(element.key);

    /// <summary>The first with this key, whatever its type.</summary>
    public static int GetIndex(this List<GameElementData> list, string? key) => list.FindIndex(element => element.key == key);
}
