/*
 * Turns wins, unlocks and lottery prizes into announcements and files them in one of two pools:
 * worded texts in m_listMsgPool, wins that reach m_bullEdgeValue as structured records in
 * m_newListMsgPool. Texts that come in ready-made are filtered, searched for a big win and
 * reworded, then appended at the back. The player's own are composed here and inserted at the
 * front, ahead of what already waits. A text with a positive bullDelay reaches its pool through a
 * timer, while records go in at once.
 */
#include "app/TimerManager.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/tables/TbFishBaseConfig.h"
#include "engine/core/Random.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/records/room/SeatRecords.h"
#include "net/session/GDUtil.h"
#include "room/hud/broadcast/BullMessage.h"
#include "room/hud/broadcast/ZQ_BullPanel.h"

namespace {

using Global = ZQ_GlobalData;

constexpr int kGoldOfAMagicStone = 100;
constexpr int kLeastRechargeForItems = 30;

// Worth of a single piece by award id, before the CLIENT_BET factor. An id that is not listed
// counts as worth 0 in getValue.
const std::map<int, int64_t> kWorthOfWarheads = {{605, 1'000'000}, {607, 150'000}, {608, 500'000}};

// The general word comes last.
constexpr std::pair<const char*, const char*> kWarheadNames[] = {{"青铜弹头", "开山铜斧"},
                                                                 {"白银弹头", "方天画戟"},
                                                                 {"黄金弹头", "倚天神剑"},
                                                                 {"白金弹头", "屠龙宝刀"},
                                                                 {"弹头", "神器"}};

// By the kind of prize: its name, and the last words.
const std::map<int, std::pair<const char*, const char*>> kJackpotPrizes = {
    {1, {"财神小奖", "真是太厉害了!"}}, {2, {"财神大奖", "今天的幸运星就是TA!"}}, {3, {"财神巨奖", "运气简直逆天了!"}}};

// What stands between the first `from` and the next `to`.
std::optional<std::string> Between(std::string_view text, std::string_view from, std::string_view to) {
  const size_t start = text.find(from);
  if (start == text.npos) return std::nullopt;
  text.remove_prefix(start + from.size());
  // The end mark is sought only behind the start mark, so an earlier occurrence does no harm. From
  // 恭喜:("abc") the marks used for the winner cut out abc.
  const size_t end = text.find(to);
  return end == text.npos ? std::nullopt : std::optional<std::string>(text.substr(0, end));
}

std::optional<std::string> FishNamedIn(const std::string& text) {
  const std::string_view verb = str::Contains(text, "捕获") ? "捕获" : str::Contains(text, "击败") ? "击败" : "";
  // The wide comma is tried on the whole rest of the text first. The plain comma is a second
  // choice, and taking it leaves a warning in the log.
  if (const std::optional<std::string> name = Between(text, verb, "，")) return name;
  Log::Warning("no wide comma ends the fish's name: {}", text);
  return Between(text, verb, ",");
}

std::optional<int> TypeOfFish(const std::string& name) {
  for (const auto& row : TbFishBaseConfig::Instance->DataList()) {
    // Only an exact match counts, and of rows that share a name the first one gives the ID.
    if (row->Name == name) return row->ID;
  }
  return std::nullopt;
}

std::string Congratulation(const std::string& deed) {
  return fmt::format("恭喜:[7ce5ff](\"{}\")[-]{}", Global::nickName, deed);
}

std::string NameOfFish(int fishType) {
  return TbFishBaseConfig::Instance->GetFishName(fishType, Global::m_serverRoomType);
}

const char* Unit() { return GDUtil::GameGlobalParam()->IsPowerRoom() ? "魔法值" : "金币"; }

}  // namespace

