# Everything that the page is made of, as the server serves it. The program and the cooked content go in when they are new.
file(GLOB_RECURSE scripts CONFIGURE_DEPENDS ${PROJECT_SOURCE_DIR}/src/*.js)
list(FILTER scripts EXCLUDE REGEX "/start\\.js$")
foreach(script ${scripts})
    target_link_options(brackenfold PRIVATE --js-library=${script})
endforeach()
set(start ${PROJECT_SOURCE_DIR}/src/apps/browser/start.js)
set_target_properties(brackenfold PROPERTIES LINK_DEPENDS "${scripts};${start}")
target_link_options(brackenfold PRIVATE --pre-js=${start} -O2 --closure=0
    -sENVIRONMENT=web -sMIN_WEBGL_VERSION=2 -sMAX_WEBGL_VERSION=2 -sFORCE_FILESYSTEM=1 -sDYNAMIC_EXECUTION=0
    -sALLOW_MEMORY_GROWTH=1 -sINITIAL_MEMORY=64MB -sSTACK_SIZE=1MB -sINCOMING_MODULE_JS_API=canvas,locateFile,noExitRuntime,preRun)

add_custom_target(site ALL
    COMMAND Python3::Interpreter -m page --content ${SHARE_FOLDER}/assets --program ${CMAKE_RUNTIME_OUTPUT_DIRECTORY}
        --icon ${SHARE_FOLDER}/icon.png --out ${PAGE_FOLDER}
    WORKING_DIRECTORY ${PROJECT_SOURCE_DIR}/tools
    COMMENT "Laying out the page"
    USES_TERMINAL)
add_dependencies(site brackenfold cook)
