#pragma once

#include <memory>
#include <vector>

#include "engine/widgets/UIDrawCall.h"

class ParticleSystem;
class Renderer;
class SkeletonPlayer;

enum class CompareFunction { Disabled, Never, Less, Equal, LessEqual, Greater, NotEqual, GreaterEqual, Always };

// An effect adapter: the widget that stands in for a renderer, so that the renderer is drawn at the widget's depth. It
// writes its render queue and the stencil test into a copy of the renderer's material, or in origin mode into the
// shared one. `UIEffectController` makes them. A renderer has one material, in slot 0; one without counts as having a
// plain one.
class UIParticle_Base : public UIStandIn {
 public:
  static constexpr int kDefaultQueue = 3000;

  int OriginRenderQueue = 0;  // of the material that it took over

  // Gives the origin material back.
  virtual void Restore();
  virtual void EnableStencilTest(int stencilValue, CompareFunction compare);
  virtual void DisableStencilTest();
  virtual void OnDCRenderQueueChange(int rq);
  virtual void OnDCDestroy() { SetDrawCall(nullptr); }
  virtual void OnWidgetDrawCallChangedCall(Ref<UIDrawCall> dc);

  std::shared_ptr<Material> GetMaterial() override { return material_; }
  DrawState GuestState() const override;

  void Awake() override;
  void OnDestroy() override { Restore(); }

 protected:
  UIParticle_Base() = default;

  // Logs when it still holds a material.
  bool RefusesSecondInit() const;
  void Serve(Renderer& renderer);
  void TakeOver(Renderer& renderer);
  void GiveBack(Renderer& renderer);

  bool _enableOriginMatMode = false;
  Ref<Renderer> _renderer;
  std::shared_ptr<Material> _originMat;
  std::shared_ptr<Material> material_;  // null while it is restored
};

class UIParticle_Renderer : public UIParticle_Base {
 public:
  virtual void Init(Ref<Renderer> baseRenderer, bool enableOriginMode, int matIndex);
};

// Serves all the pictures of a jointed figure, which keep their order among themselves.
class UIParticle_Skeleton : public UIParticle_Base {
 public:
  void Init(SkeletonPlayer& skeleton, bool enableOriginMode);
  void SetWidthAndHeight(int width, int height) { SetSize(width, height); }
  void Restore() override;

 private:
  std::vector<Ref<Renderer>> overridden_;
};

// Holds a material only while its system has particles.
class UIParticle_ParticleSystem : public UIParticle_Base {
 public:
  void Init(ParticleSystem& targetParticle, bool enableOriginMode, int matIndex);
  void ApplyUIParticle();
  void EnableStencilTest(int stencilValue, CompareFunction compare) override;
  void DisableStencilTest() override;
  // Both leave a material without the stencil properties alone.
  void InternalEnableStencilTest();
  void InternalDisableStencilTest();

 private:
  void OnUpdate() override;
  bool HasStencil() const;

  Ref<ParticleSystem> _particleSystem;
  bool _enableStencilTest = false;
  CompareFunction _comparer = CompareFunction::Disabled;
  int _stencilValue = 0;
};
