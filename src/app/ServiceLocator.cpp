/*
 * Creates services, keeps them under the short name of their interface and tells them when they
 * come and go. Reflection is scanned once for static `ServiceConfigure` fields, which fill one
 * list for each kind of scene. Registering a scene walks its list and resolves the entries, while
 * leaving it removes those marked for release. `Bind` reaches the same `Resolve` for services
 * registered by hand.
 */
#include "app/ServiceLocator.h"

#include "engine/core/Log.h"
#include "engine/reflect/ClassInfo.h"
#include "engine/scene/GameObject.h"

namespace {

std::vector<ServiceInfo>& InfosOf(RegisterInScene scene) {
  switch (scene) {
    case RegisterInScene::LOGIN_SCENE:
      return ServiceLocatorMetaInfo::loginSceneServiceInfos;
    case RegisterInScene::LOBBY_SCENE:
      return ServiceLocatorMetaInfo::lobbySceneServiceInfos;
    case RegisterInScene::GAME_SCENE:
      return ServiceLocatorMetaInfo::gameSceneServiceInfos;
  }
  // A combination of flags ends here: `LOGIN_SCENE | LOBBY_SCENE` is 3 and matches no case.
  throw std::out_of_range("sceneEnum");
}

bool IsServiceInterface(const ClassInfo& type) {
  // Leaves the interfaces between `IGameService` and the concrete class. The root would be a key
  // shared by all services, and a type that is an `Object` is an implementation.
  return *type.id != typeid(IGameService) && type.IsA(typeid(IGameService)) && !type.IsA(typeid(Object));
}

void Declare(const ClassInfo& type, const ServiceConfigure& configure) {
  for (const ClassInfo* base : type.Lineage()) {
    if (!IsServiceInterface(*base)) continue;
    for (const RegisterInScene scene :
         {RegisterInScene::LOGIN_SCENE, RegisterInScene::LOBBY_SCENE, RegisterInScene::GAME_SCENE}) {
      // One entry for each interface and scene: flags of 6 (2 + 4) put the class on the lobby and
      // game lists, but not on the login list.
      if (configure.registerInScene & scene) InfosOf(scene).push_back({&type, base, configure.releaseOnSceneChange});
    }
  }
}

}  // namespace

std::shared_ptr<ServiceLocator> ServiceLocator::Current = std::make_shared<ServiceLocator>();

void ServiceLocator::Initialize() {
  Current = std::make_shared<ServiceLocator>();
  CollectDeclarations();
}

void ServiceLocator::CollectDeclarations() {
  // The flag is set before the scan. The lists are static and outlive a locator, so a second scan
  // would add the same entries again.
  if (std::exchange(_haveGetServiceConfigure, true)) return;
  for (const ClassInfo* type : ClassInfo::All()) {
    for (const FieldInfo& field : type->fields) {
      if (!field.IsStatic() || field.type->name != std::string_view("ServiceConfigure")) continue;
      Declare(*type, *static_cast<const ServiceConfigure*>(field.staticAddress));
    }
  }
}

void ServiceLocator::RegisterWithReflectionCache(RegisterInScene sceneEnum) {
  CollectDeclarations();
  for (const ServiceInfo& info : InfosOf(sceneEnum)) {
    const std::string key(info.InterFaceType->ShortName());
    // A service that wasn't released on leaving a scene is still here, and it stays in place of a
    // new one. A class with two interfaces is resolved under both keys, which makes two instances.
    if (ContainsService(key)) {
      Log::Error("duplicate service register -> {}", key);
    } else {
      Resolve(key, *info.ConcreteClassType);
    }
  }
}

void ServiceLocator::UnRegisterWithReflectionCache(RegisterInScene sceneEnum) {
  for (const ServiceInfo& info : InfosOf(sceneEnum)) {
    const std::string key(info.InterFaceType->ShortName());
    if (info.ReleaseOnSceneChange && ContainsService(key)) Unregister(key);
  }
}

void ServiceLocator::Resolve(const std::string& key, const ClassInfo& type) {
  if (ContainsService(key)) {
    Log::Error("Attempted to register service of type {} which is already registered with the ServiceLocator.", key);
    return;
  }
  Entry entry;
  if (type.IsA(typeid(Component))) {
    Component& component = GameObject::Create(std::string(type.ShortName()))->Attach(CreateComponent(type.name));
    entry.service = dynamic_cast<IGameService*>(&component);
  } else {
    entry.owned = type.MakeShared();
    // The owner is an untyped pointer, so the cast has to start from the concrete class to find
    // where its interface part lies.
    entry.service = Instance{&type, entry.owned.get()}.As<IGameService>();
  }
  // Stored before `OnRegister`, so the service can already be found through the locator while that
  // runs.
  _services[key] = entry;
  entry.service->OnRegister();
}

void ServiceLocator::Bind(const std::type_info& key, const std::type_info& concrete) {
  const ClassInfo* type = ClassInfo::Find(concrete);
  if (!type) throw std::invalid_argument("no header declares the service " + TypeName(concrete));
  Resolve(KeyOf(key), *type);
}

void ServiceLocator::Unregister(const std::string& key) {
  if (!ContainsService(key)) {
    Log::Error("Attempted to unregister service of type {} which is not registered with the ServiceLocator.", key);
    return;
  }
  // A component may have gone with its scene already.
  if (const Entry entry = _services[key]; entry.service) entry.service->OnUnregister();
  // Erased only after `OnUnregister`, so the service can still be looked up during that call. An
  // entry whose component has gone is removed as well.
  _services.erase(key);
}

Ref<IGameService> ServiceLocator::Find(const std::string& key) const {
  // An entry outlives a component that was destroyed with its scene. The result is then null
  // without a log message, so callers can't take silence for success.
  if (ContainsService(key)) return _services.at(key).service;
  Log::Error("{} not registered with ServiceLocator", key);
  return nullptr;
}

Ref<Object> ServiceLocator::LuaGetByName(const std::string& name) const {
  if (ContainsService(name)) return _services.at(name).service.As<Object>();
  Log::Error("{} not registered in service locator ...", name);
  return nullptr;
}

// Has to give the same text as `ShortName` in the scene registration, or `Get` would miss those
// services. Interfaces that differ only in their namespace share a key.
std::string ServiceLocator::KeyOf(const std::type_info& type) { return ShortNameOf(type); }
