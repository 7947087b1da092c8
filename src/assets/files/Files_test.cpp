/*
 * Runs checksums, archives and downloads against real counterparts: the `zip` command, an Apache
 * server and a scripted one. The fixtures share a working folder, and `Tree` turns a folder into a
 * set of names and contents, so that a test can compare everything on disk before and after an
 * operation. Logged errors are collected with `TakeErrors`, and notes from scripts with
 * `TakeNotes`. Downloads, routines and posted callbacks advance only while frames run, so the
 * tests run those themselves and can change things in between.
 */
#include "engine/core/Files.h"

#include <signal.h>
#include <sys/prctl.h>
#include <sys/resource.h>
#include <sys/wait.h>

#include "app/files/Disk.h"
#include "app/files/IOUtil.h"
#include "assets/files/Checksums.h"
#include "assets/files/FileDownloadUtil.h"
#include "assets/files/ZipUtil.h"
#include "engine/scene/Frame.h"
#include "testing/ScriptTest.h"
#include "testing/ScriptedServer.h"

namespace {

using namespace std::literals;
using namespace testing;
namespace fs = std::filesystem;

// Works in a folder of its own.
class InFolder : public ScriptTest {
 protected:
  InFolder() {
    fs::create_directory(files::DataFolder() / "work");
    // The current folder belongs to the whole process, so the relative paths in the tests, the
    // `zip` command and Apache all start from here.
    fs::current_path(files::DataFolder() / "work");
  }

  // A failed assertion leaves only this function, and the test goes on.
  static void Put(const std::string& file, std::string_view bytes) { ASSERT_TRUE(files::Write("./" + file, bytes)); }

  // "name=content" of every file below it.
  static std::set<std::string> Tree(const std::string& folder) {
    std::vector<std::string> paths;
    IOUtil::GetAllFile(folder, paths);
    std::set<std::string> tree;
    for (const std::string& path : paths) {
      // An archive is listed by name alone, since its bytes are no readable content to compare.
      tree.insert(fs::relative(path, folder).string() + (path.ends_with(".zip") ? "" : "=" + disk::Read(path)));
    }
    return tree;
  }
};

TEST_F(InFolder, ChecksumsHaveTheirUsualValues) {
  // The CRC of no bytes is zero, which keeps one digit when the leading zeros go.
  EXPECT_EQ(CRC32Util::GetBytes({}), "0");
  // The three UTF-8 bytes of this character count as one "?", not three.
  EXPECT_EQ(CRC32Util::GetString("鱼"), CRC32Util::GetString("?"));
  EXPECT_EQ(MD5Util::MakeStr("abc"), "900150983cd24fb0d6963f7d28e17f72");
  Put("d/e/f", "123456789");
  // "cbf43926" is the well-known check value of CRC-32 for these nine digits. The listing gives
  // the name after the renaming, relative to "d".
  EXPECT_EQ(CRC32Util::GetDirectory("d", true, true), "e/f.cbf43926|cbf43926|9\n");
  EXPECT_THAT(Tree("d"), ElementsAre("e/f.cbf43926=123456789"));
  EXPECT_ANY_THROW(CRC32Util::GetFile("missing"));
}

// While it lives, files can be made but take no bytes.
class FullDisk {
 public:
  FullDisk() {
    getrlimit(RLIMIT_FSIZE, &usual_);
    // Only the soft limit drops. With the hard one left as it was, the destructor may raise the
    // soft one again without privileges.
    const rlimit none{0, usual_.rlim_max};
    setrlimit(RLIMIT_FSIZE, &none);
  }
  ~FullDisk() {
    setrlimit(RLIMIT_FSIZE, &usual_);
    signal(SIGXFSZ, usualHandler_);
  }

 private:
  rlimit usual_{};
  // A write beyond the limit raises this signal, which would kill the process; ignored, it lets
  // the write fail with an error. As a member initializer it takes effect before the constructor's
  // body lowers the limit, and the destructor undoes both in reverse order.
  void (*usualHandler_)(int) = signal(SIGXFSZ, SIG_IGN);
};

class Zipping : public InFolder {
 protected:
  Zipping() {
    Put("in/a", "one");
    Put("in/sub/鱼", "two");
  }

