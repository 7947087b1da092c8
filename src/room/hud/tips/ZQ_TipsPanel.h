#pragma once

#include <array>
#include <deque>
#include <string>

#include "models/room/ZQ_GameGlobalParam.h"
#include "ui/framework/BasePanel.h"

class UILabel;
class UISprite;

// The room's short messages: one main line, small ones that rise beside a drop, and badges that rise over a gun.
class ZQ_TipsPanel : public BasePanel {
 public:
  // Where a badge starts, by display position
  static inline std::array<Vec3, 4> m_arrGunTips{Vec3(-345, -311, 0), Vec3(-147, -311, 0), Vec3(110, -311, 0),
                                                 Vec3(330, -311, 0)};

  Ref<UILabel> tipsContent;
  Ref<UILabel> tipsContent2;  // what a sub tip is copied from
  Ref<UISprite> mask_spr;
  Ref<AlphaTween> m_mainAlphaTween;
  Ref<UISprite> m_tipsBg;
  Ref<GameObject> tipsContent3;  // what a badge is copied from
  int m_iChangRoomTimeCount = -1;
  std::deque<Ref<GameObject>> m_queSubTips;  // the oldest first
  std::deque<Ref<GameObject>> m_queStatusTips;
  bool bStarted = false;

  void Start() override;

  // Nothing is shown before the player is seated.
  void DisplayMainTips(const std::string& content);
  void AddSubTips(const std::string& content, Vec3 position);
  void AddGunStatusTips(ZQ_GameGlobalParam::GunStatus gunStatus, int iPos);

  // The countdown to a match room.
  void ChangeMatchRoomTip();
  void ShowChangRoomTip();

  // A fade has ended.
  void MainTipsFinal();
  void SubTipsFinal();
  void GunStatusTipsFinal();
};
