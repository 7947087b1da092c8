#pragma once

#include <array>
#include <cstdint>
#include <string>
#include <vector>

#include "ui/framework/BasePanel.h"

class UIScrollView;
class UISprite;
class ZQ_GamePlayerNode;

// Takes a seated player to another room without the way through the lobby. It has a tab for each mode of rooms.
class ZQ_RoomSwitchPanel : public BasePanel {
 public:
  enum class RoomMode : uint8_t { Classic, Super, Magic, Match, SmallGame, Empty };

  Ref<UISprite> close_btn;
  Ref<UISprite> selected_bg;
  Ref<UISprite> random_switch_room;

  // The tabs and their contents, in the order of the modes.
  Ref<UISprite> button_jingdian, button_chaoji, button_mofa, button_jingji, button_xiuxian;
  Ref<UIScrollView> room_jingdian, room_chaoji, room_mofa;
  Ref<UISprite> room_jingji;
  Ref<UIScrollView> room_xiuxian;

  // The entries. The number in a name is the room type.
  Ref<UISprite> room_4, room_5, room_7, room_18, room_25, room_6, room_26, room_27, room_28, room_29, room_65;
  Ref<UISprite> room_11, room_19, room_13, room_14, room_15, room_17, room_75;
  Ref<UISprite> free_match_spr, match_spr;
  Ref<UISprite> KXDDZ, LHDB, YZZJ, ZZMJ;

  // Both from the lowest room to the highest.
  std::vector<Ref<UISprite>> m_classicRooms;
  std::vector<Ref<UISprite>> m_superRooms;
  std::array<int, 2> m_arrayTwoItemPos{-31, 230};  // of the two matches

  bool m_bStarted = false;
  Ref<ZQ_GamePlayerNode> PlayerNode;
  RoomMode m_State = RoomMode::Classic;
  int m_roomType = 0;               // chosen last
  int m_recommendType = 0;          // in the selected tab; -1: none
  int m_iFitBet = 0;                // for that room
  std::string m_strSwitchRoomName;  // the entry that waits behind the bonus-time warning

  void Start() override;
  void Init();
  void InitRoomBetUI();
  void Show() override;
  void SetDefaultState();
  void RefreshContent();
  void OnClick(GameObject& go) override;

  void SwitchRoom(const std::string& name);
  void SwitchRoom();
  void EnterRoom(int roomType);
  void EnterSmallGame(const std::string& name);

  // The recommended ones.
  std::vector<int> GetEnterRooms(const std::vector<Ref<UISprite>>& entries) const;
  int FindFitRoom(const std::vector<int>& types);
  // 0 for a name without a number.
  static int GetRoomTypeFromName(const std::string& name);

 private:
  std::array<Ref<UISprite>, 5> Tabs() const;
  void SelectTab(RoomMode mode);
  void Recommend(const std::vector<Ref<UISprite>>& entries);
  void Press(GameObject& go);
  void SwitchAtRandom();
  void EnterFreeMatch();
  void EnterPrizeMatch();
  bool HasUnlocked(int bet) const;
  void RetireNewcomersRoom();
};
