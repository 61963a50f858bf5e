/*
 * Pins down the results of the CommonFun helpers: sealed text envelopes, byte scrambling, number
 * and time formatting, calendar arithmetic and plane or space geometry. The envelope tests go from
 * stored samples to fresh seals and then to damaged ones, where a refusal shows as a null result
 * plus a logged complaint. The rest call a helper with fixed input and compare the result, so a
 * changed boundary or rounding shows up as a failed row.
 */
using System.Numerics;
using System.Security.Cryptography;
using Common;

namespace Vexa.Framework.Tests;

public sealed class CommonFunTests : GameFixture
{
    private const string Empty = "AAECAwQFBgcICQoLDA0OD+s4lFUxgZ+SnX5XBvDNfV1KQiKr2uxVM1/c8+ruPPtxLwW0h8IFA+ueF3iJKae5Bw==";
    private const string Record =
        "AAECAwQFBgcICQoLDA0OD535V3Vq8yuDtzFG6GfAvPDws474DKxTE973A4EVRFt5S39JM16Ekk48Zbop1Bg115VoN6unhKqQAQMgLJYZDrQ=";

    public CommonFunTests() => _ = VexaAOTCore.Instance;

    [Theory]
    [InlineData(Empty, "")]
    [InlineData(Record, """{"uid":"7","名":"测试"}""")]
    public void Envelopes_sealed_elsewhere_open(string envelope, string text) => Assert.Equal(text, CommonFun.Decrypt(envelope));

    /// <summary>
    /// An envelope is a 16-byte IV, the padded ciphertext and a 32-byte HMAC. Padding adds at least
    /// one byte, so 15 characters fill one block (16 + 16 + 32 = 64), while 16 characters need a
    /// second one (80).
    /// </summary>
    [Theory]
    [InlineData(0, 64)]
    [InlineData(15, 64)]
    [InlineData(16, 80)]
    public void Each_seal_differs_and_opens_to_the_same_text(int length, int bytes)
    {
        var text = new string('x', length);
        var (first, second) = (CommonFun.Encrypt(text), CommonFun.Encrypt(text));
        Assert.NotEqual(first, second);
        Assert.Equal(bytes, Convert.FromBase64String(first).Length);
        Assert.Equal((text, text), (CommonFun.Decrypt(first), CommonFun.Decrypt(second)));
    }

    [Fact]
    public void One_flipped_bit_anywhere_or_another_key_spoils_an_envelope()
    {
        var envelope = Convert.FromBase64String(Record);
        // Steps of 3 bits still touch each byte two or three times. The flip is undone at the end
        // of each round, so one bit at a time is wrong.
        for (var bit = 0; bit < envelope.Length * 8; bit += 3)
        {
            envelope[bit / 8] ^= (byte)(1 << bit % 8);
            Assert.Null(CommonFun.Decrypt(Convert.ToBase64String(envelope)));
            envelope[bit / 8] ^= (byte)(1 << bit % 8);
        }
        Assert.All(Complaints, static line => Assert.Equal("数据完整性校验失败", line));
        Complaints.Clear();
        // 48 bytes are the least an envelope can have, IV plus HMAC. With 47 the length check
        // refuses it; with 48 the length passes and the HMAC does not match.
        Assert.Null(CommonFun.Decrypt(Convert.ToBase64String(envelope[..47])));
        Assert.Null(CommonFun.Decrypt(Convert.ToBase64String(envelope[..48])));
        Assert.Equal(["无效的加密数据", "数据完整性校验失败"], Complaints);
        Assert.Throws<FormatException>(() => CommonFun.Decrypt("no base64!"));
        Assert.Equal(EnvelopeState.Forged, new Envelope("another key").Open(Record, out _));
    }

