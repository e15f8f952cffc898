using SnowTown.Kit.Values;

namespace SnowTown.SkiJump.Cutscenes;

/// <summary>Where flights of the camera begin and end.</summary>
public enum CameraPoint
{
    Intro0Start = 0,
    Intro0End = 1,
    Intro1Start = 2,
    Intro1End = 3,
    Intro2Start = 4,
    Intro2End = 5,
    Intro3Start = 6,
    Intro3End = 7,
    Intro4Start = 8,
    Intro4End = 9,
    HillSmallStart = 10,
    HillSmallEnd = 11,
    HillNormalStart = 12,
    HillNormalEnd = 13,
    HillLargeStart = 14,
    HillLargeEnd = 15,
    HillSmallToNormalStart = 16,
    HillSmallToNormalEnd = 17,
    HillNormalToLargeStart = 18,
    HillNormalToLargeEnd = 19,
}

/// <summary>One request for a flight. All that is told about the flight carries this object.</summary>
public sealed class CutsceneFromToPoint(CameraPoint from, CameraPoint to) : LumoRange<CameraPoint>(from, to);
