/*
 * Stages the death of fish type 167 with one pooled copy that strikes three times and runs between
 * the strikes. The fish itself only plays its death and, in PlayFirstEff, shows the copy. From
 * there the copy's rounds call one another through timers: strike, rest, charge with a run in the
 * middle of it, next strike. These timers count seconds, while SetTimeFrame holds fixed script
 * steps, so a change to one has to be matched by hand in the other.
 */
#include "room/bosses/pilgrims/ZQ_ZhuaBaJieNew.h"

#include "app/TimerManager.h"
#include "app/sound/PlaySound.h"
#include "data/FishMetaInfo.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "ui/widgets/BezierMove.h"

using Common::UITool::BezierMove;

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_ZhuaBaJieNew>(), {167});

constexpr float kSecondStrikeSpeed = 1.5f;

// Seconds
constexpr float kFade = 0.5f;
constexpr float kRests = 2;
constexpr float kCharges = 2.5f;
constexpr float kRunsAfter = 1;
constexpr float kRuns = 1.2f;
constexpr float kLastStrike = 4.1f;

void Play(const Ref<ClipPlayer>& player, const std::string& clip) {
  if (player) player->Play(clip);
}

void FadeTo(const Ref<ClipPlayer>& player, const std::string& clip, float seconds = ClipPlayer::kDefaultFade) {
  if (player) player->CrossFade(clip, seconds);
}

}  // namespace

// The places of the three strikes in order. Each run goes from one to the next.
const std::array<Vec3, 3> ZQ_ZhuaBaJieNew::Pos{{{1.55f, -85.9f, -3.23f}, {-3.84f, -85.9f, -2}, {0, -84.9f, 0}}};

bool ZQ_ZhuaBaJieNew::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_DeathEffectFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  Init();
  return true;
}

void ZQ_ZhuaBaJieNew::Init() {
  REPLACEABLE(this);
  Animations().ChangeSpeed(*this, 1);
  const GameObject& body = *m_pFishBodyInfo;
  // Two players are in use: the one on the child "167" plays the body's clips, and the one on the
  // body object plays the "eff_167" clips over them.
  fishAnimation = body.Find<ClipPlayer>("167");
  fadeAnimation = body.Get<ClipPlayer>();
  eff_dead0 = body.Find("eff_tx/eff_dead0");
  eff_swim0 = body.Find("167/root/Bone_cloth01/eff_swim0");
  ShowEffect(eff_dead0, false);
  ShowEffect(eff_swim0, true);
  Play(fadeAnimation, "eff_167_dead1_cx");
  _fakeModelManager = std::make_shared<PigModelManager>();
  _fakeModelManager->Init<PigModelController>("167_fake_prefab", 1);
}

void ZQ_ZhuaBaJieNew::Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) {
  REPLACEABLE(this, bMan, iExtraMoney, iDeadDelay);
  ZQ_DeathEffectFish::Dead(bMan, iExtraMoney, iDeadDelay);
  m_pFishBodyInfo->SetEuler({0, -90, 0});
  Play(fishAnimation, "dead0");
  Play(fadeAnimation, "eff_167_dead0_xs");
  RestartEffect(eff_dead0);
  ShowEffect(eff_swim0, false);
}

void ZQ_ZhuaBaJieNew::Destory() {
  REPLACEABLE(this);
  ZQ_DeathEffectFish::Destory();
  if (_fakeModelManager) _fakeModelManager->ReturnFakeModelToPool();
}

void ZQ_ZhuaBaJieNew::OnPlaySwimAnim() {
  REPLACEABLE(this);
  ShowEffect(eff_swim0, true);
}

// His strikes take the same time however many blasts pay, so the script is always that of four.
void ZQ_ZhuaBaJieNew::SetTimeFrame() {
  REPLACEABLE(this);
  // A single entry is enough, because the later strikes follow from the copy's own timers and not
  // from the script.
  m_arrBombTempFrameIndex = {92};
  m_arrFishDeadTempFrameIndex = {132, 202, 292, 332};
  finalBombFrame = 330;
  ShowPanelFrame = 40;
  HidePanelFram = 412;
}

void ZQ_ZhuaBaJieNew::PlayFirstEff() {
  REPLACEABLE(this);
  // The place must be Pos[0], since the first run starts from there whatever place was given here.
  _fakeModelManager->ShowFakeModelAt(Pos[0], {0, 180, 0}, 0, 1);
}

void ZQ_ZhuaBaJieNew::PigModelManager::ShowFakeModelAt(Vec3 worldPos, Vec3 rotation, int modelIndex, int animeIndex) {
  REPLACEABLE(this, worldPos, rotation, modelIndex, animeIndex);
  if (modelIndex >= std::ssize(m_lisAllFakeModels)) return;
  m_lisAllFakeModels[modelIndex]->ShowFakeModelAt(worldPos, rotation, animeIndex);
}

