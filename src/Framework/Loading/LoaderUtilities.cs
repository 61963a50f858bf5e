using System.Collections;
using System.Security.Cryptography;
using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>What the start-up needs beside its windows: questions, checksums, delays, folders.</summary>
public static class LoaderUtilities
{
    private const int Kilobyte = 1 << 10;
    private const int Megabyte = 1 << 20;
    private const double LongestPost = 2;

    private static Routine? posting;

    /// <summary>Asks the player; the box closes with his answer.</summary>
    public static void ShowMessageBox(string desc, MessageShowType showtype, LoadStyle.StyleEnum style = LoadStyle.StyleEnum.Style_Default,
        Action? OnOk = null, Action? OnCancle = null)
    {
        UILoadMgr.Show(UIDefine.UILoadTip);
        if (UILoadMgr.GetActiveUI(UIDefine.UILoadTip) is not UILoadTip box)
            return;
        (box.OnOk, box.OnCancle, box.Showtype) = (OnOk, OnCancle, showtype);
        box.OnEnter(desc);
        var labels = box.Get<LoadStyle>();
        if (labels.Exists())
            labels.SetStyle(style);
    }

    /// <summary>The MD5 checksum of a file in lower-case hexadecimal digits; empty when it cannot be read.</summary>
    public static string GetMd5Hash(string fileName)
    {
        if (!File.Exists(fileName))
        {
            Log.Warning("not exit file,path:" + fileName);
            return "";
        }
        try
        {
            using var file = new FileStream(fileName, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
            return Convert.ToHexStringLower(MD5.HashData(file));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error("GetMD5Hash() fail,error:" + error.Message);
            return "";
        }
    }

    public static string GetMd5Hash(byte[] data) => Convert.ToHexStringLower(MD5.HashData(data));

    /// <summary>Calls back after so many seconds of game time.</summary>
    public static Routine? DelayFun(Action callback, double wait)
    {
        return FrameUtility.StartCoroutine(Later());

        IEnumerator Later()
        {
            yield return Wait.Seconds(wait);
            callback();
        }
    }

    /// <summary>A number of bytes for people.</summary>
    public static string FormatData(long data) => data switch
    {
        < 0 => "0b",
        > Megabyte => data / Megabyte + "m",
        > Kilobyte => data / Kilobyte + "k",
        _ => data + "b",
    };

    public static void DeleteFile(string filePath)
    {
        try
        {
            File.Delete(filePath);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error(error.ToString());
        }
    }

    /// <summary>Deletes what is in a folder, read-only files too.</summary>
    public static void DeleteFolder(string dir)
    {
        if (!Directory.Exists(dir))
            return;
        foreach (var file in Directory.EnumerateFiles(dir, "*", SearchOption.AllDirectories))
            File.SetAttributes(file, FileAttributes.Normal);
        foreach (var folder in Directory.GetDirectories(dir))
            Directory.Delete(folder, recursive: true);
        foreach (var file in Directory.GetFiles(dir))
            DeleteFile(file);
    }

    /// <summary>Copies a folder with all below it; files of the same names are replaced.</summary>
    public static void CopyDirectory(string srcPath, string destPath)
    {
        if (!Directory.Exists(srcPath))
        {
            Log.Error("不存在的原目录地址：" + srcPath);
            return;
        }
        Directory.CreateDirectory(destPath);
        foreach (var file in Directory.GetFiles(srcPath))
            File.Copy(file, Path.Combine(destPath, Path.GetFileName(file)), overwrite: true);
        foreach (var folder in Directory.GetDirectories(srcPath))
            CopyDirectory(folder, Path.Combine(destPath, Path.GetFileName(folder)));
    }

    /// <summary>Makes every folder of a path that is missing; the last part may be a file's name.</summary>
    public static void MakeAllDirectory(string path, bool is_last_file = false) =>
        Directory.CreateDirectory(is_last_file ? Path.GetDirectoryName(Path.GetFullPath(path))! : path);

    public static long GetFileSize(string path) => new FileInfo(path).Length;

    /// <summary>Waits for a whole answer inside the call, which no window can afford: they take <see cref="WebQuery"/>.</summary>
    public static string HttpGet(string url, string postDataStr) => AnswerOf(WebQuery.Get(postDataStr.Length > 0 ? url + "?" + postDataStr : url));

    /// <summary>The same for a form that was filled in.</summary>
    public static string HttpPost(string url, string postDataStr) => AnswerOf(WebQuery.Post(url, postDataStr, "application/x-www-form-urlencoded"));

    /// <summary>Sends a JSON text. A new call gives up the one before, whose callers hear nothing.</summary>
    public static void PostWebRequest(string postUrl, string paramData, Action<bool, string>? successCallback, Action<bool, string>? errorCallback)
    {
        FrameUtility.StopCoroutine(posting);
        posting = FrameUtility.StartCoroutine(Post());

        IEnumerator Post()
        {
            using var query = WebQuery.Post(postUrl, paramData, "application/json", LongestPost);
            yield return query;
            if (query.Error is null)
                successCallback?.Invoke(true, query.Text);
            else
                errorCallback?.Invoke(false, "");
        }
    }

    private static string AnswerOf(WebQuery query)
    {
        query.WaitForAnswer();
        return query.Error is null ? query.Text : throw new FrameworkException($"{query.Address}: {query.Error}");
    }
}
