# add_tables(TARGET HEADER...): an object library with one generated class table for each folder of the headers.
# Tables are data and one-line functions, so they are compiled as cheaply as can be.
function(add_tables target)
  set(generator ${CMAKE_CURRENT_FUNCTION_LIST_DIR}/generate.py)
  get_directory_property(definitions COMPILE_DEFINITIONS)
  list(TRANSFORM definitions PREPEND -D)
  list(TRANSFORM libraries_INCLUDE_DIRS PREPEND -I OUTPUT_VARIABLE includes)

  foreach(header ${ARGN})
    cmake_path(GET header PARENT_PATH folder)
    string(REPLACE / _ folder ${folder})
    list(APPEND folders ${folder})
    list(APPEND headers_of_${folder} ${header})
  endforeach()
  list(REMOVE_DUPLICATES folders)

  foreach(folder ${folders})
    set(table ${CMAKE_BINARY_DIR}/${target}/${folder})
    add_custom_command(OUTPUT ${table}.cpp DEPFILE ${table}.d DEPENDS ${generator} VERBATIM
      COMMAND /usr/bin/python3 -B ${generator} ${CMAKE_SOURCE_DIR}/src ${table}.cpp ${definitions} ${includes}
              ${headers_of_${folder}})
    list(APPEND generated ${table}.cpp)
  endforeach()

  # Eight at a time, since half of a table's time would go into starting the compiler and reading what all tables include.
  add_library(${target} OBJECT ${generated})
  set_target_properties(${target} PROPERTIES
    COMPILE_OPTIONS "-w;-fwrapv;-fno-access-control;SHELL:-Xclang -fno-pch-timestamp"
    UNITY_BUILD ON UNITY_BUILD_BATCH_SIZE 8 UNITY_BUILD_UNIQUE_ID TABLE)
  if(target STREQUAL "tables")
    target_precompile_headers(tables PRIVATE src/engine/Precompiled.h src/engine/reflect/Table.h)
  else()
    target_precompile_headers(${target} REUSE_FROM tables)
  endif()
endfunction()
