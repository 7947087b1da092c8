# The program that makes the content, and the target that runs it. They stand before all others, since ninja begins what it
# has read first. Of the game the program takes only the writers of its formats, so that other changes don't touch it.
pkg_check_modules(content REQUIRED IMPORTED_TARGET librsvg-2.0 libpng sox lua5.4-c++ libcrypto libpcre2-8 fmt)
file(GLOB content_sources CONFIGURE_DEPENDS tools/content/*.cpp)
set(writers data/fishdata/ScheduleData data/fishdata/XorTable data/fishdata/ZQ_FishTrackData data/tables/ByteBuf
            data/tables/TableRows engine/core/Files engine/core/Hashes engine/core/Log engine/core/Object
            engine/core/Strings)
list(TRANSFORM writers REPLACE ".+" "src/\\0.cpp")
add_executable(content_maker ${content_sources} ${writers})
target_link_libraries(content_maker PRIVATE PkgConfig::content)
# It is the same program in every build, so that they share what it has made.
set_target_properties(content_maker PROPERTIES COMPILE_OPTIONS "-O2;-Wall;-Werror;-fwrapv" LINK_OPTIONS -fuse-ld=lld)

# Runs every time, and finds out by itself what there is to do. Only commands of this kind come as early in the order as
# their target.
add_custom_target(built_content COMMENT "Making the content")
add_custom_command(TARGET built_content POST_BUILD VERBATIM
  COMMAND content_maker --project ${CMAKE_SOURCE_DIR} --out ${CMAKE_BINARY_DIR} --key ${CMAKE_BINARY_DIR}/../signing-key.pem)

# The tests of a checked build run it under the sanitizers, where all of the content would take ten times as long.
if(KIND STREQUAL checked)
  set_target_properties(content_maker PROPERTIES RUNTIME_OUTPUT_DIRECTORY unchecked)
  add_executable(checked_content_maker ${content_sources} ${writers})
  target_link_libraries(checked_content_maker PRIVATE PkgConfig::content)
  set_target_properties(checked_content_maker PROPERTIES OUTPUT_NAME content_maker)
  add_dependencies(built_content checked_content_maker)
endif()