  // The change of folder stays within the shell, which is why archive paths in `arguments` begin
  // with "../".
  static void Zip(const std::string& arguments) { ASSERT_EQ(std::system(("cd in && zip -q " + arguments).c_str()), 0); }

  const std::set<std::string> packed{"a=one", "sub/鱼=two"};
};

TEST_F(Zipping, ReadsWhatTheZipCommandWritesAndReplacesTheFolder) {
  // Deflated, stored, Zip64 and encrypted entries. The password is passed each time and must not
  // disturb the archives that have none.
  for (const std::string options : {"", "-0", "-fz", "-P secret"}) {
    // Must vanish, since the unpacked folder replaces the old one instead of merging with it.
    Put("out/stale", "x");
    Zip(options + " -r ../a.zip .");
    ZipUtil::UnZipFile("a.zip", "out/", "secret", true);
    EXPECT_EQ(Tree("out"), packed) << options;
    EXPECT_FALSE(fs::exists("a.zip"));
  }
}

TEST_F(Zipping, AFailureLosesNothingAndWritesNothingOutside) {
  Put("out/old", "x");
  Put("evil", "x");
  Zip("-P secret -r ../locked.zip .");
  Zip("../evil.zip a ../evil");
  // Stored without compression, so that "one" can be found in the bytes below and altered.
  Zip("-0 ../whole.zip a");
  std::string bytes = disk::Read("whole.zip");
  // The second half holds the central directory, without which the archive can't be opened.
  Put("cut.zip", bytes.substr(0, bytes.size() / 2));
  // The length stays the same, so only the checksum of the entry gives the damage away.
  Put("damaged.zip", bytes.replace(bytes.find("one"), 3, "eno"));
  // If unpacking "../evil" wrote anything, the file would be back in the final comparison.
  fs::remove("evil");
  const auto before = Tree(".");

  for (const char* archive : {"locked.zip", "evil.zip", "cut.zip", "damaged.zip"}) {
    // Deletion of the archive is requested, yet a failure has to leave it there.
    ZipUtil::UnZipFile(archive, "out", "wrong", true);
    EXPECT_THAT(TakeErrors(), ElementsAre(StartsWith("UnZipFile Exception: "))) << archive;
  }
  fs::create_directory("linked");
  fs::create_directory_symlink("../out", "linked/door");
  // A step up, the same with a backslash, a way through a link, and an absolute path. The rename
  // function gives these names to the single entry of a harmless archive.
  for (const std::string& name : {"../a"s, "..\\a"s, "door/a"s, fs::absolute("a").string()}) {
    ZipUtil::UnZipStream({CopyOf(AsBytes(disk::Read("whole.zip"))), 0}, "linked", "", [&](auto&) { return name; });
    EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("leads out"))) << name;
  }
  // Removes the link but not the folder it points to, so "out" can still be compared.
  fs::remove_all("linked");
  EXPECT_EQ(Tree("."), before);
}

TEST_F(Zipping, AFullDiskIsReportedAndLosesNothing) {
  Put("out/old", "x");
  Zip("-r ../whole.zip .");
  const auto before = Tree(".");
  {
    // Confined to this block, so that writing works again before the results are checked.
    const FullDisk full;
    ZipUtil::UnZipFile("whole.zip", "out", "", true);
    // Has an older archive to replace and a folder to delete, and both must survive.
    ZipUtil::ZipDir("out", "whole.zip", "", true);
  }
  EXPECT_THAT(TakeErrors(), ElementsAre(StartsWith("UnZipFile Exception: "), StartsWith("ZipDir Exception: ")));
  EXPECT_EQ(Tree("."), before);
}

