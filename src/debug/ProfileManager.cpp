/*
 * Runs recordings of the frame profiler through routines that count down on the screen before they
 * switch the logging on or off. A change of RECORD, a double press and a shake all lead to
 * StartCountdown, which drops the routine under way and picks the next one by m_bRecord. The
 * routines share m_DebugInfo, the text that Show draws, and m_filePath, which the end reports.
 */
#include "debug/ProfileManager.h"

#include "app/GlobalData.h"
#include "app/files/IOUtil.h"
#include "app/util/InputUtil.h"
#include "debug/FrameProfiler.h"
#include "engine/core/Clock.h"
#include "engine/core/Files.h"
#include "engine/core/Strings.h"
#include "engine/widgets/UILabel.h"

namespace {

constexpr float kDoublePressSeconds = 0.5f;
constexpr float kShake = 3;
constexpr int kCountdownSeconds = 3;
constexpr int kResultSeconds = 3;

std::string NewRecordingPath() {
  const DateTime now = Clock::LocalNow();
  // Hours 0 and 12 both give 12, and 13 gives (13 + 11) % 12 + 1 = 1.
  const int hourOfTwelve = (now.hour + 11) % 12 + 1;
  return fmt::format("{}profile/profiler_{:04}{:02}{:02}{:02}{:02}{:02}.log",
                     Global::ARCHIVE_PATH.empty() ? (files::DataFolder() / "").string() : Global::ARCHIVE_PATH,
                     now.year, now.month, now.day, hourOfTwelve, now.minute, now.second);
}

}  // namespace

void ProfileManager::RECORD(bool record) {
  // The exchange stores the new state and yields the old one, so setting the same state twice
  // doesn't restart the countdown.
  if (std::exchange(m_bRecord, record) == record) return;
  if (record) VISIBLE(true);
  StartCountdown();
}

void ProfileManager::Update() {
  if (!InputUtil::GetDoubleKeyDown(m_keyCode, kDoublePressSeconds) && !InputUtil::GetShake(kShake)) return;
  m_bVisible = !m_bVisible;
  StartCountdown();
}

void ProfileManager::StartCountdown() {
  countdown_.Stop();  // or a start that was called off could come after the end
  if (!gameObject->ActiveInHierarchy()) {
    // A hidden object can't run the countdown, so the logging ends at once.
    FrameProfiler::logging = false;
    return;
  }
  countdown_ = StartRoutine(m_bRecord ? BeginRecording() : EndRecording());
}

Routine ProfileManager::CountDown(std::string pattern) {
  for (int left = kCountdownSeconds; left > 0; --left) {
    m_DebugInfo = str::Format(pattern, left);
    co_await Wait::Seconds(1);
  }
}

Routine ProfileManager::BeginRecording() {
  co_await CountDown("<color=blue>{0}s后开始保存Profiler日志</color>");
  co_await Wait::Seconds(1);
  m_DebugInfo = "Profiler日志录制中";
  m_filePath = NewRecordingPath();
  IOUtil::CreateDirectory(std::filesystem::path(m_filePath).parent_path());
  // The folder and the path have to be ready before the logging goes on, because the end of a
  // frame then appends to logFile.
  FrameProfiler::logFile = m_filePath;
  FrameProfiler::Enable();
  FrameProfiler::logging = true;
}

Routine ProfileManager::EndRecording() {
  co_await CountDown("<color=red>{0}s后结束保存Profiler日志</color>");
  m_DebugInfo = fmt::format("保存完毕:{0}", m_filePath);
  Log::Info("{}", m_DebugInfo);
  FrameProfiler::logging = false;
  // Leaves the path of the recording readable before the text is cleared and hidden.
  co_await Wait::Seconds(kResultSeconds);
  m_DebugInfo.clear();
  VISIBLE(false);
}

void ProfileManager::Show(GameObject& view) {
  DebugCanvas::ShowRichText(*view.GetBelow<UILabel>(), fmt::format("<size=20>{0}</size>", m_DebugInfo));
}
