// Runs each test in a process of its own, since the game has static state, and several at a time.

#include <fcntl.h>
#include <gmock/gmock.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <map>
#include <thread>

#include "engine/core/Files.h"
#include "engine/core/Strings.h"

#if __has_feature(address_sanitizer)
#include <sanitizer/lsan_interface.h>
#endif

namespace fs = std::filesystem;

namespace {

// After this time SIGALRM ends the test's process, and `AwaitOne` reports that it took too long.
constexpr unsigned kSecondsForATest = 300;

// A test is chosen when at least one word occurs in its name or source path, whatever the case.
// Without words, all are chosen.
std::vector<std::string> TestsMatching(const std::vector<std::string>& words) {
  std::vector<std::string> names;
  const testing::UnitTest& all = *testing::UnitTest::GetInstance();
  for (int i = 0; i < all.total_test_suite_count(); ++i) {
    const testing::TestSuite& suite = *all.GetTestSuite(i);
    for (int j = 0; j < suite.total_test_count(); ++j) {
      const testing::TestInfo& test = *suite.GetTestInfo(j);
      const std::string name = fmt::format("{}.{}", suite.name(), test.name());
      // The path counts only from "src/" on, so the folders above the project can't match a word.
      const std::string searched = str::Lower(name + " " + std::string(strstr(test.file(), "src/") ?: test.file()));
      const auto matches = [&](const std::string& word) { return str::Contains(searched, str::Lower(word)); };
      if (words.empty() || std::any_of(words.begin(), words.end(), matches)) names.push_back(name);
    }
  }
  return names;
}

// A source that was compiled in another folder says so, but its reader looks from the project's.
std::string FromTheProject(std::string output) {
  const testing::UnitTest& all = *testing::UnitTest::GetInstance();
  for (int i = 0; i < all.total_test_suite_count(); ++i) {
    const std::string_view file = all.GetTestSuite(i)->GetTestInfo(0)->file();
    const size_t folder = file.find("src/");
    // For "/build/src/a/ATest.cpp" the position is 7, and "/build/" is cut from the output. A path
    // that already begins with "src/" needs nothing.
    if (folder != 0 && folder != file.npos) output = str::Replace(output, file.substr(0, folder), "");
  }
  return output;
}

bool HasLeaked() {
#if __has_feature(address_sanitizer)
  // Asked for by hand, because `_exit` skips the check that would come at a normal exit. It
  // reports leaks without ending the process.
  return __lsan_do_recoverable_leak_check();
#else
  return false;
#endif
}

// The child's whole life. Its output goes to a file, so that tests running side by side don't mix
// theirs, and the parent prints it only after a failure.
[[noreturn]] void RunOne(const std::string& name, const fs::path& folder) {
  files::SetDataFolder(folder / "data");
  const int output = open((folder / "output").c_str(), O_WRONLY | O_CREAT | O_APPEND, 0600);
  dup2(output, STDOUT_FILENO);
  dup2(output, STDERR_FILENO);
  alarm(kSecondsForATest);
  // The full name as the filter leaves just this test to run.
  GTEST_FLAG_SET(filter, name);
  const bool failed = RUN_ALL_TESTS() != 0;
  std::fflush(nullptr);
  _exit(failed || HasLeaked());
}

// Keeps at most one child for each hardware thread. `running_` maps a child's process id to its
// test, and the same id names the folder where the child works and the parent later finds the
// output.
class Runner {
 public:
  explicit Runner(fs::path scratch) : scratch_(std::move(scratch)) {}

  void Start(const std::string& name) {
    // `hardware_concurrency` may return 0 when the number is unknown, and one test must still be
    // able to run.
    if (running_.size() >= std::max(1u, std::thread::hardware_concurrency())) AwaitOne();
    // The child flushes too, after its output has been redirected, so text left in the buffer here
    // would end up in the test's output.
    std::fflush(nullptr);
    const pid_t child = fork();
    if (child == 0) RunOne(name, FolderOf(getpid()));
    if (child < 0) throw std::system_error(errno, std::generic_category(), "fork");
    running_[child] = name;
  }

  // Tells whether all passed.
  bool Finish() {
    while (!running_.empty()) AwaitOne();
    for (const std::string& name : failed_) fmt::print("FAILED {}\n", name);
    fmt::print("{} passed, {} failed\n", passed_, failed_.size());
    // A run in which no test has passed is a failure, so a mistyped word doesn't look like
    // success.
    return failed_.empty() && passed_ > 0;
  }

 private:
  fs::path FolderOf(pid_t child) const { return scratch_ / std::to_string(child); }

  // Needs at least one running child. Taking its entry out of `running_` frees the place for the
  // next test.
  void AwaitOne() {
    int status = 0;
    const pid_t child = wait(&status);
    const std::string name = running_.extract(child).mapped();
    const std::string output = files::Read(FolderOf(child) / "output").value_or("");
    fs::remove_all(FolderOf(child));  // a busy machine may give a later test the same process id
    // Zero means a normal exit with code 0; a crash or another signal gives a different status.
    if (status == 0) {
      ++passed_;
      return;
    }
    failed_.push_back(name);
    const bool tooLong = WIFSIGNALED(status) && WTERMSIG(status) == SIGALRM;
    fmt::print("---- {}{}\n{}\n", name, tooLong ? " took too long" : "", FromTheProject(output));
  }

  fs::path scratch_;
  std::map<pid_t, std::string> running_;
  std::vector<std::string> failed_;
  int passed_ = 0;
};

}  // namespace

int main(int argc, char** argv) {
  GTEST_FLAG_SET(brief, true);
  testing::InitGoogleMock(&argc, argv);
  std::vector<std::string> words(argv + 1, argv + argc);
  // The usual filter works as a word too: "Shop.*" becomes "Shop.", which is then searched for
  // like the others.
  if (const std::string filter = GTEST_FLAG_GET(filter); filter != "*") words.push_back(str::Replace(filter, "*", ""));
  std::string scratch = fs::temp_directory_path() / "fishing-tests-XXXXXX";
  if (!mkdtemp(scratch.data())) return 1;

  Runner runner(scratch);
  for (const std::string& name : TestsMatching(words)) runner.Start(name);
  const bool passed = runner.Finish();
  fs::remove_all(scratch);
  return passed ? 0 : 1;
}
