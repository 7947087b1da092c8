/*
 * Fills one box in one of three forms: a question with two buttons, a warning with one, and a tip
 * with none. Each message goes through LayOut, which picks the button group, the size and the
 * place of the text, and CloseWith then ties the buttons to their actions. A timed warning also
 * starts CountDown, which works on the shared field `second`. ShowMsg does not make the panel
 * visible.
 */
#include "cards/holdem/panels/DZPK_CommonDlgPanel.h"

#include "cards/holdem/table/Motions.h"
#include "engine/widgets/UIEventListener.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"

namespace {

struct Layout {
  int width;
  int height;
  float textY;
};

Layout LayoutOf(DZPK_CommonDlgPanel::MSGBOX_TYPE type) {
  // Each type but the tip gets the tall box with room for buttons.
  return type == DZPK_CommonDlgPanel::BASE_MESSAGE_TIP ? Layout{450, 70, -3} : Layout{384, 248, 30};
}

}  // namespace

void DZPK_CommonDlgPanel::GameInit() {
  c = {};
  OnInit();
}

void DZPK_CommonDlgPanel::OnInit() {
  const GameObject& panel = *gameObject;
  bg = panel.Find<UISprite>("Bg");
  askObj = panel.Find("AskObj");
  warningObj = panel.Find("WarningObj");
  labContent = panel.Find<UILabel>("Content");
  labCountDown = panel.Find<UILabel>("LabCountDown");
  // Both groups have a BtnConfirm, so each button is looked up under its own group.
  btnAskConfirm = &UIEventListener::Get(*askObj->Find("BtnConfirm"));
  btnAskCancel = &UIEventListener::Get(*askObj->Find("BtnCancel"));
  btnConfirm = &UIEventListener::Get(*warningObj->Find("BtnConfirm"));
}

void DZPK_CommonDlgPanel::OpenDlg() {
  // A box that is already up keeps its place, and a replacing message does not play the opening
  // tween again.
  if (gameObject->ActiveSelf()) return;
  SetVisible(true);
  dzpk::Replay<ScaleTween>(*gameObject);
}

void DZPK_CommonDlgPanel::CloseTip() {
  // A tip is known by having neither button group active.
  if (!askObj->ActiveSelf() && !warningObj->ActiveSelf()) CloseDialog();
}

void DZPK_CommonDlgPanel::ShowMsg(const std::string& content, Action onConfirm, Action onCancel) {
  LayOut(BASE_MESSAGE_ASK, content);
  CloseWith(*btnAskConfirm, std::move(onConfirm));
  CloseWith(*btnAskCancel, std::move(onCancel));
}

void DZPK_CommonDlgPanel::ShowMsg(const std::string& content, Action onConfirm) {
  LayOut(BASE_MESSAGE_WARNING, content);
  CloseWith(*btnConfirm, std::move(onConfirm));
}

void DZPK_CommonDlgPanel::ShowMsg(const std::string& content, Action onConfirm, Action onCountDownEnd, bool bTimer,
                                  int second) {
  ShowMsg(content, std::move(onConfirm));
  if (!bTimer) return;
  this->second = second;
  // Has to follow the ShowMsg above, because ChangeMode hides this label for every message.
  labCountDown->SetVisible(true);
  // Two countdowns at once would both lower `second`, so the old one stops first.
  c.Stop();
  c = StartRoutine(CountDown({this, [this](int left) { labCountDown->SetText(left); }}, std::move(onCountDownEnd)));
}

void DZPK_CommonDlgPanel::ShowMsg(const std::string& content, bool bAutoClose) { LayOut(BASE_MESSAGE_TIP, content); }

Routine DZPK_CommonDlgPanel::CountDown(Callback<void(int)> cb, Action timeoutCb) {
  // From 3 it shows 3, 2 and 1 for a second each and then closes; from 0 or less it closes at
  // once.
  for (; second > 0; --second) {
    cb(second);
    co_await Wait::Seconds(1);
  }
  // Closes before the callback, so a message that the callback opens is not shut again.
  CloseDialog();
  timeoutCb();
}

void DZPK_CommonDlgPanel::LayOut(MSGBOX_TYPE type, const std::string& content) {
  ChangeMode(type);
  SetPreferredSize(type, *bg);
  SetPreferredPos(type, *labContent);
  labContent->SetText(content);
}

void DZPK_CommonDlgPanel::ChangeMode(MSGBOX_TYPE type) {
  labCountDown->SetVisible(false);
  // The remaining types only lose the countdown label and keep the buttons as they were.
  if (type != BASE_MESSAGE_ASK && type != BASE_MESSAGE_WARNING && type != BASE_MESSAGE_TIP) return;
  askObj->SetActive(type == BASE_MESSAGE_ASK);
  warningObj->SetActive(type == BASE_MESSAGE_WARNING);
}

void DZPK_CommonDlgPanel::SetPreferredSize(MSGBOX_TYPE type, UISprite& sprite) {
  sprite.SetSize(LayoutOf(type).width, LayoutOf(type).height);
  sprite.MakePixelPerfect();
}

void DZPK_CommonDlgPanel::SetPreferredPos(MSGBOX_TYPE type, UILabel& label) {
  label.gameObject->SetLocalPosition({0, LayoutOf(type).textY, 0});
}

void DZPK_CommonDlgPanel::CloseWith(UIEventListener& button, Action action) {
  // Holds its own copy of the action, since the click comes long after ShowMsg has returned.
  const auto answer = [this, action](GameObject&) {
    CloseDialog();
    action();
  };
  button.onClick.Set({this, answer});
}
