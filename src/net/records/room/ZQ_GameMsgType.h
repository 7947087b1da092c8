#pragma once

// The types of the messages on a room's main socket, and the sub-types of both sockets.
struct ZQ_GameMsgType {
  static constexpr int GET_USER_SKILL_RES = 1;
  static constexpr int GET_USER_PLANE_RES = 2;
  static constexpr int USER_EXTRA_INFO_MSG = 3;             // UserExtraInfoMsg
  static constexpr int SERVER_UDP_INFO_RES_MSG = 4;         // ServerUdpInfoRes
  static constexpr int SERVER_EXTRA_INFO_MSG = 5;           // ServerExtraInfoResDef
  static constexpr int PLAYER_EXTRA_INFO_MSG = 8;           // PlayerExtraInfoMsg
  static constexpr int SYN_PROP_INFO_REQ = 12;              // SyncPropInfoReq
  static constexpr int SYN_PROP_INFO_RES = 13;              // SyncPropInfoRes
  static constexpr int SERVER_JACK_POT_SYNC_NOTICE = 14;    // ServerJackPotSyncNotice
  static constexpr int SERVER_JACK_POT_RECORD_NOTICE = 15;  // ServerJPRecordItem
  static constexpr int USER_ADD_EQUIPMENT_RES = 19;         // UserAddEquipment
  static constexpr int ASK_ACCOUNT_INFO_REQ = 32;           // AskAccountInfoReq
  static constexpr int RADIUS_USER_TASK_DAY_RES = 32;
  static constexpr int SYN_ACTIVITY_TASK_REQ = 33;     // SyncActivityTaskReq / SyncActivityTaskRes
  static constexpr int SYN_ACTIVITY_TASK_RES = 33;     // SyncActivityTaskReq / SyncActivityTaskRes
  static constexpr int SAVE_PROP_DB_REQ = 34;          // SavePropDBReq
  static constexpr int RADIUS_GET_USER_PROP_RES = 37;  // KelvoUserPropInfoResDef
  static constexpr int JOLVI_CLIENT_USER_INFO_RES = 64;
  static constexpr int JOLVI_CLIENT_OPEN_GIFT_REQ = 65;
  static constexpr int JOLVI_CLIENT_OPEN_GIFT_RES = 66;  // JolviClientOpenGiftRes
  static constexpr int JOLVI_CLIENT_EXCHANGE_REQ = 67;   // JolviClientExchangeReq
  static constexpr int JOLVI_CLIENT_EXCHANGE_RES = 68;   // JolviClientExchangeRes
  static constexpr int JOLVI_CLIENT_PROP_INFO = 69;
  static constexpr int RADIUS_FISH_MAIN_INFO_RES = 79;  // FishMainInfoResDef
  static constexpr int SHOUT_INFO_MSG = 231;            // ShoutInfoMsg

  // The children of `RADIUS_FISH_MAIN_INFO_RES`.
  static constexpr int ASK_ACCOUNT_INFO_RES = 8;       // AskAccountInfoRes
  static constexpr int GET_USER_WEAPON_RES = 12;       // UserWeaponRes
  static constexpr int GET_USER_EXTRA_INFO_RES = 15;   // UserGameExtraInfoDef
  static constexpr int GET_USER_CLOAK_INFO_RES = 54;   // UserCloakInfoResDef
  static constexpr int GET_USER_ACHIEVEMENT_RES = 77;  // UserAchievementRes

  // The sub-types of `JOLVI_CLIENT_PROP_INFO`.
  static constexpr int JOLVI_SUB_PROP_INFO = 1;
  static constexpr int JOLVI_SUB_PROP_OPEN_REQ = 2;
  static constexpr int JOLVI_SUB_PROP_OPEN_RES = 3;
  static constexpr int JOLVI_SUB_PROP_DEAL_REQ = 4;
  static constexpr int JOLVI_SUB_PROP_DEAL_RES = 5;
  static constexpr int JOLVI_SUB_PROP_PRESENT_REQ = 6;
  static constexpr int JOLVI_SUB_PROP_PRESENT_RES = 7;
  static constexpr int JOLVI_SUB_PROP_PRESENT_NOTICE = 8;
  static constexpr int JOLVI_SUB_PROP_RECEIVE_REQ = 9;
  static constexpr int JOLVI_SUB_PROP_RECEIVE_RES = 10;

