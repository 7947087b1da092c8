/*
 * Reads and writes alpha or colour through one walk down the object tree, in which a widget goes
 * before a renderer and nothing below a find is visited. The readers answer false to end the walk
 * at the first find; the writers answer true to reach the other branches too.
 */
#include "engine/motion/Tint.h"

#include "engine/draw/Renderer.h"
#include "engine/widgets/UIWidget.h"

namespace {

// Visits the topmost objects that carry a `Widget` or a renderer, until `visit` answers false.
template <class Widget, class Visit>
bool VisitTinted(GameObject& object, const Visit& visit) {
  Widget* widget = object.Get<Widget>();
  Renderer* renderer = widget ? nullptr : object.Get<Renderer>().Get();
  // Exactly one of the two pointers is set here, which lets the visitors treat "no widget" as
  // "renderer".
  if (widget || renderer) return visit(widget, renderer);
  for (int i = 0; i < object.ChildCount(); ++i) {
    if (!VisitTinted<Widget>(*object.Child(i), visit)) return false;
  }
  return true;
}

}  // namespace

float AlphaOf(GameObject& object) {
  // This is the answer when nothing in the tree can be tinted.
  float alpha = 1;
  VisitTinted<UIRect>(object, [&](UIRect* rect, Renderer* renderer) {
    alpha = rect ? rect->Alpha() : renderer->color.a;
    return false;
  });
  return alpha;
}

void SetAlphaOf(GameObject& object, float alpha) {
  VisitTinted<UIRect>(object, [&](UIRect* rect, Renderer* renderer) {
    if (rect) rect->SetAlpha(Clamp01(alpha));
    if (renderer) renderer->color.a = Clamp01(alpha);
    return true;
  });
}

Color ColorOf(GameObject& object) {
  Color color;
  VisitTinted<UIWidget>(object, [&](UIWidget* widget, Renderer* renderer) {
    color = widget ? widget->GetColor() : renderer->color;
    return false;
  });
  return color;
}

void SetColorOf(GameObject& object, Color color) {
  VisitTinted<UIWidget>(object, [&](UIWidget* widget, Renderer* renderer) {
    if (widget) widget->SetColor(color);
    if (renderer) renderer->color = color;
    return true;
  });
}
