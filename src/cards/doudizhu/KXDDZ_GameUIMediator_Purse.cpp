// What surrounds the games: the room's terms and the purse, props, base points, tasks, the draw, and bulletins.

#include "app/sound/PlaySound.h"
#include "cards/doudizhu/KXDDZ_GameAssetPath.h"
#include "cards/doudizhu/KXDDZ_GameUIMediator.h"
#include "cards/doudizhu/Panels.h"
#include "cards/doudizhu/Widgets.h"
#include "cards/doudizhu/draw/KXDDZ_RewardPoolPanel.h"
#include "cards/doudizhu/model/KXDDZ_GamePlayerNode.h"
#include "cards/doudizhu/model/KXDDZ_GameTableItem.h"
#include "cards/doudizhu/net/Records.h"
#include "cards/doudizhu/panels/KXDDZ_BullTip.h"
#include "cards/doudizhu/panels/KXDDZ_GameBetPanel.h"
#include "cards/doudizhu/panels/KXDDZ_GameMsgWaitPanel.h"
#include "cards/doudizhu/panels/KXDDZ_GameTaskPanel.h"
#include "cards/doudizhu/panels/KXDDZ_GameTipsPanel.h"
#include "cards/doudizhu/play/KXDDZ_GamePlayPanel.h"
#include "cards/doudizhu/rules/Terms.h"
#include "cards/doudizhu/shows/KXDDZ_GameAnimPanel.h"
#include "cards/doudizhu/start/KXDDZ_GameStartPanel.h"
#include "net/RecordReader.h"
#include "platform/InfullRequestManager.h"

using namespace KXDDZ;

