#include "app/motion/LineRendererUtil.h"

#include "engine/draw/LineRenderer.h"

namespace {

constexpr float kLineWidth = 0.05f;
constexpr int kDegreesApart = 10;

void TraceCircle(LineRenderer& line, const LineRendererUtil::LineRendererCircle3DInfo& info) {
  const Vec3 centre = line.gameObject->Position();
  line.positions.clear();
  for (int angle = 0; angle < 360; angle += kDegreesApart) {
    line.positions.push_back(centre + FromEuler(info.m_direction * float(angle)) * info.m_startPoint);
  }
  line.positions.push_back(centre + info.m_startPoint);
}

}  // namespace

Ref<GameObject> LineRendererUtil::DrawCircle3D(std::shared_ptr<LineRendererCircle3DInfo> info) {
  if (!info) throw std::invalid_argument("info");
  const Ref<GameObject> circle = GameObject::Create("circle3d");
  const Ref<LineRenderer> line = circle->Add<LineRenderer>();
  line->material = std::make_shared<Material>();
  line->material->shader = "Mobile/Particles/Additive";
  line->material->blend = Blend::Additive;
  line->useWorldSpace = true;
  line->startWidth = line->endWidth = kLineWidth;
  line->startColor = line->endColor = info->m_color;
  line->positions.clear();
  circle->Add<LineRendererItem>()->m_updateAction = {line, [line, info] { TraceCircle(*line, *info); }};
  return circle;
}
