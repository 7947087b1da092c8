require "boss_room" (14, 790)
