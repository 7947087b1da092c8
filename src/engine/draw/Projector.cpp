#include "engine/draw/Projector.h"

#include <algorithm>
#include <string_view>

#include "engine/draw/Camera.h"
#include "engine/draw/Material.h"
#include "engine/draw/Renderer.h"

namespace {

constexpr Vec3 kDrop{0.008f, -0.028f, 0};  // in shares of the screen
constexpr float kDarkest = 0.4f;           // a crowd of fish over darker shadows is a tangle of black

class DropShadowPass : public RenderPass {
 public:
  DropShadowPass(std::shared_ptr<ShadowMap> map, float intensity)
      : RenderPass(RenderPassEvent::BeforeRenderingTransparents),
        map_(std::move(map)),
        intensity_(std::min(intensity, kDarkest)) {}

  // Black over black looks the same in any order, so those of one picture are drawn at once.
  void Execute(const Camera& camera, QuadBatch& batch) override {
    std::vector<Renderer*> casters;
    for (const Ref<Renderer>& caster : map_->silhouettes) {
      if (caster && caster->Enabled() && camera.Sees(caster->gameObject->layer)) casters.push_back(caster.Get());
    }
    std::ranges::stable_sort(casters, {},
                             [](const Renderer* caster) { return std::string_view(caster->Picture().name); });
    for (Renderer* caster : casters) DrawShadow(*caster, camera, batch);
  }

 private:
  // A renderer draws only itself where it stands, so for a moment it becomes its own shadow.
  void DrawShadow(Renderer& caster, const Camera& camera, QuadBatch& batch) const {
    GameObject& object = *caster.gameObject;
    const Vec3 place = object.LocalPosition();
    const Color color = std::exchange(caster.color, {0, 0, 0, caster.color.a * intensity_});
    object.SetPosition(camera.ViewportToWorldPoint(camera.WorldToViewportPoint(object.Position()) + kDrop));
    batch.SetTransform(object.LocalToWorld());
    Guarded(object.name, [&] { caster.Draw(batch); });
    object.SetLocalPosition(place);
    caster.color = color;
  }

  std::shared_ptr<ShadowMap> map_;
  float intensity_;
};

}  // namespace

void Projector::OnEnable() { RenderPasses::BeginCameraRendering().Add({this, &Projector::OnBeginCameraRendering}); }

void Projector::OnDisable() { RenderPasses::BeginCameraRendering().Remove({this, &Projector::OnBeginCameraRendering}); }

void Projector::OnBeginCameraRendering(RenderPasses& passes, const Camera& camera) {
  if (!material || camera.targetTexture) return;
  const auto map = std::dynamic_pointer_cast<ShadowMap>(material->GetTexture(kShadowTexture));
  if (map) passes.EnqueuePass(std::make_shared<DropShadowPass>(map, material->GetFloat(kIntensity)));
}
