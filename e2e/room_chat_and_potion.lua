-- Chats, drinks the lucky potion and is paid by the next kill, sees the bomb crab's title, and leaves for a small game.
local steps = require "steps"
local room = require "room"

local POTION, POTION_BUTTON, WORTH, SMALL_FISH, BOMB_CRAB = 602, "prop_btn_10", 1000000, 339, 1595

Settings.Set("start_gun_bet", "300")
steps.guest()
local me = ZQ_GlobalData.m_iUserId
server.grant(me, POTION, 1)
steps.enter_room(10)

for _, said in ipairs { { "expression_gxfc", "part_0/use_expression_bg" }, { "phrase_1", "part_0/chat_spr" } } do
  drive.press "chat_btn"
  drive.press(said[1])
  drive.await(function() return drive.shows(said[2]) end)
  drive.wait(5.1)
end

local before = server.ledger(me).gold
drive.await(function() return not drive.shows "mask_collider" end, 60)
drive.press "nuclear_spr"
drive.wait(0.4)
drive.press(POTION_BUTTON)
drive.await(function() return drive.shows "process_part/bg_0" end)
assert((server.ledger(me).props[POTION] or 0) == 0, "the potion wasn't taken")
room.catch(SMALL_FISH, "any")
assert(server.ledger(me).gold > before + WORTH * 0.9, "the potion hasn't paid")
assert(not drive.shows "process_part/bg_0", "its tube stays")

local titles = 0
ReplaceMethod(ZQ_SpecialBossComePanel, "PlayHideMusic", function() titles = titles + 1 end)
room.catch(BOMB_CRAB, "least")
assert(titles == 1, "the bomb crab has no title")

drive.press "btnExtend"
drive.wait(1)
steps.picture "small_games_icon"
drive.press "btnLHDB"
drive.await(function() return drive.scene() == "LHDB" end, 60)
