/*
 * Darkens the screen around one control and lets presses through only on it. GuideController puts
 * the circle or rectangle material on the mask and hands the target to the guide of that shape.
 * The guide writes the hole's centre and size into that material, at once or bit by bit in Update,
 * and GuideMask::Paint reads them back to draw the darkness around the hole. The material is thus
 * the state they share, and it must be assigned before the guide looks it up.
 */
#include "ui/canvas/GuideController.h"

#include <numbers>

#include "engine/core/Clock.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Material.h"
#include "engine/widgets/Rects.h"
#include "engine/widgets/UIHit.h"
#include "engine/widgets/UIMaterial.h"

namespace {

constexpr const char* kCenter = "_Center";
constexpr const char* kRadius = "_Slider";
constexpr const char* kHalfWidth = "_SliderX";
constexpr const char* kHalfHeight = "_SliderY";
// The order matters to HalfExtents, which takes the width from corners 0 and 3 and the height from
// corners 0 and 1.
constexpr std::array<Vec2, 4> kCorners{Vec2(0, 0), Vec2(0, 1), Vec2(1, 1), Vec2(1, 0)};
// Fills the corners when there is no target. HalfExtents answers zero then, so the hole's size
// never comes from it.
constexpr Rect kEverywhere{-2000, -2000, 4000, 4000};

constexpr int kRimSteps = 64;
constexpr float kSoftEdge = 10;
constexpr float kBeyondScreen = 4000;

struct RimPoint {
  Vec2 place;  // from the hole's centre
  Vec2 outward;
};

// Around a rectangle with round corners, which with no sides is a circle.
std::vector<RimPoint> RimOf(Vec2 half, float radius) {
  constexpr int kPerCorner = kRimSteps / 4;
  constexpr std::array<Vec2, 4> kQuadrants{Vec2(1, 1), Vec2(-1, 1), Vec2(-1, -1), Vec2(1, -1)};
  std::vector<RimPoint> rim;
  for (int corner = 0; corner < 4; ++corner) {
    // Both ends of each quarter are included, so neighbouring corners share a direction but not a
    // place. With halves of 100 and 50, the upward direction occurs at (100, 50) and at (-100,
    // 50), and the line between them is the top side.
    for (int step = 0; step <= kPerCorner; ++step) {
      const float angle = 2 * std::numbers::pi_v<float> * (corner * kPerCorner + step) / kRimSteps;
      const Vec2 outward{std::cos(angle), std::sin(angle)};
      rim.push_back({half * kQuadrants[corner] + outward * radius, outward});
    }
  }
  return rim;
}

// Moves a timer from 0 to 1 over `seconds`, and tells how far it is.
float Advance(float& timer, float seconds, bool& running) {
  // A duration of zero or less ends at once, without a division. The last step returns exactly 1,
  // even when the frame overshoots, so that a blend lands on its end value.
  timer = seconds > 0 ? timer + Clock::Delta() / seconds : 1;
  if (timer < 1) return timer;
  timer = 0;
  running = false;
  return 1;
}

// Goes through the screen, so the canvas must have a world camera. A point that cannot be placed
// becomes the canvas's origin.
Vec3 InCanvas(const UICanvas& canvas, Vec3 world) {
  const Camera& camera = *canvas.WorldCamera();
  return {UIHit::PointIn(*canvas.gameObject, camera.WorldToScreenPoint(world), camera).value_or(Vec2(0)), 0};
}

}  // namespace

void GuideMask::Paint(QuadBatch& batch, Color tint) {
  const Color dark = OpaqueColor() * tint;
  const std::shared_ptr<Material> hole = UIMaterial::Of(*this);
  const Ref<UICanvas> canvas = gameObject->GetAbove<UICanvas>();
  batch.SetTexture(nullptr);
  // With no material or canvas there is no hole to place, so the whole widget is dark.
  if (!hole || !canvas) return batch.Add(LocalRect(), kWholeTexture, dark);

  const Vec2 center = hole->GetVector(kCenter);
  const Vec2 half{hole->GetFloat(kHalfWidth), hole->GetFloat(kHalfHeight)};
  const float radius = hole->GetFloat(kRadius);
  // A closed hole gets a dark rim. A clear one would leave a faint spot at the centre, where all
  // rim points then meet.
  const Color inner = radius > 0 || half != Vec2(0) ? dark * Color{1, 1, 1, 0} : dark;
  const auto at = [&](const RimPoint& point, float distance, Color color) {
    return Vertex{Vec3(center + point.place + point.outward * distance, 0), Vec2(0), color};
  };
  // The hole is stored in the canvas's units, so the mask's own transform must not apply.
  batch.SetTransform(canvas->gameObject->LocalToWorld());
  const std::vector<RimPoint> rim = RimOf(half, radius);
  for (size_t i = 0; i < rim.size(); ++i) {
    const RimPoint& a = rim[i];
    const RimPoint& b = rim[(i + 1) % rim.size()];
    // The first quad fades from clear to dark over the soft edge, and the second carries the full
    // darkness outwards past the screen. Nothing is drawn inside the rim.
    batch.Add({at(a, 0, inner), at(a, kSoftEdge, dark), at(b, kSoftEdge, dark), at(b, 0, inner)});
    batch.Add({at(a, kSoftEdge, dark), at(a, kBeyondScreen, dark), at(b, kBeyondScreen, dark), at(b, kSoftEdge, dark)});
  }
}

Vec3 GuideBase::Center() const { return material ? Vec3(material->GetVector(kCenter)) : Vec3(0); }

