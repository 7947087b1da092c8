/*
 * Shows one order as a QR code until the player or the pay server ends it. `ShowPanel` fills the
 * widgets that `Start` found, keeps the order and its two callbacks, and starts a repeated
 * `CheckStatus`, which runs `GetPayStatus` while no other request is under way. A positive status
 * acts like a press of the confirm button. That button and the close button both lead to `Finish`,
 * which stops the polling, clears the payment texts and reports to both callbacks.
 */
#include "trade/payments/backends/ZQ_QRcodePanel.h"

#include <qrencode.h>

#include "app/CenterServerManage.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_InfullProfiles.h"
#include "engine/core/Strings.h"
#include "engine/draw/Texture.h"
#include "engine/host/WebRequest.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/controls/UIButton.h"
#include "platform/PlatformAPI.h"
#include "trade/payments/PayAddress.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "trade/payments/backends/ZQ_InfullBase.h"
#include "ui/framework/PanelRecipe.h"
#include "ui/kit/PanelSounds.h"

namespace {

constexpr int kPelago = ZQ_InfullBase::kPelago;
constexpr double kSecondsBetweenPolls = 1;
constexpr int kQuietModules = 4;  // the white rim that a scanner needs

}  // namespace

Ref<ZQ_QRcodePanel> ZQ_QRcodePanel::GetInstance() {
  REPLACEABLE();
  return PanelRecipe{"ZQ_QRcodePanel", -80}.Instance(m_instance);
}

void ZQ_QRcodePanel::Start() {
  REPLACEABLE(this);
  if (std::exchange(m_bStart, true)) return;
  BasePanel::Start();
  m_qxQrCode = gameObject->Find<UITexture>("qxTab/qrCode_Tex");
  m_vqQrCode = gameObject->Find<UITexture>("vqTab/qrCode_Tex");
  m_itemName = gameObject->Find<UILabel>("item_Container/itemName_Label/content_Label");
  m_itemPrice = gameObject->Find<UILabel>("item_Container/itemPrice_Label/content_Label");
  m_confirmBtn = gameObject->Find("item_Container/confirm_Sprite");
  m_qxTab = gameObject->Find("qxTab");
  m_vqTab = gameObject->Find("vqTab");
  m_qxWayBtn = gameObject->Find("qxBtn_Sprite");
  m_closeBtn = gameObject->Find("close_btn");
  AddClick({m_confirmBtn, m_qxTab, m_vqTab, m_qxWayBtn, m_closeBtn});
  Hide();
}

void ZQ_QRcodePanel::ShowPanel(int iItemID, int way, const std::string& orderId, const std::string& QRstr,
                               Callback<void(bool)> requesetCallBack,
                               Callback<void(const std::string&)> infullCallBack) {
  REPLACEABLE(this, iItemID, way, orderId, QRstr, requesetCallBack, infullCallBack);
  Log::Info("[QRcodePanel]itemId:{}", iItemID);
  const ProductInfo product = ZQ_InfullProfiles::GetProductInfoByItemID(iItemID);
  m_itemName->SetText(product.m_szName);
  m_itemPrice->SetText(fmt::format("￥{}", product.f_Price));
  m_callBack = requesetCallBack;
  m_infullCallBack = infullCallBack;
  m_qxQRStr = QRstr;
  m_orderId = orderId;
  // The button opens the payment text itself, so it is of use only when that text is a web
  // address.
  openPage_btn->SetVisible(QRstr.starts_with("http"));
  ShowPelagoCode();
  Show();
  PlayPanelOpenSound();

  // What is still asked about an earlier order must not end this one.
  StopAllRoutines();
  // A routine stopped during its wait never reaches its own reset of this flag. Left true, the
  // flag would make `CheckStatus` skip each poll of the new order.
  m_bCheckStatusIng = false;
  // Cancelling first keeps one timer running when the panel is shown again without having been
  // finished.
  CancelLater(&ZQ_QRcodePanel::CheckStatus);
  Repeat(&ZQ_QRcodePanel::CheckStatus, kSecondsBetweenPolls, kSecondsBetweenPolls);
}

void ZQ_QRcodePanel::ShowPelagoCode() {
  const auto picture = std::make_shared<Texture>(kPictureSide, kPictureSide);
  const std::vector<Color> colors = TransStringToImg(m_qxQRStr);
  // The colours lie row by row, so entry 300 goes to x 44, y 1. An empty list sets no pixel.
  for (int i = 0; i < std::ssize(colors); ++i) picture->SetPixel(i % kPictureSide, i / kPictureSide, colors[i]);
  m_qxQrCode->SetMainTexture(picture);
  m_iCurPayWay = kPelago;
  RefreshBtnWay();
}

