#pragma once

#include <array>

#include "net/records/room/WaitingKillRecords.h"
#include "room/bonus/QueuedGame.h"

class ClipPlayer;
class UILabel;
class UILapa;
class UISprite;

struct MechWarriorKill {
  MechWarriorNoticeDef notice;
  int64_t shotBet = 0;
  int64_t totalBet = 0;
};

// The show of whoever kills the mech warrior: treasures and energy cells jump out of it, and with all four cells lit a
// roller adds a bonus. Their points add up to the prize.
class ZQ_GunDamPanel : public QueuedGame<MechWarriorKill> {
 public:
  static inline const std::string SHOW_MECH_WARRIOR_FISH_PANEL = "showMechWarriorFishPanel";
  static constexpr int kSlots = 10;
  static constexpr int kCells = 4;
  static constexpr int kEnergy = 10;  // among the ids of the items, 1 to 7

  struct Slot {
    Ref<GameObject> item;
    Ref<GameObject> particle;
    Ref<ClipPlayer> ani;
    Ref<UILabel> pts;  // an energy cell has none of these three
    Ref<UISprite> bg;
    Ref<UISprite> spr;
  };

  MechWarriorKill kill;  // that is being shown
  bool m_bStart = false;

  Ref<UILapa> lapa;
  Ref<UISprite> damspr;
  Ref<UILabel> final_pt;
  Ref<GameObject> toppanel;
  Ref<GameObject> contantObj;
  Ref<GameObject> lapa_spr;
  Ref<GameObject> energypart;
  Ref<GameObject> topNormal;
  std::array<Slot, kSlots> items;
  std::array<Slot, kCells> topEnergy;
  Ref<GameObject> eff_laba_cx;
  Ref<GameObject> eff_laba_zd;
  Ref<GameObject> eff_laba_zj;
  Ref<GameObject> eff_loop;
  Ref<GameObject> eff_damspr;
  Ref<GameObject> cfObject;

  std::vector<int> itemIndex;  // what flies out, in its order
  int curItemIndex = 0;
  int curEnergyIndex = 0;
  int leftTime = 6;           // jumps
  int jumpTime = 0;           // things flown so far
  int needSetLiziEnergy = 0;  // those of the current jump
  int needSetLiziItem = 0;
  int targetPt = 0;
  int addPt = 1;

  static int PointsOf(int item);
  // The energy cells stand among the items by chance, but none behind the last.
  static std::vector<int> OrderOf(const MechWarriorNoticeDef& notice);

  void Start() override;
  void Init();
  void AddNotice(const MechWarriorNoticeDef& notice, int64_t shotBet, int64_t totalBet);
  void ShowPanel();

  void startJump();
  void showJumpEff();
  void itemComeOut();
  void flyItem();
  void itemPlaySound();
  void itemFlyOver();
  void delayShowItemLizi();
  void delayShowEnergyLizi();
  void addTotalPt(int points);
  void updateTotalPt();

  void startLapa();
  void delayShowLapa();
  void hideEnergy();
  void realShowNum();
  void startRoll();
  void onLapaFinish();

  // Ends the show and pays.
  void Hide() override;
  void AddGold();

 private:
  void StartGame(const MechWarriorKill& next) override;
  void FindSlots();
  void ResetViews();
  bool HasMore() const { return curItemIndex + curEnergyIndex < std::ssize(itemIndex); }
  int NextItem() const { return itemIndex.at(curItemIndex + curEnergyIndex); }
  void FlyEnergy();
  void FlyTreasure(int item);
  static void Reveal(const Slot& slot);
  void LightAllCells();
};
