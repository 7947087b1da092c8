/*
 * Finds the renderers of an effect, gives each particle system, jointed figure or plain renderer
 * an adapter widget, and spreads the adapters over consecutive depths. Init runs the chain of
 * panel, scan, attaching, sorting and depths, and Update repeats it until it has succeeded. After
 * that, Update passes on changes of depth and stencil. The adapters hold borrowed materials, which
 * are given back when the controller is destroyed.
 */
#include "ui/effects/UIEffectController.h"

#include "engine/draw/ParticleSystem.h"
#include "engine/host/Preferences.h"
#include "engine/motion/clips/SkeletonPlayer.h"
#include "engine/widgets/UIPanel.h"
#include "ui/effects/UIParticle.h"

namespace {

// An adapter left from an earlier scan is reused. Restoring it first puts the renderer's own
// material back, which the coming take-over must read, and clears the state that would make a
// second Init refuse.
template <class Adapter>
Ref<Adapter> RestoredAdapterOn(GameObject& object) {
  const Ref<Adapter> adapter = object.GetOrAdd<Adapter>();
  adapter->Restore();
  return adapter;
}

}  // namespace

UIEffectController::DepthList::DepthList(int depth, const std::vector<Ref<UIParticle_Base>>& adapters)
    : UIParticles(adapters) {
  Depth(depth);
}

void UIEffectController::DepthList::Depth(int depth) {
  m_depth = depth;
  ApplyDepth();
}

int UIEffectController::DepthList::GetOriginRenderQueue() const {
  return !UIParticles.empty() && UIParticles[0] ? UIParticles[0]->OriginRenderQueue : UIParticle_Base::kDefaultQueue;
}

void UIEffectController::DepthList::ApplyDepth() const {
  for (const Ref<UIParticle_Base>& adapter : UIParticles) {
    if (adapter) adapter->SetDepth(m_depth);
  }
}

bool UIEffectController::DepthList::CheckParticleExits() {
  std::erase(UIParticles, nullptr);
  return !UIParticles.empty();
}

void UIEffectController::Init() {
  // Cleared first, so that each early return leaves the retry to Update.
  m_isInit = false;
  if (GetUIPanelFromParent()) return;
  if (auto found = GetAllRender(); !found.empty()) m_renderers = std::move(found);
  if (m_renderers.empty()) return;

  m_uiParticleDepthList.clear();
  for (const Ref<Renderer>& renderer : m_renderers) {
    if (!renderer) continue;
    // A figure's pictures keep their sorting orders, which rank them among themselves. The others
    // get the panel's, which their adapter subtracts again.
    if (!SkeletonOf(*renderer)) renderer->sortingOrder = m_widgetPanel->sortingOrder;
    AttachUIParticle(*renderer);
  }
  SortUiParticleListByRenderQueue();
  RefreshEffectDepth(Depth);
  m_isInit = true;
}

bool UIEffectController::GetUIPanelFromParent() {
  m_widgetPanel = gameObject->GetAbove<UIPanel>();
  return !m_widgetPanel;
}

std::vector<Ref<Renderer>> UIEffectController::GetAllRender() const {
  std::vector<Ref<Renderer>> list;
  GetRenders(*gameObject, list);
  // Unlike a child's, the root's own renderer is taken even if a widget stands beside it, such as
  // the older UIParticle that OnEnable replaces.
  if (const Ref<Renderer> own = gameObject->Get<Renderer>()) list.push_back(own);
  return list;
}

void UIEffectController::GetRenders(const GameObject& parent, std::vector<Ref<Renderer>>& list) {
  for (const Ref<GameObject>& child : parent.Children()) {
    if (child->Get<UIEffectController>()) continue;
    GetRenders(*child, list);
    const Ref<UIWidget> widget = child->Get<UIWidget>();
    const Ref<Renderer> renderer = child->Get<Renderer>();
    // Adapters are widgets too. Without the exception, a second scan would miss the renderers that
    // the first one adapted.
    if (renderer && (!widget || widget.As<UIParticle_Base>())) list.push_back(renderer);
  }
}

// The figure within the effect of which it is a picture, if any.
Ref<SkeletonPlayer> UIEffectController::SkeletonOf(const Renderer& renderer) const {
  if (dynamic_cast<const ParticleSystem*>(&renderer)) return nullptr;
  const Ref<SkeletonPlayer> skeleton = renderer.gameObject->GetAbove<SkeletonPlayer>();
  // An effect may itself hang below a figure; that figure isn't part of it.
  return skeleton && skeleton->gameObject->IsBelow(*gameObject) ? skeleton : nullptr;
}