TEST_F(Zipping, ItsOwnArchivesComeBackEvenFromTheirSourcesPlace) {
  // The same folder under another spelling, which a comparison of strings would miss.
  ZipUtil::ZipDir("in", "in/../in");
  EXPECT_THAT(TakeErrors(), ElementsAre("相同的zipPath路径：in/../in"));
  ZipUtil::ZipDir("in", "out/all.zip", "secret", true);
  EXPECT_FALSE(fs::exists("in"));
  ZipUtil::UnZipFile("out/all.zip", "out");
  EXPECT_THAT(TakeErrors(), SizeIs(1));
  ZipUtil::UnZipFile("out/all.zip", "out", "secret");
  // The archive lay in the folder that its own contents replaced, and it was carried over.
  EXPECT_THAT(Tree("out"), ElementsAre("a=one", "all.zip", "sub/鱼=two"));

  // Source and archive are one file, so the archive takes its place and the requested deletion
  // must not remove it.
  ZipUtil::ZipFile("out/a", "out/./a", "", true);
  ZipUtil::UnZipFile("out/a", "single");
  EXPECT_THAT(Tree("single"), ElementsAre("a=one"));
}

TEST_F(Zipping, ScriptsHearTheProgressOfRoutinesAndThreads) {
  Zip("-r ../a.zip .");
  Run(R"(function percent(share) note(math.floor(share * 100)) end
         runner = GameObject.Create("runner"):AddComponent("GCTimer")
         runner:StartRoutine(ZipUtil.UnZipFileCoro("a.zip", "first", "", false, percent, note)))");
  // The archive has three entries, "a", "sub/" and "sub/鱼". The routine reports the share before
  // each of them, 0, 33 and 66, and 100 one frame after the last.
  RunFrames(4);
  EXPECT_THAT(TakeNotes(), ElementsAre("0", "33", "66", "100"));
  EXPECT_EQ(Tree("first"), packed);

  Run(R"(ZipUtil.UnZipStreamThread("a.zip", "second", "", percent, note, function(name) return name .. "!" end):Join())");
  // `Join` waits for the unpacking, but the reports are only queued until a frame runs.
  EXPECT_THAT(TakeNotes(), IsEmpty());
  RunFrames();
  EXPECT_THAT(TakeNotes(), ElementsAre("33", "66", "100"));
  // The folder entry isn't offered for renaming, so "sub" keeps its name.
  EXPECT_THAT(Tree("second"), ElementsAre("a!=one", "sub/鱼!=two"));

  Run(R"(for _, bytes in ipairs { io.open("a.zip"):read "a", "junk" } do
           runner:StartRoutine(ZipUtil.UnZipStreamCoro(Common.Util.DataInputStream(bytes, 0), "third", "", percent, note))
         end)");
  // Three small entries fit into one time slice, so no share in between is reported. The junk
  // already fails on opening.
  EXPECT_THAT(TakeNotes(), ElementsAre("100", "Not a zip archive"));
  EXPECT_EQ(Tree("third"), packed);
}

// Serves "site/" in a single process, at so many KiB a second.
class Apache {
 public:
  Apache(uint16_t port, int rate) {
    const std::string configuration = fmt::format(
        "LoadModule mpm_prefork_module {2}/mod_mpm_prefork.so\nLoadModule authz_core_module {2}/mod_authz_core.so\n"
        "LoadModule env_module {2}/mod_env.so\nLoadModule ratelimit_module {2}/mod_ratelimit.so\n"
        "ServerName localhost\nListen 127.0.0.1:{0}\nDocumentRoot site\nErrorLog apache.log\nPidFile apache.pid\n"
        "User nobody\nGroup nogroup\nSetOutputFilter RATE_LIMIT\nSetEnv rate-limit {1}\n",
        port, rate, "/usr/lib/apache2/modules");
    EXPECT_TRUE(files::Write("./apache.conf", configuration));
    // Started by root it serves as nobody, who must get through the folder of the whole test run.
    fs::permissions(files::DataFolder() / "../..", fs::perms::others_exec, fs::perm_options::add);
    // The wait below takes this file as the sign that the server is ready, and a killed server may
    // have left one.
    fs::remove("apache.pid");
    const std::string root = fs::current_path();
    process_ = fork();
    if (process_ == 0) {
      // Survives `execl`, so the server doesn't outlive a test run that crashes.
      prctl(PR_SET_PDEATHSIG, SIGKILL);
      // Reached only if `execl` fails. The child then ends without the parent's exit handlers, and
      // the loop below notices through `waitpid` instead of waiting for ever.
      _exit(execl("/usr/sbin/apache2", "apache2", "-X", "-d", root.c_str(), "-f", "apache.conf", nullptr));
    }
    while (!fs::exists("apache.pid") && waitpid(process_, nullptr, WNOHANG) == 0) usleep(5000);
  }

