# room(<name> [USES <library>...]) makes one static library of the sources in the calling folder.
# Tests of it stand in the same folder under tests/ and become <name>Tests.
function(room name)
    cmake_parse_arguments(ROOM "" "" "USES" ${ARGN})
    file(GLOB sources CONFIGURE_DEPENDS *.cpp *.h)
    add_library(${name} STATIC ${sources})
    target_include_directories(${name} PUBLIC ${PROJECT_SOURCE_DIR}/src ${PROJECT_SOURCE_DIR}/Submodules)
    target_link_libraries(${name} PUBLIC ${ROOM_USES})
    share_precompiled_headers(${name})
    tests_of(${name})
endfunction()

# Every room reads the same few large headers; they are compiled once.
function(make_precompiled_headers)
    file(WRITE ${PROJECT_BINARY_DIR}/precompiled.cpp "")
    add_library(PrecompiledHeaders STATIC ${PROJECT_BINARY_DIR}/precompiled.cpp)
    target_link_libraries(PrecompiledHeaders PUBLIC Qt6::Core Qt6::Gui)
    target_precompile_headers(PrecompiledHeaders PRIVATE
        <algorithm> <atomic> <chrono> <functional> <map> <memory> <mutex> <optional> <string> <unordered_map>
        <utility> <variant> <vector>
        <QByteArray> <QColor> <QDate> <QDateTime> <QHash> <QJsonDocument> <QJsonObject> <QList> <QPainter>
        <QPointF> <QRectF> <QString> <QTransform> <QVariant>)
    # The compiler writes paths into what it precompiles, so work trees would never share anything compiled with it.
    # The cache compares this text instead.
    get_target_property(headers PrecompiledHeaders PRECOMPILE_HEADERS)
    file(CONFIGURE OUTPUT ${PROJECT_BINARY_DIR}/CMakeFiles/PrecompiledHeaders.dir/cmake_pch.hxx.pch.sum
        CONTENT "${CMAKE_CXX_COMPILER_VERSION} ${Qt6_VERSION} ${CMAKE_BUILD_TYPE} ${SANITIZERS} ${headers}")
endfunction()

function(share_precompiled_headers name)
    target_link_libraries(${name} PUBLIC Qt6::Core Qt6::Gui)
    # Named as the compiler finds it from the build folder, which is the same in every work tree.
    target_compile_options(${name} PRIVATE "SHELL:-include CMakeFiles/PrecompiledHeaders.dir/cmake_pch.hxx")
    add_dependencies(${name} PrecompiledHeaders)
endfunction()

function(tests_of name)
    file(RELATIVE_PATH folder ${PROJECT_SOURCE_DIR}/src ${CMAKE_CURRENT_SOURCE_DIR})
    string(REGEX REPLACE "^\\.\\./" "" folder ${folder})
    set(folder ${PROJECT_SOURCE_DIR}/tests/${folder})
    file(GLOB sources CONFIGURE_DEPENDS ${folder}/*Tests.cpp)
    if(sources)
        test_program(${name}Tests SOURCES ${sources} USES ${name})
    endif()
    file(GLOB benchmarks CONFIGURE_DEPENDS ${folder}/*Benchmarks.cpp)
    if(benchmarks)
        add_executable(${name}Benchmarks EXCLUDE_FROM_ALL ${benchmarks})
        target_include_directories(${name}Benchmarks PRIVATE ${PROJECT_SOURCE_DIR}/tests)
        target_link_libraries(${name}Benchmarks PRIVATE ${name} BenchmarkSupport)
        add_dependencies(benchmarks ${name}Benchmarks)
    endif()
endfunction()

function(test_program name)
    cmake_parse_arguments(TEST "" "" "SOURCES;USES" ${ARGN})
    add_executable(${name} ${TEST_SOURCES})
    target_include_directories(${name} PRIVATE ${PROJECT_SOURCE_DIR}/tests)
    target_link_libraries(${name} PRIVATE ${TEST_USES} TestSupport)
    set_target_properties(${name} PROPERTIES IS_TEST TRUE)
    share_precompiled_headers(${name})
    add_test(NAME ${name} COMMAND ${name})
    find_program(SYMBOLIZER NAMES llvm-symbolizer-16 llvm-symbolizer)
    string(JOIN ":" thread_sanitizer "suppressions=${PROJECT_SOURCE_DIR}/tests/Support/thread-sanitizer.supp"
        "die_after_fork=0" "external_symbolizer_path=${SYMBOLIZER}")
    set_tests_properties(${name} PROPERTIES
        ENVIRONMENT "QT_QPA_PLATFORM=offscreen;ASAN_OPTIONS=detect_leaks=0;TSAN_OPTIONS=${thread_sanitizer}" TIMEOUT 300)
endfunction()
