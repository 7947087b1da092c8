#pragma once

#include "debug/DebugOverlay.h"

// Shows memory, processor load and frame rate.
class StatsManager : public DebugOverlay<StatsManager> {
 public:
  static constexpr int64_t c_kb = 1024;
  static constexpr int64_t c_mb = 1048576;

  int m_index = 1;  // frames towards the next reading of the memory
  int m_indexCount = 100;
  int m_framesIndex = 0;
  // In seconds.
  double m_curTime = 0;
  double m_lastTime = 0;
  double m_fpsDelay = 0;
  double m_preCpuTime = 0;
  double m_curCpuTime = 0;
  // In mebibytes. The first two are the scripts': the most that they were seen to use, and what they use now.
  int64_t m_monoHeapSize = 0;
  int64_t m_monoUsedSize = 0;
  int64_t m_allocatedMemory = 0;
  int64_t m_reservedMemory = 0;
  int64_t m_unusedReservedMemory = 0;
  double m_cpuValue = 0;
  double m_fpsValue = 0;

  void Start() override;

 private:
  void Update() override;
  void ReadMemory();
  void ReadProcessor();
  void CountFrame();

  Ref<GameObject> OpenView() override { return DebugCanvas::Open("StatsReadout"); }
  void Show(GameObject& view) override;
};
