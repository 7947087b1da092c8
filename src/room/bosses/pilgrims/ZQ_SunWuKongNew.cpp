/*
 * Stages the death of fish type 166 as rounds in which pooled copies of him leap in, strike and
 * vanish. SetTimeFrame lays out the script in steps, and the hooks PlayFirstEff, PlayLoopEff and
 * PlayFinalEff start the rounds and the last blow. PlayRound reads a table of leaps and sets a
 * timer for each later leap and each hit sound, kept in eventIndex so that StopAllEff can cancel
 * them. From there each copy runs on timers of its own: jump in, strike, disappear. Init has to
 * come first, since it creates the copies.
 */
#include "room/bosses/pilgrims/ZQ_SunWuKongNew.h"

#include "app/TimerManager.h"
#include "app/sound/PlaySound.h"
#include "data/FishMetaInfo.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/hud/scores/FishScorePanel.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_SunWuKongNew>(), {166});

constexpr int kCopies = 5;
// Strikes from this number on take the separate path in the copy's ShowFakeModelAt, with a shorter
// jump and no disappearance.
constexpr int kFinalStrike = 4;
constexpr float kLeap = 1.5f;  // upward, when he is hit

// Steps of the script
constexpr int kTitle = 40;
constexpr int kFirstRound = 92;
constexpr int kBetweenRounds = 100;
constexpr int kBlastAfterRound = 40;
constexpr int kLastBlastAfterBlast = 80;
constexpr int kLastBlastWaits = 25;
constexpr int kEndAfterBlast = 100;

// Seconds
constexpr float kJumpIn = 0.6f;
constexpr float kFinalJumpIn = 0.3f;
constexpr float kStrikes = 1.66f;

// When a copy jumps in, which one, where, and with which strike.
struct Leap {
  float time;
  int model;
  int place;
  int strike;
};

// The offset is added to the place of each leap, and the heading turns all copies of the round the
// same way.
struct Round {
  const char* sound;
  Vec3 offset;
  float heading;
  std::vector<Leap> leaps;
};

// No copy appears twice in a round, as a second leap would break into the timers of its first. The
// third round uses all five, so a sixth leap needs a higher kCopies; without it the copy would be
// left out but its hit sound would still play.
const Round kRounds[] = {
    {"DS_Skill1_A", {-1.5f, 0, 6}, 150, {{0, 0, 6, 1}, {0.3f, 2, 2, 2}}},
    {"DS_Skill2_A", {1.5f, 0, -3}, 210, {{0, 0, 0, 2}, {0.3f, 1, 1, 1}, {0.4f, 2, 2, 3}, {1.1f, 3, 3, 1}}},
    {"DS_Skill3_A",
     {-2, 0, 0},
     150,
     {{0, 0, 7, 3}, {0.3f, 1, 1, 3}, {0.5f, 2, 2, 3}, {1.1f, 3, 3, 1}, {1.3f, 4, 4, 2}}},
};

// From the leap on.
float SecondsToHit(int strike) { return strike == 1 ? 1.4f : 1.5f; }

void PlayHit() { PlaySound("DS_HIT"); }

void PlayClip(const Ref<ClipPlayer>& player, const std::string& clip) {
  if (player) player->Replay(clip);
}

}  // namespace

// The leaps refer to these by index, so the order matters. They use places 0 to 7; the last entry
// is for the final blow, which takes it with back().
const std::array<Vec3, 9> ZQ_SunWuKongNew::EffectWorldPos{{{-1, -85.9f, 1.6f},
                                                           {5.84f, -85.9f, 5},
                                                           {-4.21f, -85.9f, 8.59f},
                                                           {0.58f, -85.9f, 5.45f},
                                                           {-4.23f, -85.9f, -2},
                                                           {3, -85.9f, 5.45f},
                                                           {-1, -85.9f, -1.5f},
                                                           {1.55f, -85.9f, -2.23f},
                                                           {-0.9f, -86.5f, 11.6f}}};

bool ZQ_SunWuKongNew::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_DeathEffectFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  Animations().ChangeSpeed(*this, 1);
  // Comes after the base's SetFishInfo has succeeded, because Init looks everything up under the
  // body.
  Init();
  return true;
}

