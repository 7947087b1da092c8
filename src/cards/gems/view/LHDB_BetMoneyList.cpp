/*
 * Offers the configured bets as a list that opens above a button, and keeps the chosen one in
 * m_iMoney. ResetConf rebuilds the list from the player's configuration, a click on an item leads
 * through OnBtnChoseIterm to SetBetPoint, and ShowItems switches between open and closed. Items
 * and amounts are kept in two lists of the same order, so an item's position gives its bet.
 */
#include "cards/gems/view/LHDB_BetMoneyList.h"

#include "cards/gems/LHDB_GamePlayerNode.h"
#include "cards/gems/LHDB_Sound.h"
#include "engine/content/Template.h"
#include "engine/core/Log.h"
#include "engine/widgets/UIEventListener.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/controls/UIButton.h"

namespace {

constexpr float kItemPitch = 40;

std::string Caption(int bet) { return "x" + Gold(bet).ToString(); }

}  // namespace

void LHDB_BetMoneyList::Start() {
  // The template stays hidden; AddItem clones it for the real items.
  objChoseIterm->SetActive(false);
  btn_back->SetVisible(false);
  btn_open->onClick.Set({this, &LHDB_BetMoneyList::OnBtnOpen});
  btn_close->onClick.Set({this, &LHDB_BetMoneyList::OnBtnClose});
  btn_back->onClick.Set({this, &LHDB_BetMoneyList::OnBtnBack});
}

void LHDB_BetMoneyList::ResetConf() {
  const LHDB_GamePlayerNode& me = *LHDB_GamePlayerNode::GetInstance();
  SetBetPoint(me.GetCurDefultPoint());
  const auto& bets = me.m_betPointConf.iBetPoint;
  // The first 0 ends the bets: 100, 500, 0, 0 gives two items. Without a 0 all of them are taken.
  m_listMoneyNum.assign(bets.begin(), std::ranges::find(bets, 0));
  // Empties the list as well as destroying the items, since AddItem places new ones by the list's
  // size.
  for (const Ref<GameObject>& item : std::exchange(m_listBtnChoseIterm, {})) item->Destroy();
  for (const int bet : m_listMoneyNum) AddItem(bet);
  CloseList();
}

void LHDB_BetMoneyList::AddItem(int bet) {
  const Ref<GameObject> item = Clone(*objChoseIterm, gameObject);
  item->name = fmt::format("bet_{}", bet);
  // The size before the item is added is its position: the first lies on the template's place, the
  // second 40 above it, the third 80.
  item->SetLocalPosition(objChoseIterm->LocalPosition() + kUp * (kItemPitch * m_listBtnChoseIterm.size()));
  item->Find<UILabel>("lb_money_num")->SetText(Caption(bet));
  UIEventListener::Get(*item).onClick.Set({this, &LHDB_BetMoneyList::OnBtnChoseIterm});
  m_listBtnChoseIterm.push_back(item);
}

void LHDB_BetMoneyList::SetBetPoint(int iMoney) {
  m_iMoney = iMoney;
  lb_money_num->SetText(Caption(iMoney));
}

void LHDB_BetMoneyList::SetEnale(bool bEnable) {
  btn_open->SetInteractable(bEnable);
  btn_close->SetInteractable(bEnable);
  // Disabling must not leave an open list behind, as its items could still be clicked. Enabling
  // doesn't open it again.
  if (!bEnable && bOpen) CloseList();
}

void LHDB_BetMoneyList::ShowItems(bool open) {
  bOpen = open;
  for (const Ref<GameObject>& item : m_listBtnChoseIterm) item->SetActive(open);
  btn_open->SetVisible(!open);
  btn_close->SetVisible(open);
  // The back button is there only while the list is open, and closes it without a choice.
  btn_back->SetVisible(open);
}

void LHDB_BetMoneyList::OnBtnOpen() {
  Log::Info("LHDB_BetMoneyList:OnBtnOpen");
  LHDB_Sound::PlayEffect(LHDB_Sound::EFT_BTN);
  OpenList();
}

void LHDB_BetMoneyList::OnBtnClose() {
  Log::Info("LHDB_BetMoneyList:OnBtnClose");
  LHDB_Sound::PlayEffect(LHDB_Sound::EFT_BTN);
  CloseList();
}

void LHDB_BetMoneyList::OnBtnBack() {
  Log::Info("LHDB_BetMoneyList:OnBtnBack");
  CloseList();
}

void LHDB_BetMoneyList::OnBtnChoseIterm(GameObject& item) {
  // Items are told apart by identity, not by name or caption. A click from an object that isn't in
  // the current list is ignored.
  const auto found = std::find(m_listBtnChoseIterm.begin(), m_listBtnChoseIterm.end(), &item);
  if (found == m_listBtnChoseIterm.end()) return;
  const int index = found - m_listBtnChoseIterm.begin();
  Log::Info("LHDB_BetMoneyList:OnBtnChoseIterm --- {}", index);
  LHDB_Sound::PlayEffect(LHDB_Sound::EFT_BTN);
  OnSelectIterm(index);
  CloseList();
}

void LHDB_BetMoneyList::OnSelectIterm(int iIndex) {
  // An index outside the list leaves the bet as it was.
  if (iIndex >= 0 && iIndex < std::ssize(m_listMoneyNum)) SetBetPoint(m_listMoneyNum[iIndex]);
}
