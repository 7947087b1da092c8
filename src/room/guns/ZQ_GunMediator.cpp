/*
 * Turns network messages and the client's own inside messages into calls on the containers for
 * guns, shots and props, which it creates and holds. `HandleNetMsg` chooses by message type and
 * `HandleInsideMsg` by a table of names. Several handlers take the shot, the hit or the bet from
 * the game table and not from the message, so the table has to be updated before they run. Nukes
 * and warheads aren't carried out at once: they wait in a queue that `UpdateFiftyMs` counts down.
 * That method also repeats automatic and key-held fire, so it must be called steadily.
 */
#include "room/guns/ZQ_GunMediator.h"

#include <algorithm>
#include <charconv>

#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/core/Log.h"
#include "engine/host/Preferences.h"
#include "engine/input/Input.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UIWindow.h"
#include "login/ZQ_LoadingRoot.h"
#include "models/room/FishSocket.h"
#include "models/room/Me.h"
#include "models/room/RoomClock.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/InsideHandlers.h"
#include "net/records/room/EnergyRecords.h"
#include "net/records/room/FishSocketRecords.h"
#include "net/records/room/HitRecords.h"
#include "net/records/room/PropRecords.h"
#include "net/records/room/ShotRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/ZQ_GameContain.h"
#include "room/drops/ZQ_PropContain.h"
#include "room/guns/ZQ_GunBase.h"
#include "room/guns/ZQ_GunContain.h"
#include "room/hud/tips/ShowRoomTip.h"
#include "room/net/RoomHandling.h"
#include "room/net/ZQ_GameUdpGunCommand.h"
#include "room/shots/GeneralInfos.h"
#include "room/shots/ZQ_NetContain.h"
#include "room/shots/ZQ_ShotContain.h"
#include "room/skills/support/ThrowPoints.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

namespace {

using namespace room_net;
using Command = ZQ_GameUdpGunCommand;

constexpr int kSupportBulletPower = 300;

constexpr Vec3 OnPlane(float x, float z) { return {x, ZQ_GunContain::kGunHeight, z}; }

// The y of a flat point becomes z, since the sea lies in the x-z plane and the height is fixed.
// The result must have room for all the points, as `transform` doesn't check.
ZQ_GunMediator::ThrowPoints OnPlane(const throw_points::Points& points) {
  ZQ_GunMediator::ThrowPoints places;
  std::ranges::transform(points, places.begin(), [](Vec2 point) { return OnPlane(point.x, point.y); });
  return places;
}

// No seat, unless its text is a number.
int SeatIn(const Value& content) {
  const std::string text = content.ToString();
  int seat = kNoSeat;
  // On failure `from_chars` leaves `seat` untouched, so empty text or "abc" gives `kNoSeat`. It
  // stops at the first character that doesn't fit: "2x" gives 2.
  std::from_chars(text.data(), text.data() + text.size(), seat);
  return seat;
}

// Only the reasons that the code below treats specially have names; the others appear just as keys
// of the text table.
enum KickReason {
  kLoggedInElsewhere = 2,
  kServerLost = 21,
  kTooRich = 23,
  kInDebt = 29,
};

// "{}" stands for the reason's number.
const std::map<int, const char*> kKickTexts = {
    {kLoggedInElsewhere, "您的账号在其他设备登陆！请重新登录。"},
    {7, "您的炮台倍率已超过房间限制！请重新进入房间。"},
    {9, "比赛时间已经结束！请重新进入房间。"},
    {10, "子弹发射异常！请退出房间后重新进入。({})"},
    {11, "您的网络不给力！请重新进入房间。"},
    {12, "子弹发射异常！请重新进入房间。({})"},
    {13, "您的操作异常！请重新进入房间。"},
    {14, "子弹发射异常！请重新进入房间。({})"},
    {15, "由于您长时间未发射子弹！请重新进入房间。"},
    {kServerLost, "与服务器断开连接！请重新登录游戏。"},
    {22, "未满足房间进入条件！请重新进入房间。"},
    {kTooRich, "金币超出上限！请联系客服。"},
    {25, "该房间状态异常！请重新进入房间"},
    {26, "不满足房间进入条件！请退出房间。"},
    {27, "客户端版本过低！请更新游戏。"},
    {kInDebt, "点券数量为负时无法进入房间内!"},
};

std::string KickText(int reason) {
  if (reason == kTooRich && ZQ_GlobalData::IsEnergyRoom()) return "能量超出上限！请联系客服。";
  const auto known = kKickTexts.find(reason);
  // The texts are format strings: reason 10 ends in "(10)", and a text without braces ignores the
  // argument. An unlisted reason such as 99 gets the general text with its number. A stray brace
  // in a new text would make `fmt` throw.
  return fmt::format(fmt::runtime(known != kKickTexts.end() ? known->second : "房间登录状态失效!请重新进入房间({})"),
                     reason);
}

// Keyed by the reply's error type. A type that isn't listed is passed over without a tip.
const std::map<int, const char*> kReleaseRefusals = {
    {RealseFishReq::kNoGourd, "道具数量不够"},
    {RealseFishReq::kTollGateEndsSoon, "快换关卡了，不能使用"},
    {3, "非法使用"},
    {RealseFishReq::kSeaIsFull, "亲，鱼儿们已经挤不下啦，请稍后使用"},
    {5, "此房间不能使用此道具"},
    {6, "此房间已经有红龙关羽出现，无法使用神灯"},
    {7, "全服boss来袭期间不能召唤"},
};

}  // namespace

