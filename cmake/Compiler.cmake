if((CMAKE_CXX_COMPILER_ID STREQUAL Clang AND CMAKE_CXX_COMPILER_VERSION VERSION_LESS 16) OR
   (CMAKE_CXX_COMPILER_ID STREQUAL GNU AND CMAKE_CXX_COMPILER_VERSION VERSION_LESS 12))
    message(FATAL_ERROR "Brackenfold needs Clang 16 or GCC 12, and ${CMAKE_CXX_COMPILER} is "
                        "${CMAKE_CXX_COMPILER_ID} ${CMAKE_CXX_COMPILER_VERSION}. Set CXX to another compiler.")
endif()

set(CMAKE_CXX_STANDARD 20)
set(CMAKE_CXX_STANDARD_REQUIRED ON)
set(CMAKE_CXX_EXTENSIONS OFF)
set(CMAKE_EXPORT_COMPILE_COMMANDS ON)
set(CMAKE_RUNTIME_OUTPUT_DIRECTORY ${PROJECT_BINARY_DIR}/bin)

set(CMAKE_CXX_FLAGS_DEBUG "-g1 -D_GLIBCXX_ASSERTIONS")
set(CMAKE_CXX_FLAGS_RELEASE "-O2 -DNDEBUG")

if(EMSCRIPTEN)
    add_compile_options(-fwasm-exceptions)
    add_link_options(-fwasm-exceptions)
else()
    add_compile_options(-pthread)
    add_link_options(-pthread)
endif()
# The game and the server must round every price alike, so no fused multiply-add.
add_compile_options(-ffp-contract=off -Wall -Wextra -Wno-missing-field-initializers)

# A unity build includes the sources that hold these types, which GCC takes for headers.
add_compile_options($<$<CXX_COMPILER_ID:GNU>:-Wno-subobject-linkage>)

if(BRACKENFOLD_TESTS)
    add_compile_options(-Werror)
endif()

if(BRACKENFOLD_SANITIZE)
    add_compile_options(-fsanitize=address,undefined -fno-sanitize-recover=all -fno-omit-frame-pointer)
    # Moving every frame to the heap slows unoptimized code too much.
    add_compile_options($<$<CXX_COMPILER_ID:Clang>:-fsanitize-address-use-after-return=never>)
    add_link_options(-fsanitize=address,undefined)
endif()

find_program(MOLD mold)
if(MOLD AND NOT EMSCRIPTEN)
    add_link_options(-fuse-ld=mold)
endif()

# Paths are made relative, so that every checkout on a machine shares one compiler cache.
find_program(CCACHE ccache)
if(CCACHE)
    set(CMAKE_CXX_COMPILER_LAUNCHER
        env CCACHE_BASEDIR=${PROJECT_SOURCE_DIR} CCACHE_NOHASHDIR=1 CCACHE_DEPEND=1 CCACHE_PCH_EXTSUM=1
        CCACHE_SLOPPINESS=pch_defines,time_macros)
    # Emscripten calls it by itself, between its own driver and the compiler.
    if(NOT EMSCRIPTEN)
        list(APPEND CMAKE_CXX_COMPILER_LAUNCHER ${CCACHE})
    endif()
    if(CMAKE_CXX_COMPILER_ID STREQUAL Clang)
        # CMake would also name the compiled header's source, by a path that the cache cannot make relative.
        set(CMAKE_CXX_COMPILE_OPTIONS_USE_PCH -Xclang -include-pch -Xclang <PCH_FILE>)
    endif()
endif()