namespace {

// Used as a multiple of the base point: for a point of 500 the purse must hold 32 * 500 = 16000
// before ChooseBasePoint proposes it.
constexpr int64_t kPointsInAComfortablePurse = 32;
constexpr float kSecondsUntilTheNextOffer = 0.5f;

bool IsBetweenGames() { return Table().iGameState == KXDDZ_WAIT_START; }

// Copies the notice into the player's room record and rebuilds the list of base points. It has to
// run before ChooseBasePoint, which picks from that list.
void TakeTerms(const KXDDZBetInfoNotice& notice) {
  KXDDZ_GamePlayerNode& me = Player();
  me.iIfTaskGuide = notice.iIfGuideTask;
  me.iRoomType = notice.iRoomType;
  RoomInfo& room = me.m_roomInfo;
  room.bIfOpenRelief = notice.iShowRelief;
  room.iBetLevel = notice.iBetLevel;
  room.bMode = notice.bMode;
  room.bBetTimesLimit = notice.bBetTimesLimit;
  room.iBetTimesLimit2 = notice.iBetTimesLimit2;
  room.iSubLimit = notice.iLimitBetPoint;
  room.bEscapeTimes = notice.bEscapeTimes;
  // The notice can arrive more than once, so the list is emptied first; otherwise points from
  // earlier terms would stay selectable.
  me.iCanSelectPoint.clear();
  for (const int point : room.iBetLevel) {
    // Zero and negative slots are skipped and a repeated point is kept once, in the server's
    // order: 0, 100, 200, 200, 500 leaves 100, 200, 500.
    if (point > 0 && std::ranges::count(me.iCanSelectPoint, point) == 0) me.iCanSelectPoint.push_back(point);
  }
}

void ChooseBasePoint() {
  KXDDZ_GamePlayerNode& me = Player();
  BetPanel().RefreshBet();
  // back() on an empty vector is undefined, hence the test. With no points the choice is 0, and a
  // purse that isn't negative then passes the next line unchanged.
  me.iAutoBetPoint = me.iCanSelectPoint.empty() ? 0 : me.iCanSelectPoint.back();
  // The last listed point is only a proposal. With 500 last in the list, a purse of 15999 is below
  // 16000 and falls back to the smallest selectable point.
  if (me.iMoney < kPointsInAComfortablePurse * me.iAutoBetPoint) me.iAutoBetPoint = me.GetCanSelectMinPoint();
  // A nonzero earlier choice wins over the automatic one, whatever the purse holds.
  me.iSelectPoint = me.iSelectPointHistory != 0 ? me.iSelectPointHistory : me.iAutoBetPoint;
  BetPanel().RefreshScreenPoint();
}

// Applies the effect alone; stock and rubies are settled afterwards by PayForProp. Only the peep
// prop carries cards, so the other two are done before the card list is read.
void ApplyProp(const KXDDZUserPropRes& reply) {
  if (reply.iPropId == KXDDZ_PROP_GOODCARD) Table().bRedealCards = true;
  if (reply.iPropId == KXDDZ_PROP_CARDREADER) PlayPanel().CardReaderEvent(true);
  if (reply.iPropId != KXDDZ_PROP_PEEPCARD) return;
  // The list must hold distinct cards, as many as the room's terms ask for. Otherwise neither the
  // table nor the screen is touched.
  const auto baseCards = ReadDistinctCards(reply.cCards, Player().m_roomInfo.BaseCardCount());
  if (!baseCards) return;
  Table().AddBaseCards(*baseCards);
  Table().bShowBaseCards = true;
  PlayPanel().PeedCardEvent();
}

// A use costs either one piece of stock or rubies, not both. With one piece left, the first use
// takes the count to 0 and the second is paid in rubies. Only the ruby branch changes the purse,
// so only it refreshes the user info.
void PayForProp(int id) {
  KXDDZ_GamePlayerNode& me = Player();
  if (me.GetPropNum(id) >= 1) {
    --me.GetPropIDInfo(id)->iPropNum;
    return;
  }
  me.AddPlayerRuby(-me.GetPropNeedRuby(id));
  StartPanel().RefreshUserInfo(true);
}

// Shared by a finished upgrade and by a reply that only describes the next step. A next point of 0
// means nothing is left to unlock, and the offer is withdrawn.
void TakeNextStep(const KXDDZUpBetPointMsgRes& reply) {
  KXDDZ_GamePlayerNode& me = Player();
  me.iNextRewardMoney = reply.iNextGetMoney;
  me.iNextNeedRuby = reply.iNextNeedRuby;
  me.iNextUnlockBasepoint = reply.iNextBetPoint;
  StartPanel().SetUpgradeOffered(reply.iNextBetPoint > 0);
}

void ShowUpgrade(const KXDDZUpBetPointMsgRes& reply) {
  KXDDZ_GamePlayerNode& me = Player();
  // These two are differences and not totals, so handling one reply twice would book it twice. The
  // ruby price arrives as a positive number and is negated here.
  me.AddPlayerMoney(reply.iGetMoney);
  me.AddPlayerRuby(-reply.iUsedRuby);
  me.iUnlockGetMoney = reply.iGetMoney;
  me.iCurUnlockBasepoint = reply.iUnlockBetPoint;
  TakeNextStep(reply);
  AnimPanel().PlayDropCoin();
  PlaySound(KXDDZ_GameAssetPath::s_music_dropCoin);
  StartPanel().RefreshUppPanelInfo();
  // The panel for the following step opens half a second later, and only if that step is within
  // reach.
  if (me.IfCanUpBasepoint()) StartPanel().Later(&KXDDZ_GameStartPanel::OpenUppSPanel, kSecondsUntilTheNextOffer);
}

}  // namespace

