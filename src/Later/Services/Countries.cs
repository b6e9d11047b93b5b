/*
 * Names the entries a country list can hold: the words ALL and NONE, and two-letter codes for the
 * 27 states of the European Union and the United Kingdom. EL and UK are the forms the Union itself
 * uses, where ISO 3166-1 has GR and GB. The values are constants, which C# copies into the code
 * that uses them, so other assemblies must be rebuilt after a change.
 */
namespace Velmarin.Later.Services;

/// <summary>Entries of an advert's list of countries. Greece and the United Kingdom aren't spelled as the standard has them.</summary>
public static class Countries
{
    public const string ALL = "ALL";
    public const string NONE = "NONE";
    public const string Belgium = "BE";
    public const string Greece = "EL";
    public const string Lithuania = "LT";
    public const string Portugal = "PT";
    public const string Bulgaria = "BG";
    public const string Spain = "ES";
    public const string Luxembourg = "LU";
    public const string Romania = "RO";
    public const string Czechia = "CZ";
    public const string France = "FR";
    public const string Hungary = "HU";
    public const string Slovenia = "SI";
    public const string Denmark = "DK";
    public const string Croatia = "HR";
    public const string Malta = "MT";
    public const string Slovakia = "SK";
    public const string Germany = "DE";
    public const string Italy = "IT";
    public const string Netherlands = "NL";
    public const string Finland = "FI";
    public const string Estonia = "EE";
    public const string Cyprus = "CY";
    public const string Austria = "AT";
    public const string Sweden = "SE";
    public const string Ireland = "IE";
    public const string Latvia = "LV";
    public const string Poland = "PL";
    public const string UnitedKingdom = "UK";
}
