-- The stage and its camera come with the room's module.
return require "flat_room"