ZQ_GunMediator::ZQ_GunMediator()
    : m_throwPoints(OnPlane(throw_points::kUsual)),
      m_throwPoints_extra(OnPlane(throw_points::kOfLavaAndRuin)),
      m_gunContain(std::make_shared<ZQ_GunContain>()),
      m_shotContain(std::make_shared<ZQ_ShotContain>()),
      m_netContain(std::make_shared<ZQ_NetContain>()),
      m_propContain(std::make_shared<ZQ_PropContain>()) {
  m_gameContain = &ZQ_GameContain::OfMainCamera();
  // It gets plain pointers, so the containers are built in the initialiser list first, and their
  // ownership stays here.
  m_gameContain->InitGunSystem(m_gunContain.get(), m_shotContain.get(), m_netContain.get(), m_propContain.get());
  REPLACEABLE(this);
}

// Message types without a case are ignored. Where two types share a case, they differ in their
// source but need the same reaction.
void ZQ_GunMediator::HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& key) {
  REPLACEABLE(this, iMsgType, pMsg, iLen, key);
  switch (iMsgType) {
    case Udp::UDP_SHOT_RES_MSG:
    case Udp::UDP_PET_SHOT_MSG:
      return Decode(pMsg, this, &ZQ_GunMediator::OnShot);
    case Udp::UDP_NEW_SHOT_REQ_MSG:
      return Decode(pMsg, this, &ZQ_GunMediator::OnRelayedShot);
    case Udp::UDP_FREEZE_REQ_MSG:
      return Decode(pMsg, this, &ZQ_GunMediator::OnFreezeShot);
    case Udp::UDP_SHOT_NET_REQ_MSG:
    case Udp::UDP_PET_SHOT_NET_MSG:
      // The body isn't decoded here; the outcome of the hit is read from the table.
      return OnHit();
    case Udp::UDP_SPECIAL_SHOT_HIT_FISH:
      return HandleSpecialShotHitFish(pMsg);
    case Udp::UDP_USE_PROP_REQ:
      return Decode(pMsg, this, &ZQ_GunMediator::OnPropUsed);
    case Udp::UDP_USE_SUPPORT_REQ:
      return HandleUseSupportReq(pMsg);
    case Udp::UDP_REALSE_FISH_REQ:
      return Decode(pMsg, this, &ZQ_GunMediator::OnFishReleased);
    case Udp::UDP_KICK_OUT_FISH_SERVER:
      return Decode(pMsg, this, &ZQ_GunMediator::OnKickedOut);
    case Udp::UDP_CHANGE_BET_REQ:
    case Udp::UDP_CHANGE_PET_BET_REQ:
      // Likewise the seat comes from the table's last bet change and not from the message.
      return m_gunContain->ChangeBet(tableItem()->m_lastChangeBetPos);
    case Udp::UDP_USE_EQUIPMENT_REQ:
      return Decode(pMsg, this, &ZQ_GunMediator::OnGunChanged);
    case Udp::UDP_PET_ENERGY_INFO_NOTICE:
      return HandlePetEnergyInfoNotice(pMsg);
  }
}

