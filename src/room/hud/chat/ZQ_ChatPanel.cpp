/*
 * Builds a grid of expression buttons from one model and sends the number of the clicked one to
 * the server. Start creates the buttons once and leaves the panel hidden. Init has to run before
 * anything can be sent, because m_bAllowUseExpression begins as false. A click that passes
 * CheckUseExpression sends the request, then Rest blocks further ones until its timer calls
 * AllowUseExpression.
 */
#include "room/hud/chat/ZQ_ChatPanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/content/Template.h"
#include "engine/motion/clips/SkeletonPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/layout/UITable.h"
#include "models/room/FishSocket.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "net/records/room/SeatRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/ZQ_GameContain.h"
#include "room/hud/tips/ShowRoomTip.h"

namespace {

constexpr int kColumns = 3;
constexpr float kButtonScale = 1.2f;
constexpr float kFaceScale = 8;
constexpr double kSecondsBetweenExpressions = 5;

}  // namespace

void ZQ_ChatPanel::Start() {
  REPLACEABLE(this);
  // A second run would add another set of buttons to the table and the list.
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  for (int index = 0; index < std::ssize(m_arrExpressionName); ++index) AddButton(index);
  expression_table->Reposition();
  one_expression_btn->SetVisible(false);
  SetVisible(false);
  gameObject->SetLocalPosition({632, ZQ_GlobalData::IsSuperRoom() ? -336 : -220, -20});
  expression_bg_spr->SetVisible(true);
}

void ZQ_ChatPanel::AddButton(int index) {
  const Ref<GameObject> button = Clone(*one_expression_btn->gameObject, expression_table->gameObject);
  button->name = "expression_" + m_arrExpressionName[index];
  button->SetActive(true);
  button->SetLocalScale(Vec3(kButtonScale));
  // Integer division gives the row: index 4 lands in column 1, row 1, at x 150 and y -50.
  button->SetLocalPosition({index % kColumns * 90 + 60, 20 - index / kColumns * 70, 0});

  GameObject& face = *ZQ_GameContain::Instance()->GetGameObject("expression_prefab");
  face.SetParent(button, Keep::Local);
  face.SetLocalPosition(Vec3(0));
  face.SetLocalScale(Vec3(kFaceScale));
  face.Child(0)->Get<SkeletonPlayer>()->SetAnimationName(m_arrExpressionName[index]);
  face.SetActive(true);

  AddClick(button);
  // The place in this list decides the number that is sent, so it must keep the order of
  // m_arrExpressionName.
  m_listExpressionBtn.push_back(button);
}

void ZQ_ChatPanel::Init() {
  REPLACEABLE(this);
  m_bAllowUseExpression = true;
}

void ZQ_ChatPanel::ShowPanel(bool bIsShow) {
  REPLACEABLE(this, bIsShow);
  SetVisible(!gameObject->ActiveSelf());
}

void ZQ_ChatPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  if (go.Is(mask)) return SetVisible(false);
  const auto button = std::ranges::find(m_listExpressionBtn, &go, &Ref<GameObject>::Get);
  // The list is checked first, so a click elsewhere never brings up the hint about sending too
  // often.
  if (button == m_listExpressionBtn.end() || !CheckUseExpression()) return;
  // Numbers on the wire start at 1: the first button, bbb, sends 1.
  const PlayerExpressionReqDef request{
      .cPos = room::OwnSeat(), .cExpressionIndex = static_cast<uint8_t>(button - m_listExpressionBtn.begin() + 1)};
  room::Send(ZQ_GameUdpMsgType::UDP_PLAYER_EXPRESSION_REQ, request);
  Rest();
}

void ZQ_ChatPanel::Rest() {
  m_bAllowUseExpression = false;
  Reschedule(&ZQ_ChatPanel::AllowUseExpression, kSecondsBetweenExpressions);
  // ShowPanel toggles, so this closes the panel only because it is open when a button is clicked.
  ShowPanel(false);
}

bool ZQ_ChatPanel::CheckUseExpression() {
  REPLACEABLE(this);
  if (!m_bAllowUseExpression) ShowRoomTip("表情发送太频繁，请稍后再试！");
  return m_bAllowUseExpression;
}

void ZQ_ChatPanel::AllowUseExpression() {
  REPLACEABLE(this);
  CancelLater(&ZQ_ChatPanel::AllowUseExpression);
  m_bAllowUseExpression = true;
}
