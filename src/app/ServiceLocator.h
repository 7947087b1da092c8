#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Callback.h"

struct ClassInfo;

class IGameService {
 public:
  virtual ~IGameService() = default;
  virtual void OnRegister() = 0;
  virtual void OnUnregister() = 0;
};

// Flags. They have a namespace because `SCENE_TYPE` has a `LOBBY_SCENE` too.
namespace services {
enum RegisterInScene { LOGIN_SCENE = 1, LOBBY_SCENE = 2, GAME_SCENE = 4 };
}
using services::RegisterInScene;

// A service is an `Object` or a component with an interface that extends `IGameService`. It declares itself by a static
// field of this type in its header:
//   class CameraService : public Object, public ICameraService {
//     static constexpr ServiceConfigure kService{RegisterInScene::LOBBY_SCENE | RegisterInScene::GAME_SCENE, true};
struct ServiceConfigure {
  int registerInScene = 0;
  bool releaseOnSceneChange = false;
};

struct ServiceInfo {
  const ClassInfo* ConcreteClassType = nullptr;
  const ClassInfo* InterFaceType = nullptr;
  bool ReleaseOnSceneChange = false;
};

struct ServiceLocatorMetaInfo {
  static inline std::vector<ServiceInfo> loginSceneServiceInfos;
  static inline std::vector<ServiceInfo> lobbySceneServiceInfos;
  static inline std::vector<ServiceInfo> gameSceneServiceInfos;
};

template <class T>
struct ServiceBind {
  Callback<void(const std::type_info& key, const std::type_info& concrete)> _action;

  template <class Concrete>
  void With() const {
    static_assert(std::is_base_of_v<T, Concrete> && std::is_base_of_v<Object, Concrete>);
    _action(typeid(T), typeid(Concrete));
  }
};

// The services of the present scene, by the short name of their interface. Whatever it refuses, it logs.
class ServiceLocator : public Object {
 public:
  static std::shared_ptr<ServiceLocator> Current;  // never null

  static void Initialize();

  // Both take exactly one kind of scene, and throw otherwise.
  void RegisterWithReflectionCache(RegisterInScene sceneEnum);
  void UnRegisterWithReflectionCache(RegisterInScene sceneEnum);

  template <class T>
  Ref<T> Get() const {
    return Find(KeyOf(typeid(T))).template As<T>();
  }
  Ref<Object> LuaGetByName(const std::string& name) const;
  bool ContainsService(const std::string& name) const { return _services.contains(name); }

  template <class T>
  ServiceBind<T> Register() {
    return {{this, &ServiceLocator::Bind}};
  }
  template <class T>
  void Unregister() {
    Unregister(KeyOf(typeid(T)));
  }
  void Resolve(const std::string& key, const ClassInfo& type);

 private:
  struct Entry {
    Ref<IGameService> service;
    std::shared_ptr<void> owned;  // none for a component, which its scene owns
  };

  static std::string KeyOf(const std::type_info& type);
  static void CollectDeclarations();
  Ref<IGameService> Find(const std::string& key) const;
  void Bind(const std::type_info& key, const std::type_info& concrete);
  void Unregister(const std::string& key);

  static inline bool _haveGetServiceConfigure = false;
  std::map<std::string, Entry> _services;
};
