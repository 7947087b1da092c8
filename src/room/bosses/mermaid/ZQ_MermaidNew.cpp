/*
 * Lets a boss swim with effects that its clip's events switch on, and stages its death as a series
 * of dances by a second, borrowed model. SetFishInfo finds the effects, borrows the model and
 * hooks up the events. After a kill two clocks run: PlayDead times the camera show and the model's
 * entrance in seconds, while SetTimeFrame lays out the dances and blasts in steps. The first, loop
 * and final effects all go through Dance, and Destory resets the model and gives it back.
 */
#include "room/bosses/mermaid/ZQ_MermaidNew.h"

#include "app/ServiceLocator.h"
#include "app/sound/PlaySound.h"
#include "data/FishMetaInfo.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/RoomClock.h"
#include "room/camera/StoryBoardService.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/shows/animator/AnimatorEvents.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_MermaidNew>(), {174});

constexpr Vec3 kStage{0, -107, 0};
constexpr Vec3 kLeansBack{347, 0, 0};

// Steps of the script, which starts late
constexpr int kLate = 40;
constexpr int kMask = 140;
constexpr int kFirstDance = 200;
constexpr int kDance = 120;
constexpr int kShortDance = 110;  // of the first kind, when it comes again
constexpr int kBlastAfterDance = 50;
constexpr int kEndAfterFinalDance = 130;

// Seconds
constexpr float kCameraShow = 2;
constexpr float kCameraShowLasts = 15;
constexpr float kEntersStage = 10.8f;
constexpr float kHeartGoes = 2.8f;
constexpr float kDissolves = 4;

}  // namespace

bool ZQ_MermaidNew::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_DeathEffectFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  GameObject& body = *m_pFishBodyInfo;
  effSwimShow = body.Find("root/eff_174_tx/174_eff_show");
  effSwimFireworkLeft = body.Find("root/eff_174_tx/174_eff_firework_left");
  effSwimFireworkRight = body.Find("root/eff_174_tx/174_eff_firework_right");
  ShowEffects({effSwimShow, effSwimFireworkLeft, effSwimFireworkRight}, false);
  hasBossComePanel = false;
  m_eMaskType = EffectFishMaskType::MASK_TYPE_BG;
  FindShowModel();
  AddAnimEvent();
  if (m_pAnimation && m_pAnimation->Has("swim0")) {
    // Puts the clip where the step count says it should be, so a fish that joins late doesn't
    // start its swim from the beginning.
    m_pAnimation->State("swim0")->time = m_fNormalUpdateCountNum / kRoomStepsASecond;
  }
  return true;
}

void ZQ_MermaidNew::FindShowModel() {
  effModel = life.Borrow(EFF_MODEL);
  // Without the model none of its parts are looked up, which is why effAnim, heartAnim and
  // dissolveAnim are tested before each use.
  if (!effModel) return;
  effModel->SetActive(false);
  effModel->SetPosition(kStage);
  effModel->SetLocalEuler(kLeansBack);
  effAnim = effModel->Find<ClipPlayer>("60/60");
  normalModel = effModel->Find("60");
  dissolveModel = effModel->Find("60_rongjie");
  dissolveAnim = effModel->Get<ClipPlayer>();
  eff_1 = effModel->Find("eff_60_show_1");
  eff_2 = effModel->Find("eff_60_show_2");
  eff_3 = effModel->Find("eff_60_show_3");
  eff_4 = effModel->Find("eff_60_show_4");
  dead_xin = effModel->Find("dead_aixin");
  heartAnim = dead_xin ? dead_xin->Find<ClipPlayer>("eff_aixin") : nullptr;
  ShowEffect(dissolveModel, false);
  // The final dance hides the heart's clip object and Destory doesn't bring it back, so it is
  // switched on again here for the next show.
  ShowEffects({dead_xin, heartAnim ? heartAnim->gameObject : nullptr}, true);
}

void ZQ_MermaidNew::AddAnimEvent() {
  REPLACEABLE(this);
  if (!animEvent) animEvent = m_pFishBodyInfo->Find<AnimationEvent>("root/174");
  if (!animEvent) return;
  const auto shows = [this](const char* name, const Ref<GameObject>& effect) {
    // The lambda keeps its own reference to the effect, as the parameter is gone by the time the
    // clip fires the event.
    animEvent->AddEvent(name, {this, [effect] { ShowEffect(effect, true); }});
  };
  shows("playSwimEff", effSwimShow);
  shows("playFireworkLeft", effSwimFireworkLeft);
  shows("playFireworkRight", effSwimFireworkRight);
}

void ZQ_MermaidNew::PauseAnim() {
  REPLACEABLE(this);
  m_freezeBeforeAnimName = Animations().GetCurAnimName(*this);
  const bool swims = m_pAnimation && m_pAnimation->IsPlaying("swim0");
  // The name and the time are both read before Stop, because they describe the clip that it ends.
  // The time is kept for swim0 alone; other clips are resumed by name.
  if (swims) nowSwimAnimPlayTime = m_pAnimation->State("swim0")->time;
  Animations().Stop(*this, false);
}

