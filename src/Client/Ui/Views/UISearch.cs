namespace Client.Ui;

/// <summary>The field in which a friend is searched.</summary>
public class UISearch : Node
{
    public UISearch(TextInput input, Button search)
    {
        tf_input = Add(input);
        btn_search = Add(search);
        input.Name = "tf_input";
        search.Name = "btn_search";
        search.Clicked = Ask;
        input.Submitted = _ => Ask();
    }

    public TextInput tf_input { get; }

    public Button btn_search { get; }

    /// <summary>Runs with what the player looks for; never with an empty text.</summary>
    public Action<string>? Search { get; set; }

    protected override void OnShow() => tf_input.Text = "";

    private void Ask()
    {
        if (tf_input.Text.Length > 0) Search?.Invoke(tf_input.Text);
    }
}
