-- Bound to a room's main script. It may define a function for any stage of the loading, and `Update`.
return {}
