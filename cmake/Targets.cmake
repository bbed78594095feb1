# Sources are found by folder, so a new file or a new feature needs no change to the build.

file(CONFIGURE OUTPUT ${PROJECT_BINARY_DIR}/Empty.cpp CONTENT "")

# The headers that nearly every file includes are compiled once, so every target must see them alike.
link_libraries(Boost::json fmt::fmt)
set(STANDARD_HEADERS
    <algorithm> <array> <chrono> <cmath> <coroutine> <deque> <filesystem> <functional> <map> <memory> <optional>
    <ranges> <set> <span> <string> <unordered_map> <variant> <vector> <fmt/format.h> <boost/json/value.hpp>)
add_library(standard_headers OBJECT ${PROJECT_BINARY_DIR}/Empty.cpp)
target_precompile_headers(standard_headers PRIVATE ${STANDARD_HEADERS})

# The compiled headers differ from checkout to checkout. The compiler cache goes by this description instead.
file(WRITE ${PROJECT_BINARY_DIR}/CMakeFiles/standard_headers.dir/cmake_pch.hxx.gch.sum
    "${STANDARD_HEADERS} ${CMAKE_CXX_COMPILER_VERSION} ${Boost_VERSION} ${fmt_VERSION}")

# add_layer(NAME FOLDER [USES layers...] [WRAPS libraries...])
# A library of every source under FOLDER. It may use only the layers it names, and what it wraps stays private.
function(add_layer name folder)
    cmake_parse_arguments(ARG "" "" "USES;WRAPS" ${ARGN})
    file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${folder}/*.cpp)
    add_library(${name} STATIC ${sources} ${PROJECT_BINARY_DIR}/Empty.cpp)
    target_include_directories(${name} PUBLIC ${PROJECT_SOURCE_DIR}/src)
    target_link_libraries(${name} PRIVATE ${ARG_WRAPS})
    target_precompile_headers(${name} REUSE_FROM standard_headers)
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
    target_precompile_headers(${name} REUSE_FROM standard_headers)
    link_layers(${name} PRIVATE ${ARG_USES})
endfunction()
