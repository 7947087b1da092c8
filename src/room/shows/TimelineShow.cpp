/*
 * Keeps the room's side of one show: what it claims is recorded in a member or in one of three
 * `FishLife` objects, for listeners, delays and requests, so that it can be given back singly or
 * all together. `Begin` clears the previous show and stores the fish's ids, against which events
 * are then matched. Claims such as the seat, music and mask replace or check the earlier one, so
 * that repeated calls don't pile up.
 */
#include "room/shows/TimelineShow.h"

#include "app/TimerManager.h"
#include "app/sound/PlaySound.h"
#include "app/sound/SoundManager.h"
#include "engine/draw/Camera.h"
#include "engine/motion/Tweens.h"
#include "models/room/FishSocket.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/session/GDUtil.h"
#include "room/ZQ_GameMain.h"
#include "room/camera/ZQ_CameraMediator.h"
#include "room/fish/hits/AreaBlast.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/scores/FishScorePanel.h"
#include "room/hud/scores/ZQ_BombFishPanel.h"
#include "room/net/ZQ_MusicMediator.h"
#include "room/shows/ShowCamera.h"
#include "room/shows/timeline/TimeLineEventHandler.h"
#include "ui/effects/AddScreenMask.h"

namespace {

constexpr int kMusicWeight = 1;
constexpr float kFlourishSeconds = 1.5f;
constexpr int kCameraDepth = 10;

}  // namespace

const std::string TimelineShow::kOpeningMusic = ZQ_MusicMediator::PERFORM_FISH_SHOW;
const std::string TimelineShow::kMiddleMusic = ZQ_MusicMediator::PERFORM_FISH_SHOW_2;

void TimelineShow::Begin(const FishEntityData& fish) {
  End();
  fish_ = fish;
}

// Listeners and delays go first, so that no event or queued call can claim something anew while
// the rest is given back.
void TimelineShow::End() {
  StopListening();
  CancelDelays();
  StopMusic();
  LowerSeatCount();
  BlockPopUps(false);
  ShowMask(false);
  UnstackCamera();
}

void TimelineShow::Stamp(TimeLineEventHandler* markers) const {
  if (markers) markers->Stamp(fish_.FishID, fish_.MainID, fish_.SubID);
}

bool TimelineShow::IsOf(const std::string& fishType, const std::string& mainId, const std::string& subId) const {
  // All three ids have to match, as decimal text, because events carry them as strings.
  const auto own = EndEvent();
  return fishType == own.fishType && mainId == own.mainid && subId == own.subid;
}

EventTypes::TimeLineFishPerformEndEvent TimelineShow::EndEvent() const {
  return {std::to_string(fish_.FishID), std::to_string(fish_.MainID), std::to_string(fish_.SubID)};
}

void TimelineShow::After(float seconds, Action call) {
  // Callers may pass a negative time, such as a lead subtracted from a zero delay; it counts as 0.
  delays_.Keep(Tweens::Delay(std::max(seconds, 0.f), std::move(call)));
}

void TimelineShow::AfterRealTime(float seconds, Action call) {
  delays_.Keep(Tweens::Delay(std::max(seconds, 0.f), std::move(call)).SetUnscaled());
}

Ref<ZQ_GamePlayerNode> TimelineShow::CountAtSeat(int seat) {
  LowerSeatCount();
  requests_.CountOnSeat(seat);
  // Null if nobody sits there, though the request for the seat has been made all the same.
  return seat_ = GDUtil::GameTableItem()->PlayerAt(seat);
}

bool TimelineShow::LowerSeatCount() {
  // This show's own count is withdrawn before the player's counter is read, so what remains above
  // zero belongs to other shows.
  requests_.Withdraw(FishLife::Request::CountOnSeat);
  const Ref<ZQ_GamePlayerNode> seat = std::exchange(seat_, nullptr);
  return seat && seat->m_bSpecialBombPlaying > 0;
}

// Sends 1 while another show still runs at the seat, otherwise 0.
void TimelineShow::ReleaseSeat() { room::Raise(ZQ_MusicMediator::PAUSE_FISH_DEAD_MUSIC, LowerSeatCount() ? 1 : 0); }

void TimelineShow::BlockPopUps(bool block) {
  block ? requests_.BlockPopUps() : requests_.Withdraw(FishLife::Request::BlockedPopUps);
}

bool TimelineShow::Explode(int killerSeat, const AreaBlast& blast) const {
  // One client strikes for each blast: that of the killer. Elsewhere the blast isn't struck, which
  // keeps it from being reported several times.
  if (killerSeat == room::OwnSeat()) {
    blast.Strike(fish_.MainID, fish_.SubID);
    PlaySound("perform_bomb_A");
    return true;
  }
  // Somebody is still at the seat, so the report is left to his client.
  if (GDUtil::GameTableItem()->PlayerAt(killerSeat)) return false;
  // His last results may have come before he left.
  const Ref<ZQ_BombFishPanel> scores = ZQ_UIMediator::Instance()->BombFishPanel();
  // A settled panel has its results, and an empty one would spoil them.
  if (const auto score = scores->GetFishPanel(fish_.MainID); score && score->IsSettled()) return false;
  scores->GetGoldOver(fish_.MainID, 0);
  return false;
}

void TimelineShow::PlayMusic(const std::string& name) {
  StopMusic();
  music_ = name;
  requests_.PlayMusic(name, kMusicWeight);
}

// The name is cleared as it is handed over, so a second stop doesn't name the same music again.
void TimelineShow::StopMusic() { requests_.StopMusic(std::exchange(music_, "")); }

void TimelineShow::FinishMusic() {
  StopMusic();
  const Ref<SoundManager> sound = &SoundManager::GetInstance();
  // The flourish goes straight to the sound manager and not through `requests_`, so `End` doesn't
  // stop it. A timer bound to the manager does so after 1.5 seconds, even if this show is gone by
  // then.
  sound->PlayMusic(ZQ_MusicMediator::PERFORM_FISH_END, kMusicWeight);
  TimerManager::GetInstance().AddEvent({sound, [=] { sound->StopMusic(ZQ_MusicMediator::PERFORM_FISH_END); }},
                                       kFlourishSeconds);
}

// The top camera is off unless it has a user, and stays on for as long as its mask fades.
void TimelineShow::ShowMask(bool shown) {
  const Ref<ZQ_GameMain> room = ZQ_GameMain::GetInstance();
  // Asking for the state it already has does nothing, so the camera mediator hears one release for
  // each use.
  if (mask_.IsTaken() == shown || !room || !room->m_topCamera) return;
  // The camera is told before the mask is taken, so that it is on when the mask starts.
  if (room->m_cm) room->m_cm->onTopChange(shown);
  shown ? mask_.Take(room->m_topCamera->gameObject->Get<AddScreenMask>()) : mask_.GiveBack();
}

Ref<Camera> TimelineShow::StackCameraOf(GameObject* timeline) {
  const auto cameras = timeline ? timeline->GetAllBelow<Camera>() : std::vector<Ref<Camera>>();
  // With none or several cameras the choice would be unclear, so none is stacked.
  if (cameras.size() != 1) return nullptr;
  camera_ = cameras.front();
  ShowCamera::Stack(*camera_, kCameraDepth);
  return camera_;
}

void TimelineShow::UnstackCamera() {
  // Emptying the member first makes a repeated call harmless: a camera is unstacked once.
  if (const Ref<Camera> camera = std::exchange(camera_, nullptr)) ShowCamera::Unstack(*camera);
}
