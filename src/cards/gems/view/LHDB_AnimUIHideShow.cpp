/*
 * Slides two groups of controls out of view and back, and switches the board's alpha with them.
 * The way back relies on the tweens that hiding left on the objects, so showing has an effect only
 * after hiding, and m_iState keeps the two in turn.
 */
#include "cards/gems/view/LHDB_AnimUIHideShow.h"

#include "engine/motion/WidgetTween.h"
#include "engine/widgets/UIWidget.h"

namespace {

constexpr float kOffScreen = 1200;
constexpr float kSlideSeconds = 0.3f;

void SlideTo(const std::vector<Ref<GameObject>>& group, float x) {
  for (const Ref<GameObject>& object : group) {
    // Height and depth are kept, so the object moves sideways only.
    const Vec3 place = object->LocalPosition();
    PositionTween::Begin(*object, kSlideSeconds, {x, place.y, place.z});
  }
}

void SlideBack(const std::vector<Ref<GameObject>>& group) {
  for (const Ref<GameObject>& object : group) {
    // The tween remembers where the object came from; that place is stored nowhere else here.
    if (const Ref<PositionTween> slide = object->Get<PositionTween>()) slide->PlayReverse();
  }
}

}  // namespace

void LHDB_AnimUIHideShow::StartHideAnim() {
  // A second hide would start new slides from wherever the controls are by then, and their home
  // places would be lost.
  if (std::exchange(m_iState, kHidden) == kHidden) return;
  m_listMoveRight = {wdt_top_left, btn_start, btn_cancel_guaji, btn_guaji, btn_guaji_z, lhdb_BetMoneyList};
  m_listMoveLeft = {wdt_win_record, wdt_money, btn_big_win};
  SlideTo(m_listMoveRight, kOffScreen);
  SlideTo(m_listMoveLeft, -kOffScreen);
  SetBoardAlpha(0);
}

void LHDB_AnimUIHideShow::StartShowAnim() {
  if (std::exchange(m_iState, kShown) == kShown) return;
  SlideBack(m_listMoveRight);
  SlideBack(m_listMoveLeft);
  SetBoardAlpha(1);
}

void LHDB_AnimUIHideShow::SetBoardAlpha(float alpha) {
  wdt_ore->Get<UIWidget>()->SetAlpha(alpha);
  wdt_stone->Get<UIWidget>()->SetAlpha(alpha);
}
