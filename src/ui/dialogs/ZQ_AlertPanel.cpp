/*
 * Runs the single message box: its texts, buttons, countdown and answers. Each variant of
 * `Display` first goes through the basic one, which refuses or resets the panel to one centred
 * confirm button, and then adds its own buttons, captions and callbacks; that order matters,
 * because the reset would wipe them. A press comes in through `OnClick`, is matched to its button
 * in `Answer`, and closes the box before the stored callback runs. The countdown ends the box by
 * way of `timeHandle`. `REPLACEABLE` is handed the arguments of the method that it opens.
 */
#include "ui/dialogs/ZQ_AlertPanel.h"

#include "app/CenterServerManage.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/core/Clock.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UIWindow.h"
#include "engine/widgets/controls/UIButton.h"
#include "platform/PlatformAPI.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/framework/PanelRecipe.h"
#include "ui/kit/PanelSounds.h"

namespace {

constexpr Vec3 kMessagePlace{0, 42, 0};
constexpr Vec3 kRaisedMessagePlace{0, 50, 0};  // leaves room for the countdown or the box
constexpr int kPointsPerShownCoin = 10;
constexpr double kSecondsOfRest = 1;

// Lets the stored callbacks run without a check for empty ones. It reads `defaultFun` at the time
// of the request, so `Start` must have set that by then.
MessageCallBack OrClose(const MessageCallBack& callback) { return callback ? callback : ZQ_AlertPanel::defaultFun; }

}  // namespace

Ref<ZQ_AlertPanel> ZQ_AlertPanel::GetInstance() {
  REPLACEABLE();
  return PanelRecipe{"ZQ_AlertPanel", -500, {"CenterAnchor", "GameUI(Clone)"}}.Instance(m_instance);
}

void ZQ_AlertPanel::Start() {
  REPLACEABLE(this);
  // A repeated start stops here, so it can't hide an alert that is already up.
  if (!StartOnce(Fade{0.1f})) return;
  Hide();
  defaultFun = {this, &ZQ_AlertPanel::Close};
}

// A refusal comes before anything is changed, so the alert on screen keeps its text, callbacks and
// time.
bool ZQ_AlertPanel::Display(const std::string& content, const std::string& strConfirmLabel, MessageCallBack confirm,
                            bool isCancelBtn, MessageCallBack cancel, int time, MessageCallBack timeFinal,
                            int iEnForce) {
  REPLACEABLE(this, content, strConfirmLabel, confirm, isCancelBtn, cancel, time, timeFinal, iEnForce);
  const bool forced = iEnForce == kForced;
  if (gameObject->ActiveSelf()) {
    // A forced request replaces the alert on screen as long as `m_bCurIsForce` is unset. The flag
    // is only ever set here, even when no alert was in the way, so a forced alert that has closed
    // since still uses up the exception.
    if (!forced || m_bCurIsForce) return false;
    LeaveScene();
  }
  m_bCurIsForce |= forced;
  // A replaced alert may still be counting down, and its ticks would shorten the new one's time.
  CancelLater(&ZQ_AlertPanel::timeHandle);
  Hide();

  SetCenterPos();
  alert_confirm_btn->SetVisible(true);
  alert_cance_top_btn->SetVisible(isCancelBtn);
  alert_cancel_btn->SetVisible(false);
  noTipAgain_box_spr->SetVisible(false);
  vcoin_btn->SetVisible(false);
  money_btn->SetVisible(false);
  confirm_lab->SetText(strConfirmLabel.empty() ? "确 认" : strConfirmLabel);
  messageContent->SetText(content);

  confirmFun = OrClose(confirm);
  // True when pressing confirm does no more than waiting would: there is no callback, or the same
  // one as for the timeout. Escape may then press it, provided there is no close button. An alert
  // from `ShowAlert` with just `then` set qualifies; one with a different `confirmed` does not.
  const bool onlyEnds = !confirm || confirm == timeFinal;
  LetEscapePress(*alert_confirm_btn->gameObject, onlyEnds && !isCancelBtn);
  // While this is empty, the top button falls back to `cancelFun`.
  cancelTopFun = nullptr;
  if (isCancelBtn) cancelFun = OrClose(cancel);
  StartCountdown(time, timeFinal);

  // Rewinds the fade, as the panel is reused from one alert to the next.
  m_tweenAlpha->SetFactor(0);
  EnterScene();
  PlayButtonSound();
  return true;
}

