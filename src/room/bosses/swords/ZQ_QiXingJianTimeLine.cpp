/*
 * Moves a sword fish to and fro and shows its win stroke by stroke on a timeline. SetFishInfo sets
 * up the two legs and the appearance, and NormalUpdate drives the track until the fish dies or
 * leaves. On a kill, SplitWin fixes performCount and the list of points. SetJumpHandler builds the
 * clip order from the same count, and OnCustomEvent shows a point or switches the frame around the
 * screen.
 */
#include "room/bosses/swords/ZQ_QiXingJianTimeLine.h"

#include <algorithm>

#include "app/motion/ShakeTransform.h"
#include "app/sound/PlaySound.h"
#include "data/FishMetaInfo.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/bosses/BossHabits.h"
#include "room/fish/SpecialFishInfo.h"
#include "room/shows/OverlayFade.h"
#include "room/shows/Tenths.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_QiXingJianTimeLine>(), {1590});

// Its way, to and fro
constexpr float kSpeed = 0.05f;
constexpr float kStepsOfLeg = 600;

constexpr Vec3 kAppearsAt{-0.5f, -72.2f, -20.81f};
constexpr Vec3 kAppearsTurned{90, 180, 0};
constexpr int kMoreAppearSteps = 15;

constexpr float kBeforeTimeLine = 2.5f;  // seconds
constexpr float kNormalFrameLingers = 0.5f;

constexpr int kStrokesOfLongShow = 5;
constexpr int kPointThatChangesMusic = 3;

}  // namespace

bool ZQ_QiXingJianTimeLine::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  mHaveEnterAnim = true;
  if (!ScoredTimeLineFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  // The two legs face opposite ways. They are turned 0 and then 180 degrees, or 180 and then 0
  // when the player's view needs adjusting.
  const float heading = myPlay && myPlay->IsNeedAdjustPos() ? 180 : 0;
  GiveWayAcross(*this, {{0, heading, 0}, {0, 180 - heading, 0}}, kStepsOfLeg);
  m_iChangeCount = 0;
  bNeedHideAimIcon = true;
  m_iAppearTimes += kMoreAppearSteps;
  mPlayTimeLineDelay = kBeforeTimeLine;
  mTimeLineName = "eff_dead_1590_timeline_prefab";
  // The fish must have more than one leg of life left. Of 1000 frames with 300 gone, 700 remain
  // and it may come; with 400 gone, exactly 600 remain and it is refused. The body is not yet
  // shown and no sound has played.
  if (kStepsOfLeg >= m_iExistFrames - m_fNormalUpdateCountNum) return Refuse();
  m_pFishBodyInfo->SetActive(true);
  m_pFishBodyInfo->SetLocalPosition(kAppearsAt);
  m_pFishBodyInfo->SetLocalEuler(kAppearsTurned);
  SetAppearEffShow(true);
  PlaySound("1590_appear");
  return true;
}

// The first leg begins once it has appeared.
void ZQ_QiXingJianTimeLine::NormalUpdate() {
  REPLACEABLE(this);
  ScoredTimeLineFish::NormalUpdate();
  if (IsDeadOrLeaving()) return;
  // Called again with the current step for as long as no leg has been counted, which is why
  // SetFishInfo puts m_iChangeCount back to 0.
  if (m_iChangeCount == 0) SetLocalTrackInfo(m_fNormalUpdateCountNum, kSpeed);
  UpdateLocalTrack();
  SetPos();
}

void ZQ_QiXingJianTimeLine::SetStandbyEffShow(bool bShow) {
  REPLACEABLE(this, bShow);
  ScoredTimeLineFish::SetStandbyEffShow(bShow);
  // Hiding forgets the sound's name. Showing with an animation index other than 0 plays nothing
  // and leaves the name as it was.
  if (!bShow) {
    lastStandByAudioName.clear();
  } else if (m_iCurAnimIndex == 0) {
    PlayStandbySound("1590_standby0");
  }
}

