using System.Text;

namespace Vexa.Framework;

/// <summary>Looks through files that came together with a list of their checksums.</summary>
public static class FileunzipManager
{
    /// <summary>Whether all files of a folder are as its list says. What was found stands in a report beside them.</summary>
    public static bool VerifyMd5(string path)
    {
        var list = $"{path}/{FileSystem.Md5List}";
        if (!File.Exists(list))
        {
            Log.Error("could not find config,path:" + list);
            return false;
        }
        try
        {
            var report = new StringBuilder();
            var isWhole = true;
            foreach (var file in Utility.Json.ToObject<Serialization<fileMd5>>(File.ReadAllText(list))!.ToList())
                isWhole &= Verify(path, file, report);
            File.WriteAllText(path + "/Md5VerifyText.txt", report.ToString());
            return isWhole;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or FrameworkException)
        {
            Log.Error(error.ToString());
            return false;
        }
    }

    private static bool Verify(string path, fileMd5 file, StringBuilder report)
    {
        var name = $"{path}/{file.fileName}";
        if (!File.Exists(name))
        {
            report.Append("file: ").Append(name).Append(" not exit\r\n");
            return false;
        }
        var md5 = LoaderUtilities.GetMd5Hash(name);
        var isSame = md5 == file.md5;
        report.Append($"file: {name} \r\n Normal Md5: {md5} \r\n Config Md5: {file.md5}{(isSame ? ";Unpack ok " : ";Unpack Failed ")}\r\n");
        return isSame;
    }
}
