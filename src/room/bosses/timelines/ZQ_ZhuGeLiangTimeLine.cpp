/*
 * Plays the death of fish type 168 as scenes chosen by configuration, with formations and lights
 * that follow the timeline's markers. SetJumpFlow turns the configured sequence into jumps of the
 * first timeline and notes in m_NeedShowLastPerform whether scene 4 is wanted. At the last-perform
 * marker that flag decides between ending and PlayLastScene, which swaps in a second timeline.
 * OnPerformEnd tells the two cases apart by m_LastTimeLineObj. LoadTimeLine must have found
 * referenceCollector before any formation or light can change.
 */
#include "room/bosses/timelines/ZQ_ZhuGeLiangTimeLine.h"

#include "app/sound/PlaySound.h"
#include "data/FishMetaInfo.h"
#include "data/config/ZQ_GameExtraConfig.h"
#include "engine/core/Random.h"
#include "engine/core/Strings.h"
#include "engine/motion/clips/TimelinePlayer.h"
#include "engine/reflect/Replaceable.h"
#include "room/fish/ReferenceCollector.h"
#include "room/hud/scores/FishScorePanel.h"
#include "room/shows/timeline/TimeLineEventHandler.h"
#include "room/shows/timeline/TimeLineJumpHandler.h"

using namespace EventTypes;

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_ZhuGeLiangTimeLine>(), {168});

constexpr Vec3 kHeading{300, 180, 0};

// Seconds
constexpr float kHiddenAfter = 2;
constexpr float kBannerAfter = 3;
constexpr float kEndsAfter = 0.5f;

constexpr const char* kLastScene = "4";
constexpr int kFakeCoins = 4;

// The lights of a formation take turns, after so many seconds each.
struct Lights {
  int first;
  int second;
  std::vector<float> turns;
};
// Each row holds the entry of its first light, that of its second, and the seconds between
// changes. Row two starts with entry 5 and changes at 2.3, 3.7, 4.9 and 7.5 seconds, to 6, 5, 6
// and 5.
const std::vector<Lights> kFormations = {{4, 3, {1.4f, 2.8f}}, {5, 6, {2.3f, 1.4f, 1.2f, 2.6f}}, {7, 8, {4.9f}}};
constexpr int kFirstLight = 3;

}  // namespace

bool ZQ_ZhuGeLiangTimeLine::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_TimeLinePerformFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  m_LastTimeLineObj = nullptr;
  m_NeedShowLastPerform = false;
  referenceCollector = nullptr;
  mCurExplosionTimes = 0;
  if (const Ref<GameObject> model = m_pFishBodyInfo->Find("168/168")) model->SetLocalEuler(kHeading);
  mTimeLineName = "eff_tx_zhuge_dead_prefab";
  return true;
}

void ZQ_ZhuGeLiangTimeLine::HitUpdate() {
  REPLACEABLE(this);
  ZQ_TimeLinePerformFish::HitUpdate();
  if (CriesOut()) PlaySound("168_hit_" + std::to_string(Random::Range(0, 2)));
}

void ZQ_ZhuGeLiangTimeLine::AddEventListener() {
  REPLACEABLE(this);
  ZQ_TimeLinePerformFish::AddEventListener();
  show.Listen<TimeLineFishCustomEvent>({this, &ZQ_ZhuGeLiangTimeLine::OnReceiveCustomEvent});
}

void ZQ_ZhuGeLiangTimeLine::HideFishObj() {
  REPLACEABLE(this);
  HideBodyAfter(kHiddenAfter);
}

void ZQ_ZhuGeLiangTimeLine::DelayShowPanel() {
  REPLACEABLE(this);
  show.AfterRealTime(kBannerAfter, {this, [this] { OnShowPanel(); }});
}

