/*
 * Fits an interface of a fixed number of units to the height of the screen, whatever its pixels.
 * The height is shared by all roots and was set by whichever called `SetHeight` last, which is why
 * the view size can be asked for without a root.
 */
#include "engine/widgets/UIRoot.h"

#include "engine/draw/Camera.h"
#include "engine/draw/Screen.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UIPanel.h"

namespace {

constexpr float kCameraReach = 10;  // in front and behind: 3600 units of the interface
constexpr float kCameraDepth = 10;

}  // namespace

Vec2 UIRoot::ViewSize() { return Screen::Size() * UnitsPerPixel(); }

// On a screen of 1920 by 1080, 720 units make 2/3 of a unit per pixel and a view of 1280 by 720.
float UIRoot::UnitsPerPixel() { return static_cast<float>(activeHeight_) / Screen::Height(); }

Ref<GameObject> UIRoot::CreateStandard() {
  const Ref<GameObject> root = GameObject::Create("UIRoot");
  root->layer = kUILayer;
  const Ref<Camera> camera = GameObject::Create("UICamera", root)->Add<Camera>();
  camera->orthographic = true;
  camera->orthographicSize = 1;
  camera->nearClipPlane = -kCameraReach;
  camera->farClipPlane = kCameraReach;
  camera->depth = kCameraDepth;
  camera->cullingMask = 1 << kUILayer;
  GameObject::Create("Anchor", camera->gameObject);
  GameObject::Create("CenterAnchor", camera->gameObject);
  // The root comes last because `Awake` looks for the camera below it.
  root->Add<UIRoot>();
  return root;
}

void UIRoot::Awake() {
  gameObject->GetOrAdd<UIPanel>();
  SetHeight(kHeight);
  if (const Ref<Camera> camera = gameObject->GetBelow<Camera>(Search::All))
    camera->gameObject->GetOrAdd<UIEventRouter>();
}

void UIRoot::SetHeight(int height) {
  if (height < 1) throw std::invalid_argument("an interface needs a height");
  activeHeight_ = height;
  const Ref<Camera> camera = gameObject->GetBelow<Camera>(Search::All);
  // An orthographic size is half the height seen, so size 1 and 720 units give a scale of 2 / 720.
  if (camera) gameObject->SetLocalScale(Vec3(2 * camera->orthographicSize / height));
}
