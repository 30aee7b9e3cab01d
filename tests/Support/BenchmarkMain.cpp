/*
 * Runs the registered benchmarks without a display. The environment variables are set before the
 * application object is made, because Qt reads its platform and font settings during construction.
 */
#include "Platform/Foundation/Allocator.h"

#include <benchmark/benchmark.h>

#include <QGuiApplication>
#include <QTemporaryDir>

int main(int argc, char **argv)
{
    tuneAllocator(); // as in the application
    // As in the tests.
    qputenv("QT_QPA_PLATFORM", "offscreen");
    qputenv("QT_FONT_DPI", "72");
    const QTemporaryDir data;
    qputenv("RESVANA_DATA", data.path().toUtf8());
    QGuiApplication application(argc, argv);
    benchmark::Initialize(&argc, argv);
    benchmark::RunSpecifiedBenchmarks();
}
