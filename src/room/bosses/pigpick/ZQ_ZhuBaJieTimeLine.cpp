/*
 * Runs the show that follows the death of fish type 191, from his entrance to the counting of the
 * win. HideFishObj sends the killer's own client to Enter and the others to HideBody. Enter lines
 * up delayed calls, the last of which opens the panel and plays asset 0 of the timeline list. The
 * panel answers with ShowSelect, which leads through PlayEnding to the ending drawn in OpenPanel.
 * Events in that timeline come back through OnCustomEvent as parts for the panel to count, and
 * OnTimeLineEnd or CutShort finishes the panel.
 */
#include "room/bosses/pigpick/ZQ_ZhuBaJieTimeLine.h"

#include "app/sound/PlaySound.h"
#include "data/FishMetaInfo.h"
#include "engine/core/Random.h"
#include "engine/core/Strings.h"
#include "engine/motion/clips/TimelinePlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Layers.h"
#include "room/bosses/pigpick/ZQ_ZhuBaJiePanel.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/fish/ZQ_FishEffControl.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/shows/timeline/TimeLineEventHandler.h"
#include "room/shows/timeline/TimeLineUtil.h"

using namespace EventTypes;

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_ZhuBaJieTimeLine>(), {191});

constexpr Vec3 kRootAngles{9, 250, 340};
constexpr Vec3 kRootPlace{0, -3.5f, 0};
constexpr Vec3 kPlaceWhileEntering{0, -100, 0};

// On the stage of his entrance
constexpr Vec3 kStagePlace{1, -105, 2.5f};
constexpr Vec3 kStageAngles{45, 0, 0};
constexpr Vec3 kStageRootAngles{0, 180, 0};
constexpr const char* kEntrance = "dead_appear";

// Seconds
constexpr float kUntilEntrance = 2.5f;
constexpr float kUntilVoice = 1;
constexpr float kPetalsAlone = 1;
constexpr float kUntilFlash = 1.2f;
constexpr float kUntilEnding = 1.5f;

// Dereferences the panel without a check, so it has to exist whenever a show runs or is cut short.
ZQ_ZhuBaJiePanel& Panel() { return *ZQ_UIMediator::Instance()->ZhuBaJiePanel(); }

}  // namespace

bool ZQ_ZhuBaJieTimeLine::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!CountedShowFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  fishRoot = m_pFishBodyInfo->Find("root");
  if (fishRoot) {
    fishRoot->SetLocalEuler(kRootAngles);
    fishRoot->SetLocalPosition(kRootPlace);
  }
  m_pFishBodyInfo->SetActive(true);
  mPlayTimeLineDelay = kUntilEntrance;
  mTimeLineName = "eff_UI_zhubajiei_191_prefab";
  return true;
}

void ZQ_ZhuBaJieTimeLine::UpdateTransform() {
  REPLACEABLE(this);
  CountedShowFish::UpdateTransform();
  // Has to follow the base's update, so that this place is the one that holds while he has the
  // entering status.
  if (m_fishStatus == ENTER_SCREEN_STATUS) m_pFishBodyInfo->SetLocalPosition(kPlaceWhileEntering);
}

void ZQ_ZhuBaJieTimeLine::OnPlaySwimAnim() {
  REPLACEABLE(this);
  CountedShowFish::OnPlaySwimAnim();
  SetSwimEffShow(true);
}

void ZQ_ZhuBaJieTimeLine::OnPlayStandbyAnim() {
  REPLACEABLE(this);
  CountedShowFish::OnPlayStandbyAnim();
  PlaySound(fmt::format("fishstandby_{0}_{1}", m_iFishType, m_iCurAnimIndex));
}

bool ZQ_ZhuBaJieTimeLine::CheckClientVisibility() {
  REPLACEABLE(this);
  return ZQ_UIMediator::Instance()->IsOwnSeat(m_iDeadPos);
}

