/*
 * Lets the player choose one of six portraits, with a light on the chosen one. Start collects
 * icons and lights in the same order, so one slot number serves both lists. Display lights the
 * current portrait, a press on an icon only moves the light, and confirming sends the choice that
 * curLightIndex holds.
 */
#include "lobby/account/ZQ_LbChooseImagePanel.h"

#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "lobby/scene/Lobby.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "requests/ZQ_LbHttpMsgReq.h"

using namespace lobby;

namespace {

constexpr int kSlots = 6;

// Turns a slot into its portrait's type, and a type into its slot.
int InOtherRow(int place) { return (place + kSlots / 2) % kSlots; }

}  // namespace

void ZQ_LbChooseImagePanel::Start() {
  REPLACEABLE(this);
  if (!StartOnce(Grow{0.2f, kLinear, 0.01f}, Fade{0.2f})) return;
  for (int number = 1; number <= kSlots; ++number) {
    const Ref<GameObject> icon = gameObject->FindDeep(fmt::format("ChooseImageSpr{}", number));
    icons.push_back(icon->Get<UISprite>());
    AddClick(icon);
    lights.push_back(gameObject->Find<UISprite>(fmt::format("download_panel/icon{}/light_spr", number)));
  }
  Light(kNoSlot);
  SetVisible(false);
}

void ZQ_LbChooseImagePanel::Display() {
  REPLACEABLE(this);
  reflashIcons();
  EnterScene();
}

void ZQ_LbChooseImagePanel::Hide() {
  REPLACEABLE(this);
  LeaveScene();
}

void ZQ_LbChooseImagePanel::reflashIcons() {
  REPLACEABLE(this);
  const int type = Player().m_iGender;
  // The rows are swapped: type 0 lights slot (0 + 3) % 6 = 3, and type 4 slot 1. A type out of
  // range lights none.
  Light(type >= 0 && type < kSlots ? InOtherRow(type) : kNoSlot);
}

void ZQ_LbChooseImagePanel::Light(int slot) {
  curLightIndex = slot;
  for (int i = 0; i < std::ssize(lights); ++i) lights[i]->SetVisible(i == slot);
}

void ZQ_LbChooseImagePanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(btn_confirm)) SendChoice();
  // Leaving by the exit button sends nothing.
  if (pressed.Is(btn_confirm) || pressed.Is(exit_go)) return Hide();
  for (int slot = 0; slot < std::ssize(icons); ++slot) {
    if (pressed.Is(icons[slot])) Light(slot);
  }
}

void ZQ_LbChooseImagePanel::SendChoice() const {
  if (curLightIndex == kNoSlot) return;
  const int type = InOtherRow(curLightIndex);
  // An unchanged portrait needs no request.
  if (type != Player().m_iGender) ZQ_LbHttpMsgReq::SendChangeIconReq(type);
}
