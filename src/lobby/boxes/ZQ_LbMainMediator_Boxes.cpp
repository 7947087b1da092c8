/*
 * Splits the reply to an opened box into its fixed head and the JSON text behind it, and passes
 * both to the coin box panel or the prop boxes. Incomplete heads and failures end here, without a
 * word to either.
 */
#include "engine/reflect/Replaceable.h"
#include "lobby/boxes/ZQ_LbCoinBoxPanel.h"
#include "lobby/boxes/ZQ_LbPropBox.h"
#include "lobby/mediator/LobbyRoutes.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "net/RecordReader.h"
#include "net/records/lobby/PropRecords.h"

namespace {

const LobbyMediatorRoutes kRoutes = {{ZQ_LbMsgType::HANDLE_OPEN_BOX, &ZQ_LbMainMediator::HandleOpenBoxInfo}};

}  // namespace

void ZQ_LbMainMediator::HandleOpenBoxInfo(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  RecordReader reader(pMsg);
  const auto head = reader.ReadWhole<OpenBoxRes>();
  if (!head || head->iResult != 0) return;
  const ByteView rest = ByteView(pMsg).subspan(sizeof *head);
  // Held between 0 and the bytes that came, so a wrong length cannot reach past the reply.
  const std::string json(AsText(rest.first(std::clamp<int64_t>(head->iLen, 0, std::ssize(rest)))));
  if (head->iReqType == OpenBoxReq::kCoinBox) {
    LbCoinBoxPanel()->ParseReceiveData(*head, json);
  } else {
    ZQ_LbPropBox::GetInstance().HandleOpenBoxMsg(*head, json);
  }
}