void ZQ_ZhuBaJieTimeLine::Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) {
  REPLACEABLE(this, bMan, iExtraMoney, iDeadDelay);
  CountedShowFish::Dead(bMan, iExtraMoney, iDeadDelay);
  if (_specialFishInfo) ZQ_UIMediator::Instance()->HandleSpecialFishInfo(_specialFishInfo);
}

void ZQ_ZhuBaJieTimeLine::LoadTimeLine() {
  REPLACEABLE(this);
  CountedShowFish::LoadTimeLine();
  // With no timeline object the asset list isn't fetched, and PlayTimeLine ends the show at once
  // if the list is null.
  if (!mTimeLineObj) return;
  mPlayAbleList = mTimeLineObj->Get<PlayableAssetList>();
  effSelect = mTimeLineObj->FindDeep("xuanzhong01");
  effBaiPing = mTimeLineObj->FindDeep("eff_baiping");
  ShowEffects({effSelect, effBaiPing}, false);
}

// The entrance

void ZQ_ZhuBaJieTimeLine::HideFishObj() {
  REPLACEABLE(this);
  // The seat is read now and the choice is fixed with it; the delay only postpones the call.
  const bool mine = CheckClientVisibility();
  show.AfterRealTime(mHideModelDelay, {this, mine ? &ZQ_ZhuBaJieTimeLine::Enter : &ZQ_ZhuBaJieTimeLine::HideBody});
}

// The delays all count from this call. With an entrance clip of 4 seconds the voice comes at 1,
// the petals at 4 and the timeline at 5.
void ZQ_ZhuBaJieTimeLine::Enter() {
  SetFishSceneLayer(GetPerformSceneLayer());
  m_pFishBodyInfo->SetLocalPosition(kStagePlace);
  m_pFishBodyInfo->SetLocalEuler(kStageAngles);
  if (fishRoot) {
    fishRoot->SetLocalEuler(kStageRootAngles);
    fishRoot->SetLocalPosition(Vec3(0));
  }
  const float seconds = Animations().GetAnimTime(*this, kEntrance);
  show.ShowMask(true);
  SetFishSceneLayer(LayerNamed("TopFish"));
  m_pFishBodyInfo->SetActive(true);
  Animations().Play(*this, kEntrance);
  if (m_effControl) ShowEffects(m_effControl->lisOtherEff, true);
  show.AfterRealTime(kUntilVoice, {this, [] { PlaySound("sound_zbj_appear"); }});
  show.AfterRealTime(seconds, {this, &ZQ_ZhuBaJieTimeLine::LeaveStage});
  show.AfterRealTime(seconds + kPetalsAlone, {this, [this] { PlayTimeLine(); }});
}

// The body goes before the petals start, and they have the screen to themselves for kPetalsAlone
// until the pick opens.
void ZQ_ZhuBaJieTimeLine::LeaveStage() {
  m_pFishBodyInfo->SetActive(false);
  show.ShowMask(false);
  ShowHuaBan();
}

void ZQ_ZhuBaJieTimeLine::ShowHuaBan() {
  REPLACEABLE(this);
  Panel().ShowHuaBan();
  PlaySound("sound_zbj_zhuanchang");
}

// The pick

void ZQ_ZhuBaJieTimeLine::PlayTimeLine() {
  REPLACEABLE(this);
  if (m_effControl) ShowEffects(m_effControl->lisOtherEff, false);
  // The panel comes before the check below, because a missing timeline leads straight to Finish,
  // which needs the amounts that ShowPanel hands over.
  OpenPanel();
  if (!mTimeLinePlayable || !mPlayAbleList) return OnTimeLineEnd(show.EndEvent());  // which pays
  mTimeLineObj->SetActive(true);
  MuteRoomMusic();
  mPlayAbleList->Play(*mTimeLinePlayable, 0);
}

// The ending is drawn before the player picks. A total of 3501 gives ending 1 and row 0 of
// goldNums, so 1 big, 3 middle and 7 small parts; a total of exactly 3500 still gives 2 or 3. The
// same number is later the index in the asset list, where 0 is the pick itself.
void ZQ_ZhuBaJieTimeLine::OpenPanel() {
  timeLineIndex = mTotalBet > HighScoreValue ? 1 : Random::Range(2, 4);
  Panel().ShowPanel(*this, goldNums.at(timeLineIndex - 1), mTotalBet, mShotBet, m_iDeadPos, m_iFishType, m_iMainID);
}

