/*
 * Lets a test use the interface by the names of its objects. Presses and typing go through
 * `UIDriver`, while drags and keys are fed to `Input` as raw events. Each of these ends in
 * `DeliverInput`, which runs frames until the queue is empty, so a test can look at the result at
 * once.
 */
#include "testing/UiTest.h"

#include "engine/draw/Camera.h"
#include "engine/draw/Picture.h"
#include "engine/widgets/UIDriver.h"
#include "engine/widgets/UIRect.h"
#include "engine/widgets/UIRoot.h"

namespace {

Vec2 MiddleOf(const GameObject& object) {
  const Ref<UIRect> rect = object.Get<UIRect>();
  // An object without a rectangle is aimed at by its position. The camera is that of the object's
  // layer, since each may project differently.
  return Camera::ForLayer(object.layer)->WorldToScreenPoint(rect ? rect->WorldCenter() : object.Position());
}

}  // namespace

UiTest::UiTest()
    : uiRoot(UIRoot::CreateStandard()),
      anchor(uiRoot->FindDeep("Anchor")),
      centerAnchor(uiRoot->FindDeep("CenterAnchor")) {}

void UiTest::Press(std::string_view name) {
  UIDriver::Press(name);
  DeliverInput();
}

void UiTest::Type(std::string_view name, const std::string& text) {
  UIDriver::Type(name, text);
  DeliverInput();
}

bool UiTest::CanPress(std::string_view name) { return UIDriver::CanPress(name); }

// With no distance and no frames, the pointer goes down and up on the same spot.
void UiTest::PressOver(std::string_view name) { Drag(name, Vec2(0), 0); }

void UiTest::Drag(std::string_view name, Vec2 distance, int frames) {
  // Measured once, so an object that follows the pointer doesn't shift the path.
  const Vec2 start = MiddleOf(*Find(name));
  Input::FeedPointer(start, true);
  DeliverInput();
  for (int frame = 1; frame <= frames; ++frame) {
    // A distance of 100 over 4 frames puts the pointer at 25, 50, 75 and 100. The release then
    // happens at 100.
    Input::FeedPointer(start + distance * static_cast<float>(frame) / static_cast<float>(frames), true);
    RunFrames();
  }
  Input::FeedPointer(start + distance, false);
  DeliverInput();
}

void UiTest::Strike(Key key) {
  Input::FeedKey(key, true);
  Input::FeedKey(key, false);
  DeliverInput();
}

void UiTest::Strike(Key modifier, Key key) {
  Input::FeedKey(modifier, true);
  // The inner call delivers its input before the modifier is let go, so the key arrives while the
  // modifier is down.
  Strike(key);
  Input::FeedKey(modifier, false);
  DeliverInput();
}

void UiTest::DeliverInput() {
  while (Input::HasPending()) RunFrames();
}

bool UiTest::Shows(std::string_view name) { return UIDriver::Shows(name); }

std::string UiTest::TextOf(std::string_view name) { return UIDriver::TextOf(name); }

Ref<GameObject> UiTest::Find(std::string_view name) {
  const Ref<GameObject> found = UIDriver::Find(name);
  if (!found) throw std::runtime_error(fmt::format("\"{}\" doesn't exist", name));
  return found;
}

void UiTest::SavePicture(const std::string& name) {
  // Does nothing unless `PICTURES` names a folder. The leading `::` picks the free function;
  // without it the member would be found instead.
  if (const char* folder = std::getenv("PICTURES")) ::SavePicture(std::filesystem::path(folder) / (name + ".png"));
}
