/*
 * Takes a blurred picture of what has been drawn so far each time a widget comes into view. While
 * enabled, the effect hears of each camera that begins to draw; when it is its own and the widget
 * has just appeared, it queues one `BlurPass`. The pass shrinks the picture, softens it four times
 * and hands it to the widget. `shown_` carries the widget's state from one drawing to the next, so
 * a widget that stays visible keeps its picture.
 */
#include "ui/effects/BlurEffect.h"

#include "engine/draw/Camera.h"
#include "engine/draw/Picture.h"
#include "engine/draw/QuadBatch.h"
#include "engine/draw/RenderPass.h"
#include "engine/scene/GameObject.h"
#include "engine/widgets/UITexture.h"

namespace {

constexpr int kShrinking = 4;
constexpr int kReaches[] = {1, 2, 3, 4};  // of the passes over the small picture

// Each pixel becomes the mean of the four that lie so far from it along the diagonals.
std::shared_ptr<Texture> Soften(const Texture& picture, int reach, int shrinking = 1) {
  // At least one pixel each way: a picture 3 wide, shrunk by 4, would otherwise have a width of 0.
  const auto soft =
      std::make_shared<Texture>(std::max(picture.Width() / shrinking, 1), std::max(picture.Height() / shrinking, 1));
  // Beyond the border the nearest edge pixel counts, so the callers needn't keep their reach
  // inside the picture.
  const auto pixel = [&](int x, int y) {
    return picture.Pixel(std::clamp(x, 0, picture.Width() - 1), std::clamp(y, 0, picture.Height() - 1));
  };
  for (int y = 0; y < soft->Height(); ++y) {
    // With a shrinking of 4 and a reach of 2, the small pixel (1, 1) takes the mean of (2, 2), (6,
    // 2), (2, 6) and (6, 6).
    const int top = y * shrinking - reach, bottom = y * shrinking + reach;
    for (int x = 0; x < soft->Width(); ++x) {
      const int left = x * shrinking - reach, right = x * shrinking + reach;
      const Color above = Lerp(pixel(left, top), pixel(right, top), 0.5f);
      const Color below = Lerp(pixel(left, bottom), pixel(right, bottom), 0.5f);
      soft->SetPixel(x, y, Lerp(above, below, 0.5f));
    }
  }
  return soft;
}

class BlurPass : public RenderPass {
 public:
  explicit BlurPass(UITexture& widget) : RenderPass(RenderPassEvent::BeforeRenderingOpaques), widget_(&widget) {}

  void Execute(const Camera& camera, QuadBatch& batch) override {
    // The quads gathered so far have to be drawn first, or they would be absent from the picture.
    batch.Flush();
    std::shared_ptr<Texture> picture = PictureSoFar();
    if (!picture) return;
    picture = Soften(*picture, kShrinking / 2, kShrinking);
    for (const int reach : kReaches) picture = Soften(*picture, reach);
    widget_->SetMainTexture(picture);
  }

 private:
  Ref<UITexture> widget_;
};

}  // namespace

void BlurEffect::OnEnable() { RenderPasses::BeginCameraRendering().Add({this, &BlurEffect::OnBeginCameraRendering}); }

void BlurEffect::OnDisable() {
  RenderPasses::BeginCameraRendering().Remove({this, &BlurEffect::OnBeginCameraRendering});
}

// The widget's panel may swell as it opens, but the picture mustn't.
void BlurEffect::LateUpdate() {
  if (!blurTexture) return;
  const Vec3 scale = blurTexture->gameObject->Parent()->LocalScale();
  // A parent at 0.5 gives the widget 2, and the product stays 1. A scale of 0 has no inverse, so
  // the last one is kept then.
  if (scale.x > 0 && scale.y > 0) blurTexture->gameObject->SetLocalScale({1 / scale.x, 1 / scale.y, 1});
}

void BlurEffect::OnBeginCameraRendering(RenderPasses& passes, const Camera& camera) {
  if (gameObject->Get<Camera>() != &camera) return;
  const bool shows = blurTexture && blurTexture->gameObject->ActiveInHierarchy();
  if (shows && !shown_) passes.EnqueuePass(std::make_shared<BlurPass>(*blurTexture));
  // Noted while the widget is hidden too; otherwise its next appearance wouldn't count as new.
  shown_ = shows;
}
