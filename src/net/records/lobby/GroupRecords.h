/*
 * Lays out the messages of the socket on which players form a group: logging in, creating or
 * joining one, inviting, chatting, removing a member and starting the game. A message opens with
 * the 4-byte GroupMsgHeadDef, and the records without it are parts or entries of others. Many
 * fields are a single byte, and some hold two values at once, so widths matter. Alignment leaves a
 * gap where a 32-bit field follows a few single bytes, and that gap is part of the format.
 */
#pragma once

#include "net/Wire.h"

// The group socket, on which players gather for one table. Only scripts speak on it.

struct GroupMsgHeadDef {
  uint8_t cMsgType = 0;
  uint8_t cMsgFromType = 0;
  uint16_t iSocketIndex = 0;
};
WIRE_SIZE(GroupMsgHeadDef, 4);

struct AgreeJoinGroupReqDef {
  GroupMsgHeadDef msgHeadInfo;
  // Three bytes of padding follow, where InviteToGroupReqDef keeps cBetNum and cErrorType. The two
  // user ids are at offsets 8 and 12 in both.
  uint8_t cTableNum = 0;
  int32_t iLeaderUserID = 0;
  int32_t iOtherUserID = 0;
};
WIRE_SIZE(AgreeJoinGroupReqDef, 16);

struct AgreeJoinGroupResDef {
  GroupMsgHeadDef msgHeadInfo;
  uint8_t cTableNum = 0;
  uint8_t cAgreeTpye = 0;
  uint8_t cTableNumExtra = 0;
  int32_t iOtherUserID = 0;
};
WIRE_SIZE(AgreeJoinGroupResDef, 12);

struct DupSchDetail {
  std::array<uint8_t, 3> cRoomType{};
  std::array<uint8_t, 3> cPassRoom{};
  std::array<uint8_t, 3> cCreateRoom{};
};
WIRE_SIZE(DupSchDetail, 9);

struct FishKeepAliveDef {
  GroupMsgHeadDef msgHeadInfo;
};
WIRE_SIZE(FishKeepAliveDef, 4);

struct GetUserGroupInfoReqDef {
  GroupMsgHeadDef msgHeadInfo;
  int32_t iUserID = 0;
};
WIRE_SIZE(GetUserGroupInfoReqDef, 8);

struct UserTotalInfo {
  int32_t iUserID = 0;
  Text<20> szUserName;
  uint8_t cBuyBetIndexAndInRoom = 0;
  uint8_t cPlayerLevel = 0;
  // A skill's type has 8 bits here but 16 in GroupUserSkill, so a type of 300 would fit there and
  // not here.
  uint8_t cSkillType1 = 0;
  uint8_t cLevelNum1 = 0;
  uint8_t cSkillType2 = 0;
  uint8_t cLevelNum2 = 0;
  uint8_t cSkillType3 = 0;
  uint8_t cLevelNum3 = 0;
  // Id and level share these 16 bits, whereas GroupUserWeapon gives the id that many alone and the
  // level a byte of its own.
  uint16_t usPropIDAndLevel1 = 0;
  uint16_t usPropIDAndLevel2 = 0;
  DupSchDetail dupSchDetail;
};
WIRE_SIZE(UserTotalInfo, 48);

struct GetUserGroupInfoResDef {
  GroupMsgHeadDef msgHeadInfo;
  UserTotalInfo userInfo;
};
WIRE_SIZE(GetUserGroupInfoResDef, 52);

struct GroupChatDef {
  GroupMsgHeadDef msgHeadInfo;
  uint8_t cTableNum = 0;
  int32_t iSendUserID = 0;
  Text<100> szChatContent;
};
WIRE_SIZE(GroupChatDef, 112);

struct GroupClientDisconnectDef_WYV {
  GroupMsgHeadDef msgHeadInfo;
  int32_t iUserID = 0;
};
WIRE_SIZE(GroupClientDisconnectDef_WYV, 8);

