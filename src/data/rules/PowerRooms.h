#pragma once

#include <array>
#include <cstdint>

// What the client and the server both know of the rooms that are played for energy.
namespace rules {

// Their messages name a bet by its index in this ladder.
// clang-format off
inline constexpr std::array kPowerBets = {
    1, 2, 3, 4, 5, 6, 7, 8, 9, 10,
    15, 20, 25, 30, 35, 40, 45, 50,
    60, 70, 80, 90, 100,
    150, 200, 250, 300, 350, 400, 450, 500,
    600, 700, 800, 900, 1000,
    1500, 2000, 2500, 3000, 3500, 4000, 4500, 5000, 5500, 6000, 6500, 7000, 7500, 8000, 8500, 9000, 9500, 10000};
// clang-format on

// The props that are exchanged for energy and back: the platinum warhead, the lucky potion, the purple gourd and the
// treasure map. A request names one by its place here, counted from 1.
inline constexpr std::array kPropsForEnergy = {605, 602, 603, 604};

// What the forge of wings gives for energy. A request names one by its place here.
inline constexpr std::array kPropsOfCloakForge = {605, 604, 603, 602};

enum EnergyExchangeResult : uint8_t { kExchanged, kEnergyAtItsLimit, kNoPropToExchange, kNoSuchExchange };

}  // namespace rules
