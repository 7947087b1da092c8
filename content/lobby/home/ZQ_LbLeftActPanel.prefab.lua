-- It has no widgets of its own while the operator runs no activity: the buttons that it arranges are the left menu's.
return panel { depth = 8 }
