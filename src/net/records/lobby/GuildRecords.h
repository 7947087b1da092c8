#pragma once

#include "net/MsgHeads.h"

// Guilds, which only scripts speak to.

struct AgreeApplyGuildReqDef {
  LBMsgHeadDef msgHead;
  int32_t guildId = 0;
  int32_t applyUserId = 0;
  int32_t applyType = 0;
};
WIRE_SIZE(AgreeApplyGuildReqDef, 52);

struct AgreeApplyGuildResDef {
  int32_t iResult = 0;
  Text<1024> memberIds;
  Text<1024> joinIds;
  Text<128> errorMsg;
};
WIRE_SIZE(AgreeApplyGuildResDef, 2180);

struct ApplyGuildReqDef {
  LBMsgHeadDef msgHead;
  int32_t guildId = 0;
};
WIRE_SIZE(ApplyGuildReqDef, 44);

struct CreateGuildReqDef {
  LBMsgHeadDef msgHead;
  Text<32> guildName;
};
WIRE_SIZE(CreateGuildReqDef, 72);

struct CreateGuildResDef {
  int32_t iResult = 0;
  int32_t guildId = 0;
};
WIRE_SIZE(CreateGuildResDef, 8);

struct DissolveGuildReqDef {
  LBMsgHeadDef msgHead;
  int32_t guildId = 0;
};
WIRE_SIZE(DissolveGuildReqDef, 44);

struct DissolveGuildResDef {};

struct FakeGuildInfo {
  int32_t guildId = 0;
  Text<16> guildName;
  int32_t masterId = 0;
  int32_t curNum = 0;
};
WIRE_SIZE(FakeGuildInfo, 28);

struct GetGuildInfoReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(GetGuildInfoReqDef, 40);

struct GetGuildInfoResDef {
  int32_t iResult = 0;
  int32_t guildId = 0;
  int32_t iToalNum = 0;
};
WIRE_SIZE(GetGuildInfoResDef, 12);

struct GetGuildPropReqDef {
  LBMsgHeadDef msgHead;
  int32_t guildId = 0;
  int32_t propId = 0;
  int32_t propNum = 0;
};
WIRE_SIZE(GetGuildPropReqDef, 52);

struct GetGuildPropResDef {
  int32_t iResult = 0;
  int32_t propId = 0;
  int32_t guildNum = 0;
  int32_t playerNum = 0;
};
WIRE_SIZE(GetGuildPropResDef, 16);

struct GuildAuthenReqMsgDef {
  MsgHeadDef msgHeadInfo;
  int32_t iClientVer = 0;
  int32_t iMasterUserID = 0;
  int32_t iUserID = 0;
  int32_t iFlag = 0;
  int32_t iGuildID = 0;
  Text<36> strGuildPasswd;
};
WIRE_SIZE(GuildAuthenReqMsgDef, 64);

struct GuildAuthenReqResDef {
  MsgHeadDef msgHeadInfo;
  int32_t iResult = 0;
  int32_t iOnlineUserCount = 0;
};
WIRE_SIZE(GuildAuthenReqResDef, 16);

struct GuildChatInfoMsgDef {
  MsgHeadDef msgHeadInfo;
  int32_t iUserID = 0;
  int32_t iTime = 0;
  Text<64> strContent;
};
WIRE_SIZE(GuildChatInfoMsgDef, 80);

struct GuildInfo {
  Text<20> chatIp;
  int32_t chatPort = 0;
  int32_t guildState = 0;
  Text<36> guildName;
  int32_t masterId = 0;
  Text<1024> memberIds;
  Text<1024> joinIds;
  Text<128> guildDeclare;
  Text<36> guildPassword;
};
WIRE_SIZE(GuildInfo, 2280);

struct GuildPropInfo {
  int32_t propId = 0;
  int32_t propNum = 0;
};
WIRE_SIZE(GuildPropInfo, 8);

struct GuildTeamGetMsgDef {
  MsgHeadDef msgHeadInfo;
  int32_t iUserID = 0;
  int32_t iServerTable = 0;
};
WIRE_SIZE(GuildTeamGetMsgDef, 16);

struct GuildTeamGetResDef {
  MsgHeadDef msgHeadInfo;
  int32_t iTeamNum = 0;
};
WIRE_SIZE(GuildTeamGetResDef, 12);

