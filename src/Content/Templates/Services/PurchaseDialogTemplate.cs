using Velmarin.Game.Dialogs;

namespace Velmarin.Content;

/// <summary>The question before every purchase.</summary>
public static class PurchaseDialogTemplate
{
    public const string Path = "Services/PurchaseDialog";

    public static SceneObject Build()
    {
        var dialog = Boxes.NewScreen("PurchaseDialog");
        Backdrop.AddTo(dialog);
        var panel = dialog.AddPanel("PURCHASE", 430);
        Effects.Glow(panel.Child("Glow"), Rgba.Hex("#FFB52A"), 1.1f, 0.35f, 0.55f).Object.LocalPosition = new(0, 76, 0);
        panel.AddImage("icons/wallet", new(0, 80), new(136));
        var question = panel.AddText("Buy for $4.99?", TextStyles.Cream, 38, new(0, -28), new(Panels.Inner, 50));
        panel.AddText("No real money is charged", TextStyles.Quiet, 20, new(0, -70));
        dialog.Add(new PurchaseDialogView
        {
            Panel = panel,
            Question = question,
            CancelButton = panel.AddButton("Cancel", "CANCEL", ButtonColor.Violet, new(-105, -142), new(194, 68)),
            BuyButton = panel.AddButton("Buy", "BUY", ButtonColor.Green, new(105, -142), new(194, 68)),
            CloseButton = panel.AddCloseButton(),
        });
        return dialog;
    }
}
