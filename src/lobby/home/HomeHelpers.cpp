#include "lobby/home/HomeHelpers.h"

#include "data/config/Stringutil.h"
#include "data/global/Ticks.h"
#include "engine/core/Random.h"
#include "lobby/shop/ZQ_FirstChargePanel.h"
#include "lobby/shop/ZQ_ShopPanel.h"
#include "net/session/GDUtil.h"

namespace lobby_home {

ZQ_LbPlayerNode& Player() { return *GDUtil::LobbyPlayerNode(); }
ZQ_LbMainMediator& Lobby() { return *ZQ_LbMainMediator::Instance(); }

int TodayOfYear() { return ticks::DayOfYear(Clock::LocalNow()); }

bool IsAccountBound() {
  constexpr int kFirstBoundUserId = 1000;
  return ZQ_GlobalData::bindUserId >= kFirstBoundUserId;
}

std::string PortraitName() {
  constexpr unsigned kMen = 3;
  const int gender = Player().m_iGender;
  return static_cast<unsigned>(gender) < kMen ? fmt::format("lw_icon_man0{}", gender + 1)
                                              : fmt::format("lw_icon_woman0{}", gender - 2);
}

int64_t BetDivisor() { return std::max<int64_t>(ZQ_GlobalData::CLIENT_BET, 1); }

void OpenShop(bool onGems) {
  ZQ_ShopPanel::GetInstance()->Display(Player().m_iMonthCardRemainDays < 1, Player().m_iTotalInfullNum, onGems);
}

void OfferFirstCharge(Action afterClose) { ZQ_FirstChargePanel::GetInstance()->Display(afterClose, {}, true); }

int64_t DrawJackpotStart(int64_t least, int64_t most) {
  constexpr float kLargestWhole = 9e18f;
  const float drawn = Random::Range(static_cast<float>((most + least) / 2), static_cast<float>(most));
  return static_cast<int64_t>(std::clamp(drawn, -kLargestWhole, kLargestWhole));
}

int64_t JackpotStep(int64_t least, int64_t most) {
  constexpr int64_t kStepsOfTheRange = 7891;
  return std::max<int64_t>((most - least) / kStepsOfTheRange, 1);
}

std::string JackpotText(int64_t shownGold) { return Stringutil::GroupDigits(std::to_string(shownGold), "，"); }

}  // namespace lobby_home
