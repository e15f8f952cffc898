/*
 * Builds a tray with a row of slots below its shown place and slides it up and down. Add makes it,
 * Show and Hide both go through MoveTo, and GetIconPosTrans hands out the slots, or null for an
 * index outside the row.
 */
using SnowTown.Look;

namespace SnowTown.Spa;

/// <summary>Comes up beside her for what is taken off her face, and carries it away.</summary>
public sealed class SpaTrayView : SceneComponent
{
    const float Speed = 768 / 0.5f;   // units a second
    const float Pitch = 100;

    static readonly Vector3 m_StartPos = new(250, -460, 0), m_TartetPos = new(250, -250, 0), m_EndPos = new(250, -460, 0);

    readonly List<Transform> m_IconPosTranses = [];

    public static SpaTrayView Add(SceneObject sheet, int slots)
    {
        var tray = Ui.Picture(sheet, "Tray", Sprites.Tray(Palette.Sky), 110 + Pitch * (slots - 1), 104).Object;
        tray.Transform.LocalPosition = m_StartPos;
        return tray.Add<SpaTrayView>(view =>
        {
            // Centres the row on the tray: two slots lie at -50 and 50, a single one at 0.
            for (var i = 0; i < slots; i++)
                view.m_IconPosTranses.Add(tray.Child($"Slot{i}").Sized(10, 10).At((i - (slots - 1) / 2f) * Pitch, 0).Transform);
        });
    }

    public void Show(Action? endAction = null) => MoveTo(m_TartetPos, endAction);
    public void Hide(Action? endAction = null) => MoveTo(m_EndPos, endAction);
    public Transform? GetIconPosTrans(int index) => index >= 0 && index < m_IconPosTranses.Count ? m_IconPosTranses[index] : null;

    void MoveTo(Vector3 place, Action? endAction)
    {
        // A new move replaces the running one, and its time comes from the distance still to go,
        // so turning back halfway keeps the average speed. The full 210 units take about 0.14
        // seconds.
        Tween.Cancel(Object);
        Tween.Move(Object, place, Vector3.Distance(Transform.LocalPosition, place) / Speed).With(Ease.OutQuad)
            .Then(() => endAction?.Invoke());
    }
}
