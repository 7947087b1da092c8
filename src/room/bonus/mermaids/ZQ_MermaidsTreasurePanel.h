#pragma once

#include <array>
#include <memory>
#include <vector>

#include "net/records/room/BonusGameRecords.h"
#include "ui/framework/BasePanel.h"

class ClipPlayer;
class Material;
class UILabel;
class UISprite;

// The pearl of the shell that was bought: it multiplies the price, or dissolves. What it brings is booked when the
// panel closes.
class ZQ_MermaidsTreasurePanel : public BasePanel {
 public:
  static constexpr std::array<float, 3> betConfig = {0, 2, 3};

  Ref<UISprite> sprTittle;
  Ref<UILabel> labMoney;
  Ref<GameObject> ratioNode;
  Ref<GameObject> SprNum0;   // has the digits of the multiple
  Ref<GameObject> sprNum0;   // has the second pearl
  Ref<GameObject> eff_zt;    // the first pearl, which comes out of the shell
  Ref<GameObject> pearlPar;  // the same
  Ref<GameObject> pearl2Par;
  std::shared_ptr<Material> pearl;
  std::shared_ptr<Material> pearl2;
  Ref<GameObject> eff_Gold;
  Ref<GameObject> eff_Dissipate;
  std::vector<Ref<GameObject>> sprBetNums;
  Ref<ClipPlayer> anim_panel;

  float nowBet = 0;
  int iBetIndex = 0;
  MermaidGameResultNotice m_notice;

  void Start() override;
  // `index` is the number of the shell that was bought.
  void ShowPanel(const MermaidGameResultNotice& notice, int index);

  void ResetPanel();
  void SetEvaluationResult();
  void HideEffZt();
  void GetBet();
  void ShowEffGold();
  void GoldJumpAudio(float duration);
  void ClosePanel();
  void RealClosePanel();
  // For the template.
  void PlayEffMusic();

 private:
  void DressPearls();
  void ShowMultiple();
  void ShowPrice();
  void RollTo(int64_t gold);
  int64_t Win() const { return int64_t{m_notice.uiPrice} * m_notice.usAwardBet / 100; }
};
