/*
 * Starts a guide by its name and runs it as a routine on a scene object of its own, then lets the
 * guide release what it holds.
 */
#include "room/tutorial/GuidanceSystem.h"

#include "engine/reflect/Replaceable.h"
#include "engine/scene/GameObject.h"
#include "room/tutorial/Line_NewerGuide.h"

namespace Kelvaro::Common::GuidanceSystem {

void GuidanceSystem::StartGuidance(const std::string& g, int jumpIndex) {
  REPLACEABLE(g, jumpIndex);
  if (g == kNewcomersLine) GuidanceHost::Play(std::make_shared<Line_NewerGuide>(), jumpIndex);
}

Routine GuidanceSystem::GuideProcess(std::shared_ptr<IGuideProcess> process) {
  co_await process->GuideProcess();
  process->ReleaseProcess();
}

void GuidanceHost::Play(std::shared_ptr<IGuideProcess> process, int jumpIndex) {
  current = GameObject::Create("GuidanceSystem")->Add<GuidanceHost>();
  current->process_ = process;
  // The line prepares itself before its routine starts, and current is set by then because the
  // line starts a further routine on it.
  process->InitGuideLine(jumpIndex);
  current->StartRoutine(GuidanceSystem::GuideProcess(process));
}

}  // namespace Kelvaro::Common::GuidanceSystem
