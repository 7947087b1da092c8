/*
 * Declares the looks that a fish's renderer can switch between, and the context they work on. The
 * renderer builds one context for its fish and runs each handler's Init on it. At a switch it asks
 * the new handler's Condition, undoes the old look with RestoreState, then applies the new one
 * with ChangeState. Handlers are passed the context with each call and store only what their own
 * look needs.
 */
#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Maths.h"
#include "engine/core/Object.h"

class FishRenderer;
class GameObject;
class IFishEntity;
class Material;
class Renderer;

// What the handlers of one renderer work on: the parts of the model whose names begin with the fish's type.
class FishRenderStateContext {
 public:
  FishRenderStateContext(IFishEntity& fish, FishRenderer& defaultFishRenderer);

  Ref<IFishEntity> Fish() const { return fish_; }
  Ref<FishRenderer> DefaultFishRenderer() const { return owner_; }
  const std::vector<std::shared_ptr<Material>>& FishMaterials() const { return materials_; }
  const std::vector<Ref<Renderer>>& FishRenderers() const { return parts_; }
  int FishType() const;

  // The room's background draws the shadows; outside a room these do nothing.
  static void AddShadow(Renderer& part);
  // Called when the renderer is enabled; RemoveShadows follows a disable and, for some renderers,
  // a fade-out.
  void AddShadows() const;
  void RemoveShadows() const;

  // Runs after the handlers' own OnDestroy, so they can still use the context in theirs.
  void OnDestroy();

 private:
  Ref<IFishEntity> fish_;
  Ref<FishRenderer> owner_;
  std::vector<std::shared_ptr<Material>> materials_;
  std::vector<Ref<Renderer>> parts_;
};

class IFishRenderStateHandler {
 public:
  // The renderer owns its handlers through pointers to this base, so deleting them needs a virtual
  // destructor.
  virtual ~IFishRenderStateHandler() = default;

  // Runs when the fish is bound, whether or not the state is ever entered.
  virtual void Init(FishRenderStateContext& context) {}
  // Applies its look, and undoes it.
  virtual void ChangeState(FishRenderStateContext& context) = 0;
  // Also runs when a state is entered again, just before its own ChangeState.
  virtual void RestoreState(FishRenderStateContext& context) = 0;
  // Whether the renderer may enter the state now.
  virtual bool Condition(FishRenderStateContext& context) = 0;
  // The pointer is null when the renderer is destroyed before it was bound to a fish.
  virtual void OnDestroy(FishRenderStateContext* context) {}
};

// The starting state. It changes nothing and accepts at any time, so entering it comes down to the
// RestoreState of the state before.
class FishRenderStateHandler_Normal : public IFishRenderStateHandler {
 public:
  void ChangeState(FishRenderStateContext& context) override {}
  void RestoreState(FishRenderStateContext& context) override {}
  bool Condition(FishRenderStateContext& context) override { return true; }
};

class FishRenderStateHandler_FadeIn : public IFishRenderStateHandler {
 public:
  static inline const std::string CLIP_HIDE_KEY = "_CLIP_HIDE";
  static constexpr float FADE_TIME = 0.3f;

  void ChangeState(FishRenderStateContext& context) override;
  void RestoreState(FishRenderStateContext& context) override;
  bool Condition(FishRenderStateContext& context) override;
};

class FishRenderStateHandler_FadeOut : public IFishRenderStateHandler {
 public:
  static inline const std::string CLIP_HIDE_KEY = "_CLIP_HIDE";
  static constexpr float FADE_TIME = 0.3f;

  void ChangeState(FishRenderStateContext& context) override;
  void RestoreState(FishRenderStateContext& context) override;
  bool Condition(FishRenderStateContext& context) override;

 private:
  // The keys are bare addresses and keep no material alive.
  std::map<const Material*, float> DefaultMatProp;  // what each faded from
};

class FishRenderStateHandler_Hit : public IFishRenderStateHandler {
 public:
  void ChangeState(FishRenderStateContext& context) override;
  void RestoreState(FishRenderStateContext& context) override;
  bool Condition(FishRenderStateContext& context) override;

 private:
  // The alpha is about 0.35; with a plain 255 the division would be whole and give 0.
  Color _colorHitStandard{1, 0, 0, 90 / 255.f};
  Color _notHitColor{0, 0, 0, 0};
};

class FishRenderStateHandler_Freeze : public IFishRenderStateHandler {
 public:
  // ShowIce gets no context, so what it needs of the fish has to be stored here, before the first
  // freeze.
  void Init(FishRenderStateContext& context) override;
  void ChangeState(FishRenderStateContext& context) override { ShowIce(true); }
  void RestoreState(FishRenderStateContext& context) override { ShowIce(false); }
  bool Condition(FishRenderStateContext& context) override;

 private:
  void ShowIce(bool shown);

  std::vector<Ref<GameObject>> _iceMaterialObjs;
  Ref<GameObject> _iceEffGameObject;
};
