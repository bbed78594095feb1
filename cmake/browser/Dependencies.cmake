enable_language(C)

# The cook runs here, and not in the browser.
find_program(PYTHON /usr/bin/python3 REQUIRED)
add_executable(Python3::Interpreter IMPORTED)
set_target_properties(Python3::Interpreter PROPERTIES IMPORTED_LOCATION ${PYTHON})

set(SOURCES ${PAGE_CACHE}/sources)
set(CMAKE_UNITY_BUILD OFF)

# Those that are but a few files need none of their own build. Their warnings are not ours.
function(add_dependency name include)
    add_library(${name} STATIC ${ARGN})
    target_include_directories(${name} SYSTEM PUBLIC ${include})
    target_compile_options(${name} PRIVATE -w)
    add_library(${name}::${name} ALIAS ${name})
endfunction()

foreach(option ZLIB BZIP2 PNG HARFBUZZ BROTLI)
    set(FT_DISABLE_${option} ON CACHE BOOL "" FORCE)
endforeach()
add_subdirectory(${SOURCES}/freetype libraries/freetype EXCLUDE_FROM_ALL SYSTEM)

file(GLOB_RECURSE box2d_sources ${SOURCES}/box2d/src/*.cpp)
add_dependency(box2d ${SOURCES}/box2d/include ${box2d_sources})
target_include_directories(box2d PRIVATE ${SOURCES}/box2d/src)
add_dependency(fmt ${SOURCES}/fmtlib/include ${SOURCES}/fmtlib/src/format.cc)
add_dependency(harfbuzz ${SOURCES}/harfbuzz/src ${SOURCES}/harfbuzz/src/harfbuzz.cc)
add_dependency(pugixml ${SOURCES}/pugixml/src ${SOURCES}/pugixml/src/pugixml.cpp)
add_dependency(utf8proc ${SOURCES}/utf8proc ${SOURCES}/utf8proc/utf8proc.c)

file(CONFIGURE OUTPUT ${PROJECT_BINARY_DIR}/Json.cpp CONTENT "#include <boost/json/src.hpp>\n")
add_dependency(json ${SOURCES}/headers ${PROJECT_BINARY_DIR}/Json.cpp)
add_library(Boost::json ALIAS json)

set(CMAKE_UNITY_BUILD ON)
set(ENGINE_LIBRARIES box2d freetype harfbuzz pugixml utf8proc)
set(BACKEND_LIBRARIES)
