#pragma once

#include <array>
#include <memory>
#include <string>
#include <vector>

#include "cards/SingletonPanel.h"
#include "cards/holdem/DZPK_Msg.h"

class UIInput;
class UILabel;
class UISprite;

struct DZPK_ChatLineInfo {
  Color mColorTitle{0, 0, 0, 1};
  std::string mStrTitle;
  Color mColor{0, 0, 0, 1};
  std::string mStrTxt;
};

class DZPK_ChatLineItem {
 public:
  static inline uint32_t iChatLineID = 0;  // counts the items

  DZPK_ChatLineInfo m_lineInfo;
  Ref<UILabel> m_pLableTTF;
  Ref<UILabel> m_pLableTTFTitle;

  static std::shared_ptr<DZPK_ChatLineItem> Create(const DZPK_ChatLineInfo& lineInfo);
  void Init() {}
};

// The input and the history of a table's chat. No screen opens it and it has no template: it keeps its lines and its
// last message, and neither shows nor sends them.
class DZPK_ChatPanel : public DZPK_SingletonPanel<DZPK_ChatPanel> {
 public:
  // By the type of a line; the own ones have type 0.
  static constexpr std::array<Color, 3> chatLineColor{Color::Rgb(0xf1c400), Color::Rgb(0xffffff), Color::Rgb(0xffff00)};
  static constexpr std::array<Color, 3> chatTitleColor = chatLineColor;

  Rect m_rtDlg;
  std::string m_strInputInfo;  // not sent yet
  Ref<UISprite> m_pSpriChatBg;
  Ref<UISprite> m_pInputBg;
  Ref<UIInput> m_pInPutMsg;
  Vec2 m_ptInPutMsgPos{0};
  Ref<GameObject> m_pChatLableContain;
  std::vector<std::shared_ptr<DZPK_ChatLineItem>> lines;
  KXDZLocalSendChatDef lastMessage;

  void setVisible(bool visible);
  void NextLoadInPutLable(GameObject* sender);
  // Only for a player who has bet on a hand.
  void OnBtnSendMsg(GameObject* sender);
  void AddChatLine(int cType, const std::string& strTitle, const std::string& strTxt);
  Rect GetRect() const { return m_rtDlg; }
  void Clean() {}
};
