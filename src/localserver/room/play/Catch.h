#pragma once

#include "localserver/room/play/Gunner.h"
#include "localserver/room/play/Sea.h"

namespace localserver {

struct Prize;

// One hit result: the fish that a net, a blast or a weapon has killed. It pays what the clients work out from its
// message, so the two can't disagree.
//   Catch caught(player, FishMsg::UDP_BOMB_FISH_REQ, bet);
//   caught.Haul(netted, stake);
//   caught.Settle();
class Catch {
 public:
  static constexpr double kReturn = 0.96;  // of what is bet, in the long run

  struct Victim {
    UdpShotDeadFishInfoDef name;
    UdpDeadFishExtraInfoDef drop;  // with the extra gold; it is sent unless it is empty
    int worth = 0;                 // what `fishKilled` is told, a prize that is paid later included
  };

  Player& player;
  UdpShotNetReqDef head;  // with a `uiPhoneAwardPoolAdd`, the fish pay their taxed scores
  std::vector<Victim> victims;

  Catch(Player& player, int messageType, int bet);
  // That of a bullet's net, in the player's room.
  static Catch OfBullet(Player& player, int bet);
  bool IsOfBullet() const;

  // These three take the fish out of the sea, and a special one begins its show.
  // The fish share the stake, which counts in bets; so a net is worth the same wherever it opens.
  void Haul(std::vector<Sea::Fish*> netted, double stake);
  void Slay(const Sea::Fish& fish, Luck luck = Luck::Any);
  // For a win that is fixed already: plain fish whose scores stay within it, the dearest first, since each shows its
  // score. Clients pay nothing for a result without fish, so in that case it lists one that no client has, under the
  // type of the fish whose win it is, if any.
  void SlayWithin(int points, std::vector<Sea::Fish*> caught, int winnerType = 0, size_t most = UINT8_MAX);
  // Adds what the victims' scores lack as extra gold, in equal shares: a small fish with all of it would look like the
  // win.
  void FillUpTo(int points);
  int Points() const;

  // Lets the features add to it, and then does the three steps below for the whole table.
  void Settle();
  void Pay();
  void SendTo(Player& listener) const;
  void ReportKills() const;

 private:
  void HaulRelated(const std::vector<Sea::Fish*>& related, double shareOfEach);
  Prize DrawPrize(const Sea::Fish& fish) const;
  Prize ChoosePrize(const Sea::Fish& fish, Luck luck) const;
  void Land(const Sea::Fish& fish, const Prize& prize);
  void DropSomething(Victim& victim);

  int type_;
};

}  // namespace localserver
