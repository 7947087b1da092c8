/*
 * Runs the choice of a target fish from the opening of the panel to the answer to the throw.
 * ShowPanel pauses fire and starts a countdown. Meanwhile Update refreshes the candidates, their
 * markers and the current fish, and looks for a click. A click or the end of the countdown leads
 * to Choose, which works out where the fish will be when the warhead lands and sends that point.
 * OnBulletOver is the common way out, and m_CurSelectStatus tells the steps whether a fish has
 * been chosen.
 */
#include "room/skills/support/ZQ_BulletSelectPanel.h"

#include "app/sound/PlaySound.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/draw/Camera.h"
#include "engine/host/Preferences.h"
#include "engine/input/Input.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "models/room/FishSocket.h"
#include "models/room/Me.h"
#include "models/room/RoomClock.h"
#include "models/room/ZQ_GameFishData.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/records/room/PropRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/ZQ_FishBase.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/fish/tracks/ITrackUpdater.h"
#include "room/guns/ZQ_GunMediator.h"
#include "room/hud/tips/ShowRoomTip.h"
#include "room/net/ZQ_GameUdpGunCommand.h"
#include "room/shots/Sights.h"

using Global = ZQ_GlobalData;
using Udp = ZQ_GameUdpMsgType;
using global_data::IsOneOf;

namespace {

constexpr int kSecondsToChoose = 4;
constexpr int64_t kMsToAnswer = 10'000;
constexpr int kFramesBeforeFollowing = 45;  // the pointer, which at first is still over the button

bool HasGone(const Ref<IFishEntity>& fish) {
  return !fish || IsOneOf(fish->Status(), {DEAD_FISH_STATUS, FISH_DESTROY_STATUS, FISH_OUT_BOARD_STATUS});
}

std::vector<Ref<IFishEntity>> FishUnderPointer() {
  return ZQ_FishContain::m_instance->GetFishInScreenPointCircle(Vec3(Input::PointerPosition(), 0));
}

// In a room with depth the guns' camera, which shows the blast, looks from elsewhere than that of the fish.
Vec3 TargetAt(Vec3 place) {
  if (!Global::Is3DRoom()) return place;
  const ZQ_GameContain& driver = *ZQ_GameContain::Instance();
  return Sights::Carry(place, *driver.m_fishCamera, *driver.m_gunCamera);
}

// A target is a place on the table, as the points of a track are, but the far side sees all that swims turned round.
Vec3 OnTable(Vec3 seen) { return room::Me().IsOppositePosition() ? -seen : seen; }

Vec3 PresentTarget(IFishEntity& fish) { return TargetAt(OnTable(Sights::AimPointOn(fish))); }

// Nothing when the track has ended by then.
std::optional<int> FrameOnTrack(float frame, int frames, bool isCycle) {
  if (isCycle && frame >= frames) frame -= frames;
  return frame >= 0 && frame < frames ? std::optional(static_cast<int>(frame)) : std::nullopt;
}

// Speed counts track frames per step, so a fish at speed 1.5 is looked up 30 frames ahead after 20
// steps. A ZQ_FishBase keeps its own frame counters, while other fish are asked through their
// track component. The result is relative to the parent of the fish's root node, which
// GetLaterPosition adds.
std::optional<Vec3> TrackPointAfter(int steps, IFishEntity& fish) {
  const float ahead = fish.GetSpeed() * steps;
  if (auto* older = dynamic_cast<ZQ_FishBase*>(&fish)) {
    const auto frame = FrameOnTrack(older->m_fNormalUpdateCountNum + ahead, older->m_iExistFrames, older->m_bCycle);
    if (!frame) return std::nullopt;
    Vec3 point{0};
    float angle = 0;
    older->GetIndexTrackPoint(*frame, point.x, point.y, point.z, angle);
    return point;
  }
  const auto* track = fish.GetFishComponent<ITrackUpdater>();
  if (!track) return std::nullopt;
  const auto frame = FrameOnTrack(track->GetCurrentFrame() + ahead, track->GetTotalFrames(), track->IsCycleTrack());
  return frame ? std::optional(track->GetPosByFrameIndex(*frame)) : std::nullopt;
}

}  // namespace

void ZQ_BulletSelectPanel::Start() {
  REPLACEABLE(this);
  // Start may be called more than once. Repeating the setup would hide a panel already in use and
  // forget its request.
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  HideOwnWidgets();
  Init();
}

void ZQ_BulletSelectPanel::Init() {
  REPLACEABLE(this);
  m_normal_stop_moving_time = 0;
  m_curFish = nullptr;
  tip_lab->SetText("[ffff00]点击[ffffff]屏幕中的[ffff00]奖金鱼[ffffff]使用[ffff00]神器[ffffff]");
  safeCheck = kNoRequest;
}

void ZQ_BulletSelectPanel::HideOwnWidgets() {
  award_fish_aim->SetVisible(false);
  award_fish_aim2->SetVisible(false);
  count_time_spr->SetVisible(false);
  tip_lab->SetVisible(false);
  SetVisible(false);
}

