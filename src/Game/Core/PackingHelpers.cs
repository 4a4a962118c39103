/*
 * Copies folder trees, writes zip archives and runs other programs, as static methods added to
 * Util. They share no state and can be called in any order. Neither copying nor packing
 * overwrites: a file or archive that already exists under the target name makes the call throw, so
 * the target has to be cleared first.
 */
using System.Diagnostics;
using System.IO.Compression;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>For preparing patches on a build machine: copying, packing and running other programs.
/// Never give them what came from outside.</summary>
public static class PackingHelpers
{
    extension(Util)
    {
        /// <summary>Copies the files whose extension isn't excepted; one that is there already is an error.</summary>
        public static void DirectoryCopy(string sourceDirName, string destDirName,
            bool copySubDirs, params object[] exceptList)
        {
            if (!Directory.Exists(sourceDirName))
                throw new DirectoryNotFoundException(
                    "Source directory does not exist or could not be found: " + sourceDirName);
            Directory.CreateDirectory(destDirName);
            // The extension is compared with its dot and by exact case: ".txt" in the list holds
            // back "a.txt" but not "a.TXT".
            foreach (string file in Directory.EnumerateFiles(sourceDirName))
                if (!exceptList.Contains(Path.GetExtension(file)))
                    File.Copy(file, Path.Combine(destDirName, Path.GetFileName(file)));
            if (!copySubDirs) return;
            foreach (string folder in Directory.EnumerateDirectories(sourceDirName))
                Util.DirectoryCopy(folder, Path.Combine(destDirName, Path.GetFileName(folder)), true, exceptList);
        }

        public static void CompressFolderToZip(string input, string output)
        {
            using var zip = ZipFile.Open(output, ZipArchiveMode.Create);
            // Only files are listed, so an empty folder leaves no trace in the archive. Entry
            // names are relative to the input and use forward slashes: "in\a\b.txt" below "in"
            // becomes "a/b.txt".
            foreach (string file in Directory.EnumerateFiles(input, "*", SearchOption.AllDirectories))
                zip.CreateEntryFromFile(file, Path.GetRelativePath(input, file).Replace('\\', '/'),
                    CompressionLevel.SmallestSize);
        }

        public static void CompressFileToZip(string path, string name, string output)
        {
            using var zip = ZipFile.Open(output, ZipArchiveMode.Create);
            zip.CreateEntryFromFile(path, name, CompressionLevel.SmallestSize);
        }

        /// <summary>Runs a program to its end and gives what it has written.</summary>
        public static string ExecuteCommand(string command, string args, string relativePath)
        {
            var start = new ProcessStartInfo(command, args)
            {
                WorkingDirectory = Path.GetFullPath(relativePath),
                UseShellExecute = false, RedirectStandardOutput = true
            };
            using var process = Process.Start(start)!;
            // Reading has to come before waiting: a program that fills the pipe stops until
            // somebody reads it, and would never exit. Only standard output is captured.
            string result = process.StandardOutput.ReadToEnd();
            Log.Info($"ExcuteCommand {command} args : {args} result : {result}");
            process.WaitForExit();
            return result;
        }
    }
}
