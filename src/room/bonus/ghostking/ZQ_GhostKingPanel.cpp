/*
 * Carries the bonus game from the kill to the payment, all but the play of a round. Kills and
 * offers wait in two lists; StartGame joins them by iMainID, turns the notice into round data and
 * shows the panel, or pays at once if the data doesn't fit. Once the game's own rounds are over,
 * an offer opens a slot, whose answer either buys a round through ContinueGame or leads by
 * GameOver to the reward and EndGame. The steps share totalBet, curRoundIndex and isOfferOpen_.
 */
#include "room/bonus/ghostking/ZQ_GhostKingPanel.h"

#include "app/sound/PlaySound.h"
#include "app/sound/SoundManager.h"
#include "engine/motion/Tweens.h"
#include "engine/motion/WidgetTween.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UIEventListener.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/bonus/BonusEndings.h"
#include "room/bonus/ghostking/GhostCardItem.h"
#include "room/bonus/ghostking/GhostCards.h"
#include "room/bonus/ghostking/ZQ_GhostKing_LeftResultItem.h"
#include "room/bonus/ghostking/ZQ_GhostKing_RightBetItem.h"
#include "room/bonus/ghostking/ZQ_LbGhostRewardPanel.h"
#include "room/bosses/PhaseEffects.h"
#include "room/fish/SpecialFishInfo.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/seat/SeatGains.h"

using namespace ghost_cards;

namespace {

using Panel = ZQ_GhostKingPanel;

constexpr const char* kMusic = "1604_UI_Loop_bgm";
constexpr const char* kEndMusic = "1604_UI_End_bgm";
constexpr int kWeightOfMusic = 6;
// Means "not found" in Find, and "no round was bought" as a multiple. ParseCurRoundData compares
// with a literal -1, so both must change together.
constexpr int kNone = -1;

// A notice has two groups of numbers in each of its last two lists, one for each round: kind, line value, card value,
// and one that isn't read.
constexpr int kGroupsOfAList = 2;
constexpr int kNumbersOfAGroup = 4;

constexpr float kSlotHeight = 154;

// Seconds
constexpr float kBeforeFirstRound = 1;
constexpr float kColumnMoves = 0.25f;
constexpr float kBeforeOffer = 1;
constexpr float kBeforeBoughtRound = 1;
constexpr float kBeforeReward = 2;
constexpr float kEndMusicPlays = 1;

// Rounds 0 and 1 lie in iFishValues2, 2 and 3 in iFishValues3. Round 3 starts at 3 % 2 * 4 = 4 in
// its list, which must reach to the end of the group.
std::span<const int32_t> GroupOf(const KillSpecialFishDetailhNoticeDef& kill, int round) {
  const std::span<const int32_t> list = round < kGroupsOfAList ? kill.iFishValues2 : kill.iFishValues3;
  return list.subspan(round % kGroupsOfAList * kNumbersOfAGroup, kNumbersOfAGroup);
}

bool IsKind(int kind) { return kind >= 1 && kind <= kKinds; }

// The count is checked first, since GroupOf has places for four rounds only. The kinds are checked
// because RoundOf uses kind - 1 as a row of the value tables.
bool FitsGame(const KillSpecialFishDetailhNoticeDef& kill) {
  const int rounds = kill.iFishValues1[0];
  if (rounds < 1 || rounds > kMostOwnRounds) return false;
  for (int round = 0; round < rounds; ++round) {
    if (!IsKind(GroupOf(kill, round)[0])) return false;
  }
  return true;
}

template <size_t kValues>
int Find(const std::array<int, kValues>& values, int wanted) {
  const auto found = std::ranges::find(values, wanted);
  return found == values.end() ? kNone : found - values.begin();
}

oneLevelDataStruct RoundOf(int kind, int lineValue, int cardValue, int multiple) {
  const int row = kind - 1;
  oneLevelDataStruct round{.finalBet = multiple,
                           .fishIconIndex = Panel::GetFishIconIndexByInfo(row, cardValue),
                           .lineConnectIndex = Panel::GetLineTypeByInfo(row, lineValue)};
  for (int bet = 0; bet < kBets; ++bet) {
    round.betGroup[bet] = MultipleOf(lineValue, betGroupValueData[row][bet], cardValue);
  }
  return round;
}

}  // namespace

void ZQ_GhostKingPanel::After(float seconds, Step step) {
  Tweens::Delay(seconds, {this, step}).SetUnscaled().SetTarget(this);
}

// Set-up

void ZQ_GhostKingPanel::InitBase() {
  REPLACEABLE(this);
  // InitBase is public, and a second pass would append the cards, slots and bets to their lists
  // again.
  if (mBaseStarted) return;
  GameObject& root = *gameObject->Find("root");
  // Comes first, because MakeCards and MakeSlots search under nodes that it finds.
  FindEffects(root);
  MakeCards(root);
  MakeSlots();
  MakeBets(root);
  ClearExtraBetPlayLevelData();
  Hide();
}

