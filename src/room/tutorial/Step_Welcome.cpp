/*
 * Shows a welcome text with two buttons and keeps which one was pressed. Init makes the panel and
 * fills in its four texts through the setters, which write to the labels that InitPanelFiled looks
 * up. Guide then waits on m_IsClicked, which OnClickGo sets together with the choice, so
 * CheckChooseResult has the player's answer once Guide has ended.
 */
#include "room/tutorial/Step_Welcome.h"

#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "room/tutorial/GuidePanels.h"

namespace Kelvaro::Common::GuidanceSystem {

Ref<Step_Welcome> Step_Welcome::Init(const std::string& secondTitle, const std::string& content,
                                     const std::string& next, const std::string& cancel) {
  REPLACEABLE(secondTitle, content, next, cancel);
  const Ref<Step_Welcome> panel = tutorial::MakePanel<Step_Welcome>(m_prefabObj, "NewUserGuide_WelcomePanel");
  panel->SetSecondTitle(secondTitle);
  panel->SetContent(content);
  panel->SetNextBtnStr(next);
  panel->SetCancelBtnStr(cancel);
  return panel;
}

void Step_Welcome::InitPanelFiled() {
  REPLACEABLE(this);
  m_SecondTitleLabel = gameObject->Find<UILabel>("Tips_1/SecondTitle_Label");
  m_ContentLabel = gameObject->Find<UILabel>("Tips_1/Content_Label");
  m_NextBtnObj = gameObject->Find("NextBtn_Spr");
  m_NextBtnLabel = gameObject->Find<UILabel>("NextBtn_Spr/Des_Label");
  m_CancelBtnObj = gameObject->Find("CancelBtn_Spr");
  m_CancelBtnLabel = gameObject->Find<UILabel>("CancelBtn_Spr/Des_Label");
}

std::vector<Ref<GameObject>> Step_Welcome::GetBindUIEventObj() {
  REPLACEABLE(this);
  return {m_NextBtnObj, m_CancelBtnObj};
}

void Step_Welcome::SetSecondTitle(const std::string& text) {
  REPLACEABLE(this, text);
  // The assignment yields the stored string, so the label and m_SecondTitleStr get the same text.
  // The other three setters work alike.
  tutorial::Write(m_SecondTitleLabel, m_SecondTitleStr = text);
}

void Step_Welcome::SetContent(const std::string& text) {
  REPLACEABLE(this, text);
  tutorial::Write(m_ContentLabel, m_ContentStr = text);
}

void Step_Welcome::SetNextBtnStr(const std::string& text) {
  REPLACEABLE(this, text);
  tutorial::Write(m_NextBtnLabel, m_NextBtnStr = text);
}

void Step_Welcome::SetCancelBtnStr(const std::string& text) {
  REPLACEABLE(this, text);
  tutorial::Write(m_CancelBtnLabel, m_CancelBtnStr = text);
}

Routine Step_Welcome::ShowPanel() { return tutorial::Enter(this); }
Routine Step_Welcome::WaitClose() { return tutorial::Leave(this); }

Routine Step_Welcome::Guide() {
  // Clears an earlier press, so that guiding the same panel again waits for a new one. The wait
  // reads the field through this, so the panel has to live until it ends.
  m_IsClicked = false;
  co_await Wait::Until([this] { return m_IsClicked; });
}

void Step_Welcome::OnClickGo(GameObject& go) {
  REPLACEABLE(this, go);
  // The first press decides: if Next is pressed and then Cancel, the second press returns here and
  // the choice stays true.
  if (m_IsClicked || (!go.Is(m_NextBtnObj) && !go.Is(m_CancelBtnObj))) return;
  m_IsClicked = true;
  m_IsGotoNextStep = go.Is(m_NextBtnObj);
}

bool Step_Welcome::CheckChooseResult() {
  REPLACEABLE(this);
  return m_IsGotoNextStep;
}

void Step_Welcome::SetChooseResult(bool result) {
  REPLACEABLE(this, result);
  m_IsGotoNextStep = result;
}

void Step_Welcome::CloseGuide() {
  REPLACEABLE(this);
  tutorial::Close(*this, m_prefabObj);
}

void Step_Welcome::JumpGuide() { REPLACEABLE(this); }

}  // namespace Kelvaro::Common::GuidanceSystem
