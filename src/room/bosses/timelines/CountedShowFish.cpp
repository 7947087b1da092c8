/*
 * Runs a boss's death as a show that ends in one of two ways. `Dead` takes the record, lets the
 * subclass begin its count and starts the timeline, whose markers then arrive as custom events.
 * `OnTimeLineEnd` closes a full show, and `OnLifeEnd` calls `CutShort` for one that is broken off;
 * `performing_` lets only one of them act.
 */
#include "room/bosses/timelines/CountedShowFish.h"

#include "app/sound/SoundManager.h"
#include "engine/reflect/Replaceable.h"
#include "room/fish/SpecialFishInfo.h"
#include "room/hud/ZQ_UIMediator.h"

using namespace EventTypes;

void CountedShowFish::Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) {
  REPLACEABLE(this, bMan, iExtraMoney, iDeadDelay);
  _specialFishInfo = TakeKillOrDiePlainly(bMan, iExtraMoney, iDeadDelay);
  if (!_specialFishInfo) return;
  mTotalBet = _specialFishInfo->notice.iTotalBet;
  mShotBet = _specialFishInfo->notice.iShotBet;
  BeginCount();
  // Set before the base runs, because a show without a timeline can end inside that call and must
  // find the flag to clear.
  performing_ = true;
  life.AtEnd({this, &CountedShowFish::OnLifeEnd});
  ZQ_TimeLineUIFish::Dead(bMan, iExtraMoney, iDeadDelay);
}

void CountedShowFish::AddEventListener() {
  REPLACEABLE(this);
  ZQ_TimeLineUIFish::AddEventListener();
  show.Listen<TimeLineFishCustomEvent>({this, &CountedShowFish::OnReceiveCustomEvent});
}

// First the music, since without a timeline the show ends right here.
void CountedShowFish::PlayTimeLine() {
  REPLACEABLE(this);
  if (mutesRoomMusic) MuteRoomMusic();
  ZQ_TimeLineUIFish::PlayTimeLine();
}

void CountedShowFish::OnTimeLineEnd(const TimeLineFishPerformEndEvent& data) {
  REPLACEABLE(this, data);
  performing_ = false;
  ZQ_TimeLineUIFish::OnTimeLineEnd(data);
  RestoreRoomMusic();
}

void CountedShowFish::StopShow() {
  if (performing_) OnTimeLineEnd(show.EndEvent());
}

void CountedShowFish::OnLifeEnd() {
  if (std::exchange(performing_, false) && ZQ_UIMediator::Instance()) CutShort();
}

void CountedShowFish::MuteRoomMusic() {
  // Later calls change nothing, so one mute registers one restore.
  if (std::exchange(musicMuted_, true)) return;
  SoundManager::GetInstance().SetMixerSnapShotToCutBGM();
  life.AtEnd({this, &CountedShowFish::RestoreRoomMusic});  // if it is cut short
}

void CountedShowFish::RestoreRoomMusic() {
  if (std::exchange(musicMuted_, false) && SoundManager::CheckInstance()) {
    SoundManager::GetInstance().SetMixerSnapShotToDefault();
  }
}
