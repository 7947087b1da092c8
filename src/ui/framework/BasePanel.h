#pragma once

#include "ui/framework/TweenedPanel.h"

// The base of nearly every panel. Its owner calls `Start` right after adding it, and the engine does again before its
// first frame; so an override begins `if (mBaseStarted) return;` and then calls this one.
class BasePanel : public TweenedPanel {
 public:
  using InitFinalCallBack = Callback<void(BasePanel&)>;

  InitFinalCallBack m_initCallBack;  // after the binding, before the tweens are built
  bool m_bAutoRefleact = true;
  bool m_bIncludeInactive = false;
  bool mBaseStarted = false;
  bool bShow = false;

  void Start() override;
  // Both act at once and in every state, and leave the tweens where they are.
  virtual void Show();
  virtual void Hide();
  // For a panel that closes with a clip. Shown again meanwhile, it is hidden at once, so that it opens as it always
  // does.
  void HideAfter(double seconds) { Reschedule(&BasePanel::Hide, seconds); }
  bool IsClosing() { return IsPending(&BasePanel::Hide); }
  virtual void FuncAfterActivePanel() {}
  bool InPanelAction() const { return m_status == ENTERING_SCREEN || m_status == LEAVEING_SCREEN; }

  using TweenedPanel::AddClick;
  void AddClick(const std::vector<Ref<GameObject>>& objects);
  void registerStartFinal(InitFinalCallBack callback) { m_initCallBack = callback; }

 private:
  void OnActivatedToEnter() final { FuncAfterActivePanel(); }
};
