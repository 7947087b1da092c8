#pragma once

#include "engine/lua/LuaState.h"
#include "room/bosses/special/IHandleKillSpecialFish.h"
#include "room/bosses/special/IRiseFish.h"
#include "room/bosses/special/ZQ_SpecialAnimatedFish.h"

class UILabel;

// What the rising fish share: the score board on the model.
class RisingFish : public ZQ_SpecialAnimatedFish, public IHandleKillSpecialFish, public IRiseFish {
 public:
  Ref<UILabel> _scoreText;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void SetBaseBetOfRiseFish(int bet) override;

 protected:
  virtual std::string PathOfScore() const { return "root/ItemCanvas/Item/score_board/text_score"; }
};

// The god of wealth who carries his own score board. A script panel shows his kill.
class ZQ_CaiShenFish : public RisingFish {
 public:
  LuaTable _panelTable;

  void HandleKillNotice(std::shared_ptr<SpecialFishInfo> info) override;
};

// The golem of the stars. Its killer has a script panel, and the others see a marker.
class ZQ_StarGolemFish : public RisingFish {
 public:
  LuaTable _panelTable;

  void HandleKillNotice(std::shared_ptr<SpecialFishInfo> info) override;

 protected:
  std::string PathOfScore() const override { return "root/ItemCanvas/score_board/text_score"; }
};
