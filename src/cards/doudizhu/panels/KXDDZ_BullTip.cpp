/*
 * Holds bulletins back as long as the result panel exists and is active.
 */
#include "cards/doudizhu/panels/KXDDZ_BullTip.h"

#include "cards/doudizhu/panels/KXDDZ_GameResultPanel.h"

bool KXDDZ_BullTip::MayOpen() const {
  const Ref<KXDDZ_GameResultPanel>& result = KXDDZ_GameResultPanel::s_ist;
  return !result || !result->gameObject->ActiveSelf();
}
