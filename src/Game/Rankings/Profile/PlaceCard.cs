/*
 * Shows one ranking as a card with an icon, a place and an arrow. Add builds the parts and hands
 * them to the component; Show then fills them from a score record and is called again when the
 * texts must be renewed.
 */
using SnowTown.Look;
using SnowTown.Rankings.Lists;
using SnowTown.Shell.Map;
using SnowTown.SkiJump.Data;

namespace SnowTown.Rankings.Profile;

/// <summary>Her place on one of the lists, and whether she has risen.</summary>
sealed class PlaceCard : SceneComponent
{
    const int MedalPlaces = 3;

    Picture _paper = null!;
    Label _place = null!;
    SceneObject _up = null!, _down = null!;

    public static PlaceCard Add(SceneObject parent, string name, string icon)
    {
        var card = parent.Child(name).Sized(204, 92);
        var paper = Ui.Card(card);
        Ui.Icon(card, "Icon", icon, 72).At(Corner.Left, 44, 2);
        var place = Ui.Text(card, "Place", "", Ui.Heading with { Size = 42 }).Sized(104, 64).At(Corner.Left, 143, 0);
        var (up, down) = (RankArrow.Up(card, 38), RankArrow.Down(card, 32));
        foreach (var arrow in (SceneObject[])[up, down])
            arrow.At(Corner.TopRight, 12, 4);
        return card.Add<PlaceCard>(c => (c._paper, c._place, c._up, c._down) = (paper, place, up, down));
    }

    public void Show(GLDRankScoreData player)
    {
        if (player.Ranking <= MedalPlaces)
            _paper.Sprite = Sprites.Card(Palette.Yellow);
        _place.Text = RankText.Of(player.Ranking);
        // A smaller number is a better place: from 8 to 5 the upward arrow shows, from 5 to 8 the
        // downward one, and with no change neither does.
        _up.ActiveSelf = player.Ranking < player.LastRanking;
        _down.ActiveSelf = player.Ranking > player.LastRanking;
        if (_up.ActiveSelf)
            _up.Bob(6);
    }
}