void ZQ_SunWuKongNew::Init() {
  REPLACEABLE(this);
  eventIndex.clear();
  _fakeModelManager = std::make_shared<MonkeyKingModelManager>();
  _fakeModelManager->Init<MonkeyKingModelInfo>("166_fake_prefab", kCopies);
  const GameObject& body = *m_pFishBodyInfo;
  animation = body.Find<ClipPlayer>("166");
  dead_eff = body.Find("eff_tx/eff_dead0");
  ShowEffect(dead_eff, false);
  eff_swim0 = body.Find("166/Bip001/eff_swim0");
  eff_swim0_wuqi = body.Find("166/Bone023/eff_swim0_wuqi");
  // The four parts below are searched for under this one, so without it there is nothing to find.
  if (!eff_swim0) return;
  eff_166_swim0_101 = eff_swim0->Find("eff_ct/eff_166_swim0_101");
  eff_166_swim0_102 = eff_swim0->Find("eff_ct/eff_166_swim0_102");
  eff_166_swim0_103 = eff_swim0->Find("eff_ct/eff_166_swim0_103");
  eff_166_swim0_104 = eff_swim0->Find("eff_ct/eff_166_swim0_104");
  OnPlaySwimAnim();  // he may have died while standing by, which hides his trails
}

void ZQ_SunWuKongNew::OnPlaySwimAnim() {
  REPLACEABLE(this);
  Animations().ChangeSpeed(*this, 1);
  ShowEffects({eff_swim0, eff_166_swim0_102, eff_166_swim0_103, eff_166_swim0_104, eff_swim0_wuqi}, true);
}

void ZQ_SunWuKongNew::OnPlayStandbyAnim() {
  REPLACEABLE(this);
  ShowEffects({eff_166_swim0_102, eff_166_swim0_103, eff_166_swim0_104, eff_swim0_wuqi}, false);
}

void ZQ_SunWuKongNew::Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) {
  REPLACEABLE(this, bMan, iExtraMoney, iDeadDelay);
  ZQ_DeathEffectFish::Dead(bMan, iExtraMoney, iDeadDelay);
  // The lift is added to wherever he was hit: a local y of 2 becomes 3.5.
  m_pFishBodyInfo->SetLocalPosition(m_pFishBodyInfo->LocalPosition() + Vec3(0, kLeap, 0));
  m_pFishBodyInfo->SetEuler({0, 180, 0});
  PlayClip(animation, "dead0");
  RestartEffect(dead_eff);
}

void ZQ_SunWuKongNew::Destory() {
  REPLACEABLE(this);
  ZQ_DeathEffectFish::Destory();
  // The pointer is still null if SetFishInfo failed before it got to Init.
  if (_fakeModelManager) _fakeModelManager->ReturnFakeModelToPool();
}

bool ZQ_SunWuKongNew::ShowSpecialUI() {
  REPLACEABLE(this);
  return true;
}

// The last blast belongs to the final blow, so the number of rounds is one less than the bomb
// count. With a count of 4 the rounds start at 92, 192 and 292 and their blasts fall at 132, 232
// and 332. The final blow starts at 392, its blast falls at 437 and the panel goes at 512. The
// count must be at least 2, because back() needs a round to have been written.
void ZQ_SunWuKongNew::SetTimeFrame() {
  REPLACEABLE(this);
  const int rounds = m_iRandomBombCount - 1;
  m_arrBombTempFrameIndex.clear();
  m_arrFishDeadTempFrameIndex.clear();
  for (int i = 0; i < rounds; ++i) {
    m_arrBombTempFrameIndex.push_back(kFirstRound + kBetweenRounds * i);
    m_arrFishDeadTempFrameIndex.push_back(m_arrBombTempFrameIndex.back() + kBlastAfterRound);
  }
  const int lastBlast = m_arrFishDeadTempFrameIndex.back() + kLastBlastAfterBlast;
  finalBombFrame = m_arrBombTempFrameIndex.back() + kBetweenRounds;
  HidePanelFram = lastBlast + kEndAfterBlast;
  // Pushed after HidePanelFram is worked out, which counts from the blast without this wait: 332 +
  // 80 + 100 is 512, while the entry itself is 437.
  m_arrFishDeadTempFrameIndex.push_back(lastBlast + kLastBlastWaits);
  ShowPanelFrame = kTitle;
}

