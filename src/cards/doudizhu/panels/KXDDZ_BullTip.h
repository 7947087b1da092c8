#pragma once

#include "cards/BulletinTip.h"
#include "cards/SingletonPanel.h"

// The table's bulletins, which wait while a result is shown.
class KXDDZ_BullTip : public SingletonPanelOver<KXDDZ_BullTip, BulletinTip> {
 private:
  bool MayOpen() const override;
};