  // The fish socket's union message, whose second byte is one of the sub-types below it. The two bomb requests 68 and
  // 72 are answered by messages that have that number as their type.
  static constexpr int UDP_ZQ_UNION_MSG = 252;
  static constexpr int UDP_KILL_SPECIAL_FISH_DETAIL_NOTICE = 4;  // KillSpecialFishDetailhNoticeDef
  static constexpr int UDP_ZQ_FISH_EXTRA_PLAY_NOTICE = 6;        // FishExtraPlayNotice
  static constexpr int UDP_ZQ_FISH_EXTRA_PLAY_REQ = 7;           // FishExtraPlayReq / FishExtraPlayRes
  static constexpr int UDP_ZQ_FISH_EXTRA_PLAY_RES = 7;           // FishExtraPlayReq / FishExtraPlayRes
  static constexpr int UDP_ZQ_MERMAID_OPEN_NOTICE = 38;          // MermaidGameOpenNotice
  static constexpr int UDP_ZQ_MERMAID_BUY_REQ = 39;              // MermaidGameBuyReq
  static constexpr int UDP_ZQ_MERMAID_RESULT_NOTICE = 40;        // MermaidGameResultNotice
  static constexpr int UDP_ZQ_ACT_TASK_UPDATE_NOTICE = 51;       // ActivityTaskUpdateNotice
  static constexpr int UDP_ZQ_EQUIP_GUNBASE_REQ = 60;            // EquipGunBaseReq / EquipGunBaseRes
  static constexpr int UDP_ZQ_SYNC_GUNBET_REQ = 61;              // SyncGunBetReq / SyncGunBetRes
  static constexpr int UDP_ZQ_SYNC_REDIS_REQ = 62;               // SyncRedisReq / SyncRedisRes
  static constexpr int UDP_ZQ_ENERGY_PROP_EXCHANGE_REQ = 63;     // EnergyPropExchangeReq / EnergyPropExchangeRes
  static constexpr int UDP_ZQ_SYNC_PROP_REQ = 64;                // SyncPropReq / SyncPropRes
  static constexpr int UDP_ZQ_NEWER_TASK_ASK = 65;               // NewerTaskAskReqDef / NewerTaskAskResDef
  static constexpr int UDP_ZQ_NEWER_TASK_COMP = 66;              // NewerTaskCompReqDef / NewerTaskCompResDef
  static constexpr int UDP_ZQ_NEWER_TASK_UPDATE_NOTICE = 67;     // NewerTaskUpdateNoticeDef
  static constexpr int UDP_ZQ_PERFORM_BOMB_REQ = 68;             // PerformBombReq
  static constexpr int UDP_ZQ_WEAPON_FUNC_ENERGY_NOTICE = 69;    // WeaponFuncEnergyNotice
  static constexpr int UDP_ZQ_WEAPON_FUNC_BOMB_REQ = 70;         // WeaponFuncBombReq / WeaponFuncBombRes
  static constexpr int UDP_ZQ_WEAPON_FUNC_BOMB_FISH_REQ = 72;    // WeaponFuncBombFishReq
  static constexpr int UDP_ZQ_WEAPON_FUNC_FLAG_REQ = 73;         // WeaponFuncFlagReq / WeaponFuncFlagRes
  static constexpr int UDP_ZQ_FISH_RISE_SYNC_NOTICE = 76;        // FishRiseSyncNotice
  static constexpr int UDP_ZQ_HBR_STATUS_NOTCE = 79;             // HBRStatusNotice
  static constexpr int UDP_ZQ_CLIENT_SYNC_NOTICE_BEGIN = 240;
  static constexpr int UDP_ZQ_CLIENT_SYNC_NOTICE = 242;           // SyncNotice
  static constexpr int UDP_ZQ_KILL_SPECIAL_FISH_BROADCAST = 243;  // KillSpecialFishBroadCast
  static constexpr int UDP_ZQ_MERMAID_END_BROADCAST = 244;        // MermaidGameEndBroadcast
  static constexpr int UDP_ZQ_MERMAID_BEGIN_BROADCAST = 245;      // MermaidGameBeginNotice
  static constexpr int UDP_ZQ_HBR_STATUS_END_BROADCAST = 247;     // HBRStatusEndBroadcast
  static constexpr int UDP_ZQ_CLIENT_SYNC_NOTICE_END = 255;
};