struct GroupCreatReqDef {
  GroupMsgHeadDef msgHeadInfo;
  int32_t iUserID = 0;
  // Rank and lock share one byte, which LoginSingleGroupInfo splits into cRankLevel and cIsLock.
  // With the 7 bytes of szPasswd it fills offsets 8 to 15, so cRoomType starts at 16.
  uint8_t cRankLevAndLock = 0;
  Text<7> szPasswd;
  uint8_t cRoomType = 0;
  uint8_t cBetNum = 0;
};
WIRE_SIZE(GroupCreatReqDef, 20);

struct GroupCreatResDef {
  GroupMsgHeadDef msgHeadInfo;
  uint8_t cTableNum = 0;
  uint8_t cTableNumExtra = 0;
  uint8_t cRankLevAndLock = 0;
  uint8_t cRoomType = 0;
  int32_t iUserID = 0;
  uint8_t cBetNum = 0;
  uint8_t cErrorType = 0;
};
WIRE_SIZE(GroupCreatResDef, 16);

struct GroupLeaveNoticeDef {
  GroupMsgHeadDef msgHeadInfo;
  uint8_t cTableNum = 0;
  uint8_t cTableNumExtra = 0;
  int32_t iUserID = 0;
};
WIRE_SIZE(GroupLeaveNoticeDef, 12);

struct GroupLoginNoticeDef {
  GroupMsgHeadDef msgHeadInfo;
  uint16_t usAllGroupNum = 0;
};
WIRE_SIZE(GroupLoginNoticeDef, 6);

struct GroupLoginReqDef {
  GroupMsgHeadDef msgHeadInfo;
  uint8_t cIfNeedToken = 0;
  Text<32> szUserToken;
  // The token ends at offset 37, so three bytes of padding put this at 40.
  int32_t iUserID = 0;
  uint8_t cJoinPropMatchType = 0;
};
WIRE_SIZE(GroupLoginReqDef, 48);

struct GroupLoginRes {
  GroupMsgHeadDef msgHeadInfo;
  int32_t iType = 0;
  int32_t iPropMatchMaxNum = 0;
};
WIRE_SIZE(GroupLoginRes, 12);

struct GroupUserSkill {
  uint16_t usSkillType = 0;
  uint8_t cLevelNum = 0;
};
WIRE_SIZE(GroupUserSkill, 4);

struct GroupUserWeapon {
  uint16_t usPropID = 0;
  uint8_t cLevelNum = 0;
};
WIRE_SIZE(GroupUserWeapon, 4);

struct InviteToGroupReqDef {
  GroupMsgHeadDef msgHeadInfo;
  uint8_t cTableNum = 0;
  uint8_t cBetNum = 0;
  uint8_t cErrorType = 0;
  int32_t iLeaderUserID = 0;
  int32_t iOtherUserID = 0;
};
WIRE_SIZE(InviteToGroupReqDef, 16);

struct JoinToGroupExtraDef {
  GroupMsgHeadDef msgHeadInfo;
  uint8_t cTableNum = 0;
  // Together with cTableNum these make four bytes, so the user ids start at 8 and the record needs
  // no padding.
  std::array<uint8_t, 3> cTableNumExtra{};
  std::array<int32_t, 3> iMembersUserId{};
  // 32 bits wide, while JoinToGroupResDef and UserGroupExtraInfoDef have 16 for theirs: a value
  // above 65535 fits only here.
  int32_t iEscapeValue = 0;
};
WIRE_SIZE(JoinToGroupExtraDef, 24);

struct JoinToGroupReqDef {
  GroupMsgHeadDef msgHeadInfo;
  uint8_t cTableNum = 0;
  Text<7> szPasswd;
  int32_t iUserIdD = 0;
};
WIRE_SIZE(JoinToGroupReqDef, 16);

