namespace Velmarin.Game.Lobby;

/// <summary>Looks of the top bar that machines ask for; all look the same.</summary>
public enum TopBarSkin
{
    Non = 0,
    Purple = 1,
    Golden = 2,
    Red = 3,
}

/// <summary>The bar with the player's coins, gems and level above the lobby and the machines.</summary>
public partial class ListaTopScript : Component
{
    /// <summary>None before it is made.</summary>
    public static ListaTopScript? Instace => World.Current.Peek<ListaTopScript>();

    /// <summary>Where flying coins land.</summary>
    public Vector3 GetCoinPosition() => Object.Position;

    /// <summary>A coin landed: the shown balance rises by its share, at most to the real one.</summary>
    public void AddSoftVirutalCurrency(long currency, float animationTime)
    {
    }

    /// <summary>A strip slides in with the reward of a quiet level-up, which is paid from there.</summary>
    public void AnimateLevelUpReward()
    {
    }

    /// <summary>Shows the currency that a machine pays.</summary>
    public void ShowExtraCurrency(string slotId)
    {
    }

    public void HideExtraCurrency()
    {
    }

    /// <summary>Puts the bar above the machine screen.</summary>
    public void SetupOrderForLevelScreen(SceneObject levelScreenTransform)
    {
    }

    // All skins look the same.
    public void SetSkin(TopBarSkin skin)
    {
    }

    public void SetSkinPurple() => SetSkin(TopBarSkin.Purple);
    public void SetSkinGold() => SetSkin(TopBarSkin.Golden);
    public void SetSkinRed() => SetSkin(TopBarSkin.Red);
    public void SetSkinNone() => SetSkin(TopBarSkin.Non);

    public void AnimationPigyFull()
    {
    }

    public void AnimationNormalStatePigy()
    {
    }

    public void AnimationAddCoinsToPigy()
    {
    }

    public void AnimateGemEventBadge()
    {
    }

    /// <summary>Back to the lobby; while a spin keeps the buttons off it presses the spin button instead.</summary>
    public void BackButtonClick()
    {
    }

    /// <summary>The reward layer opened or closed.</summary>
    public void UpdateAfterVexoCheck()
    {
    }

    /// <summary>The machine switches the bar's buttons off while it spins.</summary>
    public virtual void SetButtonsInteractable(bool interactable)
    {
    }

    public void StopAutoSpin()
    {
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }
}
