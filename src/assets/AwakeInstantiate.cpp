/*
 * Makes a child for each entry in list order, parented from the start, so the position, rotation
 * and scale are relative to this object.
 */
#include "assets/AwakeInstantiate.h"

void AwakeInstantiate::Awake() {
  for (const AwakeGoInfo& info : m_infos) {
    const Ref<GameObject> child = Instantiate(info.m_go, gameObject);
    if (!info.m_name.empty()) child->name = info.m_name;
    child->SetLocalPosition(info.m_localPosition);
    child->SetLocalEuler(info.m_localRotation);
    child->SetLocalScale(info.m_localScale);
    child->SetActive(info.m_bActive);
  }
}