const std::vector<int>& ZQ_QiXingJianTimeLine::SplitWin(const SpecialFishInfo& kill) {
  // Keeps the strokes between 1 and 7. The record must hold at least that many values.
  performCount = std::clamp<int>(kill.notice.iFishValues1[0], 1, maxPerformCount);
  performBetValue.assign(kill.notice.iFishValues2.begin(), kill.notice.iFishValues2.begin() + performCount);
  lastPerformBetList.clear();
  // Three strokes worth 10, 20 and 30 give the points 10, 20, 30 and 0, the last for the "_end"
  // clip.
  if (performCount < maxPerformCount) {
    performBetValue.push_back(0);  // the end's own coins
    return performBetValue;
  }
  CalculateBombValue(performBetValue.back(), finalperformCount);
  // The seventh value makes way for its two parts, or it would count twice. Seven strokes thus
  // give 6 + 2 = 8 points.
  performBetValue.pop_back();
  performBetValue.insert(performBetValue.end(), lastPerformBetList.begin(), lastPerformBetList.end());
  return performBetValue;
}

void ZQ_QiXingJianTimeLine::CalculateBombValue(int getBet, int clipCount) {
  REPLACEABLE(this, getBet, clipCount);
  const std::vector<int> parts = InTenths(getBet, clipCount);
  lastPerformBetList.insert(lastPerformBetList.end(), parts.begin(), parts.end());
}

void ZQ_QiXingJianTimeLine::LoadTimeLine() {
  REPLACEABLE(this);
  ScoredTimeLineFish::LoadTimeLine();
  shake = mTimeLineObj ? mTimeLineObj->Find<ShakeTransform>("root/1590@skin/Root") : nullptr;
}

void ZQ_QiXingJianTimeLine::SetJumpHandler() {
  REPLACEABLE(this);
  StartOrder();
  Add("dead_appear");
  // Three strokes play "dead_appear", "dead1" to "dead3" and then "dead4_end". Seven strokes have
  // no separate end clip.
  for (int stroke = 1; stroke <= performCount; ++stroke) Add(fmt::format("dead{}", stroke));
  if (performCount < maxPerformCount) Add(fmt::format("dead{}_end", performCount + 1));
}

void ZQ_QiXingJianTimeLine::OnCustomEvent(const EventTypes::TimeLineFishCustomEvent& data) {
  REPLACEABLE(this, data);
  // These two events change only the overlay and bring no point. ShowEffectUI goes first because
  // SetFinalEffShow needs the overlay it creates.
  if (data.content == "showUIEff" || data.content == "closeEff") {
    ShowEffectUI();
    return SetFinalEffShow(data.content == "showUIEff");
  }
  // The count is still that of the points already shown, so the music changes with the fourth
  // point, and only in shows of five strokes or more.
  if (PointsShown() == kPointThatChangesMusic && performCount >= kStrokesOfLongShow) {
    SwitchMusic(TimelineShow::kMiddleMusic);
  }
  ShowPoint();
}

void ZQ_QiXingJianTimeLine::ShowEffectUI() {
  REPLACEABLE(this);
  // The overlay is made on first use and kept. RecycleTimeLineObj just hides it for the next time.
  if (!uiEffect) {
    uiEffect = life.Own(NewOverlay(m_iFishType));
    normalBg = uiEffect ? uiEffect->Child(0)->Find("k") : nullptr;
  }
  ShowEffect(uiEffect, true);
}

void ZQ_QiXingJianTimeLine::SetFinalEffShow(bool bShow) {
  REPLACEABLE(this, bShow);
  // The frame of an earlier call goes first, since nowShowFinalBg can hold only one.
  HideFinalFrame();
  if (!uiEffect) return;
  if (!bShow) return ShowEffect(normalBg, true);
  // The frame is chosen by the number of strokes, as "k_3" for three. The plain frame stays half a
  // second longer beneath the change.
  nowShowFinalBg = uiEffect->Child(0)->Find(fmt::format("k_{}", performCount));
  ShowEffect(nowShowFinalBg, true);
  show.After(kNormalFrameLingers, {this, [this] { ShowEffect(normalBg, false); }});
}

// Emptying the field as it is read means a second call has no frame left to hide.
void ZQ_QiXingJianTimeLine::HideFinalFrame() { ShowEffect(std::exchange(nowShowFinalBg, nullptr), false); }

void ZQ_QiXingJianTimeLine::RecycleTimeLineObj() {
  REPLACEABLE(this);
  ScoredTimeLineFish::RecycleTimeLineObj();
  HideFinalFrame();
  ShowEffect(uiEffect, false);
}