void ZQ_BullPanel::Display(int iType, int iVipType, const std::string& content) {
  REPLACEABLE(this, iType, iVipType, content);
  const auto has = [&](std::string_view part) { return str::Contains(content, part); };
  if (!IsSwitchedOn() || !m_bDisplayBull || (iType == BullMessage::kFromPlayer && Global::showHH != 1)) return;
  // The test for an empty nickname comes first, because an empty string is found in every text and
  // would silence them all.
  if (!Global::nickName.empty() && has(Global::nickName) && !has("超级BOSS")) return;  // announced already
  // A win below the edge makes ifAddNewBull return false, so it carries on from here as a plain
  // text.
  if ((has("金币") || has("魔法石")) && ifAddNewBull(iType, iVipType, content)) return;
  if (has("捕获N") || has("击杀N")) return;

  // Renaming waits until the parsing is done, so ifAddNewBull still sees the words as they were
  // sent.
  std::string text = content;
  ReplaceName(text);
  const auto message = std::make_shared<BullMessage>(iType, iVipType, text, true, false);
  // The lambda shares ownership of the message, which keeps it alive until a delayed enqueue runs.
  AfterItsDelay(*message, {this, [this, message] { AddBullDlay(message); }});
}

// True when the text is not to be shown: it has become a card, or reads like a win that can't be made out.
bool ZQ_BullPanel::ifAddNewBull(int iType, int iVipType, const std::string& content) {
  REPLACEABLE(this, iType, iVipType, content);
  const bool inStones = str::Contains(content, "魔法石");
  const std::optional<std::string> winner = Between(content, "喜:(\"", "\")");
  const std::optional<std::string> amount = Between(content, "获得(", ")");
  if (!winner || !amount || !(inStones || str::Contains(content, "金币"))) return false;

  const std::optional<std::string> fishName = FishNamedIn(content);
  // The failures differ on purpose in their result: a name without a closing comma or an amount
  // that is no int32 swallows the text, whereas a fish missing from the table lets it through as
  // plain text.
  if (!fishName) return true;
  const std::optional<int> fishType = TypeOfFish(*fishName);
  if (!fishType) return false;
  const std::optional<int32_t> value = str::TryParse<int32_t>(*amount);
  if (!value) return true;
  // The edge is in gold, so it is divided for stones. With an edge of 1,000,000, a win of 10,000
  // stones becomes a record and 9,999 stays a text. CLIENT_BET is applied only afterwards, to the
  // stored amount.
  if (*value < (inStones ? m_bullEdgeValue / kGoldOfAMagicStone : m_bullEdgeValue)) return false;

  m_newListMsgPool.push_back(std::make_shared<NewBullMessage>(
      NewBullMessage{iType, iVipType, *fishType, inStones, *value * Global::CLIENT_BET, *winner}));
  return true;
}

void ZQ_BullPanel::ReplaceName(std::string& content) const {
  REPLACEABLE(this, content);
  // Each pass works on the result of the one before. 黄金弹头 turns into 倚天神剑 at the third pair; had
  // 弹头 been replaced first, 黄金神器 would be left.
  for (const auto& [sent, shown] : kWarheadNames) content = str::Replace(content, sent, shown);
}

void ZQ_BullPanel::AddBullDlay(std::shared_ptr<BullMessage> bullMsg) {
  REPLACEABLE(this, bullMsg);
  if (bullMsg) m_listMsgPool.push_back(bullMsg);
}

void ZQ_BullPanel::AfterItsDelay(const BullMessage& message, Action enqueue) {
  if (message.bullDelay > 0) {
    TimerManager::GetInstance().AddEvent(enqueue, message.bullDelay);
  } else {
    enqueue();
  }
}

void ZQ_BullPanel::Display(int64_t bet, int fishType, int awardId, int64_t awardNum, bool floatDelay) {
  REPLACEABLE(this, bet, fishType, awardId, awardNum, floatDelay);
  if (!IsSwitchedOn()) return;
  // Without an award id the win is gold, and awardNum is then the multiple of the bet rather than
  // a number of items.
  awardId != 0 ? AnnounceOwnItem(fishType, awardId, awardNum, floatDelay)
               : AnnounceOwnGold(bet, fishType, awardNum, floatDelay);
}

void ZQ_BullPanel::AnnounceOwnItem(int fishType, int awardId, int64_t awardNum, bool floatDelay) {
  if (!Global::extraObj || room::Me().m_iInfullCount < kLeastRechargeForItems) return;
  const int64_t worth = getValue(awardId, awardNum);
  // The worth must lie strictly above the limit. An item that getValue rates at 0 is therefore
  // passed over unless the limit is negative.
  if ((Global::IsEnergyRoom() ? worth : worth * Global::CLIENT_BET) <= Global::extraObj->iMinNoticeValue) return;
  addMyBull(Congratulation(fmt::format("击败[fdc368]{}[-]获得({})个{},价值({}){}!", NameOfFish(fishType), awardNum,
                                       ZQ_PropManage::getItemName(awardId), worth, Unit())),
            false, floatDelay);
}

