// The notices of the lobby's bar and panel.
#include "localserver/lobby/Lobby.h"
#include "net/records/lobby/SessionRecords.h"

namespace localserver {

namespace {

constexpr BoardNotice kNotices[] = {
    {"欢迎来到海底世界！", "新账号已获赠金币、钻石和一门炮台。\n选择一个渔场，瞄准鱼群开炮吧！"},
    {"捕鱼小贴士", "炮倍越高，每发炮弹花费越多，奖励也越丰厚。\n金币和道具会自动保存，下次登录仍在。"},
    {"金龙出没，请注意！", "传说珊瑚浅滩的深处住着一条金龙。\n它现身的时候，可别吝惜炮弹！"},
};

HttpAnswer ListNotices(LocalServer&, const HttpRequest&) { return NoticePage<NoticeInfo, NoticeContent>(kNotices); }

const Pages kPages = {{"/data/getGameNotice.do", ListNotices}};

}  // namespace

}  // namespace localserver
