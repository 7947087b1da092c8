-- It has no widgets of its own: the buttons that it arranges stay with their panels.
return panel { depth = 8 }