void ZQ_GhostKingPanel::FindEffects(GameObject& root) {
  m_aniShake = root.Get<ClipPlayer>();
  m_labTotalBet = root.Find<UILabel>("guiw_title_bs/labTotalBet");
  m_goTotalBetEffBomb = root.Find("eff_1604_jiangli_baodian");
  m_goTotalBetEffCircle = root.Find("eff_1604_huangraokuang_daiji");
  m_cardSelectedEffRoot = root.Find("eff_1604_dianliang");
  m_goEffGrandSlam = root.Find("resultNode");
  m_sprGrandSlamCard = m_goEffGrandSlam->Find<UISprite>("resultNode_child/resultNode01/sprAward");

  selected_ = root.Find("rightNode/selected");
  m_labSelectedNum = selected_->Find<UILabel>("selectedNum");
  m_labSelectedBet = selected_->Find<UILabel>("selectedBet");
  m_sprSelectedCard = selected_->Find<UISprite>("selectedIcon");
  m_goSelectedEffLight = selected_->Find("eff_1604_fanbei_guang");
  m_goSelectedEffBomb = selected_->Find("eff_1604_fanbei_baodian");

  m_goLeftItemNode = root.Find("leftNode/panel/LeftPanelnode");
  m_nextRoundTips = root.Find("leftNode/tips");
  UIEventListener::Get(*m_nextRoundTips).onClick.Set({this, &Panel::PressOffer});
  m_transEffPanelMask = root.Find("leftNode/EffectMask");
}

void ZQ_GhostKingPanel::MakeCards(GameObject& root) {
  // The trails are numbered from 1, the cards from 0. Both lists are filled in card order, so one
  // index serves for a card and its light.
  for (int card = 0; card < CARD_ITEM_COUNT; ++card) {
    GameObject& trail = *gameObject->Find(fmt::format("tuoWeiEffectRoot/tuowei_{}/eff", card + 1));
    m_lisCardItem.emplace_back(std::make_shared<GhostCardItem>())
        ->Init(*root.Find(fmt::format("centerNode/node_card{}", card)), trail);
    m_lisCardSelectedEff.push_back(m_cardSelectedEffRoot->Find(fmt::format("04/dianliang{}", card + 1)));
  }
}

void ZQ_GhostKingPanel::MakeSlots() {
  for (int slot = 0; slot < RESULT_ITEM_COUNT; ++slot) {
    const auto& item = m_lisLeftResultItem.emplace_back(std::make_shared<ZQ_GhostKing_LeftResultItem>());
    item->Init(*m_goLeftItemNode->Find(fmt::format("item{}", slot)), {this, &Panel::GameReq});
    item->mEventCardShowUp.Add({this, &Panel::FirstBetShowUpEff});
  }
}

void ZQ_GhostKingPanel::MakeBets(GameObject& root) {
  for (int bet = 0; bet < BET_ITEM_COUNT; ++bet) {
    m_lisRightBetItem.emplace_back(std::make_shared<ZQ_GhostKing_RightBetItem>())
        ->Init(*root.Find(fmt::format("rightNode/item{}", bet)), bet, MAX_CARD_NUM, {lineData.begin(), lineData.end()});
  }
}

// The kill and its offer

void ZQ_GhostKingPanel::AddNotice(std::shared_ptr<SpecialFishInfo> specialFishInfo) {
  REPLACEABLE(this, specialFishInfo);
  if (specialFishInfo) mShowPanelList.push_back(specialFishInfo);
}

void ZQ_GhostKingPanel::AddExtraPlayNotice(FishExtraPlayNotice extraPlayNotice) {
  REPLACEABLE(this, extraPlayNotice);
  if (ZQ_UIMediator::Instance()->IsOwnSeat(extraPlayNotice.cPos)) mExtraPlayPanelList.push_back(extraPlayNotice);
}

void ZQ_GhostKingPanel::StartGame(const std::shared_ptr<SpecialFishInfo>& notice) {
  mSpecialFishInfo = notice;
  // Done before the check, so that the offer of a game that can't be played leaves the list too.
  TakeOffer();
  if (!FitsGame(notice->notice)) return PayWithoutGame();
  parseBasicPlayInfo();
  OnShowPanel();
}

// Without a match, the stored offer and price are still those of an earlier game, so
// mIsCanActiveExtraBet has to be asked before they are used.
void ZQ_GhostKingPanel::TakeOffer() {
  const auto offer = std::ranges::find(mExtraPlayPanelList, static_cast<int32_t>(mSpecialFishInfo->notice.iMainID),
                                       &FishExtraPlayNotice::iMainID);
  mIsCanActiveExtraBet = offer != mExtraPlayPanelList.end();
  if (!mIsCanActiveExtraBet) return;
  mExtraPlayNoticeInfo = *offer;
  mExtraPlayPanelList.erase(offer);
  mCurPlayExtraRoundNeedBet = mExtraPlayNoticeInfo.iPlayBet;
  UpdateBetPlayTips();
}

