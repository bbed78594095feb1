# What tools/page/setup has put into the user's cache folder.
if(DEFINED ENV{XDG_CACHE_HOME} AND NOT "$ENV{XDG_CACHE_HOME}" STREQUAL "")
    set(PAGE_CACHE $ENV{XDG_CACHE_HOME}/brackenfold/page)
else()
    set(PAGE_CACHE $ENV{HOME}/.cache/brackenfold/page)
endif()
if(NOT EXISTS ${PAGE_CACHE}/recipe)
    message(FATAL_ERROR "Run tools/page/setup first.")
endif()
include(${PAGE_CACHE}/toolchain/usr/share/emscripten/cmake/Modules/Platform/Emscripten.cmake)

set(CMAKE_CXX_LINK_LIBRARY_USING_WHOLE_ARCHIVE "LINKER:--whole-archive" "<LINK_ITEM>" "LINKER:--no-whole-archive")
set(CMAKE_CXX_LINK_LIBRARY_USING_WHOLE_ARCHIVE_SUPPORTED TRUE)