  ~Apache() {
    // Gives the server no chance to finish an answer, so a transfer breaks off in the middle.
    kill(process_, SIGKILL);
    waitpid(process_, nullptr, 0);
  }

 private:
  pid_t process_ = 0;
};

class Downloading : public InFolder {
 protected:
  void Begin(const std::string& url) {
    item = FileDownloadUtil::Download(
        url, "to/file", [this] { ++starts; }, [this](float, int64_t, int64_t bytes) { total = bytes; },
        [this] { outcome = "complete"; }, [this](const std::string& error) { outcome = error; });
  }

  std::string Outcome() {
    // An empty `outcome` means still under way. It is emptied again on return, so that the next
    // download can be awaited.
    EXPECT_TRUE(RunUntil([&] { return !outcome.empty(); }, 100));
    return std::exchange(outcome, "");
  }

  std::shared_ptr<FileDownloadItem> item;
  int starts = 0;
  int64_t total = 0;
  std::string outcome;
};

TEST_F(Downloading, GoesOnWhereAKilledServerLeftIt) {
  // Each number is the length so far, "0123456789101214...", so a piece put in the wrong place
  // would change the content.
  std::string content;
  while (content.size() < 1'000'000) content += std::to_string(content.size());
  Put("site/file", content);
  fs::permissions("site/file", fs::perms::others_read, fs::perm_options::add);
  // `If-Range` requires a strong one.
  fs::last_write_time("site/file", fs::last_write_time("site/file") - 1h);  // a fresh file has only a weak ETag
  Put("to/file", "old");
  const uint16_t port = ScriptedServer::ReservePort();
  {
    // At 100 KiB a second the file takes nearly ten seconds, so the server dies soon after the
    // first progress.
    const Apache slow(port, 100);
    Begin(fmt::format("http://127.0.0.1:{}/file", port));
    for (; total == 0 && outcome.empty(); usleep(5000)) Frame::Run();
  }
  // The status line had arrived before the connection broke, hence 200 in a failure.
  EXPECT_EQ(Outcome(), "iStatusCode: 200");
  EXPECT_THAT(TakeErrors(), ElementsAre("OnDownloadFailed 200"));
  EXPECT_EQ(disk::Read("to/file"), "old");
  const int64_t had = fs::file_size("to/file.tmp");

  const Apache fast(port, 1'000'000);
  item->Start();
  // Early enough after `Start`, since the checksum is read only once the file is complete.
  item->MD5 = MD5Util::MakeStr(content);
  EXPECT_EQ(Outcome(), "complete");
  // Only the missing bytes were sent, which proves that the range was used.
  EXPECT_EQ(total, std::ssize(content) - had);
  // Compared outside the matcher, so a failure doesn't print a megabyte.
  EXPECT_TRUE(Tree("to") == std::set{"file=" + content});
}

