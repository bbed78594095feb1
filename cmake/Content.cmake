# The programs look for their content in share/, beside bin/.
set(SHARE_FOLDER ${PROJECT_BINARY_DIR}/share)
file(MAKE_DIRECTORY ${SHARE_FOLDER})
file(CREATE_LINK ${PROJECT_SOURCE_DIR}/data ${SHARE_FOLDER}/data SYMBOLIC)
# The server shows the page wherever it has been built.
set(PAGE_FOLDER ${PROJECT_SOURCE_DIR}/build/page/site)
file(CREATE_LINK ${PAGE_FOLDER} ${SHARE_FOLDER}/page SYMBOLIC)

# The cook knows by itself what is out of date, so it simply runs with every build.
add_custom_target(cook
    COMMAND Python3::Interpreter -m cook --out ${SHARE_FOLDER}/assets
    WORKING_DIRECTORY ${PROJECT_SOURCE_DIR}/tools
    COMMENT "Cooking assets"
    USES_TERMINAL)

set(ICON ${PROJECT_SOURCE_DIR}/packaging/icon.py)
add_custom_command(OUTPUT ${SHARE_FOLDER}/icon.png
    COMMAND Python3::Interpreter -B ${ICON} 256 ${SHARE_FOLDER}/icon.png
    DEPENDS ${ICON})
add_custom_target(icon DEPENDS ${SHARE_FOLDER}/icon.png)
add_dependencies(cook icon)
