#pragma once

#include <string>
#include <vector>

#include "ui/framework/BasePanel.h"

class UIButton;
class UILabel;
class UIPanel;
class UISprite;
class UITexture;

// A wheel of ten sectors. The server has drawn and granted the prize; the wheel turns to it, always the same way round,
// and the award pop-up follows.
class PrizeWheelPanel : public BasePanel {
 public:
  static constexpr int kSectors = 10;

  Ref<UISprite> mask;
  Ref<UITexture> award_table_tex;
  Ref<UIButton> lott_btn;
  std::vector<Ref<UILabel>> awardLabs;
  Ref<AlphaTween> m_maskTween;
  Ref<UIPanel> m_selfPanel;
  Ref<RotationTween> m_awardTableTween;
  Ref<GameObject> eff_wait;
  Ref<GameObject> eff_zhuanpan;
  Ref<GameObject> eff_xuanzhong;
  Ref<GameObject> eff_choujiang;
  int m_iAwardID = 0;
  int m_iAwardNum = 0;
  int m_iCurAngle = 0;
  int m_iTargetAngle = 0;
  bool m_bRotating = false;
  bool bStarted = false;

  virtual void ShowPanel();
  virtual void HidePanel();
  void OnLottFail();
  virtual void ShowChooseEff();
  virtual void ShowAwardInfo() = 0;
  virtual void OnLottOver();

 protected:
  // False when it has run before.
  bool StartWheel();
  // A draw, whose request has that type, is under way or being shown, or the wheel closes. It can neither be turned nor
  // left meanwhile.
  bool IsBusy(int requestType);
  void TurnTo(int angle);
  // The award's sector is the one with its id and count, since some ids come twice.
  template <class Award>
  int Find(const std::vector<Award>& sectors) const {
    const auto found = std::ranges::find_if(sectors, [this](const Award& sector) {
      return sector.iAwardID == m_iAwardID && sector.iAwardNum == m_iAwardNum;
    });
    return found == sectors.end() ? -1 : found - sectors.begin();
  }
  // For a result that the wheel doesn't hold.
  void TellNoSector();
  void Close(double seconds);
  // The result is shown after so many seconds, whatever was to come before.
  void ShowResultAfter(double seconds);
  bool IsTurning() { return IsPending(&PrizeWheelPanel::ShowChooseEff); }
  void ShowAwardAfter(double seconds);
};
