/*
 * Times the two costly steps of walking directions on a generated town: building WalkingPaths from
 * JSON text, and searching a route across the whole grid. Both benchmarks get their input from
 * townFile(), whose fixed seed gives the same town again.
 */
#include "Core/Wayfinding/Routing/AStarRouter.h"
#include "Core/Wayfinding/Routing/WalkingPaths.h"

#include <benchmark/benchmark.h>

#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>

#include <random>

namespace {

constexpr int width = 224; // 50,176 vertices

// A town whose streets form a grid that isn't quite regular.
QByteArray townFile()
{
    std::mt19937 random(1);
    // Nodes are 0.0005 degrees apart, so offsets of up to 0.0001 can't make neighbours swap
    // places.
    std::uniform_real_distribution<double> offset(-0.0001, 0.0001);
    QJsonObject nodes, ways;
    for (int row = 0; row < width; ++row) {
        QJsonArray street, avenue;
        for (int column = 0; column < width; ++column) {
            const QString id = QString::number(row * width + column);
            nodes[id] =
                QJsonObject{{"lat", 48 + row * 0.0005 + offset(random)}, {"lon", 2 + column * 0.0005 + offset(random)}};
            street += id;
            // The transposed index lets one pass build a street and an avenue: for row 2 and
            // column 3, the street gets node 451 and the avenue 674.
            avenue += QString::number(column * width + row);
        }
        ways["s" + QString::number(row)] = QJsonObject{{"id", row}, {"nds", street}};
        ways["a" + QString::number(row)] = QJsonObject{{"id", row + width}, {"nds", avenue}};
    }
    return QJsonDocument({{"nodes", nodes}, {"ways", ways}}).toJson(QJsonDocument::Compact);
}

void readingPaths(benchmark::State &state)
{
    const QByteArray text = townFile();
    for (auto _ : state)
        benchmark::DoNotOptimize(WalkingPaths(QJsonDocument::fromJson(text).object()).size());
}
BENCHMARK(readingPaths)->Unit(benchmark::kMillisecond);

void crossingTown(benchmark::State &state)
{
    WalkingPaths paths(QJsonDocument::fromJson(townFile()).object());
    // The town spans about 0.11 degrees, so {49, 3} lies far beyond it and selects a vertex near
    // the opposite corner.
    RKVertex &start = *paths.closestVertexTo({48, 2}), &goal = *paths.closestVertexTo({49, 3});
    AStarRouter router;
    for (auto _ : state)
        benchmark::DoNotOptimize(router.routeFrom(start, goal, [] { return true; }));
}
BENCHMARK(crossingTown)->Unit(benchmark::kMillisecond);

} // namespace
