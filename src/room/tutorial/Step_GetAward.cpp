/*
 * Implements the two panels that close the tutorial: one with a text, two items and a button, and
 * one that wraps the game's award pop-up. Both split their life into separate routines, so the
 * caller can open and close input between them. Clicks and the closing callback only set a flag,
 * and the waiting routine sees it and goes on.
 */
#include "room/tutorial/Step_GetAward.h"

#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "room/tutorial/GuidePanels.h"
#include "trade/awards/ZQ_GetAwardPanel.h"

namespace Kelvaro::Common::GuidanceSystem {

namespace {

constexpr double kSecondsOfAppearing = 0.5;
constexpr double kSecondsOfFlying = 3;

// The name is stored even when there is no icon to show it. An id of 7 gives the sprite name
// "prop_7".
void ShowItem(const Ref<UISprite>& icon, std::string& name, int propId) {
  name = fmt::format("prop_{}", propId);
  if (icon) icon->SetSpriteName(name);
}

}  // namespace

Ref<Step_GetAwardPanel> Step_GetAwardPanel::Init(const std::string& content, int propID0, int propID1, int num0,
                                                 int num1) {
  REPLACEABLE(content, propID0, propID1, num0, num1);
  const Ref<Step_GetAwardPanel> panel =
      tutorial::MakePanel<Step_GetAwardPanel>(s_goPrefabObj, "NewUserGuide_FinishPanel");
  panel->SetContent(content);
  panel->SetAward(propID0, propID1, num0, num1);
  return panel;
}

void Step_GetAwardPanel::InitPanelFiled() {
  REPLACEABLE(this);
  contentLabel = gameObject->Find<UILabel>("mry_Speak_Box_Label");
  m_sprProp_0 = gameObject->Find<UISprite>("award_0/award_spr/award_spr");
  m_sprProp_1 = gameObject->Find<UISprite>("award_1/award_spr/award_spr");
  m_lblPropNum_0 = gameObject->Find<UILabel>("award_0/award_spr/award_num_lab");
  m_lblPropNum_1 = gameObject->Find<UILabel>("award_1/award_spr/award_num_lab");
  m_goTakeBtn = gameObject->Find("guide_btn_lqjl");
}

std::vector<Ref<GameObject>> Step_GetAwardPanel::GetBindUIEventObj() {
  REPLACEABLE(this);
  // Only the button is bound for clicks, so touching the rest of the panel does not take the
  // award.
  return {m_goTakeBtn};
}

void Step_GetAwardPanel::SetContent(const std::string& text) {
  REPLACEABLE(this, text);
  tutorial::Write(contentLabel, contentStr = text);
}

void Step_GetAwardPanel::SetAward(int propID0, int propID1, int num0, int num1) {
  // The texts are kept in the members as well as written to the labels: each assignment is also
  // the value passed on.
  REPLACEABLE(this, propID0, propID1, num0, num1);
  ShowItem(m_sprProp_0, m_sPropName_0, propID0);
  ShowItem(m_sprProp_1, m_sPropName_1, propID1);
  tutorial::Write(m_lblPropNum_0, m_sPropNum_0 = std::to_string(num0));
  tutorial::Write(m_lblPropNum_1, m_sPropNum_1 = std::to_string(num1));
}

Routine Step_GetAwardPanel::ShowPanel() { return tutorial::Enter(this); }
Routine Step_GetAwardPanel::WaitHide() { return tutorial::Leave(this); }
// The flag is not reset here, so a click that came before the wait still counts and the routine
// returns at once.
Routine Step_GetAwardPanel::WaitClick() {
  co_await Wait::Until([this] { return isClicked; });
}
Routine Step_GetAwardPanel::Guide() { co_await Wait::NextFrame(); }

void Step_GetAwardPanel::OnClickGo(GameObject& go) {
  REPLACEABLE(this, go);
  // The flag is only ever raised: a later click on something else cannot take back the button's
  // click.
  isClicked |= go.Is(m_goTakeBtn);
}

void Step_GetAwardPanel::CloseGuide() {
  REPLACEABLE(this);
  tutorial::Close(*this, s_goPrefabObj);
}

void Step_GetAwardPanel::JumpGuide() { REPLACEABLE(this); }

std::shared_ptr<Step_GetAward> Step_GetAward::Init(const std::shared_ptr<GetAwardStruct>& award) {
  REPLACEABLE(award);
  // A missing award stops here with an exception, before the pointer is dereferenced below.
  if (!award) throw std::invalid_argument("the tutorial's award is missing");
  const auto step = std::make_shared<Step_GetAward>();
  step->SetAwardStruct(*award);
  return step;
}

void Step_GetAward::SetAwardStruct(const GetAwardStruct& award) {
  REPLACEABLE(this, award);
  // The parameter hides the member of the same name, hence the explicit this. The step keeps its
  // own copy, so the caller's struct may go away.
  this->award = award;
}

Routine Step_GetAward::ShowPanel() {
  // The pop-up belongs to the scene, not to this step. Its callback raises isClose, which
  // WaitClose looks for.
  ZQ_GetAwardPanel::OfScene()->Display(award, {this, [this] { isClose = true; }});
  // Returns after half a second, not when the pop-up is closed; WaitClose is there for that.
  co_await Wait::Seconds(kSecondsOfAppearing);
}

Routine Step_GetAward::WaitClose() {
  co_await Wait::Until([this] { return isClose; });
}

// Waits only: the three seconds run after the pop-up has been closed, and the caller awaits them
// before it goes on.
Routine Step_GetAward::Guide() { co_await Wait::Seconds(kSecondsOfFlying); }

void Step_GetAward::CloseGuide() { REPLACEABLE(this); }
void Step_GetAward::JumpGuide() { REPLACEABLE(this); }

}  // namespace Kelvaro::Common::GuidanceSystem
