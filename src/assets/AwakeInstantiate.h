#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/content/Template.h"

struct AwakeGoInfo {
  bool m_bActive = true;
  std::string m_name;  // empty keeps the instance's own
  std::shared_ptr<Template> m_go;
  Vec3 m_localPosition{0};
  Vec3 m_localRotation{0};
  Vec3 m_localScale{1};
};

// Puts instances of other templates below its object as it wakes.
class AwakeInstantiate : public Component {
 public:
  std::vector<AwakeGoInfo> m_infos;

  void Awake() override;
};