// Money and rubies arrive as totals and overwrite the local figures, which corrects any drift from
// the additions made by the other handlers.
void KXDDZ_GameUIMediator::HandlerBetInfoMsg(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto notice = RecordReader(pMsg).ReadWhole<KXDDZBetInfoNotice>();
  if (!notice) return;
  KXDDZ_GamePlayerNode& me = Player();
  me.iMoney = notice->iMoney;
  me.iRuby = notice->iRuby;
  Log::Info("Bet Money {}, Bet Ruby {}", me.iMoney, me.iRuby);
  // The exchange stands to the right of the &&, so a notice that comes during a game doesn't use
  // up the flag. The refresh then waits for the first notice between games.
  if (IsBetweenGames() && std::exchange(me.bFisrtIntoGame, false)) StartPanel().RefreshUserInfo(false);
  TakeTerms(*notice);
  ChooseBasePoint();
  for (const int point : me.iCanSelectPoint) Log::Info("bet point:{}", point);
}

void KXDDZ_GameUIMediator::HandleUsePropMsg(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  // Hidden before the record is read, so that an unreadable reply can't leave the player behind
  // the waiting panel.
  WaitPanel().SetVisible(false);
  const auto reply = RecordReader(pMsg).ReadWhole<KXDDZUserPropRes>();
  if (!reply) return;
  Log::Info("Use Prop-------------{}", reply->strMsg.Get());
  // This must be tested before the result: a prop used in the wrong state would otherwise be
  // reported as a shortage of rubies.
  if (reply->strMsg.Get() == KXDDZUserPropRes::kWrongState) return;
  if (reply->iResult != KXDDZUserPropRes::kUsed) return TipsPanel().ShowRubiesShort(true);
  // Reached only for a prop that was used. One permitted use is taken off, then come the effect
  // and the payment, and the buttons are redrawn last so that they show the new counts.
  Player().SetPropCanUse(reply->iPropId, Player().GetPropCanUse(reply->iPropId) - 1);
  ApplyProp(*reply);
  PayForProp(reply->iPropId);
  PlayPanel().SetPropInfo();
}

void KXDDZ_GameUIMediator::HandleRadiusUserPropInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  KXDDZ_GamePlayerNode& me = Player();
  // The flag marks the stock as left over from an earlier listing. The first list after that
  // clears it, and resetting the flag lets further lists add to the fresh stock.
  if (std::exchange(propsAreOld_, false)) {
    me.ClearUserProp();
    me.InitProp();
  }
  RecordReader reader(pMsg);
  const int count = reader.Read<RadiusUserPropInfoRes>().iPropInfoNum;
  for (const PropInfoDef& prop : reader.ReadList<PropInfoDef>(count)) {
    // A prop already on record gets the listed number added, so 2 and then 3 make 5. An unknown
    // one is stored whole.
    if (me.GetPropIDInfo(prop.iPropID)) {
      me.AddPropNum(prop.iPropID, prop.iPropNum);
    } else {
      me.m_dicUserProp[prop.iPropID] = prop;
    }
  }
}

// The field iUsedRuby doubles as the outcome: a positive number is the price of an upgrade that
// took place, other values are codes. A value that is neither known code is ignored.
void KXDDZ_GameUIMediator::HandleUpBasePointMsg(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  WaitPanel().SetVisible(false);
  const auto reply = RecordReader(pMsg).ReadWhole<KXDDZUpBetPointMsgRes>();
  if (!reply) return;
  if (reply->iUsedRuby > 0) return ShowUpgrade(*reply);
  // The argument tells whether a game is running, which decides the wording of the message.
  if (reply->iUsedRuby == KXDDZUpBetPointMsgRes::kTooFewRubies) return TipsPanel().ShowRubiesShort(!IsBetweenGames());
  if (reply->iUsedRuby != KXDDZUpBetPointMsgRes::kOnlyTheNextStep) return;
  TakeNextStep(*reply);
  // A panel that is already up isn't opened a second time; the new figures have been stored either
  // way.
  if (StartPanel().upBasePanelStatus == KXDDZ_GameStartPanel::kClosed) StartPanel().OpenUppSPanel();
  StartPanel().RefreshUserInfo(false);
}

