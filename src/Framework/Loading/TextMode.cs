/*
 * Holds the English start-up texts as the initial values of public fields. LoadText inherits them,
 * and its JSON files overwrite fields by name, so a text that a language leaves out stays English.
 * LoadText also reads these fields by reflection into a table from English text to field, with
 * which windows translate the labels of their templates. Each text must therefore be non-null and
 * differ from all others, as a duplicate makes building that table throw. Renaming a field cuts it
 * off from its translations, and rewording one cuts it off from labels that carry the old words.
 */
namespace Vexa.Framework;

/// <summary>The texts of the start-up, which must be there before any table is loaded. <c>content/Start</c> has them in other languages.</summary>
public class TextMode
{
    /// <summary>
    /// The numbered places are left for the caller to fill, {0} with the speed and {1} with the
    /// size, so a translation has to keep the same numbers.
    /// </summary>
    public string Label_Load_Progress = "Downloading resource file, please wait patiently, Current download speed: {0}/s Resource file size: {1}";
    /// <summary>
    /// UIDownload shows this while unpacking with GameStatus.First, and Label_Load_Unpacking with
    /// any other status.
    /// </summary>
    public string Label_Load_FirstUnpack = "Entering the game for the first time, initializing game resources (This process does not consume network traffic)";
    public string Label_Load_Unpacking = "Updating local resource version, please wait patiently (This process does not consume network traffic)";
    public string Label_Load_UnpackComplete = "Loading the latest resource file ... (This process does not consume network traffic)";
    public string Label_Load_Checking = "Detect version file {0} ...";
    public string Label_Load_Package = "The current version is too low. Please download and install the latest version";
    public string Label_Load_Error = "Update parameter error {0}, please click OK to restart the game";
    public string Label_Load_Incomplete = "Some of the game's files are missing. Please install it again.";
    public string Label_Battle_Failed = "This fight could not begin. You are back in town.";
    public string Label_Login_Refused = "Signing in did not work ({0}). Please try again.";
    public string Label_Login_NoRoom = "Nothing can be saved: the disk is full or read-only. Please try again.";
    public string Label_Archive_Missing = "Your progress could not be fetched. It is safe: please try again.";
    public string Label_Archive_Damaged = "Your saved game is damaged and was set aside. A new one begins now.";
    public string Label_Record_Unreadable = "Your saved game cannot be read by this version. It is safe: please update the game, then start again.";
    public string Label_Storage_Error = "The game cannot write to {0}. Please make sure that your disk has room and that you may write there, then start again.";
    public string Label_Runs_Already = "The game is already running. Please use the window that is open.";
    public string Label_Played_Elsewhere = "You have gone on playing at another machine. Start the game again to go on from there.";
    /// <summary>
    /// Close to Label_Archive_Damaged but not equal, as the lookup needs: there the new game begins
    /// at once, here after a restart.
    /// </summary>
    public string Label_Data_Damaged = "Your saved game is damaged and was set aside. Start again to begin a new one.";
    public string Label_Data_Copied = "Your saved game was damaged. Start again to go on from its latest copy.";
    public string Label_Save_Failed = "Your progress could not be saved: the disk is full or read-only.";
    public string Label_Key_Refused = "The server has another key than this game. Please give both the same VEXA_ENVELOPE_KEY, then start again.";
    public string Label_Net_Error = "Network exception, please try again";
    public string Label_Net_Changed = "Network switching, trying to reconnect, {0} times";
    public string Label_DownLoadFailed = "The network is too slow, do you want to continue downloading?";
    public string Label_RemoteUrlisNull = "Hot Update address is empty";
    /// <summary>
    /// UIDownload.OnClear asks this: OK deletes the downloaded files and quits, while cancelling
    /// resumes the download that was stopped for the question.
    /// </summary>
    public string Label_Clear_Comfirm =
        "Do you want to clean up local resources? (After cleaning up, the game will be closed and the latest resources will be downloaded again)";
    public string Label_App_id = "Game version number:{0}";
    public string Label_Res_id = "Resource version number:{0}";
    /// <summary>
    /// LoadStyle writes this on _btn_update before a style's own words, so that button reads
    /// Confirm; Update is the usual word of _btn_package.
    /// </summary>
    public string Label_Btn_Update = "Confirm";
    public string Label_Btn_Ignore = "Cancel";
    public string Label_Btn_Package = "Update";
    public string Label_Version = "Version {0}";
    public string Label_Waiting = "Loading, please wait";
    public string Label_Entering = "Please enter the game later!";
    public string Label_Downloading = "Downloading the updates: {0}/s {1}/{2}";
    public string Label_Downloaded = "All resources are downloaded, please enter the game later!";
    public string Label_Guest = "Play as guest";
    /// <summary>
    /// The lookup compares the whole text, case included, so a label with this word does not match
    /// Label_Guest.
    /// </summary>
    public string Label_Play = "Play";
    public string Label_Account = "Sign in";
    public string Label_Start = "Start";
    public string Label_Notice_Title = "Good to know";
    public string Label_Notice = "This game suits players from eight years on. Take a break now and then: your progress waits for you.";
    public string Label_Btn_Close = "All right";
    public string Label_Btn_Quit = "Quit";
    public string Label_Btn_Retry = "Try again";
    public string Label_Btn_Continue = "Continue";
    public string Label_Btn_Delete = "Delete";
}
