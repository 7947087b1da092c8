/*
 * Measures the opening of a new player's mailbox with 100 letters, whose slowest frame has a
 * budget of 0.033 seconds.
 */
#include "testing/bench/Comparison.h"
#include "testing/bench/PlayedGame.h"

namespace {

// The loop starts at 2 because the welcome letter is the first.
constexpr const char* kOpenFullMailbox = R"lua(
  require("steps").register("mail01", "secret1")
  for i = 2, 100 do server.send_letter("mail01", "维护补偿，请查收。" .. i, 0, 100) end
  watch(function() ZQ_LbMainMediator.Instance():PlayMainPanel():ShowLetterWeb() end, 10)
  assert(drive.find "letter_100")
)lua";

const Comparison kSlowest("the slowest frame of a first opening of 100 letters, not drawn", 1,
                          SlowestFrame(kOpenFullMailbox), Budget(0.033));

}  // namespace