void ZQ_ZhuGeLiangTimeLine::LoadTimeLine() {
  REPLACEABLE(this);
  ZQ_TimeLinePerformFish::LoadTimeLine();
  if (m_TimeLineObj) referenceCollector = m_TimeLineObj->Find<ReferenceCollector>("eff_tx_zhuge");
  // Entries 0 to 2 are the formations, and only the first starts visible; the lights from entry 3
  // on all start dark.
  for (int i = 0; i < std::ssize(kFormations); ++i) ShowEntry(i, i == 0);
  HideAllHaloEff();
}

void ZQ_ZhuGeLiangTimeLine::ShowEntry(int entry, bool shown) const {
  if (referenceCollector && entry < std::ssize(referenceCollector->gameObjectsCollect)) {
    ShowEffect(referenceCollector->gameObjectsCollect[entry], shown);
  }
}

void ZQ_ZhuGeLiangTimeLine::HideAllHaloEff() {
  REPLACEABLE(this);
  if (!referenceCollector) return;
  for (int i = kFirstLight; i < std::ssize(referenceCollector->gameObjectsCollect); ++i) ShowEntry(i, false);
}

void ZQ_ZhuGeLiangTimeLine::SetTimeLineObj() {
  REPLACEABLE(this);
  if (m_TimeLineObj) m_TimeLineObj->SetPosition(Vec3(0));
}

// The first threshold that the win doesn't exceed decides, or else the last.
bool ZQ_ZhuGeLiangTimeLine::GetPerformSequenceByConfig(std::string& perform) const {
  REPLACEABLE(this, perform);
  perform.clear();
  const ZhuGeLiangFish* scenes = ZQ_GameExtraConfig::Instance()->ZhuGeLiangFish.Find(performBombCount);
  if (!scenes) {
    Log::Info("波数：{0} 未找到播放配置", performBombCount);
    return true;
  }
  // Each threshold passed in list order replaces the sequence, so the last one found stays when
  // the total is above them all. With thresholds 100 and 500 and a total of 300, 100 is too low,
  // 500 ends the loop and its sequence is used; were 500 missing from configs, that of 100 would
  // remain.
  for (const int threshold : scenes->values) {
    if (const std::string* sequence = scenes->configs.Find(threshold)) {
      perform = *sequence;
    } else {
      Log::Info("{0} not found in configs", threshold);
    }
    if (threshold >= int64_t{m_iTotalBet}) break;
  }
  if (perform.empty()) Log::Info("bet：{0} 未找到播放配置", m_iTotalBet);
  return perform.empty();
}

void ZQ_ZhuGeLiangTimeLine::SetJumpFlow() {
  REPLACEABLE(this);
  std::string perform;
  // True means that no sequence was found; the jumps queued before then stay as they are.
  if (GetPerformSequenceByConfig(perform)) return Log::Info("Invalid Config .....");
  if (!m_TimeLineJumpHandler) return Log::Error("m_TimeLineJumpHanlder not found");
  m_TimeLineJumpHandler->ClearJumpData();
  m_TimeLineJumpHandler->AddJumpCount("zgl_start", 0);
  for (const std::string& scene : str::Split(perform, ',')) {
    // Scene 4 isn't a section of this timeline, so it only sets the flag: 1,4,2 queues zgl_start,
    // zgl_1, zgl_2, zgl_end and leaves 4 for afterwards.
    if (scene == kLastScene) {
      m_NeedShowLastPerform = true;
    } else {
      m_TimeLineJumpHandler->AddJumpCount("zgl_" + scene, 0);
    }
  }
  m_TimeLineJumpHandler->AddJumpCount("zgl_end", 0);
}

void ZQ_ZhuGeLiangTimeLine::ShowBgMaskPanel(bool shown) {
  REPLACEABLE(this, shown);
  if (!ShowSpecialUI()) return;
  StackCamera(shown);
  show.ShowMask(shown);
}

