# The programs look for their content beside their own folder, so they get a tree to themselves, and bin/ gets links.
set(HOME_FOLDER lib/brackenfold)
install(DIRECTORY ${SHARE_FOLDER}/assets ${PROJECT_SOURCE_DIR}/data DESTINATION ${HOME_FOLDER}/share)
install(DIRECTORY ${PAGE_FOLDER}/ DESTINATION ${HOME_FOLDER}/share/page OPTIONAL)

file(MAKE_DIRECTORY ${PROJECT_BINARY_DIR}/links)
foreach(program brackenfold brackenfold-server)
    install(TARGETS ${program} DESTINATION ${HOME_FOLDER}/bin)
    file(CREATE_LINK ../${HOME_FOLDER}/bin/${program} ${PROJECT_BINARY_DIR}/links/${program} SYMBOLIC)
    install(FILES ${PROJECT_BINARY_DIR}/links/${program} DESTINATION bin)
endforeach()
