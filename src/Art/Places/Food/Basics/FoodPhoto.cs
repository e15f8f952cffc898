using SnowTown.Art.Making;
using SnowTown.Look.Light;

namespace SnowTown.Art.Places.Food.Basics;

/// <summary>A model on a photograph, and where it lies.</summary>
readonly record struct Serving(string Model, Vector3 At = default, float Turn = 0);

/// <summary>What menus show: dishes and ingredients as they are, on a see-through ground. Found as <c>Sprite/NAME</c>.</summary>
sealed record FoodPhoto(string Name, Vector3 From, params Serving[] Servings)
{
    const int Size = 256;

    /// <summary>A dish as one sees it who sits before it.</summary>
    public static readonly Vector3 AtTheTable = new(0, 0.85f, 1);

    /// <summary>The models are found in the same pack.</summary>
    public static void Take(PackWriter pack, IReadOnlyCollection<FoodPhoto> photos)
    {
        var taken = Darkroom.Use(() =>
        {
            FoodStuff.Register();
            Darkroom.Lend(pack);
            return photos.Select(photo => (photo.Name, Picture: photo.Take())).ToList();
        });
        foreach (var (name, picture) in taken)
            pack.Add($"Sprite/{name}", picture);
    }

    Texture Take()
    {
        using var studio = new Studio();
        foreach (var (model, at, turn) in Servings)
        {
            var served = studio.Add(model).Transform;
            (served.LocalPosition, served.LocalAngles) = (at with { X = -at.X }, new(0, turn, 0));
            Resources.Get<ObjectTemplate>($"{FoodStuff.Album}/{model}")!.Create(served);
        }
        studio.Light.SunDirection = -Vector3.Normalize(new(0.45f, 0.75f, -0.25f));
        (studio.Light.Sun, studio.Light.Sky, studio.Light.Bounce) =
            (new(0.82f, 0.66f, 0.46f), new(0.62f, 0.58f, 0.62f), new(0.56f, 0.46f, 0.40f));
        (studio.Camera.Near, studio.Camera.Far) = (5, 10000);
        studio.LookFrom(From);
        return studio.Photograph(Size, Size);
    }
}
