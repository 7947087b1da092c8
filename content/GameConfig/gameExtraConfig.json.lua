local catalogue = require "catalogue"
local entries = require "fish_entries"

local BANNER_SECONDS = 1.6

local announced = catalogue.select(catalogue.fish, function(fish) return fish.announced == "common" end)

return {
  ZhuanPanFishConfig = {
    baseScore = { 500, 60, 120, 80, 200, 40, 150, 70, 300, 50, 140, 90, 240, 110, 180, 100 },
    multiplier = { 100, 150, 200, 250, 300, 500 },
  },
  ExMaConfig = { MA_QL = 10, MA_ZQ = 20, MA_XW = 50, MA_BH = 100 },
  ShowComingFishId = {
    ID = catalogue.idsOf(announced),
    MaxValue = each(announced, entries.mostPay),
    DelayHide = each(announced, function() return BANNER_SECONDS end),
  },
  SeasonCouponConfigs = { configs = EMPTY_RECORD },
  -- By the number of bursts, and the most that they are worth together: the scenes, one for each burst.
  ZhuGeLiangFish = {
    ["1"] = { values = { 300, 420, 2000 }, configs = { ["300"] = "1", ["420"] = "3", ["2000"] = "2" } },
    ["2"] = { values = { 600, 900, 2000 }, configs = { ["600"] = "1,3", ["900"] = "2,3", ["2000"] = "2,4" } },
    ["3"] = { values = { 900, 2000 }, configs = { ["900"] = "1,2,3", ["2000"] = "1,3,4" } },
    ["4"] = { values = { 2000 }, configs = { ["2000"] = "1,2,3,4" } },
  },
  -- From this second of a stage's 240 on no prop can be used, so that what is frozen thaws before the wave comes.
  FishWaveConfig = { duration = 228 },
  SunWuKongConfig = {
    superComboThreshold = 600,
    criticalHitThreshold = 1000,
    awakeningThreshold = 1600,
    probability = 50,
    criticalHitAdd = 300,
    awakeningAdd = 500,
    loopTimes = 2,
    maxBaseBet = 200,
  },
}
