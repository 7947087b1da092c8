/*
 * Takes a forest boss from hiding through its appearance and stay to its leave or death, and
 * reports the turning points to the background as FLY_SNAKE_STEP. A new fish stays inactive until
 * ShowAppearAni is called; one that the table already has on record starts swimming at once.
 * EnterScreenUpdate, FishOutBoardUpdate and DeadUpdate each count their own steps. The boss music
 * starts in SetFishInfo and has to be stopped on both ways out.
 */
#include "room/bosses/snake/ZQ_FlySnakeFish.h"

#include "app/sound/PlaySound.h"
#include "data/FishMetaInfo.h"
#include "engine/core/Random.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GameFishData.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/backgrounds/forest/ZQ_ForestRoomBGManager.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/fish/ZQ_FishEffControl.h"
#include "room/fish/render/FishRenderer.h"
#include "room/net/ZQ_MusicMediator.h"

namespace {

using Forest = ZQ_ForestRoomBGManager;

const FishMetaInfo kFishTypes(std::type_identity<ZQ_FlySnakeFish>(), {691});

constexpr Vec3 kPlace{0, -0.5f, -0.7f};
constexpr Vec3 kTowardTheEye{0, 180, 0};

// Steps
constexpr int kAppears = 50;
constexpr int kLatecomersLoss = 200;
constexpr int kDeathClips = 2;  // it dies for so many times the length of its clip

}  // namespace

bool ZQ_FlySnakeFish::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!RoomBoss::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  const auto record = tableItem->m_dicLogicSpeLife.find(m_iMainID);
  const bool isThereAlready = record != tableItem->m_dicLogicSpeLife.end();
  if (isThereAlready) {
    const int left = record->second.iFishLeftTime;
    // The loss is taken off only where something remains: 500 becomes 300, but 150 stays 150, as
    // it would otherwise drop below zero.
    m_iExistFrames = left > kLatecomersLoss ? left - kLatecomersLoss : left;
    m_fishStatus = NORMAL_FISH_STATUS;
    Animations().Play(*this, "swim0");
    Stand(kPlace, kTowardTheEye);
  } else {
    m_fishStatus = ENTER_SCREEN_STATUS;
  }
  // Until ShowAppearAni the newcomer exists without a visible body.
  m_pFishBodyInfo->SetActive(isThereAlready);
  Tell(Forest::FLY_SNAKE_STEP, Value::ListOf(int{isThereAlready ? Forest::kBigIsThereAlready : Forest::kBigEnters}, 0));
  life.PlayMusic(ZQ_MusicMediator::SPECIAL_BOSS, 1);
  if (m_effControl && !m_effControl->lisOtherEff.empty()) ShowEffect(m_effControl->lisOtherEff.front(), false);
  ShowEffectsOf(Phase::Swimming);
  ShowRenderer(m_fishRender, true);
  m_iAniStatus = m_iCurOutTime = 0;
  Log::Info("[ZQ_FlySnakeFish]mainID: {}, subID: {}, m_iExistFrames: {}", m_iMainID, m_iSubID, m_iExistFrames);
  return true;
}

void ZQ_FlySnakeFish::ShowEffectsOf(Phase phase) {
  // One phase lights one set of effects and puts out the other two; None puts out all three.
  SetSwimEffShow(phase == Phase::Swimming);
  SetAppearEffShow(phase == Phase::Appearing);
  SetDeadEffShow(phase == Phase::Dead);
}

void ZQ_FlySnakeFish::ShowAppearAni() {
  REPLACEABLE(this);
  // A call that comes when the fish is already swimming, dying or leaving has no effect.
  if (m_fishStatus != ENTER_SCREEN_STATUS) return;
  m_iAniStatus = 1;
  m_iCurAppearTime = 0;
  m_pFishBodyInfo->SetActive(true);
  Stand(kPlace, kTowardTheEye);
  Animations().Play(*this, "appear0");
  ShowEffectsOf(Phase::Appearing);
}

void ZQ_FlySnakeFish::EnterScreenUpdate() {
  REPLACEABLE(this);
  // Goes up during the unseen wait as well.
  m_fNormalUpdateCountNum += GetSpeed();
  // The order matters: m_iCurAppearTime is only raised once ShowAppearAni has set the status to 1.
  // The 50th update after that starts the swimming.
  if (m_iAniStatus != 1 || ++m_iCurAppearTime < kAppears) return;
  m_fishStatus = NORMAL_FISH_STATUS;
  Animations().Play(*this, "swim0");
  ShowEffectsOf(Phase::Swimming);
  // A draw of 49 plays "fishappear_691_1" and one of 50 plays "fishappear_691_2".
  const int voice = Random::Range(0, 100) < 50 ? 1 : 2;
  PlaySound(fmt::format("fishappear_691_{}", voice));
}

void ZQ_FlySnakeFish::StartToLeave() {
  m_iCurOutTime = 0;
  tableItem->m_fishSpeStatusData->RemoveFishAllSpeStatus(m_iMainID, m_iSubID);
  // "dead1" is the clip for leaving; a kill plays "dead0".
  Animations().Play(*this, "dead1");
  life.StopMusic(ZQ_MusicMediator::SPECIAL_BOSS);
}

void ZQ_FlySnakeFish::FishOutBoardUpdate() {
  REPLACEABLE(this);
  // Has to precede the count, because StartToLeave sets it to 0. With the usual 60 steps, the
  // first 59 updates return below and the 60th removes the fish.
  StartToLeaveOnce();
  if (++m_iCurOutTime < m_iOutTime) return;
  Tell(Forest::FLY_SNAKE_STEP, Value::ListOf(int{Forest::kBigLeaves}, 0));
  m_fishStatus = FISH_DESTROY_STATUS;
  Destory();
}

void ZQ_FlySnakeFish::HandleDead(bool bMan, int64_t iExtraMoney) {
  REPLACEABLE(this, bMan, iExtraMoney);
  ShowState(FishRendererStates::Normal);
  // Stored for the type at its first death and left alone afterwards. A clip of 45 steps gives 90.
  m_iTotalDeadTimes.try_emplace(m_iFishType, kDeathClips * StepsOf("dead0"));
  m_iCurDeadTime = 0;
  Animations().Play(*this, "dead0");
  // The body's renderer goes out at once, and the death effects take its place.
  ShowRenderer(m_fishRender, false);
  ShowEffectsOf(Phase::Dead);
}

void ZQ_FlySnakeFish::DeadUpdate() {
  REPLACEABLE(this);
  if (++m_iCurDeadTime >= DeathSteps()) FinishDeath();
}

void ZQ_FlySnakeFish::HandleRealDead() {
  REPLACEABLE(this);
  RoomBoss::HandleRealDead();
  Tell(Forest::FLY_SNAKE_STEP, Value::ListOf(int{Forest::kBigDies}, 0));
  Tell(SHOW_FLY_SNAKE_FISH_PANEL, Value::ListOf(m_iLastBetValue, m_iExtraMoney, m_iMainID));
  ShowEffectsOf(Phase::None);
  PlaySound("fishdead_691");
  // A kill doesn't pass through StartToLeave, so the music is stopped here too.
  life.StopMusic(ZQ_MusicMediator::SPECIAL_BOSS);
}
