/*
 * Lets a widget decide when a renderer is drawn: the adapter becomes the renderer's host, borrows
 * its material and writes queue and stencil values into it. TakeOver starts the loan and listens
 * to the draw call for queues; Restore ends it. A material_ that isn't null marks a running loan.
 * Plain renderers and figures are taken over in Init, particle systems in the first update that
 * finds particles, and these are restored when none are left.
 */
#include "ui/effects/UIParticle_Base.h"

#include "engine/draw/Material.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/motion/clips/SkeletonPlayer.h"
#include "ui/effects/UIEffectController.h"

namespace {

constexpr const char* kStencilRef = "_StencilRef";
constexpr const char* kStencilComp = "_StencilComp";
constexpr float kSmallestSide = 2;

// Cancels the object's scale, so that the scaled side comes to 2: a scale of 0.5 gives 4. A scale
// of 0 can't be divided by and gets 2.
int SideAtScale(float scale) { return scale == 0 ? kSmallestSide : ToInt(kSmallestSide / scale); }

}  // namespace

void UIParticle_Base::Awake() {
  // A freshly added adapter holds no material, so it doesn't call back into the Init that is just
  // adding it.
  const Ref<UIEffectController> controller = material_ ? gameObject->GetAbove<UIEffectController>() : nullptr;
  if (controller && !controller->HaveInit()) controller->Init();
}

// The renderer carries its panel's sorting order, which mustn't count as depths above the adapter.
DrawState UIParticle_Base::GuestState() const {
  DrawState state = UIStandIn::GuestState();
  if (_renderer) state.key.depth -= _renderer->sortingOrder;
  return state;
}

bool UIParticle_Base::RefusesSecondInit() const {
  if (material_) Log::Error("已经初始化过了，请不要重新初始化！");
  return material_ != nullptr;
}

void UIParticle_Base::Serve(Renderer& renderer) {
  _renderer = &renderer;
  renderer.host = this;
}

void UIParticle_Base::TakeOver(Renderer& renderer) {
  // Recorded before OwnMaterial is called, since that may leave a copy on the renderer, and
  // GiveBack needs the original.
  _originMat = renderer.material;
  OriginRenderQueue = _originMat ? _originMat->renderQueue : kDefaultQueue;
  material_ = _enableOriginMatMode && _originMat ? _originMat : renderer.OwnMaterial();
  onDrawCallChanged = {this, &UIParticle_Base::OnWidgetDrawCallChangedCall};
  // A draw call may have been there before the handler was set, so it is passed on by hand; null
  // is ignored.
  OnWidgetDrawCallChangedCall(DrawCall());
}

void UIParticle_Base::GiveBack(Renderer& renderer) {
  // A renderer that had its own copy of the material lent that very copy, whose queue must be put back.
  if (!_enableOriginMatMode && _originMat == material_) material_->renderQueue = OriginRenderQueue;
  renderer.material = _originMat;
}

// A second call gives nothing back, as material_ is null by then. The renderer stays hosted, so a
// particle system can be taken over again later.
void UIParticle_Base::Restore() {
  if (_renderer && material_) GiveBack(*_renderer);
  material_ = _originMat = nullptr;
  onDrawCallChanged = nullptr;
}

void UIParticle_Base::EnableStencilTest(int stencilValue, CompareFunction compare) {
  if (!material_) return;
  material_->SetFloat(kStencilRef, stencilValue);
  // The shader receives the enumerator's position, 3 for Equal, so the order of CompareFunction
  // matters.
  material_->SetFloat(kStencilComp, static_cast<int>(compare));
}

void UIParticle_Base::DisableStencilTest() {
  if (material_) material_->SetFloat(kStencilComp, static_cast<int>(CompareFunction::Disabled));
}

void UIParticle_Base::OnDCRenderQueueChange(int rq) {
  if (material_) material_->renderQueue = rq;
}

void UIParticle_Base::OnWidgetDrawCallChangedCall(Ref<UIDrawCall> dc) {
  if (!dc) return;
  dc->onRenderQueueChanged = {this, &UIParticle_Base::OnDCRenderQueueChange};
  dc->onDestroyed = {this, &UIParticle_Base::OnDCDestroy};
}

void UIParticle_Renderer::Init(Ref<Renderer> baseRenderer, bool enableOriginMode, int matIndex) {
  if (!baseRenderer || matIndex != 0 || RefusesSecondInit()) return;
  _enableOriginMatMode = enableOriginMode;
  Serve(*baseRenderer);
  TakeOver(*baseRenderer);
}

void UIParticle_Skeleton::Init(SkeletonPlayer& skeleton, bool enableOriginMode) {
  if (RefusesSecondInit()) return;
  _enableOriginMatMode = enableOriginMode;
  const Vec3 scale = gameObject->LocalScale();
  SetSize(SideAtScale(scale.x), SideAtScale(scale.y));
  for (const Ref<Renderer>& part : skeleton.gameObject->GetAllBelow<Renderer>(Search::All)) {
    if (part.As<ParticleSystem>()) continue;
    part->host = this;
    if (!material_) {
      TakeOver(*part);
    } else if (part->material != _originMat) {
      continue;
    }
    part->material = material_;
    overridden_.push_back(part);
  }
}

void UIParticle_Skeleton::Restore() {
  // The parts come before the base call, which clears the two materials that GiveBack reads.
  // Emptying the list keeps a second Restore from touching them.
  for (const Ref<Renderer>& part : std::exchange(overridden_, {})) {
    if (part) GiveBack(*part);
  }
  // In origin mode the shared material lives on after the loan, so its test is set to pass
  // everywhere instead of keeping the last comparison.
  if (material_ && _enableOriginMatMode) material_->SetFloat(kStencilComp, static_cast<int>(CompareFunction::Always));
  UIParticle_Base::Restore();
}

void UIParticle_ParticleSystem::Init(ParticleSystem& targetParticle, bool enableOriginMode, int matIndex) {
  if (matIndex != 0) return;
  _particleSystem = &targetParticle;
  _enableOriginMatMode = enableOriginMode;
  Serve(targetParticle);
}

void UIParticle_ParticleSystem::OnUpdate() {
  if (!_particleSystem || _particleSystem->ParticleCount() < 1) return Restore();
  ApplyUIParticle();
  if (_enableStencilTest) InternalEnableStencilTest();
}

void UIParticle_ParticleSystem::ApplyUIParticle() {
  if (_particleSystem && !material_) TakeOver(*_particleSystem);
}

void UIParticle_ParticleSystem::EnableStencilTest(int stencilValue, CompareFunction compare) {
  // Stored first, because without particles there is no material to write to. OnUpdate applies the
  // values once one is taken over.
  _stencilValue = stencilValue;
  _comparer = compare;
  _enableStencilTest = true;
  InternalEnableStencilTest();
}

void UIParticle_ParticleSystem::DisableStencilTest() {
  _enableStencilTest = false;
  InternalDisableStencilTest();
}

bool UIParticle_ParticleSystem::HasStencil() const {
  return material_ && material_->HasProperty(kStencilRef) && material_->HasProperty(kStencilComp);
}

void UIParticle_ParticleSystem::InternalEnableStencilTest() {
  if (HasStencil()) UIParticle_Base::EnableStencilTest(_stencilValue, _comparer);
}

void UIParticle_ParticleSystem::InternalDisableStencilTest() {
  if (HasStencil()) UIParticle_Base::DisableStencilTest();
}
