namespace SnowTown.Presentation.TestSuites;

public enum TestCaseResultCode
{
    Success,
    Failure,
    CannotArrange,   // a condition isn't met
    Inconclusive,    // somebody has to look
}

public sealed class TestCaseResult(TestCaseResultCode result, string details)
{
    public TestCaseResultCode Result { get; } = result;
    public string Details { get; } = details;

    public static TestCaseResult Create(TestCaseResultCode result, string details) => new(result, details);

    public static TestCaseResult CreateFromCondition(bool success, string successDetails, string failureDetails) =>
        success ? new(TestCaseResultCode.Success, successDetails) : new(TestCaseResultCode.Failure, failureDetails);
}

public readonly record struct TestPrecondition(Func<bool> preCondition, string notMetDetails)
{
    public static TestPrecondition Create(Func<bool> preCondition, string details) => new(preCondition, details);
}

/// <summary>Tries something and reports once, at once or later.</summary>
public delegate void TestAction(Action<TestCaseResult> resultCallBack);

public sealed class TestCase
{
    public TestAction Test = null!;
    public string Description = "";
    public string Details = "";
    public List<TestPrecondition> preconditions = [];

    /// <summary>The first condition that isn't met is the result, and nothing is tried.</summary>
    public void Run(Action<TestCaseResult> resultCallBack)
    {
        foreach (var condition in preconditions)
        {
            if (condition.preCondition())
                continue;
            resultCallBack(new(TestCaseResultCode.CannotArrange, condition.notMetDetails));
            return;
        }
        Test(resultCallBack);
    }
}

/// <summary>
/// What developers can try of one service while the game runs. A suite adds its cases in its own set-up after injection.
/// </summary>
public class TestSuite
{
    public readonly List<TestCase> tests = [];

    [Inject] public Injector injector { get; set; } = null!;
    [Inject] public ILogger logger { get; set; } = null!;

    public void AddTest(TestAction test, string description, string details, List<TestPrecondition>? preconditions = null)
    {
        var testCase = injector.Get<TestCase>()!;
        (testCase.Test, testCase.Description, testCase.Details, testCase.preconditions) =
            (test, description, details, preconditions ?? []);
        AddTest(testCase);
    }

    /// <param name="test">What is tried.</param>
    /// <param name="description">On its button.</param>
    /// <param name="details">Beside it until it has run.</param>
    /// <param name="isPreconditionMet">As things stand now, not when it runs.</param>
    /// <param name="preconditionDescription">What is missing.</param>
    public void AddTest(TestAction test, string description, string details, bool isPreconditionMet,
        string preconditionDescription) =>
        AddTest(test, description, details, [TestPrecondition.Create(() => isPreconditionMet, preconditionDescription)]);

    public void AddTest(TestCase testCase) => tests.Add(testCase);
}
