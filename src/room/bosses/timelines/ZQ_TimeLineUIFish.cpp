/*
 * Carries a fish from its death through a timeline to its destruction. Dead opens the show, sets
 * the delays for hiding the body and playing, then adds the listeners and loads the timeline,
 * whose end event leads to OnTimeLineEnd. That method frees the timeline and destroys the fish,
 * and it is also called directly when there is nothing to play. TakeKillOrDiePlainly covers a kill
 * without a record, which is paid at once and gets no show.
 */
#include "room/bosses/timelines/ZQ_TimeLineUIFish.h"

#include "engine/motion/clips/TimelinePlayer.h"
#include "engine/reflect/Replaceable.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/shows/timeline/TimeLineEventHandler.h"
#include "room/shows/timeline/TimeLineJumpHandler.h"

using EventTypes::TimeLineFishCustomEvent;
using EventTypes::TimeLineFishPerformEndEvent;

ZQ_TimeLineUIFish::ZQ_TimeLineUIFish() { show.checkData = {this, &ZQ_TimeLineUIFish::CheckData}; }

void ZQ_TimeLineUIFish::Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) {
  REPLACEABLE(this, bMan, iExtraMoney, iDeadDelay);
  Animations().ChangeSpeed(*this, 1);
  show.Begin(GetFishEntityData());
  // Ties the show to the fish's life, so it is ended even when the fish goes before the timeline
  // is over.
  life.AtEnd({&show, &TimelineShow::End});
  diesPlainly_ = false;
  ZQ_SpecialAnimatedFish::Dead(bMan, iExtraMoney, iDeadDelay);
  // Comes before the visibility check because an unseen fish needs it too: its HideBody is what
  // destroys the fish later.
  HideFishObj();
  if (!CheckClientVisibility()) return;
  AddEventListener();
  LoadTimeLine();
  PrepareTimeLine();
  // Stays in force until Destory lifts it.
  show.BlockPopUps(true);
}

std::shared_ptr<SpecialFishInfo> ZQ_TimeLineUIFish::TakeKillOrDiePlainly(bool bMan, int64_t iExtraMoney,
                                                                         int iDeadDelay) {
  if (auto kill = ZQ_FishContain::m_instance->PopSpecialFishInfo(m_iMainID)) return kill;
  Log::Error("Error Empty SpecialFishInfo For FishType = {0}", m_iFishType);
  diesPlainly_ = true;
  // The qualified call passes over the overrides of Dead, so no show is begun.
  ZQ_SpecialAnimatedFish::Dead(bMan, iExtraMoney, iDeadDelay);
  // With no show to count the win up, the seat is paid directly: 30 at a bet of 200 adds 6000.
  ZQ_UIMediator::Instance()->AddMoneyOfSeat(m_iDeadPos, iExtraMoney * m_iLastBetValue);
  ZQ_FishContain::m_instance->HandleSpecialFishShowEnd(m_iFishType, m_iMainID);
  return nullptr;
}

bool ZQ_TimeLineUIFish::CheckClientVisibility() {
  REPLACEABLE(this);
  return true;
}

void ZQ_TimeLineUIFish::AddEventListener() {
  REPLACEABLE(this);
  // Clears everything first, so repeated calls do not double a listener. An override must
  // therefore call this before it adds its own, or they are dropped.
  show.StopListening();
  show.Listen<TimeLineFishPerformEndEvent>({this, &ZQ_TimeLineUIFish::OnTimeLineEnd});
}

void ZQ_TimeLineUIFish::RemoveEventListener() {
  REPLACEABLE(this);
  show.StopListening();
}

void ZQ_TimeLineUIFish::OnReceiveCustomEvent(const TimeLineFishCustomEvent& data) {
  REPLACEABLE(this, data);
  OnCustomEvent(data);
}

