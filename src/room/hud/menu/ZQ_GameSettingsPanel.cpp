/*
 * Shows the room's stored settings and passes each change on at once. ShowPanel copies the global
 * values into the sliders and marks, while the slider callbacks and OnClick carry the player's
 * changes the other way. The marks are redrawn from the globals and not from the button pressed,
 * so they show what was really stored.
 */
#include "room/hud/menu/ZQ_GameSettingsPanel.h"

#include "app/sound/Volumes.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UISlider.h"
#include "ui/kit/PanelSounds.h"

namespace {

using Global = ZQ_GlobalData;

constexpr float kOpeningSeconds = 0.3f;

void MoveDown(GameObject& row, float distance) { row.SetLocalPosition(row.LocalPosition() - Vec3(0, distance, 0)); }

void Mark(UISprite& onMark, UISprite& offMark, bool on) {
  onMark.SetVisible(on);
  offMark.SetVisible(!on);
}

}  // namespace

void ZQ_GameSettingsPanel::Start() {
  REPLACEABLE(this);
  if (!StartOnce(Grow{kOpeningSeconds}, Fade{kOpeningSeconds})) return;
  // Without the chat row the other two move down, by 30 and 60. The moves are relative, so they
  // rely on StartOnce letting this part run a single time.
  if (Global::canChat == 0) {
    MoveDown(*eff_icon->gameObject, 30);
    MoveDown(*bull_icon->gameObject, 60);
    chat_icon->SetVisible(false);
  }
  Slider_Sound->onChange.Add({this, &ZQ_GameSettingsPanel::changeSound});
  Slider_Music->onChange.Add({this, &ZQ_GameSettingsPanel::changMusic});
}

void ZQ_GameSettingsPanel::ShowPanel() {
  REPLACEABLE(this);
  Slider_Sound->SetValue(Global::g_f2DEffVolum);
  Slider_Music->SetValue(Global::g_fBgVolum);
  MarkChoices();
  EnterScene();
  PlayPanelOpenSound();
}

void ZQ_GameSettingsPanel::MarkChoices() {
  Mark(*eff_open_spr, *eff_close_spr, Global::GetQualityIsMagnificent());
  Mark(*bull_open_spr, *bull_close_spr, Global::GetGameBullIsvisible() == 1);
  Mark(*chat_open_spr, *chat_close_spr, Global::GetGameChatsvisible() == 1);
}

void ZQ_GameSettingsPanel::HidePanel() {
  REPLACEABLE(this);
  LeaveScene();
  PlayPanelCloseSound();
}

void ZQ_GameSettingsPanel::changeSound() {
  REPLACEABLE(this);
  ApplyEffectVolume(Slider_Sound->GetValue());
}

void ZQ_GameSettingsPanel::changMusic() {
  REPLACEABLE(this);
  ApplyMusicVolume(Slider_Music->GetValue());
}

void ZQ_GameSettingsPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  PlayButtonSound();
  // Saving hangs on this button and not on HidePanel, so hiding the panel from elsewhere doesn't
  // save.
  if (go.Is(close_btn)) {
    Global::saveSoundNum();
    return HidePanel();
  }
  // Either button of a pair gets past the test, and the comparison with the open one then gives
  // the new value: true for open, false for close.
  if (go.Is(eff_open_btn) || go.Is(eff_close_btn)) Global::SetQualityIsMagnificent(go.Is(eff_open_btn));
  if (go.Is(bull_open_btn) || go.Is(bull_close_btn)) Global::SetGameBullIsvisible(go.Is(bull_open_btn));
  if (go.Is(chat_open_btn) || go.Is(chat_close_btn)) Global::SetGameChatsvisible(go.Is(chat_open_btn));
  MarkChoices();
}
