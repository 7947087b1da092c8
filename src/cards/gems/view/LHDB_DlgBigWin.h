#pragma once

#include "engine/scene/Component.h"

class Template;
class UIButton;
class UILabel;
class UIScrollView;
class UISprite;

class LHDB_DlgBigWinIterm : public Component {
 public:
  Ref<UILabel> m_lbTime;
  Ref<UILabel> m_lbCaromNum;
  Ref<UILabel> m_lbLineNum;
  Ref<UILabel> m_lbWinMoney;
  Ref<UISprite> m_spriteBg;

  // With `iBgType` the row has no background.
  void Init(int iTime, int iCaromNum, int iLineNum, int64_t iWinMoney, bool iBgType);
};

// Lists the big wins of this visit, the newest last.
class LHDB_DlgBigWin : public Component {
 public:
  static inline Ref<LHDB_DlgBigWin> g_dlgBigWin;

  std::shared_ptr<Template> info_iterm;
  Ref<GameObject> infos_grid;
  Ref<UIScrollView> scroll_view;
  Ref<UIButton> closeButton;
  Ref<GameObject> emptyNote;

  static Ref<LHDB_DlgBigWin> Show(GameObject* parent);
  void Start() override;
  void OnBtnClose();
};
