#pragma once

#include <string>
#include <vector>

#include "ui/framework/BasePanel.h"

class UIButton;
class UILabel;
class UITexture;

// Shows an order's payment text as a QR code, and asks the pay server every second whether it has been paid. Its
// "success" only starts the waiting window, whose order check decides.
class ZQ_QRcodePanel : public BasePanel {
 public:
  static constexpr int kPictureSide = 256;
  static inline Ref<ZQ_QRcodePanel> m_instance;

  bool m_bStart = false;
  Callback<void(bool)> m_callBack;
  Callback<void(const std::string&)> m_infullCallBack;
  int m_iCurPayWay = -1;
  std::string m_qxQRStr;  // the payment texts of the Pelago and the Lumio tab; secret
  std::string m_vqQRStr;
  std::string m_orderId;
  bool m_bCheckStatusIng = false;

  Ref<UITexture> m_qxQrCode;
  Ref<UITexture> m_vqQrCode;
  Ref<UILabel> m_itemName;
  Ref<UILabel> m_itemPrice;
  Ref<GameObject> m_confirmBtn;
  Ref<GameObject> m_qxTab;
  Ref<GameObject> m_vqTab;
  Ref<GameObject> m_qxWayBtn;
  Ref<GameObject> m_closeBtn;
  Ref<UIButton> openPage_btn;  // opens the web page that the code holds, since no phone reaches a local server

  static Ref<ZQ_QRcodePanel> GetInstance();
  void Start() override;
  void ShowPanel(int iItemID, int way, const std::string& orderId, const std::string& QRstr,
                 Callback<void(bool)> requesetCallBack, Callback<void(const std::string&)> infullCallBack);
  void RefreshBtnWay();
  // The picture's rows from the top; empty when the text fits no code.
  std::vector<Color> TransStringToImg(const std::string& textEncoding);
  void ClearCache();
  void CheckStatus();

  void OnClick(GameObject& pressed) override;
  void OnPress(GameObject& object, bool down) override;

 private:
  void ShowPelagoCode();
  Routine GetPayStatus();
  void Finish(const std::string& result);
};
