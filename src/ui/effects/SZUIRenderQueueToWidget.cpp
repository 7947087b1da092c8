/*
 * Gives renderers a render queue relative to the draw call of a widget, and makes them take their
 * drawing state from that widget. A sorter enters itself in the `UIPanelSorters` beside its panel,
 * at the start or in a later frame while it has no panel. `updateUISort` then goes through the
 * list, and each sorter finds its widget and passes queue and host on to its renderers. Two plain
 * components at the end set a fixed queue on a material.
 */
#include "ui/effects/SZUIRenderQueueToWidget.h"

#include "engine/draw/Material.h"
#include "engine/draw/Renderer.h"
#include "engine/widgets/UIDrawCall.h"
#include "engine/widgets/UIPanel.h"

namespace {

void SetQueue(const std::shared_ptr<Material>& material, int queue) {
  if (material) material->renderQueue = queue;
}

}  // namespace

// A renderer adds 1 to the offset of its host.
DrawState SZUIRenderQueueToWidget::Place::GuestState() const {
  // Without a widget the guests are fully transparent.
  if (!widget) return {.alpha = 0};
  DrawState state = widget->GuestState();
  // The renderer's own 1 is taken off beforehand: an offset of -1 changes the key by -2, and the
  // renderer brings it back to -1.
  state.key.offset += offset - 1;
  return state;
}

void SZUIRenderQueueToWidget::Register() {
  // Gathered at registration, so renderers added below later aren't sorted until the sorter
  // registers again.
  m_lisComponentRender = gameObject->GetAllBelow<Renderer>();
  m_bGetParentWidget = false;
  panel = gameObject->GetAbove<UIPanel>();
  if (panel) UIPanelSorters::Of(*panel).addUISort(*this);
}

void SZUIRenderQueueToWidget::Update() {
  if (!panel) Register();
}

void SZUIRenderQueueToWidget::OnDestroy() {
  if (const auto sorters = panel ? panel->gameObject->Get<UIPanelSorters>() : nullptr) sorters->removeUISort(*this);
}

void SZUIRenderQueueToWidget::UpdateSortUI() {
  if (!gameObject->ActiveSelf()) return;
  GetParentWidget();
  if (!IsInfectChildren) return SetRenerQueue(gameObject->Get<Renderer>());
  for (const Ref<Renderer>& renderer : m_lisComponentRender) SetRenerQueue(renderer);
}

void SZUIRenderQueueToWidget::GetParentWidget() {
  // One search for each registration: a widget that is already set is kept, and a failed search
  // isn't repeated until `Register` clears the flag.
  if (widget || std::exchange(m_bGetParentWidget, true)) return;
  for (GameObject* object = gameObject; object; object = object->Parent()) {
    widget = object->Get<UIWidget>();
    if (widget && UIDrawCalls::Current(*widget)) return;
  }
}

void SZUIRenderQueueToWidget::SetRenerQueue(Ref<Renderer> r) {
  const Ref<UIDrawCall> call = widget && r ? UIDrawCalls::Current(*widget) : nullptr;
  // A draw call at 3000 with an offset of -1 gives 2999. With no widget, renderer or draw call the
  // result is 0, and the renderer is left as it was.
  const int queue = call ? call->renderQueue + rendererQOffset : 0;
  if (queue < 1) return;
  SetQueue(IsChangeShareMaterial ? r->material : r->OwnMaterial(), queue);
  place_->widget = widget;
  place_->offset = rendererQOffset;
  r->host = place_.get();
}

UIPanelSorters& UIPanelSorters::Of(UIPanel& panel) { return *panel.gameObject->GetOrAdd<UIPanelSorters>(); }

void UIPanelSorters::addUISort(SZUIRenderQueueToWidget& uiSort) {
  // `Register` can run more than once, and a second entry would sort the same renderers twice.
  if (std::count(container.begin(), container.end(), &uiSort) == 0) container.push_back(&uiSort);
}

void UIPanelSorters::removeUISort(SZUIRenderQueueToWidget& uiSort) { std::erase(container, &uiSort); }

void UIPanelSorters::updateUISort() {
  // Walks a copy, so that a sorter entered or removed on the way can't upset the loop.
  for (const Ref<SZUIRenderQueueToWidget>& sorter : std::vector(container)) {
    if (sorter) sorter->UpdateSortUI();
  }
}

void RenderQueueChange::queueValue(int queue) {
  // The material is touched only when the number changes; setting the same one again doesn't
  // restore a queue that was altered elsewhere.
  if (std::exchange(m_iQueueValue, queue) != queue) SetQueue(material, queue);
}

void RenderQueueChange::Awake() { SetQueue(material, m_iQueueValue); }

void ZQ_RenderQueueChange::Awake() { SetQueue(material, queueValue); }
