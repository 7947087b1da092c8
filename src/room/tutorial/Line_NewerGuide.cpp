/*
 * Runs the newcomer's tutorial from start to end. InitGuideLine sets the table, makes the shared
 * panels and builds the steps, and GuideProcess then plays them in order, with a second routine
 * beside them that counts frames and refills the sea. Steps that were finished earlier are not
 * played but asked to leave their results behind. Two listeners help the player along: CheckGold
 * after shots and CheckAttackFish after hits.
 */
#include "room/tutorial/Line_NewerGuide.h"

#include "app/CenterServerManage.h"
#include "assets/AssetsUtil.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/core/Random.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Scene.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/session/GDUtil.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/IFishEntity.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/guns/ZQ_GunContain.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/hud/seat/SeatGains.h"
#include "room/tutorial/NewerGuideSteps.h"
#include "room/tutorial/Step_DialogBox.h"
#include "room/tutorial/Step_Mask.h"
#include "room/tutorial/Step_Welcome.h"
#include "room/tutorial/Tutorial.h"

namespace Kelvaro::Common::GuidanceSystem {

namespace {

using Props = ZQ_PropManage;

constexpr int kNoStep = -1;
// The first refill comes at frame 900 and later ones 1400 apart, at 2300, 3700 and so on.
constexpr int kFirstRefill = 900;  // frames
constexpr int kFramesBetweenRefills = 1400;
constexpr int kSidesOfChance = 99;
constexpr int kLeastGold = 10;
constexpr int kLoan = 20;

void UseUp(ZQ_GamePlayerNode& seat, int propId) {
  // Spends the whole stock of the prop. A seat that has no record of it is left alone.
  if (const PropInfoDef* prop = seat.GetPropIDInfo(propId)) seat.UseProp(propId, prop->iPropNum);
}

}  // namespace

std::string Line_NewerGuide::GetGuideLineName() {
  REPLACEABLE(this);
  return GuidanceSystem::kNewcomersLine;
}

void Line_NewerGuide::InitGuideLine(int jumpIndex) {
  REPLACEABLE(this, jumpIndex);
  PrepareTable();
  m_JumpIndex = jumpIndex;
  m_ArrayAllStep = {std::make_shared<NewerGuideStep_0>(), std::make_shared<NewerGuideStep_1>(),
                    std::make_shared<NewerGuideStep_2>(), std::make_shared<NewerGuideStep_3>(),
                    std::make_shared<NewerGuideStep_4>(), std::make_shared<NewerGuideStep_5>(),
                    std::make_shared<NewerGuideStep_6>()};
  // Comes after PrepareTable, because the steps copy the player and the panels from the line.
  for (const auto& step : m_ArrayAllStep) step->Init(*this);
  tutorial::Report(tutorial::kLineStarted);
}

void Line_NewerGuide::PrepareTable() {
  REPLACEABLE(this);
  // Input stays off from here on, and a step opens it while it waits for a press.
  tutorial::AllowInput(false);
  m_Table = GDUtil::GameTableItem();
  m_PlayerNode = m_Table ? m_Table->PlayerAt(tutorial::kSeat) : nullptr;
  m_StepWelcome = Step_Welcome::Init("", "", "", "");
  m_StepDialogBox = Step_DialogBox::Init("");
  m_StepMask = Step_Mask::Init({}, nullptr);
  m_FingerPanel = AssetsUtil::Instantiate("NewUserGuide_FingerPanel_prefab", ZQ_UIMediator::Instance()->m_centerAnchor);
  m_FingerPanel->SetLocalPosition(Vec3(0));
  m_FingerPanel->SetLocalScale(Vec3(1));
  m_FingerPanel->SetActive(false);
  if (m_PlayerNode) {
    // The old lock cards go first, so that the player holds one lock-fish card afterwards, which
    // step 3 spends.
    UseUp(*m_PlayerNode, Props::m_sc_iLockFishCardID);
    UseUp(*m_PlayerNode, Props::m_sc_iLockScreenCardID);
    m_PlayerNode->AddProp(Props::m_sc_iNewPlayerViolentCard, 1, 0, 0);
    m_PlayerNode->AddProp(Props::m_sc_iLockFishCardID, 1, 0, 0);
    m_PlayerNode->m_iNextBetRedGemValue = tutorial::kPriceOfNextBet;
  }
  ZQ_UIMediator::Instance()->OperationPanel()->UpdatePropNum();
}

Routine Line_NewerGuide::GuideProcess() {
  const int steps = m_ArrayAllStep.size();
  // An index beyond the number of steps means that nothing is left to play or to make up for.
  if (steps == 0 || m_JumpIndex > steps) co_return;
  ZQ_GunContain::m_Instance->OnGunShot.Add({this, &Line_NewerGuide::CheckGold});
  const RoutineHandle frames = GuidanceHost::current->StartRoutine(CheckUpdateFrame());
  // With no step finished, the first one can still be passed over if the identity is known.
  if (m_JumpIndex == kNoStep && NeedSkipFillAccount()) m_JumpIndex = 0;
  int next = 0;
  // With m_JumpIndex at 2, steps 0 to 2 jump and 3 to 6 are played. At -1 this loop does nothing.
  for (; next <= m_JumpIndex && next < steps; ++next) m_ArrayAllStep[next]->JumpGuide();
  for (; next < steps; ++next) co_await m_ArrayAllStep[next]->Guide();
  // The frame routine loops without end, so it has to be stopped here.
  frames.Stop();
}

// Also reached when GuideProcess returns at once, as the panels exist from PrepareTable on.
void Line_NewerGuide::ReleaseProcess() {
  REPLACEABLE(this);
  if (m_StepWelcome) m_StepWelcome->ClosePanel();
  if (m_StepDialogBox) m_StepDialogBox->ClosePanel();
  if (m_StepMask) m_StepMask->ClosePanel();
}

void Line_NewerGuide::SkipFrame(int frame) {
  REPLACEABLE(this, frame);
  // Both clocks move together, or the refills would drift away from the room's schedule.
  currentFrame += frame;
  ZQ_GameContain::Instance()->SkipFrame(frame);
}

// A channel's own login has checked the identity.
bool Line_NewerGuide::NeedSkipFillAccount() {
  REPLACEABLE(this);
  return ZQ_GlobalData::IsAgentLoginEnable(CenterServerManage::m_iAgentID) ||
         (!ZQ_GlobalData::g_fillRealName.empty() && ZQ_GlobalData::identityType != 0);
}

// The sea fills up again before the schedule's fish have all left.
Routine Line_NewerGuide::CheckUpdateFrame() {
  int refill = kFirstRefill;
  while (true) {
    // Frames in which the fish stand still don't count towards the next refill.
    if (!ZQ_FishContain::m_instance->FishUpdateIsPause()) ++currentFrame;
    // Handles one mark per frame. A skip from 0 to 3000 passes 900 and 2300, so two refills follow
    // on successive frames.
    if (currentFrame >= refill) {
      refill += kFramesBetweenRefills;
      tutorial::RestartSchedule();
    }
    co_await Wait::NextFrame();
  }
}

// Helps a player who has little gold.
void Line_NewerGuide::CheckAttackFish(Ref<IFishEntity> fishBase) {
  REPLACEABLE(this, fishBase);
  const int draw = Random::Range(1, kSidesOfChance + 1);
  // At a killBet of 30 the draws 1 to 30 may kill, and after step 3 lowers it to 5, the draws 1 to
  // 5. From 1300 gold on this help ends.
  if (draw > killBet || m_PlayerNode->getMoney() >= KILL_MAX_GOLD) return;
  if (tutorial::Kill(*fishBase)) m_PlayerNode->AddMoney(fishBase->GetFishEntityData().Gold);
}

// No server helps here, and whoever can't fire could never go on. The gold dragon settles the loan.
void Line_NewerGuide::CheckGold(int seat, bool special, int position) {
  REPLACEABLE(this, seat, special, position);
  // The arguments play no part: any shot reported here triggers the check of the tutorial player's
  // gold.
  if (m_PlayerNode->getMoney() < kLeastGold) GainMoney(*m_PlayerNode, kLoan);
}

}  // namespace Kelvaro::Common::GuidanceSystem