void ZQ_BullPanel::AnnounceOwnGold(int64_t bet, int fishType, int64_t multiple, bool floatDelay) {
  const int64_t shown = bet * multiple * Global::CLIENT_BET;
  // The edge is compared with the unscaled win, while the record carries the scaled one. A bet of
  // 1,000 at 50 times counts as 50,000 here, and shows as 500,000 if CLIENT_BET is 10.
  if (bet * multiple >= m_bullEdgeValue) {
    const NewBullMessage win{0, room::Me().getVipLevel(), fishType, Global::IsEnergyRoom(), shown, Global::nickName};
    m_newListMsgPool.insert(m_newListMsgPool.begin(), std::make_shared<NewBullMessage>(win));
    return;
  }
  // Smaller wins need both a high enough multiple and a high enough bet; reaching either limit
  // exactly is enough for that limit.
  if (!Global::extraObj || multiple < Global::extraObj->sBullWinValueTimes || bet < Global::extraObj->sBullGunBet)
    return;
  addMyBull(Congratulation(fmt::format("用[8aff7c]{}[-]倍炮击败[fdc368]{}[-],获得({}){}!", bet * Global::CLIENT_BET,
                                       NameOfFish(fishType), shown, Unit())),
            false, floatDelay);
}

void ZQ_BullPanel::Display(int bet) {
  REPLACEABLE(this, bet);
  addMyBull(Congratulation(fmt::format("解锁[8aff7c]{}倍[-]炮台!开启炮台锻造,踏上五千万炮的征程!",
                                       Global::m_maxBetValueCanBuy * Global::CLIENT_BET)),
            false, false);
}

void ZQ_BullPanel::Display(int lott, int awardId, int awardNum) {
  REPLACEABLE(this, lott, awardId, awardNum);
  // The rate works in thousandths: at 200, about one prize in five is announced.
  if (!Global::extraObj || Random::Range(0, 1000) >= Global::extraObj->sBullGunRate) return;
  addMyBull(Congratulation(fmt::format("抽奖获得{}个{},价值({}){}!", awardNum, ZQ_PropManage::getItemName(awardId),
                                       getValue(awardId, awardNum), GDUtil::GameGlobalParam()->GetCoinStr())),
            false, false);
}

void ZQ_BullPanel::DisplayJackpotLott(int type, int64_t awardNum) {
  REPLACEABLE(this, type, awardNum);
  const auto prize = kJackpotPrizes.find(type);
  if (prize == kJackpotPrizes.end()) return;
  const auto [name, lastWords] = prize->second;
  addMyBull(Congratulation(
                fmt::format("转到了[fdc368]{}[-]，获得了({})金币，{}", name, awardNum * Global::CLIENT_BET, lastWords)),
            false, false);
}

void ZQ_BullPanel::addMyBull(const std::string& content, bool bReplace, bool floatDelay) {
  REPLACEABLE(this, content, bReplace, floatDelay);
  // The unlock, lottery and jackpot announcements do not test the switch themselves and rely on
  // this check.
  if (!IsSwitchedOn()) return;
  const int vipLevel = room::Me().getVipLevel();
  const auto message = std::make_shared<BullMessage>(0, vipLevel, content, bReplace, floatDelay);
  // The place at the front is taken when the lambda runs, not when the message is made, so of two
  // own messages the one enqueued later stands first.
  AfterItsDelay(*message, {this, [this, message] { m_listMsgPool.insert(m_listMsgPool.begin(), message); }});
}

int64_t ZQ_BullPanel::getValue(int awardId, int64_t awardNum) {
  REPLACEABLE(awardId, awardNum);
  const auto worth = kWorthOfWarheads.find(awardId);
  return worth == kWorthOfWarheads.end() ? 0 : awardNum * Global::CLIENT_BET * worth->second;
}
