/*
 * Shows a waiting line with a counter and optional moving dots. `Display` fills the labels, lays
 * them out and starts the repeating timers, `Countdown` each second and, with dots, `ShowWaitDot`
 * every 0.3 s. `Hide` cancels them, so a notice ends either there, without its callback, or in
 * `Countdown`, which hides it and then runs the callback.
 */
#include "ui/dialogs/ZQ_SimpleTipsPanel.h"

#include "engine/core/Log.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "ui/framework/PanelRecipe.h"
#include "ui/kit/Widgets.h"

namespace {

constexpr int kMostDots = 3;
constexpr double kDotSeconds = 0.3;
constexpr int kGapBeforeCounter = 20;
constexpr int kBackgroundMargins = 180;
constexpr int kWidestBackground = 1200;

}  // namespace

Ref<ZQ_SimpleTipsPanel> ZQ_SimpleTipsPanel::GetInstance() {
  REPLACEABLE();
  return PanelRecipe{.name = "ZQ_SimpleTipsPanel", .anchors = {"CenterAnchor"}}.Instance(m_instance);
}

void ZQ_SimpleTipsPanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanel::Start();
  Hide();
}

void ZQ_SimpleTipsPanel::Display(const std::string& content, SimpleTipsCallBack callBack, int timeOut,
                                 bool autoDotAni) {
  REPLACEABLE(this, content, callBack, timeOut, autoDotAni);
  if (timeOut < 1 || content.empty()) return Log::Error("SimpleTipsPanel Display error!");
  // The timers of an earlier notice would otherwise count this one down too.
  CancelAllLater();
  m_tipsOverCallBack = callBack;
  m_bAutoDotAni = autoDotAni;
  m_coutdown = timeOut;
  m_iDotCount = kMostDots - 1;  // so that the line is laid out with all of them
  ShowWaitDot();
  wait_lab->SetText(content);
  count_lab->SetText(m_coutdown);
  count_lab->SetVisible(true);
  wait_lab_dot->SetVisible(autoDotAni);
  LayOut();
  Repeat(&ZQ_SimpleTipsPanel::Countdown, 1, 1);
  if (autoDotAni) Repeat(&ZQ_SimpleTipsPanel::ShowWaitDot, kDotSeconds, kDotSeconds);
  SetVisible(true);
}

void ZQ_SimpleTipsPanel::LayOut() {
  // The labels must hold their texts by now, since their widths are measured. With text 200, dots
  // 30 and counter 40, `width` is 270 and `half` 145, which puts the text at -145, the dots at 55
  // and the counter at 125.
  const int width = wait_lab->Width() + (m_bAutoDotAni ? wait_lab_dot->Width() : 0) + count_lab->Width();
  wait_bg_spr->SetWidth(std::min(width + kBackgroundMargins, kWidestBackground));
  const int half = (width + kGapBeforeCounter) / 2;
  SetX(*wait_lab->gameObject, -half);
  if (m_bAutoDotAni) SetX(*wait_lab_dot->gameObject, wait_lab->Width() - half);
  SetX(*count_lab->gameObject, half - count_lab->Width() / 2);
}

void ZQ_SimpleTipsPanel::Hide() {
  REPLACEABLE(this);
  CancelAllLater();
  SetVisible(false);
}

void ZQ_SimpleTipsPanel::Countdown() {
  REPLACEABLE(this);
  if (m_coutdown > 0) return count_lab->SetText(--m_coutdown);
  // Hidden first, so that the callback can display a new notice that stays.
  Hide();
  m_tipsOverCallBack();
}

void ZQ_SimpleTipsPanel::ShowWaitDot() {
  REPLACEABLE(this);
  // Goes 1, 2, 3 and back to 1.
  if (m_bAutoDotAni) m_iDotCount = std::clamp(m_iDotCount, 0, kMostDots) % kMostDots + 1;
  wait_lab_dot->SetText(std::string(m_bAutoDotAni ? m_iDotCount : 0, '.'));
}
