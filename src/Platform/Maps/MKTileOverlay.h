#pragma once

#include "Platform/Foundation/Error.h"
#include "Platform/Maps/MKOverlay.h"

#include <QByteArray>

#include <functional>

struct MKTileOverlayPath
{
    int x = 0, y = 0, z = 0; // column, row and level

    friend bool operator==(const MKTileOverlayPath &, const MKTileOverlayPath &) = default;
};

// Supplies the map with tiles in the format of the map service, so its labels and symbols stay the same. The map uses
// them where the service doesn't deliver its own.
class MKTileOverlay : public MKOverlay
{
public:
    using Result = std::function<void(const QByteArray &tile, const Error &error)>;

    MKMapRect boundingMapRect() const override { return MKMapRectWorld; }

    // Whether rows are counted from the south.
    bool isGeometryFlipped() const { return isGeometryFlipped_; }
    void setGeometryFlipped(bool flipped) { isGeometryFlipped_ = flipped; }

    // Whether the map uses these tiles alone, and never asks the service.
    bool canReplaceMapContent() const { return canReplaceMapContent_; }
    void setCanReplaceMapContent(bool can) { canReplaceMapContent_ = can; }

    // Called on the main thread. Completes exactly once, on any queue.
    virtual void loadTileAtPath(const MKTileOverlayPath &path, Result result) = 0;

private:
    bool isGeometryFlipped_ = false;
    bool canReplaceMapContent_ = false;
};
