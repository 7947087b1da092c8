/*
 * Fills the list of message types that the game hands to its base class, and takes the player out
 * of the game.
 */
#include "cards/doudizhu/model/KXDDZ_GameGlobalParams.h"

#include "app/GlobalData.h"
#include "cards/doudizhu/hand/CardSpriteManage.h"
#include "cards/doudizhu/model/KXDDZ_GamePlayerNode.h"
#include "cards/doudizhu/net/KXDDZ_Msg.h"
#include "engine/reflect/Replaceable.h"

KXDDZ_GameGlobalParams::KXDDZ_GameGlobalParams() {
  using Msg = KXDDZ_Msg;
  m_lisLockMsgType = {Msg::KXDDZ_DEALCARDS_MSG,   Msg::KXDDZ_POINTROB_SERVER_MSG, Msg::KXDDZ_POINTROB_MSG,
                      Msg::KXDDZ_SENDCARDS_MSG,   Msg::KXDDZ_LANDLORD_NOTICE_MSG, Msg::KXDDZ_SENDCARDS_SERVER_MSG,
                      Msg::KXDDZ_GAME_RESULT_MSG, Msg::KXDDZ_TASKINFO_MSG,        Msg::KXDDZ_TASKRESULT_MSG};
  REPLACEABLE(this);
}

void KXDDZ_GameGlobalParams::SmallGameQuit() {
  REPLACEABLE();
  // Comes ahead of the quit, because `Player()` throws once the game's scene is gone. The next
  // entry then counts as a first one again.
  KXDDZ::Player().bFisrtIntoGame = true;
  CardSpriteManage::StopDeal();
  GlobalData::SmallGameQuit(0);
}
