using GameConfig.Common;

namespace Vexa.Game.UI;

public sealed partial class LocalizationMgr
{
    /// <summary>A table of texts.</summary>
    public interface ILocalzationText
    {
        /// <summary>The text in a language; the key itself where the language or the text has no column.</summary>
        string GetText(string? content, DeviceLanguage language, out bool isFind);
    }

    /// <summary>Reads a column a language. The keys are Chinese, so both forms of that choice read none.</summary>
    public abstract class LocalzationText<TRow>(Table<string, TRow> table) : ILocalzationText where TRow : TranslatedText
    {
        private static readonly Dictionary<DeviceLanguage, Func<TRow, string>> Columns = new()
        {
            [DeviceLanguage.English] = static row => row.EN,
            [DeviceLanguage.ChineseTraditional] = static row => row.CNT,
            [DeviceLanguage.French] = static row => row.FR,
            [DeviceLanguage.Spanish] = static row => row.ES,
            [DeviceLanguage.Arabic] = static row => row.AR,
            [DeviceLanguage.German] = static row => row.DE,
            [DeviceLanguage.Indonesian] = static row => row.IN,
            [DeviceLanguage.Russian] = static row => row.RU,
            [DeviceLanguage.Portuguese] = static row => row.PT,
        };

        public string GetText(string? content, DeviceLanguage language, out bool isFind)
        {
            isFind = false;
            if (content is null || !Columns.TryGetValue(language, out var column) || table.GetOrDefault(content) is not { } row)
                return content ?? "";
            isFind = true;
            return column(row);
        }
    }

    public sealed class CommonText(Table<string, LocalzationCommonCfg> table) : LocalzationText<LocalzationCommonCfg>(table);

    public sealed class UIText(Table<string, LocalzationUICfg> table) : LocalzationText<LocalzationUICfg>(table);

    public sealed class MessageTipText(Table<string, LocalzationMessageTipCfg> table) : LocalzationText<LocalzationMessageTipCfg>(table);
}
