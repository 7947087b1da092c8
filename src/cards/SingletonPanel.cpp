/*
 * Builds a panel's object from its template, hides it and puts it in place.
 */
#include "cards/SingletonPanel.h"

#include "ui/framework/PanelRecipe.h"

Ref<GameObject> SingletonPanelInfo::CreateObject() const {
  // Without a slash `rfind` gives `npos`, and adding 1 wraps to 0, so the whole path becomes the
  // name.
  const PanelRecipe recipe{.name = m_path.substr(m_path.rfind('/') + 1), .key = m_path};
  const Ref<GameObject> object = recipe.CreateObject(m_parentGo ? m_parentGo : recipe.FindAnchor());
  object->SetActive(false);
  object->SetLocalPosition(m_localPosition);
  object->SetLocalEuler(m_localRotation);
  object->SetLocalScale(m_localScale);
  return object;
}
