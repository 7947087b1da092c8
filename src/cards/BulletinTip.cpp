/*
 * Runs a bulletin bar from a queue of texts. Update opens the bar once a text waits and the state
 * is closed, and the end of the opening tween starts the first text. From there the tweens drive
 * it: the end of each scroll asks CheckHasTxtShow for the next text, and an empty queue runs the
 * opening backwards. m_iTipState keeps Update from opening a bar that is already opening or open.
 */
#include "cards/BulletinTip.h"

#include "data/text/ZQ_GlobalMethod.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/UISprite.h"

namespace {

constexpr size_t kMostWaiting = 7;
constexpr size_t kCrowd = 5;  // from so many texts on they scroll faster
constexpr float kCalmSpeed = 90;
constexpr float kCrowdedSpeed = 140;
constexpr float kOpeningSeconds = 1;
const Vec3 kShutScale{1, 0, 0};
const Vec3 kOpenScale{1, 1, 0};

template <class Widget>
void BindIfEmpty(Ref<Widget>& field, const GameObject& root, std::string_view name) {
  if (!field) field = root.FindDeep(name)->Get<Widget>();
}

}  // namespace

void BulletinTip::Start() {
  REPLACEABLE(this);
  BindIfEmpty(container_tip, *gameObject, "container_tip");
  BindIfEmpty(spri_bg, *gameObject, "spri_bg");
  BindIfEmpty(lb_txt, *gameObject, "lb_txt");
  BindIfEmpty(panel_info, *gameObject, "panel_info");
  Shut();
}

void BulletinTip::AddBull(const std::string& txtBull) {
  REPLACEABLE(this, txtBull);
  if (m_listBullCache.size() < kMostWaiting) m_listBullCache.push_back(txtBull);
}

// Closes at once, without the reverse animation. The scroll tween is rewound and disabled here
// because Shut only deals with the scale.
void BulletinTip::CleanAllBull() {
  REPLACEABLE(this);
  m_listBullCache.clear();
  if (const auto scroll = lb_txt->gameObject->Get<PositionTween>()) {
    scroll->ResetToBeginning();
    scroll->SetEnabled(false);
  }
  Shut();
}

// The scale tween is disabled first, since one still running would go on scaling the bar after it
// has been shut.
void BulletinTip::Shut() {
  if (const auto opening = container_tip->gameObject->Get<ScaleTween>()) opening->SetEnabled(false);
  container_tip->gameObject->SetLocalScale(kShutScale);
  m_iTipState = kClosed;
}

void BulletinTip::Update() {
  REPLACEABLE(this);
  if (m_iTipState == kClosed && !m_listBullCache.empty() && MayOpen()) ShowTip();
}

void BulletinTip::ShowTip() {
  REPLACEABLE(this);
  lb_txt->SetText("");
  // Set before the tween starts, so that the next Update doesn't open the bar a second time.
  m_iTipState = kOpening;
  GameObject& bar = *container_tip->gameObject;
  bar.SetLocalScale(kShutScale);
  ScaleTween::Begin(bar, kOpeningSeconds, kOpenScale)->finished.Set({this, &BulletinTip::OnOpened});
}

void BulletinTip::OnOpened() {
  m_iTipState = kOpen;
  CheckHasTxtShow();
}

void BulletinTip::HideTip() {
  REPLACEABLE(this);
  const Ref<ScaleTween> opening = container_tip->gameObject->Get<ScaleTween>();
  if (!opening) return;
  // The tween that opened the bar is reused, so its end must now lead to Shut and no longer to
  // OnOpened.
  opening->finished.Set({this, &BulletinTip::Shut});
  opening->PlayReverse();
}

bool BulletinTip::CheckHasTxtShow() {
  REPLACEABLE(this);
  if (m_listBullCache.empty()) {
    // The state turns closed before the animation ends, so a bulletin that comes meanwhile can
    // open the bar again. A bar already closed isn't hidden twice.
    if (std::exchange(m_iTipState, kClosed) != kClosed) HideTip();
    return false;
  }
  ShowTxtAnim(m_listBullCache.front());
  // Erased only after the call above, which gets a reference to this very element.
  m_listBullCache.erase(m_listBullCache.begin());
  return true;
}

void BulletinTip::ShowTxtAnim(const std::string& txtBull) {
  REPLACEABLE(this, txtBull);
  float unusedDelay = 0;
  lb_txt->SetText(ZQ_GlobalMethod::ReplaceBull(txtBull, unusedDelay));
  // The text starts just right of the window and ends as far to the left, its middle being the
  // origin. A label 400 wide in a window 600 wide goes from 500 to -500.
  m_iStartPos = lb_txt->Width() / 2 + ToInt(panel_info->ViewSize().x) / 2;
  m_iEndPos = -m_iStartPos;
  m_fCurPos = m_iStartPos;

  GameObject& text = *lb_txt->gameObject;
  const float height = text.LocalPosition().y;
  // The text being shown is still in the queue here, so it counts towards the five. A distance of
  // 1000 takes about 11.1 seconds at the calm speed and 7.1 at the crowded one.
  const float speed = m_listBullCache.size() < kCrowd ? kCalmSpeed : kCrowdedSpeed;
  text.SetLocalPosition({m_iStartPos, height, 0});
  PositionTween::Begin(text, (m_iStartPos - m_iEndPos) / speed, {m_iEndPos, height, 0})
      ->finished.Set({this, &BulletinTip::OnTexAnimEnd});
}

void BulletinTip::OnTexAnimEnd() {
  REPLACEABLE(this);
  CheckHasTxtShow();
}