void ZQ_GhostKingPanel::UpdateBetPlayTips() {
  REPLACEABLE(this);
  m_nextRoundTips->Find<UILabel>("tf_1ci")->SetText(fmt::format("点击消耗{}倍再玩一次", mCurPlayExtraRoundNeedBet));
}

void ZQ_GhostKingPanel::PayWithoutGame() {
  const KillSpecialFishDetailhNoticeDef& kill = mSpecialFishInfo->notice;
  mIsPanelRunning = false;
  bonus_endings::PayAndBroadcast(kill.iTotalBet, kill.iShotBet, mSpecialFishInfo->fishType, kill.iMainID);
}

// iFishValues1 holds the number of rounds, then a multiple for each, hence the round + 1. FitsGame
// must have passed the notice before.
void ZQ_GhostKingPanel::parseBasicPlayInfo() {
  REPLACEABLE(this);
  const KillSpecialFishDetailhNoticeDef& kill = mSpecialFishInfo->notice;
  m_curGameRoundTimes = kill.iFishValues1[0];
  gunShotBet = kill.iShotBet;
  m_levelDatas.clear();
  for (int round = 0; round < m_curGameRoundTimes; ++round) {
    const auto group = GroupOf(kill, round);
    m_levelDatas.push_back(RoundOf(group[0], group[1], group[2], kill.iFishValues1[round + 1]));
  }
}

// A value that its kind doesn't have gives the first card, or line.

int ZQ_GhostKingPanel::GetFishIconIndexByInfo(int kindIndex, int fishBaseBetValue) {
  REPLACEABLE(kindIndex, fishBaseBetValue);
  const int card = Find(fishKindValueData.at(kindIndex), fishBaseBetValue);
  // The cards are numbered from the least precious kind up: row 3 has 0 to 2, row 0 has 9 to 11.
  // Card value 25 in row 1 gives 1 + (4 - 1 - 1) * 3 = 7.
  return card == kNone ? 0 : card + (kKinds - 1 - kindIndex) * kCardsOfAKind;
}

int ZQ_GhostKingPanel::GetLineTypeByInfo(int kindIndex, int LineBaseBetValue) {
  REPLACEABLE(kindIndex, LineBaseBetValue);
  return std::max(0, Find(lineBaseValueData.at(kindIndex), LineBaseBetValue));
}

void ZQ_GhostKingPanel::OnShowPanel() {
  REPLACEABLE(this);
  PlaySound("1604_UI_Intro");
  SoundManager::GetInstance().PlayMusic(kMusic, kWeightOfMusic);
  Reset(true);
  Show();
  After(kBeforeFirstRound, &Panel::BeginRound);
}

// Further rounds

void ZQ_GhostKingPanel::OfferRound() {
  PositionTween& column = *m_goLeftItemNode->Get<PositionTween>();
  // Starts from where the column stands, so every offer takes it one slot further down, until a
  // full Reset puts it back.
  column.from = m_goLeftItemNode->LocalPosition();
  column.to = column.from - Vec3(0, kSlotHeight, 0);
  column.duration = kColumnMoves;
  column.Replay();
  After(kBeforeOffer, &Panel::OpenOffer);
}

void ZQ_GhostKingPanel::OpenOffer() {
  // From now on AnswersOffer may accept a reply. EndRound has raised curRoundIndex already, so the
  // slot that counts down is that of the round on offer.
  isOfferOpen_ = true;
  m_nextRoundTips->SetActive(true);
  m_lisLeftResultItem.at(curRoundIndex)->ShowCdNode();
}

// The words that name the price do what their slot does.
void ZQ_GhostKingPanel::PressOffer(GameObject&) {
  UIEventRouter::Click(m_lisLeftResultItem.at(curRoundIndex)->goCdNode.Get());
}

void ZQ_GhostKingPanel::GameReq(bool isContinue) {
  REPLACEABLE(this, isContinue);
  // Going on leaves the offer open, since the reply is still to come. Declining closes it before
  // GameOver, so that a reply on its way is settled as late and not played.
  if (isContinue) return SendCureBetPlayReq();
  isOfferOpen_ = false;
  GameOver();
}

void ZQ_GhostKingPanel::SendCureBetPlayReq() {
  REPLACEABLE(this);
  if (!mIsCanActiveExtraBet) return;
  Log::Info("发送押注请求==");
  room::Me().SendBetPlayReq(mExtraPlayNoticeInfo);
}

