#pragma once

#include <string>
#include <vector>

// Everyone who has an aquarium is everyone else's friend. So that a lone player has some, the server keeps a few
// aquariums of its own, whose pets want help again each day.
namespace localserver {

class LocalServer;
struct Account;
struct Caller;

// By rising id, the neighbours among them.
std::vector<Account*> AquariumOwners(LocalServer& server);
// Null for an account without an aquarium.
Account* FindAquariumOwner(LocalServer& server, int userId);
std::string PortraitUrl(LocalServer& server, const Account& owner);

// Once a player is past the first levels, a neighbour feeds or harvests one pet overnight.
void LetANeighbourVisit(Caller& caller);

}  // namespace localserver
