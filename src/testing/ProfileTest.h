#pragma once

#include "data/config/ConfigManager.h"
#include "data/config/Stringutil.h"
#include "data/config/ZQ_ConfGameData.h"
#include "testing/EngineTest.h"

// For tests of one profile: `Stringutil`'s parse functions fill `data`, and nothing else is loaded.
class ProfileTest : public EngineTest {
 protected:
  ConfigManager manager;
  ZQ_ConfGameData& data = *(manager.confData = std::make_shared<ZQ_ConfGameData>());
};
