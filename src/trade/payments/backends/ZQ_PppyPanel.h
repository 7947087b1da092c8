#pragma once

#include "ui/framework/PopUpPanel.h"

class UIButton;

// Lets the player choose between Pelago and Lumio. For a dear item it offers Pelago, and Lumio only on request.
class ZQ_PppyPanel : public PopUpPanel {
 public:
  // Gets one of `ZQ_InfullBase`'s ways, `kNoWay` when the player backs out.
  using PppyDelegate = Callback<void(int way)>;
  enum Mode { kBoth = 0, kPelagoFirst = 1, kLumioAlone = 2 };

  static inline Ref<ZQ_PppyPanel> m_instance;

  Ref<UIButton> alert_vq_btn;  // Lumio
  Ref<UIButton> alert_qx_btn;  // Pelago
  Ref<UIButton> alert_cancel_btn;
  Ref<UIButton> more_btn;
  int currentMode = -1;
  PppyDelegate pppyCallback;
  bool m_bStart = false;
  int m_iItemId = 0;
  int m_iDefaultWay = 0;

  static Ref<ZQ_PppyPanel> GetInstance();
  static bool CheckIsActive();
  void Start() override;
  // Asks for the item's class of price first. With a remembered way, a cheap item is paid with Lumio unasked.
  void Display(int itemId, int defaultWay, PppyDelegate pCallback);
  void ChangeMode(int type);
  void ShowPanel();
  void HidePanel();
  void OnClick(GameObject& pressed) override;

 private:
  static Routine CheckPrice(Ref<ZQ_PppyPanel> panel);
  void Choose(int way);
};
