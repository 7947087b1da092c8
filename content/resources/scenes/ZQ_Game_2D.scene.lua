return require "flat_room"
