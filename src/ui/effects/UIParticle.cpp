/*
 * Draws groups of renderers at one widget's depth by passing the widget's render queue on to their
 * materials. Init collects the renderers and forgets the queue; the draw call then reports its
 * queue through callbacks, and it is written to the whole list. Subclasses decide what is
 * collected and which sorting orders change. A separate component shrinks particle systems on
 * narrow screens.
 */
#include "ui/effects/UIParticle.h"

#include "engine/draw/Material.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/draw/Screen.h"
#include "engine/motion/clips/SkeletonPlayer.h"
#include "engine/widgets/UIPanel.h"
#include "ui/effects/UIParticle_Base.h"

void UIParticleGroup::OnEnable() {
  UIStandIn::OnEnable();
  Init();
}

void UIParticleGroup::OnUpdate() {
  if (mBDirty) Init();
}

void UIParticleGroup::Init() {
  mBDirty = false;
  renderList = Collect();
  for (const Ref<Renderer>& renderer : renderList) {
    // An adapter keeps its renderer: its controller is about to replace this widget.
    if (!renderer->host.As<UIParticle_Base>()) renderer->host = this;
  }
  // Forgetting the queue makes the next update hand it out again, to the new renderers too.
  renderQueue = kNoQueue;
  onDrawCallChanged = {this, &UIParticleGroup::OnDrawCallChanged};
}

void UIParticleGroup::OnDrawCallChanged(Ref<UIDrawCall> call) {
  if (call) {
    call->onRenderQueueChanged = {this, &UIParticleGroup::OnRenderQueueChanged};
  } else {
    // Forgotten, so that the next draw call's queue is written even if the number is the same.
    renderQueue = kNoQueue;
  }
}

void UIParticleGroup::OnRenderQueueChanged(int queue) {
  if (queue == renderQueue) return;
  BeforeQueueChange();
  renderQueue = queue;
  WriteQueue();
}

void UIParticleGroup::ShareMaterial(bool share) {
  // Without the test for kNoQueue, -1 would be written into the materials as their queue.
  if (std::exchange(isShareMaterial, share) != share && renderQueue != kNoQueue) WriteQueue();
}

void UIParticleGroup::WriteQueue() {
  for (const Ref<Renderer>& renderer : renderList) {
    if (const auto material = renderer ? MaterialOf(*renderer) : nullptr) material->renderQueue = renderQueue;
  }
}

std::shared_ptr<Material> UIParticleGroup::MaterialOf(Renderer& renderer) const {
  return isShareMaterial ? renderer.material : renderer.OwnMaterial();
}

std::shared_ptr<Material> UIParticleGroup::GetMaterial() {
  return !renderList.empty() && renderList[0] ? MaterialOf(*renderList[0]) : nullptr;
}

Ref<UIParticle> UIParticle::Begin(GameObject& obj, bool isShareMaterial) {
  const Ref<UIParticle> widget = obj.GetOrAdd<UIParticle>();
  widget->isShareMaterial = isShareMaterial;
  return widget;
}

std::vector<Ref<Renderer>> UIParticle::Collect() {
  bIsSkeleton = gameObject->Get<SkeletonPlayer>();
  std::vector<Ref<Renderer>> found = gameObject->GetAllBelow<Renderer>();
  // A renderer on another object that has a UIParticle of its own is left to that widget.
  std::erase_if(found, [this](const Ref<Renderer>& renderer) {
    return renderer->gameObject != gameObject && renderer->gameObject->Get<UIParticle>();
  });
  return found;
}

void UIParticle::BeforeQueueChange() {
  // A figure's pictures are ranked by their own sorting orders, so neither those nor the amount
  // that GuestState subtracts is touched.
  if (bIsSkeleton) return;
  const Ref<UIPanel> panel = gameObject->Parent() ? gameObject->Parent()->GetAbove<UIPanel>() : nullptr;
  if (!panel) Log::Error("UIParticle Can Not Find UIPanel");
  sortingOrder = panel ? panel->sortingOrder : 0;
  for (const Ref<Renderer>& renderer : renderList) {
    if (!renderer) continue;
    const Ref<UIParticleSortOrder> own = renderer->gameObject->Get<UIParticleSortOrder>();
    if (!own || own->autoChangeSortOrder) renderer->sortingOrder = sortingOrder;
  }
}

// A renderer with the panel's sorting order stands at the widget's own depth.
DrawState UIParticle::GuestState() const {
  DrawState state = UIParticleGroup::GuestState();
  // With a panel order of 20, a renderer at 20 adds no depth, and one kept at 23 by
  // UIParticleSortOrder stands 3 above the widget.
  state.key.depth -= sortingOrder;
  return state;
}

std::vector<Ref<Renderer>> UI3DParticle::Collect() {
  return isInfectChildren ? gameObject->GetAllBelow<Renderer>(Search::All) : gameObject->GetAll<Renderer>();
}

std::vector<Ref<Renderer>> UIParticleNew::Collect() {
  const std::vector<Ref<Renderer>> found = UI3DParticle::Collect();
  if (!isChangeSortOrder) return found;
  // Written while collecting, so a changed iNewSortOrder takes effect at the next Init, which
  // setting mBDirty brings about.
  for (const Ref<Renderer>& renderer : found) renderer->sortingOrder = iNewSortOrder;
  return found;
}

void UIParticleScale::Awake() {
  for (const Ref<ParticleSystem>& system : gameObject->GetAllBelow<ParticleSystem>(Search::All)) {
    scaleDatas.push_back({system->gameObject, system->gameObject->LocalScale()});
  }
}

void UIParticleScale::SetScale() {
  // The design's 1280 / 720 is 1.78. A 1024 x 768 screen has 1.33, so the share is 0.75; a wider
  // screen is held at 1. Starting from beginScale lets SetScale run again without shrinking twice.
  const float share = std::min(1.f, Screen::Aspect() / (designWidth / designHeight));
  for (const auto& [object, beginScale] : scaleDatas) {
    if (object) object->SetLocalScale(beginScale * share);
  }
}
