using System.Text.Json;
using SnowTown.Kit.Values;

namespace SnowTown.SkiJump.Data;

/// <summary>One field of what the player reaches on skis, with its share of the saved state and its design files.</summary>
public abstract class GLDControlUnitBase(GLDControl owner)
{
    public GLDControl Owner => owner;
    protected GLDStateModel GLDStateModel => owner.GLDStateModel;

    public abstract void InitConfig();

    /// <summary>Once in a player's life.</summary>
    public abstract void InitState();

    /// <summary>Whenever the saved state was read.</summary>
    public virtual void ValidateInit()
    {
    }

    /// <summary>Null and an error line for a design file that is missing or spoilt.</summary>
    public T? LoadData<T>(string path) where T : class
    {
        try
        {
            if (LumoData.LoadFromJsonResource<T>(path) is { } data)
                return data;
            Log.Error($"There is no design file '{path}'");
        }
        catch (JsonException error)
        {
            Log.Error($"The design file '{path}' can't be read: {error.Message}");
        }
        return null;
    }
}
