require "boss_room" (17, 1290)
