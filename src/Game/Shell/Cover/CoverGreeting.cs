using SnowTown.Characters.Motion;

namespace SnowTown.Shell.Cover;

/// <summary>She waves, waits a while and waves again. The first time she says hello.</summary>
sealed class CoverGreeting : ISceneAnimationData
{
    public const string Controller = "cover_animator";

    static readonly QWAnimationData Waits = new("du_standby", "", WrapMode.Once);

    string _hello = "voice/player@du_top";
    bool _hasWaved;

    public QWAnimationData GetNextAnimData()
    {
        _hasWaved = !_hasWaved;
        if (!_hasWaved)
            return Waits;
        var wave = new QWAnimationData("wave", _hello, WrapMode.Once);
        _hello = "";
        return wave;
    }
}
