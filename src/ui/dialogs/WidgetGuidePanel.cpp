/*
 * Sets up a guide panel from the `WidgetPanelInfo` that its class declares, and destroys it on
 * closing. `Awake` finds that record by reflection, places the panel under the anchor of the
 * current game state, and binds its events. Closing leads to `OnAniPlayComplete`, either at once
 * or after the hide clip.
 */
#include "ui/dialogs/WidgetGuidePanel.h"

#include "app/TimerManager.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Log.h"
#include "engine/reflect/ClassInfo.h"
#include "engine/scene/Scene.h"
#include "ui/framework/WidgetManager.h"
#include "ui/framework/WidgetPanelInfo.h"

namespace {

// Searches the static fields of the panel's actual class and its lineage, and takes the first one
// whose type is `WidgetPanelInfo` or derived from it.
const WidgetPanelInfo* InfoOf(WidgetGuidePanel& panel) {
  for (const ClassInfo* type : Instance::Of(panel).type->Lineage()) {
    for (const FieldInfo& field : type->fields) {
      const ClassInfo* held = field.IsStatic() && field.type->kind == TypeKind::Record ? field.type->Class() : nullptr;
      if (held && held->IsA(typeid(WidgetPanelInfo))) return static_cast<const WidgetPanelInfo*>(field.staticAddress);
    }
  }
  return nullptr;
}

Ref<GameObject> AnchorOfGameState() {
  const GameState state = ZQ_GlobalData::GAME_STATE();
  if (state == GameState::None) return nullptr;
  if (state == GameState::Login) return Scene::Find("Anchor");
  const Ref<GameObject> center = Scene::Find("CenterAnchor");
  return center || state == GameState::Lobby ? center : Scene::Find("GameUI (Clone)");
}

}  // namespace

void WidgetGuidePanel::Awake() {
  const WidgetPanelInfo* info = InfoOf(*this);
  if (!info) return Log::Error("WidgetGuidePanel WidgetPanelInfo NULL Error:{}", TypeName(typeid(*this)));
  info->Place(*gameObject, AnchorOfGameState());
  SORT_ORDER = info->SortingOrder();
  // The subclass fills its fields before it is asked for the objects to bind.
  InitPanelFiled();
  for (const Ref<GameObject>& object : GetBindUIEventObj()) RegisterEvent(*object);
  WidgetBasePanel::Awake();
}

void WidgetGuidePanel::ClosePanel() {
  if (IsHiddenOrLeaving() || !HasHideClip()) return ClosePanelInstant();
  // `BeginLeaving` gives the delay until the panel is destroyed. A second close within it takes
  // the instant way above.
  TimerManager::GetInstance().AddEvent({this, &WidgetGuidePanel::OnAniPlayComplete}, BeginLeaving());
  WidgetManager::GetInstance().OnPanelHide(this);
}

void WidgetGuidePanel::OnAniPlayComplete() {
  m_status = ALREADY_LEAVE_SCREEN;
  // An instant close during the clip may have destroyed the object already.
  if (!IsGone()) gameObject->Destroy();
}