void GuideBase::Guide(UICanvas& canvas, Ref<UIWidget> newTarget, TranslateType translateType, float time) {
  // Looked up on every call, because the controller swaps the material when the shape changes.
  material = UIMaterial::Of(*gameObject->Get<UIWidget>());
  if (!material) throw std::runtime_error(Name() + " has no material to put the hole in");
  target = newTarget;
  for (size_t i = 0; i < kCorners.size(); ++i) {
    const Vec3 corner(rects::At(target ? target->LocalRect() : kEverywhere, kCorners[i]), 0);
    targetCorners[i] = target ? InCanvas(canvas, target->gameObject->PointToWorld(corner)) : corner;
  }
  // For a target of 200 by 100 at (300, 0), the bottom left corner (200, -50) plus (100, 50) gives
  // the centre.
  center = target ? targetCorners[0] + Vec3(HalfExtents(), 0) : Vec3(0);
  if (!target) return;

  if (translateType == TranslateType::Direct) {
    isMoving = false;
    material->SetVector(kCenter, Vec4(center, 0));
  } else if (translateType == TranslateType::Slow) {
    // A slow move starts from the centre that this material holds now.
    startCenter = Center();
    centerTimer = 0;
    centerTime = time;
    isMoving = true;
  }
}

Vec2 GuideBase::HalfExtents() const {
  if (!target) return Vec2(0);
  return Vec2(targetCorners[3].x - targetCorners[0].x, targetCorners[1].y - targetCorners[0].y) / 2.f;
}

void GuideBase::BeginScaling(float time) {
  scaleTime = time;
  scaleTimer = 0;
  isScaling = true;
}

void GuideBase::Update() {
  if (isScaling) ShowSize(Advance(scaleTimer, scaleTime, isScaling));
  if (!isMoving) return;
  material->SetVector(kCenter, Vec4(glm::mix(startCenter, center, Advance(centerTimer, centerTime, isMoving)), 0));
}

void CircleGuide::Guide(UICanvas& canvas, Ref<UIWidget> target, TranslateType translateType, float time) {
  GuideBase::Guide(canvas, target, translateType, time);
  // Half the diagonal makes the circle pass through the corners: 111.8 for 200 by 100.
  r = glm::length(HalfExtents());
  ShowSize(1);
}

void CircleGuide::Guide(UICanvas& canvas, Ref<UIWidget> target, float scale, float time, TranslateType translateType,
                        float moveTime) {
  Guide(canvas, target, translateType, moveTime);
  scaleR = r * scale;
  // The call above has shown the natural size. This puts the starting size back before a frame can
  // draw the wrong one.
  ShowSize(0);
  BeginScaling(time);
}

// Needs the material that GuideBase::Guide fetches. With a scale of 2, a radius of 100 goes from
// 200 through 150 to 100.
void CircleGuide::ShowSize(float progress) { material->SetFloat(kRadius, std::lerp(scaleR, r, progress)); }

void RectGuide::Guide(UICanvas& canvas, Ref<UIWidget> target, TranslateType translateType, float time) {
  GuideBase::Guide(canvas, target, translateType, time);
  width = HalfExtents().x;
  height = HalfExtents().y;
  ShowSize(1);
}

void RectGuide::Guide(UICanvas& canvas, Ref<UIWidget> target, float scale, float time, TranslateType translateType,
                      float moveTime) {
  Guide(canvas, target, translateType, moveTime);
  scaleWidth = width * scale;
  scaleHeight = height * scale;
  BeginScaling(time);
}

void RectGuide::ShowSize(float progress) {
  material->SetFloat(kHalfWidth, std::lerp(scaleWidth, width, progress));
  material->SetFloat(kHalfHeight, std::lerp(scaleHeight, height, progress));
}

void GuideController::Awake() {
  mask = gameObject->Get<UIWidget>();
  if (!mask) throw std::runtime_error("mask 初始化失败!");
  if (!rectMat || !circleMat) throw std::runtime_error("材质未赋值!");
  circleGuide = gameObject->Get<CircleGuide>();
  rectGuide = gameObject->Get<RectGuide>();
}

Vec3 GuideController::Center() const {
  return guideType == GuideType::Circle ? circleGuide->Center() : rectGuide->Center();
}

Ref<GuideBase> GuideController::Shape() const {
  if (guideType == GuideType::Circle) return &*circleGuide;
  return guideType == GuideType::Rect ? &*rectGuide : nullptr;
}

void GuideController::Guide(Ref<UIWidget> newTarget, GuideType type) {
  target = newTarget;
  guideType = type;
  if (type == GuideType::Circle) UIMaterial::Assign(*mask, circleMat);
  if (type == GuideType::Rect) UIMaterial::Assign(*mask, rectMat);
}

void GuideController::Guide(UICanvas& space, Ref<UIWidget> newTarget, GuideType type, TranslateType translateType,
                            float time) {
  // Has to come first: it sets the target passed on below and assigns the material that the
  // shape's guide reads from the mask.
  Guide(newTarget, type);
  if (const Ref<GuideBase> shape = Shape()) shape->Guide(space, target, translateType, time);
}

void GuideController::Guide(UICanvas& space, Ref<UIWidget> newTarget, GuideType type, float scale, float time,
                            TranslateType translateType, float moveTime) {
  Guide(newTarget, type);
  if (const Ref<GuideBase> shape = Shape()) shape->Guide(space, target, scale, time, translateType, moveTime);
}

// True means that the mask takes the press. The test uses the target's rectangle, so a press in a
// circular hole but beside the target is still caught, as is one that cannot be placed on the
// target's plane.
bool GuideController::IsRaycastLocationValid(Vec2 screenPoint, const Camera& eventCamera) const {
  if (!target) return false;
  const Ref<Camera> own = canvas ? canvas->WorldCamera() : nullptr;
  const std::optional<Vec2> point = UIHit::PointIn(*target->gameObject, screenPoint, own ? *own : eventCamera);
  return !point || !target->LocalRect().Contains(*point);
}