void ZQ_TimeLineUIFish::HideFishObj() {
  REPLACEABLE(this);
  show.AfterRealTime(mHideModelDelay, {this, &ZQ_TimeLineUIFish::HideBody});
  show.AfterRealTime(mPlayTimeLineDelay, {this, &ZQ_TimeLineUIFish::PlayTimeLine});
}

void ZQ_TimeLineUIFish::HideBody() {
  if (m_pFishBodyInfo) m_pFishBodyInfo->SetActive(false);
  if (CheckClientVisibility()) return;
  // Drops the PlayTimeLine that may still be waiting, which would otherwise run on a destroyed
  // fish.
  show.CancelDelays();
  m_fishStatus = FISH_DESTROY_STATUS;
  Destory();
}

void ZQ_TimeLineUIFish::LoadTimeLine() {
  REPLACEABLE(this);
  mTimeLineObj = life.Borrow(mTimeLineName);
  AdoptTimeLine();
}

void ZQ_TimeLineUIFish::AdoptTimeLine() {
  // Emptied first, so that a missing timeline leaves no player from before and PlayTimeLine can
  // tell.
  mTimeLinePlayable = nullptr;
  if (!mTimeLineObj) return Log::Error("mTimeLineObj is null  没有找到timeline物体");
  mTimeLineObj->SetActive(true);  // so that its parts wake
  mTimeLineObj->SetActive(false);
  // The object is inactive again by now, so the search has to cover inactive parts as well.
  mTimeLinePlayable = mTimeLineObj->GetBelow<TimelinePlayer>(Search::All);
  mTimeLineJumpHandler = mTimeLineObj->GetBelow<TimeLineJumpHandler>(Search::All);
  mTimeLineEventHandler = mTimeLineObj->GetBelow<TimeLineEventHandler>(Search::All);
  if (mTimeLineEventHandler) mTimeLineEventHandler->SetAllSentEvent(true);
  SetSendEvent();
}

void ZQ_TimeLineUIFish::SetSendEvent() {
  REPLACEABLE(this);
  if (mTimeLineObj) show.Stamp(mTimeLineEventHandler);
}

void ZQ_TimeLineUIFish::PrepareTimeLine() {
  REPLACEABLE(this);
  if (mTimeLinePlayable) mTimeLinePlayable->RebuildGraph();
}

void ZQ_TimeLineUIFish::PlayTimeLine() {
  REPLACEABLE(this);
  // Ending the show by hand keeps a fish without a timeline from staying in its dying state.
  if (!mTimeLinePlayable) return OnTimeLineEnd(show.EndEvent());  // no marker would ever do it
  mTimeLineObj->SetActive(true);
  mTimeLinePlayable->Play();
}

void ZQ_TimeLineUIFish::OnTimeLineEnd(const TimeLineFishPerformEndEvent& data) {
  REPLACEABLE(this, data);
  RecycleTimeLineObj();
  RemoveEventListener();
  m_fishStatus = FISH_DESTROY_STATUS;
  Destory();
}

void ZQ_TimeLineUIFish::RecycleTimeLineObj() {
  REPLACEABLE(this);
  // The player is part of the object freed next, so the reference must not outlive it.
  mTimeLinePlayable = nullptr;
  life.Free(std::exchange(mTimeLineObj, nullptr));
}

void ZQ_TimeLineUIFish::Destory() {
  REPLACEABLE(this);
  ZQ_SpecialAnimatedFish::Destory();
  RemoveEventListener();
  show.BlockPopUps(false);
}

// Its extra gold is in the win that its show counts up.
void ZQ_TimeLineUIFish::HandleDrop(int64_t iExtraMoney) {
  REPLACEABLE(this, iExtraMoney);
  // The plain death passes 0 here as well, as its money goes through AddMoneyOfSeat.
  ZQ_SpecialAnimatedFish::HandleDrop(0);
}

// Delays and markers drive a death that is shown.
void ZQ_TimeLineUIFish::DeadUpdate() {
  REPLACEABLE(this);
  if (diesPlainly_) ZQ_SpecialAnimatedFish::DeadUpdate();
}