void ZQ_GunMediator::HandleInsideMsg(const std::string& strMsgType, const Value& content) {
  REPLACEABLE(this, strMsgType, content);
  using Self = ZQ_GunMediator;
  using Guns = ZQ_GunContain;
  // Lets an entry of the table lead straight to a method of the gun container, without a
  // forwarding method here.
  constexpr auto kGuns = &Self::m_gunContain;
  // Built once and shared by all instances, so no entry may capture `this`; the instance is handed
  // in with each call.
  static const InsideHandlers<Self> kHandlers = {
      {Command::ADVANCE_MYSELF_SHOT, &Self::FireLastShot},
      {SHOT_DIZZ_BULLET, {kGuns, &Guns::AttackDirectly}},
      {NEWER_FIRE, &Self::Fire},
      {ATUO_FIRE, &Self::SetAutoFire},
      {CANCEL_3D_FIRE, {kGuns, &Guns::Cancel3DAutoFire}},
      {STOP_MOUSE_DOWN, [](Self& self, const Value&) { self.m_gunContain->StopAutoFire(room::OwnSeat()); }},
      {PAUSE_SHOT, {kGuns, &Guns::PauseSelfShot}},
      {Command::SET_PAUSE_FIRE, {kGuns, &Guns::SetPauseFire}},
      {MONEY_BROKE, {kGuns, &Guns::SelfMoneyBroken}},
      {Command::CLEAR_SELF_SHOT, {&Self::m_shotContain, &ZQ_ShotContain::ClearSelfShot}},

      {Command::CHANGE_BET_SELF, &Self::ShowOwnBet},
      {Command::APPEAR_GUN_STATUS, &Self::AddGunStatus},
      {Command::REMOVE_GUN_STATUS, &Self::RemoveGunStatus},
      {Command::ADD_AIRCRAFT, &Self::AddGun},
      {Command::REMOVE_AIRCRAFT, &Self::RemoveGun},
      {Command::CHANGE_SEAT, &Self::MoveGun},

      {USE_SUPPORT_NUCLEAR, &Self::ThrowNuke},
      {USE_SUPPORT_BULLET, &Self::ThrowWarhead},
  };
  HandleInside(kHandlers, *this, strMsgType, content);
}

void ZQ_GunMediator::ThrowNuke(int x, int z) {
  UseOwnSupport({.position = OnPlane(x, z),
                 .supportType = ZQ_GameGlobalParam::SUPPORT_NUCLEAR,
                 .iPos = room::OwnSeat(),
                 .iPropId = ZQ_PropManage::m_sc_iNukeCardID});
}

void ZQ_GunMediator::ThrowWarhead(int propId, int fishType, int mainId, int subId, int x, int z) {
  UseOwnSupport({.position = OnPlane(x, z),
                 .supportType = ZQ_GameGlobalParam::SUPPORT_BULLET,
                 .iPos = room::OwnSeat(),
                 .iPropId = propId,
                 .iPower = kSupportBulletPower,
                 .iAimFishType = fishType,
                 .iAimFishMainID = mainId,
                 .iAimFishSubID = subId});
}

void ZQ_GunMediator::UpdateFiftyMs() {
  REPLACEABLE(this);
  // One call is one step for the queue, and likewise for the countdown in `ClearShotsWhenDue`.
  ReleaseDueSupport();
  if (m_bAutoFire) Fire();
  ClearShotsWhenDue();
  // The held key counts only when the player can see the scene: neither a window's backdrop nor
  // the loading screen may cover it. The newcomers' guide blocks it as well.
  const bool fires = Input::KeyHeld(Key::Space) && !UIBackdrop::CoversScene() && !ZQ_GlobalData::IsCoveredByLoading();
  if (fires && !ZQ_GlobalData::s_bNeedNewerGuide) Fire();
}

void ZQ_GunMediator::AddNewer() {
  REPLACEABLE(this);
  // The places depend on the room and the screen, so they are worked out before the first gun is
  // added.
  ZQ_GunContain::AdjustGunPos();
  AddGun(0);
}

void ZQ_GunMediator::AddGun(int seat) {
  // The table must already have the player, who supplies the bet and the display position. An
  // empty seat gets no gun.
  if (const auto player = PlayerAt(seat)) {
    m_gunContain->AddGun(player->m_iCurBetValue, IsOwnSeat(seat), seat, player->m_iDisplayPos);
  }
}

void ZQ_GunMediator::RemoveGun(const Value& whose) {
  // A content that is no number gives `kNoSeat`, for which the gun container does nothing.
  m_gunContain->RemoveGun(SeatIn(whose));
  m_shotContain->RemoveShot(SeatIn(whose));
}

