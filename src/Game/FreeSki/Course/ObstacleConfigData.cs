using System.IO;
using SnowTown.Data;

namespace SnowTown.FreeSki.Course;

/// <summary>What stands and lies on a stretch of the course.</summary>
public sealed class ObstacleConfigData
{
    public int columnCount, rowCount;
    public List<ObstacleInfo> obstacles = [];

    public ObstacleConfigData()
    {
    }

    public ObstacleConfigData(int aRowCount, int aColumnCount) => (rowCount, columnCount) = (aRowCount, aColumnCount);

    public static ObstacleConfigData JsonToData(string json) => SavedJson.Read<ObstacleConfigData>(json);

    /// <summary>Takes the place of what was there.</summary>
    public void SaveData(string path) => File.WriteAllText(path, SavedJson.Write(this));
}

/// <summary>One thing of a layout: its template and its pose.</summary>
public sealed class ObstacleInfo
{
    public string obstacleName = "";
    public Place pos, rotate;

    /// <summary>A point or a turn, as layouts write them.</summary>
    public struct Place
    {
        public float x, y, z;
        public static implicit operator Vector3(Place place) => new(place.x, place.y, place.z);
    }
}
