using Velmarin.Game.Sounds;

namespace Velmarin.Game.Cashout;

/// <summary>Says once what the play cash is, and leads to it.</summary>
public sealed class CashoutHelp : CashoutPopup
{
    public const string Path = "Prefabs/Cashout/Help";

    public required Button BtnShow { get; init; }

    public override void Refresh()
    {
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        BtnShow.OnClick(this, Controller.ShowPaypal);
    }
}
