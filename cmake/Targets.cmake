# Sources are found by folder, so a new file or a new feature needs no change to the build.

file(CONFIGURE OUTPUT ${PROJECT_BINARY_DIR}/Empty.cpp CONTENT "")

# The headers that nearly every file includes are compiled once, so every target must see them alike.
link_libraries(Boost::json fmt::fmt)
include_directories(${PROJECT_SOURCE_DIR}/src)

function(add_compiled_headers name)
    add_library(${name} OBJECT ${PROJECT_BINARY_DIR}/Empty.cpp)
    target_precompile_headers(${name} PRIVATE ${ARGN})
    set_target_properties(${name} PROPERTIES UNITY_BUILD OFF)
    # The result differs from checkout to checkout, so the compiler cache does not keep it. For the files that use it,
    # the cache goes by this description and by the headers themselves.
    set_target_properties(${name} PROPERTIES CXX_COMPILER_LAUNCHER "")
    file(CONFIGURE OUTPUT ${PROJECT_BINARY_DIR}/CMakeFiles/${name}.dir/cmake_pch.hxx.pch.sum CONTENT "${ARGN}")
endfunction()

set(STANDARD_HEADERS
    <algorithm> <array> <chrono> <cmath> <coroutine> <deque> <filesystem> <functional> <map> <memory> <optional>
    <ranges> <set> <span> <string> <unordered_map> <variant> <vector> <fmt/format.h> <boost/json/value.hpp>)
add_compiled_headers(standard_headers ${STANDARD_HEADERS})
# Only what rarely changes, since touching it rebuilds the game.
add_compiled_headers(game_headers ${STANDARD_HEADERS} <engine/templates/Fields.h> <rules/Tuning.h>)

# The game, and whatever is built on it, shares the larger set.
function(reuse_compiled_headers target)
    if(target STREQUAL game OR ARGN MATCHES "game|playtest")
        target_precompile_headers(${target} REUSE_FROM game_headers)
    else()
        target_precompile_headers(${target} REUSE_FROM standard_headers)
    endif()
endfunction()

# In a unity build the sources of each folder are compiled as one, since they instantiate the same templates. So no two
# files of a folder may give one name to different things. The server's functions and the programs do, and stay apart.
function(group_by_folder target)
    set_target_properties(${target} PROPERTIES UNITY_BUILD_MODE GROUP)
    foreach(source ${ARGN})
        cmake_path(ABSOLUTE_PATH source)
        cmake_path(GET source PARENT_PATH folder)
        cmake_path(RELATIVE_PATH folder BASE_DIRECTORY ${PROJECT_SOURCE_DIR})
        string(MAKE_C_IDENTIFIER ${folder} group)
        if(NOT folder MATCHES "^(src/apps|src/server/functions|tools/bench)")
            set_source_files_properties(${source} PROPERTIES UNITY_GROUP ${group})
        endif()
    endforeach()
endfunction()

# add_layer(NAME FOLDER [USES layers...] [WRAPS libraries...])
# A library of every source under FOLDER, but for those of the other platform. It may use only the layers it names, and
# what it wraps stays private.
function(add_layer name folder)
    cmake_parse_arguments(ARG "" "" "USES;WRAPS" ${ARGN})
    file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${folder}/*.cpp)
    list(FILTER sources EXCLUDE REGEX "/${OTHER_PLATFORM}/")
    add_library(${name} STATIC ${sources} ${PROJECT_BINARY_DIR}/Empty.cpp)
    target_link_libraries(${name} PRIVATE ${ARG_WRAPS})
    reuse_compiled_headers(${name} ${ARG_USES})
    group_by_folder(${name} ${sources})
    link_layers(${name} PUBLIC ${ARG_USES})
endfunction()

# Components and server functions register themselves and nothing refers to them, so layers are linked whole.
function(link_layers target scope)
    foreach(layer ${ARGN})
        target_link_libraries(${target} ${scope} "$<LINK_LIBRARY:WHOLE_ARCHIVE,${layer}>")
    endforeach()
endfunction()

# add_program(NAME SOURCES files... USES layers... [WRAPS libraries...])
function(add_program name)
    cmake_parse_arguments(ARG "" "" "SOURCES;USES;WRAPS" ${ARGN})
    add_executable(${name} ${ARG_SOURCES})
    target_link_libraries(${name} PRIVATE ${ARG_WRAPS})
    reuse_compiled_headers(${name} ${ARG_USES})
    group_by_folder(${name} ${ARG_SOURCES})
    link_layers(${name} PRIVATE ${ARG_USES})
endfunction()
