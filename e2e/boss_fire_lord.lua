require "boss_room" (19, 1090)
