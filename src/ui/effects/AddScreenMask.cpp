/*
 * Draws one coloured quad across a camera's view and fades its opacity in and out. Enabling builds
 * the pass, hooks camera rendering and starts the fade in; the hook then queues the pass whenever
 * its own camera renders. Disabling starts the fade out, whose end removes the hook. Component and
 * pass share one material, so the pass draws the colour that the fade set last.
 */
#include "ui/effects/AddScreenMask.h"

#include "app/TaskManager.h"
#include "engine/core/Clock.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Material.h"

using Framework::Manager::TaskManager;

namespace {

constexpr const char* kMaskColor = "_MaskColor";

}  // namespace

void AddScreenMaskPass::Execute(const Camera& camera, QuadBatch& batch) {
  if (!m_maskMat || camera.targetTexture) return;
  // One unit past the near plane, but never past the far one, so that the quad is not clipped.
  const float distance = std::min(camera.nearClipPlane + 1, camera.farClipPlane);
  const auto corner = [&](float x, float y) {
    return Vertex{camera.ViewportToWorldPoint({x, y, distance}), Vec2(0), m_maskMat->GetColor(kMaskColor)};
  };
  batch.SetTexture(nullptr);
  batch.Add({corner(0, 0), corner(0, 1), corner(1, 1), corner(1, 0)});
}

void AddScreenMask::Show(Color color) {
  if (Enabled()) return;
  maskColor = color;
  Show();
}

// `maskColor` stays as it was, so a running fade replaces this colour at its next step.
void AddScreenMask::ChangeMaskColor(Color color) {
  if (!m_maskMat) return Log::Error("Mask mat is null!");
  m_maskMat->SetColor(kMaskColor, color);
}

void AddScreenMask::ResetPass() {
  if (!m_cameraData || !m_maskMat) return;
  const std::string name = PassName.empty() ? Name() + " Runtime Add Pass" : PassName;
  m_blitPass = std::make_shared<AddScreenMaskPass>(name, RenderPassEvent, m_maskMat);
}

void AddScreenMask::Awake() {
  m_camera = gameObject->Get<Camera>();
  m_cameraData = gameObject->Get<AdditionalCameraData>();
  m_maskMat = std::make_shared<Material>();
  m_maskMat->shader = "Quib/Universal/Other/ScreenMask";
}

void AddScreenMask::OnEnable() {
  ResetPass();
  // The hook may still be there if a fade out was cut short, since a stopped fade never reaches
  // `Unhook`.
  RenderPasses::BeginCameraRendering().AddOnce({this, &AddScreenMask::OnBeginCameraRendering});
  Fade(nullptr, false);
}

// At the end of the program the host of the fade may have gone first.
void AddScreenMask::OnDisable() {
  if (!TaskManager::CheckInstance()) return Unhook();
  // The hook must outlast the disabling, or the mask would vanish at once instead of fading.
  Fade({this, &AddScreenMask::Unhook}, true);
}

void AddScreenMask::OnDestroy() {
  fade_.Stop();
  Unhook();
}

// The earlier fade ends, or its end would take away a mask that has been shown again.
void AddScreenMask::Fade(Action onComplete, bool isFadeOut) {
  fade_.Stop();
  fade_ = TaskManager::GetInstance().StartRoutine(MaskFadeEff(std::move(onComplete), isFadeOut));
}

Routine AddScreenMask::MaskFadeEff(Action onComplete, bool isFadeOut) {
  const Color full = maskColor;
  const float duration = isFadeOut ? fadeOutDuration : fadeInDuration;
  for (float elapsed = 0; elapsed < duration;) {
    const float share = elapsed / duration;
    // Only the opacity changes: 0.15 s into a fade of 0.3 s, 230/255 is halved to about 0.45.
    ChangeMaskColor(full * Color{1, 1, 1, isFadeOut ? 1 - share : share});
    elapsed += Clock::Delta();
    co_await Wait::NextFrame();
  }
  // After a fade out this restores the full colour, and `onComplete` removes the hook in the same
  // step, with no wait for a frame between them.
  ChangeMaskColor(maskColor);
  onComplete();
}

void AddScreenMask::Unhook() {
  RenderPasses::BeginCameraRendering().Remove({this, &AddScreenMask::OnBeginCameraRendering});
}

void AddScreenMask::OnBeginCameraRendering(RenderPasses& context, const Camera& camera) {
  if (m_camera == &camera && m_cameraData && m_blitPass) context.EnqueuePass(m_blitPass);
}
