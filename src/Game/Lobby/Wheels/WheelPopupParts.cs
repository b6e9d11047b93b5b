using Velmarin.Game.Wheels;

namespace Velmarin.Game.Lobby;

/// <summary>What the popups of the two prize wheels are made of.</summary>
/// <param name="Content">Table and buttons together.</param>
/// <param name="Panel">The table, which rolls in.</param>
/// <param name="_WheelEngine">Turns.</param>
/// <param name="Pictures">Disc, frame, hub and pointer.</param>
/// <param name="FieldTexts">The amounts on the fields, in the order of the wheel's ids.</param>
/// <param name="FieldLight">Lights the field under the pointer.</param>
/// <param name="Table">The prizes.</param>
/// <param name="CloseButton">Shown while the spin is to be paid.</param>
/// <param name="SpinButton">Away while the wheel turns.</param>
/// <param name="_SpinText">Its word, with the price below.</param>
/// <param name="_ArrowAnimation">Points to it.</param>
/// <param name="VipPointsholder">Shown beside a price.</param>
/// <param name="VipPointsText">The points that the purchase brings.</param>
public sealed record WheelPopupParts(
    SceneObject Content,
    SceneObject Panel,
    LuckyWheel _WheelEngine,
    WheelPictures Pictures,
    Label[] FieldTexts,
    SceneObject FieldLight,
    WheelTable Table,
    Button CloseButton,
    Button SpinButton,
    Label _SpinText,
    SceneObject _ArrowAnimation,
    SceneObject VipPointsholder,
    Label VipPointsText);
