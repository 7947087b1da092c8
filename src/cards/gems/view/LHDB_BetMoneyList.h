#pragma once

#include <vector>

#include "engine/scene/Component.h"

class UIButton;
class UILabel;

// Shows the chosen bet, and opens a column of those that the server offers.
class LHDB_BetMoneyList : public Component {
 public:
  Ref<UIButton> btn_open;
  Ref<UIButton> btn_close;
  Ref<UIButton> btn_back;  // all that lies beside the open list
  Ref<UILabel> lb_money_num;
  Ref<GameObject> objChoseIterm;  // the model of the items, in the place of the lowest
  bool bOpen = false;
  std::vector<int> m_listMoneyNum;
  std::vector<Ref<GameObject>> m_listBtnChoseIterm;
  int m_iMoney = 0;

  void Start() override;
  // Builds the items anew, and chooses the default bet for the player's gold.
  void ResetConf();
  void SetBetPoint(int iMoney);
  int GetBetPoint() const { return m_iMoney; }
  void SetEnale(bool bEnable);
  void OpenList() { ShowItems(true); }
  void CloseList() { ShowItems(false); }

  void OnBtnOpen();
  void OnBtnClose();
  void OnBtnBack();
  void OnBtnChoseIterm(GameObject& item);
  void OnSelectIterm(int iIndex);

 private:
  void AddItem(int bet);
  void ShowItems(bool open);
};
