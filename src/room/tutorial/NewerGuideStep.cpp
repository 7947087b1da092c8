/*
 * Gives the tutorial's steps their common tools: speaking a line, waiting for a press at a marked
 * place and using a card. Init must run first, since the others work on the player and panels that
 * it copies from the line.
 */
#include "app/sound/PlaySound.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "room/tutorial/Line_NewerGuide.h"
#include "room/tutorial/NewerGuideSteps.h"
#include "room/tutorial/Step_DialogBox.h"
#include "room/tutorial/Step_Mask.h"
#include "room/tutorial/Tutorial.h"

namespace Kelvaro::Common::GuidanceSystem {

constexpr double kSecondsUntilPress = 0.6;  // a tap that was meant for the guns must not count

void NewerGuideStep::Init(Line_NewerGuide& line) {
  REPLACEABLE(this, line);
  m_Line = &line;
  m_Table = line.m_Table;
  m_PlayerNode = line.m_PlayerNode;
  m_StepDialogBox = line.m_StepDialogBox;
  m_StepMask = line.m_StepMask;
  m_FingerPanel = line.m_FingerPanel;
}

// Does nothing by default, so a step without anything to close needn't define it.
void NewerGuideStep::CloseGuide() { REPLACEABLE(this); }

void NewerGuideStep::Say(const std::string& text, const std::string& voice) {
  m_StepDialogBox->SetContent(text);
  PlaySound(voice);
  m_StepDialogBox->Show();
}

Routine NewerGuideStep::AwaitPress(Vec3 place, Vec2 size, bool worldSpace) {
  m_StepMask->SetRect({place.x, place.y, size.x, size.y}, worldSpace);
  // The finger follows the same coordinates as the mask. In the world its depth is set to 0, while
  // a local place is taken as it is.
  worldSpace ? m_FingerPanel->SetPosition({place.x, place.y, 0}) : m_FingerPanel->SetLocalPosition(place);
  co_await m_StepMask->ShowPanel();
  // Input is open from the moment the mask stands until the press has been accepted, so taps don't
  // reach the room during the mask's opening or closing.
  tutorial::AllowInput(true);
  m_FingerPanel->SetActive(true);
  co_await Wait::Seconds(kSecondsUntilPress);
  co_await m_StepMask->Guide();
  tutorial::AllowInput(false);
  co_await m_StepMask->WaitClose();
  m_FingerPanel->SetActive(false);
}

// Spends the card and shows its effects on the bar. The gun status that gives the card its power
// is set by the caller.
void NewerGuideStep::UseCard(int propId) {
  ZQ_OperationPanel& bar = *ZQ_UIMediator::Instance()->OperationPanel();
  m_PlayerNode->UseProp(propId, 1);
  ZQ_UIMediator::Instance()->PlaneInfoPanel()->ShowSkillLab(propId, tutorial::kSeat, 0);
  bar.UpdatePropNum();
  bar.SetUseEffById(propId, true);
  PlaySound("zq_propUse");
}

}  // namespace Kelvaro::Common::GuidanceSystem
