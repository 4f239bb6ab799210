using static Marivel.Core.PersistentTypeData;
using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>Shows every save variable and lets testers change it. Changes wait until they are saved.</summary>
public sealed class GodModeVarsCheatsUISection() : GroupsCheatsUISection("Save variables")
{
    private readonly Row footButtons = new() { Spacing = 16, Place = Place.BottomRight(), Height = 72 };
    private readonly Unfolding options = new();

    protected override Control Heading { get; } = VariableUIElement.Heading();

    private static IReadOnlyList<Collection> Collections => SaveManager.SaveScritableFile.Collections.Collections;

    private static PendingEdits Edits => PendingEdits.Current;

    private Collection? Open => OnGroup < 0 ? null : Collections[OnGroup];

    protected override string NameOf(int group) => Collections[group].NameCollection;

    protected override Control Build()
    {
        var page = base.Build();
        var save = Tool.Key("Save", OnSaveButtonClick, Workshop.MainKey);
        save.Name = "Save changes";
        footButtons.Add(Tool.Key("Cancel", OnCancelButtonClick));
        footButtons.Add(save);
        page.Add(footButtons);
        Edits.Changed.Add(OnCollectionChanged);
        return page;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        footButtons.Active = false;
    }

    /// <summary>The first collection has no button; the filter finds what is in it.</summary>
    protected override void ShowGroups()
    {
        Heading.Active = false;
        Content.Lanes = 3;
        Content.Show([.. Enumerable.Range(1, Math.Max(0, Collections.Count - 1))], index =>
            Tool.Entry(Collections[index].NameCollection, () => OpenGroup(index), isMarked: Edits.In(Collections[index]).Count > 0));
    }

    protected override void ShowGroup(int group)
    {
        Show(Collections[group].GetListVariables(), isNamedInFull: false);
        footButtons.Active = Edits.In(Open).Count > 0;
    }

    protected override void ShowMatches(string filter)
    {
        var key = Open is null ? filter : $"{Open.NameCollection}:{filter}";
        var found = SaveManager.GetPersistentVariableMatchWith(key, coincideOnlyAtStart: false).Take(MostMatches);
        Show([.. found.Select(SaveManager.GetPersistentVariableBase).OfType<VariableBase>()], isNamedInFull: Open is null);
    }

    protected override void OnReturnButtonClick()
    {
        base.OnReturnButtonClick();
        footButtons.Active = Edits.Count > 0;
    }

    private void Show(IReadOnlyList<VariableBase> variables, bool isNamedInFull)
    {
        Heading.Active = true;
        Content.Lanes = 1;
        Content.Show(variables, variable => new VariableUIElement(variable, isNamedInFull ? variable.FullPath : variable.NameVariable, options));
    }

    private void OnCollectionChanged()
    {
        footButtons.Active = Edits.Count > 0;
        NotifyResult(Edits.Count switch { 0 => "", 1 => "1 change waits", var count => $"{count} changes wait" });
    }

    private void OnSaveButtonClick()
    {
        var (fine, refused) = (Edits.In(Open).FindAll(static edit => edit.Fits), Edits.In(Open).FindAll(static edit => !edit.Fits));
        foreach (var (variable, text) in fine)
        {
            variable.Value = text;
            Edits.Drop(variable);
        }
        // Numbers and the like are read from the save each time; what is made of longer texts is remembered.
        if (fine.Exists(static edit => edit.Variable.IdType is TypeData.Null or TypeData.String))
            Run.SaveReplaced();
        if (refused.Count == 0)
            OnReturnButtonClick();
        else
            Renew();
        NotifyResult(refused.Count == 0 ? $"{fine.Count} saved" : $"Not saved, no such value: {string.Join(", ", refused.Select(static edit => edit.Variable.FullPath))}");
    }

    private void OnCancelButtonClick()
    {
        foreach (var edit in Edits.In(Open))
            Edits.Drop(edit.Variable);
        OnReturnButtonClick();
    }
}
