/*
 * Runs the thunder strategist as a fish that stands in place and whose death plays a timeline.
 * SetFishInfo places the body and names the timeline. On a kill, SplitWin cuts the multiples into
 * pieces and SetJumpHandler orders the clips. Both take their sections from SectionsFor with the
 * same showClipTime, so the clips' events and the pieces line up as OnCustomEvent shows them.
 */
#include "room/bosses/strategists/ZQ_LeiZhuGeTimeLine.h"

#include <algorithm>

#include "app/sound/PlaySound.h"
#include "app/sound/SoundManager.h"
#include "engine/reflect/Replaceable.h"
#include "room/fish/SpecialFishInfo.h"
#include "room/shows/Tenths.h"

namespace {

constexpr int kMostMultiples = 8;
constexpr float kBeforeTimeLine = 2.5f;  // seconds
constexpr float kVolume = 0.7f;

}  // namespace

bool ZQ_LeiZhuGeTimeLine::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  // Set ahead of the base's set-up, so that both flags already hold while it runs.
  mHaveOutBoardAnim = mHaveEnterAnim = true;
  if (!ScoredTimeLineFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  bNeedHideAimIcon = true;
  m_pFishBodyInfo->SetLocalPosition(appearPos);
  m_pFishBodyInfo->SetLocalEuler(appearAngles);
  m_pFishBodyInfo->SetActive(true);
  mPlayTimeLineDelay = kBeforeTimeLine;
  mTimeLineName = "eff_dead_1587_timeline_prefab";
  SetAppearEffShow(true);
  SetPos();
  ShowEffect(LeaveEffect(), false);
  m_eventFishStartLeave.Add({this, &ZQ_LeiZhuGeTimeLine::OnStartLeave});
  return true;
}

void ZQ_LeiZhuGeTimeLine::OnStartLeave() {
  StopStandbySound();  // hiding its effect forgets it
  ShowOnlyLeaveEffect();
  PlaySound("1587_disappear");
}

void ZQ_LeiZhuGeTimeLine::HandleAddFreezeStatus() {
  REPLACEABLE(this);
  ScoredTimeLineFish::HandleAddFreezeStatus();
  SetStandbyEffShow(false);
  ShowEffect(LeaveEffect(), false);
}

void ZQ_LeiZhuGeTimeLine::NormalUpdate() {
  REPLACEABLE(this);
  ScoredTimeLineFish::NormalUpdate();
  SetPos();
}

void ZQ_LeiZhuGeTimeLine::SetAppearEffShow(bool bShow) {
  REPLACEABLE(this, bShow);
  ScoredTimeLineFish::SetAppearEffShow(bShow);
  if (bShow) PlaySound("1587_appear");
}

void ZQ_LeiZhuGeTimeLine::SetStandbyEffShow(bool bShow) {
  REPLACEABLE(this, bShow);
  ScoredTimeLineFish::SetStandbyEffShow(bShow);
  // The numbers cross over: animation index 0 plays "1587_standby1", and other indices play
  // "1587_standby0". Hiding the effect empties the name.
  lastStandByAudioName = !bShow ? "" : m_iCurAnimIndex == 0 ? "1587_standby1" : "1587_standby0";
  if (bShow) SoundManager::GetInstance().PlayAudioItemChangeVolume(lastStandByAudioName, kVolume);
}

const std::vector<int>& ZQ_LeiZhuGeTimeLine::SplitWin(const SpecialFishInfo& kill) {
  mTotalBet = kill.notice.iTotalBet;
  // A count of 0 becomes 1 and a count of 12 becomes 8, so SectionsFor gets at least one multiple.
  // The record must hold as many values as are copied below.
  showClipTime = std::clamp<int>(kill.notice.iFishValues1[0], 1, kMostMultiples);
  getFishBetArr.assign(kill.notice.iFishValues2.begin(), kill.notice.iFishValues2.begin() + showClipTime);
  // CalculateBombValue appends, so pieces of an earlier split would otherwise stay in front.
  showScoreList.clear();
  int multiple = 0;
  for (const int section : thunder_bolts::SectionsFor(showClipTime)) CalculateBombValue(section, multiple++);
  return showScoreList;
}

void ZQ_LeiZhuGeTimeLine::CalculateBombValue(int clipIndex, int playIndex) {
  REPLACEABLE(this, clipIndex, playIndex);
  // Section 0 cuts its multiple into 2 pieces and section 1 into 3. An index out of range throws
  // here, unlike in LeiZhuGeGameplay.
  const std::vector<int> pieces = InTenths(getFishBetArr.at(playIndex), clipBombNumArr.at(clipIndex));
  showScoreList.insert(showScoreList.end(), pieces.begin(), pieces.end());
}

void ZQ_LeiZhuGeTimeLine::SetJumpHandler() {
  REPLACEABLE(this);
  StartOrder();
  for (const int section : thunder_bolts::SectionsFor(showClipTime)) Add(thunder_bolts::ClipOf(section));
  Add("leave");
}

void ZQ_LeiZhuGeTimeLine::OnCustomEvent(const EventTypes::TimeLineFishCustomEvent& data) {
  REPLACEABLE(this, data);
  // The closing sound brings no piece, so it returns before the count of points is touched.
  if (data.content == "end") {
    SoundManager::GetInstance().PlayAudioItemChangeVolume("1587_dead4", kVolume);
    return;
  }
  // PointsShown is read before ShowPoint, so it is the number of the coming piece, counted from 0.
  if (thunder_bolts::ChangesMusic(PointsShown(), showClipTime)) SwitchMusic(TimelineShow::kMiddleMusic);
  ShowPoint();
}
