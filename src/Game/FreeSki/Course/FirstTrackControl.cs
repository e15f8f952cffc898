namespace SnowTown.FreeSki.Course;

/// <summary>Where every run begins. Who has not learnt to steer yet finds the lessons here.</summary>
public sealed class FirstTrackControl : RacePartControl
{
    /// <summary>One set of lessons for each time that she has to learn.</summary>
    public TextFile[] guideConfig = [];

    public override string GetTrackName() => "FristTrack";

    protected override void CreateObstacle()
    {
        if (skilData.GuideNum >= skilData.needGuideNum)
        {
            base.CreateObstacle();
            return;
        }
        skilData.thisTimeGuideOver = false;
        CreateGuide(skilData.GuideNum);
    }

    void CreateGuide(int number)
    {
        if (number >= guideConfig.Length)
            return;
        foreach (var thing in ObstacleConfigData.JsonToData(guideConfig[number].Text).obstacles)
            EnvironmnetControl.Instance?.LayOutSoon(thing, obstacleParents!);
    }
}