void KXDDZ_GameUIMediator::HandleTaskInfoNotice(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto notice = RecordReader(pMsg).ReadWhole<KXDDZTaskInfoNotice>();
  if (!notice) return;
  // RestoreTerms reads this flag when a running game is rebuilt, to bring the task's window back.
  Player().bHasTask = true;
  Player().m_taskInfo = {notice->iTaskID, notice->iAwardID, notice->iAwardValue};
  TaskPanel().ShowTaskUI(-1);
}

// Both kinds of award are booked here, but only a finished task goes on to the animation. That is
// shown at once or left pending through bFinishTask.
void KXDDZ_GameUIMediator::HandleTaskResultMsg(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto result = RecordReader(pMsg).ReadWhole<KXDDZTaskResult>();
  if (!result) return;
  KXDDZ_GamePlayerNode& me = Player();
  if (result->iResult == KXDDZTaskResult::kRandomAward) {
    me.bRandomAward = true;
    me.AddPlayerRuby(result->iAwardNum);
    Log::Info("random  reward!");
  }
  if (result->iResult != KXDDZTaskResult::kFinished) return;
  AnimPanel().SetFinishTaskInfo(result->iAwardId, result->iAwardNum);
  if (result->iAwardId == KXDDZ_PROP_RUBY) me.AddPlayerRuby(result->iAwardNum);
  // A hand this large means that the base cards have been taken up and nothing has been played
  // yet.
  const bool hasJustBecomeLandlord = me.iCardsList.size() >= KXDDZ_Define::PLAYER_CARD_PT_MAX;
  // True leaves the animation pending and plays nothing here. At the end of a game, or with the
  // full landlord's hand, the flag is false and the animation starts straight away.
  me.bFinishTask = Table().iGameState != KXDDZ_WAIT_END && !hasJustBecomeLandlord;
  if (!me.bFinishTask) AnimPanel().TaskFinshAnim();
}

void KXDDZ_GameUIMediator::HandleLottInfoMsg(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto progress = RecordReader(pMsg).ReadWhole<KXDDZLottMainInfo>();
  if (!progress) return;
  KXDDZ_GamePlayerNode& me = Player();
  me.iCurIntoTimes = progress->iNowIntoTimes;
  me.iNeedIntoTimes = progress->iAllIntoTimes;
  me.iRewardPoolMoney = progress->iAwardPoolMoney;
  // The progress is stored even during a game, but the draw's panel is opened only between games.
  if (!IsBetweenGames()) return;
  StartPanel().SetDrawOffered(true);
  StartPanel().OpenLottSpanel();
  StartPanel().RefreshLottPanelInfo(false);
}

void KXDDZ_GameUIMediator::HandleLottAllInfoMsg(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  WaitPanel().SetVisible(false);
  RecordReader reader(pMsg);
  // Read only to move the reader past the header to the pages; none of its fields is used.
  reader.Read<KXDDZLottAllInfoRes>();
  const auto pages = reader.ReadList<OnePageInfo>(KXDDZ_RewardPoolPanel::kTiers);
  // Checked before the old list is cleared, so a message that is too short leaves the previous
  // tiers in place.
  if (reader.Failed()) return;
  KXDDZ_GamePlayerNode& me = Player();
  me.m_lsitLottInfo.clear();
  for (const OnePageInfo& page : pages) {
    // The number of times needed isn't in the page. It comes from the progress that
    // HandleLottInfoMsg stored earlier.
    KXDDZLottryInfoSet tier{.iNeedMoney = page.iNeedMoney, .iNeedTimes = me.iNeedIntoTimes};
    for (size_t i = 0; i < tier.lottInfoArr.size(); ++i) tier.lottInfoArr[i] = {page.iAwardID[i], page.iAwardNum[i]};
    me.m_lsitLottInfo.push_back(tier);
  }
  RewardPoolPanel().RefreshPanel(KXDDZ_RewardPoolPanel::kCurrentTier);
}