void ZQ_SunWuKongNew::PlayFirstEff() {
  REPLACEABLE(this);
  ShowEffectForNormalRound(1);
}

void ZQ_SunWuKongNew::PlayLoopEff(int i) {
  REPLACEABLE(this, i);
  // Rounds are counted from 1 here, so a loop index of 1 starts the second.
  ShowEffectForNormalRound(i + 1);
}

void ZQ_SunWuKongNew::PlayFinalEff() {
  REPLACEABLE(this);
  // Copy 0 is used again. It leads every round too, but it is done with its strike 2.26 seconds
  // after its leap.
  _fakeModelManager->ShowFakeModelAt(EffectWorldPos.back(), {0, 180, 0}, 0, kFinalStrike);
  PlaySound("DS_Skill4");
}

// There are only three of them; in a longer show the later rounds are blasts alone.
void ZQ_SunWuKongNew::ShowEffectForNormalRound(int roundIndex) {
  REPLACEABLE(this, roundIndex);
  if (roundIndex == 1) FirstRoundEff();
  if (roundIndex == 2) SecondRoundEff();
  if (roundIndex == 3) ThirdRoundEff();
}

void ZQ_SunWuKongNew::FirstRoundEff() {
  REPLACEABLE(this);
  PlayRound(0);
}

void ZQ_SunWuKongNew::SecondRoundEff() {
  REPLACEABLE(this);
  PlayRound(1);
}

void ZQ_SunWuKongNew::ThirdRoundEff() {
  REPLACEABLE(this);
  PlayRound(2);
}

void ZQ_SunWuKongNew::PlayRound(int index) {
  const Round& round = kRounds[index];
  PlaySound(round.sound);
  for (const Leap& leap : round.leaps) {
    // The round can be held by reference because kRounds lives as long as the program; the leap is
    // copied.
    const auto jump = [this, &round, leap] {
      _fakeModelManager->ShowFakeModelAt(EffectWorldPos[leap.place] + round.offset, {0, round.heading, 0}, leap.model,
                                         leap.strike);
    };
    leap.time > 0 ? eventIndex.push_back(life.After(leap.time, {this, jump})) : jump();
    // The sound has a timer apart from the copy's animation, so a change to kJumpIn or to a strike
    // clip needs SecondsToHit changed to match.
    eventIndex.push_back(life.After(leap.time + SecondsToHit(leap.strike), &PlayHit));
  }
}

void ZQ_SunWuKongNew::StopAllEff() {
  REPLACEABLE(this);
  // The list is emptied before the first timer is cancelled, so a second call has nothing left to
  // do. The timers that a copy sets for itself aren't in this list.
  for (const int timer : std::exchange(eventIndex, {})) TimerManager::GetInstance().CancelEvent(timer);
}

void ZQ_SunWuKongNew::MonkeyKingModelManager::ShowFakeModelAt(Vec3 worldPos, Vec3 rotation, int modelIndex,
                                                              int attackAnimeIndex) {
  REPLACEABLE(this, worldPos, rotation, modelIndex, attackAnimeIndex);
  // Leaves out a leap whose copy doesn't exist. Only the upper end is checked, so the index must
  // not be negative.
  if (modelIndex >= std::ssize(m_lisAllFakeModels)) return;
  m_lisAllFakeModels[modelIndex]->ShowFakeModelAt(worldPos, rotation, attackAnimeIndex);
}

