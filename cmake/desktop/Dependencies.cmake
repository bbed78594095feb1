find_package(PkgConfig REQUIRED)
# The system's own Python, since that is the one that its NumPy and Pillow packages are for.
set(Python3_ROOT_DIR /usr)
find_package(Python3 REQUIRED COMPONENTS Interpreter)
find_package(Boost 1.81 CONFIG REQUIRED COMPONENTS json)
find_package(OpenSSL REQUIRED)
find_package(box2d REQUIRED)
find_package(CLI11 REQUIRED)
find_package(fmt REQUIRED)

pkg_check_modules(EngineLibraries REQUIRED IMPORTED_TARGET
    sdl2 libpng glesv2 freetype2 harfbuzz libutf8proc openal vorbisfile pugixml libsecret-1)
pkg_check_modules(Sqlite REQUIRED IMPORTED_TARGET sqlite3)
pkg_check_modules(Sodium REQUIRED IMPORTED_TARGET libsodium)

set(ENGINE_LIBRARIES PkgConfig::EngineLibraries box2d::box2d PkgConfig::Sodium)
set(BACKEND_LIBRARIES OpenSSL::SSL)

if(BRACKENFOLD_TESTS)
    find_package(GTest REQUIRED)
endif()
