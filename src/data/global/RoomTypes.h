#pragma once

// The kinds of room. They travel and are configured as plain numbers, so the names convert to `int`.
enum SERVER_ROOM_TYPE : int {
  ROOM_NONEROOM = 0,
  ROOM_XINSHOU_DANDAN = 3,  // the two newcomer rooms
  ROOM_XINSHOU = 4,
  ROOM_CHUJI = 5,    // beginner
  ROOM_ZHONGJI = 6,  // intermediate
  ROOM_GAOJI = 7,    // advanced
  ROOM_FREE_MATCH = 8,
  ROOM_MATCH = 9,
  ROOM_ZHONGJI_CHOOSE = 10,  // intermediate, with a choice of seat
  ROOM_PLANE = 11,
  ROOM_BANQUET = 12,
  ROOM_FOREST = 13,
  ROOM_RUIN_PALACE = 14,
  ROOM_PARTY = 15,
  ROOM_PARTY_NEW = 15,
  ROOM_MACHINE = 17,
  ROOM_WATER_MARGIN = 18,
  ROOM_RONGYAN = 19,  // lava
  ROOM_PANDA = 25,
  ROOM_YAOCHI = 26,
  ROOM_XINGYUN = 27,
  ROOM_CHIBI = 28,
  ROOM_CAISHEN = 29,
};

// The lobby's screens for choosing a room.
enum SCENE_TYPE : int { CLASSIC_SCENE = 1, ENERGY_SCENE = 2, SUPER_SCENE = 3, LOBBY_SCENE = 4 };
