# join_neighbours(LIST): replaces the sources of a list by files that include up to four neighbours each, which saves a third
# of the time. The checked build compiles each source by itself, and so finds an include that only a neighbour has. CMake can
# join sources itself, but its files name the project's folder, so what one folder has compiled wouldn't serve another.
function(join_neighbours list)
  set(joined ${CMAKE_BINARY_DIR}/joined)
  set(command /usr/bin/python3 -B tools/neighbours.py ${joined} ${${list}})
  execute_process(COMMAND ${command} WORKING_DIRECTORY ${CMAKE_SOURCE_DIR} COMMAND_ERROR_IS_FATAL ANY)
  file(STRINGS ${joined}/list.txt units ENCODING UTF-8)
  set(${list} ${units} PARENT_SCOPE)

  # When a source or a header has changed, neighbours may have to part, and then the build is set up again. They stand
  # in a file of dependencies, where one that is gone stops nothing.
  add_custom_command(OUTPUT ${joined}/list.txt DEPENDS tools/neighbours.py DEPFILE ${joined}/list.d
    COMMAND ${command} WORKING_DIRECTORY ${CMAKE_SOURCE_DIR} COMMENT "Sorting the sources" VERBATIM)
  add_custom_target(sorted_sources DEPENDS ${joined}/list.txt)
  set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS ${joined}/list.txt)
endfunction()
