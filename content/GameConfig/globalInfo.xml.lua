local ini = require "ini"

-- The ladder must be that of the game servers. Retired bets keep their places in it.
local bets = {
  1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 15, 20, 25, 30, 35, 40, 45, 50, 60, 70, 80, 90, 100, 150, 200, 250, 300, 350, 400, 450,
  500, 600, 700, 800, 900, 1000,
}
for bet = 1500, 10000, 500 do bets[#bets + 1] = bet end

local retired = {}
for _, bet in ipairs { 6, 7, 8, 9, 15, 25, 35, 45, 60, 70, 90, 150, 250, 350, 450, 600, 700, 900, 5500, 6500, 7500, 8500, 9500 } do
  retired[bet] = 1
end

local golds, flags = {}, {}
for i, bet in ipairs(bets) do golds[i], flags[i] = bet * 100, retired[bet] or 0 end

return ini.section("all_bet", {
  bets = bets, golds = golds, deprecated_bets = flags, betGifts = { 10, 100, 1000 }, upgradeStarNum = { 10, 20, 40, 80, 160 },
}) .. ini.section("base info", { free_card_split_min_gun_bet = 30, download_check_time = 21600 }) .. ini.section("sitdown_error", {
  err_txt_31 = "这张桌子已经坐满了，换一张试试吧。",
  err_txt_32 = "房间正在维护，请稍后再来。",
  err_txt_33 = "这张桌子只对VIP开放。",
})