bool ZQ_AlertPanel::Display(const std::string& content, const std::string& strConfirmLabel, MessageCallBack confirm,
                            bool isCancelBtn, MessageCallBack cancel, int time, MessageCallBack timeFinal,
                            bool isCancelBtnDown, bool convertPos) {
  REPLACEABLE(this, content, strConfirmLabel, confirm, isCancelBtn, cancel, time, timeFinal, isCancelBtnDown,
              convertPos);
  if (!Display(content, strConfirmLabel, confirm, isCancelBtn, cancel, time, timeFinal)) return false;
  if (isCancelBtnDown) {
    ShowBottomCancel("取 消", cancel, convertPos);
    // The bottom button takes the place of the top one, even if `isCancelBtn` asked for that.
    alert_cance_top_btn->SetVisible(false);
  }
  return true;
}

bool ZQ_AlertPanel::Display(const std::string& content, const std::string& strConfirmLabel, MessageCallBack confirm,
                            bool isCancelBtn, MessageCallBack cancel, int time, MessageCallBack timeFinal,
                            bool isShowNoTipChoice, MessageCallBack onSelectNoTipAgain, bool isCancelBtnDown,
                            bool bNoTipClick) {
  REPLACEABLE(this, content, strConfirmLabel, confirm, isCancelBtn, cancel, time, timeFinal, isShowNoTipChoice,
              onSelectNoTipAgain, isCancelBtnDown, bNoTipClick);
  if (!isShowNoTipChoice) {
    return Display(content, strConfirmLabel, confirm, isCancelBtn, cancel, time, timeFinal, isCancelBtnDown, false);
  }
  // The caller's `time` and `timeFinal` are dropped here, on purpose: 0 and an empty callback mean
  // no countdown.
  if (!Display(content, strConfirmLabel, confirm, isCancelBtn, cancel, 0, {}, isCancelBtnDown, false)) return false;
  noTipAgain_box_spr->SetVisible(true);
  noTipAgain_click_spr->SetVisible(bNoTipClick);
  // Without a countdown the basic `Display` has put the message at its lower place, so it is
  // raised afterwards to make room for the box.
  messageContent->gameObject->SetLocalPosition(kRaisedMessagePlace);
  selectNoTipFun = onSelectNoTipAgain;
  return true;
}

bool ZQ_AlertPanel::DisplayWhithCancel(const std::string& content, const std::string& strConfirmLabel,
                                       MessageCallBack confirm, bool isCancelBtn, MessageCallBack cancel, int time,
                                       MessageCallBack timeFinal, bool isCancelBtnDown,
                                       const std::string& strCancleLabel, bool convertPos) {
  REPLACEABLE(this, content, strConfirmLabel, confirm, isCancelBtn, cancel, time, timeFinal, isCancelBtnDown,
              strCancleLabel, convertPos);
  if (!Display(content, strConfirmLabel, confirm, isCancelBtn, cancel, time, timeFinal, isCancelBtnDown, convertPos)) {
    return false;
  }
  // Comes last because `Display` writes the usual cancel caption. Without `isCancelBtnDown` the
  // label belongs to a hidden button.
  cancel_lab->SetText(strCancleLabel);
  return true;
}

bool ZQ_AlertPanel::DisplayWithDoubleCancel(const std::string& content, const std::string& strConfirmLabel,
                                            MessageCallBack confirm, MessageCallBack cancel,
                                            const std::string& strCancleLabel, MessageCallBack timeFinal,
                                            MessageCallBack cancelTop, bool convertPos) {
  REPLACEABLE(this, content, strConfirmLabel, confirm, cancel, strCancleLabel, timeFinal, cancelTop, convertPos);
  if (!Display(content, strConfirmLabel, confirm, true, cancel, kAlertSeconds, timeFinal)) return false;
  ShowBottomCancel(strCancleLabel, cancel, convertPos);
  LetEscapePress(*alert_cancel_btn->gameObject, false);  // it is the other answer; the top one leaves the question open
  // Set after `Display`, which clears it. An empty `cancelTop` becomes a plain close here, and so
  // doesn't fall back to `cancelFun`, the other answer.
  cancelTopFun = OrClose(cancelTop);
  return true;
}

