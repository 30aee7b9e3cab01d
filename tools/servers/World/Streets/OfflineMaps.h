#pragma once

#include <QByteArray>
#include <QRectF>

class StreetNetwork;

// The files that a client downloads to show an area, which is in map points, without a connection.

// An MBTiles database with every tile that touches the area, in the format of the map service.
QByteArray offlineTiles(StreetNetwork &streets, const QRectF &area, const QString &name);
// JSON: {"nodes": {"<id>": {"lat", "lon"}}, "ways": {"<id>": {"id", "nds": ["<node id>", ...]}}}. Ways that meet share
// a node, unless `isJoined` is false.
QByteArray walkingGraph(StreetNetwork &streets, const QRectF &area, bool isJoined = true);
