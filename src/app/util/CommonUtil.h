#pragma once

#include "app/motion/TransforUtil.h"

class CommonUtil {
 public:
  // As `TransforUtil::GetBone`, with a memory of its own.
  static Ref<GameObject> GetChildObjectWithName(const std::string& name, GameObject* tr, bool needSave = false) {
    return maps.Find(name, tr, needSave);
  }

  static bool IsMobileVersion();
  static bool IsMouseClickPlatform();
  static bool IsArdMobile();

 private:
  static inline DescendantCache maps;
};