// Hiding only clears markers and widgets. Resuming fire and resetting m_bSupport belong to
// OnBulletOver, which ends by calling this with false.
void ZQ_BulletSelectPanel::ShowPanel(bool bIsShow) {
  REPLACEABLE(this, bIsShow);
  if (!bIsShow) {
    m_CurSelectStatus = STOP;
    Clear();
    return HideOwnWidgets();
  }
  PlaySound("zq_support_net");
  safeCheck = kNoRequest;
  Raise(ZQ_GameUdpGunCommand::SET_PAUSE_FIRE, true);
  m_CurSelectStatus = SHOW_ALL_AIM;
  room::Me().m_bSupport = true;
  BeginCountTime();
  SetVisible(true);
}

void ZQ_BulletSelectPanel::OnBulletOver() {
  REPLACEABLE(this);
  // This comes before the check for an active panel, so the pending request is forgotten even when
  // the panel is already hidden.
  safeCheck = kNoRequest;
  if (!gameObject->ActiveSelf()) return;
  m_normal_stop_moving_time = 0;
  m_curFish = m_selectFish = nullptr;
  StopCountTime();
  room::Me().m_bSupport = false;
  room::Me().m_iLastSupportID = -1;
  Raise(ZQ_GameUdpGunCommand::SET_PAUSE_FIRE, false);
  ShowPanel(false);
}

bool ZQ_BulletSelectPanel::PutBack() {
  if (!gameObject->ActiveSelf() || HasChosen()) return false;
  OnBulletOver();
  return true;
}

// Treats a request that has gone unanswered for ten seconds as failed, so that fire doesn't stay
// paused.
void ZQ_BulletSelectPanel::SafeCheck() {
  REPLACEABLE(this);
  ShowRoomTip("服务器没有神器使用回应，神器使用失败");
  OnBulletOver();
}

void ZQ_BulletSelectPanel::OnNoAims(bool isCallSelf) {
  REPLACEABLE(this, isCallSelf);
  if (!gameObject->ActiveSelf()) return;
  Clear();
  // Once a fish has been chosen, its death or departure must not cancel the throw, because the
  // request is already out. Only the markers go, and the panel waits for OnBulletOver or the time
  // limit.
  if (HasChosen()) return;
  OnBulletOver();
  ShowRoomTip("当前屏幕没有可选奖金鱼，神器使用取消");
}

void ZQ_BulletSelectPanel::BeginCountTime() {
  REPLACEABLE(this);
  m_iCountTime = kSecondsToChoose;
  ShowSecondsLeft();
  count_time_spr->gameObject->SetLocalScale(Vec3(1));
  count_time_spr->SetAlpha(1);
  count_time_spr->SetVisible(true);
  tip_lab->SetVisible(true);
  // Cancelling first keeps a restart from leaving two timers that would count down at double pace.
  // The label shows 4, 3, 2 and 1, and the fourth tick chooses.
  CancelLater(&ZQ_BulletSelectPanel::CountTime);
  Repeat(&ZQ_BulletSelectPanel::CountTime, 1, 1);
}

void ZQ_BulletSelectPanel::CountTime() {
  REPLACEABLE(this);
  if (--m_iCountTime <= 0) {
    StopCountTime();
    return AutoSelectAim();
  }
  ShowSecondsLeft();
  ClipPlayer& beat = *count_time_spr->gameObject->Get<ClipPlayer>();
  beat.Stop();
  beat.Play();
}

void ZQ_BulletSelectPanel::ShowSecondsLeft() {
  count_time_spr->SetSpriteName(fmt::format("lw_game_font_{}", m_iCountTime));
}

void ZQ_BulletSelectPanel::StopCountTime() {
  REPLACEABLE(this);
  CancelLater(&ZQ_BulletSelectPanel::CountTime);
  count_time_spr->SetVisible(false);
  tip_lab->SetVisible(false);
}

void ZQ_BulletSelectPanel::Update() {
  REPLACEABLE(this);
  // The time limit is checked before the candidates. When the chosen fish has gone, the list is
  // empty and Update returns early every frame, so a later check would never be reached.
  if (safeCheck != kNoRequest && RoomNowMs() - safeCheck >= kMsToAnswer) return SafeCheck();
  std::vector<Ref<IFishEntity>> candidates = GetAimFish();
  if (candidates.empty()) return OnNoAims(true);
  // The current fish is settled before MarkFish, which compares against it to pick the kind of
  // marker. Resetting the frame count also holds off the pointer again after a replacement.
  if (HasGone(m_curFish)) {
    m_normal_stop_moving_time = 0;
    m_curFish = candidates.front();
  }
  MarkFish(std::move(candidates));
  CheckFishMove();
  CheckFishSelect();
}

