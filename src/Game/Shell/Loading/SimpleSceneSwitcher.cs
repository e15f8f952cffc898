using SnowTown.Kit;
using SnowTown.Look;

namespace SnowTown.Shell.Loading;

/// <summary>A list of all places for developers; a tap leads there.</summary>
public sealed class SimpleSceneSwitcher : SceneComponent
{
    const float Width = 300, RowHeight = 60;

    public LumoSceneID[] _excludedSceneIds = [LumoSceneID.CoverPage, LumoSceneID.Map];

    /// <summary>In the order of the scene table, once that is there.</summary>
    protected override void OnStart()
    {
        if (LumoMainController.Instance?.StartModule is not { } places)
            return;
        var list = Ui.List(Object, "Places", new(Width + 24, 640), new(Width, RowHeight));
        foreach (var scene in places.SceneConfigDataDic.Keys.Except(_excludedSceneIds))
            Ui.Button(Ui.Items(list), $"{scene}", $"{scene}", Palette.Lilac).Clicked += () =>
                LumoMainController.EnterScene(scene);
    }
}