void ZQ_ZhuaBaJieNew::PigModelController::InitializeFakeModel() {
  REPLACEABLE(this);
  _fakeModel->SetActive(false);
  _animation = _fakeModel->Find<ClipPlayer>("167");
  _effAnimation = _fakeModel->Get<ClipPlayer>();
  eff_dead_1 = _fakeModel->Find("eff_tx/eff_dead1");
  eff_dead_3 = _fakeModel->Find("eff_tx/eff_dead3");
  eff_dead_4 = _fakeModel->Find("eff_tx/eff_dead4");
  eff_standby_1 = _fakeModel->Find("eff_tx/eff_standby1");
  ShowEffects({eff_dead_1, eff_dead_3, eff_dead_4, eff_standby_1}, false);
  // The speed belongs to the clip's state, so setting it once here holds for the later cross-fade.
  // At 1.5 a clip of 3 seconds takes 2.
  if (_animation && _animation->Has("dead3")) _animation->State("dead3")->speed = kSecondStrikeSpeed;
}

void ZQ_ZhuaBaJieNew::PigModelController::ShowFakeModelAt(Vec3 worldPos, Vec3 rotation, int animeIndex) {
  REPLACEABLE(this, worldPos, rotation, animeIndex);
  _fakeModel->SetPosition(worldPos);
  _fakeModel->SetEuler(rotation);
  _fakeModel->SetActive(true);
  // The strike number isn't looked at: the copy always goes through all three rounds from the
  // first.
  FirstRound();
}

// Ends the show at whatever point it has reached. Cancelling the timers matters as much as hiding
// the copy, because a pending one would start the next round.
void ZQ_ZhuaBaJieNew::PigModelController::StopFakeModel() {
  REPLACEABLE(this);
  ShowEffects({eff_dead_1, eff_dead_3, eff_dead_4, eff_standby_1, _fakeModel}, false);
  for (const int timer : std::exchange(timers_, {})) TimerManager::GetInstance().CancelEvent(timer);
}

// Keeps the number of each timer for StopFakeModel. Numbers of timers that have already run stay
// in the list until then.
void ZQ_ZhuaBaJieNew::PigModelController::After(float seconds, Action call) {
  timers_.push_back(TimerManager::GetInstance().AddEvent(std::move(call), seconds));
}

// Counted from this strike, the charge begins at 2 seconds, the run lasts from 3 to 4.2 and the
// second strike comes at 4.5, so he stands at Pos[1] for 0.3 seconds before he hits.
void ZQ_ZhuaBaJieNew::PigModelController::FirstRound() {
  REPLACEABLE(this);
  Play(_animation, "dead1");
  PlaySound("zbj_Hit_A");
  RestartEffect(eff_dead_1);
  After(kRests, {this, [this] {
                   PlayChargeAnime({this, &PigModelController::SecondRound});
                   After(kRunsAfter, {this, [this] { MoveModel(Pos[0], Pos[1]); }});
                 }});
}

// Keeps the same rhythm as the first round, now towards Pos[2]: it starts 4.5 seconds into the
// show and the final strike follows at 9.
void ZQ_ZhuaBaJieNew::PigModelController::SecondRound() {
  REPLACEABLE(this);
  FadeTo(_animation, "dead3", kFade);
  PlaySound("zbj_Hit_B");
  RestartEffect(eff_dead_3);
  After(kRests, {this, [this] {
                   PlayChargeAnime({this, &PigModelController::FinalRound});
                   After(kRunsAfter, {this, [this] { MoveModel(Pos[1], Pos[2]); }});
                 }});
}

void ZQ_ZhuaBaJieNew::PigModelController::FinalRound() {
  REPLACEABLE(this);
  FadeTo(_animation, "dead4");
  Play(_effAnimation, "eff_167_dead4_xscx");
  PlaySound("zbj_Ending_Hit");
  RestartEffect(eff_dead_4);
  // The last link of the chain, 13.1 seconds after the copy appeared. ModelGetOut sets no further
  // timer and leaves the copy active.
  After(kLastStrike, {this, &PigModelController::ModelGetOut});
}

void ZQ_ZhuaBaJieNew::PigModelController::ModelGetOut() {
  REPLACEABLE(this);
  FadeTo(_animation, "dead5");
}

// The caller passes the next round in, so the charge can serve both gaps. The run has to fit
// inside it: kRunsAfter plus kRuns is 2.2 of the 2.5 seconds.
void ZQ_ZhuaBaJieNew::PigModelController::PlayChargeAnime(Action OnAnimeFinish) {
  REPLACEABLE(this, OnAnimeFinish);
  FadeTo(_animation, "standy1", kFade);
  Play(_effAnimation, "eff_167_standby1_xl");
  RestartEffect(eff_standby_1);
  After(kCharges, std::move(OnAnimeFinish));
}

void ZQ_ZhuaBaJieNew::PigModelController::MoveModel(Vec3 startPos, Vec3 endPos) {
  REPLACEABLE(this, startPos, endPos);
  // The control point is the middle of the two ends, which makes the curve a straight line; from
  // Pos[0] to Pos[1] it is at x -1.145. The sine easing slows him down as he arrives.
  BezierMove::AddBezierMove(*_fakeModel, startPos, (startPos + endPos) / 2.f, endPos, true, kRuns,
                            BezierMove::Ease::OutSine);
  PlaySound("zbj_Spin");
}
