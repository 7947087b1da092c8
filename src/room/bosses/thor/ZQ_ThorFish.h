#pragma once

#include "room/bosses/standby/ZQ_StandbyEffFish.h"

// The thunder god. Its killer plays for the prize's show on a board of coins (`ZQ_ThorPanel`).
class ZQ_ThorFish : public ZQ_StandbyEffFish {
 public:
  void HandleDrop(int64_t iExtraMoney) override;
};
