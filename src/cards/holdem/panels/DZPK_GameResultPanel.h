#pragma once

#include <string>
#include <vector>

#include "cards/SingletonPanel.h"
#include "cards/holdem/rules/Terms.h"

class DZPK_CardSpritePanel;
class UIButton;
class UILabel;
class UISprite;

// Ends a hand: first three buttons under a countdown, and on request the two hands and what they came to. When the
// countdown ends, the player goes on.
class DZPK_GameResultPanel : public DZPK_SingletonPanel<DZPK_GameResultPanel> {
 public:
  static constexpr int TIME_ID_TIMES = 0;

  dzpk::FiveCards m_cYinhCard{};
  int m_iYinhCardType = 0;
  dzpk::FiveCards m_cSelfCard{};
  int m_iSelfCardType = 0;
  int m_iWinMoney = 0;
  int m_iCaiJinWin = 0;
  int m_iWinResut = 0;  // a `dzpk::Outcome`
  int m_iTime = 0;
  std::vector<Ref<DZPK_CardSpritePanel>> m_lstCard;
  Action m_cbBtnChTable;  // each is cleared once it has run
  Action m_cbBtnContinue;

  Ref<GameObject> m_resultLayer;
  Ref<UIButton> m_pBtnChTable;
  Ref<UIButton> m_pBtnDetaile;
  Ref<UIButton> m_pBtnContinue;
  Ref<UILabel> m_pLableTime;

  Ref<GameObject> m_detailLayer;
  Ref<GameObject> m_yinhCardArea;
  Ref<GameObject> m_selfCardArea;
  Ref<UISprite> m_imgBg;
  Ref<UISprite> m_imgResult;
  Ref<UILabel> m_labWinNum;
  Ref<UILabel> m_labLoseNum;
  Ref<UILabel> m_labWinCaijin;
  Ref<UILabel> m_labLoseCaijin;
  Ref<UILabel> m_labWinResult;
  Ref<UILabel> m_labLoseResult;
  Ref<UILabel> m_labYinhCardType;
  Ref<UILabel> m_labSelfCardType;
  Ref<UIButton> m_pBtnDetaiChTable;
  Ref<UIButton> m_pBtnDetaiContinue;
  Ref<UILabel> m_pDetailLableTime;

  void GameInit();
  void OnInit();
  void AddEventListener();

  // Reads the banker's row of the first cards and the own row of the second. For a watcher it goes on at once.
  void Open(const dzpk::PerHand<dzpk::FiveCards>& cYinhCard, int iYinhCardType,
            const dzpk::PerHand<dzpk::FiveCards>& cSelfCard, int iSelfCardType, int iWinMoney, int iCaiJinWin,
            int iWinResult);
  void SetBtnCallBack(Action cbBtnChTable, Action cbBtnContinue);

  // The first two clean the table and drop all of the game's timers.
  void OnBtnContinue();
  void OnBtnChTable();
  void OnBtnDetaile();
  void OnBtnQuitGame();
  void OnTimer(uint32_t iTimerID);

  // `side` is 0 for the banker and 1 for the player.
  void CreateOneSideCard(Ref<DZPK_CardSpritePanel>& card, const std::string& poolName, int side, int8_t cCard,
                         Vec3 position);
  void CleanCard();

 private:
  void ShowTime();
  void ShowAmounts();
  void ShowHands();
  void ClearForNextHand();
  void Close();
};
