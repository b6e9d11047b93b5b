/*
 * Writes the level from ProfileHelper into the label at each enabling; a level gained meanwhile
 * shows only after the next one.
 */
using System.Globalization;
using Velmarin.Rules.Wallet;

namespace Velmarin.Later.TopBar;

/// <summary>Shows the player's level.</summary>
public sealed class PlayerLevelView : Component
{
    public required Label PlayerLevel { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        PlayerLevel.Text = ProfileHelper.GetPlayerLevel().ToString(CultureInfo.CurrentCulture);
    }
}
