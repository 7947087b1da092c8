/*
 * Takes copies of a model from the room's pool, gathers them under one container in the scene, and
 * later gives them back. The key is kept from AddCopies for the return, so the copies of one
 * manager have to share it.
 */
#include "room/fish/shoal/ZQ_FakeModelManager.h"

#include "engine/reflect/Replaceable.h"
#include "engine/scene/Scene.h"
#include "room/ZQ_GameContain.h"

void ZQ_FakeModelManager::AddCopies(const std::string& key, int count,
                                    Callback<std::shared_ptr<IFakeModelController>()> make) {
  pathOfFakeModel = key;
  fakeModelNum = count;
  Ref<GameObject> container = Scene::Find("fakeModelContainer");
  if (!container) container = GameObject::Create("fakeModelContainer");
  for (int i = 0; i < count; ++i) {
    const Ref<GameObject> model = ZQ_GameContain::Instance()->GetGameObject(key);
    // Ends at the first model the pool can't give; the copies made before it stay.
    if (!model) return;
    const std::shared_ptr<IFakeModelController> copy = make();
    // The model is set before InitializeFakeModel, which may need it.
    copy->SetModel(model);
    model->SetParent(container, Keep::World);
    copy->InitializeFakeModel();
    m_lisAllFakeModels.push_back(copy);
  }
}

void ZQ_FakeModelManager::StopAllFakeModel() {
  REPLACEABLE(this);
  for (const auto& copy : m_lisAllFakeModels) copy->StopFakeModel();
}

void ZQ_FakeModelManager::ReturnFakeModelToPool() {
  REPLACEABLE(this);
  // The list is emptied first, so a second call gives nothing back twice.
  for (const auto& copy : std::exchange(m_lisAllFakeModels, {})) {
    if (const Ref<GameObject> model = copy->GetModel()) {
      ZQ_GameContain::Instance()->ReturnGameObject(pathOfFakeModel, model, false);
    }
  }
}
