using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Common;

public static partial class CommonFun
{
    private static readonly string[] Tens = ["", "X", "XX", "XXX", "XL", "L", "LX", "LXX", "LXXX", "XC"];
    private static readonly string[] Ones = ["", "I", "II", "III", "IV", "V", "VI", "VII", "VIII", "IX"];

    private static Encoding Gb2312 => CodePagesEncodingProvider.Instance.GetEncoding("gb2312")!;

    /// <summary>12345 becomes "12.3k"; numbers below 10000 stay as they are.</summary>
    public static string ConverK(int num) =>
        num < 10000 ? $"{num}" : $"{num / 1000.0:F1}k";

    /// <summary>Roman numerals from 1 to 99.</summary>
    public static string ConvertToRoman(int number) => number is >= 1 and <= 99
        ? Tens[number / 10] + Ones[number % 10]
        : throw new ArgumentOutOfRangeException(nameof(number), "数字必须在1-99范围内");

    /// <summary>Hours, minutes and seconds; empty for no time at all.</summary>
    public static string SecondToHMS(int seconds)
    {
        if (seconds <= 0)
            return "";
        var time = TimeSpan.FromSeconds(seconds);
        var days = time.Days > 0 ? time.Days.ToString(CultureInfo.InvariantCulture) + ":" : "";
        return $"{days}{time.Hours:00}:{time.Minutes:00}:{time.Seconds:00}";
    }

    /// <summary>A decimal digit, counted from 1 for the units; -1 where the number has none.</summary>
    public static int GetDigitAtPosition(int number, int position)
    {
        if (position <= 0)
            return -1;
        if (number == 0)
            return position == 1 ? 0 : -1;
        var rest = Math.Abs((long)number);
        for (; position > 1; position--)
            rest /= 10;
        return rest > 0 ? (int)(rest % 10) : -1;
    }

    public static bool CheakNameAllNumber(string value) => AllDigits().IsMatch(value);

    /// <summary>The codes of all characters, one after the other.</summary>
    public static string Asc(string str) => string.Concat(Encoding.ASCII.GetBytes(str));

    /// <summary>The MD5 checksum of a text, in lower-case hexadecimal digits.</summary>
    public static string StringToMD5(string str) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(str)));

    public static string Hash_SHA_1(string word, bool toUpper = true)
    {
        var hash = SHA1.HashData(Encoding.UTF8.GetBytes(word));
        return toUpper ? Convert.ToHexString(hash) : Convert.ToHexStringLower(hash);
    }

    /// <summary>The checksum of a file; empty when there is none.</summary>
    public static string ComputeSHA1(string fileName)
    {
        if (!File.Exists(fileName))
            return "";
        using var file = File.OpenRead(fileName);
        return Convert.ToHexStringLower(SHA1.HashData(file));
    }

    public static string GB2312_Utf8(byte[] bytes) => Gb2312.GetString(bytes);

    /// <summary>The text with signs that the code page lacks replaced.</summary>
    public static string GB2312_Utf8(string text) => Gb2312.GetString(Gb2312.GetBytes(text));

    public static string Utf8_GB2312(string text) => Gb2312.GetString(Encoding.Convert(Encoding.UTF8, Gb2312, Encoding.UTF8.GetBytes(text)));

    [GeneratedRegex(@"^\d+$")]
    private static partial Regex AllDigits();
}