void KXDDZ_GameUIMediator::HandleAwardResMsg(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  WaitPanel().SetVisible(false);
  const auto reply = RecordReader(pMsg).ReadWhole<KXDDZAwardRes>();
  if (!reply) return;
  if (reply->bResult == KXDDZAwardRes::kNoChance) Log::Info("No Chance For Lott");
  if (reply->bResult != KXDDZAwardRes::kWon) return;
  // Only rubies and coins are booked here. Any other prize is shown by the panel without a change
  // to the player's stock.
  if (reply->iAwardID == KXDDZ_PROP_RUBY) Player().AddPlayerRuby(reply->iAwardNum);
  if (reply->iAwardID == KXDDZ_PROP_COIN) Player().AddPlayerMoney(reply->iAwardNum);
  RewardPoolPanel().ShowAward(reply->iAwardID, reply->iAwardNum);
}

void KXDDZ_GameUIMediator::HandleGoodLuckNotice(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto notice = RecordReader(pMsg).ReadWhole<GetBestAward>();
  if (!notice) return;
  // The sum is handed to the animation only; the purse isn't changed here.
  AnimPanel().SetBestAward(notice->iGetSecondMoney);
  AnimPanel().AnimStruct.bestAwardPlay = 1;
  Log::Info("喜从天降！！！");
}

void KXDDZ_GameUIMediator::HandleLevelUpNotice(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto notice = RecordReader(pMsg).ReadWhole<KXDDZGetlevelUpAward>();
  if (!notice) return;
  // The notice names just the level, and the gifts are looked up from it. Rubies go to the purse,
  // everything else to the prop stock.
  for (const Gift& gift : GiftsOfLevel(notice->iNowLv)) {
    if (gift.propId == KXDDZ_PROP_RUBY) {
      Player().AddPlayerRuby(gift.count);
    } else {
      Player().AddPropNum(gift.propId, gift.count);
    }
  }
  PlayPanel().SetPropInfo();
}

// The purse takes the reply's new totals, and the added amounts go only to the recharge manager.
// Adding them here too would count the recharge twice.
void KXDDZ_GameUIMediator::HandleRefreshUserInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto reply = RecordReader(pMsg).ReadWhole<KXDDZRefreshUserRes>();
  if (!reply) return;
  const std::string figures =
      fmt::format("{},{},{},{}", reply->iAddMoney, reply->iMoney, reply->iAddRuby, reply->iRuby);
  // With a nonzero result the figures are logged and the purse stays as it was.
  if (reply->iResult != 0) return Log::Info("infull error {}", figures);
  Player().iMoney = reply->iMoney;
  Player().iRuby = reply->iRuby;
  Log::Info("infull success:{}", figures);
  InfullRequestManager::GetInstance().OnInfullSuccess(
      {.iInfullNum = reply->iTotalInfullNum, .iAddMoney = reply->iAddMoney, .iAddRedGem = reply->iAddRuby});
  StartPanel().RefreshUserInfo(true);
}

void KXDDZ_GameUIMediator::HandleRoomInfoMsg(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  if (const auto notice = RecordReader(pMsg).ReadWhole<KXDDZRoomInfoNotice>()) Player().iRoomType = notice->iRoomType;
}

void KXDDZ_GameUIMediator::HandleDdzBullMsg(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  if (const auto bulletin = RecordReader(pMsg).ReadWhole<DdzBullMsg>()) {
    KXDDZ_BullTip::GetInstance()->AddBull(bulletin->szBullContent);
  }
}

void KXDDZ_GameUIMediator::HandleCommBullMsg(const Value& msgContent) {
  REPLACEABLE(this, msgContent);
  // Peek gives a null pointer when the value holds another type, and the message is then ignored.
  if (const auto* bulletin = msgContent.Peek<CommBullMsgDef>()) {
    KXDDZ_BullTip::GetInstance()->AddBull(bulletin->szBullContent);
  }
}
