#pragma once

#include <array>

#include "cards/SingletonPanel.h"
#include "cards/holdem/rules/Terms.h"

class DZPK_PeiPaiCardLayer;
class UIButton;
class UIScrollView;
class UIWidget;

// For those who test the game: lays out the next deal, card by card from a pile, and sends it to the server.
class DZPK_PeiPaiPanel : public DZPK_SingletonPanel<DZPK_PeiPaiPanel> {
 public:
  static constexpr int kCommunityLayer = dzpk::kBanker + 1;
  static inline std::array<int8_t, 52> m_cAllCards{};

  Ref<GameObject> m_maskObj;
  Ref<GameObject> m_bgObj;
  Ref<UIScrollView> m_scrollview;
  Ref<UIWidget> m_dragArea;
  Ref<UIButton> m_btnConfirm;
  Ref<UIButton> m_btnCancel;
  Ref<UIButton> m_btnClose;
  Ref<DZPK_PeiPaiCardLayer> m_pHandleCard;  // the pile
  // The server's five seats, the banker, and the community. The one that is selected takes the next card.
  std::array<Ref<DZPK_PeiPaiCardLayer>, kCommunityLayer + 1> m_pPlayerCard;
  int m_depth = 0;

  void GameInit();
  void OnInit();
  void AddEventListener();
  // Starts from a full pile.
  void Init();

  void OnBtnOk();
  void OnBtnCancle() { SetVisible(false); }
  void OnBtnClose() { SetVisible(false); }
  void CallBackTouchCard(DZPK_PeiPaiCardLayer& layer, int iCardIndex);
  void CallBackTouchInCardLayer(DZPK_PeiPaiCardLayer& layer) { Select(&layer); }

 private:
  Ref<DZPK_PeiPaiCardLayer> AddLayer(const std::string& name, Vec2 place, float scale);
  void BuildPile();
  // Of the layers that aren't full.
  Ref<DZPK_PeiPaiCardLayer> FirstWithRoom(bool selectedOnly) const;
  void Select(const DZPK_PeiPaiCardLayer* chosen);
};
