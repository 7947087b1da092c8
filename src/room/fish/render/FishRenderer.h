#pragma once

#include <map>
#include <memory>

#include "engine/scene/Component.h"

class FishRenderStateContext;
class IFishEntity;
class IFishRenderStateHandler;

enum class FishRendererStates : int {
  Normal,
  FadeIn,   // becomes `Normal` by itself
  FadeOut,  // stays faded
  Hit,
  Freeze,
};

// The look of a fish beyond its animation. It stands on the top object of the model.
class FishRenderer : public Component {
 public:
  // Once, when the model is bound to its fish.
  virtual void Init(IFishEntity& fish) = 0;
  // The new state's handler may refuse.
  virtual void SetRenderState(FishRendererStates state) = 0;
  virtual FishRendererStates GetCurrentState() const = 0;
};

// Switches between one handler for each state.
class SwitchingFishRenderer : public FishRenderer {
 public:
  SwitchingFishRenderer();
  ~SwitchingFishRenderer() override;

  void Init(IFishEntity& fish) override;
  void SetRenderState(FishRendererStates state) override;
  FishRendererStates GetCurrentState() const override { return _currentState; }

  void OnEnable() override;
  void OnDisable() override;
  void OnDestroy() override;

 protected:
  virtual bool KeepsShadowWhileFading() const = 0;

 private:
  FishRendererStates _currentState = FishRendererStates::Normal;
  std::map<FishRendererStates, std::unique_ptr<IFishRenderStateHandler>> _renderStateHandlerDic;
  std::unique_ptr<FishRenderStateContext> _stateContext;
};

class DefaultFishRenderer : public SwitchingFishRenderer {
 protected:
  bool KeepsShadowWhileFading() const override { return false; }
};

// Only templates bring this one.
class OldFishRenderer : public SwitchingFishRenderer {
 protected:
  bool KeepsShadowWhileFading() const override { return true; }
};
