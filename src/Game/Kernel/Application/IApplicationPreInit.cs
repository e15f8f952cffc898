namespace SnowTown.Kernel.Application;

/// <summary>What must be ready before the application starts, such as its assets. Sits below the initializer.</summary>
public interface IApplicationPreInit
{
    event Action<bool>? Done;
    void Init();
}