// A reply is played only while a slot waits, if it is for the same kill and has a kind that
// RoundOf can use as a row.
bool ZQ_GhostKingPanel::AnswersOffer() const {
  return isOfferOpen_ && mExtraPlayRoundInfo.iMainID == mExtraPlayNoticeInfo.iMainID &&
         IsKind(mExtraPlayRoundInfo.iData[3]);
}

void ZQ_GhostKingPanel::SetExtraPlayBetRoundInfo(FishExtraPlayRes tRes) {
  REPLACEABLE(this, tRes);
  // Stored before the test, because AnswersOffer reads it from here.
  mExtraPlayRoundInfo = tRes;
  if (AnswersOffer()) return m_lisLeftResultItem.at(curRoundIndex)->SuccessCallBack();
  for (const auto& slot : m_lisLeftResultItem) slot->StopWaiting();
}

void ZQ_GhostKingPanel::ContinueGame() {
  REPLACEABLE(this);
  if (!AnswersOffer()) return SettleLateRound();
  isOfferOpen_ = false;
  // Stays at zero or above, as EndRound offers a round only if the total covers its price. A total
  // of 1000 and a price of 200 leave 800, to which ParseCurRoundData adds the new multiple.
  totalBet -= mCurPlayExtraRoundNeedBet;
  ShowTotal();
  m_lisLeftResultItem.at(curRoundIndex)->ShowCardNode();
  // A bought round ends with curRoundIndex at 2 or more, so with 1 here EndRound neither starts
  // another of the game's own rounds nor overwrites m_iTotalBetBeforeBet.
  m_curGameRoundTimes = 1;
  ParseOneBetPlayRoundInfo();
  After(kBeforeBoughtRound, &Panel::BeginRound);
}

// Its game has ended or is in its next round already, so it isn't played. It has been paid for all the same.
void ZQ_GhostKingPanel::SettleLateRound() const {
  const FishExtraPlayRes& round = mExtraPlayRoundInfo;
  // A result of 900, a price of 200 and a shot bet of 1000 give 700,000. The gain is negative if
  // the round brought less than it cost.
  GainMoney(room::Me(), int64_t{round.iResultBet - round.iPlayBet} * round.iShotBet);
}

void ZQ_GhostKingPanel::ParseOneBetPlayRoundInfo() {
  REPLACEABLE(this);
  const auto& data = mExtraPlayRoundInfo.iData;
  // The order differs from a notice's group: line value, card value, and the kind at 3. A multiple
  // other than -1 is what makes ParseCurRoundData take this round.
  m_extraBetPlayLevelData = RoundOf(data[3], data[0], data[1], mExtraPlayRoundInfo.iResultBet);
}

void ZQ_GhostKingPanel::ClearExtraBetPlayLevelData() {
  REPLACEABLE(this);
  m_extraBetPlayLevelData.finalBet = kNone;
}

// The end

void ZQ_GhostKingPanel::GameOver() {
  REPLACEABLE(this);
  m_nextRoundTips->SetActive(false);
  After(kBeforeReward, &Panel::ShowReward);
}

void ZQ_GhostKingPanel::ShowReward() {
  const Ref<ZQ_LbGhostRewardPanel> reward = ZQ_UIMediator::Instance()->GhostKingRewardPanel();
  // Without a reward panel nothing would call back, so the game is ended directly.
  if (!reward) return EndGame();
  reward->OpenPanel(totalBet, {this, &Panel::EndGame});
}

// The seat's model has had the prize since the kill, but not what the bought rounds have added to it or cost. The table
// is only told of the prize.
void ZQ_GhostKingPanel::EndGame() {
  SoundManager& sound = SoundManager::GetInstance();
  sound.StopMusic(kMusic);
  sound.PlayMusic(kEndMusic, kWeightOfMusic);
  // Captures nothing of the panel and isn't tied to it, unlike the delays of After.
  Tweens::Delay(kEndMusicPlays, [] { SoundManager::GetInstance().StopMusic(kEndMusic); });
  Hide();
  mIsPanelRunning = false;

  ZQ_UIMediator& ui = *ZQ_UIMediator::Instance();
  const KillSpecialFishDetailhNoticeDef& kill = mSpecialFishInfo->notice;
  // If the game's own rounds gave 1000 and a round bought for 200 gave 500, totalBet is 1300 and
  // 300 shot bets are added. If nothing was bought, the difference is 0.
  room::Me().AddMoney(int64_t{gunShotBet} * (totalBet - m_iTotalBetBeforeBet));
  ui.ShowGoldAwardPanel(totalBet, gunShotBet, bonus_endings::kBigWinTotal);
  ui.SendKillSpecialFishResultBroadcast(kill.iTotalBet, kill.iShotBet, mSpecialFishInfo->fishType, kill.iMainID);
}