void ZQ_GunMediator::MoveGun(const Value& change) {
  // Only the seat is taken from the message. The display position is read from the table, which
  // must already have the new one.
  const int seat = change[0].As<int>();
  if (const auto player = PlayerAt(seat)) m_gunContain->ChangeSeat(seat, player->m_iDisplayPos);
}

void ZQ_GunMediator::ShowOwnBet() {
  m_gunContain->ChangeBet(room::OwnSeat());
  m_gunContain->ReRotation(room::OwnSeat());
}

void ZQ_GunMediator::AddGunStatus(int seat, int status) {
  m_gunContain->AddGunStatus(seat, status);
  const bool paralysed = status == ZQ_GameGlobalParam::GUNBASE_PARALYSIS_STATUS ||
                         status == ZQ_GameGlobalParam::GUNBASE_BOSS_PARALYSIS_STATUS;
  if (paralysed && IsOwnSeat(seat)) ShowRoomTip("您收到麻痹效果影响，暂时无法攻击。");
}

void ZQ_GunMediator::RemoveGunStatus(const Value& ended) {
  // Two items are seat and status, and the time-out flag is then 0. A third item is the flag
  // itself, so `[1, 5, 1]` passes 1 on.
  const bool byServer = ended.Items().size() == 3;
  m_gunContain->RemoveGunStatus(ended[0].As<int>(), ended[1].As<int>(), byServer ? ended[2].As<int>() : 0);
}

void ZQ_GunMediator::Fire() { m_gunContain->AttackDirectly(Vec3(0)); }

void ZQ_GunMediator::SetAutoFire(bool on) {
  // Kept in two places: `UpdateFiftyMs` reads the member, while `room::Me()` offers it to code
  // outside this class. Both must change together.
  m_bAutoFire = room::Me().m_bAutoFire = on;
  // Clearing the flag only stops new calls of `Fire`; what the guns have already begun has to be
  // cancelled on them.
  if (!on) m_gunContain->CancelAutoFire();
}

void ZQ_GunMediator::FireLastShot() {
  // Valid only after the table has recorded the shot in question, since the seat and the virtual
  // gun are both taken from there.
  const LogicShotInfo& shot = tableItem()->m_lastBaseShot;
  m_gunContain->GunShot(shot.iPos, false, shot.iVirtual);
}

// For an empty seat the table still holds an earlier shot, which must not fly twice.
void ZQ_GunMediator::FireOthersShot(int seat) {
  // The own shot flies through `ADVANCE_MYSELF_SHOT`, so firing it here again would double it.
  if (PlayerAt(seat) && !IsOwnSeat(seat) && !tableItem()->m_bNewerGuiding) FireLastShot();
}

void ZQ_GunMediator::OnShot(const UdpShotResDef& shot) { FireOthersShot(shot.cPos); }

void ZQ_GunMediator::OnRelayedShot(const UdpNewShotReqDef& shot) { FireOthersShot(shot.Seat()); }

void ZQ_GunMediator::OnFreezeShot(const UdpFreezeReqDef& shot) {
  // The own seat isn't left out here, unlike with ordinary shots: `OnPropUsed` only sends the
  // request, and the own freeze bullet flies when this message arrives.
  if (PlayerAt(shot.cPos)) m_gunContain->GunShot(tableItem()->m_lastBaseShot.iPos, true, ZQ_GunBase::kMainGun);
}

void ZQ_GunMediator::OnGunChanged(const UseEquipmentReq& reply) {
  if (reply.cErrorType == 0) m_gunContain->ChangeGun(reply.cPos, false);
}

void ZQ_GunMediator::OnHit() {
  const ZQ_GameTableItem& table = *tableItem();
  const std::vector<LogicFishDeadInfo>& dead = table.m_lisLastDeadFishInfo;
  // Only the first dead fish is looked at, and the list may be empty when a hit killed nothing.
  if (!dead.empty() && ZQ_GameGlobalParam::IsRelatedFish(dead.front().iFishType)) {
    m_shotContain->OnRelateFishDead();
  }
  // The position can be no seat at all, so it is checked before use. Own bullets are left out of
  // this explosion.
  if (!ZQ_GameTableItem::IsRoomSeat(table.m_iLastPos) || IsOwnSeat(table.m_iLastPos)) return;
  m_shotContain->Explosion(table.m_iLastShotId, table.m_iLastPos);
}