void ZQ_BulletSelectPanel::CheckFishMove() {
  REPLACEABLE(this);
  // The count rises inside the condition, so it stands still once a fish has been chosen. The
  // pointer takes effect from the 45th frame.
  if (HasChosen() || ++m_normal_stop_moving_time < kFramesBeforeFollowing) return;
  for (const Ref<IFishEntity>& fish : FishUnderPointer()) {
    if (!IsMarked(*fish) || HasGone(fish)) continue;
    m_curFish = fish;
    return;
  }
}

void ZQ_BulletSelectPanel::CheckFishSelect() {
  REPLACEABLE(this);
  if (HasChosen() || !Input::PointerDown() || UIEventRouter::IsPointerOverUI()) return;
  if (UIEventRouter::IsHasty()) return;  // the first half of a double click has chosen the weapon
  for (const Ref<IFishEntity>& fish : FishUnderPointer()) {
    // A fish of this kind under the pointer ends the whole search, so the click chooses nothing
    // even if a marked fish comes later in the list. Fish that are merely unmarked are passed
    // over.
    if (ZQ_FishContain::bDontSelectFish(fish->GetFishEntityData().FishID)) return;
    if (IsMarked(*fish)) return Choose(fish);
  }
}

void ZQ_BulletSelectPanel::AutoSelectAim() {
  REPLACEABLE(this);
  const std::vector<Ref<IFishEntity>> candidates = GetAimFish();
  if (candidates.empty()) return OnNoAims(true);
  // Prefers the fish that the player has seen highlighted. The first candidate steps in when that
  // one can no longer be locked.
  Choose(m_curFish && IsFishStatusCanBeLock(m_curFish->Status()) ? m_curFish : candidates.front());
}

void ZQ_BulletSelectPanel::Choose(Ref<IFishEntity> fish) {
  // From here GetAimFish returns this fish alone, so the next MarkFish frees the other slots.
  // Stopping the countdown keeps AutoSelectAim from choosing a second time.
  m_CurSelectStatus = SHOW_CHOOSE_AIM;
  m_selectFish = m_curFish = fish;
  StopCountTime();
  useBulletOrSkill();
}

void ZQ_BulletSelectPanel::useBulletOrSkill() {
  REPLACEABLE(this);
  SendUseSupportBulletMsg();
}

void ZQ_BulletSelectPanel::SendUseSupportBulletMsg() {
  REPLACEABLE(this);
  if (!m_selectFish) return ShowRoomTip("没有选中目标鱼，神器使用失败");
  const int propId = room::Me().m_iLastSupportID;
  const FishEntityData fish = m_selectFish->GetFishEntityData();
  const Vec3 target = GetLaterPosition(GetLaterFrame(propId), *m_selectFish);
  const int x = ToInt(std::nearbyint(target.x));  // halves go to the even neighbour
  const int z = ToInt(std::nearbyint(target.z));
  // The event here and the request below carry the same rounded point, so both describe one
  // target. The height is dropped.
  Raise(ZQ_GunMediator::USE_SUPPORT_BULLET, Value::ListOf(propId, fish.FishID, fish.MainID, fish.SubID, x, z));

  Preferences::SetInt(fmt::format("isshowdantouguide{}", Global::m_iUserId), 1);
  Preferences::Save();
  const UsePropReq request{.cPosResult = UsePropReq::PackSeatAndResult(room::OwnSeat()),
                           .iPropID = static_cast<uint16_t>(propId),
                           .sExtraDataA = static_cast<int16_t>(x),
                           .sExtraDataB = static_cast<int16_t>(z)};
  room::Send(Udp::UDP_USE_SUPPORT_REQ, request);
  // Starts the wait that Update measures. OnBulletOver ends it by setting kNoRequest again.
  safeCheck = RoomNowMs();
}

// A longer flight needs a longer lead: for a fish at speed 0.5, 38 steps mean 19 track frames
// ahead, and 18 steps only 9.
int ZQ_BulletSelectPanel::GetLaterFrame(int propId) {
  REPLACEABLE(propId);
  switch (propId) {
    case ZQ_PropManage::m_sc_iWhiteGoldGunBase:
      return 18;
    case ZQ_PropManage::m_sc_iBronzeGunBase:
    case ZQ_PropManage::m_sc_iSliveGunBase:
      return 24;
    case ZQ_PropManage::m_sc_iGoldGunBase:
      return 38;
    default:
      return 20;
  }
}

Vec3 ZQ_BulletSelectPanel::GetLaterPosition(int num, IFishEntity& fish) const {
  REPLACEABLE(this, num, fish);
  const FishEntityData data = fish.GetFishEntityData();
  // A paused fish doesn't advance along its track, so its present place is the right target.
  if (tableItem()->m_fishSpeStatusData->GetPause(data.MainID, data.SubID)) return PresentTarget(fish);
  // The track point is already in table terms, but the parent's position is as seen, so OnTable
  // turns it before the two are added. Only the sum is carried over to the guns' camera. When the
  // track offers no point, the fish's present place is used.
  if (const auto point = TrackPointAfter(num, fish))
    return TargetAt(*point + OnTable(fish.GetRootNode()->Parent()->Position()));
  Log::Info("魚飛走了");
  return PresentTarget(fish);
}