    [Fact]
    public void A_sealed_envelope_without_content_is_an_error()
    {
        // The HMAC is right here, so the integrity check passes and it is the decryption of
        // nothing that throws, instead of a null with a complaint.
        var iv = new byte[16];
        Assert.Throws<CryptographicException>(() =>
            CommonFun.Decrypt(Convert.ToBase64String(CommonFun.Combine(iv, CommonFun.CalculateHmac(iv)))));
    }

    [Fact]
    public void Scrambling_twice_restores()
    {
        byte[] data = [1, 2, 3, 4, 5, 6, 7];
        // The array is changed in place by XOR, and the key starts over after its fifth byte: 5 ^
        // 2 = 7, then 6 ^ 1 = 7 and 7 ^ 1 = 6.
        Assert.Same(data, CommonFun.AssetsBundleEncryptDecryption(data, [1, 1, 1, 1, 2]));
        Assert.Equal([0, 3, 2, 5, 7, 7, 6], data);
    }

    [Theory]
    [InlineData(-5, "-5")]
    [InlineData(9999, "9999")]
    [InlineData(10000, "10.0k")]
    [InlineData(12345, "12.3k")]
    public void Large_numbers_are_shortened(int number, string text) => Assert.Equal(text, CommonFun.ConverK(number));

    [Theory]
    [InlineData(1, "I")]
    [InlineData(14, "XIV")]
    [InlineData(49, "XLIX")]
    [InlineData(90, "XC")]
    [InlineData(99, "XCIX")]
    public void Roman_numerals(int number, string text) => Assert.Equal(text, CommonFun.ConvertToRoman(number));

    /// <summary>
    /// Positions count from 1 at the right, and -1 means that there is no such digit. Zero has one
    /// digit, the sign is ignored, and int.MinValue must work although its absolute value does not
    /// fit an int.
    /// </summary>
    [Theory]
    [InlineData(305, 1, 5)]
    [InlineData(305, 2, 0)]
    [InlineData(305, 3, 3)]
    [InlineData(305, 4, -1)]
    [InlineData(-305, 1, 5)]
    [InlineData(0, 1, 0)]
    [InlineData(0, 2, -1)]
    [InlineData(5, 0, -1)]
    [InlineData(int.MinValue, 10, 2)]
    [InlineData(5, 40, -1)]
    public void Digits_by_position(int number, int position, int digit) => Assert.Equal(digit, CommonFun.GetDigitAtPosition(number, position));

    /// <summary>
    /// Days appear in front only when there are some: 90061 = 86400 + 3661. Zero gives an empty
    /// text, not 00:00:00.
    /// </summary>
    [Theory]
    [InlineData(0, "")]
    [InlineData(59, "00:00:59")]
    [InlineData(3661, "01:01:01")]
    [InlineData(90061, "1:01:01:01")]
    public void Durations(int seconds, string text) => Assert.Equal(text, CommonFun.SecondToHMS(seconds));

    /// <summary>
    /// Weeks begin on Monday, and 1970-01-01 was a Thursday. The days before Monday the 5th share
    /// number 0 with the first full week, so week 1 starts on day 11. For day 10957 that is (10957
    /// - 4) / 7 = 1564. Months count from January 1970: 30 * 12 = 360.
    /// </summary>
    [Theory]
    [InlineData("1970-01-01T00:00:00Z", 0, 0, 0)]
    [InlineData("1969-12-31T23:59:59Z", -1, 0, -1)]
    [InlineData("1970-01-05T00:00:00Z", 4, 0, 0)]
    [InlineData("1970-01-11T23:59:59Z", 10, 0, 0)]
    [InlineData("1970-01-12T00:00:00Z", 11, 1, 0)]
    [InlineData("2000-01-01T00:00:00Z", 10957, 1564, 360)]
    public void Days_weeks_and_months_have_numbers(string time, int day, int week, int month)
    {
        var stamp = DateTimeOffset.Parse(time).ToUnixTimeSeconds();
        Assert.Equal((day, week, month), (CommonFun.ConvertTimestampToDays(stamp),
            CommonFun.GetWeekNumberFromTimestamp(stamp), CommonFun.GetMonthNumberFromTimestamp(stamp)));
    }

