/*
 * Builds the chat input when the panel is shown, destroys it when the panel is hidden, and turns a
 * sent text into a stored line. The text last read from the input lives in m_strInputInfo, outside
 * the widget, so a message that was refused can be put back into the next input. Sending reads the
 * input, checks the player's right to chat, cuts the text, and passes it to AddChatLine, which
 * stamps it with the local time.
 */
#include "cards/holdem/panels/DZPK_ChatPanel.h"

#include "cards/holdem/DZPK_GameController.h"
#include "cards/holdem/model/DZPK_GameTableItem.h"
#include "cards/holdem/model/DZPK_PlayerData.h"
#include "cards/holdem/panels/DZPK_CommonDlgPanel.h"
#include "cards/holdem/sound/DZPK_SoundMgr.h"
#include "cards/holdem/support/DZPK_ConfGameData.h"
#include "engine/core/Clock.h"
#include "engine/core/Strings.h"
#include "engine/input/BoxCollider.h"
#include "engine/widgets/controls/UIInput.h"

namespace {

constexpr int kInputLimit = 120;
constexpr int kLongestMessage = 128;
constexpr int kShortestDraft = 3;  // less isn't put back into a new input
constexpr Vec2 kInputOffset = {0, 3};
constexpr int kInputWidth = 360;
constexpr int kInputHeight = 40;
constexpr Color kCaretColor = Color::Rgb(0x72989b);
constexpr int kOwnLine = 0;

// The whole characters within so many units of UTF-16.
std::string Cut(const std::string& text, int units) {
  std::u32string kept;
  for (const char32_t character : str::Decode(text)) {
    units -= character > 0xffff ? 2 : 1;
    if (units < 0) break;
    kept += character;
  }
  return str::Encode(kept);
}

}  // namespace

std::shared_ptr<DZPK_ChatLineItem> DZPK_ChatLineItem::Create(const DZPK_ChatLineInfo& lineInfo) {
  ++iChatLineID;
  const auto item = std::make_shared<DZPK_ChatLineItem>();
  item->m_lineInfo = lineInfo;
  return item;
}

void DZPK_ChatPanel::setVisible(bool visible) {
  SetVisible(visible);
  // The panel must be visible first; the input is then created anew, since hiding destroyed the
  // last one.
  if (visible) return NextLoadInPutLable(nullptr);
  if (m_pInPutMsg) m_pInPutMsg->gameObject->Destroy();
}

void DZPK_ChatPanel::NextLoadInPutLable(GameObject* sender) {
  // Keeps it to one input, however often the panel is shown in a row.
  if (m_pInPutMsg) return;
  const Ref<GameObject> field = GameObject::Create("Input", gameObject);
  field->SetLocalPosition({m_ptInPutMsgPos + kInputOffset, 0});
  const Ref<UILabel> label = GameObject::Create("Label", field)->Add<UILabel>();
  label->SetOverflow(UILabel::Overflow::ClampContent);
  label->SetSize(kInputWidth, kInputHeight);
  field->Add<BoxCollider>()->size = {kInputWidth, kInputHeight, 0};

  m_pInPutMsg = field->Add<UIInput>();
  m_pInPutMsg->characterLimit = kInputLimit;
  m_pInPutMsg->caretColor = kCaretColor;
  m_pInPutMsg->SetPlaceholder(dzpk::TextOf("word_send_msg"));
  // Cutting to 2 units changes only a text of 3 or more, so this tests the length of the draft in
  // the same units as the message limit.
  if (Cut(m_strInputInfo, kShortestDraft - 1) != m_strInputInfo) m_pInPutMsg->SetValue(m_strInputInfo);
}

void DZPK_ChatPanel::OnBtnSendMsg(GameObject* sender) {
  dzpk::PlayButtonSound();
  if (!m_pChatLableContain || !m_pInPutMsg) return;
  // Stored before the checks below, so a refused text survives the closing of the panel.
  m_strInputInfo = m_pInPutMsg->GetValue();
  if (m_strInputInfo.empty()) return;
  // Refuses only if both hold: no hand played and nothing bet at the own place.
  if (dzpk::Me().m_iSelfPlayCnt <= 0 && dzpk::Table().m_iBetOneValue[dzpk::kOwnPos] <= 0)
    return dzpk::Controller().OpenDialog()->ShowMsg(dzpk::TextOf("chat_limit"), Action());

  const std::string text = Cut(m_strInputInfo, kLongestMessage);
  AddChatLine(kOwnLine, dzpk::Me().m_szNickName + ":", text);
  lastMessage = {.szTxt = text};
  m_pInPutMsg->SetValue("");
  m_strInputInfo.clear();
}

void DZPK_ChatPanel::AddChatLine(int cType, const std::string& strTitle, const std::string& strTxt) {
  if (strTxt.empty() || !m_pChatLableContain) return;
  const DateTime now = Clock::LocalNow();
  // `at` throws for a type outside 0 to 2. Only minutes and seconds are padded, so five minutes
  // and seven seconds past nine reads 9:05:07.
  lines.push_back(DZPK_ChatLineItem::Create({
      .mColorTitle = chatTitleColor.at(cType),
      .mStrTitle = fmt::format("{}  {}/{}/{} {}:{:02}:{:02}", strTitle, now.year, now.month, now.day, now.hour,
                               now.minute, now.second),
      .mColor = chatLineColor.at(cType),
      .mStrTxt = "    " + strTxt,
  }));
}