void ZQ_SunWuKongNew::MonkeyKingModelInfo::InitializeFakeModel() {
  REPLACEABLE(this);
  _fakeModel->SetActive(false);
  _fakeModelAnimation = _fakeModel->Find<ClipPlayer>("166");
  renderer = _fakeModel->Find("166/166");
  eff_dead0 = _fakeModel->Find("eff_tx/eff_dead0");
  eff_dead0_1 = _fakeModel->Find("eff_tx/eff_dead0_1");
  eff_dead0_1_boss = _fakeModel->Find("eff_tx/eff_dead0_1_boss");
  eff_dead1 = _fakeModel->Find("eff_tx/eff_dead1");
  eff_dead2 = _fakeModel->Find("eff_tx/eff_dead2");
  eff_dead3 = _fakeModel->Find("eff_tx/eff_dead3");
  eff_dead4 = _fakeModel->Find("eff_tx/eff_dead4");
  eff_xs = _fakeModel->Find("eff_tx/eff_xs");
}

// Resets a copy that may have been used in an earlier round, puts it in place and starts its jump.
// With strike 1 it swings at 0.6 seconds, the hit sounds at 1.4 and it disappears at 2.26. Strike
// 0 means none and leaves the copy as it was.
void ZQ_SunWuKongNew::MonkeyKingModelInfo::ShowFakeModelAt(Vec3 worldPos, Vec3 rotation, int attackAnimeIndex) {
  REPLACEABLE(this, worldPos, rotation, attackAnimeIndex);
  if (attackAnimeIndex == 0) return;
  ShowEffects({eff_dead0, eff_dead0_1, eff_dead0_1_boss, eff_dead1, eff_dead2, eff_dead3, eff_dead4}, false);
  // Disappear hides only the renderer, so a copy that is used again would stay invisible without
  // this.
  ShowEffect(renderer, true);
  _fakeModel->SetActive(true);
  _fakeModel->SetPosition(worldPos);
  _fakeModel->SetEuler(rotation);
  TimerManager& timers = TimerManager::GetInstance();
  if (attackAnimeIndex >= kFinalStrike) {
    PlayFinalJumpInAni();
    timers.AddEvent({this, &MonkeyKingModelInfo::PlayFinalAttackAni}, kFinalJumpIn);
    return;
  }
  PlayJumpInAni();
  timers.AddEvent({this, [=, this] { PlayAttackAni(attackAnimeIndex); }}, kJumpIn);
}

void ZQ_SunWuKongNew::MonkeyKingModelInfo::PlayJumpInAni() {
  REPLACEABLE(this);
  PlayClip(_fakeModelAnimation, "dead0_1");
  RestartEffect(eff_dead0_1);
}

void ZQ_SunWuKongNew::MonkeyKingModelInfo::PlayFinalJumpInAni() {
  REPLACEABLE(this);
  PlayClip(_fakeModelAnimation, "dead0_1");
  RestartEffect(eff_dead0_1_boss);
}

void ZQ_SunWuKongNew::MonkeyKingModelInfo::PlayAttackAni(int attackAnimeIndex) {
  REPLACEABLE(this, attackAnimeIndex);
  // The strike number names both the clip and the effect: 2 plays "dead2" and eff_dead2, which is
  // at index 1 of the array. It has to be at least 1.
  PlayClip(_fakeModelAnimation, "dead" + std::to_string(attackAnimeIndex));
  const Ref<GameObject> strikes[] = {eff_dead1, eff_dead2, eff_dead3};
  if (attackAnimeIndex <= std::ssize(strikes)) RestartEffect(strikes[attackAnimeIndex - 1]);
  TimerManager::GetInstance().AddEvent({this, &MonkeyKingModelInfo::Disappear}, kStrikes);
}

// Sets no timer for Disappear, so the copy stays after the last blow until something else puts it
// away, such as the return to the pool in Destory.
void ZQ_SunWuKongNew::MonkeyKingModelInfo::PlayFinalAttackAni() {
  REPLACEABLE(this);
  PlayClip(_fakeModelAnimation, "dead4");
  RestartEffect(eff_dead4);
}

void ZQ_SunWuKongNew::MonkeyKingModelInfo::Disappear() {
  REPLACEABLE(this);
  // The effect is a child of the copy, so only the renderer is hidden; switching off the whole
  // copy would take the effect with it.
  RestartEffect(eff_xs);
  ShowEffect(renderer, false);
}
