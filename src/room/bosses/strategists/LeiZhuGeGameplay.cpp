/*
 * Shows a kill's win as a timeline whose events bring the score piece by piece.
 * StartGameplayProcess reads the multiples, and SetJumpHandler orders a timeline section for each
 * and splits it into _showScoreList. Each custom event other than "end" then shows the piece at
 * _bombCount and moves the count on. OnTimeLineEnd shows what is left, settles through the panel
 * or without it, and later returns the object to its pool.
 */
#include "room/bosses/strategists/LeiZhuGeGameplay.h"

#include <numeric>

#include "app/sound/SoundManager.h"
#include "engine/motion/clips/TimelinePlayer.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/fish/IPerformDataHandler.h"
#include "room/fish/SpecialFishInfo.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/scores/FishScorePanel.h"
#include "room/hud/scores/ZQ_BombFishPanel.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/shows/Tenths.h"
#include "room/shows/timeline/TimeLineJumpHandler.h"
#include "room/shows/timeline/TimeLineUtil.h"

using namespace EventTypes;

namespace {

constexpr float kClosingVolume = 0.7f;

}  // namespace

void LeiZhuGeGameplay::StartGameplayProcess(std::shared_ptr<SpecialFishInfo> info) {
  REPLACEABLE(this, info);
  TimelineFishGameplayCtrl::StartGameplayProcess(info);
  // The object comes from a pool, so the pieces and the count of its last play must go before new
  // ones are appended.
  _showScoreList.clear();
  _bombCount = 0;
  killerSeat_ = info->notice.cPos;
  _shotBet = info->notice.iShotBet;
  _getFishBetArr = BurstValuesOf(info->notice);
  // A record without burst values becomes a single multiple worth the whole win. SectionsFor needs
  // at least one.
  if (_getFishBetArr.empty()) _getFishBetArr.push_back(info->notice.iTotalBet);
  _showClipTime = _getFishBetArr.size();
  // This fills _showScoreList, so it has to run before the list is passed to ShowPanel below.
  SetJumpHandler();
  const int mainId = info->notice.iMainID;
  _fishScorePanel = ZQ_UIMediator::Instance()->BombFishPanel()->ShowPanel(mainId, info->fishType, info->notice.cPos,
                                                                          _shotBet, _showScoreList, mainId);
  if (_fishScorePanel) _fishScorePanel->Show();
  ShowBgMaskPanel(true);
  show.PlayMusic(_bgmName = TimelineShow::kOpeningMusic);
}

void LeiZhuGeGameplay::SetJumpHandler() {
  REPLACEABLE(this);
  if (mTimeLineJumpHandler) mTimeLineJumpHandler->ClearJumpData();
  int multiple = 0;
  // Three multiples give the sections 0, 0 and 1, hence 2 + 2 + 3 = 7 pieces. The split goes on
  // without a jump handler, because the payment needs the pieces too.
  for (const int section : thunder_bolts::SectionsFor(_showClipTime)) {
    if (mTimeLineJumpHandler) mTimeLineJumpHandler->AddJumpCount(thunder_bolts::ClipOf(section), 0);
    CalculateBombValue(section, multiple++);
  }
  if (mTimeLineJumpHandler) mTimeLineJumpHandler->AddJumpCount("leave", 0);
  if (!mTimeLinePlayable) return;
  TimeLineUtil::UnmuteAllTrack(*mTimeLinePlayable);
  mTimeLinePlayable->RebuildGraph();  // it has started with the order of the last play
}

void LeiZhuGeGameplay::CalculateBombValue(int clipIndex, int playIndex) {
  REPLACEABLE(this, clipIndex, playIndex);
  // A section outside the array counts as having no pieces. It is logged and adds nothing to the
  // list.
  const int pieces = clipIndex >= 0 && clipIndex < std::ssize(_clipBombNumArr) ? _clipBombNumArr[clipIndex] : 0;
  if (pieces <= 0) return Log::Error("震雷诸葛分值结算异常, clipIndex={}", clipIndex);
  const std::vector<int> points = InTenths(_getFishBetArr.at(playIndex), pieces);
  _showScoreList.insert(_showScoreList.end(), points.begin(), points.end());
}

