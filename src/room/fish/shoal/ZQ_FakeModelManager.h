#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/scene/GameObject.h"

class ClipPlayer;

// One copy of a model, which a fish's show moves about apart from any live fish.
class IFakeModelController {
 public:
  virtual ~IFakeModelController() = default;
  virtual void ShowFakeModelAt(Vec3 worldPos, int animeIndex) = 0;
  virtual void ShowFakeModelAt(Vec3 worldPos, Vec3 rotation, int animeIndex) = 0;  // Euler angles
  virtual Ref<GameObject> GetModel() = 0;
  virtual void SetModel(Ref<GameObject> model) = 0;
  virtual void InitializeFakeModel() = 0;
  virtual void StopFakeModel() = 0;
};

class FakeModelInfo : public Object, public IFakeModelController {
 public:
  void InitializeFakeModel() override {}
  void ShowFakeModelAt(Vec3 worldPos, int animeIndex) override {}
  void ShowFakeModelAt(Vec3 worldPos, Vec3 rotation, int animeIndex) override {}
  void StopFakeModel() override {}
  Ref<GameObject> GetModel() final { return _fakeModel; }
  void SetModel(Ref<GameObject> model) final { _fakeModel = model; }

 protected:
  FakeModelInfo() = default;

  Ref<GameObject> _fakeModel;
  Ref<ClipPlayer> _fakeModelAnimation;
};

// Makes a number of copies of one model, and stops them together.
class ZQ_FakeModelManager : public Object {
 public:
  std::vector<std::shared_ptr<IFakeModelController>> m_lisAllFakeModels;
  int fakeModelNum = 0;
  std::string pathOfFakeModel;

  // Adds to the copies that it has; none when there is no such model.
  template <class T>
  void Init(const std::string& pathOfFakeModel, int fakeModelNum) {
    AddCopies(pathOfFakeModel, fakeModelNum, [] { return std::make_shared<T>(); });
  }
  virtual void StopAllFakeModel();
  // To the room's pool, from which they came.
  void ReturnFakeModelToPool();

 protected:
  ZQ_FakeModelManager() = default;

  virtual void AddCopies(const std::string& key, int count, Callback<std::shared_ptr<IFakeModelController>()> make);
};
