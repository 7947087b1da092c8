#include "data/global/AccountData.h"

#include "data/global/GlobalRecords.h"
#include "engine/reflect/Storage.h"

std::string AccountData::g_fillPhoneNum;
std::string AccountData::g_fillRealName;
std::string AccountData::g_fillIdCard;
std::string AccountData::g_szPresentPwd;
std::string AccountData::g_szPresentPwdBytes;
std::shared_ptr<AddictionInfoDef> AccountData::g_AddictionInfo;
std::vector<GameDailyTaskInfo> AccountData::m_listDailyTaskInfo;
std::shared_ptr<GetNewDailyTaskInfoResDef> AccountData::newDailyTaskInfo;
std::vector<NewDailyTaskMsgRender> AccountData::newDailyTasks;
std::shared_ptr<GetNewWeekTaskInfoResDef> AccountData::newWeekTaskInfo;
std::vector<NewWeekTaskMsgRender> AccountData::newWeekTasks;
std::shared_ptr<NewPlayerActivityInfoResDef> AccountData::newPlayerActivityInfoRes;
std::shared_ptr<MyselfExtraRes> AccountData::extraObj;
OrderedMap<int, std::shared_ptr<FriendInfoDetail>> AccountData::m_mapFriendInfoDetail;
std::vector<std::shared_ptr<FriendInfoDetail>> AccountData::m_listFriendLobbyInfoDetail;
std::vector<std::shared_ptr<FriendInfoDetail>> AccountData::m_listFriendAquariumInfoDetail;
std::vector<TopFriendInfoDef> AccountData::topFriends;

void AccountData::ForgetAccount() {
  for (const FieldInfo& field : ClassInfo::Find(typeid(AccountData))->fields) {
    void* const address = field.Address(nullptr);
    Destroy(*field.type, address);
    Construct(*field.type, address);
  }
}
