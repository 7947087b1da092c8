-- The whale of the opera pays its least and its greatest prize, and then a stand-in's. Its board needs no press.
require "hunt"({ { 15, { 890 } } }, 2000)

-- When its turn has come, it makes its entrance on the stage, is hunted for a while, and escapes: company leaves it alone.
server.company(true)
local steps = require "steps"
local SECONDS_UNTIL_ITS_TURN, SECONDS_OF_ITS_STAY = 600, 90

local function whale() return ZQ_FishContain.m_instance:GetFishByTypeOne(890) end
local function hasMusic() return SoundManager.GetInstance():GetPlayingMusicName() == "bgm_wukongkun_task" end

steps.enter_room(15)
drive.await(function() return whale() and drive.shows "eff_appear" end, SECONDS_UNTIL_ITS_TURN)
assert(not whale():CanBeLocked(), "it can be aimed at before it has entered")
drive.await(function() return whale():CanBeLocked() end)
assert(hasMusic(), "the hunt has no music")
drive.await(function() return whale().m_stateKun == KunState.KUN_ESCAPE end, SECONDS_OF_ITS_STAY)
drive.await(function() return not whale() and not hasMusic() end)
