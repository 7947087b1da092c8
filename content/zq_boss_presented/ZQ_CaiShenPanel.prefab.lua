-- Its script shows everything on the table.
return panel {}
