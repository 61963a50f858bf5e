using System.Globalization;

namespace Vexa.Game.UI;

/// <summary>How languages write numbers, shares, prices and days. What is stored or sent holds whole numbers or names its own culture.</summary>
internal static class LanguageNumbers
{
    /// <summary>From now on texts write numbers as readers of a language such as "de" expect: "38.767", "26 %", "4,99 $".</summary>
    public static void Use(string language)
    {
        var culture = (CultureInfo)CultureInfo.DefaultThreadCurrentCulture!.Clone();
        var format = culture.NumberFormat;
        var (group, point) = language switch
        {
            "de" or "es" or "id" or "pt" => (".", ","),
            "fr" or "ru" => ("\u00A0", ","),
            _ => (",", "."),
        };
        format.NumberGroupSeparator = format.PercentGroupSeparator = format.CurrencyGroupSeparator = group;
        format.NumberDecimalSeparator = format.PercentDecimalSeparator = format.CurrencyDecimalSeparator = point;
        format.PercentSymbol = language is "de" or "fr" ? " %" : "%";
        format.CurrencySymbol = "$";
        format.CurrencyPositivePattern = language is "de" or "fr" or "es" or "ru" ? 3 : 0;
        culture.DateTimeFormat.ShortDatePattern = language switch
        {
            "en" => "d MMM yyyy",
            "de" or "ru" => "d.M.yyyy",
            "zh-Hans" or "zh-Hant" => "yyyy/M/d",
            _ => "d/M/yyyy",
        };
        CultureInfo.CurrentCulture = culture;
    }
}
