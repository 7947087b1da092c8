# add_tables(TARGET BATCHES HEADER...): an object library with one generated class table for each folder of the headers.
# Tables are data and one-line functions, so they are compiled as cheaply as can be: in batches, since half of a table's
# time would go into starting the compiler and reading what all tables include.
function(add_tables target batches)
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
      COMMAND /usr/bin/python3 -B ${generator} ${CMAKE_CXX_COMPILER} ${CMAKE_SOURCE_DIR}/src ${table}.cpp
              ${definitions} ${includes} ${headers_of_${folder}})
    list(APPEND generated ${table}.cpp)
    # The name alone decides on the batch, so that a new folder leaves all others as they are.
    string(MD5 hash ${folder})
    string(SUBSTRING ${hash} 0 4 hash)
    math(EXPR batch "0x${hash} % ${batches}")
    string(APPEND batch_${batch} "#include \"${folder}.cpp\"\n")
  endforeach()
  set_source_files_properties(${generated} PROPERTIES HEADER_FILE_ONLY ON)

  math(EXPR last "${batches} - 1")
  foreach(batch RANGE ${last})
    if(batch_${batch})
      file(CONFIGURE OUTPUT ${target}/${batch}.cpp CONTENT "${batch_${batch}}")
      list(APPEND generated ${CMAKE_BINARY_DIR}/${target}/${batch}.cpp)
    endif()
  endforeach()
  add_library(${target} OBJECT ${generated})
  set_target_properties(${target} PROPERTIES
    COMPILE_OPTIONS "-w;-fwrapv;-fno-access-control;SHELL:-Xclang -fno-pch-timestamp")
  if(target STREQUAL "tables")
    target_precompile_headers(tables PRIVATE src/engine/Precompiled.h src/engine/reflect/Table.h)
  else()
    target_precompile_headers(${target} REUSE_FROM tables)
  endif()
endfunction()