void ZQ_GunMediator::HandleSpecialShotHitFish(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto hit = RecordReader(pMsg).ReadWhole<SpecialShotHitFishDef>();
  if (hit && !IsOwnSeat(hit->cPos)) m_shotContain->OnSpecialShotHitFish(*hit);
}

void ZQ_GunMediator::HandlePetEnergyInfoNotice(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto notice = RecordReader(pMsg).ReadWhole<PetEnergyInfoNoticeDef>();
  if (!notice) return;
  const int newcomer = notice->cNewPos;
  // When somebody else arrives, only that gun is rebuilt. When the newcomer is the local player,
  // the guns of those already seated are: with the own seat 2 and players at 0 and 3, guns 0 and 3
  // change.
  if (!IsOwnSeat(newcomer)) return m_gunContain->ChangeGun(newcomer, false);
  for (int seat = 0; seat < ZQ_GameTableItem::kSeats; ++seat) {
    if (seat != newcomer && PlayerAt(seat)) m_gunContain->ChangeGun(seat, false);
  }
}

// The freeze card is paid for; now its bullet is asked for.
void ZQ_GunMediator::OnPropUsed(const UsePropReq& reply) {
  const bool accepted = reply.Outcome() == UsePropReq::kUsed;
  // Replies about other players or other props end here, so only the local player's accepted card
  // leads to a request. `OnFreezeShot` handles the message that follows.
  if (!accepted || !IsOwnSeat(reply.Seat()) || reply.iPropID != ZQ_PropManage::m_sc_iLockScreenCardID) return;
  UdpFreezeReqDef request;
  request.cPos = room::OwnSeat();
  request.cShotID = room::Me().GetShotMainID();
  room::Send(Udp::UDP_FREEZE_REQ_MSG, request);
}

void ZQ_GunMediator::OnKickedOut(const KickOutFishServerDef& notice) {
  // Notices about other seats are ignored, and so are those that come when the player is already
  // marked as dead.
  if (!IsOwnSeat(notice.cPos) || ZQ_GlobalData::g_bPlayerDead) return;
  const int reason = notice.cType;
  if (reason == kLoggedInElsewhere) {
    Preferences::SetInt("ZQ_playerKicked", 1);
    // Written out at once, so the mark is stored before the alert offers the way out.
    Preferences::Save();
  }
  // These reasons come while the room is still loading, and the loading screen would hide the alert.
  if (reason == kInDebt || !kKickTexts.contains(reason)) ZQ_GlobalData::LoadingRoot()->Hide();
  // In these two cases the session itself is gone, so leaving the room isn't enough.
  const bool backToLogin = reason == kLoggedInElsewhere || reason == kServerLost;
  ZQ_AlertPanel::GetInstance()->DisplayExitGame(KickText(reason), "", true, backToLogin);
  m_propContain->AllDestroy();
}

void ZQ_GunMediator::OnFishReleased(const RealseFishReq& reply) {
  if (tableItem()->m_bNewerGuiding) return;
  if (reply.cErrorType == 0) {
    Log::Info("UDP_REALSE_FISH_REQ error type->{}  throw pt->{}", reply.cErrorType, reply.cThrowPoint);
    if (!PlayerAt(reply.cPos)) return;
    // The gourd's fish is added as a guard, that of any other prop as a base support. Both skip
    // the delay queue, and both apply to the own seat as well as to others.
    const bool gourd = reply.usUseID == ZQ_PropManage::m_sc_iGourdID;
    return m_gameContain->AddSupportGeneralInfo(std::make_shared<SupportGeneralInfo>(
        SupportGeneralInfo{.position = GetTrowPoint(reply.cThrowPoint),
                           .supportType = gourd ? ZQ_GameGlobalParam::SUPPORT_GUARD : ZQ_GameGlobalParam::SUPPORT_BASE,
                           .iPos = reply.cPos,
                           .iPropId = reply.usUseID}));
  }
  const auto refusal = kReleaseRefusals.find(reply.cErrorType);
  // Refusals concern only the player who asked, so those of other seats are dropped.
  if (!IsOwnSeat(reply.cPos) || refusal == kReleaseRefusals.end()) return;
  ShowRoomTip(refusal->second);
  if (reply.cErrorType != RealseFishReq::kSeaIsFull) return;
  // A full sea also locks the gourd. The time is noted with the lock, so that its age can be told
  // later.
  room::Me().m_iLastUseGourdTime = RoomNowMs();
  room::Me().m_bLockUseGourd = true;
}

