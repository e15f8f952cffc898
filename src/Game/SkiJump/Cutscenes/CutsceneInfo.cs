/*
 * Keeps the place in a chain of cutscenes: the control plays CurrCutscene, calls Next when it
 * ends, and stops when it gets null.
 */
namespace SnowTown.SkiJump.Cutscenes;

public sealed partial class CutsceneControl
{
    /// <summary>One flight on its way: a chain of cutscenes.</summary>
    sealed class CutsceneInfo(CutsceneFromToPoint fromToPoint, List<Cutscene> sequence)
    {
        readonly List<Cutscene> _sequence = sequence;
        int _currIndex;

        public CutsceneFromToPoint FromToPoint => fromToPoint;
        /// <summary>
        /// Remembers that the will-end signal was sent, so EndCutscene does not send it again.
        /// </summary>
        public bool IsWillEnded { get; set; }
        public Cutscene? CurrCutscene => IsEnd ? null : _sequence[_currIndex];
        /// <summary>
        /// Also tells whether the flight was completed: a chain of two cut during its second
        /// cutscene stands at index 1 and gives false.
        /// </summary>
        public bool IsEnd => _currIndex >= _sequence.Count;
        public Transform? StartTarget => _sequence.FirstOrDefault()?._targetTrans;

        public bool IsLastCutscene(Cutscene cutscene) => _currIndex == _sequence.Count - 1 && _sequence[_currIndex] == cutscene;
        public void Next() => _currIndex++;

        public override string ToString() =>
            $"FromToPoint: {FromToPoint}, Sequence: {string.Join(' ', _sequence.Select(cutscene => cutscene._id))}, "
            + $"CurrIndex: {_currIndex}, IsWillEnded: {IsWillEnded}";
    }
}
