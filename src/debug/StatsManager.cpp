/*
 * Samples the process while the overlay is visible and draws the figures as text. Each reading has
 * its own pace: memory goes by a count of frames, the processor by the processor time spent, and
 * the frame rate by real time. Start sets the baselines from which the later differences are
 * taken.
 */
#include "debug/StatsManager.h"

#include <malloc.h>

#include <ctime>
#include <thread>

#include "engine/core/Clock.h"
#include "engine/widgets/UILabel.h"
#include "script/LuaManager.h"

namespace {

constexpr double kFrameRateSeconds = 0.5;

double ProcessorSeconds() { return static_cast<double>(std::clock()) / CLOCKS_PER_SEC; }

double ScriptKilobytes() {
  if (!LuaManager::HasEnv()) return 0;
  return LuaManager::GetInstance().LuaEnv()->Globals().GetFunction("collectgarbage")("count").As<double>();
}

}  // namespace

void StatsManager::Start() {
  m_fpsDelay = kFrameRateSeconds;
  m_preCpuTime = m_curCpuTime = ProcessorSeconds();
  m_lastTime = m_curTime = Clock::RealNow();
}

void StatsManager::Update() {
  if (!m_bVisible) return;
  // m_index starts at 1 but is reset to 0, so the first reading comes after 99 visible frames and
  // later ones after 100.
  if (++m_index >= m_indexCount) ReadMemory();
  ReadProcessor();
  CountFrame();
}

void StatsManager::ReadMemory() {
  m_index = 0;
  // Lua counts in kilobytes: 3000 of them give 3000 * 1024 / 1048576 = 2.93, which the integer
  // field cuts to 2.
  m_monoUsedSize = ScriptKilobytes() * c_kb / c_mb;
  m_monoHeapSize = std::max(m_monoHeapSize, m_monoUsedSize);
  const struct mallinfo2 heap = mallinfo2();
  // The allocator reports blocks that it mapped singly in hblkhd, apart from its arenas, so they
  // are added to both sums.
  m_allocatedMemory = (heap.uordblks + heap.hblkhd) / c_mb;
  m_reservedMemory = (heap.arena + heap.hblkhd) / c_mb;
  m_unusedReservedMemory = heap.fordblks / c_mb;
}

void StatsManager::ReadProcessor() {
  m_curCpuTime = ProcessorSeconds();
  const double spent = m_curCpuTime - m_preCpuTime;
  // m_preCpuTime stays as it is here, so the time spent goes on adding up over the frames until it
  // reaches a second.
  if (spent < 1) return;
  m_cpuValue = spent / std::max(1u, std::thread::hardware_concurrency()) * 100;
  m_preCpuTime = m_curCpuTime;
}

void StatsManager::CountFrame() {
  ++m_framesIndex;
  m_curTime = Clock::RealNow();
  if (m_curTime - m_lastTime <= m_fpsDelay) return;
  // 31 frames in 0.52 s give about 59.6, and the count starts again from 0.
  m_fpsValue = std::exchange(m_framesIndex, 0) / (m_curTime - m_lastTime);
  m_lastTime = m_curTime;
}

void StatsManager::Show(GameObject& view) {
  DebugCanvas::ShowRichText(
      *view.GetBelow<UILabel>(),
      fmt::format("<size=20>堆内存 : {0} Mb\n使用大小 : {1} Mb\n引擎分配 : {2} Mb\n总内存 : {3} Mb\n"
                  "未使用内存 : {4} Mb\nCpuValue : {5:.2f}\nFPS : {6:.2f}</size>",
                  m_monoHeapSize, m_monoUsedSize, m_allocatedMemory, m_reservedMemory, m_unusedReservedMemory,
                  m_cpuValue, m_fpsValue));
}
