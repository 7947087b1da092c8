#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Object.h"

class GameObject;
class Renderer;
class ZQ_FishEffControl;

// Each passes over what isn't there.
void ShowEffect(const Ref<GameObject>& effect, bool shown);
void ShowRenderer(const Ref<Renderer>& renderer, bool shown);
void ShowEffects(const std::vector<Ref<GameObject>>& effects, bool shown);
// The body's node of that name, wherever it is, switched off.
Ref<GameObject> HiddenEffect(GameObject& body, const std::string& name);
// Starts it anew, or hides it.
void RestartEffect(const Ref<GameObject>& effect, bool shown = true);
void RestartEffects(const std::vector<Ref<GameObject>>& effects);

// For a fish whose model has effects for its appearing, swimming, standing by and dying. They are the lists of the
// body's `ZQ_FishEffControl`, or without one the body's children "eff_appear", "eff_swim", "eff_standby", "eff_dead".
class PhaseEffects {
 public:
  Ref<GameObject> m_effAppear;
  Ref<GameObject> m_effStandby;
  Ref<GameObject> m_effDead;
  Ref<GameObject> m_effSwim;
  Ref<ZQ_FishEffControl> m_effControl;

  virtual ~PhaseEffects() = default;

  virtual Ref<GameObject> GetAppearEff();
  virtual Ref<GameObject> GetStandbyEff();
  virtual Ref<GameObject> GetDeadEff();
  virtual Ref<GameObject> GetSwimEff();
  virtual void SetAppearEffShow(bool bShow);
  virtual void SetSwimEffShow(bool bShow);
  virtual void SetStandbyEffShow(bool bShow);
  virtual void SetDeadEffShow(bool bShow);

 protected:
  // Leaves only those of swimming on.
  void FindEffectsOf(GameObject& body);
  // The first of the control's list.
  Ref<GameObject> LeaveEffect() const;
  // Starts that over, and hides those of the other phases.
  void ShowOnlyLeaveEffect();

 private:
  Ref<GameObject> SingleNode(std::string_view name) const;

  Ref<GameObject> body_;
};
