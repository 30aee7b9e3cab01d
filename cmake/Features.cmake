# install_features(<target> <module>...)
#
# Links the modules to the target and generates installFeatures(), which calls install<module>() from the Install.cpp of
# each. Fails if the list is unsorted or differs from the install functions that exist.
function(install_features target)
    file(GLOB_RECURSE files CONFIGURE_DEPENDS ${PROJECT_SOURCE_DIR}/src/*/Install.cpp)
    set(found "")
    set(declarations "")
    foreach(file ${files})
        file(READ ${file} code)
        if(NOT code MATCHES "\nvoid install([A-Za-z0-9]+)\\((FeatureRegistry|Lifecycle) &")
            message(FATAL_ERROR "${file} must define install<Module>(FeatureRegistry &) or install<Module>(Lifecycle &)")
        endif()
        list(APPEND found ${CMAKE_MATCH_1})
        string(APPEND declarations "void install${CMAKE_MATCH_1}(${CMAKE_MATCH_2} &app);\n")
    endforeach()
    list(SORT found)
    if(NOT "${found}" STREQUAL "${ARGN}")
        list(JOIN found "\n    " expected)
        message(FATAL_ERROR "The list of features must be:\n    ${expected}")
    endif()

    list(JOIN found "(app);\n    install" calls)
    file(CONFIGURE OUTPUT InstallFeatures.cpp CONTENT "#include \"Shell/InstallFeatures.h\"

${declarations}
void installFeatures(FeatureRegistry &app)
{
    install${calls}(app);
}
")
    target_sources(${target} PRIVATE ${CMAKE_CURRENT_BINARY_DIR}/InstallFeatures.cpp)
    target_link_libraries(${target} PUBLIC ${found})
endfunction()