bool ZQ_AlertPanel::DisplayBuyGun(const std::string& content, bool isCancelBtn, MessageCallBack cancel, int time,
                                  MessageCallBack timeFinal, int iVCoinNum, int iMoneyNum,
                                  MessageCallBack vcoinCallBack, MessageCallBack moneyCallBack) {
  REPLACEABLE(this, content, isCancelBtn, cancel, time, timeFinal, iVCoinNum, iMoneyNum, vcoinCallBack, moneyCallBack);
  if (!Display(content, "", {}, isCancelBtn, cancel, time, timeFinal)) return false;
  alert_confirm_btn->SetVisible(false);
  vcoin_btn->SetVisible(true);
  money_btn->SetVisible(true);
  // Whole-number division: 250 shows as 25, and so does 255.
  vcoin_lab->SetText(iVCoinNum / kPointsPerShownCoin);
  money_lab->SetText(ZQ_PropManage::getItemNumText(ZQ_PropManage::g_iVoskPoint, iMoneyNum, false, true, true));
  vcoinFun = vcoinCallBack;
  moneyFun = moneyCallBack;
  return true;
}

// Below 1 it still sets the place, the time and an empty text, which clears what an earlier alert
// left there.
void ZQ_AlertPanel::StartCountdown(int seconds, const MessageCallBack& timeFinal) {
  messageContent->gameObject->SetLocalPosition(seconds >= 1 ? kRaisedMessagePlace : kMessagePlace);
  time = seconds;
  ShowSecondsLeft();
  if (seconds < 1) return;
  timeFun = OrClose(timeFinal);
  Repeat(&ZQ_AlertPanel::timeHandle, 1, 1);
}

void ZQ_AlertPanel::ShowSecondsLeft() { timeDelay->SetText(time >= 1 ? fmt::format("({}秒后自动关闭)", time) : ""); }

// With 5 seconds, four ticks show 4, 3, 2 and 1; the fifth brings `time` to 0, clears the text,
// stops the repetition and ends the alert.
void ZQ_AlertPanel::timeHandle() {
  REPLACEABLE(this);
  --time;
  ShowSecondsLeft();
  if (time >= 1) return;
  CancelLater(&ZQ_AlertPanel::timeHandle);
  timeFun();
  Close();
}

void ZQ_AlertPanel::Close() {
  REPLACEABLE(this);
  Hide();
  PlayPanelCloseSound();
}

// Counts as a press of the top button, but passes by the rest and the double-click check of
// `OnClick`.
void ZQ_AlertPanel::ClickCloseBtn() {
  REPLACEABLE(this);
  Answer(*alert_cance_top_btn->gameObject);
}

// Only flips the tick. Whether it is set matters when confirm is pressed.
void ZQ_AlertPanel::OnClickNoTipAgain() {
  REPLACEABLE(this);
  noTipAgain_click_spr->SetVisible(!noTipAgain_click_spr->gameObject->ActiveSelf());
}

// Uses unscaled time, so slowing or pausing the game doesn't stretch the rest. Called at 20.0, it
// drops presses until 21.0.
void ZQ_AlertPanel::RestAtFirst() { restsUntil_ = Clock::UnscaledNow() + kSecondsOfRest; }

void ZQ_AlertPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (Clock::UnscaledNow() < restsUntil_) return;
  // The box is tested before the double-click check, so quick presses on it all count.
  if (pressed.Is(noTipAgain_box_spr) || pressed.Is(noTipAgain_click_spr)) {
    PlayButtonSound();
    OnClickNoTipAgain();
  } else if (!UIEventRouter::IsHasty()) {  // the first half of a double click may have answered another question
    Answer(pressed);
  }
}

void ZQ_AlertPanel::Answer(GameObject& pressed) {
  PlayButtonSound();
  // Stopped before the callbacks, so that a timeout can't follow an answer. A press on the message
  // stops the countdown as well, though it leaves the alert open.
  CancelLater(&ZQ_AlertPanel::timeHandle);
  time = 0;
  ShowSecondsLeft();
  if (pressed.Is(alert_confirm_btn)) {
    // `Display` hides the box but not the tick itself, so a tick from an earlier alert may still
    // be active. Asking for the whole hierarchy rules that out, as long as the tick hangs under
    // the box.
    if (noTipAgain_click_spr->gameObject->ActiveInHierarchy()) selectNoTipFun();
    CloseAndRun(confirmFun);
  } else if (pressed.Is(alert_cance_top_btn)) {
    CloseAndRun(cancelTopFun ? cancelTopFun : cancelFun);
  } else if (pressed.Is(alert_cancel_btn)) {
    CloseAndRun(cancelFun);
  } else if (pressed.Is(vcoin_btn)) {
    CloseAndRun(vcoinFun);
  } else if (pressed.Is(money_btn)) {
    CloseAndRun(moneyFun);
  } else if (pressed.Is(messageContent)) {
    OpenLinkOfMessage();
  }
}

