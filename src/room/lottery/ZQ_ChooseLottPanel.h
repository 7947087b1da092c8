#pragma once

#include <array>
#include <cstdint>

#include "ui/framework/BasePanel.h"

class ClipPlayer;
class UILabel;
class UISprite;

// The draw of the award-fish lottery: six prizes are turned face down and shuffled, and the player picks a card. After
// each nine seconds of waiting it acts by itself.
class ZQ_ChooseLottPanel : public BasePanel {
 public:
  static constexpr int kCards = 6;
  enum LottStatus : int { WAIT_BEGAN, BEGAN_SHUFFLE, WAIT_CHOOSE, WAIT_AWARD, WAIT_OVER, OVER };

  Ref<UISprite> confirm_btn;
  Ref<UILabel> confirmButton_lab;
  Ref<UILabel> confirm_lab;
  Ref<UILabel> time_count_lab;
  std::array<Ref<UISprite>, kCards> m_awardSprs;
  std::array<Ref<UILabel>, kCards> m_awardLabs;
  std::array<Ref<GameObject>, kCards> m_pai;
  std::array<Ref<GameObject>, kCards> eff_zhipai_xuanze;  // beckons to a card
  std::array<Ref<ClipPlayer>, kCards> m_aniCardTurnAround;
  Ref<ClipPlayer> m_aniShuffle;
  Ref<GameObject> eff_xipai;
  Ref<GameObject> eff_zhipai_fankai;
  int m_iCurTurnCardNum = 0;
  LottStatus m_CurStatus = WAIT_BEGAN;
  int m_iChooseCardNum = -1;
  std::array<int, kCards> m_awardID{};
  std::array<int, kCards> m_awardNum{};
  std::array<int, kCards> refer{0, 1, 2, 3, 4, 5};  // which prize each card turns out to be
  Vec3 m_vChooseCardPos{0};
  std::array<Vec3, kCards> m_vOriginalCardPos{};
  int m_iTimeCountDown = 10;
  bool bStarted = false;

  void Start() override;

  void ShowPanel(const std::array<uint16_t, kCards>& usAwardID, const std::array<uint32_t, kCards>& uiAwardNum);
  void ShowChoice(int iAwardNum);  // the prize that was won, by its place among the six
  void GuiderLott(int iType);
  void HidePanel();
  void LottFinish();

  void OnClick(GameObject& go) override;

  void BeginCountDown();
  void StopCountDown();
  void TimeCount();
  void TimeHandle();

  void TurnBackCards();
  void StopXiPai();
  void TurnFrontCards();
  void AddLottAward();

 private:
  static int WithBonus(int propId, int count);
  Ref<GameObject> Holder(int card) const;
  void FindCard(GameObject& cards, int card);
  void ShowPrize(int card, int propId, int count);
  void ShowButton(const std::string& caption);
  void SetPickEffects(bool shown);
  void BeginDraw();
  void Pick(int card);
  void OnAwardClosed(int propId, int count);
};
