#include "data/Records.h"
#include "data/global/GlobalHooks.h"
#include "data/global/ZQ_GlobalData.h"
#include "net/records/lobby/PresentRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/TradeScene.h"
#include "ui/dialogs/ShowAlert.h"

// What the player owns may have changed by a request of which no answer tells, so it is asked for anew. The request
// itself isn't repeated, since it might pay twice.
namespace {

using Type = ZQ_LbMsgType;

// Some of these take their props from the model beforehand.
const std::vector<int> kMovesProps = {Type::HANDLE_WEAPON,
                                      Type::HANDLE_NEW_ARTIFACT,
                                      Type::HANDLE_SeasonCouponSell,
                                      Type::HANDLE_OPEN_BOX,
                                      Type::HANDLE_MERGE_SKILL_BOOK,
                                      Type::DECOMPOSE_MATERIAL,
                                      Type::FORGE_GUN,
                                      Type::HANDLE_FORGE_CLOAK,
                                      Type::HANDLE_ENERGY_EXCHANGE,
                                      Type::EXCHANGE_VB_REQ,
                                      Type::BUY_ITEM,
                                      Type::HANDLE_BUY_GUN,
                                      Type::HANDLE_BUY_GUN_DISCOUNT,
                                      Type::HANDLE_VIP_LOTTERY,
                                      Type::PROP_OPEN,
                                      Type::SAVE_YINH_PROP,
                                      Type::GET_YINH_PROP,
                                      kSendPresentMsg};
// These change the model only with their reply, so a refusal leaves nothing to restore.
const std::vector<int> kPaysOnReply = {Type::GET_WELFARE_CENTER,
                                       Type::GET_DAILY_SIGN_INFO,
                                       Type::DAILY_GET,
                                       Type::OPEN_PIGGY_YINH_REQ,
                                       Type::GET_NEW_PLAYER_ACTIVTY_AWARD_REQ,
                                       Type::GET_NEW_DAILY_TASK_AWARD_REQ,
                                       Type::GET_NEW_DAILY_TASK_BOX_AWARD_REQ,
                                       Type::GET_NEW_WEEK_TASK_AWARD_REQ,
                                       Type::GET_NEW_WEEK_TASK_BOX_AWARD_REQ,
                                       Type::HANDLE_GET_VIP_AWARD,
                                       Type::LUMIO_SHARE_LOTTERY,
                                       Type::EXCHANGE_CODE,
                                       Type::INVEST,
                                       Type::RECEIVE_YIELD,
                                       Type::GET_RONGZHU_INFO,
                                       Type::FILL_ACCOUNT,
                                       Type::HANDLE_BIND_TELPHONE,
                                       Type::BIND_PC_USER_ID};
// By these the lobby learns what a game has left.
const std::vector<int> kTellsOfGame = {Type::ON_QUIT_GAME, Type::ON_BACK_GAME};

void Restore(int type) {
  if (Holds(kMovesProps, type)) TradeScene::Current().AskForProperty();
}

bool IsInDoubt(int type) { return Holds(kMovesProps, type) || Holds(kPaysOnReply, type); }

void AskForTheTruth(int type) {
  if (!IsInDoubt(type) && !Holds(kTellsOfGame, type)) return;
  TradeScene::Current().AskForProperty();
  const bool isLoading = ZQ_GlobalData::IsInLobby() && !global_hooks::lobbyInputLock();  // an alert has no place yet
  if (!IsInDoubt(type) || isLoading) return;
  ShowAlert("网络连接异常，刚才的操作可能已经完成。\n请先核对金币和物品，再决定是否重试。");
}

// What a late reply brings may be counted already.
void CountOnce(int type) {
  if (IsInDoubt(type)) TradeScene::Current().AskForProperty();
}

const bool kFollowsFailures =
    (ZQ_LbHttpMsgReq::OnRefused.Add(Restore), ZQ_LbHttpMsgReq::OnUnanswered.Add(AskForTheTruth),
     ZQ_LbHttpMsgReq::OnLateReply.Add(CountOnce), true);

}  // namespace
