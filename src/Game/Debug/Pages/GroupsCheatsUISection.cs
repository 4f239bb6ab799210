namespace Marivel.Game.Debug;

/// <summary>A page that lists groups, what is in the one that was opened, or what fits a filter.</summary>
public abstract class GroupsCheatsUISection(string name) : CheatsUISection(name)
{
    protected const int MostMatches = 15;
    private readonly TextField filterText = Tool.Field("Filter...");
    private readonly Button filterClear = Tool.Key("×", static () => { });
    private readonly Button returnFromGroup = Tool.Key("", static () => { });

    /// <summary>The open group's place among all, or -1.</summary>
    protected int OnGroup { get; private set; } = -1;

    protected ScrollList Content { get; } = new();

    /// <summary>Stands over the list.</summary>
    protected virtual Control? Heading => null;

    protected abstract string NameOf(int group);

    protected abstract void ShowGroups();

    protected abstract void ShowGroup(int group);

    /// <summary>Shows a few of those that fit, of the open group or of all.</summary>
    protected abstract void ShowMatches(string filter);

    protected override Control Build()
    {
        filterText.Name = "Filter";
        filterText.Grow = 1;
        filterText.Changed.Add(OnChangeFilter);
        filterClear.Name = "Clear filter";
        filterClear.Clicked.Add(OnClearFilter);
        returnFromGroup.Name = "Return";
        returnFromGroup.MinWidth = 180;
        returnFromGroup.Clicked.Add(OnReturnButtonClick);
        return Tool.Page(new Row { Spacing = 16, Children = { returnFromGroup, filterText, filterClear } }, Tool.Table(Heading, Content));
    }

    protected override void OnEnable() => LeaveGroup();

    protected virtual void OnReturnButtonClick()
    {
        LeaveGroup();
        OnClearFilter();
    }

    protected void OpenGroup(int group)
    {
        OnGroup = group;
        returnFromGroup.Text = $"< Return from \"{NameOf(group)}\"";
        returnFromGroup.Interactable = true;
        ShowGroup(group);
    }

    /// <summary>Shows the same list again.</summary>
    protected void Renew() => OnChangeFilter(filterText.Text);

    private void LeaveGroup()
    {
        OnGroup = -1;
        filterClear.Active = filterText.Text != "";
        returnFromGroup.Text = "< Return";
        returnFromGroup.Interactable = false;
        ShowGroups();
    }

    private void OnClearFilter()
    {
        filterText.Text = "";
        filterClear.Active = false;
    }

    private void OnChangeFilter(string value)
    {
        filterClear.Active = value != "";
        Content.Offset = 0;
        if (value != "")
            ShowMatches(value);
        else if (OnGroup < 0)
            ShowGroups();
        else
            ShowGroup(OnGroup);
    }
}