    /// <summary>
    /// On the very boundary the whole next period remains, not zero: Monday at midnight gives 86400
    /// and 604800 seconds.
    /// </summary>
    [Theory]
    [InlineData("2026-12-20T23:00:00Z", 3600, 3600, 954000)]
    [InlineData("2026-12-21T00:00:00Z", 86400, 604800, 950400)]
    [InlineData("2026-12-23T12:00:00Z", 43200, 388800, 734400)]
    public void Seconds_to_the_next_day_week_and_month(string time, int day, int week, int month)
    {
        var stamp = DateTimeOffset.Parse(time).ToUnixTimeSeconds();
        // The first flag that is set decides, day before week before month, so flags are cleared
        // from the left to reach the longer periods.
        Assert.Equal((day, week, month), (CommonFun.GetRemainingSeconds(stamp, true, true, true),
            CommonFun.GetRemainingSeconds(stamp, false, true, true), CommonFun.GetRemainingSeconds(stamp, false, false, true)));
        Assert.Equal(week, CommonFun.SecondsUntilNextMonday(stamp));
    }

    [Fact]
    public void Points_meet_polygons()
    {
        // The arguments 4 and 1 pick the unit square out of the middle. The points at (9, 9) must
        // not count as corners.
        Vector2[] vertices = [new(9, 9), new(0, 0), new(1, 0), new(1, 1), new(0, 1), new(9, 9)];
        Assert.True(CommonFun.IsPointInPolygon2(new(0.5f, 0.5f), vertices, 4, 1));
        Assert.False(CommonFun.IsPointInPolygon2(new(1.5f, 0.5f), vertices, 4, 1));
        Assert.False(CommonFun.IsPointInPolygon2(new(0.5f, 0.5f), vertices, 0, 1));
        // The nearest edge is y = 0, and the point ends up 0.02 beyond it, not on it.
        var moved = CommonFun.MovePointToOutsidePolygon(new(0.5f, 0.2f), vertices, 4, 1, out var wasInside);
        Assert.True(wasInside);
        Assert.Equal(0, Vector2.Distance(new(0.5f, -0.02f), moved), 1e-5f);
        Assert.Equal(new(2, 2), CommonFun.MovePointToOutsidePolygon(new(2, 2), vertices, 4, 1, out wasInside));
        Assert.False(wasInside);
        Assert.Equal(new(1, 0.5f), CommonFun.MovePointToPolygon(new(2, 0.5f), vertices.AsSpan(1, 4)));
    }

    [Fact]
    public void Points_on_a_way_and_in_a_sector()
    {
        // The way is 5 long and 10 is asked for: the 2D version stops at the end point, the 3D
        // version goes on along the line to (6, 8, 0).
        Assert.Equal(new(3, 4), CommonFun.GetBetweenPoint2D(Vector2.Zero, new(3, 4), 10));
        Assert.Equal(0, Vector3.Distance(new(6, 8, 0), CommonFun.GetBetweenPoint(Vector3.Zero, new(3, 4, 0), 10)), 1e-5f);
        var ahead = Vector3.Normalize(new(1, 0, 3));
        // A vector a hair longer than 1 can push a cosine above 1, for which Acos gives NaN. What
        // lies straight ahead must count as inside all the same.
        Assert.True(CommonFun.CheckPointInSector(Vector3.Zero, ahead * 1.0001f, ahead * 5, 10, 6));
        Assert.False(CommonFun.CheckPointInSector(Vector3.Zero, ahead, -ahead, 90, 6));
        Assert.Equal(new(1.5f, -2.25f, 3), CommonFun.SeralizationLongToVc3(CommonFun.SeralizationVc3ToLong(new(1.5f, -2.25f, 3))));
    }
}
