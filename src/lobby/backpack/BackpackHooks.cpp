/*
 * Answers the global question whether a prop is a box, with false.
 */
#include "data/global/GlobalHooks.h"
#include "engine/core/Log.h"

namespace {

bool IsPropBox(int propId) {
  PENDING(ZQ_LbPropBox, "answers CheckIsPropBox(propId)");
  return false;
}

const auto kHook = global_hooks::isPropBox.Install(IsPropBox);

}  // namespace
