/*
 * Keeps one root object for the developer tools and hangs the tools below it. `Adopt` and `Open`
 * both go through `Root`, which builds the object, its camera and its event router at the first
 * call. The camera and the tools must share one layer, or the tools would not be drawn.
 */
#include "debug/DebugCanvas.h"

#include "engine/content/Content.h"
#include "engine/content/Template.h"
#include "engine/core/Strings.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Layers.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UIHit.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIRoot.h"

namespace {

constexpr float kCameraDepth = 1000;

}  // namespace

GameObject& DebugCanvas::Root() {
  if (root_) return *root_;
  root_ = GameObject::Create("DebugCanvas");
  root_->layer = LayerNamed("DebugTools");
  root_->KeepAcrossScenes();
  // An orthographic size of 1 makes the view 2 units high, so with this scale `kHeight` local
  // units fill the screen from bottom to top.
  root_->SetLocalScale(Vec3(2.f / UIRoot::kHeight));
  const Ref<Camera> camera = root_->Add<Camera>();
  camera->orthographic = true;
  camera->orthographicSize = 1;
  camera->nearClipPlane = -1;
  camera->farClipPlane = 1;
  camera->depth = kCameraDepth;
  // One bit for one layer: layer 5 would give the mask 32, and the camera would draw nothing else.
  camera->cullingMask = 1 << root_->layer;
  root_->Add<UIEventRouter>();
  return *root_;
}

void DebugCanvas::Adopt(GameObject& tool) {
  tool.SetParent(&Root(), Keep::Local);
  tool.SetLayerOfTree(Root().layer);
}

Ref<GameObject> DebugCanvas::Open(std::string_view name) {
  const Ref<GameObject> tool = Instantiate(Content::LoadResource<Template>(fmt::format("debug/{}", name)));
  tool->name = name;
  Adopt(*tool);
  return tool;
}

// Asks `root_` and not `Root()`, so that a mere query does not create the canvas.
bool DebugCanvas::Covers(Vec2 pixel) { return root_ && UIHit::At(pixel, *root_->Get<Camera>()).object; }

// Peels tags off the front: "<size=20><color=red>Hi</color></size>" sets size 20 and red, and
// shows "Hi". The text is cut at the first "</", and an unknown colour name leaves the colour
// unchanged.
void DebugCanvas::ShowRichText(UILabel& label, std::string_view text) {
  Color color;
  while (text.starts_with("<size=") || text.starts_with("<color=")) {
    const size_t equals = text.find('=');
    const size_t end = text.find('>');
    // A tag without its ">" ends the loop and is shown as text.
    if (end == text.npos) break;
    const std::string_view value = text.substr(equals + 1, end - equals - 1);
    if (const auto size = str::TryParse<int>(value)) label.SetFontSize(*size);
    if (value == "red") color = kRed;
    if (value == "blue") color = kBlue;
    text.remove_prefix(end + 1);
  }
  label.SetColor(color);
  label.SetText(std::string(text.substr(0, text.find("</"))));
}
