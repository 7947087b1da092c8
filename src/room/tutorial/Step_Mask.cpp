/*
 * Puts a clickable area at a given place and waits until it is pressed. Init places the area and
 * stores the callback, and Guide waits for isClicked. OnClickGo raises that flag and calls back,
 * while OnClick raises it without a callback.
 */
#include "room/tutorial/Step_Mask.h"

#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UITexture.h"
#include "room/tutorial/GuidePanels.h"

namespace Kelvaro::Common::GuidanceSystem {

Ref<Step_Mask> Step_Mask::Init(Rect rect, MessageCallBack callBack) {
  REPLACEABLE(rect, callBack);
  const Ref<Step_Mask> panel = tutorial::MakePanel<Step_Mask>(_prefabObj, "NewUserGuide_GuideClickPanel_prefab");
  panel->SetRect(rect, true);
  panel->ClickCallBack = callBack;
  return panel;
}

void Step_Mask::InitPanelFiled() {
  REPLACEABLE(this);
  clickRectTex = gameObject->Find<UITexture>("ClickRect_Tex");
  clickBtnTex = gameObject->Find<UITexture>("ClickRect_Tex/ClickBtn_Tex");
}

std::vector<Ref<GameObject>> Step_Mask::GetBindUIEventObj() {
  REPLACEABLE(this);
  return {clickBtnTex->gameObject};
}

void Step_Mask::SetRect(Rect rect, bool worldSpace) {
  REPLACEABLE(this, rect, worldSpace);
  // Kept even if the texture is missing, in which case nothing is moved or resized.
  clickRect = rect;
  if (!clickRectTex) return;
  const Vec3 place(rect.x, rect.y, 0);
  worldSpace ? clickRectTex->gameObject->SetPosition(place) : clickRectTex->gameObject->SetLocalPosition(place);
  // Sizes are cut to whole units, not rounded: a width of 120.9 becomes 120.
  clickRectTex->SetSize(static_cast<int>(rect.width), static_cast<int>(rect.height));
}

Routine Step_Mask::ShowPanel() { return tutorial::Enter(this); }
Routine Step_Mask::WaitClose() { return tutorial::Leave(this); }

Routine Step_Mask::Guide() {
  // Forgets earlier clicks, so each call needs a fresh one and the same mask can be used again.
  isClicked = false;
  co_await Wait::Until([this] { return isClicked; });
}

void Step_Mask::OnClickGo(GameObject& go) {
  REPLACEABLE(this, go);
  // Until Guide resets the flag, further clicks are ignored, so a double click calls back once.
  if (isClicked || !go.Is(clickBtnTex)) return;
  // Set before the callback runs, so a click arriving from within it is already ignored.
  isClicked = true;
  ClickCallBack();
}

void Step_Mask::OnClick(GameObject* go, bool state) {
  REPLACEABLE(this, go, state);
  isClicked |= state;
}

void Step_Mask::CloseGuide() {
  REPLACEABLE(this);
  UIEventRouter::AnyPress().Remove({this, &Step_Mask::OnClick});
  tutorial::Close(*this, _prefabObj);
}

void Step_Mask::JumpGuide() { REPLACEABLE(this); }

}  // namespace Kelvaro::Common::GuidanceSystem