struct JoinToGroupResDef {
  GroupMsgHeadDef msgHeadInfo;
  uint8_t cTableNum = 0;
  uint8_t cTableNumExtra = 0;
  uint8_t cType = 0;
  int32_t iUserID = 0;
  uint16_t usEscapevalue = 0;
  uint8_t cJoinPropMatchType = 0;
};
WIRE_SIZE(JoinToGroupResDef, 16);

struct KickOutMemberReqDef {
  GroupMsgHeadDef msgHeadInfo;
  uint8_t cTableNum = 0;
  int32_t iOtherUserID = 0;
};
WIRE_SIZE(KickOutMemberReqDef, 12);

struct KickOutMemeberResDef {
  GroupMsgHeadDef msgHeadInfo;
  uint8_t cTableNum = 0;
  int32_t iOtherUserID = 0;
};
WIRE_SIZE(KickOutMemeberResDef, 12);

struct LoginSingleGroupInfo {
  uint8_t cTableNum = 0;
  uint8_t cNowPlayerNum = 0;
  uint8_t cRankLevel = 0;
  uint8_t cIsLock = 0;
  Text<20> szUserName;
  int32_t iLeaderUserID = 0;
  // Has three entries whatever cNowPlayerNum says, so the record stays at 44 bytes.
  std::array<int32_t, 3> iMemberUserID{};
  uint8_t cRoomType = 0;
  uint8_t cBetNum = 0;
};
WIRE_SIZE(LoginSingleGroupInfo, 44);

struct LookUserSkillRes {
  GroupMsgHeadDef msgHeadInfo;
  int32_t iUserID = 0;
  int32_t iAllSkillNUm = 0;
};
WIRE_SIZE(LookUserSkillRes, 12);

struct LookUserWeaponRes {
  GroupMsgHeadDef msgHeadInfo;
  int32_t iUserID = 0;
  int32_t iAllWeaponNum = 0;
};
WIRE_SIZE(LookUserWeaponRes, 12);

struct StartGameReqDef {
  GroupMsgHeadDef msgHeadInfo;
  uint16_t usRoomType = 0;
  uint8_t cTableNum = 0;
  uint8_t cAverageGunType = 0;
};
WIRE_SIZE(StartGameReqDef, 8);

struct StartGameResDef {
  GroupMsgHeadDef msgHeadInfo;
  uint8_t cTableNum = 0;
  uint8_t cBulletNum = 0;
  uint16_t usGroupID = 0;
  // Both ports come before both addresses, so a port and the address of the same number lie apart:
  // usPort1 is at offset 8 and cIP1_0 at 12, usPort2 at 10 and cIP2_0 at 16.
  uint16_t usPort1 = 0;
  uint16_t usPort2 = 0;
  uint8_t cIP1_0 = 0;
  uint8_t cIP1_1 = 0;
  uint8_t cIP1_2 = 0;
  uint8_t cIP1_3 = 0;
  uint8_t cIP2_0 = 0;
  uint8_t cIP2_1 = 0;
  uint8_t cIP2_2 = 0;
  uint8_t cIP2_3 = 0;
  // The last byte, at offset 20. Nothing in this record is wider than 16 bits, so the size is
  // rounded up to 22 and not to 24.
  uint8_t cBetNum = 0;
};
WIRE_SIZE(StartGameResDef, 22);

struct UserGroupExtraInfoDef {
  GroupMsgHeadDef msgHeadInfo;
  int32_t iUserID = 0;
  Text<20> szUserName;
  uint8_t cBuyBetIndex = 0;
  uint8_t cPlayerLevel = 0;
  uint16_t usEscapeValue = 0;
  uint16_t usLittleHornNum = 0;
  // The 16-bit fields end at offset 34, so two bytes of padding put this at 36.
  int32_t iRedGemNum = 0;
  int32_t iInfullNum = 0;
  int32_t iPropMatchNum = 0;
};
WIRE_SIZE(UserGroupExtraInfoDef, 48);

struct UserListNoticeDef {
  GroupMsgHeadDef msgHeadInfo;
  uint16_t usAllUserNum = 0;
};
WIRE_SIZE(UserListNoticeDef, 6);
