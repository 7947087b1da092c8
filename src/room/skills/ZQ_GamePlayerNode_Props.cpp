/*
 * Decides whether a seat may use or buy a prop, an artifact or the lucky potion at this moment,
 * and words the refusal. Each question runs through a chain of small checks that read the seat,
 * the shared table state and the room clock. An empty Verdict lets the chain go on, and the first
 * refusal ends it, so the order settles which reason the player is told. The public methods at the
 * end pass the outcome on through Tell, as a code and a text. Judging a lock can also switch off
 * its effect on the operation panel.
 */
#include "data/config/ZQ_GameExtraConfig.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_ShopProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UISprite.h"
#include "models/room/RoomClock.h"
#include "models/room/SeatJudging.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/session/GDUtil.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"

using namespace seat_judging;

namespace {

using Seat = ZQ_GamePlayerNode;

constexpr int kFreeze = ZQ_PropManage::m_sc_iLockScreenCardID;
constexpr int kOtherFreeze = 409;
constexpr int kLock = ZQ_PropManage::m_sc_iLockFishCardID;
constexpr int kGourd = ZQ_PropManage::m_sc_iGourdID;
constexpr int kNuke = ZQ_PropManage::m_sc_iNukeCardID;
constexpr uint32_t kArtifactBet = 300;  // to be unlocked for the bronze artifact and the lucky potion

// These props wait so long after the start of a tollgate, until the screen has fish again.
constexpr int64_t kFreezeFromMs = 3000;
// Holds for the nuke, the artifacts and the lucky potion.
constexpr int64_t kWeaponsFromMs = 5000;

// Why a prop can't be used.
constexpr int kNotHeld = 1;
// Callers get these numbers back, so they must keep their values. kNotHeld comes without a text,
// and kVipTooLow sets the missing VIP level apart from other refusals.
constexpr int kRefused = 2;
constexpr int kVipTooLow = 4;
// Why a prop can't be bought.
constexpr int kNoGems = 1;
constexpr int kBusy = 3;
// Why an artifact or the potion can't be used.
constexpr int kNo = 1;

const ZQ_GameTableItem& Table() { return *GDUtil::GameTableItem(); }
bool InSecretRealm() { return Table().m_iSpecialSceneStatus >= 1; }
bool IsSpecialBossOut() { return Table().m_iSpecialBossStatus == 1; }
int64_t TollGateAgeMs() { return RoomNowMs() - Table().m_iTollGateStartTime; }
// The configured duration is in seconds and is widened before it is multiplied: 60 becomes 60000
// ms, and the wave counts as near from 60001 on.
bool IsWaveNear() { return TollGateAgeMs() > ZQ_GameExtraConfig::Instance()->FishWaveConfig.duration * int64_t{1000}; }

bool InAnyMatchRoom(const Seat& seat) {
  return seat.globalParams->IsMatchRoom() || seat.globalParams->IsFreeMatchRoom();
}
// Gold of exactly MAX_MONEY still passes.
bool IsOverGoldCap(const Seat& seat) { return seat.GetRealGold() > ZQ_GlobalData::MAX_MONEY; }
std::string GoldCapTip(const Seat& seat) { return "您的" + seat.globalParams->GetCoinStr() + "已到上限"; }
std::string UnlockTip() { return fmt::format("解锁{}倍炮后就可以使用了", ZQ_GlobalData::CLIENT_BET * kArtifactBet); }

// Refuses at the end of a tollgate and at its start.
Verdict JudgeTiming(int code, const char* thing, int64_t fromMs, bool planes = false) {
  // The planes flag changes only the wording. With fromMs at 3000, an age of 2999 is refused and
  // 3000 passes, unless the wave is already near.
  if (IsWaveNear()) return {code, fmt::format("{}临近，无法使用{}", planes ? "机群" : "鱼潮", thing)};
  if (TollGateAgeMs() < fromMs) return {code, fmt::format("请稍等片刻再使用{}", thing)};
  return {};
}

Verdict JudgeFreezeScene() {
  if (InSecretRealm()) return {kRefused, "秘境中无法使用冰冻"};
  if (IsSpecialBossOut()) return {kRefused, "特殊boss出场，无法使用冰冻"};
  return {};
}

// These reasons hold for every prop that JudgeProp is asked about: a request still unanswered, a
// nuke in use, a secret realm about to open, or an entrance still playing.
Verdict JudgeAnyProp(const Seat& seat) {
  if (seat.m_bAlreadyUsePropReq) return {kRefused, "请求服务器回应等待中，请稍候使用道具"};
  if (seat.m_bSupport) return {kRefused, "您正在使用核弹，请稍后使用其他道具"};
  if (Table().m_iSpecialSceneCross == 1) return {kRefused, "秘境即将开始，暂时无法使用"};
  if (!Table().m_bPlayAppearAnimOver) return {kRefused, "播放出场动画中，暂时无法使用"};
  return {};
}

Verdict JudgeNukeSeat(const Seat& seat) {
  if (seat.bContainLockFishStatus()) return {kRefused, "正在锁定状态中，暂时不能使用核弹！"};
  if (InAnyMatchRoom(seat)) return {kRefused, "该房间不能使用核弹！"};
  if (seat.bContainLuckyPotionStatus()) return {kRefused, "炮台当前处于特殊状态，暂时不能使用核弹！"};
  // The text names the level outright, so it has to change together with g_iNBombNeedVipLev.
  if (seat.m_iVipLev < ZQ_GameGlobalParam::g_iNBombNeedVipLev) return {kVipTooLow, "VIP3开启核弹功能！"};
  if (IsOverGoldCap(seat)) return {kRefused, GoldCapTip(seat)};
  return {};
}

// Refuses and also turns off the lock's effect on the panel, so the button doesn't look active for
// a lock that can't be used. The panel may be absent, and then only the refusal is given.
Verdict SwitchLockOff(std::string tip) {
  if (const auto bar = ZQ_OperationPanel::OfRoom()) bar->SetUseEffById(kLock, false);
  return {kRefused, std::move(tip)};
}

Verdict JudgeLockSeat(const Seat& seat) {
  if (seat.m_bAlreadyUseSkillReq || seat.bContainVIPSkillStatus())
    return SwitchLockOff("技能使用中，暂时不能使用锁定！");
  if (seat.m_iCurBetValue > seat.getMaxBet()) return {kRefused, "当前倍率未解锁，不能使用锁定"};
  if (!AffordsTenShots(seat))
    return SwitchLockOff("亲,您的" + seat.globalParams->GetCoinStr() + "不足发射10发子弹,请勿使用锁定");
  return {};
}

Verdict JudgeGourdMoment(bool planes) {
  if (IsWaveNear()) return {kRefused, "鱼潮临近，无法使用葫芦"};
  if (IsSpecialBossOut()) return {kRefused, "特殊boss出场，无法使用葫芦"};
  if (InSecretRealm()) return {kRefused, "秘境中无法使用葫芦"};
  // The gourd needs room for its fish. With a limit of 5 it may be used while 4 are out, but not
  // at 5.
  if (Table().m_iCurAwardFishNum < Table().m_iGourdReleaseFishNum) return {};
  return {kRefused, planes ? "亲，战机太多，请稍后使用葫芦" : "亲，鱼儿们已经挤不下啦，请稍后使用葫芦"};
}

Verdict JudgePropMoment(int propId, bool planes) {
  if (propId == kFreeze) return JudgeTiming(kRefused, "冰冻", kFreezeFromMs, planes);
  if (propId == kGourd) return JudgeGourdMoment(planes);
  // Props other than the freeze, the gourd and the nuke may be used at any moment of a tollgate.
  if (propId != kNuke) return {};
  if (IsSpecialBossOut()) return {kRefused, "特殊boss出场，无法使用核弹"};
  return JudgeTiming(kRefused, "核弹", kWeaponsFromMs, planes);
}

Verdict JudgeProp(const Seat& seat, int propId) {
  Verdict refusal;
  // Both freezes share the scene checks, but only kFreeze has to wait for the right time in
  // JudgePropMoment.
  if (propId == kFreeze || propId == kOtherFreeze) refusal = JudgeFreezeScene();
  if (!refusal) refusal = JudgeAnyProp(seat);
  if (!refusal && propId == kNuke) refusal = JudgeNukeSeat(seat);
  if (!refusal && propId == kLock) refusal = JudgeLockSeat(seat);
  if (refusal) return refusal;
  if (IsOutOfMatchShots(seat)) return {kRefused, "不在比赛状态，无法使用道具"};
  // The count comes before the moment, so a seat without the prop gets kNotHeld even when a wave
  // is near.
  if (seat.GetPropNum(propId) < 1) return {kNotHeld};
  return JudgePropMoment(propId, seat.globalParams->isPlaneRoom());
}

Verdict JudgePurchase(const Seat& seat, int propId) {
  if (seat.m_bSupport || seat.m_bSpendingRedGem) return {kBusy};
  const auto goods = ZQ_ShopProfiles::GetSysBuyAttri(propId);
  if (!goods) return {kBusy};  // not on sale, which the profile has logged
  // A price equal to the player's diamonds is still affordable.
  if (seat.m_iIntegral() < goods->m_iBuyPrice) return {kNoGems, "您的钻石不足,无法购买"};
  return JudgePropMoment(propId, seat.globalParams->isPlaneRoom());  // what is bought is used at once
}

// What stands in the way of artifacts and of the lucky potion alike.
Verdict JudgeTreasureSeat(const Seat& seat, const char* thing) {
  if (seat.m_bAlreadyUsePropReq) return {kNo, fmt::format("请求服务器回应等待中，请稍候使用{}", thing)};
  if (seat.m_bSupport) return {kNo, fmt::format("核弹使用中，请稍候使用{}", thing)};
  if (seat.bContainLuckyPotionStatus()) return {kNo, fmt::format("炮台当前处于特殊状态，暂时不能使用{}！", thing)};
  if (InAnyMatchRoom(seat)) return {kNo, "比赛房间内不能使用神器"};
  return {};
}

bool IsAutoShootShown() {
  // Without a HUD, auto fire counts as not shown.
  const Ref<ZQ_UIMediator> hud = ZQ_UIMediator::Instance();
  return hud && hud->PlaneInfoPanel()->shootAuto_spr->gameObject->ActiveSelf();
}

Verdict JudgeArtifact(const Seat& seat, int propId) {
  if (IsAutoShootShown()) return {kNo, "自动射击中，请先关闭自动再使用神器"};
  if (Verdict refusal = JudgeTreasureSeat(seat, "神器")) return refusal;
  // An id below 1 names no prop, so the count is skipped and the other checks answer for artifacts
  // in general.
  if (propId >= 1 && seat.GetPropNum(propId) < 1) return {kNo, "道具数量不足！"};
  // The unlocked bet is the one in m_iCurMaxBetValue_Sever, and only the bronze artifact asks for
  // it; exactly 300 is enough.
  if (propId == ZQ_PropManage::m_sc_iBronzeGunBase && seat.m_iCurMaxBetValue_Sever < kArtifactBet)
    return {kNo, UnlockTip()};
  if (seat.bContainLockFishStatus()) return {kNo, "正在锁定状态中，暂时不能使用神器！"};
  if (IsOverGoldCap(seat)) return {kNo, GoldCapTip(seat)};
  return JudgeTiming(kNo, "神器", kWeaponsFromMs, seat.globalParams->isPlaneRoom());
}

// Unlike an artifact, the potion may be used during auto fire and while a fish is locked.
Verdict JudgePotion(const Seat& seat) {
  if (Verdict refusal = JudgeTreasureSeat(seat, "幸运药水")) return refusal;
  if (seat.GetPropNum(ZQ_PropManage::m_sc_iLuckyPotionID) < 1) return {kNo, "道具数量不足！"};
  if (seat.m_iCurMaxBetValue_Sever < kArtifactBet) return {kNo, UnlockTip()};
  if (IsOverGoldCap(seat)) return {kNo, "您的金币已到上限"};
  return JudgeTiming(kNo, "幸运药水", kWeaponsFromMs);
}

}  // namespace

int ZQ_GamePlayerNode::JudgeUseProp(int iPropId, std::string& content) {
  REPLACEABLE(this, iPropId, content);
  return JudgeProp(*this, iPropId).Tell(content);
}

int ZQ_GamePlayerNode::JudgeBuyProp(int iPropId, std::string& content) const {
  REPLACEABLE(this, iPropId, content);
  return JudgePurchase(*this, iPropId).Tell(content);
}

int ZQ_GamePlayerNode::JudgeUseSupportBullet(int iPropID, std::string& content) const {
  REPLACEABLE(this, iPropID, content);
  return JudgeArtifact(*this, iPropID).Tell(content);
}

int ZQ_GamePlayerNode::JudgeUseLuckyPotion(std::string& content) const {
  REPLACEABLE(this, content);
  return JudgePotion(*this).Tell(content);
}

bool ZQ_GamePlayerNode::JudgeChangeFenZhi() const {
  REPLACEABLE(this);
  // One card on show, a nuke in use, gems being spent or an unanswered prop request is enough to
  // refuse, and no reason is given.
  return m_iAppearSupportCardNum == 0 && !m_bSupport && !m_bSpendingRedGem && !m_bAlreadyUsePropReq;
}
