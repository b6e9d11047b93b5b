/*
 * Builds the dialog that asks before a purchase: a panel with a picture in moving light, a framed
 * amount, the question and the buttons. StandInDialogs creates it by its path, lets the GoodsView
 * among its children show what is sold, and then calls Ask on the PurchaseDialogView with the
 * product and the callback.
 */
using Velmarin.Game.Dialogs;
using Velmarin.Game.Store;

namespace Velmarin.Content;

/// <summary>The question before every purchase: what it is, what it brings and what it costs.</summary>
public static class PurchaseDialogTemplate
{
    public const string Path = "Services/PurchaseDialog";

    private static readonly Vector2 PictureAt = new(0, 138);

    public static SceneObject Build()
    {
        var dialog = Boxes.NewScreen("PurchaseDialog");
        Backdrop.AddTo(dialog);
        var panel = dialog.AddPanel("PURCHASE", 590);
        Effects.Rays(panel.AddBox("Rays", PictureAt, default), scale: 0.95f, alpha: 0.5f);
        Effects.Glow(panel.AddBox("Glow", PictureAt, default), Rgba.Hex("#FFB52A"), 1.2f, 0.35f, 0.55f);
        var picture = panel.AddImage("shop/coins-2", PictureAt, new(204));
        Effects.Twinkles(panel.AddBox("Twinkles", PictureAt, default), new(190, 150), 3);

        var frame = panel.AddImage("celebrations/amount-frame", new(0, -10), new(424, 92)).Object;
        // The three labels share one frame and start empty. Coins and gems get an icon beside a
        // large number, while Other is a line of smaller text across the frame.
        Dictionary<GoodsKind, Label> texts = new()
        {
            [GoodsKind.Coins] = AddAmount(frame, "icons/coin", TextStyles.Gold),
            [GoodsKind.Gems] = AddAmount(frame, "icons/gem", TextStyles.Cyan),
            [GoodsKind.Other] = frame.AddBox("Other", default, default).AddText("", TextStyles.White, 30, default, new(370, 42)),
        };
        var question = panel.AddText("Buy for $4.99?", TextStyles.Cream, 36, new(0, -96), new(Panels.Inner, 48));
        panel.AddText("No real money is charged", TextStyles.Quiet, 20, new(0, -138));
        picture.AddGoods(204, new(368, 201), frame: 6, new(376, 208), texts);
        dialog.Add(new PurchaseDialogView
        {
            Panel = panel,
            Question = question,
            CancelButton = panel.AddButton("Cancel", "CANCEL", ButtonColor.Violet, new(-105, -216), new(194, 72)),
            BuyButton = panel.AddBuyButton("Buy", "BUY", new(105, -216), new(194, 72)),
            CloseButton = panel.AddCloseButton(),
        });
        return dialog;
    }

    private static Label AddAmount(SceneObject frame, string currency, TextStyle style)
    {
        // Both currencies use the middle of the frame, so their boxes overlap. Inside, the icon
        // reaches from -187 to -137 and the text begins at 26 - 154 = -128, which keeps them
        // apart.
        var amount = frame.AddBox("Amount", default, default);
        amount.AddImage(currency, new(-162, 0), new(50));
        return amount.AddText("", style, 42, new(26, 0), new(308, 58));
    }
}