void ZQ_ZhuGeLiangTimeLine::OnReceiveCustomEvent(const TimeLineFishCustomEvent& data) {
  REPLACEABLE(this, data);
  if (data.content == "fakeGold") return AddFakeGold(m_iMainID, mCurExplosionTimes, kFakeCoins);
  const std::vector<std::string> parts = str::Split(data.content, '_');
  // change_2 shows the second formation. A number that can't be parsed becomes 0, which hides all
  // three.
  if (parts.size() == 2 && parts[0] == "change") SetModelEff(str::TryParse<int>(parts[1]).value_or(0));
}

void ZQ_ZhuGeLiangTimeLine::SetModelEff(int index) {
  REPLACEABLE(this, index);
  HideAllHaloEff();
  for (int i = 0; i < std::ssize(kFormations); ++i) ShowEntry(i, i + 1 == index);
  if (index < 1 || index > std::ssize(kFormations)) return;
  const Lights& lights = kFormations[index - 1];
  ShowEntry(lights.first, true);
  float time = 0;
  bool secondShines = false;
  for (const float turn : lights.turns) {
    time += turn;
    secondShines = !secondShines;
    // Each timer is measured from now, so the turns are added up. The reference to lights stays
    // valid because kFormations is a constant of the file.
    show.AfterRealTime(time, {this, [this, &lights, secondShines] {
                                ShowEntry(lights.first, !secondShines);
                                ShowEntry(lights.second, secondShines);
                              }});
  }
}

void ZQ_ZhuGeLiangTimeLine::OnExplodingGold(const TimeLineFishGoldBoomEvent& data) {
  REPLACEABLE(this, data);
  ZQ_TimeLinePerformFish::OnExplodingGold(data);
  if (m_NeedShowLastPerform && mCurExplosionTimes == performBombCount && mFishPanel) mFishPanel->NoticeFinalBomb();
}

void ZQ_ZhuGeLiangTimeLine::OnLastPerform(const TimeLineFishLastPerformEvent& data) {
  REPLACEABLE(this, data);
  // The base's handling is skipped while a last scene is due, since the show isn't over yet.
  if (m_NeedShowLastPerform) return PlayLastScene();
  ZQ_TimeLinePerformFish::OnLastPerform(data);
  OnPerformEnd(show.EndEvent());
}

void ZQ_ZhuGeLiangTimeLine::PlayLastScene() {
  RecycleTimeLineObj();
  m_LastTimeLineObj = life.Borrow("eff_tx_zhuge_4_prefab");
  const Ref<TimelinePlayer> player =
      m_LastTimeLineObj ? m_LastTimeLineObj->GetBelow<TimelinePlayer>(Search::All) : nullptr;
  if (!player) {
    Log::Error("m_LastTimeLineObj is null  没有找到timeline物体");
    return EndWithoutTimeline();
  }
  m_LastTimeLineObj->SetActive(true);
  const Ref<TimeLineEventHandler> markers = player->gameObject->Get<TimeLineEventHandler>();
  show.Stamp(markers.Get());
  if (markers) markers->SetAllSentEvent(true);
  player->RebuildGraph();
  player->Play();
}

void ZQ_ZhuGeLiangTimeLine::OnPerformEnd(const TimeLineFishPerformEndEvent& data) {
  REPLACEABLE(this, data);
  Log::Info("OnPerformEnd {}", data.mainid);
  // The last scene ends at once. Without it the lights go dark and the end waits half a second,
  // with a copy of data, since the event itself may be gone by then.
  if (m_LastTimeLineObj) return CleanObj(data);
  HideAllHaloEff();
  show.AfterRealTime(kEndsAfter, {this, [this, data] { ZQ_TimeLinePerformFish::OnPerformEnd(data); }});
}

void ZQ_ZhuGeLiangTimeLine::CleanObj(const TimeLineFishPerformEndEvent& data) {
  REPLACEABLE(this, data);
  ZQ_TimeLinePerformFish::OnPerformEnd(data);
  // Emptying the field together with the release keeps OnPerformEnd from taking this branch again
  // for an object already given back.
  life.Free(std::exchange(m_LastTimeLineObj, nullptr));
}
