/*
 * Shows the end of a hand and leads the player on to the next one. Open stores the result, starts
 * a countdown and fills the detail layer while it is still hidden, so asking for details only
 * swaps two layers. Continuing, by button, by countdown or at once for a player who sat out, and
 * changing the table both run ClearForNextHand and Close before they hand over to a callback. The
 * cards come from a pool and are tracked in m_lstCard, through which CleanCard gives them back.
 */
#include "cards/holdem/panels/DZPK_GameResultPanel.h"

#include "cards/holdem/DZPK_GameController.h"
#include "cards/holdem/model/DZPK_GameTableItem.h"
#include "cards/holdem/panels/DZPK_PendingPanel.h"
#include "cards/holdem/rules/DZPK_JudgeCardController.h"
#include "cards/holdem/sound/DZPK_SoundMgr.h"
#include "cards/holdem/support/DZPK_ConfGameData.h"
#include "cards/holdem/support/DZPK_TimerSys.h"
#include "cards/holdem/table/DZPK_CardSpritePanel.h"
#include "cards/holdem/table/DZPK_MainGamePanel.h"
#include "cards/holdem/table/DZPK_PoolManager.h"
#include "cards/holdem/table/DZPK_StickyPanel.h"
#include "cards/holdem/table/Motions.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/controls/UIButton.h"
#include "net/DispatcherUtil.h"

namespace {

constexpr int kSecondsToContinue = 10;
constexpr int kBankerSide = 0;
constexpr int kPlayerSide = 1;
constexpr float kFirstCardX = -90;
constexpr float kCardStep = 50;
constexpr float kCardScale = 0.6f;
constexpr int kCardDepth = 10;
constexpr int kTypeFontSize = 20;

// Uses one of two labels at the same spot in the result and hides the other. 50 appears as +50 in
// the first; -50 and also 0 go to the second, without an added sign.
void ShowAmount(int64_t amount, UILabel& won, UILabel& lost) {
  won.SetVisible(amount > 0);
  lost.SetVisible(amount <= 0);
  if (amount > 0) return won.SetText(fmt::format("+{}", amount));
  lost.SetText(amount);
}

const char* TitleOf(int outcome, int64_t total) {
  // Giving up outranks the amounts; otherwise the sign of the total decides, and zero has a title
  // of its own.
  if (outcome == dzpk::kGaveUp) return "kxdz_result_giveup";
  return total > 0 ? "kxdz_result_win" : total < 0 ? "kxdz_result_lose" : "kxdz_result_ping";
}

// The number is part of the text key, so type 3 reads card_type_3; a new type needs a text under
// such a key.
void ShowType(UILabel& label, int type) {
  label.SetText(dzpk::TextOf(fmt::format("card_type_{}", type)));
  label.SetFontSize(kTypeFontSize);
}

}  // namespace

void DZPK_GameResultPanel::GameInit() {
  m_cYinhCard = m_cSelfCard = {};
  m_iYinhCardType = m_iSelfCardType = m_iWinMoney = m_iCaiJinWin = m_iWinResut = m_iTime = 0;
  // Callbacks have to be set after GameInit, as this clears them.
  SetBtnCallBack(nullptr, nullptr);
  OnInit();
  AddEventListener();
}

void DZPK_GameResultPanel::OnInit() {
  m_resultLayer = gameObject->Find("WgtResultAlter");
  m_pBtnChTable = m_resultLayer->Find<UIButton>("BtnAlter");
  m_pBtnDetaile = m_resultLayer->Find<UIButton>("BtnDetail");
  m_pBtnContinue = m_resultLayer->Find<UIButton>("BtnContinue");
  m_pLableTime = m_resultLayer->Find<UILabel>("LabCountDown");

  m_detailLayer = gameObject->Find("WgtResult");
  // The two layers use the same names for their table button, continue button and countdown, so
  // each is searched only within its own layer.
  const GameObject& details = *m_detailLayer;
  m_yinhCardArea = details.Find("WgtYinherArea");
  m_selfCardArea = details.Find("WgtPlayerArea");
  m_imgBg = details.Find<UISprite>("Bg");
  m_imgResult = details.Find<UISprite>("ImgTitle");
  m_labWinNum = details.Find<UILabel>("LabWinGold");
  m_labLoseNum = details.Find<UILabel>("LabLoseGold");
  m_labWinCaijin = details.Find<UILabel>("LabWinCaijinGold");
  m_labLoseCaijin = details.Find<UILabel>("LabLoseCaijinGold");
  m_labWinResult = details.Find<UILabel>("LabWinRewardGold");
  m_labLoseResult = details.Find<UILabel>("LabLoseRewardGold");
  m_labYinhCardType = details.Find<UILabel>("LabYinherCardType");
  m_labSelfCardType = details.Find<UILabel>("LabPlayerCardType");
  m_pBtnDetaiChTable = details.Find<UIButton>("BtnAlter");
  m_pBtnDetaiContinue = details.Find<UIButton>("BtnContinue");
  m_pDetailLableTime = details.Find<UILabel>("LabCountDown");
}

