#include "cards/doudizhu/panels/KXDDZ_BullTip.h"

#include "engine/core/Log.h"

bool KXDDZ_BullTip::MayOpen() const {
  PENDING(KXDDZ_GameResultPanel, "false while it is shown");
  return true;
}
