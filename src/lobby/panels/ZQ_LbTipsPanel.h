#pragma once

#include <array>
#include <deque>
#include <string>

#include "ui/framework/BasePanel.h"

class UILabel;
class UISprite;

// The lobby's tip layer: one main tip at a time, sub tips that rise and fade, and a spinner while a request is slow.
class ZQ_LbTipsPanel : public BasePanel {
 public:
  using TipQueue = std::deque<Ref<GameObject>>;  // the oldest first

  // Places for the scripts' tips.
  static inline Vec3 m_spTips{-200, 243, 0};
  static inline std::array<Vec3, 4> m_arrGunTips{{{-353, -200, 0}, {-115, -200, 0}, {115, -200, 0}, {353, -200, 0}}};

  Ref<UILabel> tipsContent;   // the main tip
  Ref<UILabel> tipsContent2;  // what sub tips are copied from
  Ref<UILabel> tipsContent4;  // the connecting indicator
  Ref<UISprite> circle_spr;
  Ref<AlphaTween> m_mainAlphaTween;
  Ref<UISprite> m_tipsBg;
  TipQueue m_queSubTips;
  TipQueue m_queGrandsonTips;
  TipQueue m_queStatusTips;
  bool bInit = false;

  void Start() override;

  void DisplayMainTips(const std::string& text);
  void AddSubTips(const std::string& text, Vec3 position);
  void ShowConnectTips();
  void Circle();

  // A tip has faded.
  void MainTipsFinal();
  void SubTipsFinal();
  void GrandsonTipsFinal();
  void GunStatusTipsFinal();

 private:
  void Update() override;
};