void DZPK_GameResultPanel::AddEventListener() {
  // Buttons of the same purpose share a handler, so both layers behave alike.
  for (const Ref<UIButton>& button : {m_pBtnChTable, m_pBtnDetaiChTable})
    button->onClick.Set({this, &DZPK_GameResultPanel::OnBtnChTable});
  for (const Ref<UIButton>& button : {m_pBtnContinue, m_pBtnDetaiContinue})
    button->onClick.Set({this, &DZPK_GameResultPanel::OnBtnContinue});
  m_pBtnDetaile->onClick.Set({this, &DZPK_GameResultPanel::OnBtnDetaile});
}

void DZPK_GameResultPanel::SetBtnCallBack(Action cbBtnChTable, Action cbBtnContinue) {
  m_cbBtnChTable = std::move(cbBtnChTable);
  m_cbBtnContinue = std::move(cbBtnContinue);
}

void DZPK_GameResultPanel::Open(const dzpk::PerHand<dzpk::FiveCards>& cYinhCard, int iYinhCardType,
                                const dzpk::PerHand<dzpk::FiveCards>& cSelfCard, int iSelfCardType, int iWinMoney,
                                int iCaiJinWin, int iWinResult) {
  dzpk::Replay<AlphaTween>(*gameObject);
  m_resultLayer->SetActive(true);
  m_detailLayer->SetActive(false);
  // Only one row of each table is kept, copied into the panel, so the details do not depend on the
  // caller's tables later.
  m_cYinhCard = cYinhCard[dzpk::kBanker];
  m_cSelfCard = cSelfCard[dzpk::kOwnPos];
  m_iYinhCardType = iYinhCardType;
  m_iSelfCardType = iSelfCardType;
  m_iWinMoney = iWinMoney;
  m_iCaiJinWin = iCaiJinWin;
  m_iWinResut = iWinResult;
  m_iTime = kSecondsToContinue;
  ShowTime();
  // Leaves before the timer is created and before a card is taken from the pool. The fields and
  // labels are already set by then.
  if (iWinResult == dzpk::kSatOut) return OnBtnContinue();

  // Ticks once a second: from 10, the tenth tick brings m_iTime to 0 and continues.
  dzpk::Timers().CreateTimer(TIME_ID_TIMES, 1000, {this, &DZPK_GameResultPanel::OnTimer});
  ShowAmounts();
  ShowHands();
}

void DZPK_GameResultPanel::ShowTime() {
  m_pLableTime->SetText(m_iTime);
  m_pDetailLableTime->SetText(m_iTime);
}

void DZPK_GameResultPanel::ShowAmounts() {
  // Widened before the addition, since two int amounts of 2,000,000,000 make 4,000,000,000, which
  // an int can't hold. A loss of 100 with m_iCaiJinWin at 150 gives 50 and so the winning title,
  // although the first amount shows the loss.
  const int64_t total = int64_t{m_iWinMoney} + m_iCaiJinWin;
  ShowAmount(m_iWinMoney, *m_labWinNum, *m_labLoseNum);
  ShowAmount(m_iCaiJinWin, *m_labWinCaijin, *m_labLoseCaijin);
  ShowAmount(total, *m_labWinResult, *m_labLoseResult);
  m_imgResult->SetSpriteName(TitleOf(m_iWinResut, total));
}

