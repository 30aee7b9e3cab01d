# add_precompiled_header(<name> HEADERS <header>... [USES <library>...])
function(add_precompiled_header name)
    cmake_parse_arguments(PCH "" "" "HEADERS;USES" ${ARGN})
    file(CONFIGURE OUTPUT ${PROJECT_BINARY_DIR}/${name}.cpp CONTENT "")
    add_library(${name} STATIC ${PROJECT_BINARY_DIR}/${name}.cpp)
    target_link_libraries(${name} PUBLIC Qt6::Core Qt6::Gui ${PCH_USES})
    target_precompile_headers(${name} PRIVATE ${PCH_HEADERS})
    # A package update can give a system's header another date that is still older than the precompiled one. Ninja then
    # doesn't compile it again, and Clang would reject it.
    target_compile_options(${name} PRIVATE "$<$<CXX_COMPILER_ID:Clang>:SHELL:-Xclang -fno-pch-timestamp>")
    # A precompiled header from ccache can name files of a work tree that no longer exists.
    set_target_properties(${name} PROPERTIES CXX_COMPILER_LAUNCHER "")
    # Ninja starts compiling without waiting for a library that a target depends on, but it waits for a custom target.
    add_custom_target(${name}Ready)
    add_dependencies(${name}Ready ${name})
    # A precompiled header contains absolute paths, so work trees would never share an object compiled with one.
    # ccache hashes this file instead.
    file(CONFIGURE OUTPUT ${PROJECT_BINARY_DIR}/CMakeFiles/${name}.dir/cmake_pch.hxx.pch.sum
        CONTENT "${CMAKE_CXX_COMPILER_VERSION} ${Qt6_VERSION} ${CMAKE_BUILD_TYPE} ${SANITIZERS} ${PCH_HEADERS}")
endfunction()

function(use_precompiled_header target header)
    target_link_libraries(${target} PUBLIC Qt6::Core Qt6::Gui)
    # Relative to the build folder, so that the command is the same in every work tree.
    target_compile_options(${target} PRIVATE "SHELL:-include CMakeFiles/${header}.dir/cmake_pch.hxx")
    add_dependencies(${target} ${header}Ready)
endfunction()

set(common_headers
    <algorithm> <any> <array> <atomic> <chrono> <cmath> <concepts> <condition_variable> <deque> <functional> <map>
    <memory> <mutex> <numbers> <optional> <random> <ranges> <set> <span> <string> <thread> <typeindex> <unordered_map>
    <unordered_set> <utility> <variant> <vector>
    <QByteArray> <QColor> <QDate> <QDateTime> <QDir> <QFile> <QFont> <QHash> <QImage> <QJsonArray> <QJsonDocument>
    <QJsonObject> <QList> <QLocale> <QMarginsF> <QPainter> <QPainterPath> <QPointF> <QRectF> <QRegularExpression>
    <QSet> <QString> <QTimeZone> <QTransform> <QUrl> <QUrlQuery> <QVariant>)
add_precompiled_header(PrecompiledHeader HEADERS ${common_headers})
add_precompiled_header(TestPrecompiledHeader
    HEADERS ${common_headers} <QTemporaryDir> <gmock/gmock.h> <gtest/gtest.h>
    USES GTest::gmock GTest::gtest)
