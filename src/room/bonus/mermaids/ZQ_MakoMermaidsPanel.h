#pragma once

#include <array>
#include <optional>

#include "net/records/room/BonusGameRecords.h"
#include "room/hud/ZQ_SpeFishPanel.h"
#include "ui/framework/BasePanel.h"

class StateAnimator;
class UILabel;
class UISprite;

namespace EventTypes {
struct BlockUIPopUpEvent;
}

// The mermaid's shop: three shells at three prices, of which the player may buy one before it shuts. The server decides
// what the pearl is worth; the shell that opens is the one whose price was paid.
class ZQ_MakoMermaidsPanel : public BasePanel, public ZQ_SpeFishPanel {
 public:
  static constexpr int kShells = 3;
  static constexpr int kNoShell = -1;

  template <class T>
  using OfShells = std::array<Ref<T>, kShells>;

  Ref<UISprite> btnRule;
  Ref<UISprite> btnClose;
  Ref<UILabel> labCdTips;
  OfShells<UISprite> btnBuys;
  OfShells<UILabel> labBuyNums;
  OfShells<StateAnimator> shellAnims;
  OfShells<GameObject> shellEff;                // while it opens
  OfShells<UISprite> shellMask;                 // dims what lies behind the one that opens
  OfShells<UISprite> sprShell;                  // its parts are as far in front as this one
  OfShells<UISprite> sprYinYing;                // its shadow
  OfShells<GameObject> showShell;               // its glitter
  std::array<Ref<GameObject>, 3> ExplosiveEff;  // by the award

  int timing = 0;  // seconds until it shuts
  bool canClick = false;
  bool canShowPanel = false;  // an offer waits for its turn
  bool _block = false;        // a boss performs
  bool bStarted = false;
  std::optional<MermaidGameOpenNotice> m_notice;
  std::optional<MermaidGameResultNotice> m_resultNotice;  // from the purchase on
  int openIndex = kNoShell;

  void Start() override;
  void OnDestroy() override;
  void OnClick(GameObject& pressed) override;

  // It takes the place of an offer that still waits.
  void AddNotice(const MermaidGameOpenNotice& notice);
  bool CheckShowPanel() override;
  void StartLott(const MermaidGameResultNotice& notice);
  // The server has sold nothing, so the shop goes on.
  void ResumeShop();
  void HandleBlockUI(const EventTypes::BlockUIPopUpEvent& data);

  void ShowPanel();
  void ResetPanel();
  void SendGameStartMsg();
  void StartTiming();
  void BuyItem(int index);
  void CancelBuy();
  void ShellFly();
  void ShowExpllsive();
  void OpenTreasurePanel();
  void ClosePanel();
  void ClosePanelActivie();

 private:
  void FindShell(int index);
  void PlaceShell(int index, bool inFront);
  void StartCountDown();
  void SendBuy(int index);

  std::string question_;  // whether to buy, as the alert puts it
};
