/*
 * Draws one square of the safe box: SetShowPropInfo chooses the prop and its picture, and Update
 * keeps the count and the selection mark in step with the player's data, resetting the square once
 * the prop has run out.
 */
#include "lobby/safe/SafeObjPropInfo.h"

#include "data/profiles/ZQ_PropManage.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "lobby/safe/ZQ_LbSafePanel.h"
#include "lobby/scene/Lobby.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "ui/kit/PropSlots.h"

using Props = ZQ_PropManage;

SafeObjPropInfo::SafeObjPropInfo(ZQ_LbSafePanel* panel) : m_pSafePanel(panel) { REPLACEABLE(this, panel); }

void SafeObjPropInfo::HidePropSomeInfo() {
  REPLACEABLE(this);
  chosen_spr->SetVisible(false);
  goods_num_lab->SetVisible(false);
  icon_spr->SetVisible(false);
  skill_book_lv->SetVisible(false);
}

void SafeObjPropInfo::SetShowPropInfo(int iGoodsID) {
  REPLACEABLE(this, iGoodsID);
  ResetPropInfo();
  // Stored after ResetPropInfo, so the reset cannot wipe it.
  m_iShowGoodsID = iGoodsID;
  const bool isBook = Props::isBook(iGoodsID);
  icon_spr->SetSpriteName(isBook ? Props::getBookBaseSprite(iGoodsID) : BagPicture(iGoodsID));
  icon_spr->SetVisible(true);
  skill_book_lv->SetVisible(isBook);
  skill_book_lv->SetText(Props::getBookLevel(iGoodsID));
}

void SafeObjPropInfo::Update() {
  REPLACEABLE(this);
  // An ID of 0 stands for an empty square.
  if (m_iShowGoodsID == 0) return;
  const ZQ_LbPlayerNode& player = lobby::Player();
  const int64_t count =
      SafeOrSelf == kSafe ? player.GetYinhProp(m_iShowGoodsID) : int64_t{player.GetPropNum(m_iShowGoodsID)};
  if (count < 1) return ResetPropInfo();
  goods_num_lab->SetVisible(true);
  goods_num_lab->SetText(std::to_string(count));
  // The same prop can lie in the bag and in the safe, so the side must match as well as the ID.
  MarkAsChosen(m_iShowGoodsID == m_pSafePanel->GetSelectPropID() && SafeOrSelf == m_pSafePanel->getSelectPropType());
}
