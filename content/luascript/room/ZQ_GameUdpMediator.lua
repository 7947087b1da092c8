-- Hears the fish socket after the native commands and the fish, gun and music mediators. It may define
-- HandleNetMsg(type, bytes, length, key), HandleInsideMsg(name, content) and UpdateFiftyMs(). No script needs them so
-- far, and one that is left out costs a shot nothing.
return {}
