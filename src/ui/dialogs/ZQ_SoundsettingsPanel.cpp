/*
 * Runs two sliders whose knob places and volumes convert into each other. Opening places the knobs
 * from the current volumes. A press on a track or a drag takes the pointer's place, moves the knob
 * there and applies the volume that `PlaceKnob` returns. Both sliders share the same geometry.
 */
#include "ui/dialogs/ZQ_SoundsettingsPanel.h"

#include "app/sound/Volumes.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "ui/framework/PanelRecipe.h"
#include "ui/kit/PanelSounds.h"
#include "ui/kit/Widgets.h"

namespace {

// Places along a slider.
constexpr int kBarStart = 50;
constexpr int kLeftEnd = 80;
constexpr int kRightEnd = 300;
constexpr float kFullVolumeTravel = 250;  // longer than the track, so the right end is 0.88

// Half volume gives 125 + 80 = 205; full volume gives 330, which `PlaceKnob` holds at 300.
int PlaceOf(float volume) { return static_cast<int>(Clamp01(volume) * kFullVolumeTravel) + kLeftEnd; }

// Measured in the knob's parent, the space in which the knob is placed.
int PlaceUnderPointer(const UIButton& knob) { return ToInt(UIEventRouter::PointerIn(*knob.gameObject->Parent()).x); }

// Place 205 gives a bar 155 wide and the volume 125 / 250 = 0.5. Anything left of 80 gives 0, with
// the bar still 30 wide.
float PlaceKnob(UIButton& knob, UISprite& bar, int place) {
  const int x = std::clamp(place, kLeftEnd, kRightEnd);
  SetX(*knob.gameObject, x);
  bar.SetWidth(x - kBarStart);
  return (x - kLeftEnd) / kFullVolumeTravel;
}

}  // namespace

Ref<ZQ_SoundsettingsPanel> ZQ_SoundsettingsPanel::GetInstance() {
  REPLACEABLE();
  return PanelRecipe{"ZQ_SoundsettingsPanel", -300, {"Anchor"}}.Instance(m_instance);
}

void ZQ_SoundsettingsPanel::Start() {
  REPLACEABLE(this);
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  Hide();
}

void ZQ_SoundsettingsPanel::showPanel() {
  REPLACEABLE(this);
  Show();
  // The returned volumes are ignored, so merely opening the panel does not lower a volume of 1 to
  // 0.88.
  setSoundPos(PlaceOf(ZQ_GlobalData::g_f2DEffVolum));
  setMusicPos(PlaceOf(ZQ_GlobalData::g_fBgVolum));
  PlayPanelOpenSound();
}

float ZQ_SoundsettingsPanel::setSoundPos(int targetPos) {
  REPLACEABLE(this, targetPos);
  return PlaceKnob(*sound_btn, *sound_bar, targetPos);
}

float ZQ_SoundsettingsPanel::setMusicPos(int targetPos) {
  REPLACEABLE(this, targetPos);
  return PlaceKnob(*music_btn, *music_bar, targetPos);
}

void ZQ_SoundsettingsPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(confirm_btn)) {
    PlayButtonSound();
    Hide();
    ZQ_GlobalData::saveSoundNum();
    PlayPanelCloseSound();
  } else if (pressed.Is(sound_btn) || pressed.Is(music_btn)) {
    PlayButtonSound();
  } else if (pressed.Is(musicbar_spr)) {
    ApplyMusicVolume(setMusicPos(PlaceUnderPointer(*music_btn)));
    PlayButtonSound();
  } else if (pressed.Is(soundbar_spr)) {
    ApplyEffectVolume(setSoundPos(PlaceUnderPointer(*sound_btn)));
    PlayButtonSound();
  }
}

void ZQ_SoundsettingsPanel::OnDrag(GameObject& object, Vec2 delta) {
  REPLACEABLE(this, object, delta);
  // Uses the pointer's place rather than `delta`, so a drag beyond an end stays clamped and picks
  // up again where the pointer comes back.
  if (object.Is(sound_btn) || object.Is(soundbar_spr)) ApplyEffectVolume(setSoundPos(PlaceUnderPointer(*sound_btn)));
  if (object.Is(music_btn) || object.Is(musicbar_spr)) ApplyMusicVolume(setMusicPos(PlaceUnderPointer(*music_btn)));
}
