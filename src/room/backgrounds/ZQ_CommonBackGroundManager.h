#pragma once

#include <vector>

#include "room/backgrounds/FlatBackGroundManager.h"

// The ordinary rooms' backgrounds, "bg_<room type>_0" and on, shown in turn.
class ZQ_CommonBackGroundManager : public FlatBackGroundManager {
 public:
  void Init() override;
  void FirstBG() override;
  void ReadyChangeTollGate() override;
  void HandleWave() override;
  void ChangeBg();
  // Changes the background, once in a change of tollgate.
  void setPos();

 private:
  // Of the next to show. Each player counts on from his own arrival, so friends at one table may see different ones.
  int _currentBgIndex = 0;
  std::vector<Ref<GameObject>> _bgList;
  Ref<GameObject> _changeEffect;
  bool _hadSet = false;
};
