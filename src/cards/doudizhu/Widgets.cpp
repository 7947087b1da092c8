/*
 * Small helpers that keep the panels' handling of widgets alike.
 */
#include "cards/doudizhu/Widgets.h"

#include "app/sound/SoundManager.h"
#include "engine/input/BoxCollider.h"
#include "engine/motion/TweenGroup.h"

namespace KXDDZ {

Vec3 PlaceOf(const Component& widget) { return widget.gameObject->LocalPosition(); }

void SetTouchable(Component& widget, bool touchable) { widget.gameObject->Get<BoxCollider>()->SetEnabled(touchable); }

void Replay(TweenGroup& tweens, bool forward) {
  // Without the reset, tweens that have already run wouldn't start over.
  tweens.Reset();
  tweens.Play(forward);
}

int64_t NumberOn(const UILabel& label) { return str::TryParse<int64_t>(label.Text()).value_or(0); }

std::string AmountText(float amount) { return fmt::format("{:.7G}", amount); }

// The check also avoids dividing by zero. 3 of 4 gives 0.75; nothing caps the result, so 5 of 4
// gives 1.25.
float Share(int64_t part, int64_t whole) { return whole > 0 ? static_cast<float>(part) / whole : 1; }

void PlayMusic(const std::string& key) { SoundManager::GetInstance().PlayAudioItem(key, true); }

}  // namespace KXDDZ
