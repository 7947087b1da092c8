/*
 * Runs pairs of measurements, ours and a reference, and prints them as a table with their ratio.
 * Static `Comparison` objects fill `Rows()` before `main` begins, and `main` picks the rows whose
 * title contains one of the words on the command line. `Print` passes both sides to
 * `MeasureApart`, which forks a child for each and gets the figure back through a file. A
 * measurement is only a closure, so nothing is measured before its row is printed.
 */
#include "testing/bench/Comparison.h"

#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <optional>
#include <vector>

#include "desktop/DesktopHost.h"
#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "engine/core/Strings.h"

namespace {

struct Row {
  std::string title;
  double goal = 0;
  Comparison::Measurement ours;
  Comparison::Measurement reference;
};

// A static inside the function exists from its first use on, so `Comparison` objects in other
// sources can add rows whatever the order of static initialization.
std::vector<Row>& Rows() {
  static std::vector<Row> rows;
  return rows;
}

// Keeps the best repetition, the one least disturbed by the rest of the machine.
class FastestRun : public benchmark::BenchmarkReporter {
 public:
  double seconds = INFINITY;

  bool ReportContext(const Context&) override { return true; }
  void ReportRuns(const std::vector<Run>& runs) override {
    for (const Run& run : runs) {
      if (run.error_occurred) throw std::runtime_error(run.error_message);
      // Repetitions also report aggregates such as the mean, which are left out here. A run of 0.5
      // s over 1000 iterations counts as 0.0005 s.
      if (run.run_type == Run::RT_Iteration) seconds = std::min(seconds, run.real_accumulated_time / run.iterations);
    }
  }
};

// In a process and a data folder of its own, since the game has static state.
std::optional<Measure> MeasureApart(const Comparison::Measurement& measurement) {
  std::string folder = std::filesystem::temp_directory_path() / "fishing-bench-XXXXXX";
  if (!mkdtemp(folder.data())) return std::nullopt;
  const std::string resultFile = folder + "/result";
  // Otherwise the child would inherit unwritten text and might print it a second time.
  std::fflush(nullptr);
  if (fork() == 0) {
    files::SetDataFolder(folder + "/data");
    Log::SetPrintLevel(Log::Level::Error);
    try {
      const Measure measure = measurement();
      // `_exit` skips the exit handlers and static destructors that the child has copied from its
      // parent.
      _exit(!files::Write(resultFile, fmt::format("{}|{}", measure.amount, measure.unit)));
    } catch (const std::exception& failure) {
      fmt::print(stderr, "{}\n", failure.what());
      _exit(1);
    }
  }
  // The exit status isn't looked at: a missing result file is the sign of failure.
  wait(nullptr);
  const std::optional<std::string> result = files::Read(resultFile);
  std::filesystem::remove_all(folder);
  if (!result) return std::nullopt;
  const std::vector<std::string> fields = str::Split(*result, '|');
  return Measure{str::Parse<double>(fields[0]), fields[1]};
}

std::string Describe(const Measure& measure) {
  if (measure.unit == "B") return fmt::format("{:.1f} MB", measure.amount / 1e6);
  if (measure.unit != "s") return fmt::format("{:.0f} {}", measure.amount, measure.unit);
  // 0.0025 s is below 1, becomes 2.5 and prints as "2.50 ms"; 4e-8 s falls through all three units
  // to "40.00 ns".
  double amount = measure.amount;
  for (const char* unit : {"s", "ms", "µs"}) {
    if (amount >= 1) return fmt::format("{:.2f} {}", amount, unit);
    amount *= 1000;
  }
  return fmt::format("{:.2f} ns", amount);
}

// False only when a side couldn't be measured. A ratio above the goal is printed but doesn't count
// as a failure.
bool Print(const Row& row) {
  const std::optional<Measure> ours = MeasureApart(row.ours);
  const std::optional<Measure> reference = MeasureApart(row.reference);
  if (!ours || !reference) {
    fmt::print("{:<64} failed\n", row.title);
    return false;
  }
  fmt::print("{:<64} {:>12} {:>12} {:>7.2f} {:>5}\n", row.title, Describe(*ours), Describe(*reference),
             ours->amount / reference->amount, row.goal);
  return true;
}

}  // namespace

Comparison::Comparison(std::string title, double goal, Measurement ours, Measurement reference) {
  Rows().push_back({std::move(title), goal, std::move(ours), std::move(reference)});
}

Comparison::Measurement Timed(std::function<void(benchmark::State&)> body) {
  return [body] {
    // The process is this measurement's own, so no other benchmark is registered in it.
    benchmark::RegisterBenchmark("timed", body)->MinTime(0.1)->Repetitions(5)->UseRealTime();
    FastestRun fastest;
    benchmark::RunSpecifiedBenchmarks(&fastest);
    return Measure{fastest.seconds};
  };
}

Comparison::Measurement Difference(Comparison::Measurement whole, Comparison::Measurement part) {
  return [=] {
    // A failed part makes `value()` throw, which fails the process that runs the difference.
    Measure rest = MeasureApart(whole).value();
    rest.amount -= MeasureApart(part).value().amount;
    return rest;
  };
}

Comparison::Measurement Budget(double amount, std::string unit) {
  return [=] { return Measure{amount, unit}; };
}

int main(int argc, char** argv) {
  DesktopHost::Install();
  // This takes the library's own flags out of `argv`, and what remains are words to search for in
  // the titles.
  benchmark::Initialize(&argc, argv);
  fmt::print("{:<64} {:>12} {:>12} {:>7} {:>5}\n", "work", "ours", "reference", "ratio", "goal");
  int chosen = 0, failed = 0;
  for (const Row& row : Rows()) {
    const auto matches = [&](const char* word) { return str::Contains(row.title, word); };
    if (argc > 1 && std::none_of(argv + 1, argv + argc, matches)) continue;
    ++chosen;
    failed += !Print(row);
  }
  // Words that match no title also give exit code 1.
  return chosen > 0 && failed == 0 ? 0 : 1;
}
