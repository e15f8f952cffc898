namespace SnowTown.FreeSki.Course;

/// <summary>Where every run begins. Who has not learnt to steer yet finds the lessons here.</summary>
public sealed class FirstTrackControl : RacePartControl
{
    /// <summary>One set of lessons for each time that she has to learn.</summary>
    public TextFile[] guideConfig = [];

    /// <summary>What lies here instead for whoever knows how to steer.</summary>
    public TextFile Opening = null!;

    /// <summary>Lessons and opening count their metres from here.</summary>
    public SceneObject OpeningParent = null!;

    public override string GetTrackName() => "FristTrack";

    protected override void CreateObstacle()
    {
        if (skilData.GuideNum >= skilData.needGuideNum)
        {
            LayOut(Opening);
            base.CreateObstacle();
            return;
        }
        skilData.thisTimeGuideOver = false;
        CreateGuide(skilData.GuideNum);
    }

    void CreateGuide(int number)
    {
        if (number < guideConfig.Length)
            LayOut(guideConfig[number]);
    }

    void LayOut(TextFile layout)
    {
        foreach (var thing in ObstacleConfigData.JsonToData(layout.Text).obstacles)
            EnvironmnetControl.Instance?.LayOutSoon(thing, OpeningParent);
    }
}
