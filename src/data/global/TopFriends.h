#pragma once

#include <vector>

struct TopFriendInfoDef;

// Makes these the top friends, with larger portraits, and keeps them for the next start.
void StoreTopFriends(std::vector<TopFriendInfoDef> friends);
