#pragma once

#include <memory>
#include <string>

#include "engine/scene/Component.h"

// Guides that lead a player by the hand: a line of steps, of which one follows another.
namespace Kelvaro::Common::GuidanceSystem {

class IGuideProcess {
 public:
  virtual ~IGuideProcess() = default;
  virtual std::string GetGuideLineName() = 0;
  virtual void InitGuideLine(int jumpIndex) = 0;  // the last step that is finished, or -1
  virtual Routine GuideProcess() = 0;
  virtual void ReleaseProcess() = 0;
};

class IGuidanceStep {
 public:
  virtual ~IGuidanceStep() = default;
  virtual Routine Guide() = 0;
  virtual void CloseGuide() = 0;
  virtual void JumpGuide() = 0;  // leaves behind at once what the step would have
};

class IGuidanceChooseStep {
 public:
  virtual ~IGuidanceChooseStep() = default;
  virtual Routine Guide() = 0;
  virtual bool CheckChooseResult() = 0;
};

class GuidanceSystem {
 public:
  static constexpr const char* kNewcomersLine = "新手引导流程";

  // Any other name starts nothing.
  static void StartGuidance(const std::string& g, int jumpIndex);
  static Routine GuideProcess(std::shared_ptr<IGuideProcess> process);
};

// Plays a line for as long as its scene lasts, so that no step outlives the room that it speaks of.
class GuidanceHost : public Component {
 public:
  static inline Ref<GuidanceHost> current;

  static void Play(std::shared_ptr<IGuideProcess> process, int jumpIndex);

 private:
  std::shared_ptr<IGuideProcess> process_;
};

}  // namespace Kelvaro::Common::GuidanceSystem
