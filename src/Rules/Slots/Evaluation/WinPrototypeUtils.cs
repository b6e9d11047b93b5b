namespace Velmarin.Rules.Slots;

public static class WinPrototypeUtils
{
    /// <summary>A cell's place in an outcome's list: x is the reel, y the row.</summary>
    public static int GetPrototypeItemIndex(Vector2IntSer positon, Vector2IntSer size) => positon.y + size.y * positon.x;
}
