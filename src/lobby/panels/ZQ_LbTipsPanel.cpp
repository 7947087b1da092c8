/*
 * Shows short messages over the lobby and a spinner during slow requests. The main tip reuses one
 * label, so a new text replaces the old, while each sub tip is a clone that is queued and
 * destroyed once faded. Update() compares the wait state with the indicator and starts or stops
 * the spinner only when they differ. Other code reaches the main tip through the showLobbyTip
 * hook.
 */
#include "lobby/panels/ZQ_LbTipsPanel.h"

#include "data/global/GlobalHooks.h"
#include "engine/content/Template.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "requests/AwaitedPage.h"
#include "requests/WaitCover.h"
#include "requests/ZQ_LbHttpMsgReq.h"

namespace {

// A sub tip stands for 1 second and fades for 1, rising 50 units over the whole 2 seconds.
constexpr float kSubTipRestSeconds = 1;
constexpr float kSubTipFadeSeconds = 1;
constexpr Vec3 kSubTipRise{0, 50, 0};
constexpr double kSpinnerStepSeconds = 0.1;
constexpr Vec3 kSpinnerStep{0, 0, -20};

const auto kTips = global_hooks::showLobbyTip.Install([](const std::string& text) {
  // Without a lobby the text is dropped.
  if (const Ref<ZQ_LbMainMediator> lobby = ZQ_LbMainMediator::Instance()) lobby->TipsPanel()->DisplayMainTips(text);
});

// Up to five characters fit the least width of 226; seven give 226 + 2 * 40 = 306.
int PlateWidth(const std::string& text) {
  constexpr int kLeastWidth = 226;
  constexpr int kCharactersInLeast = 5;
  constexpr int kCharacterWidth = 40;
  return kLeastWidth + std::max(0, str::Length(text) - kCharactersInLeast) * kCharacterWidth;
}

// An entry whose object is already gone is still removed, and an empty queue is left alone.
void DestroyOldest(ZQ_LbTipsPanel::TipQueue& tips) {
  if (tips.empty()) return;
  if (tips.front()) tips.front()->Destroy();
  tips.pop_front();
}

}  // namespace

void ZQ_LbTipsPanel::Start() {
  REPLACEABLE(this);
  if (bInit) return;
  bInit = true;
  BasePanel::Start();
  for (const Ref<UILabel>& label : {tipsContent, tipsContent2, tipsContent4}) label->SetVisible(false);
  m_mainAlphaTween = tipsContent->gameObject->Get<AlphaTween>();
  m_mainAlphaTween->ResetToBeginning();
  // The tween rests until DisplayMainTips() replays it; its end hides the label through
  // MainTipsFinal().
  m_mainAlphaTween->SetEnabled(false);
  m_mainAlphaTween->finished.Set({this, &ZQ_LbTipsPanel::MainTipsFinal});
  m_tipsBg = tipsContent->gameObject->Find<UISprite>("bg");
}

void ZQ_LbTipsPanel::DisplayMainTips(const std::string& text) {
  REPLACEABLE(this, text);
  tipsContent->SetText(text);
  // The last tip's fade may have left the label transparent or be running still, so alpha and
  // tween both start afresh.
  tipsContent->SetAlpha(1);
  m_mainAlphaTween->Replay();
  tipsContent->SetVisible(true);
  m_tipsBg->SetWidth(PlateWidth(text));
}

void ZQ_LbTipsPanel::AddSubTips(const std::string& text, Vec3 position) {
  REPLACEABLE(this, text, position);
  GameObject& model = *tipsContent2->gameObject;
  const Ref<GameObject> tip = Clone(model);
  // The model is hidden in Start(), so its copy has to be switched on.
  tip->SetActive(true);
  tip->SetParent(model.Parent(), Keep::Local);
  tip->SetLocalPosition(position);
  tip->SetLocalScale(model.LocalScale());
  tip->Get<UILabel>()->SetText(text);
  tip->Find<UISprite>("bg")->SetWidth(PlateWidth(text));

  const Ref<AlphaTween> fade = AlphaTween::Begin(*tip, kSubTipFadeSeconds, 0);
  fade->delay = kSubTipRestSeconds;
  fade->finished.Add({this, &ZQ_LbTipsPanel::SubTipsFinal});
  PositionTween::Begin(*tip, kSubTipRestSeconds + kSubTipFadeSeconds, position + kSubTipRise);
  // SubTipsFinal() isn't told which tip has faded and takes the front one. That holds because the
  // tips all last equally long and so end in the order they were added; differing durations would
  // break it.
  m_queSubTips.push_back(tip);
}

void ZQ_LbTipsPanel::MainTipsFinal() {
  REPLACEABLE(this);
  tipsContent->SetVisible(false);
}

void ZQ_LbTipsPanel::SubTipsFinal() {
  REPLACEABLE(this);
  DestroyOldest(m_queSubTips);
}

void ZQ_LbTipsPanel::GrandsonTipsFinal() {
  REPLACEABLE(this);
  DestroyOldest(m_queGrandsonTips);
}

void ZQ_LbTipsPanel::GunStatusTipsFinal() {
  REPLACEABLE(this);
  DestroyOldest(m_queStatusTips);
}

void ZQ_LbTipsPanel::Update() {
  REPLACEABLE(this);
  // A cover tells of the wait itself.
  const bool waiting = !WaitCover::IsUp() && (ZQ_LbHttpMsgReq::GetReqMsgLongTime() || IsAnyPageSlow());
  // Nothing to do while the indicator already matches, which keeps the spinner from being
  // restarted each frame.
  if (waiting == tipsContent4->gameObject->ActiveSelf()) return;
  if (waiting) return ShowConnectTips();
  tipsContent4->SetVisible(false);
  CancelLater(&ZQ_LbTipsPanel::Circle);
}

void ZQ_LbTipsPanel::ShowConnectTips() {
  REPLACEABLE(this);
  tipsContent4->SetVisible(true);
  // A second call while the spinner turns must not add another repeat, which would speed it up.
  if (!IsPending(&ZQ_LbTipsPanel::Circle)) Repeat(&ZQ_LbTipsPanel::Circle, kSpinnerStepSeconds, kSpinnerStepSeconds);
}

void ZQ_LbTipsPanel::Circle() {
  REPLACEABLE(this);
  circle_spr->gameObject->Rotate(kSpinnerStep);
}
