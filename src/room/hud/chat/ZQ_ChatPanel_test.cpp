/*
 * Plays the room chat from the button press to the bubble over the seat. One test sends a face and
 * a phrase and checks the pause between them; the other feeds in malformed chat records and then
 * waits for a companion to speak by itself.
 */
#include "room/hud/chat/ZQ_ChatPanel.h"

#include "engine/widgets/UISprite.h"
#include "localserver/drive/BusyHabits.h"
#include "localserver/room/play/Gunner.h"
#include "net/records/room/SeatRecords.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "testing/InRoom.h"

namespace {

class RoomChat : public InRoom {
 protected:
  static ZQ_PlaneInfoPanel& Seats() { return *ZQ_UIMediator::Instance()->PlaneInfoPanel(); }
  static bool Speaks(int slot) {
    return Seats().m_useExpressionBg[slot]->ActiveSelf() || Seats().m_chatSpr[slot]->gameObject->ActiveSelf();
  }
};

TEST_F(RoomChat, FacesAndPhrasesComeBackAsBubblesFiveSecondsApart) {
  RunSeconds(1);
  SavePicture("room_with_hint");
  Press("chat_btn");
  RunSeconds(0.3);
  SavePicture("chat_panel");
  Press("expression_mbdl");
  RunSeconds(0.3);
  EXPECT_FALSE(Shows("ZQ_ChatPanel"));
  EXPECT_TRUE(Seats().m_useExpressionGO[0]->FindDeep("mbdl")->ActiveInHierarchy());
  SavePicture("chat_face");

  Press("chat_btn");
  // Both presses fall within the five seconds after the first face. A refused one never reaches
  // Rest, so the panel stays open and the old face is still up.
  for (const char* tooSoon : {"expression_bbb", "phrase_5"}) Press(tooSoon);
  RunSeconds(0.3);
  EXPECT_TRUE(Shows("ZQ_ChatPanel"));
  EXPECT_TRUE(Seats().m_useExpressionGO[0]->FindDeep("mbdl")->ActiveInHierarchy());

  RunSeconds(5);
  Press("phrase_5");
  RunSeconds(0.3);
  EXPECT_EQ(TextOf("part_0/chat_spr/chat_lab"), "恭喜发财！");
}

TEST_F(RoomChat, BadSeatsAndPhrasesShowNothingAndStandInsChat) {
  localserver::Player& bob = SeatCompanion("bob");
  RunSeconds(1);
  const int slot = Table().PlayerAt(bob.seat)->m_iDisplayPos;
  const auto seat = bob.seat;
  // One record has an impossible seat, one leaves the phrase number at 0, and one has a number
  // past the valid phrases.
  for (const NewChatInfo bad : {NewChatInfo{.cPos = 200, .cChatId = 1}, {.cPos = seat}, {.cPos = seat, .cChatId = 7}}) {
    Receive(ZQ_GameUdpMsgType::UDP_NEW_CHAT_REQ, bad);
    EXPECT_FALSE(Speaks(slot));
  }
  RunSeconds(32);
  bob.Get<localserver::BusyHabits>().plays = true;
  for (int second = 0; second < 5 && !Speaks(slot); ++second) RunSeconds(1);
  EXPECT_TRUE(Speaks(slot));
}

}  // namespace
