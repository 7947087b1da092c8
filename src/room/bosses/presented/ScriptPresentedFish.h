#pragma once

#include "engine/lua/LuaState.h"
#include "room/bosses/special/IHandleKillSpecialFish.h"
#include "room/bosses/special/ZQ_SpecialAnimatedFish.h"

// A special fish whose kill is presented by an object of a script class. It is made for the first kill, and kept.
class ScriptPresentedFish : public ZQ_SpecialAnimatedFish, public IHandleKillSpecialFish {
 public:
  LuaTable _panelTable;

  void HandleKillNotice(std::shared_ptr<SpecialFishInfo> info) override;
  void KillEntity() override;

 protected:
  virtual std::string Presenter() const = 0;
};

class ZQ_GhostCaptainFish : public ScriptPresentedFish {
 protected:
  std::string Presenter() const override { return "ZQ_GhostCaptainCtrl"; }
};

class ZQ_MusselFish : public ScriptPresentedFish {
 protected:
  std::string Presenter() const override { return "ZQ_NewMusselPanelCtrl"; }
};

class ZQ_ZWXJFish : public ScriptPresentedFish {
 protected:
  std::string Presenter() const override { return "ZQ_ZwxjPanelCtrl"; }
};
