#include "engine/widgets/UIDrawCall.h"

#include "engine/widgets/UIPanel.h"

namespace {

void CollectWidgets(const GameObject& object, std::vector<Ref<UIWidget>>& widgets) {
  for (const Ref<UIWidget>& widget : object.GetAll<UIWidget>()) {
    if (widget->IsActiveAndEnabled()) widgets.push_back(widget);
  }
  for (int i = 0; i < object.ChildCount(); ++i) {
    const GameObject& child = *object.Child(i);
    // A child with a panel of its own is left out with all below it. Only children are tested,
    // since the walk starts on the object of a panel and would else end there.
    if (child.ActiveSelf() && !child.Get<UIPanel>()) CollectWidgets(child, widgets);
  }
}

}  // namespace

UIDrawCalls& UIDrawCalls::Of(UIPanel& panel) { return *panel.gameObject->GetOrAdd<UIDrawCalls>(); }

Ref<UIDrawCall> UIDrawCalls::Current(UIWidget& widget) {
  const Ref<UIPanel> panel = widget.gameObject->GetAbove<UIPanel>();
  if (!panel) return nullptr;
  UIDrawCalls& all = Of(*panel);
  all.Assign();
  const auto found = std::ranges::find(all.calls_, &widget, [](const auto& call) { return call->widget.Get(); });
  return found == all.calls_.end() ? nullptr : found->get();
}

void UIDrawCalls::Assign() {
  std::vector<Ref<UIWidget>> widgets;
  CollectWidgets(*gameObject, widgets);
  // Stable, so widgets of equal depth stay in hierarchy order: with depths 2, 1, 1 the second
  // comes first, then the third, then the first.
  std::ranges::stable_sort(widgets, {}, [](const Ref<UIWidget>& widget) { return widget->Depth(); });
  Renew(widgets);

  int queue = startingRenderQueue;
  for (const auto& call : calls_) {
    if (const Ref<UIStandIn> standIn = call->widget.As<UIStandIn>()) standIn->SetDrawCall(call.get());
    call->renderQueue = queue++;
    call->onRenderQueueChanged(call->renderQueue);
  }
}

// A widget that stays keeps its draw call.
void UIDrawCalls::Renew(const std::vector<Ref<UIWidget>>& widgets) {
  Calls old = std::exchange(calls_, {});
  for (const Ref<UIWidget>& widget : widgets) {
    // A call that was taken over leaves a null behind in `old`, hence the test before its widget
    // is read.
    const auto kept = std::ranges::find_if(old, [&](const auto& call) { return call && call->widget == widget.Get(); });
    calls_.push_back(kept == old.end() ? std::make_unique<UIDrawCall>() : std::move(*kept));
    calls_.back()->widget = widget;
  }
  for (const auto& call : old) {
    if (!call) continue;
    // A widget that has moved to another panel may have its new draw call already.
    const Ref<UIStandIn> standIn = call->widget.As<UIStandIn>();
    if (!standIn || standIn->DrawCall() != call.get()) continue;
    call->onDestroyed();
    standIn->SetDrawCall(nullptr);
  }
}

void UIDrawCalls::LayoutUpdate() {
  // The exchange stands first, so that a request is used up even while listeners keep this
  // running.
  if (!std::exchange(wanted_, false) && onDrawCallChange.Empty()) return;
  Assign();
  std::vector<Ref<UIDrawCall>> calls;
  for (const auto& call : calls_) calls.push_back(call.get());
  onDrawCallChange(startingRenderQueue, calls);
}

void UIStandIn::SetDrawCall(Ref<UIDrawCall> call) {
  if (std::exchange(drawCall_, call).Get() != call.Get()) onDrawCallChanged(call);
}

void UIStandIn::SetMainTexture(const std::shared_ptr<Texture>&) {
  throw std::logic_error(TypeName(typeid(*this)) + " has no mainTexture setter");
}

void UIStandIn::OnDisable() {
  UIWidget::OnDisable();
  SetDrawCall(nullptr);
}

void UIStandIn::Update() {
  OnUpdate();
  if (const Ref<UIPanel> panel = gameObject->GetAbove<UIPanel>()) UIDrawCalls::Of(*panel).AssignThisFrame();
}