TEST_F(Downloading, StartsOverUnlessTheServerConfirmsTheRange) {
  ScriptedServer web([](const std::string& request) -> std::optional<std::string> {
    // Confirms no range: a 416 for the version "long", and the whole file for anything else.
    return request.find("If-Range: long") == request.npos ? ScriptedServer::Reply("new")
                                                          : ScriptedServer::Reply("", 416);
  });
  const struct {
    const char* sideFile;
    const char* asked;
    int starts;
  } cases[] = {
      {"", "", 1},
      {"ETag:\nLast-Modified:Mon, 01 Jan 2024 10:00:00 GMT\n", "If-Range: Mon, 01 Jan 2024 10:00:00 GMT", 1},
      {"ETag:long\n", "", 2},
  };
  // Without notes the part is dropped and no range is asked for. An empty ETag falls back to the
  // date, and the 200 replaces the part. "long" is refused with 416, which causes a second start
  // without a range.
  for (const auto& one : cases) {
    Put("to/file.tmp", "old part");
    Put("to/file.bf", one.sideFile);
    Begin(web.Url());
    EXPECT_EQ(Outcome(), "complete");
    EXPECT_EQ(std::exchange(starts, 0), one.starts);
    EXPECT_THAT(Tree("to"), ElementsAre("file=new"));
    EXPECT_THAT(web.Requests().back(), HasSubstr(one.asked));
    // The part "old part" has eight bytes, so the range begins at 8.
    EXPECT_EQ(web.Requests().back().find("Range: bytes=8-") != std::string::npos, *one.asked != 0);
  }
}

TEST_F(Downloading, AsksForTheRestOfAHugeFileAndGivesUpOnASilentServer) {
  ScriptedServer web([](const std::string&) -> std::optional<std::string> { return std::nullopt; });
  Put("to/file.bf", "ETag:huge\n");
  Put("to/file.tmp", "");
  // Beyond 32 bits: an offset cut to that width would ask from 705032704.
  fs::resize_file("to/file.tmp", 5'000'000'000);  // a hole, which takes no room
  Begin(web.Url());
  EXPECT_THAT(Outcome(), StartsWith("iStatusCode: -"));
  EXPECT_THAT(web.Requests(), ElementsAre(HasSubstr("Range: bytes=5000000000-")));
  EXPECT_THAT(TakeErrors(), Contains(StartsWith("OnDownloadFailed")));
}

TEST_F(Downloading, EveryFailureIsReportedAndLeavesTheTarget) {
  ScriptedServer web([](const std::string& request) -> std::optional<std::string> {
    // No range was asked for here, so this 416 must end in a failure and not in a restart.
    return ScriptedServer::Reply("new", request.starts_with("GET /416") ? 416 : 200);
  });
  Put("to/file", "old");
  Begin(web.Url() + "/416");
  EXPECT_EQ(Outcome(), "iStatusCode: 416");
  Begin(fmt::format("http://127.0.0.1:{}", ScriptedServer::ReservePort()));
  EXPECT_EQ(Outcome(), "iStatusCode: -4");
  Begin(web.Url());
  // The wrong CRC decides although the MD5 is right.
  item->CRC = "1";
  item->MD5 = MD5Util::MakeStr("new");
  EXPECT_EQ(Outcome(), "文件校验失败");

  Begin(web.Url());
  // The request is under way, but its answer is handled only when frames run, so the path can
  // still be changed.
  fs::remove("to/file.tmp");
  fs::create_directory("to/file.tmp");  // can't be written to
  EXPECT_EQ(Outcome(), "iStatusCode: 200");
  EXPECT_EQ(disk::Read("to/file"), "old");
  EXPECT_THAT(TakeErrors(), Contains("HTTPRequest Error! resp = null -4"));
}

TEST_F(Downloading, AScriptNeedNotHoldItsDownload) {
  ScriptedServer web([](const std::string&) -> std::optional<std::string> { return ScriptedServer::Reply("new"); });
  Run("url = '" + web.Url() + R"('
      local listener = { OnDownloadComplete = function(self) note("complete") end }
      FileDownloadUtil.Download(url, "to/stopped", listener):Stop()
      FileDownloadUtil.Download(url, "to/file", listener)
      collectgarbage())");
  // The stopped download leaves neither a note nor a file. The other one completes although the
  // script kept no reference and the garbage was collected.
  RunFrames(3);
  EXPECT_THAT(TakeNotes(), ElementsAre("complete"));
  EXPECT_THAT(Tree("to"), ElementsAre("file=new"));
}

}  // namespace
