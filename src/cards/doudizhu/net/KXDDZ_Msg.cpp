/*
 * Logs a line for each labelled message type, with the local time behind the label. It only looks
 * up and writes, and leaves the message itself alone.
 */
#include "cards/doudizhu/net/KXDDZ_Msg.h"

#include "engine/core/Clock.h"
#include "engine/core/Log.h"

void KXDDZ_Msg::LogArrival(int type) {
  // Built once, at the first call. The views stay valid because they point at string literals. A
  // new type needs an entry here, or its arrival leaves only an empty line.
  static const std::map<int, std::string_view> kLabels = {
      {KXDDZ_DEALCARDS_MSG, "---Sever Msg---发牌---Time: "},
      {KXDDZ_POINTROB_SERVER_MSG, "---Sever Req---抢地主---Time: "},
      {KXDDZ_POINTROB_MSG, "---Sever Res---抢地主---Time: "},
      {KXDDZ_LANDLORD_NOTICE_MSG, "---Sever Msg---地主产生---Time: "},
      {KXDDZ_SENDCARDS_SERVER_MSG, "---Sever Req---出牌---Time: "},
      {KXDDZ_SENDCARDS_MSG, "---Sever Res---出牌---Time: "},
      {KXDDZ_BETINFO_MSG, "---Sever Msg---押注---Time: "},
      {KXDDZ_TASKINFO_MSG, "---Sever Msg---任务---Time: "},
      {KXDDZ_TASKRESULT_MSG, "---Sever Msg---任务结果---Time: "},
      {KXDDZ_REFRESH_USER_MSG, "---Sever Msg---刷新信息---Time: "},
      {KXDDZ_USE_PROP_MSG, "---Sever Msg---使用道具---Time: "},
      {KXDDZ_GAME_RESULT_MSG, "---Sever Msg---游戏结束---Time: "},
      {KXDDZ_UP_BASEPOINT_MSG, "---Sever Msg---升级底分---Time: "},
      {KXDDZ_LOTT_MAININFO_MSG, "---Sever Msg---抽奖主要信息---Time: "},
      {KXDDZ_LOTT_ALLINFO_MSG, "---Sever Msg---抽奖详细信息---Time: "},
      {KXDDZ_AWARD_RES, "---Sever Res---抽奖回复---Time: "},
      {KXDDZ_ROOM_INFO_MSG, "---Sever Msg---房间信息---Time: "},
      {KXDDZ_COMMON_MSG, "---Sever Res---异地登录---Time: "},
      {RADIUS_USER_PROP_INFO_RES, "---Sever Msg---拥有道具---Time: "},
  };
  const auto label = kLabels.find(type);
  if (label == kLabels.end()) return Log::Info("");
  const DateTime now = Clock::LocalNow();
  // Each part is padded to two digits, so five past nine and seven seconds reads 09:05:07.
  Log::Info("{}{:02}:{:02}:{:02}", label->second, now.hour, now.minute, now.second);
}