std::vector<Color> ZQ_QRcodePanel::TransStringToImg(const std::string& textEncoding) {
  REPLACEABLE(this, textEncoding);
  // Version 0 lets the library take the smallest code that holds the text. It returns null when
  // none does, and the deleter frees the code on each way out.
  const std::unique_ptr<QRcode, void (*)(QRcode*)> code(QRcode_encodeString8bit(textEncoding.c_str(), 0, QR_ECLEVEL_M),
                                                        QRcode_free);
  if (!code) return {};
  // Whole pixels per module keep the edges sharp. A code 41 modules wide gives 256 / 49 = 5 pixels
  // each, a side of 205 and a margin of 25, more than the 20 that the rim needs. The widest QR
  // code has 177 modules and still gets a scale of 1, so the divisions below are never by zero.
  const int scale = kPictureSide / (code->width + 2 * kQuietModules);
  const int side = code->width * scale;
  const int margin = (kPictureSide - side) / 2;
  std::vector<Color> colors(kPictureSide * kPictureSide, Color(1, 1, 1, 1));
  for (int y = 0; y < side; ++y) {
    for (int x = 0; x < side; ++x) {
      // Just the lowest bit of a module's byte holds its colour. With 41 modules at scale 5, the
      // pixel x 12, y 7 falls in column 2 of row 1, which is `data[43]`.
      const bool isDark = code->data[y / scale * code->width + x / scale] & 1;
      if (isDark) colors[(margin + y) * kPictureSide + margin + x] = Color(0, 0, 0, 1);
    }
  }
  return colors;
}

void ZQ_QRcodePanel::RefreshBtnWay() {
  REPLACEABLE(this);
  m_qxTab->SetActive(m_iCurPayWay == kPelago);
  m_vqTab->SetActive(m_iCurPayWay != kPelago);
  m_qxWayBtn->SetActive(m_iCurPayWay != kPelago);
}

void ZQ_QRcodePanel::ClearCache() {
  REPLACEABLE(this);
  // With the way unset and the texts empty, `CheckStatus` asks nothing more until `ShowPanel`
  // brings a new order.
  m_iCurPayWay = ZQ_InfullBase::kNoWay;
  m_qxQRStr.clear();
  m_vqQRStr.clear();
}

void ZQ_QRcodePanel::OnPress(GameObject& object, bool down) {
  REPLACEABLE(this, object, down);
  if (!down || &object != m_qxWayBtn.Get() || m_iCurPayWay == kPelago) return;
  // A Pelago text that is still held is drawn again without a new order. Only when it is empty
  // does the manager have to change the way.
  m_qxQRStr.empty() ? ZQ_InfullManager::GetInstance().ChangePayWay(kPelago) : ShowPelagoCode();
}

void ZQ_QRcodePanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (&pressed == m_confirmBtn.Get()) {
    Finish("success");
  } else if (&pressed == m_closeBtn.Get()) {
    Finish("fail");
  } else if (pressed.Is(openPage_btn)) {
    PlayButtonSound();
    PlatformAPI::OpenBrowser(m_qxQRStr);
  }
}

void ZQ_QRcodePanel::Finish(const std::string& result) {
  CancelLater(&ZQ_QRcodePanel::CheckStatus);
  ClearCache();
  // This callback hears whether an order was made, which is so even when the player closes the
  // panel; the outcome itself goes to the second one.
  m_callBack(true);
  m_infullCallBack(result);
  PlayPanelCloseSound();
  Hide();
}

void ZQ_QRcodePanel::CheckStatus() {
  REPLACEABLE(this);
  // Skipping while a request is under way means that a reply slower than the one-second interval
  // delays the next poll instead of piling up requests.
  if (m_iCurPayWay == ZQ_InfullBase::kLumio || m_qxQRStr.empty() || m_orderId.empty() || m_bCheckStatusIng) return;
  StartRoutine(GetPayStatus());
}

Routine ZQ_QRcodePanel::GetPayStatus() {
  PayAddress address = PayAddress::Beside(CenterServerManage::m_urlInfullUrl, "checkPayStatus.do");
  address.With("userId", ZQ_GlobalData::m_iUserId).With("orderNo", m_orderId);
  Log::Info("[GetPayStatus]url: {}", address.Text());
  m_bCheckStatusIng = true;
  const auto request = WebRequest::Get(address.Text());
  co_await request->Done();
  // Cleared before the early returns below, so a failed request or an unreadable reply is simply
  // followed by the next poll.
  m_bCheckStatusIng = false;
  if (!request->Succeeded()) co_return Log::Warning("[GetPayStatus]error:{}", request->Error());
  const std::optional<int> status = str::TryParse<int>(request->Body());
  if (!status) co_return Log::Warning("[GetPayStatus]parse error:{}", request->Body());
  Log::Info("[GetPayStatus]parse success:{}", *status);
  // A reply of "1" closes the panel as if the player had confirmed; "0" or a negative number
  // leaves it open and polling.
  if (*status > 0) OnClick(*m_confirmBtn);
}