void ZQ_MermaidNew::ContinueAni() {
  REPLACEABLE(this);
  if (m_freezeBeforeAnimName == "swim0" && m_pAnimation) m_pAnimation->State("swim0")->time = nowSwimAnimPlayTime;
  if (Animations().GetBStop(*this) && !m_freezeBeforeAnimName.empty()) {
    Animations().Play(*this, m_freezeBeforeAnimName);
  }
}

void ZQ_MermaidNew::PlayDead() {
  REPLACEABLE(this);
  // Starting below zero shifts the whole script: its step 200 comes 240 steps after the kill.
  m_iCurDeadTime = -kLate;
  life.After(kCameraShow, {this, [this] {
                             ServiceLocator::Current->Get<IStoryBoard>()->DisplayStoryBoardByFishType(
                                 m_iFishType, StoryBoardType::PERFORMANCE, kCameraShowLasts);
                             PlaySound("mry_enter");
                           }});
  // The camera show runs from second 2 to second 17, so the model enters while it is on.
  life.After(kEntersStage, {this, &ZQ_MermaidNew::EnterStage});
}

void ZQ_MermaidNew::EnterStage() {
  ShowEffect(effModel, true);
  if (effAnim) effAnim->CrossFade("swim0");
}

// The dances go by turns, and the first is the longest.
void ZQ_MermaidNew::SetTimeFrame() {
  REPLACEABLE(this);
  ShowPanelFrame = kMask;
  m_arrBombTempFrameIndex.clear();
  m_arrFishDeadTempFrameIndex.clear();
  m_arrSkills.assign(m_iRandomBombCount, 0);
  int step = 0;
  for (int i = 0; i < m_iRandomBombCount - 1; ++i) {
    // The kinds run 2, 3, 1 and round again. The first entry stays 0, as does the last, which
    // belongs to the final dance.
    if (i > 0) m_arrSkills[i] = i % 3 + 1;
    step += i == 0 ? kFirstDance : m_arrSkills[i] == 1 ? kShortDance : kDance;
    m_arrBombTempFrameIndex.push_back(step);
    m_arrFishDeadTempFrameIndex.push_back(step + kBlastAfterDance);
  }
  finalBombFrame = step + kDance;
  m_arrFishDeadTempFrameIndex.push_back(finalBombFrame + kBlastAfterDance);
  HidePanelFram = finalBombFrame + kEndAfterFinalDance;
}

bool ZQ_MermaidNew::ShowSpecialUI() {
  REPLACEABLE(this);
  return true;
}

void ZQ_MermaidNew::Dance(int number, const Ref<GameObject>& effect) {
  RestartEffect(effect);
  PlaySound("mry_" + std::to_string(number));
  if (!effAnim) return;
  // Clip names count from 0 and sounds from 1: dance 1 plays "mry_1" with "standy0", and swim0 is
  // queued to follow it.
  effAnim->CrossFade("standy" + std::to_string(number - 1));
  effAnim->PlayQueued("swim0");
}

void ZQ_MermaidNew::PlayFirstEff() {
  REPLACEABLE(this);
  Dance(1, eff_1);
}

void ZQ_MermaidNew::PlayLoopEff(int index) {
  REPLACEABLE(this, index);
  // An index outside the list throws here. An entry of 0 matches no dance and merely queues swim0.
  const int dance = m_arrSkills.at(index);
  if (dance == 1) return PlayFirstEff();
  if (dance == 2) return Dance(2, eff_2);
  if (dance == 3) return Dance(3, eff_3);
  if (effAnim) effAnim->PlayQueued("swim0");
}

void ZQ_MermaidNew::PlayFinalEff() {
  REPLACEABLE(this);
  Dance(4, eff_4);
  // Both delays count from the start of the final dance, so the heart is gone 1.2 seconds before
  // the body dissolves.
  life.After(kHeartGoes, {this, [this] { ShowEffect(heartAnim ? heartAnim->gameObject : nullptr, false); }});
  life.After(kDissolves, {this, &ZQ_MermaidNew::Dissolve});
}

void ZQ_MermaidNew::Dissolve() {
  ShowEffect(normalModel, false);
  ShowEffect(dissolveModel, true);
  if (dissolveAnim) dissolveAnim->Play("60_show_camera_rongjie");
}

void ZQ_MermaidNew::Destory() {
  REPLACEABLE(this);
  ShowEffects({eff_1, eff_2, eff_3, eff_4, dissolveModel, effSwimShow, effSwimFireworkLeft, effSwimFireworkRight},
              false);
  // Dissolve swapped the two models, so this and the hiding above must undo it before the model is
  // handed back.
  ShowEffect(normalModel, true);
  // SetFishInfo adds the events each time it runs, so any left here would pile up when the fish is
  // set up again.
  if (animEvent) animEvent->ClearAllEvent();
  life.Free(std::exchange(effModel, nullptr));
  ZQ_DeathEffectFish::Destory();
}