Vec3 ZQ_GunMediator::GetTrowPoint(int index) const {
  REPLACEABLE(this, index);
  const bool slanted = ZQ_GlobalData::IsRongYanRoom() || ZQ_GlobalData::m_serverRoomType == ROOM_RUIN_PALACE;
  const ThrowPoints& points = slanted ? m_throwPoints_extra : m_throwPoints;
  // The index counts from 1. Clamping makes 0 and negative values give the first place and too
  // large ones the last. The explicit `int` is needed because `size()` is unsigned, and the two
  // types wouldn't deduce together.
  return points[std::clamp<int>(index, 1, points.size()) - 1];
}

void ZQ_GunMediator::HandleUseSupportReq(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto use = RecordReader(pMsg).ReadWhole<UsePropReq>();
  if (!use) return;
  const int seat = use->Seat();
  const int result = use->Outcome();
  Log::Info("get UseSupportReq, cPos; {}, cResult: {}, propID: {}", seat, result, use->iPropID);
  // The own support is already in the queue from `ThrowNuke` or `ThrowWarhead`; taking it from the
  // reply too would throw it twice.
  if (result != 0 || !PlayerAt(seat) || IsOwnSeat(seat) || tableItem()->m_bNewerGuiding) return;
  const bool nuclear = use->iPropID == ZQ_PropManage::m_sc_iNukeCardID;
  // Raised right away, while the nuke itself waits in the queue. The silo stands until
  // `ReleaseDueSupport` calls `ThrowNuclear`, which starts its remaining life.
  if (nuclear) m_gunContain->RaiseSilo(seat);
  // The two extra values are x and z of the target. Any prop other than the nuke card is treated
  // as a bullet.
  DelaySupport({.position = OnPlane(use->sExtraDataA, use->sExtraDataB),
                .supportType = nuclear ? ZQ_GameGlobalParam::SUPPORT_NUCLEAR : ZQ_GameGlobalParam::SUPPORT_BULLET,
                .iPos = seat,
                .iPropId = use->iPropID});
}

void ZQ_GunMediator::UseOwnSupport(const SupportGeneralInfo& support) {
  DelaySupport(support);
  // Noted for the local player only; the supports of others enter the queue through `DelaySupport`
  // directly.
  room::Me().m_iLastSupportID = support.iPropId;
}

void ZQ_GunMediator::DelaySupport(const SupportGeneralInfo& support) {
  // The two lists run in parallel: entry i of one belongs to entry i of the other, so they must
  // grow and shrink together.
  m_delaySupport.push_back(std::make_shared<SupportGeneralInfo>(support));
  m_delaySupportTime.push_back(DELAY_GENERAL_SUPPORT_TIME);
}

void ZQ_GunMediator::ReleaseDueSupport() {
  for (size_t i = 0; i < m_delaySupport.size();) {
    // A count of 3 falls to 2, then to 1, and the support is released on the third call.
    if (--m_delaySupportTime.at(i) > 0) {
      ++i;
      continue;
    }
    // Copied out first, because erasing drops the list's own pointer. After the erase the next
    // entry stands at i, so the index doesn't advance.
    const std::shared_ptr<SupportGeneralInfo> support = m_delaySupport[i];
    m_delaySupport.erase(m_delaySupport.begin() + i);
    m_delaySupportTime.erase(m_delaySupportTime.begin() + i);
    m_gameContain->AddSupportGeneralInfo(support);
    // Mines and nukes have a special gun standing at the seat, which must learn of the throw to
    // disappear in time. The other types have none.
    if (support->supportType == ZQ_GameGlobalParam::SUPPORT_MINE) m_gunContain->ThrowMine(support->iPos);
    if (support->supportType == ZQ_GameGlobalParam::SUPPORT_NUCLEAR) m_gunContain->ThrowNuclear(support->iPos);
  }
}

void ZQ_GunMediator::ClearShotsWhenDue() {
  // Zero means that nothing is planned. A value of 2 passes one call and clears on the next; the
  // counter then rests at 0, so the clearing happens once.
  if (m_iDelayPveRemoteShot <= 0 || --m_iDelayPveRemoteShot > 0) return;
  for (int seat = 0; seat < ZQ_GameTableItem::kSeats; ++seat) m_shotContain->RemoveShot(seat);
  m_gameContain->ClearShotGeneral();
}