struct GuildTeamSetMsgDef {
  MsgHeadDef msgHeadInfo;
  int32_t iUserID = 0;
  int32_t iServerTable = 0;
  Text<32> strTeamName;
};
WIRE_SIZE(GuildTeamSetMsgDef, 48);

struct GuildTeamStateMsgDef {
  MsgHeadDef msgHeadInfo;
  int32_t iUserID = 0;
  int32_t iServerTable = 0;
  int32_t iBeginTime = 0;
};
WIRE_SIZE(GuildTeamStateMsgDef, 20);

struct GuildUserStateMsgDef {
  MsgHeadDef msgHeadInfo;
  int32_t iUserID = 0;
  int32_t iFlag = 0;
};
WIRE_SIZE(GuildUserStateMsgDef, 16);

struct KickOutGuildReqDef {
  LBMsgHeadDef msgHead;
  int32_t guildId = 0;
  int32_t kickOutUserId = 0;
};
WIRE_SIZE(KickOutGuildReqDef, 48);

struct KickOutGuildResDef {
  int32_t iResult = 0;
  Text<1024> memberIds;
  Text<1024> joinIds;
};
WIRE_SIZE(KickOutGuildResDef, 2052);

struct ModifyGuildDeclareReqDef {
  LBMsgHeadDef msgHead;
  int32_t guildId = 0;
  Text<128> guildDeclare;
};
WIRE_SIZE(ModifyGuildDeclareReqDef, 172);

struct ModifyGuildDeclareResDef {
  int32_t iResult = 0;
  Text<128> guildDeclare;
};
WIRE_SIZE(ModifyGuildDeclareResDef, 132);

struct MsgGuildTeamInfoDef {
  int32_t iUserID = 0;
  int32_t iServerTable = 0;
  Text<32> strTeamName;
  int32_t iBeginTime = 0;
};
WIRE_SIZE(MsgGuildTeamInfoDef, 44);

struct MsgGuildUserInfoDef {
  int32_t iUserID = 0;
  int32_t iFlag = 0;
};
WIRE_SIZE(MsgGuildUserInfoDef, 8);

struct QuitGuildReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(QuitGuildReqDef, 40);

struct QuitGuildResDef {};

struct RefreshGuildMembersReqDef {
  LBMsgHeadDef msgHead;
  int32_t guildId = 0;
};
WIRE_SIZE(RefreshGuildMembersReqDef, 44);

struct RefreshGuildMembersResDef {
  int32_t iResult = 0;
  Text<1024> memberIds;
  Text<1024> joinIds;
};
WIRE_SIZE(RefreshGuildMembersResDef, 2052);

struct RefreshGuildPropReqDef {
  LBMsgHeadDef msgHead;
  int32_t guildId = 0;
};
WIRE_SIZE(RefreshGuildPropReqDef, 44);

struct RefreshGuildPropResDef {
  int32_t iResult = 0;
};
WIRE_SIZE(RefreshGuildPropResDef, 4);

struct SaveGuildPropReqDef {
  LBMsgHeadDef msgHead;
  int32_t guildId = 0;
  int32_t propId = 0;
  int32_t propNum = 0;
  Text<20> pwd;
};
WIRE_SIZE(SaveGuildPropReqDef, 72);

struct SaveGuildPropResDef {
  int32_t iResult = 0;
  int32_t propId = 0;
  int32_t guildNum = 0;
  int32_t playerNum = 0;
};
WIRE_SIZE(SaveGuildPropResDef, 16);

struct SearchGuildReqDef {
  LBMsgHeadDef msgHead;
  Text<32> guildName;
};
WIRE_SIZE(SearchGuildReqDef, 72);

struct SearchGuildResDef {
  int32_t iResult = 0;
  int32_t guildId = 0;
  Text<32> guildName;
  int32_t masterId = 0;
  int32_t memberNum = 0;
  int32_t guildState = 0;
  Text<128> guildDeclare;
};
WIRE_SIZE(SearchGuildResDef, 180);

struct SetGuildStateReqDef {
  LBMsgHeadDef msgHead;
  int32_t guildId = 0;
  int32_t state = 0;
};
WIRE_SIZE(SetGuildStateReqDef, 48);

struct SetGuildStateResDef {
  int32_t iResult = 0;
  int32_t state = 0;
};
WIRE_SIZE(SetGuildStateResDef, 8);
