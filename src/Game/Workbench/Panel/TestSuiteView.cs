/*
 * Shows a test suite in a modal, one row for each test, and runs a test when its row's button is
 * pressed. SetData must come before the modal has finished opening, because the rows are built
 * from the suite at that point. Each test reports through a callback, which colours the disc in
 * its row and may replace the details. TestCaseView builds the row and holds the parts that are
 * filled in here.
 */
using SnowTown.Look;
using SnowTown.Presentation.Modals;
using SnowTown.Presentation.TestSuites;

namespace SnowTown.Workbench.Panel;

/// <summary>A suite: one row for each thing to try, which then shows how it went.</summary>
public sealed class TestSuiteView : BaseModalView, IModalDataReceiver<TestSuite>
{
    public const string Template = "Debug/TestSuites/DebugTestSuite";
    const string RowTemplate = "Debug/TestSuites/DebugTest";

    SceneObject layout = null!;
    Button closeButton = null!;
    TestSuite _suite = null!;

    [Template(Template)]
    static void Build(SceneObject root)
    {
        root.Sized(860, 640);
        Ui.Panel(root, Palette.Sky);
        var close = Ui.CloseButton(root);
        var rows = Ui.Items(Ui.List(root, "Tests", new(820, 600), new(790, 70), spacing: 8));
        root.Add<AppModalView>();
        root.Add<TestSuiteView>(view => (view.layout, view.closeButton) = (rows, close));
    }

    public void SetData(TestSuite data) => _suite = data;

    protected override void OnModalOpenComplete()
    {
        base.OnModalOpenComplete();
        LoadTestCaseViews();
    }

    protected override void OnModalCloseComplete()
    {
        base.OnModalCloseComplete();
        // The rows go with the view, so a test still running may answer after its row is gone;
        // HandleTestResult checks for that.
        Object.Destroy();
    }

    /// <summary>
    /// Call it once for a view: each call adds another set of rows and another close handler.
    /// </summary>
    public void LoadTestCaseViews()
    {
        closeButton.Clicked += CloseModalView;
        foreach (var test in _suite.tests)
        {
            var row = Resources.Get<ObjectTemplate>(RowTemplate)!.Create(layout.Transform).Get<TestCaseView>()!;
            // The caption is a label below the button's own object, hence the search downwards.
            row.ActButton.Object.Get<Label>(Search.Below)!.Text = test.Description;
            row.details.Text = test.Details;
            row.ActButton.Clicked += () => OnTestClicked(test, row);
        }
    }

    public void OnTestClicked(TestCase test, TestCaseView row) => test.Run(result => HandleTestResult(result, row));

    static void HandleTestResult(TestCaseResult result, TestCaseView row)
    {
        if (!row.Exists())
            return;   // the suite was closed before the answer came
        // Green is success, red failure and magenta a test that could not be arranged; any other
        // code gives yellow.
        row.resultImage.Color = result.Result switch
        {
            TestCaseResultCode.Success => new(0, 1, 0),
            TestCaseResultCode.Failure => new(1, 0, 0),
            TestCaseResultCode.CannotArrange => new(1, 0, 1),
            _ => new(1, 235 / 255f, 4 / 255f),
        };
        // Without details in the result, the text from the test case stays.
        if (result.Details != "")
            row.details.Text = result.Details;
    }
}

public sealed class TestCaseView : SceneComponent
{
    public Button ActButton = null!;
    public Picture resultImage = null!;
    public Label details = null!;

    /// <summary>
    /// The path must equal RowTemplate in TestSuiteView, which creates its rows by it.
    /// </summary>
    [Template("Debug/TestSuites/DebugTest")]
    static void Build(SceneObject root)
    {
        root.Sized(790, 70);
        Ui.Card(root);
        // The caption is left empty here and filled for each test by LoadTestCaseViews.
        var button = Ui.Button(root, "Act", "", Palette.Mint).Sized(360, 58).At(Corner.Left, 190, 0);
        var result = Ui.Picture(root, "Result", Sprites.Disc, 30, 30).At(Corner.Left, 396, 0);
        result.Color = Palette.Stone.ToColor();   // not tried yet
        var details = Ui.Text(root, "Details", "", Ui.Small).Sized(360, 60).At(Corner.Right, 190, 0);
        root.Add<TestCaseView>(view => (view.ActButton, view.resultImage, view.details) = (button, result, details));
    }
}
