/*
 * Keeps the list of enabled cameras and converts points between world, viewport and screen.
 * Conversions between world and screen pass through the viewport, where x and y run from 0 to 1
 * across the view and z is the distance along the camera's forward axis. `HalfViewAt` gives them
 * the size of the view, which is where perspective and orthographic cameras part ways.
 */
#include "engine/draw/Camera.h"

#include <algorithm>
#include <cmath>

#include "engine/draw/Screen.h"
#include "engine/draw/Texture.h"
#include "engine/scene/GameObject.h"

namespace {

// In the order of enabling, which settles which of several tagged cameras is the main one.
std::vector<Ref<Camera>> enabledCameras;

template <class Test>
Ref<Camera> FirstOf(const std::vector<Ref<Camera>>& cameras, Test test) {
  for (const Ref<Camera>& camera : cameras) {
    if (camera && test(*camera)) return camera;
  }
  return nullptr;
}

}  // namespace

Ref<Camera> Camera::Main() {
  return FirstOf(enabledCameras, [](const Camera& camera) { return camera.gameObject->tag == "MainCamera"; });
}

std::vector<Ref<Camera>> Camera::All() {
  std::vector<Ref<Camera>> all = enabledCameras;
  // Must come before the sort, whose comparison would throw on an empty reference. Cameras of
  // equal depth keep their order of enabling.
  std::erase_if(all, [](const Ref<Camera>& camera) { return !camera; });
  std::stable_sort(all.begin(), all.end(),
                   [](const auto& one, const auto& other) { return one->depth < other->depth; });
  return all;
}

Ref<Camera> Camera::ForLayer(int layer) {
  return FirstOf(All(), [=](const Camera& camera) { return camera.Sees(layer); });
}

int Camera::PixelWidth() const { return targetTexture ? targetTexture->Width() : Screen::Width(); }

int Camera::PixelHeight() const { return targetTexture ? targetTexture->Height() : Screen::Height(); }

float Camera::Aspect() const { return static_cast<float>(PixelWidth()) / PixelHeight(); }

Vec3 Camera::WorldToScreenPoint(Vec3 world) const { return ViewportToScreenPoint(WorldToViewportPoint(world)); }

Vec3 Camera::ScreenToWorldPoint(Vec3 screen) const { return ViewportToWorldPoint(ScreenToViewportPoint(screen)); }

Vec3 Camera::WorldToViewportPoint(Vec3 world) const {
  const Vec3 seen = gameObject->DirectionToLocal(world - gameObject->Position());
  const Vec2 half = HalfViewAt(seen.z);
  // A perspective view has no size at the camera's own plane, and the division below would fail.
  if (half.y == 0) return {0, 0, seen.z};
  // With a half view of 10 by 5, a point 5 to the right and level gives 0.75 and 0.5.
  return {Vec2(seen) / half * 0.5f + 0.5f, seen.z};
}

Vec3 Camera::ViewportToWorldPoint(Vec3 viewport) const {
  const Vec3 seen((Vec2(viewport) * 2.f - 1.f) * HalfViewAt(viewport.z), viewport.z);
  return gameObject->Position() + gameObject->DirectionToWorld(seen);
}

Vec3 Camera::ScreenToViewportPoint(Vec3 screen) const { return screen / Vec3(PixelWidth(), PixelHeight(), 1); }

Vec3 Camera::ViewportToScreenPoint(Vec3 viewport) const { return viewport * Vec3(PixelWidth(), PixelHeight(), 1); }

Ray Camera::ScreenPointToRay(Vec2 screen) const { return ViewportPointToRay(ScreenToViewportPoint({screen, 0})); }

Ray Camera::ViewportPointToRay(Vec2 viewport) const {
  const Vec3 direction = orthographic ? kForward : glm::normalize(Vec3((viewport * 2.f - 1.f) * HalfViewAt(1), 1));
  return {ViewportToWorldPoint({viewport, nearClipPlane}), gameObject->DirectionToWorld(direction)};
}

Mat4 Camera::WorldToViewport() const {
  Mat4 view = glm::mat4_cast(glm::conjugate(gameObject->Rotation()));
  // The right side is worked out while the last column is still that of a pure rotation, so it
  // yields the rotated negative position.
  view[3] = view * Vec4(-gameObject->Position(), 1);

  const Vec2 half = HalfViewAt(1);
  Mat4 projection{0};
  projection[0].x = 0.5f / half.x;
  projection[1].y = 0.5f / half.y;
  // In perspective w becomes the distance, and dividing by it shrinks far things; otherwise w
  // stays 1. The next line must follow, since this one may overwrite its column.
  projection[orthographic ? 3 : 2] = {0.5f, 0.5f, 0, 1};
  projection[2].z = 1;
  return projection * view;
}

void Camera::OnEnable() { enabledCameras.push_back(this); }

void Camera::OnDisable() {
  std::erase_if(enabledCameras, [this](const Ref<Camera>& camera) { return !camera || camera == this; });
}

Vec2 Camera::HalfViewAt(float distance) const {
  // The field of view is the full vertical angle in degrees: 90 at distance 10 gives a half height
  // of 10.
  const float height = orthographic ? orthographicSize : std::tan(glm::radians(fieldOfView / 2)) * distance;
  return {height * Aspect(), height};
}
