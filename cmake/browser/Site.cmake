# Everything that the page is made of, as the server serves it. The program and the cooked content go in when they are new.
file(GLOB_RECURSE scripts CONFIGURE_DEPENDS ${PROJECT_SOURCE_DIR}/src/*.js)
list(FILTER scripts EXCLUDE REGEX "/src/apps/")
foreach(script ${scripts})
    target_link_options(brackenfold PRIVATE --js-library=${script})
endforeach()
set(start ${PROJECT_SOURCE_DIR}/src/apps/browser/start.js)
set_target_properties(brackenfold PROPERTIES LINK_DEPENDS "${scripts};${start}")
target_link_options(brackenfold PRIVATE --pre-js=${start} -O2 --closure=0
    -sENVIRONMENT=web -sMIN_WEBGL_VERSION=2 -sMAX_WEBGL_VERSION=2 -sFORCE_FILESYSTEM=1 -sDYNAMIC_EXECUTION=0
    -sALLOW_MEMORY_GROWTH=1 -sINITIAL_MEMORY=64MB -sSTACK_SIZE=1MB -sINCOMING_MODULE_JS_API=canvas,instantiateWasm,noExitRuntime,preRun)
# A browser compiles each function when it is first called, and takes far too long over one that has swallowed many others.
target_link_options(brackenfold PRIVATE -sBINARYEN_EXTRA_PASSES=--one-caller-inline-max-function-size=100)

set(PHONE_ICON ${PROJECT_BINARY_DIR}/phone-icon.png)
add_custom_command(OUTPUT ${PHONE_ICON}
    COMMAND Python3::Interpreter -B ${ICON} 512 ${PHONE_ICON} whole
    DEPENDS ${ICON})

add_custom_target(site ALL
    COMMAND Python3::Interpreter -m page --content ${SHARE_FOLDER}/assets --program ${CMAKE_RUNTIME_OUTPUT_DIRECTORY}
        --icons ${SHARE_FOLDER}/icon.png ${PHONE_ICON} --out ${PAGE_FOLDER}
    WORKING_DIRECTORY ${PROJECT_SOURCE_DIR}/tools
    DEPENDS ${PHONE_ICON}
    COMMENT "Laying out the page"
    USES_TERMINAL)
add_dependencies(site brackenfold cook)
