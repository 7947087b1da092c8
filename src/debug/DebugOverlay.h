#pragma once

#include "app/MonoSingleton.h"
#include "debug/DebugCanvas.h"

// A manager with something to show on the debug canvas. It starts hidden, and does no work while it is.
template <class T>
class DebugOverlay : public MonoSingleton<T> {
 public:
  bool m_bVisible = true;

  bool VISIBLE() const { return m_bVisible; }
  void VISIBLE(bool visible) {
    if (std::exchange(m_bVisible, visible) != visible) this->SetVisible(visible);
  }

  void Awake() override { VISIBLE(false); }
  void OnDisable() override {
    if (view_) view_->Destroy();
  }

 private:
  virtual Ref<GameObject> OpenView() = 0;
  // In every frame in which it is visible.
  virtual void Show(GameObject& view) = 0;

  void LateUpdate() override {
    if (!m_bVisible) return DebugOverlay::OnDisable();
    if (!view_) view_ = OpenView();
    Show(*view_);
  }

  Ref<GameObject> view_;
};