void UIEffectController::AttachUIParticle(Renderer& renderer) {
  const Ref<UIParticle_Base> adapter = Adapt(renderer);
  if (!adapter) return Log::Error("UI Effect controller Error => UIParticle is null!");
  // Comes after Adapt, because the base adapter drops stencil values while it holds no material.
  adapter->EnableStencilTest(StencilValue, StencilComparison);
  File(adapter);
}

Ref<UIParticle_Base> UIEffectController::Adapt(Renderer& renderer) const {
  if (renderer.IsGone()) return nullptr;
  const bool originMode = Preferences::GetString("develop_particle_env", "False") == "True";
  if (auto* system = dynamic_cast<ParticleSystem*>(&renderer)) {
    const auto adapter = RestoredAdapterOn<UIParticle_ParticleSystem>(*renderer.gameObject);
    adapter->Init(*system, originMode, 0);
    return adapter;
  }
  // The parts of a figure all lead to one adapter on the figure's object. It is restored and set
  // up again for each part, and File keeps it from being listed twice.
  if (const Ref<SkeletonPlayer> skeleton = SkeletonOf(renderer)) {
    const auto adapter = RestoredAdapterOn<UIParticle_Skeleton>(*skeleton->gameObject);
    adapter->Init(*skeleton, originMode);
    // Has to follow Init, which sets a minimal size of its own.
    if (Width > 0 || Height > 0) adapter->SetWidthAndHeight(Width, Height);
    return adapter;
  }
  const auto adapter = RestoredAdapterOn<UIParticle_Renderer>(*renderer.gameObject);
  adapter->Init(&renderer, originMode, 0);
  return adapter;
}

void UIEffectController::File(Ref<UIParticle_Base> adapter) {
  const auto group =
      std::ranges::find(m_uiParticleDepthList, adapter->OriginRenderQueue, &DepthList::GetOriginRenderQueue);
  if (group == m_uiParticleDepthList.end()) {
    m_uiParticleDepthList.push_back(DepthList(Depth, {adapter}));
  } else if (std::ranges::count(group->UIParticles, adapter.Get(), &Ref<UIParticle_Base>::Get) == 0) {
    group->UIParticles.push_back(adapter);
  }
}

void UIEffectController::SortUiParticleListByRenderQueue() {
  if (m_uiParticleDepthList.empty()) return Log::Error("列表小于0！");
  std::ranges::stable_sort(m_uiParticleDepthList, {}, &DepthList::GetOriginRenderQueue);
}

// Groups without living adapters go first, so that they use up no depth. From depth 5, groups of
// the queues 3000 and 3100 get 5 and 6. A value other than the field Depth lasts until the next
// Update, which compares the two.
void UIEffectController::RefreshEffectDepth(int depth) {
  for (DepthList& group : m_uiParticleDepthList) group.CheckParticleExits();
  std::erase_if(m_uiParticleDepthList, [](const DepthList& group) { return group.UIParticles.empty(); });
  m_depth = depth;
  for (DepthList& group : m_uiParticleDepthList) group.Depth(depth++);
}

std::vector<Ref<UIParticle_Base>> UIEffectController::Adapters() const {
  std::vector<Ref<UIParticle_Base>> all;
  for (const DepthList& group : m_uiParticleDepthList) std::ranges::copy(group.UIParticles, std::back_inserter(all));
  std::erase(all, nullptr);
  return all;
}

// The groups stay listed and m_isInit stays true, so nothing is attached again until Init is
// called.
void UIEffectController::ClearAllParticle() {
  for (const Ref<UIParticle_Base>& adapter : Adapters()) {
    adapter->Restore();
    adapter->DestroyComponent();
  }
}

void UIEffectController::Update() {
  if (!m_isInit) Init();
  if (Depth != m_depth) RefreshEffectDepth(Depth);
  if (StencilComparison == m_stencilComparison && StencilValue == m_stencilValue) return;
  m_stencilComparison = StencilComparison;
  m_stencilValue = StencilValue;
  for (const Ref<UIParticle_Base>& adapter : Adapters()) adapter->EnableStencilTest(StencilValue, StencilComparison);
}

// Older effects come with a `UIParticle`, whose place it takes.
void UIEffectController::OnEnable() {
  if (!m_isInit) Init();
  const Ref<UIParticle> legacy = gameObject->Get<UIParticle>();
  if (!legacy || Depth != 0) return;
  // Init has already handed out depths from 0. The new value differs from m_depth, so the next
  // Update moves the groups: a legacy depth of 7 makes them start at 7.
  Depth = legacy->Depth();
  legacy->DestroyComponent();
}

void UIEffectController::OnDestroy() { ClearAllParticle(); }