void LeiZhuGeGameplay::AddEventListener() {
  REPLACEABLE(this);
  TimelineFishGameplayCtrl::AddEventListener();
  show.Listen<TimeLineFishCustomEvent>({this, &LeiZhuGeGameplay::OnCustomEvent});
}

void LeiZhuGeGameplay::OnCustomEvent(const TimeLineFishCustomEvent& data) {
  REPLACEABLE(this, data);
  // The closing event only plays a sound. Other events bring one piece each, and those that come
  // after the last piece are ignored.
  if (data.content == "end") {
    SoundManager::GetInstance().PlayAudioItemChangeVolume("1587_dead4", kClosingVolume);
  } else if (_bombCount < std::ssize(_showScoreList)) {
    ShowNextPiece();
  }
}

void LeiZhuGeGameplay::ShowNextPiece() {
  // Asked before the count goes up, so _bombCount is still the number of the piece about to be
  // shown. With five multiples, piece 5 is the second bolt of the third section.
  if (thunder_bolts::ChangesMusic(_bombCount, _showClipTime)) {
    show.PlayMusic(_bgmName = TimelineShow::kMiddleMusic);
  }
  if (_fishScorePanel) {
    _fishScorePanel->GetGoldOver(0);
    _fishScorePanel->AddTotalGoldPoint(_showScoreList[_bombCount], _shotBet);
  }
  ++_bombCount;
}

void LeiZhuGeGameplay::OnTimeLineEnd(const TimeLineFishPerformEndEvent& data) {
  REPLACEABLE(this, data);
  TimelineFishGameplayCtrl::OnTimeLineEnd(data);
  while (_bombCount < std::ssize(_showScoreList)) ShowNextPiece();  // those that had no timeline to show them
  // The mask and the timeline object stay up for a while after the win is settled. Retire then
  // clears them away.
  show.After(TimelineShow::kMaskLingers, {this, &LeiZhuGeGameplay::Retire});
  RecycleTimeLineObj();
}

void LeiZhuGeGameplay::RecycleTimeLineObj() {
  REPLACEABLE(this);
  if (const Ref<FishScorePanel> panel = std::exchange(_fishScorePanel, nullptr)) {
    panel->HidePanel();
  } else {
    PayWithoutPanel();
  }
  // The name is emptied as it is read, so the music is finished at most once for each time it was
  // started.
  if (!std::exchange(_bgmName, "").empty()) show.FinishMusic();
}

// The seat's model has had the gold since the kill.
void LeiZhuGeGameplay::PayWithoutPanel() const {
  // The 64-bit start value keeps both the sum and the product from overflowing an int. Pieces of
  // 100, 200 and 300 at a bet of 50 make 30000.
  const int64_t gold = std::accumulate(_showScoreList.begin(), _showScoreList.end(), int64_t{0}) * _shotBet;
  const Ref<ZQ_GamePlayerNode> killer = ZQ_FishContain::m_instance->KillerOf(_entityData.MainID, killerSeat_);
  // The killer may no longer be found. No money is added on the main panel then, but the end of
  // the show is still reported below.
  if (killer) ZQ_UIMediator::Instance()->PlayMainPanel()->AddMoney(gold, killer->m_iDisplayPos);
  ZQ_FishContain::m_instance->HandleSpecialFishShowEnd(_entityData.FishID, _entityData.MainID);
}

void LeiZhuGeGameplay::ShowBgMaskPanel(bool shown) {
  REPLACEABLE(this, shown);
  show.ShowMask(shown);
}

void LeiZhuGeGameplay::Retire() {
  ShowBgMaskPanel(false);
  if (mTimeLineObj) mTimeLineObj->SetActive(false);
  // Comes last, once the mask and the timeline object are off, since the pool may hand the object
  // out again.
  ReturnGameplayToPool(*gameObject);
}