// The alert closes before the callback runs, so that the callback can show the next one.
void ZQ_AlertPanel::CloseAndRun(MessageCallBack callback) {
  // `callback` is a copy for a reason: if it shows another alert, `Display` overwrites the member
  // it came from while it is still running.
  Close();
  callback();
}

// For "[url=ADDRESS]here[/url]" the part before the first ']' is "[url=ADDRESS", and dropping the
// tag leaves ADDRESS. Only the first bracket pair is looked at, so another tag ahead of the link
// keeps it from opening.
void ZQ_AlertPanel::OpenLinkOfMessage() {
  const std::string& message = messageContent->Text();
  const size_t open = message.find('[');
  const size_t close = message.find(']');
  // Covers a missing '[' too, since `npos` is greater than any position.
  if (close == message.npos || open > close) return;
  const std::string link = str::Replace(message.substr(open, close - open), "[url=", "");
  if (str::Contains(link, "http")) PlatformAPI::OpenWebView(link, CenterServerManage::m_strPackName, true);
}

// Needs the basic `Display` before it, which hides this button and centres confirm. It replaces
// `cancelFun`, which the top button shares while `cancelTopFun` is empty.
void ZQ_AlertPanel::ShowBottomCancel(const std::string& caption, const MessageCallBack& cancel, bool convertPos) {
  convertPos ? SetConvertPos() : SetNormalPos();
  alert_cancel_btn->SetVisible(true);
  LetEscapePress(*alert_cancel_btn->gameObject, true);
  cancel_lab->SetText(caption);
  cancelFun = OrClose(cancel);
}

// Restores the look as well as the place, because a swapped alert before this one leaves confirm
// dressed as secondary.
void ZQ_AlertPanel::SetCenterPos() {
  REPLACEABLE(this);
  alert_confirm_btn->gameObject->SetLocalPosition(m_v3CenterPos);
  DressAsPrimary(*confirm_lab, *confirm_bg);
}

void ZQ_AlertPanel::SetNormalPos() {
  REPLACEABLE(this);
  alert_confirm_btn->gameObject->SetLocalPosition(m_v3RightPos);
  alert_cancel_btn->gameObject->SetLocalPosition(m_v3LeftPos);
  DressAsPrimary(*confirm_lab, *confirm_bg);
  DressAsSecondary(*cancel_lab, *cancel_bg);
}

// The mirror of `SetNormalPos`: confirm goes to x = -120 and cancel to 120. In both layouts the
// right-hand button gets the primary look.
void ZQ_AlertPanel::SetConvertPos() {
  REPLACEABLE(this);
  alert_confirm_btn->gameObject->SetLocalPosition(m_v3LeftPos);
  alert_cancel_btn->gameObject->SetLocalPosition(m_v3RightPos);
  DressAsSecondary(*confirm_lab, *confirm_bg);
  DressAsPrimary(*cancel_lab, *cancel_bg);
}

void ZQ_AlertPanel::DressAsPrimary(UILabel& caption, UISprite& background) {
  SetRightColor(caption);
  background.SetSpriteName("lw_login_btn_02");
  // The submit component goes with the look, so of two buttons just the primary one has it
  // enabled. Each background needs a `UISubmitButton` above it, as the result is used unchecked.
  background.gameObject->GetAbove<UISubmitButton>()->SetEnabled(true);
}

void ZQ_AlertPanel::DressAsSecondary(UILabel& caption, UISprite& background) {
  SetLeftColor(caption);
  background.SetSpriteName("zq_btn_com_03");
  background.gameObject->GetAbove<UISubmitButton>()->SetEnabled(false);
}

void ZQ_AlertPanel::SetLeftColor(UILabel& label) {
  REPLACEABLE(this, label);
  label.SetGradientBottom(Color::Rgb(0xCBF5FF));
  label.SetEffectColor(Color::Rgb(0x002AA2));
}

void ZQ_AlertPanel::SetRightColor(UILabel& label) {
  REPLACEABLE(this, label);
  label.SetGradientBottom(Color::Rgb(0xFFFECB));
  label.SetEffectColor(Color::Rgb(0x006C1C));
}
