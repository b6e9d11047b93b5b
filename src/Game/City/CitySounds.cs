/*
 * Gives names to the ids of the city's sounds, each a GUID written as text, so that callers pass a
 * constant instead of the raw string. The values are const and are built into the calling code
 * when it is compiled. Nothing here checks an id, so a mistyped one still compiles.
 */
namespace Velmarin.Game.City;

internal static class CitySounds
{
    public const string SmallCity = "bd40bd16-9581-45c8-ba1c-97c0b9821799";
    public const string RichCity = "84b913f6-6c6d-4882-9ff1-fa2eb76230d8";
    public const string Bought = "f6ca5276-6e3b-454a-be4a-cbdd1524096f";
    public const string Placed = "ebd655cd-fb17-4292-84ec-5d8c7e8194d8";
    public const string Cancelled = "d7cdfe74-5975-4816-804b-750986157ebd";
    public const string Upgraded = "d99b920e-5ef7-4d72-ae0a-37738e20093f";
    public const string Tapped = "5d483912-931a-472a-8da3-e5e925feba54";
    public const string Lifted = "42acd5c9-1dc8-4368-9ab3-bc80e69ce2bf";
    public const string Dropped = "8852e00c-fd17-4eea-b19b-3420ece90484";
    public const string Sold = "b7e9275e-6a11-41dd-bc3b-2286def34b4f";
    public const string FlareArrives = "4edb95c9-c59b-49bd-a758-9c023fcee089";
    public const string StatusRises = "17991833-df78-44bb-87a7-6754d7ef5ab3";
    public const string NewLook = "e7da6b37-691c-425a-9230-b47ec781797f";
}