void ZQ_ZhuBaJieTimeLine::ShowSelect(int index) {
  REPLACEABLE(this, index);
  // Both timers are set before the check of effSelect, so the ending follows even if the highlight
  // is missing. The flash starts 0.3 seconds before the ending does.
  show.AfterRealTime(kUntilEnding, {this, &ZQ_ZhuBaJieTimeLine::PlayEnding});
  show.AfterRealTime(kUntilFlash, {this, [this] { ShowEffect(effBaiPing, true); }});
  if (!effSelect) return;
  const Vec3 place = effSelect->LocalPosition();
  // Only x depends on the choice, for example -13.5 for index 3. An index outside 0 to 3 makes
  // at() throw.
  effSelect->SetLocalPosition({selectEffPosX.at(index), place.y, place.z});
  effSelect->SetActive(true);
}

void ZQ_ZhuBaJieTimeLine::PlayEnding() {
  PlayTimeLine(timeLineIndex);
  ShowEffect(effSelect, false);
}

void ZQ_ZhuBaJieTimeLine::PlayTimeLine(int index) {
  REPLACEABLE(this, index);
  // An ending that can't be played still has to close the show, or the panel would never get its
  // Finish.
  if (!mPlayAbleList || !mPlayAbleList->Play(*mTimeLinePlayable, index)) return OnTimeLineEnd(show.EndEvent());
  if (mTimeLineEventHandler) mTimeLineEventHandler->FindTimeMachineTrack();
  SetSendEvent();
  Panel().PlayTimeLine(index);
}

// The ending

void ZQ_ZhuBaJieTimeLine::OnCustomEvent(const TimeLineFishCustomEvent& data) {
  REPLACEABLE(this, data);
  if (data.content == "ShowHuaBan") {
    Panel().ShowHuaBanEff();
    PlaySound("sound_zbj_zhuanchang");
  }
  for (const char* kind : {"small_", "middle_", "big_"}) {
    if (data.content.starts_with(kind)) Throw(kind, data.content);
  }
}

// Reads "small_120_40_showEff" as x 120, y 40 with the burst: the kind is cut off, the rest is
// split at the underscores, and the flag is searched for in the whole text. A coordinate that is
// missing or isn't a number becomes 0, so the part is still counted.
void ZQ_ZhuBaJieTimeLine::Throw(const std::string& kind, const std::string& content) {
  const std::vector<std::string> parts = str::Split(str::Replace(content, kind, ""), '_');
  const auto number = [&](size_t i) { return i < parts.size() ? str::TryParse<int>(parts[i]).value_or(0) : 0; };
  const int x = number(0), y = number(1);
  const bool showEff = content.find("showEff") != std::string::npos;
  if (kind == "small_") Panel().AddSmall(x, y, 0, showEff);
  if (kind == "middle_") Panel().AddMiddle(x, y, 0, showEff);
  if (kind == "big_") Panel().AddBig(x, y, 0, showEff);
}

void ZQ_ZhuBaJieTimeLine::OnTimeLineEnd(const TimeLineFishPerformEndEvent& data) {
  REPLACEABLE(this, data);
  // The references into the timeline object are dropped before the base ends the show; Finish
  // comes last.
  mPlayAbleList = nullptr;
  effSelect = effBaiPing = nullptr;
  CountedShowFish::OnTimeLineEnd(data);
  Panel().Finish();
}

void ZQ_ZhuBaJieTimeLine::CutShort() {
  if (!CheckClientVisibility()) return;
  // If the show is cut before the pick opened, the panel doesn't hold this fish yet. Opening it
  // first gives Finish the right bet and parts; if it is already open, a second OpenPanel would
  // draw a new ending.
  if (Panel().mZhuBaJieFish.Get() != this) OpenPanel();
  Panel().Finish();
}