void DZPK_GameResultPanel::ShowHands() {
  // Gives back the cards of the previous result before new ones are taken.
  CleanCard();
  Ref<DZPK_CardSpritePanel> card;
  for (size_t i = 0; i < m_cSelfCard.size(); ++i) {
    // The x places run -90, -40, 10, 60, 110. Both hands can share them because each card is
    // placed relative to the area of its side.
    const Vec3 place = {kFirstCardX + i * kCardStep, 0, 0};
    CreateOneSideCard(card, "resultyinhcard", kBankerSide, m_cYinhCard[i], place);
    CreateOneSideCard(card, "resultselfcard", kPlayerSide, m_cSelfCard[i], place);
  }
  ShowType(*m_labYinhCardType, m_iYinhCardType);
  ShowType(*m_labSelfCardType, m_iSelfCardType);
}

void DZPK_GameResultPanel::CreateOneSideCard(Ref<DZPK_CardSpritePanel>& card, const std::string& poolName, int side,
                                             int8_t cCard, Vec3 position) {
  // Any side other than the banker's lands in the player's area.
  card = DZPK_CardSpritePanel::Take(poolName, side == kBankerSide ? *m_yinhCardArea : *m_selfCardArea, kCardScale);
  card->Draw(DZPK_JudgeCardController::MakeCharToCardNum(cCard));
  card->gameObject->SetLocalPosition(position);
  // Counted from the panel's own depth, so the cards keep their distance to it if that depth
  // changes.
  card->SetDepths(gameObject->Get<UIPanel>()->depth + kCardDepth, 0);
  // CleanCard returns only what is in this list, so a card left out would never go back to the
  // pool.
  m_lstCard.push_back(card);
}

void DZPK_GameResultPanel::CleanCard() { DZPK_PoolManager::GetInstance().RestoreAll(m_lstCard); }

void DZPK_GameResultPanel::OnTimer(uint32_t iTimerID) {
  // Ticks of other timers must not shorten this countdown.
  if (iTimerID != TIME_ID_TIMES) return;
  --m_iTime;
  ShowTime();
  // Runs the same path as the button, after the labels have shown 0.
  if (m_iTime <= 0) OnBtnContinue();
}

void DZPK_GameResultPanel::OnBtnContinue() {
  // Comes before the callback or OnBtnReady, because it drops all timers and would take along
  // those started for the next hand.
  ClearForNextHand();
  dzpk::Controller().InitMainGamePanel()->ShowBtnCaiJin();
  Close();
  // Without a callback, continuing means reporting ready at the same table.
  if (!m_cbBtnContinue) return dzpk::Controller().OnBtnReady();
  // The field is emptied before the call, so the callback runs once and may set a new one that
  // isn't wiped afterwards.
  std::exchange(m_cbBtnContinue, nullptr)();
}

void DZPK_GameResultPanel::OnBtnChTable() {
  ClearForNextHand();
  Close();
  std::exchange(m_cbBtnChTable, nullptr)();
}

void DZPK_GameResultPanel::OnBtnDetaile() {
  // The countdown goes on; ShowTime writes both labels, so the one in the details is already
  // current.
  dzpk::PlayButtonSound();
  m_detailLayer->SetActive(true);
  m_resultLayer->SetActive(false);
}

void DZPK_GameResultPanel::OnBtnQuitGame() {
  CleanCard();
  // Unlike ClearForNextHand, this does not create the timers again. It also ends the countdown,
  // which could otherwise continue after the player has quit.
  dzpk::Timers().Destroy();
  dzpk::PlayButtonSound();
  DispatcherUtil::SendMsg(DZPK_Msg::LOCAL_MSG_QUIT_GAME, LocalMsgQuitDef{});
  Close();
}

void DZPK_GameResultPanel::ClearForNextHand() {
  DZPK_GameController& controller = dzpk::Controller();
  controller.InitPendingPanel()->SetVisible(false);
  CleanCard();
  dzpk::Table().CleanTable(false);
  // Destroying removes every timer of the game, this panel's countdown included; creating right
  // after makes the timers usable for the next hand.
  dzpk::Timers().Destroy();
  dzpk::Timers().Create();
  controller.InitStickyPanel()->m_startAnimLayer->SetActive(false);
}

void DZPK_GameResultPanel::Close() {
  // Both layers go off, whichever was up; Open turns the first one on again.
  m_detailLayer->SetActive(false);
  m_resultLayer->SetActive(false);
  SetVisible(false);
}
