# The programs look for their content beside their own folder, so each gets a tree to itself, and bin/ a link to it.
function(install_program name component)
    install(TARGETS ${name} DESTINATION lib/${name}/bin COMPONENT ${component})
    install(DIRECTORY ${ARGN} DESTINATION lib/${name}/share COMPONENT ${component})
    file(CREATE_LINK ../lib/${name}/bin/${name} ${PROJECT_BINARY_DIR}/links/${name} SYMBOLIC)
    install(FILES ${PROJECT_BINARY_DIR}/links/${name} DESTINATION bin COMPONENT ${component})
endfunction()

file(MAKE_DIRECTORY ${PROJECT_BINARY_DIR}/links)
install_program(brackenfold game ${SHARE_FOLDER}/assets ${PROJECT_SOURCE_DIR}/data)
install_program(brackenfold-server server ${PROJECT_SOURCE_DIR}/data)
install(DIRECTORY ${PAGE_FOLDER}/ DESTINATION lib/brackenfold-server/share/page COMPONENT server OPTIONAL)

set(PACKAGING_FOLDER ${PROJECT_SOURCE_DIR}/packaging)
install(FILES ${SHARE_FOLDER}/icon.png DESTINATION lib/brackenfold/share COMPONENT game)
install(FILES ${SHARE_FOLDER}/icon.png DESTINATION share/icons/hicolor/256x256/apps RENAME brackenfold.png COMPONENT game)
install(FILES ${PACKAGING_FOLDER}/brackenfold.desktop DESTINATION share/applications COMPONENT game)
install(FILES ${PACKAGING_FOLDER}/brackenfold.metainfo.xml DESTINATION share/metainfo COMPONENT game)
install(PROGRAMS ${PACKAGING_FOLDER}/brackenfold-host DESTINATION bin COMPONENT server)
install(FILES ${PACKAGING_FOLDER}/brackenfold-server.service DESTINATION lib/systemd/system COMPONENT server)

# `cpack` makes a Debian package of each. It takes what has been built, and does not build all the tools first.
set(CMAKE_SKIP_INSTALL_ALL_DEPENDENCY ON)
set(CPACK_GENERATOR DEB)
set(CPACK_DEB_COMPONENT_INSTALL ON)
set(CPACK_DEBIAN_COMPRESSION_TYPE zstd)
set(CPACK_DEBIAN_FILE_NAME DEB-DEFAULT)
set(CPACK_DEBIAN_PACKAGE_MAINTAINER "The Brackenfold developers <brackenfold@localhost>")
set(CPACK_DEBIAN_PACKAGE_SECTION games)
set(CPACK_DEBIAN_PACKAGE_SHLIBDEPS ON)
set(CPACK_STRIP_FILES ON)

set(CPACK_DEBIAN_GAME_PACKAGE_NAME brackenfold)
set(CPACK_COMPONENT_GAME_DESCRIPTION "Crime game in an open city at dusk")
# Only the window's library and its drivers are loaded without being linked.
set(CPACK_DEBIAN_GAME_PACKAGE_DEPENDS "libegl1, libgl1, libgl1-mesa-dri, ca-certificates")
set(CPACK_DEBIAN_GAME_PACKAGE_RECOMMENDS "xdg-utils")

set(CPACK_DEBIAN_SERVER_PACKAGE_NAME brackenfold-server)
set(CPACK_COMPONENT_SERVER_DESCRIPTION "Server of the game Brackenfold")
set(CPACK_DEBIAN_SERVER_PACKAGE_DEPENDS "openssl, iproute2, qrencode")
set(CPACK_DEBIAN_SERVER_PACKAGE_CONTROL_EXTRA ${PACKAGING_FOLDER}/postinst ${PACKAGING_FOLDER}/prerm)
include(CPack)
