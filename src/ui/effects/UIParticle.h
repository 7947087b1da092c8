#pragma once

#include <memory>
#include <vector>

#include "engine/widgets/UIDrawCall.h"

class Renderer;

// A widget at whose depth a whole group of renderers is drawn. It copies its render queue into their materials.
class UIParticleGroup : public UIStandIn {
 public:
  static constexpr int kNoQueue = -1;

  std::vector<Ref<Renderer>> renderList;
  bool mBDirty = true;  // collects anew in the next frame
  bool isShareMaterial = true;
  int renderQueue = kNoQueue;

  bool ShareMaterial() const { return isShareMaterial; }
  void ShareMaterial(bool share);
  void Init();

  std::shared_ptr<Material> GetMaterial() override;
  void OnEnable() override;

 protected:
  UIParticleGroup() = default;

  virtual std::vector<Ref<Renderer>> Collect() = 0;
  virtual void BeforeQueueChange() {}

 private:
  void OnUpdate() override;
  void OnDrawCallChanged(Ref<UIDrawCall> call);
  void OnRenderQueueChanged(int queue);
  void WriteQueue();
  std::shared_ptr<Material> MaterialOf(Renderer& renderer) const;
};

// Serves the active renderers on and below its object, and gives them their panel's sorting order.
class UIParticle : public UIParticleGroup {
 public:
  bool bIsSkeleton = false;
  int sortingOrder = 0;

  // The object's own, added if it has none.
  static Ref<UIParticle> Begin(GameObject& obj, bool isShareMaterial);

  DrawState GuestState() const override;

 private:
  std::vector<Ref<Renderer>> Collect() override;
  void BeforeQueueChange() override;
};

// Serves inactive renderers too, and leaves their sorting order alone.
class UI3DParticle : public UIParticleGroup {
 public:
  bool isInfectChildren = true;

 protected:
  std::vector<Ref<Renderer>> Collect() override;
};

// The same, with a sorting order of its own to give.
class UIParticleNew : public UI3DParticle {
 public:
  bool isChangeSortOrder = false;
  int iNewSortOrder = 0;

 private:
  std::vector<Ref<Renderer>> Collect() override;
};

// Lets the renderer of its object keep its sorting order under a `UIParticle`.
class UIParticleSortOrder : public Component {
 public:
  bool autoChangeSortOrder = true;
};

// Shrinks the particle systems on and below its object on screens that are narrower than the design.
class UIParticleScale : public Component {
 public:
  struct ScaleData {
    Ref<GameObject> transform;
    Vec3 beginScale{1};
  };

  std::vector<ScaleData> scaleDatas;
  float designWidth = 1280;
  float designHeight = 720;

  void SetScale();

  void Awake() override;
  void Start() override { SetScale(); }
};
